import { StyleSheet } from 'react-native';
import { columnsOf, Label, Line } from './grid';
import type { MarketOutcome, Offer } from './outcomes';
import { PriceCell } from './PriceCell';

/** Home, label, guest. */
export const FACING = columnsOf(2.5, 1, 2.5);
/** Label, home, guest. */
const LABEL_FIRST = columnsOf(1, 2.5, 2.5);

export interface PairProps {
  offer: Offer;
  label?: string;
  left?: MarketOutcome;
  right?: MarketOutcome;
}

/** Two prices that face each other across their market's name. */
export function FacingLine({ offer, label, left, right, tinted }: PairProps & { tinted?: boolean }) {
  return (
    <Line>
      <PriceCell column={FACING[0]} offer={offer} outcome={left} edge="right" />
      <Label column={tinted ? TINTED : FACING[1]} text={label} />
      <PriceCell column={FACING[2]} offer={offer} outcome={right} edge="left" />
    </Line>
  );
}

/** The same two behind their market's name. `bare` ones show no label of their own. */
export function LabelledLine({ offer, label, left, right, bare }: PairProps & { bare?: boolean }) {
  return (
    <Line>
      <Label column={LABEL_FIRST[0]} text={label} />
      <PriceCell column={LABEL_FIRST[1]} offer={offer} outcome={left} edge="right" bare={bare} />
      <PriceCell column={LABEL_FIRST[2]} offer={offer} outcome={right} edge="right" bare={bare} />
    </Line>
  );
}

const styles = StyleSheet.create({ tinted: { backgroundColor: '#F2F8FC' } });
const TINTED = [FACING[1], styles.tinted];
