import { type Bench, slowDown } from '../support/bench';
import { tapToPaint } from '../support/clocks';
import { compare } from '../support/compare';
import { openLottery } from '../support/lottery';

export async function measure(bench: Bench) {
  const empty = await bench.open('empty', 'empty home');
  await openLottery(bench);
  await slowDown(bench.page);
  // Through the three rows that show, one after the other.
  const ball = (round: number) => bench.page.getByRole('button', { name: `${round % 10}`, exact: true }).nth(round % 3);
  await compare('tap on a number ball to its paint', {
    ours: (round) => tapToPaint(ball(round)),
    bare: () => tapToPaint(empty.getByRole('button', { name: '7' })),
    beside: 'a bare Pressable',
    rounds: 29,
    atMost: 1.5,
  });
}
