/*
 * Opens a lottery from the home tab and waits for its balls.
 */
import type { Bench } from './bench';

export const LOTTERY = '一分时时彩';

export async function openLottery({ start, see, button }: Bench) {
  await start();
  await see(LOTTERY).tap();
  await button('7').waitFor();
}
