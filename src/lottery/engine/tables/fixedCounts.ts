import type { FixedCountName } from '../types';

const from0To = (last: number, count: (value: number) => number) =>
  Array.from({ length: last + 1 }, (_, value) => count(value));

/** How many draws of two digits have each sum. */
const twoDigitSums = from0To(18, (sum) => 10 - Math.abs(9 - sum));

/** The number of bets behind one picked value: sums, spans, and the group bets that hold a digit. */
export const fixedCounts: Record<FixedCountName, readonly number[]> = {
  hezhi0to27: from0To(27, (sum) => from0To(9, (digit) => twoDigitSums[sum - digit] ?? 0).reduce((a, b) => a + b)),
  hezhi0to18: twoDigitSums,
  kuadu1: from0To(9, (span) => (span ? 6 * span * (10 - span) : 10)),
  kuadu2: from0To(9, (span) => (span ? 2 * (10 - span) : 10)),
  sanxingBaodan: from0To(9, () => 54),
  erxingBaodan: from0To(9, () => 9),
};
