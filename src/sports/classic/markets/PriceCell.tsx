import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { viewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { tones } from '@/ui/tokens/look';
import type { SportSlipEntry } from '../records';
import { sportBet } from '../slip/sportBetStore';
import { type Column, gridStyles, PALE, useList } from './grid';
import { entryOf, hintOf, type MarketOutcome, type Offer } from './outcomes';

interface Props {
  column: Column;
  offer: Offer;
  /** Missing where the grid has a place and the game no market. */
  outcome?: MarketOutcome;
  /** The edge that its price keeps to, the label on its other side; without one the label stands above it. */
  edge?: 'left' | 'right';
  /** Its line has a label already. */
  bare?: boolean;
}

/** One price of a match, or "/" where there is none. */
export function PriceCell({ column, offer, outcome, edge, bare }: Props) {
  const entry = outcome && entryOf(outcome, offer);
  if (!entry) return <NoPrice column={column} />;
  const hint = bare ? '' : hintOf(outcome, entry);
  return (
    <Choosable entry={entry} style={[column, edge ? styles[edge] : gridStyles.cell]}>
      {(isChosen) => (
        <>
          {hint ? <Hint text={hint} isChosen={isChosen} /> : null}
          <Price entry={entry} isChosen={isChosen} />
        </>
      )}
    </Choosable>
  );
}

interface ChoosableProps {
  entry: SportSlipEntry;
  style: Column;
  children: (isChosen: boolean) => ReactNode;
}

/** A tap puts it into the slip or takes it out. It is drawn again only when that changes for itself. */
export const Choosable = observer(function Choosable({ entry, style, children }: ChoosableProps) {
  const { onTouchOdds } = useList();
  const isChosen = computed(() => sportBet.isActive(entry)).get();
  return (
    <Press
      label={`${entry.playType} ${entry.selectedName.trim()} @${entry.odds}`}
      chosen={isChosen}
      feedback={isChosen ? 'none' : 'tint'}
      hitSlop={0}
      style={[style, isChosen && styles.chosen]}
      onPress={() => onTouchOdds(entry)}
    >
      {children(isChosen)}
    </Press>
  );
});

export const Price = ({ entry, isChosen }: { entry: SportSlipEntry; isChosen: boolean }) => (
  <Txt figures tone={isChosen ? 'white' : 'main'} maxFontSizeMultiplier={1}>
    {entry.odds}
  </Txt>
);

const Hint = memo(({ text, isChosen }: { text: string; isChosen: boolean }) => (
  <Txt size={12} lines={1} maxFontSizeMultiplier={1} style={isChosen ? styles.white : styles.pale}>
    {text}
  </Txt>
));

export const NoPrice = memo(({ column }: { column: Column }) => (
  <View style={[gridStyles.cell, column]}>
    <Txt tone="faint">/</Txt>
  </View>
));

/** A narrow phone needs the room for long lines. */
const EDGE = viewport().width < 360 ? 8 : 20;

const styles = StyleSheet.create({
  right: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4, paddingRight: EDGE },
  left: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'flex-end', gap: 4, paddingLeft: EDGE },
  chosen: { backgroundColor: tones.primary },
  pale: { color: PALE },
  white: { color: tones.white },
});
