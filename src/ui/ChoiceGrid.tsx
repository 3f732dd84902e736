import { StyleSheet, View } from 'react-native';
import { corners, surfaces, tones } from './look';
import type { Option } from './option';
import { Press } from './Press';
import { Txt } from './Txt';

interface Props<Key extends string | number> {
  options: readonly Option<Key>[];
  /** The chosen one, or all that are. */
  value: Key | readonly Key[] | undefined;
  onChange: (key: Key) => unknown;
  columns?: number;
  /** `cell`: white and 50 high, solid red when chosen. `chip`: a filter, grey and 32 high, pale red when chosen. */
  look?: 'cell' | 'chip';
  disabled?: boolean;
}

const emptyCells = ['first', 'second', 'third', 'fourth', 'fifth'];

/** Things to choose from in equal columns. */
export function ChoiceGrid<Key extends string | number>({
  options,
  value,
  onChange,
  columns = 3,
  look = 'cell',
  disabled,
}: Props<Key>) {
  const isChosen = (key: Key) => (Array.isArray(value) ? value.includes(key) : key === value);
  const rows = Array.from({ length: Math.ceil(options.length / columns) }, (_, row) =>
    options.slice(row * columns, (row + 1) * columns),
  );
  const isChip = look === 'chip';

  return (
    <View style={isChip ? styles.chipRows : styles.cellRows}>
      {rows.map((row) => (
        <View key={row[0]?.key} style={[styles.row, isChip ? styles.chipRows : styles.cellRows]}>
          {row.map(({ key, title }) => {
            const chosen = isChosen(key);
            return (
              <Press
                key={key}
                aria-selected={chosen}
                disabled={disabled}
                hitSlop={isChip ? { top: 4, bottom: 4 } : 0}
                style={[
                  styles.option,
                  isChip ? styles.chip : styles.cell,
                  chosen && (isChip ? styles.chosenChip : styles.chosenCell),
                ]}
                onPress={() => onChange(key)}
              >
                <Txt center lines={isChip ? 1 : 2} tone={chosen ? (isChip ? 'primary' : 'white') : 'main'}>
                  {title}
                </Txt>
              </Press>
            );
          })}
          {emptyCells.slice(row.length, columns).map((place) => (
            <View key={place} style={styles.empty} />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  empty: { flex: 1, paddingHorizontal: 3, borderWidth: 1, borderColor: 'transparent' },
  cellRows: { gap: 10 },
  chipRows: { gap: 8 },
  option: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderWidth: 1,
    borderRadius: corners.field,
  },
  cell: { height: 50, borderColor: surfaces.card, backgroundColor: surfaces.card },
  chosenCell: { borderColor: tones.primary, backgroundColor: tones.primary },
  chip: { height: 32, borderColor: surfaces.page, backgroundColor: surfaces.page },
  chosenChip: { borderColor: tones.primary, backgroundColor: surfaces.iconTint },
});
