import type { Page } from 'playwright-core';
import { type Bench, slowDown } from './bench';
import { scrolledFrames, tapToPaint } from './clocks';

export const tell = (what: string, figure: string) => console.log(`${what.padEnd(48)} ${figure}`);

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

interface Comparison {
  ours: (round: number) => Promise<number>;
  /** The same without anything of ours. */
  bare: (round: number) => Promise<number>;
  /** What the bare one is, for the printed line. */
  beside: string;
  unit?: string;
  rounds: number;
  /** The aim, for the ratio of ours to the bare one. */
  atMost?: number;
  atLeast?: number;
}

/** Takes two figures in turns, so that what else the machine does falls on both, and prints the rounds' middle ratio. */
export async function compare(what: string, { ours, bare, beside, unit = 'ms', rounds, atMost, atLeast }: Comparison) {
  const taken: { ours: number; bare: number }[] = [];
  for (let round = 0; round < rounds; round += 1) taken.push({ ours: await ours(round), bare: await bare(round) });

  const ratios = taken.map((round) => round.ours / round.bare);
  const ratio = median(ratios);
  const middle = (side: 'ours' | 'bare') => Math.round(median(taken.map((round) => round[side])));
  const isMissed = ratio > (atMost ?? ratio) || ratio < (atLeast ?? ratio);
  const aim = atMost ? `at most ${atMost}` : atLeast && `at least ${atLeast}`;
  const parts = [
    `${ratio.toFixed(2)} × ${beside}`,
    `${middle('ours')} to ${middle('bare')} ${unit}`,
    `rounds ${Math.min(...ratios).toFixed(2)} to ${Math.max(...ratios).toFixed(2)}`,
    aim && `${aim}: ${isMissed ? 'MISSED' : 'met'}`,
  ];
  tell(what, parts.filter(Boolean).join('; '));
}

/** Takes taps in the client beside taps on the empty app's one button. */
export async function compareTap(what: string, bench: Bench, ours: Comparison['ours'], atMost?: number) {
  const empty = await bench.open('empty', 'empty home');
  await slowDown(bench.page);
  const bare = () => tapToPaint(empty.getByRole('button', { name: '7' }));
  await compare(what, { ours, bare, beside: 'a bare Pressable', rounds: 29, atMost });
  await empty.close();
}

/** Scrolls the longest list that the page shows, beside a plain list of texts. */
export async function compareScrolling(what: string, bench: Bench, page: Page = bench.page, { sideways = false } = {}) {
  const plain = await bench.open('plainList', '五分时时彩 0期');
  await slowDown(page);
  await compare(what, {
    ours: () => scrolledFrames(page, 2, sideways),
    bare: () => scrolledFrames(plain),
    beside: 'a plain list',
    unit: 'frames a second',
    rounds: 5,
    atLeast: 0.9,
  });
  await plain.close();
}
