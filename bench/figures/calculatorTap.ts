/*
 * Measures how long a tap on a price takes to show as chosen while the calculator opens. Each
 * round then deletes the pick and waits until the dialog is gone, so the next tap starts from the
 * same state.
 */
import type { SandboxOptions } from '../../sandbox/sandbox';
import type { Bench } from '../support/bench';
import { tapToPaint } from '../support/clocks';
import { compareTap } from '../support/compare';

export const site: SandboxOptions = { sports: { moreMatches: 200 } };

export async function measure(bench: Bench) {
  const { page, see, button } = bench;
  await bench.start();
  await see('体育').tap();
  await page.getByText('足球', { exact: true }).first().tap();
  await button('今日').tap();

  // Even rounds take the first price, odd ones the second.
  const price = (round: number) => page.locator('[aria-label*=" VS "][aria-pressed]').nth(round % 2);
  await compareTap('tap on a price that opens the calculator', bench, async (round) => {
    const time = await tapToPaint(price(round));
    await button('刪除').tap();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    return time;
  });
}
