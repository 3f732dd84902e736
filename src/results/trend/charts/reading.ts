import { asText } from '@/app/lib/asRecord';
import type { Cell, Chart, Column } from './chart';

// Trend replies have many shapes. They are read by these, so that what is missing leaves a cell empty and no more.

/** The member at the end of a path of names and places. */
export const at = (value: unknown, ...path: (string | number)[]): unknown =>
  path.reduce((outer, name) => (isFilled(outer) ? (outer as Record<string, unknown>)[name] : undefined), value);

const isFilled = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const listAt = (value: unknown, ...path: (string | number)[]): unknown[] => {
  const list = at(value, ...path);
  return Array.isArray(list) ? list : [];
};

export const membersOf = (value: unknown): unknown[] => (isFilled(value) ? Object.values(value) : []);

/** The server sends a hit as a text, and as a number for how many draws it has been missing. */
export const saysHit = (value: unknown): value is string => typeof value === 'string' && value !== '';

export const issueOf = (row: unknown) => {
  const issueNo = asText(at(row, 'issueNo'));
  return issueNo && `${issueNo.slice(-4)}期`;
};

export const numbersOf = (row: unknown) => asText(at(row, 'prizeNum')).split(',').filter(Boolean);

export const SIDE_WORDS: Record<string, string> = { big: '大', small: '小', odd: '单', even: '双' };

/** The word for a code; what has none shows as it came. */
export const worded = (code: unknown, words: Record<string, string> = {}) =>
  words[asText(code)] ?? SIDE_WORDS[asText(code)] ?? asText(code);

export const range = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, step) => String(from + step));

/** "01" to the count. */
export const makeTitleIndex = (count: number) => range(1, count).map((number) => number.padStart(2, '0'));

export const issueColumn = (size: Pick<Column, 'width' | 'share'>): Column => ({ title: '期号', ...size });

const STAT_LABELS = ['出现次数', '平均遗漏', '最大遗漏', '最大连出'];

/** The members that hold these four, in the two ways that replies name them. */
export const NUM_STATS = ['numTimes', 'numAveMiss', 'numMaxMiss', 'numMaxContinue'];
export const PLAIN_STATS = ['times', 'aveMiss', 'maxMiss', 'maxContinue'];

/** The four rows under a chart; `figures` reads the cells of the row that a member holds. */
export const statisticsOf = (members: string[], figures: (member: string) => Cell[]): Chart['statistics'] =>
  STAT_LABELS.map((label, row) => ({ label, cells: figures(members[row] ?? '') }));

/** A whole number for each column, from a record by the columns' keys, or from figures in their order. */
export function figuresFor(keys: readonly string[], figures: unknown): Cell[] {
  const isKeyed = !Array.isArray(figures) && keys.some((key) => at(figures, key) !== undefined);
  return keys.map((key, place) => {
    const figure = asText(isKeyed ? at(figures, key) : membersOf(figures)[place]);
    return figure && !Number.isNaN(Number(figure)) ? String(Math.round(Number(figure))) : figure;
  });
}
