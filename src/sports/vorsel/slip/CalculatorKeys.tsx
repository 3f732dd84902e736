import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { unfocusedByClicks } from '@/platform/focus';
import { Press } from '@/ui/controls/Press';
import { Gradient } from '@/ui/pictures/Gradient';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, surfaces, tones } from '@/ui/tokens/look';

type Key = number | '⌫' | 'MAX';

/** Digits, and at the end of each row a sum. */
const ROWS: Key[][] = [
  [1, 2, 3, 100],
  [4, 5, 6, 200],
  [7, 8, 9, 500],
  [0, '⌫', 'MAX'],
];

export const CalculatorKeys = memo(function CalculatorKeys({ onPress }: { onPress: (key: Key) => void }) {
  return (
    <View {...unfocusedByClicks}>
      {ROWS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((key) => (
            <View key={key} style={[styles.cell, key === '⌫' && styles.double]}>
              <CalculatorKey value={key} onPress={onPress} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
});

function CalculatorKey({ value, onPress }: { value: Key; onPress: (key: Key) => void }) {
  const isDigit = typeof value === 'number' && value < 10;
  return (
    <Press label={value === '⌫' ? '退格' : String(value)} style={styles.key} onPress={() => onPress(value)}>
      {value === 'MAX' ? <Gradient from="#eddec6" to="#fff2e0" /> : <Gradient from="#e9e9e9" to="#fff" />}
      <View>
        {value === '⌫' ? (
          <Icon name="delete" size={22} color={tones.muted} />
        ) : (
          <Txt size={isDigit ? 20 : 15} bold tone={isDigit ? 'muted' : 'notice'}>
            {value}
          </Txt>
        )}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: -2 },
  cell: { width: '25%', height: 44, padding: 2 },
  double: { width: '50%' },
  key: {
    flex: 1,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.field,
  },
});
