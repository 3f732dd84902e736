import { type Draw, sum } from './draws';
import type { Stake } from './stakes';

/** Every number that the stake names was drawn at its place. */
export const inOrder = (stake: Stake, draw: Draw) =>
  stake.every((number, place) => !number || number === draw[place]) ? 0 : undefined;

/** As above for stakes on the last places alone, which are paid by where they begin. */
export const fromPlace = (first: number) => (stake: Stake, draw: Draw) =>
  inOrder(stake, draw) === 0 ? stake.findIndex(Boolean) - first : undefined;

/** Its numbers were drawn at these places in any order. Three digits with a pair have a price of their own. */
export const anyOrder = (stake: Stake, draw: Draw) => {
  const drawn = draw.filter((_, place) => stake[place]).sort();
  const named = stake.filter(Boolean).sort();
  if (drawn.join() !== named.join()) return undefined;
  return named.length === 3 && new Set(named).size === 3 ? 1 : 0;
};

/** Whether a number is 大, 小, 单 or 双. */
export const isA = (word: string, number: number, smallestBig: number) =>
  word === '大' ? number >= smallestBig : word === '小' ? number < smallestBig : (word === '单') === (number % 2 === 1);

/** 大小单双 of what the draw adds up to at these places. */
export const halves =
  (smallestBig: number, ...places: number[]) =>
  (stake: Stake, draw: Draw) =>
    isA(stake[0] as string, sum(places.map((place) => draw[place] as string)), smallestBig) ? 0 : undefined;

/** 龙虎: the first of two places beats the second, or the other way round, or they are equal. */
export const duel = (one: number, other: number) => (stake: Stake, draw: Draw) => {
  const lead = Number(draw[one]) - Number(draw[other]);
  if (lead === 0) return stake[0] === '和' ? 0 : undefined;
  return stake[0] === (lead > 0 ? '龙' : '虎') ? 1 : undefined;
};
