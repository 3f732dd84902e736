import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { surfaces, tones } from '@/ui/tokens/look';

interface Props {
  /** The digits typed so far on a `Keypad`; only their number shows. */
  value: string;
  length?: number;
  label?: string;
  /** As a rule opens the keypad. */
  onPress?: () => unknown;
}

/** Cells for a short secret code. */
export function PasscodeField({ value, length = 6, label = '密码', onPress }: Props) {
  return (
    <Press
      label={`${label}，已输入${Math.min(value.length, length)}位`}
      feedback="none"
      onPress={onPress}
      style={styles.cells}
    >
      {Array.from({ length }, (_, place) => place).map((place) => (
        <View key={place} style={[styles.cell, place > 0 && styles.divided]}>
          {place < value.length ? <View testID="dot" style={styles.dot} /> : null}
        </View>
      ))}
    </Press>
  );
}

const styles = StyleSheet.create({
  cells: {
    flexDirection: 'row',
    alignSelf: 'center',
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: 6,
    backgroundColor: surfaces.card,
  },
  cell: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  divided: { borderLeftWidth: 1, borderLeftColor: surfaces.fieldLine },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: tones.main },
});
