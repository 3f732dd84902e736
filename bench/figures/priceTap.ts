import type { SandboxOptions } from '../../sandbox/sandbox';
import type { Bench } from '../support/bench';
import { tapToPaint } from '../support/clocks';
import { compareScrolling, compareTap } from '../support/compare';

export const site: SandboxOptions = { sports: { moreMatches: 300 }, switches: { sportSwitch: 0 } };

export async function measure(bench: Bench) {
  const { page, see, button } = bench;
  await bench.start();
  await see('体育').tap();
  await page.getByText('足球', { exact: true }).first().tap();
  await see('我知道了').tap();
  // Folded leagues are short: their end is soon reached, page after page.
  await button('收起全部').tap();
  // Not by the wheel: a mouse that rests on the list hovers over every cell that passes, and a phone has none.
  const scrollBy = (distance: number) =>
    page
      .getByRole('tabpanel')
      .locator('div')
      .evaluateAll((all, top) => {
        all.find((one) => getComputedStyle(one).overflowY === 'auto')?.scrollBy({ top });
      }, distance);
  while (!(await see('第30区联赛').isVisible())) await scrollBy(300);
  await scrollBy(-100_000);
  await see('北境超级联赛').waitFor();
  await button('展开全部').tap();

  // Each tap takes the pick from one cell to the other, and the slip follows.
  const price = (round: number) => page.getByRole('button', { name: /^独赢 .+ @/ }).nth(round % 2);
  await price(1).tap();
  await compareTap('tap on a price among 300 matches to its paint', bench, (round) => tapToPaint(price(round)));
  await compareScrolling('list of 300 matches scrolled at speed', bench);
}
