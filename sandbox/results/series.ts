import { type Draw, sum } from '../lottery/draws';
import type { Lottery } from '../lottery/lotteries';

/** A category's charts by their request type. */
export type Trends = Record<string, (span: Span, lottery: Lottery) => unknown>;

interface PastDraw {
  issueNo: string;
  numbers: Draw;
  date: string;
}

/** The draws of a chart, oldest first, and the order in which its rows are wanted. */
export interface Span {
  draws: PastDraw[];
  isNewestFirst: boolean;
}

const inOrder = <T>({ isNewestFirst }: Span, list: T[]) => (isNewestFirst ? [...list].reverse() : list);

export const keyed = <Key extends string, T>(keys: readonly Key[], value: (key: Key, place: number) => T) =>
  Object.fromEntries(keys.map((key, place) => [key, value(key, place)])) as Record<Key, T>;

/** Each draw with what a chart says about it. */
export const rowsOf = <Facts>(span: Span, facts?: (numbers: Draw, draw: PastDraw) => Facts) =>
  inOrder(
    span,
    span.draws.map((draw) => ({
      issueNo: draw.issueNo,
      prizeNum: draw.numbers.join(','),
      ...(facts?.(draw.numbers, draw) as Facts),
    })),
  );

/** The text of a hit, or false. */
type HitRule = (numbers: Draw, column: string) => string | false;

/** Each column's hits, as texts, with the draws since the last one between them, and its statistics. */
export function tally(span: Span, columns: readonly string[], hit: HitRule) {
  const counted = keyed(columns, (column) => {
    let missing = 0;
    let run = 0;
    let longestRun = 0;
    const values = span.draws.map(({ numbers }) => {
      const text = hit(numbers, column);
      missing = text === false ? missing + 1 : 0;
      run = text === false ? 0 : run + 1;
      longestRun = Math.max(longestRun, run);
      return text === false ? missing : text;
    });
    const misses = values.filter((value) => typeof value === 'number');
    return { values, misses, times: values.length - misses.length, longestRun };
  });
  const each = <T>(figure: (column: (typeof counted)[string]) => T) =>
    keyed(columns, (column) => figure(counted[column] as (typeof counted)[string]));
  return {
    values: each(({ values }) => inOrder(span, values)),
    times: each(({ times }) => times),
    aveMiss: each(({ misses, times }) => Math.round((100 * misses.length) / (times + 1)) / 100),
    maxMiss: each(({ misses }) => Math.max(0, ...misses)),
    maxContinue: each(({ longestRun }) => longestRun),
  };
}

/** Rows, columns and statistics under the names that most charts have for them. */
export function series<Facts>(span: Span, columns: readonly string[], hit: HitRule, facts?: (numbers: Draw) => Facts) {
  const { values, times, aveMiss, maxMiss, maxContinue } = tally(span, columns, hit);
  return {
    data: rowsOf(span, facts),
    numData: values,
    numTimes: times,
    numAveMiss: aveMiss,
    numMaxMiss: maxMiss,
    numMaxContinue: maxContinue,
  };
}

/** The series of one number that every draw has, such as its sum or its first digit. */
export const seriesOf = (span: Span, columns: readonly string[], read: (numbers: Draw) => number) =>
  series(
    span,
    columns,
    (numbers, column) => read(numbers) === Number(column) && column,
    (numbers) => ({ sum: read(numbers) }),
  );

export const sumOf = (from: number, to?: number) => (numbers: Draw) => sum(numbers.slice(from, to));
