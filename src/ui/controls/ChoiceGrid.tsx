import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, surfaces, tones } from '@/ui/tokens/look';
import type { Option } from './option';
import { Press } from './Press';

interface Props<Key extends string | number> {
  options: readonly Option<Key>[];
  /** The chosen one, or all that are. */
  value: Key | readonly Key[] | undefined;
  onChange: (key: Key) => unknown;
  columns?: number;
  /**
   * `cell`: white and 50 high, solid red when chosen. `chip`: a filter, grey and 32 high, pale red when chosen.
   * `outline`: on white, 35 high, with a red line and a tick when chosen.
   */
  look?: 'cell' | 'chip' | 'outline';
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
  const isCell = look === 'cell';

  return (
    <View style={gaps[look]}>
      {rows.map((row) => (
        <View key={row[0]?.key} style={[styles.row, gaps[look]]}>
          {row.map(({ key, title }) => {
            const chosen = isChosen(key);
            return (
              <Press
                key={key}
                chosen={chosen}
                disabled={disabled}
                hitSlop={isCell ? 0 : { top: 4, bottom: 4 }}
                style={[styles.option, styles[look], chosen && chosenLooks[look]]}
                onPress={() => onChange(key)}
              >
                <Txt center lines={isCell ? 2 : 1} tone={chosen ? (isCell ? 'white' : 'primary') : 'main'}>
                  {title}
                </Txt>
                {chosen && look === 'outline' ? <Tick /> : null}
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

const Tick = () => (
  <>
    <View style={styles.corner} />
    <Icon name="check" size={9} line={2} color={tones.white} style={styles.tick} />
  </>
);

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
  outline: { height: 35, paddingHorizontal: 1, borderColor: surfaces.fieldLine, backgroundColor: surfaces.card },
  chosenOutline: { borderColor: tones.primary },
  corner: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    borderLeftWidth: 16,
    borderBottomWidth: 16,
    borderLeftColor: 'transparent',
    borderBottomColor: tones.primary,
    borderBottomRightRadius: corners.tag,
  },
  tick: { position: 'absolute', right: 0, bottom: 0 },
});

const gaps = { cell: styles.cellRows, chip: styles.chipRows, outline: styles.cellRows };
const chosenLooks = { cell: styles.chosenCell, chip: styles.chosenChip, outline: styles.chosenOutline };
