import type { Bench } from '../support/bench';
import { tapToPaint } from '../support/clocks';
import { compareTap } from '../support/compare';
import { openLottery } from '../support/lottery';

export async function measure(bench: Bench) {
  await openLottery(bench);
  // Through the three rows that show, one after the other.
  const ball = (round: number) => bench.page.getByRole('button', { name: `${round % 10}`, exact: true }).nth(round % 3);
  await compareTap('tap on a number ball to its paint', bench, (round) => tapToPaint(ball(round)), 1.5);

  // Only with a pick in every row are there bets, and sums that follow each tap.
  for (const row of [3, 4])
    await bench.page.getByRole('button', { name: '0', exact: true }).nth(row).dispatchEvent('click');
  await bench.see('单注最高奖金', false).waitFor();
  await compareTap('tap on a ball that changes the sums', bench, (round) => tapToPaint(ball(round)));
}
