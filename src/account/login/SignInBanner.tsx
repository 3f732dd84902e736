import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Circle, Svg } from '@/platform/svg';
import { useViewport } from '@/platform/viewport';
import { Disc } from '@/ui/pictures/Disc';
import { tones } from '@/ui/tokens/look';

/** The picture at the foot of the login, below everything else. It gives way to the keyboard. */
export function SignInBanner() {
  const { width, height: windowHeight } = useViewport();
  const { bottom } = useSafeAreaInsets();
  const [isSeen, setSeen] = useState(true);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setSeen(false)),
      Keyboard.addListener('keyboardDidHide', () => setSeen(true)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  if (!isSeen) return null;

  const height = windowHeight * 0.15;
  const middle = width / 2;
  return (
    <View style={[styles.banner, { height, marginBottom: -bottom }]}>
      <Svg width={width} height={height} fill="none" stroke={tones.primary}>
        {[0, 1, 2, 3].map((ring) => (
          <Circle key={ring} cx={middle} cy={height + 12} r={height + 10 - ring * 26} strokeOpacity={0.15} />
        ))}
        <Circle cx={middle - 67} cy={height - 48} r={9} />
        <Circle cx={middle + 94} cy={height - 31} r={13} />
        <Circle cx={middle - 127} cy={height - 15} r={6} />
      </Svg>
      <Disc icon="shield-check" color={tones.primary} size={48} style={styles.disc} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: 'auto', overflow: 'hidden', pointerEvents: 'none' },
  disc: { position: 'absolute', bottom: 3, alignSelf: 'center' },
});
