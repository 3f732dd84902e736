/*
 * Scrolls the page of 2,000 records once its record 0 shows.
 */
import type { Bench } from '../support/bench';
import { compareScrolling } from '../support/compare';

export async function measure(bench: Bench) {
  const page = await bench.open('longList', '五分时时彩 0期');
  await compareScrolling('list of 2,000 records scrolled at speed', bench, page);
}
