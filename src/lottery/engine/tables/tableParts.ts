import type { LayoutEntry, LayoutRow } from '../types';

// The words in which the layout tables are written.

/** Play names are listed with blanks between them. */
export const words = (text: string): string[] => text.trim().split(/\s+/);

/** The numbers from one to the other as texts of at least that many digits. */
export function numbers(from: number, to: number, digits = 1): string[] {
  return Array.from({ length: to - from + 1 }, (_, i) => String(from + i).padStart(digits, '0'));
}

/** Rows with the same items, one for each label. */
export function rows(labels: readonly string[], content: readonly string[], tools: boolean): LayoutRow[] {
  return labels.map((label) => ({ label, content, tools }));
}

type Entries = Record<string, LayoutEntry>;

function entries(names: string, fields: Omit<LayoutEntry, 'name'>): Entries {
  return Object.fromEntries(words(names).map((name) => [name, { name, ...fields }]));
}

/** Plays that are picked in these rows. */
export const picked = (select: readonly LayoutRow[], names: string): Entries => entries(names, { select });

/** Plays that are typed in, with the numbers that a bet may use. */
export const typed = (content: readonly string[], names: string): Entries => entries(names, { input: true, content });

/** Flat options; a number play also brings the numbers that become its options. */
export const options = (names: string, content?: readonly string[]): Entries =>
  entries(names, content ? { content } : {});
