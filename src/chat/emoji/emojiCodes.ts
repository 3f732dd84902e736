import { EMOTIONS_ZHCN } from './emojiLabels';

/** What the panel's delete key hands over in place of a code. */
export const DELETE_KEY = '/{del';

const invertKeyValues = (map: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(map).map(([key, value]) => [value, key]));

const CODES = invertKeyValues(EMOTIONS_ZHCN);
const BRACKETED = /\[[^\]]+\]/g;
const CODE = /(\/\{[A-Za-z_]{1,14}\})/;

/** What is typed as it is sent: labels become codes. */
export const withCodes = (typed: string) => typed.replace(BRACKETED, (label) => CODES[label] ?? label);

/** A message as its texts and emoji, in turn. A code that isn't known is left out. */
export const piecesOf = (message: string): ({ text: string } | { code: string })[] =>
  message
    .split(CODE)
    .flatMap((piece, place) =>
      place % 2 === 0 ? (piece ? { text: piece } : []) : piece in EMOTIONS_ZHCN ? { code: piece } : [],
    );

/** Without the label that it ends in, else without its last character. */
export function shortened(typed: string): string {
  const label = typed.match(BRACKETED)?.at(-1);
  return label && typed.endsWith(label) ? typed.slice(0, -label.length) : [...typed].slice(0, -1).join('');
}
