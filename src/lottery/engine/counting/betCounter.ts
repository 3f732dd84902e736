import { POSITIONS } from '../positions';
import { betConfig } from '../tables/lotteryTables';
import type { BetRule, DeepOrder, DeepSelection, Play, RandomPick } from '../types';
import { writeRows, writeTyped } from './betContent';
import { choose, differentPicks, drawSome, sumOfProducts } from './combinatorics';
import { countTyped, typedBets } from './typedBets';

/** The bets of the deep plays: how many a selection makes, a random one, and what the orders say about them. */
export const BetCounter = { count, random, concat };

/** How many bets a selection makes with that many ticked positions; 0 for a play without a rule. */
function count(play: Play, selection: DeepSelection, positionCount: number): number {
  const rule = betConfig.map[play.name];
  if (!rule) return 0;
  const bets = typeof selection === 'string' ? countTyped(play, rule, selection) : countRows(play, rule, selection);
  return bets * (rule.coefficient ?? 1) * (rule.positions ? choose(positionCount, rule.positions) : 1);
}

function countRows(play: Play, rule: BetRule, picks: string[][]): number {
  const format = rule.format as readonly number[];
  const counts = picks.map((row) => row.length);
  const [picked = 0] = counts;
  const [taken = 0] = format;

  switch (rule.countType) {
    case 'PLUS':
      return sumOfProducts(counts, 1);
    case 'MULTIPLY':
      return rule.unique ? differentPicks(faces(play, picks)) : sumOfProducts(counts, format.length);
    case 'MULTIPLY_CHUANGUAN': {
      const rows = counts.filter(Boolean);
      return rows.length && sumOfProducts(rows, rows.length);
    }
    case 'COMBINATION':
      return choose(picked, taken);
    case 'PERMUTATION':
      return picked * (picked - 1);
    case 'REPEAT':
      return countRepeats(rule, picks);
    case 'FIXED': {
      const table = rule.fixed ? betConfig.fixedCounts[rule.fixed] : [];
      return picks.flat().reduce((sum, item) => sum + (table[Number(item)] ?? 0), 0);
    }
    case 'RENXUAN':
      return rule.positions ? choose(picked, taken) : sumOfProducts(counts, format.length);
    case 'SELECTALL':
      return picked === taken ? 1 : 0;
    default:
      return 0;
  }
}

/** What the picks stand for: a pair of dice ("11") is the face that it shows. */
function faces(play: Play, picks: string[][]): string[][] {
  return picks.map((row, index) => {
    const { content = [], values } = play.select?.[index] ?? {};
    return values ? row.map((item) => String(values[content.indexOf(item)])) : row;
  });
}

/** Each pick of the one row goes with sets of the other row's picks that don't hold it. */
function countRepeats(rule: BetRule, picks: string[][]): number {
  const repeated = rule.combinationIndexInRepeatType ?? 0;
  const others = picks[1 - repeated] ?? [];
  const taken = (rule.format as readonly number[])[1 - repeated] ?? 0;
  return (picks[repeated] ?? []).reduce(
    (sum, item) => sum + choose(others.length - (others.includes(item) ? 1 : 0), taken),
    0,
  );
}

/** The orders of a selection, usually one; none when it makes no bet. */
function concat(play: Play, selection: DeepSelection, positionCount: number): DeepOrder[] {
  const rule = betConfig.map[play.name];
  const bets = count(play, selection, positionCount);
  if (!rule || !bets) return [];
  if (typeof selection === 'string') {
    const content = writeTyped(typedBets(play, rule, selection));
    return [{ count: bets, content, line: content }];
  }
  const rows = play.select ?? [];
  if (rule.concat !== 'separate') {
    const content = writeRows(rows, selection);
    return [{ count: bets, content, line: content }];
  }
  return rows.flatMap((row, index) => {
    const picks = selection[index] ?? [];
    const alone = rows.map((_, other) => (other === index ? picks : []));
    const order = { count: picks.length, content: writeRows(rows, alone), line: `${row.label}: ${picks.join(',')}` };
    return picks.length ? [order] : [];
  });
}

/** One random bet of the play, or nothing for a play without a rule. */
function random(play: Play): RandomPick | undefined {
  const rule = betConfig.map[play.name];
  if (!rule) return undefined;
  const position = rule.positions ? drawSome(POSITIONS, rule.positions) : [];
  // Where the numbers of a bet must differ, some draws are no bet; the least likely to be one is one in thirty.
  for (let tries = 0; tries < 1000; tries++) {
    const select = drawSelection(play, rule);
    if (count(play, select, position.length)) return { select, position };
  }
  return undefined;
}

function drawSelection(play: Play, { format }: BetRule): DeepSelection {
  if (typeof format === 'number') {
    return Array.from({ length: format }, () => drawSome(play.content ?? [], 1)[0]).join('');
  }
  // A format shorter than the rows means any so many of them, with one pick each.
  const rows = play.select ?? [];
  const used = drawSome(rows, format.length);
  return rows.map((row, index) => (used.includes(row) ? drawSome(row.content, Number(format[index] ?? 1)) : []));
}
