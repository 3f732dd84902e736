import type { BetRule, Play } from './types';

// A player may paste tens of thousands of bets and then type on, so the text is read in one pass without cutting it up,
// and a bet is held as the number that its digits form (eight numbers of two digits still fit exactly).

/** How many valid bets a typed text holds; a repeated one counts once. */
export function countTyped(play: Play, rule: BetRule, text: string): number {
  const bets = readBets(play, rule, text).sort();
  return bets.reduce((count, bet, index) => (index > 0 && bet === bets[index - 1] ? count : count + 1), 0);
}

/** The same bets in typing order, as an order's content writes them. */
export function typedBets(play: Play, rule: BetRule, text: string): string[] {
  const length = (rule.format as number) * digitsOf(rule);
  return Array.from(new Set(readBets(play, rule, text)), (bet) => String(bet).padStart(length, '0'));
}

const digitsOf = (rule: BetRule) => (rule.doubleNumber ? 2 : 1);

function readBets(play: Play, rule: BetRule, text: string): Float64Array {
  const size = rule.format as number;
  const digits = digitsOf(rule);
  const base = 10 ** digits;
  const allowed = new Set(play.content?.map(Number));
  const bets = new Float64Array(Math.ceil((text.length + 1) / (size * digits + 1)));
  let found = 0;

  const bet: number[] = Array(size).fill(0);
  let length = 0;
  let number = 0;
  let valid = true;
  for (let at = 0; at <= text.length; at++) {
    const code = at < text.length ? text.charCodeAt(at) : BLANK;
    if (code >= ZERO && code <= ZERO + 9) {
      number = number * 10 + code - ZERO;
      length++;
      if (length % digits > 0) continue;
      if (length > size * digits || !allowed.has(number)) valid = false;
      else bet[length / digits - 1] = number;
      number = 0;
    } else if (isSeparator(code)) {
      if (valid && length === size * digits && fits(rule, bet)) {
        if (rule.sort) bet.sort((a, b) => a - b);
        bets[found++] = bet.reduce((all, next) => all * base + next, 0);
      }
      length = 0;
      number = 0;
      valid = true;
    } else {
      valid = false;
    }
  }
  return bets.subarray(0, found);
}

const ZERO = 48;
const BLANK = 32;

/** Commas of both widths, blanks of both widths and line breaks part the bets. */
const isSeparator = (code: number) =>
  code <= BLANK || code === 0x2c || code === 0xff0c || code === 0x3000 || code === 0xa0;

function fits(rule: BetRule, bet: readonly number[]): boolean {
  if (!rule.unique && !rule.repeatNumber && !rule.unRepeatNumber) return true;
  const different = bet.filter((number, index) => bet.indexOf(number) === index).length;
  if (rule.unique) return different === bet.length;
  return rule.repeatNumber ? different === bet.length - 1 : different > 1;
}
