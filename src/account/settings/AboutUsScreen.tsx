/*
 * Shows the site's logo, name and about text, and uses the visit to look for an app update. The
 * texts come from the `auth` store, which the observer follows, so they appear once `getAboutus`
 * has filled them in. The version line is local state that the update check sets when it ends.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { buildSettings } from '@/platform/buildSettings';
import { installedVersion, restartClient } from '@/platform/updates';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { offerUpdate } from './updateOffer';

export const AboutUsScreen = observer(function AboutUsScreen() {
  const { auth } = useStores();
  const { logo, appName } = auth.siteConfig;
  const [version, setVersion] = useState('');

  useEffect(() => {
    void auth.getAboutus();
    if (buildSettings.hotUpdates) void update();

    async function update() {
      const ending = await offerUpdate();
      // No `tell` is passed, so the progress lines go nowhere. 'declined' and 'running' leave the
      // version line empty, and 'installed' restarts at once, without the question that the
      // settings screen asks.
      if (ending === 'upToDate') setVersion(await installedVersion());
      if (ending === 'failed') setVersion('获取版本失败');
      if (ending === 'installed') await restartClient();
    }
  }, [auth]);

  return (
    <Screen title="关于我们" backgroundColor={surfaces.card}>
      <View style={styles.head}>
        <CachedCdnImage source={{ uri: logo }} resizeMode="contain" style={styles.logo} />
        <Txt size={18} bold center>
          {appName}
        </Txt>
        <Txt size={13} tone="muted" center>
          {version}
        </Txt>
      </View>
      <HtmlFrame html={auth.aboutus} label="关于我们" style={styles.text} />
    </Screen>
  );
});

const styles = StyleSheet.create({
  head: { paddingVertical: space.large, alignItems: 'center', gap: space.small },
  logo: { width: 92, height: 92 },
  text: { marginHorizontal: space.regular, marginBottom: space.large },
});
