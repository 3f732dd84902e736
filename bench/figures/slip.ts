/*
 * Fills the slip by pressing the button for five random bets until the total reads 2000.00, which
 * takes 200 presses for 1,000 orders, then scrolls it.
 */
import type { Bench } from '../support/bench';
import { compareScrolling } from '../support/compare';
import { openLottery } from '../support/lottery';

export async function measure(bench: Bench) {
  const { see, button } = bench;
  await openLottery(bench);
  await see('待投注', false).tap();
  await button('机选五注').evaluate(async (five: HTMLElement) => {
    while (!withText('2000.00')) {
      five.click();
      await painted();
    }
  });
  await compareScrolling('slip of 1,000 orders scrolled at speed', bench);
}
