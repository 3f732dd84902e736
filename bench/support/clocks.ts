// Times are taken inside the page, so that the driver's polling and tapping aren't in them.
import type { Locator, Page } from 'playwright-core';

declare global {
  /** Answers with the time at which the next frame has been painted. */
  var painted: () => Promise<number>;
  /** Answers as soon as a change of the document has made it so. */
  var until: (isSo: () => unknown) => Promise<void>;
  /** The innermost element whose text begins so. */
  var withText: (text: string) => HTMLElement | undefined;
  /** What a measurement that was begun in the page comes to. */
  var measured: Promise<number>;
}

export async function installClocks(page: Page) {
  // tsx wraps named functions in this helper, also those that are sent into the page.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(() => {
    globalThis.painted = () =>
      new Promise((resolve) =>
        requestAnimationFrame(() => {
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = () => resolve(performance.now());
          port2.postMessage(0);
        }),
      );
    globalThis.until = (isSo) =>
      new Promise((resolve, reject) => {
        const limit = setTimeout(() => reject(new Error(`never came: ${isSo}`)), 60_000);
        const observer = new MutationObserver(look);
        function look() {
          if (!isSo()) return;
          observer.disconnect();
          clearTimeout(limit);
          resolve();
        }
        observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
        look();
      });
    globalThis.withText = (text) => {
      const texts = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
      while (texts.nextNode()) {
        if (texts.currentNode.nodeValue?.startsWith(text)) return texts.currentNode.parentElement ?? undefined;
      }
      return undefined;
    };
  });
}

/** From asking for the address to the frame that shows the text. A splash is skipped as soon as it is there. */
export async function startToPaint(page: Page, address: string, text: string): Promise<number> {
  await page.addInitScript((awaited) => {
    globalThis.measured = (async () => {
      await until(() => withText('跳过') ?? withText(awaited));
      // Its button does nothing until the navigator is ready.
      while (withText('跳过')) {
        await painted();
        withText('跳过')?.click();
        await Promise.resolve();
      }
      await until(() => withText(awaited));
      return painted();
    })();
  }, text);
  await page.goto(address, { waitUntil: 'commit' });
  return page.evaluate(() => measured);
}

const FINGER_RESTS = 120;

/** From the finger's leaving something that can be chosen to the frame that shows it chosen, or no longer so. */
export async function tapToPaint(choice: Locator): Promise<number> {
  const page = choice.page();
  const point = await choice.evaluate((element) => {
    const before = element.getAttribute('aria-pressed');
    const lifted = new Promise<number>((resolve) =>
      addEventListener('pointerup', () => resolve(performance.now()), { once: true, capture: true }),
    );
    const shown = until(() => element.getAttribute('aria-pressed') !== before).then(painted);
    globalThis.measured = Promise.all([lifted, shown]).then(([from, to]) => to - from);
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x: x + width / 2, y: y + height / 2 };
  });
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] });
  await page.waitForTimeout(FINGER_RESTS);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  return page.evaluate(() => measured);
}

/** Frames a second while the longest list that shows is scrolled by four screens a second; at its end it turns back. */
export function scrolledFrames(page: Page, seconds = 2, sideways = false): Promise<number> {
  return page.evaluate(
    async ([length, isAcross]) => {
      const [offset, overflow] = isAcross
        ? (['scrollLeft', 'overflowX'] as const)
        : (['scrollTop', 'overflowY'] as const);
      const reach = (area: Element) =>
        isAcross ? area.scrollWidth - area.clientWidth : area.scrollHeight - area.clientHeight;
      const turnsPages = (area: Element) => getComputedStyle(area).scrollSnapType !== 'none';
      const [area] = [...document.querySelectorAll('div')]
        .filter((div) => /auto|scroll/.test(getComputedStyle(div)[overflow]) && reach(div) > 0 && !turnsPages(div))
        .sort((a, b) => reach(b) - reach(a));
      if (!area) throw new Error('nothing scrolls');
      area[offset] = 0;
      await new Promise((settled) => setTimeout(settled, 500));

      const end = reach(area);
      const began = await new Promise<number>(requestAnimationFrame);
      let frames = 0;
      let passed = 0;
      for (; passed < length; frames += 1) {
        // By the clock, as a finger does: after a slow frame there is more to draw.
        area[offset] = end - Math.abs(end - ((passed * 4 * innerHeight) % (2 * end)));
        passed = ((await new Promise<number>(requestAnimationFrame)) - began) / 1000;
      }
      return frames / passed;
    },
    [seconds, sideways] as const,
  );
}
