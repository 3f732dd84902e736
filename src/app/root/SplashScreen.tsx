import { StatusBar } from 'expo-status-bar';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { buildSettings } from '@/platform/buildSettings';
import { Image } from '@/platform/Image';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { LaunchPicture } from './LaunchPicture';
import { SplashSequence } from './splashSequence';

/** The first screen of every start. When it goes, waiting popups may show. */
export const SplashScreen = observer(function SplashScreen() {
  const { modal, home } = useStores();
  const { top } = useSafeAreaInsets();
  const [sequence] = useState(() => new SplashSequence(buildSettings.hotUpdates));
  useEffect(() => {
    sequence.start();
    return () => {
      sequence.stop();
      modal.setShowTime(true);
    };
  }, [sequence, modal]);
  // What the home tab shows loads meanwhile; what doesn't come is asked for again there.
  useEffect(() => void home.init(), [home]);

  return (
    <View style={styles.screen}>
      <StatusBar hidden />
      <LaunchPicture />
      {sequence.imgPath ? <Image source={sequence.imgPath} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
      {sequence.skip ? (
        <Press style={[styles.skip, { top: top + 15 }]} onPress={sequence.awaitLaunchImg}>
          <Txt tone="white" figures>
            {sequence.isShowSkip ? `跳过 ${sequence.countdown}` : '跳过'}
          </Txt>
        </Press>
      ) : null}
      <View style={styles.state}>
        <Txt tone="white" center>
          {sequence.updateInfo}
        </Txt>
        <Txt size={12} tone="white" center>
          {sequence.version}
        </Txt>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#c00' },
  skip: {
    position: 'absolute',
    right: 15,
    minWidth: 64,
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#999',
  },
  state: { position: 'absolute', left: 0, right: 0, bottom: 70, minHeight: 60, alignItems: 'center', gap: 5 },
});
