import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { faces, type OptionFace } from './faces';

interface Props {
  options: readonly OptionFace[];
  columns: number;
  look: keyof typeof faces;
  /** Reads the picks; a cell asks for itself, so that a tap redraws the cells that it changes and no others. */
  isChosen: (place: number) => boolean;
  onPress: (place: number) => void;
}

/** What a play offers, in equal cells. The whole cell takes the tap. */
export function OptionGrid({ options, columns, ...cell }: Props) {
  const width: DimensionValue = `${100 / columns}%`;
  return (
    <View style={styles.grid}>
      {options.map((face, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place, and two options may have one text
        <Cell key={place} face={face} place={place} width={width} {...cell} />
      ))}
    </View>
  );
}

interface CellProps extends Pick<Props, 'look' | 'isChosen' | 'onPress'> {
  face: OptionFace;
  place: number;
  width: DimensionValue;
}

const Cell = observer(function Cell({ face, place, width, look, isChosen, onPress }: CellProps) {
  const chosen = useMemo(() => computed(() => isChosen(place)), [isChosen, place]).get();
  const Face = faces[look];
  return (
    <Press
      chosen={chosen}
      label={nameOf(face)}
      feedback="none"
      hitSlop={0}
      style={[styles.cell, look !== 'ball' && styles.boxCell, { width }]}
      onPress={() => onPress(place)}
    >
      {({ pressed }) => <Face face={face} chosen={chosen} pressed={pressed} />}
    </Press>
  );
});

const nameOf = ({ text, numbers = [], odds }: OptionFace) =>
  [text, ...numbers, odds && `赔率${odds}`].filter(Boolean).join(' ');

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', flex: 1 },
  cell: { minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  boxCell: { paddingVertical: 5 },
});
