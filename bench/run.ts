/**
 * How fast the client is on a cheap phone: Chromium with the processor slowed down four times. Prints figures; none of
 * them fails anything.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';
import { openPhone, type Phone } from '../test/browser/support/phone';

const SLOWER = 4;
const folder = mkdtempSync(join(tmpdir(), 'talvix-bench-'));
const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', TALVIX_SERVER: 'stand-in' };
const expo = (...args: string[]) =>
  execFileSync('npx', ['expo', ...args], { env, stdio: ['ignore', 'ignore', 'inherit'] });

const tell = (what: string, figure: string) => console.log(`${what.padEnd(58)} ${figure}`);
const ms = (time: number) => `${Math.round(time)} ms`;
const middle = (times: number[]) => [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;

async function slowDown(page: Page, rate = SLOWER) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

/** A page of ours that is no part of the client, in one script. */
async function servePiece(name: string): Promise<{ address: string; close: () => void }> {
  const bundle = join(folder, `${name}.js`);
  expo(
    'export:embed',
    '--platform',
    'web',
    '--dev',
    'false',
    '--entry-file',
    `bench/${name}.tsx`,
    '--bundle-output',
    bundle,
  );
  const html = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>html,body,#root{height:100%;margin:0}#root{display:flex}</style><div id="root"></div><script src="/a.js"></script>`;
  const server = createServer((request, response) => {
    const isScript = request.url === '/a.js';
    response.setHeader('content-type', isScript ? 'text/javascript' : 'text/html');
    response.end(isScript ? readFileSync(bundle) : html);
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  return { address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, close: () => server.close() };
}

const sinceNavigation = (page: Page) => page.evaluate(() => performance.now());

/** From a press to the frame that shows its effect. */
async function pressToPaint(page: Page, press: () => Promise<unknown>): Promise<number> {
  await page.evaluate(() => {
    const kept = window as unknown as { painted: Promise<number> };
    kept.painted = new Promise((resolve) => {
      document.addEventListener(
        'click',
        (event) => requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - event.timeStamp))),
        { once: true, capture: true },
      );
    });
  });
  await press();
  return page.evaluate(() => (window as unknown as { painted: Promise<number> }).painted);
}

/** Scrolls the largest scrolling area by four screens a second, and looks at every frame. */
function scrollFast(page: Page, seconds = 3) {
  return page.evaluate(async (length) => {
    const areas = [...document.querySelectorAll('div')].filter((area) => area.clientHeight > 200);
    const area = areas.sort((a, b) => b.scrollHeight - a.scrollHeight)[0];
    if (!area) return { frames: 0, longest: 0 };
    const frames: number[] = [];
    const began = performance.now();
    let last = began;
    while (last - began < length * 1000) {
      area.scrollTop += 55;
      const now = await new Promise<number>(requestAnimationFrame);
      frames.push(now - last);
      last = now;
    }
    return { frames: frames.length / length, longest: Math.max(...frames) };
  }, seconds);
}

async function start(phone: Phone) {
  const empty = await servePiece('empty');
  const tab = await phone.page.context().newPage();
  await slowDown(tab);
  const bare: number[] = [];
  for (let round = 0; round < 5; round += 1) {
    await tab.goto(empty.address);
    await tab.getByText('empty home').first().waitFor();
    bare.push(await sinceNavigation(tab));
  }
  await tab.close();
  empty.close();

  const scripts = new Map<string, number>();
  phone.page.on('response', async (response) => {
    if (response.url().endsWith('.js')) scripts.set(response.url(), gzipSync(await response.body()).length);
  });
  await slowDown(phone.page);
  const ours: number[] = [];
  for (let round = 0; round < 5; round += 1) {
    await phone.start();
    await phone.see('一分时时彩').waitFor();
    ours.push(await sinceNavigation(phone.page));
  }
  const size = [...scripts.values()].reduce((sum, bytes) => sum + bytes, 0);
  tell('start to the usable home tab (splash skipped at once)', ms(middle(ours)));
  tell(
    '  an empty app of the same stack',
    `${ms(middle(bare))} (ours takes ${(middle(ours) / middle(bare)).toFixed(1)} times as long)`,
  );
  tell('JavaScript loaded before the home tab', `${Math.round(size / 1000)} kB gzipped`);
}

async function picks({ page, see, button }: Phone) {
  await see('购彩大厅').tap();
  await see('一分时时彩').tap();
  await button('7').waitFor();
  const times: number[] = [];
  for (const digit of ['0', '1', '2', '3', '4', '5', '6', '7', '8', '9']) {
    times.push(await pressToPaint(page, () => button(digit).tap()));
  }
  tell('tap on a number ball to its paint', `${ms(middle(times))}, at most ${ms(Math.max(...times))}`);
}

async function typedBets({ see, button, field }: Phone) {
  await button('五星 - 直选复式').tap();
  await see('直选单式').tap();
  const text = Array.from({ length: 20_000 }, (_, bet) => String(bet * 5).padStart(5, '0')).join(' ');
  const input = field('请手动输入号码');
  await input.waitFor();
  /** Until it is painted: in the client's field, and in one that nobody listens to. */
  const type = (isOurs: boolean) =>
    input.evaluate(
      async (ours, [typed, mine]) => {
        const area = mine ? (ours as HTMLTextAreaElement) : (ours.cloneNode() as HTMLTextAreaElement);
        if (!mine) ours.after(area);
        const set = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value')?.set;
        await new Promise(requestAnimationFrame);
        const began = performance.now();
        set?.call(area, typed);
        area.dispatchEvent(new Event('input', { bubbles: true }));
        await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
        const time = performance.now() - began;
        if (!mine) area.remove();
        return time;
      },
      [text, isOurs] as const,
    );
  const bare = await type(false);
  const ours = await type(true);
  await see(/20000/, false).waitFor();
  tell('typed text of 20,000 bets: counted and shown', `${ms(ours)}, of which the text itself ${ms(bare)}`);
  await input.fill('');
}

async function slip({ page, see, button }: Phone) {
  await slowDown(page, 1);
  await see('待投注', false).tap();
  for (let press = 0; press < 200; press += 1) await button('机选五注').tap();
  await see('2000.00').waitFor();
  await slowDown(page);
  const { frames, longest } = await scrollFast(page);
  tell('slip of 1,000 orders scrolled at speed', `${frames.toFixed(0)} frames a second, the longest ${ms(longest)}`);
}

async function longList(phone: Phone) {
  const piece = await servePiece('longList');
  const tab = await phone.page.context().newPage();
  await slowDown(tab);
  await tab.goto(piece.address);
  await tab.getByText('五分时时彩 0期').waitFor();
  const { frames, longest } = await scrollFast(tab);
  tell('list of 2,000 rows scrolled at speed', `${frames.toFixed(0)} frames a second, the longest ${ms(longest)}`);
  piece.close();
}

async function main() {
  process.env.CLIENT_BUILD = join(folder, 'web');
  expo('export', '--platform', 'web', '--output-dir', process.env.CLIENT_BUILD);
  const phone = await openPhone();
  console.log(`\nProcessor slowed down ${SLOWER} times\n`);
  try {
    await start(phone);
    await picks(phone);
    await typedBets(phone);
    await slip(phone);
    await longList(phone);
  } finally {
    await phone.close();
  }
}

void main();
