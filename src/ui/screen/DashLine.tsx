import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { surfaces } from '@/ui/tokens/look';

/** A dashed line across its parent. */
export function DashLine({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.window, style]}>
      <View style={styles.box} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Phones dash a border only when it goes all round: this shows the upper edge of such a box.
  window: { alignSelf: 'stretch', height: 1, overflow: 'hidden' },
  box: { height: 4, marginHorizontal: -1, borderWidth: 1, borderStyle: 'dashed', borderColor: surfaces.fieldLine },
});
