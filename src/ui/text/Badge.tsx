/*
 * Two small red marks that are laid over or beside other things: a counter that takes itself away
 * at zero, and a plain dot whose caller decides when to draw it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tones } from '@/ui/tokens/look';
import { Txt } from './Txt';

/** How many wait, "99+" at most; nothing when there are none. */
export function Badge({ count, style }: { count: number; style?: StyleProp<ViewStyle> }) {
  // Written as a negation so that NaN draws nothing either; `count <= 0` would let it through.
  if (!(count > 0)) return null;
  return (
    <View style={[styles.badge, style]}>
      <Txt size={12} tone="white" figures maxFontSizeMultiplier={1} style={styles.count}>
        {count > 99 ? '99+' : count}
      </Txt>
    </View>
  );
}

/** Something new waits here. */
export function Dot({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.dot, style]} />;
}

const styles = StyleSheet.create({
  badge: {
    height: 18,
    minWidth: 18,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: tones.primary,
  },
  count: { fontWeight: '500' },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: tones.primary },
});
