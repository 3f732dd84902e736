/*
 * Lists the account rows, the update check, the about page and the cache clearing, with a logout
 * button below. The account rows and the button show only to someone logged in, and avatar and
 * nickname are further withheld from guests. The update row's value is local state: `offerUpdate`
 * writes its progress there, and the ending replaces it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { goBack, navigate } from '@/app/navigation/navigation';
import { buildSettings } from '@/platform/buildSettings';
import { installedVersion, restartClient } from '@/platform/updates';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { Row } from '@/ui/lists/Row';
import { Screen } from '@/ui/screen/Screen';
import { space } from '@/ui/tokens/look';
import { offerUpdate } from './updateOffer';

export const SettingsScreen = observer(function SettingsScreen() {
  const { auth, settings } = useStores();
  const { user, isLogin, isGuest } = auth;
  const [updateLine, setUpdateLine] = useState('');

  async function update() {
    const ending = await offerUpdate(setUpdateLine);
    // The object is built as a whole before one line is picked, so the installed version is
    // awaited for each ending, not just for 'upToDate'. The empty text for 'declined' wipes the
    // request to choose that was left in the row.
    const lines = {
      upToDate: `当前是最新版本${await installedVersion()}`,
      declined: '',
      installed: '更新完成',
      running: '正在更新中，请稍后',
      failed: '获取版本失败',
    };
    setUpdateLine(lines[ending]);
    if (ending !== 'installed') return;
    // What was stored may not suit the new version.
    await settings.cleanCache();
    const restarts = await showConfirm({
      title: '已更新完成,需要重启才能生效!',
      text4ok: '立即重启',
      text4cancel: '稍后',
    });
    // The cache is already cleared here, whatever the answer. A yes restarts after half a second;
    // a no leaves the new version to the next start.
    if (restarts) setTimeout(restartClient, 500);
  }

  async function logOut() {
    // The screen is left only after a logout that succeeded. After a failure the user stays here
    // and can press again.
    if ((await auth.logout()).ok) goBack();
    else showToast('登出失败，请重试');
  }

  return (
    <Screen title="设置">
      {isLogin ? (
        <View style={styles.group}>
          <Row title="会员帐号" value={user.userName} />
          {isGuest ? null : (
            <>
              <Row title="头像设置" onPress={() => navigate('EditAvatar')} />
              <Row title="昵称设置" value={user.nickname || '添加昵称'} onPress={() => navigate('EditNickname')} />
            </>
          )}
        </View>
      ) : null}
      <View style={styles.group}>
        {buildSettings.hotUpdates ? <Row title="版本检测" value={updateLine} onPress={update} /> : null}
        <Row title="关于我们" onPress={() => navigate('AboutUS')} />
        <Row title="清除缓存" line={false} onPress={() => settings.cleanCache(undefined, true)} />
      </View>
      {isLogin ? (
        <PrimaryButton text="退出" loading={auth.pending4logout} style={styles.button} onPress={logOut} />
      ) : null}
    </Screen>
  );
});

const styles = StyleSheet.create({
  group: { marginTop: space.small },
  button: { width: 'auto', marginTop: space.large, marginHorizontal: space.regular },
});
