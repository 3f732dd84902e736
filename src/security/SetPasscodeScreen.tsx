import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tellAndShowMember } from '@/account/tellAndShowMember';
import { REALNAME } from '@/account/validators';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { useNoSwipeBack } from '@/app/navigation/backControl';
import { endJump, navigate } from '@/app/navigation/navigation';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { PasswordField } from '@/ui/fields/PasswordField';
import { TextField } from '@/ui/fields/TextField';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { showRealNameExists } from './realNameExists';
import { securityStores } from './stores';

const REAL_NAME_TAKEN = 300030;

/** Sets the six digits that confirm a withdrawal, and with them the name of the account's holder. */
export const SetPasscodeScreen = observer(function SetPasscodeScreen() {
  const { auth, securityCenter } = useStores(securityStores);
  const { user, siteConfig } = auth;
  const [typedName, setTypedName] = useState('');
  const [fundsPassword, setFundsPassword] = useState('');
  useNoSwipeBack();
  // A name that the server knows stays as it is, whatever it looks like: without it nobody gets his money out.
  const knownName = user.realName ?? '';
  const realName = knownName || typedName;
  const bindsDevices = isOn(siteConfig.deviceBind);

  const [submit, isSending] = usePending(async () => {
    const { isValid, errorMessage } = REALNAME.validateRealName(realName);
    if (!knownName && !isValid) return showToast(errorMessage);
    const result = await securityCenter.bindUserConfig({ realName, fundsPassword });
    if (result.ok) {
      if (bindsDevices && !auth.isSpecialUser) navigate('TrustDevice');
      else await tellAndShowMember('绑定成功');
    } else if (result.error.errorcode === REAL_NAME_TAKEN) {
      result.error.propagate = false;
      void showRealNameExists(siteConfig.service);
    }
  });

  return (
    <Screen header={<PageHeader headerTitle="资金密码" onPressBack={endJump} />}>
      <Txt size={13} tone="muted" style={styles.lead}>
        {bindsDevices
          ? '为了您账户安全，设置信任装置前请先设置资金密码'
          : '为了您账户安全，真实姓名需要与绑定银行卡姓名一致'}
      </Txt>
      <View style={styles.form}>
        <TextField
          label="真实姓名"
          placeholder="请输入真实姓名"
          maxLength={REALNAME.REAL_NAME_MAX_LENGTH}
          editable={!knownName}
          value={realName}
          onChange={(text) => setTypedName(text.trim())}
        />
        <PasswordField
          label="资金密码"
          placeholder="请输入6位数字的密码"
          inputMode="numeric"
          autoComplete="off"
          maxLength={6}
          value={fundsPassword}
          onChange={(text) => setFundsPassword(text.trim())}
        />
      </View>
      <PrimaryButton
        text="确认"
        disabled={!realName || !fundsPassword}
        loading={isSending}
        style={styles.button}
        onPress={submit}
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  lead: { margin: space.regular, marginBottom: space.small },
  form: { paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  button: { width: 'auto', marginTop: space.large, marginHorizontal: space.regular },
});
