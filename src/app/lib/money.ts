import Big from 'big.js';

/** Money as the server sends it and as people type it. */
export type Amount = number | string | Big;

/** A decimal number without binary noise; whatever can't be read as one counts as 0. */
export function decimal(amount: Amount | null | undefined): Big {
  try {
    return new Big(amount ?? 0);
  } catch {
    return new Big(0);
  }
}

export const sumOf = (amounts: readonly (Amount | undefined)[]): Big =>
  amounts.reduce<Big>((sum, amount) => sum.plus(decimal(amount)), new Big(0));

/** Cuts or rounds to a fixed number of places as text: 2 gives "2.00". */
export function fixed(amount: Amount | null | undefined, places = 2): string {
  return decimal(amount).toFixed(places, Big.roundHalfUp);
}

/** A balance: cut off after its last place, since rounded up it would show more than there is to bet. */
export const balanceText = (balance: Amount | null | undefined, places = 2) =>
  decimal(balance).toFixed(places, Big.roundDown);

/** 1234567.891 gives 1,234,567.89; what is no number gives 0.00. */
export function formatMoney(amount: Amount | null | undefined, decimals = 2, point = '.', separator = ','): string {
  const places = Number.isFinite(Number(decimals)) ? Math.abs(Math.trunc(Number(decimals))) : 2;
  const value = decimal(amount);
  const [whole = '0', fraction] = value.abs().toFixed(places, Big.roundHalfUp).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, separator);
  return `${value.lt(0) ? '-' : ''}${grouped}${fraction ? point + fraction : ''}`;
}

/** A Chinese keyboard types "。" for a point. Were it dropped, "1。5" would become 15. */
export const withPlainPoint = (typed: string) => typed.replace(/[。．]/g, '.');

/**
 * What of a typed text is a sum: no second point, no further places, no leading zeros. "1." keeps its point, or
 * the 5 typed behind it would make 15 of it.
 */
export function asSum(text: string, places: number) {
  const [whole = '', ...rest] = withPlainPoint(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  const units = whole.replace(/^0+(?=\d)/, '');
  if (rest.length === 0) return units;
  return `${units || '0'}.${rest.join('').slice(0, places)}`;
}
