/*
 * Measures how long the client takes to paint a renewal of the odds, beside a renewal in which no
 * price moves. The list is first scrolled far down and back with its leagues folded, then
 * unfolded, and only then is the processor slowed down. Both kinds of renewal go the same way
 * through the client, so their ratio shows what moved prices cost.
 */
import type { SandboxOptions } from '../../sandbox/sandbox';
import { type Bench, slowDown } from '../support/bench';
import { compare } from '../support/compare';

export const site: SandboxOptions = { sports: { moreMatches: 200 } };

export async function measure(bench: Bench) {
  const { page, see, button, sandbox } = bench;
  const { fixtures } = sandbox.features.sports;
  await bench.start();
  await see('体育').tap();
  await page.getByText('足球', { exact: true }).first().tap();
  await button('今日').tap();
  // Folded leagues are short: their end is soon reached, page after page.
  await button('收起全部').tap();
  // The wheel scrolls whatever lies under the mouse, so it has to rest on the list.
  await page.mouse.move(200, 400);
  while (!(await see('第20区联赛').isVisible())) await page.mouse.wheel(0, 300);
  await page.mouse.wheel(0, -100_000);
  await see('北境超级联赛').waitFor();
  await button('展开全部').tap();
  await slowDown(page);

  let moves = 0;
  /** From the last reply of a renewal, that of the limits, to the frame after it. */
  async function renew(movesPrices: boolean) {
    // Grows only when prices are to move: the first such round passes 0.01, the bare one after it
    // 0.01 again, the next 0.02.
    moves += Number(movesPrices);
    for (const { scheduleId } of fixtures.listed('football', 'today', sandbox.control.now())) {
      fixtures.nudge(scheduleId, { price: moves / 100 });
    }
    return button('刷新赔率').evaluate(async (refresh: HTMLElement, waitsForPrice) => {
      const price = () => document.querySelector('[aria-label*=" VS "][aria-pressed]')?.getAttribute('aria-label');
      const before = price();
      // Observed before the click, so that the reply can't be missed.
      const arrived = new Promise<number>((resolve) => {
        const observer = new PerformanceObserver((list) => {
          const reply = list.getEntries().find(({ name }) => name.includes('leagueLimit'));
          if (!reply) return;
          observer.disconnect();
          resolve(reply.startTime + reply.duration);
        });
        observer.observe({ type: 'resource' });
      });
      refresh.click();
      const from = await arrived;
      // Without moved prices this would never come true, and until() would reject after a minute.
      if (waitsForPrice) await until(() => price() !== before);
      return (await painted()) - from;
    }, movesPrices);
  }

  await compare('renewal of 200 matches, all prices moved', {
    ours: () => renew(true),
    bare: () => renew(false),
    beside: 'one that moves none',
    rounds: 7,
  });
}
