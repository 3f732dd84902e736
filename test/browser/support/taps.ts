import type { Locator, Page } from 'playwright-core';

interface Spot {
  x: number;
  y: number;
}

/** Nearer than that to the last tap, and sooner, a tap counts as the rest of a double tap. */
const WITHIN = 30;
const PAUSE = 550;
const lastTaps = new WeakMap<Page, Spot>();

/** The taps of a test are meant: on one spot they pause as a person would. */
export function pauseBetweenTaps(page: Page) {
  const locators: Locator & { pauses?: true } = Object.getPrototypeOf(page.locator('body'));
  if (locators.pauses) return;
  locators.pauses = true;
  const { tap, click, dblclick } = locators;

  async function pauseFor(target: Locator, position?: Spot) {
    // The pause counts from when it has come to rest.
    await tap.call(target, { trial: true, position });
    const box = await target.boundingBox();
    if (!box) return;
    const spot = { x: box.x + (position?.x ?? box.width / 2), y: box.y + (position?.y ?? box.height / 2) };
    const last = lastTaps.get(target.page());
    if (last && Math.hypot(spot.x - last.x, spot.y - last.y) < WITHIN) await target.page().waitForTimeout(PAUSE);
    lastTaps.set(target.page(), spot);
  }
  locators.tap = async function (this: Locator, options) {
    if (!options?.trial) await pauseFor(this, options?.position);
    return tap.call(this, options);
  };
  locators.click = async function (this: Locator, options) {
    await pauseFor(this, options?.position);
    return click.call(this, options);
  };
  locators.dblclick = async function (this: Locator, options) {
    await pauseFor(this, options?.position);
    return dblclick.call(this, options);
  };
}

/**
 * Two taps on one spot, with `between` after the first. However slow the machine is, their own times are 250 ms apart:
 * nobody means the second one.
 */
export async function doubleTap(page: Page, spot: Spot | undefined, between: () => Promise<unknown>) {
  if (!spot) throw new Error('The two controls don’t meet');
  lastTaps.set(page, spot);
  const at = await page.evaluate(() => performance.now());
  await page.touchscreen.tap(spot.x, spot.y);
  await between();
  const real = await page.evaluateHandle((soon) => {
    const kept = Object.getOwnPropertyDescriptor(Event.prototype, 'timeStamp') as PropertyDescriptor;
    Object.defineProperty(Event.prototype, 'timeStamp', { configurable: true, get: () => soon });
    return kept;
  }, at + 250);
  await page.touchscreen.tap(spot.x, spot.y);
  await real.evaluate((kept) => Object.defineProperty(Event.prototype, 'timeStamp', kept));
}
