import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Flashing } from '@/platform/Flashing';
import { SPORTS_PALETTE } from '@/sports/shared/palette';
import { isPrice } from '@/sports/shared/prices';
import { type TextSize, Txt } from '@/ui/text/Txt';

/** How long a price stands before its moves are shown, and how long a move is. */
const QUIET = 5000;
const BLINK = 5000;
const OPACITIES = [0, 1, 1, 0, 1, 1, 0, 1, 1, 0, 1, 1, 0];
const STEPS = [0, 1, 4, 7, 10, 13, 16, 19, 22, 25, 27, 29, 30].map(
  (moment, place) => [moment / 30, OPACITIES[place] ?? 0] as const,
);

interface Props {
  /** Whose price it is: a recycled row brings another one, which hasn't moved. */
  gameId: string;
  inputValue: string;
  prefixText?: string;
  isSelected?: boolean;
  size?: TextSize;
  textStyle?: StyleProp<TextStyle>;
}

/** A price. When it moves it blinks: red and up, or green and down. */
export function BlinkingOdds({ gameId, inputValue, prefixText = '', isSelected, size = 14, textStyle }: Props) {
  const move = useMove(gameId, inputValue);
  const { red, emeraldGreen } = SPORTS_PALETTE.Colors;
  // Neither colour can be read on the green of a chosen price.
  const color = isSelected ? '#fff' : move?.hasRisen ? red : emeraldGreen;
  return (
    <View>
      <Txt size={size} bold figures tone={isSelected ? 'white' : 'main'} style={[textStyle, move && styles.hidden]}>
        {prefixText + inputValue}
      </Txt>
      {move ? (
        <Flashing key={move.price} steps={STEPS} duration={BLINK} style={styles.change}>
          <Txt size={size} bold figures aria-hidden style={{ color }}>
            {inputValue}
          </Txt>
          <View
            testID={move.hasRisen ? 'rise' : 'fall'}
            style={[styles.arrow, { borderBottomColor: color }, !move.hasRisen && styles.down]}
          />
        </Flashing>
      ) : null}
    </View>
  );
}

function useMove(gameId: string, price: string) {
  const [move, setMove] = useState<{ gameId: string; price: string; hasRisen: boolean }>();
  const noted = useRef({ gameId: '', price, since: 0 });

  useEffect(() => {
    const was = noted.current;
    if (was.gameId !== gameId) {
      noted.current = { gameId, price, since: Date.now() };
    } else if (isPrice(price)) {
      noted.current = { ...was, price };
      const hasMoved = isPrice(was.price) && Number(was.price) !== Number(price);
      if (hasMoved && Date.now() - was.since >= QUIET) setMove({ gameId, price, hasRisen: +price > +was.price });
    }
  }, [gameId, price]);

  useEffect(() => {
    const timer = move && setTimeout(() => setMove(undefined), BLINK);
    return () => clearTimeout(timer);
  }, [move]);

  return move?.gameId === gameId && isPrice(price) ? move : undefined;
}

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  change: {
    ...StyleSheet.absoluteFill,
    left: -10,
    right: -10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1,
  },
  arrow: { borderWidth: 4, borderTopWidth: 0, borderBottomWidth: 7, borderColor: 'transparent' },
  down: { transform: [{ scaleY: -1 }] },
});
