/*
 * Holds the betting engine of the client against the sandbox's catalogue, which plays the server's
 * part. Both get their plays from the same configuration: the client counts stakes and shows a
 * highest prize, and the catalogue reads the same content and judges it against draws. Categories
 * 6 and 8 are counted by flatCounters, so they are left out of these comparisons and have a test
 * of their own at the end.
 */
import { BetCounter } from '@/lottery/engine/counting/betCounter';
import { flatCounters } from '@/lottery/engine/counting/flatCounters';
import { mergeLotteryData } from '@/lottery/engine/counting/odds';
import { compute, random } from '@/lottery/engine/deepHelpers';
import { formatTypes } from '@/lottery/engine/flatHelpers';
import type { DeepSelection, Play, PlayConfig } from '@/lottery/engine/types';
import { findPlay, oddsOf, playConfig } from '../../../sandbox/lottery/catalogue';
import { drawNumbers } from '../../../sandbox/lottery/draws';
import { lotteries, takesBets, userRebate } from '../../../sandbox/lottery/lotteries';

/**
 * The Map keeps one lottery for each category, the last in the list, to stand for the others.
 */
const categories = [...new Map(lotteries.filter(takesBets).map((lottery) => [lottery.categoryId, lottery])).values()];
const isFlat = (categoryId: number) => categoryId === 6 || categoryId === 8;
const layoutOf = (lottery: (typeof lotteries)[number]) =>
  mergeLotteryData(playConfig(lottery) as unknown as PlayConfig, true, { rebateInfo: { rebate: userRebate } }).layout;

const stakesOf = (categoryId: number, play: Play, content: string, positions: string[]) =>
  [...(findPlay(categoryId, play.playId)?.play.read(content, positions) ?? [])].length;

/** A random bet, and every item of every row at once. */
function selections(play: Play): { select: DeepSelection; position: string[] }[] {
  const one = BetCounter.random(play);
  if (!one) throw new Error(`${play.name} has no random bet`);
  // If the random bet needs positions, all five are taken for the wide bet.
  const position = one.position.length ? ['万位', '千位', '百位', '十位', '个位'] : [];
  const all = play.select?.map((row) => [...row.content]);
  // Without rows, or for a play that ends in 'baodan', taking every item at once is no valid
  // choice, so the random selection is used again.
  if (!all || play.name.endsWith('baodan')) return [one, { ...one, position }];
  return [one, { select: all, position }];
}

test.each(
  categories.filter(({ categoryId }) => !isFlat(categoryId)).map((lottery) => [lottery.name, lottery] as const),
)('%s: the stakes of every play are those that clients count', (_, lottery) => {
  const plays = layoutOf(lottery).flatMap((type) => type.detail.flatMap((group) => group.method));
  const counted = plays.flatMap((play) =>
    selections(play).flatMap(({ select, position }) =>
      BetCounter.concat(play, select, position.length)
        // Nobody could pay for more; writing them all out would only take long.
        .filter(({ count }) => count < 300_000)
        .map(({ count, content }) => ({ play: play.name, content, count, position })),
    ),
  );
  // Guards against a comparison of too few bets, which would pass without proving much.
  expect(counted.length).toBeGreaterThan(plays.length);
  expect(
    counted.map((bet) => {
      const play = plays.find(({ name }) => name === bet.play) as Play;
      // Only the count is replaced, so a failure names the play, content and positions it
      // concerns.
      return { ...bet, count: stakesOf(lottery.categoryId, play, bet.content, bet.position) };
    }),
  ).toEqual(counted);
});

test('no draw pays more for a bet than the client has shown', () => {
  const broken = categories.flatMap((lottery) => {
    if (isFlat(lottery.categoryId)) return [];
    // The seeds 0 to 499 are fixed, whereas the bets below are random and differ between runs.
    const draws = Array.from({ length: 500 }, (_, seed) => drawNumbers(`${seed}`, lottery, { no: '' }));
    const plays = layoutOf(lottery).flatMap((type) => type.detail.flatMap((group) => group.method));
    return plays.filter((play) => {
      const sold = findPlay(lottery.categoryId, play.playId)?.play;
      const bet = random(play);
      // Plays that the catalogue cannot judge, or that have no random bet, are passed over and not
      // reported as broken.
      if (!sold?.wins || !bet) return false;
      const { count, max, selection, position } = compute(play, String(bet.select), bet.position);
      const [order] = BetCounter.concat(play, selection, position.length);
      const stakes = [...(sold.read(order?.content ?? '', position) ?? [])];
      const odds = oddsOf(sold, userRebate);
      // No place means the stake has lost. A place without its own price takes the first one.
      const prizeOf = (place: number | undefined) => (place === undefined ? 0 : (odds[place] ?? odds[0] ?? 0));
      // The highest prize is divided by the stakes to compare it with a single stake; the tiny
      // addition absorbs rounding of floating-point numbers.
      const shown = max / count + 1e-9;
      return stakes.some((stake) => draws.some((draw) => prizeOf(sold.wins?.(stake, draw)) > shown));
    });
  });
  expect(broken.map(({ name }) => name)).toEqual([]);
});

test('clients can count every group of the option lotteries', async () => {
  for (const lottery of categories.filter(({ categoryId }) => isFlat(categoryId))) {
    const groups = (await formatTypes(layoutOf(lottery))).flatMap((type) => type.detail);
    // The names are looked up among the counters, and the labels of those without one are listed,
    // so that a failure shows which groups they are.
    expect(groups.filter(({ name }) => !flatCounters[name]).map(({ label }) => label)).toEqual([]);
  }
});
