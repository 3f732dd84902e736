/*
 * Builds the charts for draws of seven numbers, the last of which is the special one. The basic
 * chart describes the sum and the special number, while the other two count zodiac signs and
 * colour waves. Those two share `ballRows` and count in two directions: along each draw, and down
 * each place over all draws.
 */
import { type Draw, figures, sum } from '../lottery/draws';
import type { Lottery } from '../lottery/lotteries';
import { animalOn, animals, waveOf } from '../lottery/markSix';
import { keyed, rowsOf, type Span, type Trends } from './series';

const WAVES = ['red', 'blue', 'green'] as const;
const WAVE_NAMES = { red: '红波', blue: '蓝波', green: '绿波' };
const PLACES = [0, 1, 2, 3, 4, 5, 6];

/**
 * Lottery 75 is shown without signs: its rows have an empty `sx`, and all its sign counts are
 * zero.
 */
const hasZodiacs = ({ id }: Lottery) => id !== 75;
const size = (value: number, smallestBig: number) => (value >= smallestBig ? '大' : '小');
const parity = (value: number) => (value % 2 ? '单' : '双');
/**
 * Goes by the keys and not by what was seen, so a key that never occurs still appears with 0.
 */
const countsOf = <Key extends string>(keys: readonly Key[], seen: (string | undefined)[]) =>
  keyed(keys, (key) => seen.filter((one) => one === key).length);
const wavesOf = (numbers: Draw) => numbers.map((number) => waveOf(Number(number)));

const ballRows = (span: Span, lottery: Lottery) =>
  rowsOf(span, (numbers, { date }) => ({
    color: wavesOf(numbers),
    sx: hasZodiacs(lottery) ? numbers.map((number) => animalOn(date, Number(number))) : [],
  }));

/** The wave with the most balls; the special number counts one and a half. */
function leadingWave(numbers: Draw): string {
  const waves = wavesOf(numbers);
  // The special number is already among the seven waves, so only the extra half is added here.
  // Three red and three blue balls, one of them special, make 3 to 3.5, and blue leads.
  const weight = (wave: (typeof WAVES)[number]) => countsOf(WAVES, waves)[wave] + (waves[6] === wave ? 0.5 : 0);
  const [first = 'red', second = 'red'] = [...WAVES].sort((one, other) => weight(other) - weight(one));
  // Only the top two need comparing after the sort. Three red, three blue and a special green give
  // 3, 3 and 1.5: a tie.
  return weight(first) === weight(second) ? '和局' : WAVE_NAMES[first];
}

export const markSixTrends: Trends = {
  basic: (span, lottery) => ({
    totalSum: rowsOf(span, (numbers) => ({
      sum: sum(numbers),
      single: parity(sum(numbers)),
      size: size(sum(numbers), 175),
      color: leadingWave(numbers),
    })),
    speNum: rowsOf(span, (numbers, { date }) => {
      const special = Number(numbers[6]);
      // For 49 the digits add up to 13, which is big (7 or more) and odd; its last digit 9 is big
      // as well (5 or more).
      const digitSum = sum([...String(special)]);
      return {
        speNum: numbers[6],
        sizeSingle: size(special, 25) + parity(special),
        heSizeSingle: `合${size(digitSum, 7)}合${parity(digitSum)}`,
        lhcWsDx: `尾${size(special % 10, 5)}`,
        color: WAVE_NAMES[waveOf(special)],
        ...(hasZodiacs(lottery) && { sx: animalOn(date, special), wx: figures(8, numbers).wx }),
      };
    }),
  }),
  sx(span, lottery) {
    const rows = ballRows(span, lottery);
    const count = (pick: (signs: string[]) => string[]) =>
      countsOf(
        animals,
        rows.flatMap(({ sx }) => pick(sx)),
      );
    // `slice` yields nothing for a row without signs, so the counts by place stay at zero there.
    return {
      data: rows.map((row) => ({ ...row, sxCountX: countsOf(animals, row.sx) })),
      sxCountY: PLACES.map((place) => count((signs) => signs.slice(place, place + 1))),
      sxCountXAll: count((signs) => signs),
    };
  },
  color(span, lottery) {
    const rows = ballRows(span, lottery);
    const count = (pick: (waves: string[]) => string[]) =>
      countsOf(
        WAVES,
        rows.flatMap(({ color }) => pick(color)),
      );
    // Seven totals by place, followed by an eighth over all places.
    return {
      data: rows.map((row) => ({ ...row, ratio: countsOf(WAVES, row.color) })),
      colorTotal: [...PLACES.map((place) => count((waves) => waves.slice(place, place + 1))), count((waves) => waves)],
    };
  },
};
