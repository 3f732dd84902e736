import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DrawRow } from '@/lottery/engine/drawTypes';
import { Ball } from '@/lottery/widgets/Ball';
import { Die } from '@/lottery/widgets/Die';
import { howToRenderHistoryItem } from '@/lottery/widgets/drawNumbers';
import { viewport } from '@/platform/viewport';
import { Mark, Txt } from '@/ui/text/Txt';
import { ballWrapMatch, lucky28BallWrapMatch, pkItemColor, sixMarkBallColor } from '@/ui/tokens/ballColors';
import { corners, space, surfaces } from '@/ui/tokens/look';

/** A draw with its numbers as texts, in drawing order. Mark Six balls need its `lotteryId` and `prizeTime` too. */
type ShownDraw = Partial<DrawRow> & { winning: readonly string[] };

interface Props {
  categoryId: number | string;
  item: ShownDraw;
  /** Its place in a history; the newest draw, at 0, stands out. */
  index?: number;
  /** Adds the winning seats or the sum, where the category has them. */
  needBottomInfo?: boolean;
}

/** The numbers of one draw in the form of its category. Mark Six balls are grey until `getMarksixConfig` has run. */
export function DigitalResultRow({ categoryId, item, index, needBottomInfo = false }: Props) {
  const category = Number(categoryId);
  const { winning } = item;
  switch (category) {
    case 1:
    case 3:
    case 4:
    case 13:
      return <Balls numbers={winning} colorOf={() => sixMarkBallColor.red} hollow={index !== 0} />;
    case 2:
      return <DiceAndSum numbers={winning} />;
    case 5:
      return <RaceBalls numbers={winning} />;
    case 6:
      return <Balls numbers={winning} colorOf={(number) => lucky28BallWrapMatch[Number(number)]} signs={SUM_SIGNS} />;
    case 7:
      return <Balls numbers={winning} colorOf={(number) => ballWrapMatch[number]} signs={SPECIAL_SIGN} />;
    case 8:
      return <View style={styles.markSix}>{howToRenderHistoryItem(category, true, item as DrawRow)(winning)}</View>;
    case 9:
    case 10:
    case 11:
    case 12:
      return (
        <View style={styles.lines}>
          {category === 9 || category === 11 ? <RaceBalls numbers={winning} /> : <Balls numbers={winning} />}
          {needBottomInfo ? category <= 10 ? <Seats win={item.win} /> : <Sum sum={item.sum} /> : null}
        </View>
      );
    default:
      return null;
  }
}

/** Signs by the place of the ball that they stand before. */
type Signs = Record<number, string>;
const SUM_SIGNS: Signs = { 1: '+', 2: '+', 3: '=' };
const SPECIAL_SIGN: Signs = { 6: '+' };

interface BallsProps {
  numbers: readonly string[];
  colorOf?: (number: string) => string | undefined;
  signs?: Signs;
  hollow?: boolean;
  shadow?: boolean;
}

function Balls({ numbers, colorOf, signs, ...look }: BallsProps) {
  const [size, largeFont] = viewport().width < 350 ? [22, 14] : [25, 16];
  // Two figures of that size would touch the rim.
  const fontSize = numbers.some((number) => number.length > 1) ? largeFont - 2 : largeFont;
  return (
    <Line>
      {numbers.map((number, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same number may be drawn twice
        <Fragment key={place}>
          {signs?.[place] ? (
            <Txt size={18} tone="muted" style={styles.sign}>
              {signs[place]}
            </Txt>
          ) : null}
          <Ball number={number} color={colorOf?.(number)} size={size} fontSize={fontSize} {...look} />
        </Fragment>
      ))}
    </Line>
  );
}

const RaceBalls = ({ numbers }: BallsProps) => (
  <Balls numbers={numbers} colorOf={(number) => pkItemColor[number]} shadow />
);

const DiceAndSum = ({ numbers }: { numbers: readonly string[] }) => (
  <Line>
    <View style={styles.dice}>
      {numbers.map((number, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same number may be drawn twice
        <Die key={place} face={number} />
      ))}
    </View>
    <Txt size={12} tone="muted">
      和值:
      <Mark size={14} tone="main" figures>
        {numbers.reduce((sum, number) => sum + (Number(number) || 0), 0)}
      </Mark>
    </Txt>
  </Line>
);

function Seats({ win = '' }: { win?: string }) {
  const seats = String(win).split(',').filter(Boolean);
  return seats.length > 0 ? (
    <Line>
      {seats.map((seat) => (
        <View key={seat} style={styles.seat}>
          <Txt size={12}>{seat}</Txt>
        </View>
      ))}
    </Line>
  ) : null;
}

const Sum = ({ sum = '' }: Pick<DrawRow, 'sum'>) => <Txt size={12} figures>{`和值 : ${sum}`}</Txt>;

const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 2 },
  lines: { gap: space.small },
  sign: { marginHorizontal: 3 },
  markSix: { marginLeft: 8 },
  dice: {
    width: 126,
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginRight: 11.5,
    paddingHorizontal: space.medium,
    borderRadius: corners.card,
    backgroundColor: '#38BE4F',
  },
  seat: {
    paddingVertical: 4,
    paddingHorizontal: space.small,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: 13,
  },
});
