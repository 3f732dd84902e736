import { observer } from 'mobx-react-lite';
import { Fragment, type ReactElement, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { nice } from '@/app/lib/coreUtils';
import type { DrawRow } from '@/lottery/engine/drawTypes';
import { getSymbol } from '@/lottery/engine/flatHelpers';
import { hasZodiacs, markSixNumbers } from '@/lottery/engine/markSix';
import { viewport } from '@/platform/viewport';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { lucky28BallWrapMatch, pkItemColor } from '@/ui/tokens/ballColors';
import { surfaces, tones } from '@/ui/tokens/look';
import { Ball, ballSize } from './Ball';
import { Die } from './Die';

/** Draws the numbers of a draw, which come as texts. Mark Six balls need the draw itself, for its zodiac year. */
type DrawNumbers = (numbers: readonly string[], draw?: DrawRow) => ReactElement;

type Category = number | string;

/** How the last draw of a category shows in the issue panel. */
export function howToRenderWinning(category: Category, isBig = false, draw?: DrawRow): DrawNumbers {
  switch (Number(category)) {
    case 5:
    case 9:
    case 11:
      return (numbers) => <RaceBalls numbers={numbers} perLine={5} />;
    case 2:
      return (numbers) => <Dice numbers={numbers} gap={15} />;
    default:
      return howToRenderHistoryItem(category, isBig, draw);
  }
}

/** How a draw of a category shows in a row of its history. */
export function howToRenderHistoryItem(category: Category, isBig = false, draw?: DrawRow): DrawNumbers {
  const size = isBig ? BIG_BALL : undefined;
  switch (Number(category)) {
    case 5:
    case 9:
    case 11:
      return (numbers) => <RaceBalls numbers={numbers} size={size} />;
    case 8:
      return (numbers, row = draw) => <MarkSixBalls numbers={numbers} size={size} draw={row} />;
    case 6:
      return (numbers) => <SumBalls numbers={numbers} />;
    case 2:
      return (numbers) => <DiceWithSum numbers={numbers} />;
    default:
      return (numbers) => (
        <Line>
          {numbers.map((number, place) => (
            <Ball key={keyOf(number, place)} number={number} size={size} />
          ))}
        </Line>
      );
  }
}

const BIG_BALL = 25;
const ballGap = () => (viewport().width <= 320 ? 3 : 5);
const SIGN_WIDTH = 10;

/** How wide `howToRenderHistoryItem` draws so many numbers. */
export function historyItemWidth(category: Category, count: number): number {
  if (Number(category) === 2) return DICE_WIDTH + 3 * FIGURE_WIDTH;
  const signs = { 6: 3, 8: 1 }[Number(category)] ?? 0;
  return count * ballSize() + signs * SIGN_WIDTH + (count + signs - 1) * ballGap();
}

/** The same number may be drawn twice. */
const keyOf = (number: string, place: number) => `${place}:${number}`;

const Line = ({ gap = ballGap(), children }: { gap?: number; children: ReactNode }) => (
  <View style={[styles.line, { gap }]}>{children}</View>
);

const RaceBalls = ({ numbers, size, perLine = numbers.length }: RaceBallsProps) => (
  <View style={{ gap: ballGap() }}>
    {nice([...numbers], perLine).map((line, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
      <Line key={row}>
        {line.map((number, place) =>
          number ? (
            <Ball key={keyOf(number, place)} number={number} size={size} color={pkItemColor[number]} shadow />
          ) : null,
        )}
      </Line>
    ))}
  </View>
);

interface RaceBallsProps {
  numbers: readonly string[];
  size?: number;
  perLine?: number;
}

const SIGNS = ['+', '+', '='];

/** Three numbers and their sum. */
const SumBalls = ({ numbers }: { numbers: readonly string[] }) => (
  <Line>
    {numbers.map((number, place) => (
      <Fragment key={keyOf(number, place)}>
        <Ball number={number} color={lucky28BallWrapMatch[Number(number)]} />
        {SIGNS[place] ? (
          <Txt tone="muted" center style={styles.sign}>
            {SIGNS[place]}
          </Txt>
        ) : null}
      </Fragment>
    ))}
  </Line>
);

const Dice = ({ numbers, gap }: { numbers: readonly string[]; gap: number }) => (
  <Line gap={gap}>
    {numbers.map((number, place) => (
      <Die key={keyOf(number, place)} face={number} />
    ))}
  </Line>
);

const DICE_WIDTH = 150;
const FIGURE_WIDTH = 42;

function DiceWithSum({ numbers }: { numbers: readonly string[] }) {
  const sum = numbers.reduce((total, number) => total + Number(number), 0);
  return (
    <View style={styles.line}>
      <View style={styles.dice}>
        {/* Their numbers stand beside them. */}
        <View aria-hidden>
          <Dice numbers={numbers} gap={6} />
        </View>
        <Txt size={12} tone="muted" figures>
          {numbers.join(' ')}
        </Txt>
      </View>
      {[sum, sum > 10 ? '大' : '小', sum % 2 ? '单' : '双'].map((figure) => (
        <Txt key={figure} size={12} tone="muted" figures center style={styles.figure}>
          {figure}
        </Txt>
      ))}
    </View>
  );
}

interface MarkSixBallsProps {
  numbers: readonly string[];
  size?: number;
  draw?: DrawRow;
}

/** Six numbers and the special one. Grey until the colours have loaded. */
const MarkSixBalls = observer(function MarkSixBalls({ numbers, size, draw }: MarkSixBallsProps) {
  const showsZodiacs = hasZodiacs(draw?.lotteryId);
  const drawn = numbers.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each draw, for the zodiac year turns under open screens
  useEffect(() => void markSixNumbers.getMarksixConfig(), [drawn]);
  return (
    <Line>
      {numbers.map((number, place) => {
        const { color = surfaces.arrow, sx = '' } = getSymbol(markSixNumbers.config, number, draw);
        return (
          <Fragment key={number}>
            {place === 6 ? (
              <View style={[styles.plus, { height: size ?? ballSize() }]}>
                <Icon name="plus" size={SIGN_WIDTH} line={1.8} color={tones.muted} />
              </View>
            ) : null}
            <View>
              <Ball number={number} size={size} color={color} />
              {showsZodiacs ? (
                <Txt size={12} tone="muted" center maxFontSizeMultiplier={1}>
                  {sx}
                </Txt>
              ) : null}
            </View>
          </Fragment>
        );
      })}
    </Line>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  sign: { width: SIGN_WIDTH },
  plus: { width: SIGN_WIDTH, alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'center' },
  dice: { width: DICE_WIDTH, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  figure: { width: FIGURE_WIDTH },
});
