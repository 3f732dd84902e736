import type { BetRule, Play } from '../types';

// A player may paste tens of thousands of bets and then type on, so the text is read in one pass without cutting it up,
// and a bet is held as the number that its digits form: eight numbers of two digits still fit exactly.

/** How many valid bets a typed text holds; a repeated one counts once. */
export function countTyped(play: Play, rule: BetRule, text: string): number {
  const bets = readBets(play, rule, text).sort();
  const different = bets.filter((bet, index) => bet !== bets[index - 1]);
  return rule.sort ? writeBets(rule, different).length : different.length;
}

/** The same bets in typing order, as an order's content writes them. */
export function typedBets(play: Play, rule: BetRule, text: string): string[] {
  return writeBets(rule, new Set(readBets(play, rule, text)));
}

const digitsOf = (rule: BetRule) => (rule.doubleNumber ? 2 : 1);

function writeBets(rule: BetRule, bets: Iterable<number>): string[] {
  const length = Number(rule.format) * digitsOf(rule);
  const texts = Array.from(bets, (bet) => String(bet).padStart(length, '0'));
  // Only bets of single digits are put in order; some of them are the same then.
  return rule.sort ? [...new Set(texts.map((text) => Array.from(text).sort().join('')))] : texts;
}

const ZERO = 48;
const BLANK = 32;

/**
 * Commas of both widths, blanks of both widths and line breaks part the bets; so does the blank without width that
 * `breakable` puts between them, and that is copied with the numbers of an old bet.
 */
const isSeparator = (code: number) =>
  code <= BLANK || code === 0x2c || code === 0xff0c || code === 0x3000 || code === 0xa0 || code === 0x200b;

function readBets(play: Play, rule: BetRule, text: string): Float64Array {
  const size = Number(rule.format);
  const digits = digitsOf(rule);
  const fullLength = size * digits;
  const allowed = new Uint8Array(100);
  for (const number of play.content ?? []) allowed[Number(number)] = 1;
  const bets = new Float64Array(Math.ceil((text.length + 1) / (fullLength + 1)));
  let found = 0;

  const numbers: number[] = Array(size).fill(0);
  let bet = 0;
  let length = 0;
  let number = 0;
  let valid = true;
  for (let at = 0; at <= text.length; at++) {
    const code = at < text.length ? text.charCodeAt(at) : BLANK;
    if (code >= ZERO && code <= ZERO + 9) {
      bet = bet * 10 + code - ZERO;
      number = number * 10 + code - ZERO;
      length++;
      if (length % digits > 0) continue;
      if (length > fullLength || !allowed[number]) valid = false;
      else numbers[length / digits - 1] = number;
      number = 0;
    } else if (isSeparator(code)) {
      if (valid && length === fullLength && fits(rule, numbers)) bets[found++] = bet;
      bet = 0;
      length = 0;
      number = 0;
      valid = true;
    } else {
      valid = false;
    }
  }
  return bets.subarray(0, found);
}

function fits(rule: BetRule, numbers: readonly number[]): boolean {
  if (!rule.unique && !rule.repeatNumber && !rule.unRepeatNumber) return true;
  let different = 0;
  for (let at = 0; at < numbers.length; at++) if (numbers.indexOf(numbers[at] ?? 0) === at) different++;
  if (rule.unique) return different === numbers.length;
  return rule.repeatNumber ? different === numbers.length - 1 : different > 1;
}
