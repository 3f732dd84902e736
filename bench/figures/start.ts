/*
 * Measures a cold start up to the home tab beside that of an empty app, and prints two more
 * figures from the same visits: the scripts loaded by then, and the time from the home tab to a
 * lottery's balls. Each visit gets a page of its own, whose context is closed even if the visit
 * fails.
 */
import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';
import type { Bench } from '../support/bench';
import { startToPaint } from '../support/clocks';
import { compare, median, tell } from '../support/compare';
import { LOTTERY } from '../support/lottery';

const LOOKS_AROUND = 2500;

export async function measure(bench: Bench) {
  const empty = await bench.serve('empty');
  let bytes = 0;
  const toBalls: number[] = [];

  async function cold(visit: (page: Page) => Promise<number>) {
    const page = await bench.newPage();
    return visit(page).finally(() => page.context().close());
  }
  await compare('cold start to the usable home tab', {
    ours: () =>
      cold(async (page) => {
        // Counted from the start of the navigation, the zero of the page's clock, so it compares
        // directly with responseEnd below.
        const time = await startToPaint(page, bench.address, LOTTERY);
        bytes = Math.max(bytes, await scriptBytesBefore(page, time));
        // Comes after the start has been timed, so it lengthens neither figure.
        await page.waitForTimeout(LOOKS_AROUND);
        toBalls.push(await homeToBalls(page));
        return time;
      }),
    bare: () => cold((page) => startToPaint(page, empty, 'empty home')),
    beside: 'an empty app',
    rounds: 7,
    atMost: 2.2,
  });
  tell('JavaScript loaded before the home tab', `${Math.round(bytes / 1000)} kB gzipped`);
  tell("from the home tab to a lottery's balls", `${Math.round(median(toBalls))} ms`);
}

/** Of the scripts that had arrived by then. */
async function scriptBytesBefore(page: Page, time: number): Promise<number> {
  const addresses = await page.evaluate(
    (before) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd <= before)
        .map(({ name }) => name),
    time,
  );
  let bytes = 0;
  // Fetched again and zipped here, so the sum doesn't depend on how the server sends them.
  for (const address of addresses) bytes += gzipSync(await (await fetch(address)).arrayBuffer()).length;
  return bytes;
}

const homeToBalls = (page: Page) =>
  page.evaluate(async (lottery) => {
    const began = performance.now();
    // If the lottery's name isn't there nothing is clicked, and the wait below fails after a
    // minute.
    withText(lottery)?.click();
    await until(() => withText('万位'));
    return (await painted()) - began;
  }, LOTTERY);
