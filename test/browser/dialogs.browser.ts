import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { type Browser, chromium, type Page } from 'playwright-core';

let gallery: ChildProcess;
let browser: Browser;
let page: Page;

beforeAll(async () => {
  gallery = spawn('node', ['test/gallery/show.mjs', '0'], { stdio: ['ignore', 'pipe', 'inherit'] });
  const [address] = await once(gallery.stdout as NodeJS.ReadableStream, 'data');
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  page = await browser.newPage({ viewport: { width: 360, height: 640 }, hasTouch: true });
  page.setDefaultTimeout(10_000);
  await page.goto(`${String(address).trim()}#dialogs`);
});

afterAll(async () => {
  await browser?.close();
  gallery?.kill();
});

const open = (name: string) => page.getByRole('button', { name, exact: true }).tap();
const dialog = () => page.getByRole('dialog');

/** A card grows once the server's text in it has been measured: until then its buttons are on the move. */
async function textsMeasured() {
  const frames = dialog().locator('iframe');
  for (const frame of await frames.all()) {
    while (((await frame.boundingBox())?.height ?? 0) <= 1) await page.waitForTimeout(20);
  }
}

test.each([
  ['alert', '确定', 'undefined'],
  ['default alert', 'Ok', 'undefined'],
  ['confirm', '取消', 'false'],
  ['long confirm', '放弃并离开这个页面', 'true'],
  ['trial', '去试玩', 'true'],
  ['guest', '立即登录/注册', 'true'],
  ['layout', '登录', 'undefined'],
  ['contact', '关闭', 'undefined'],
  ['choices', 'USDT', '4'],
  ['actions', '中国银行', '"中国银行"'],
  ['picker', '确定', '3'],
  ['menu', '近期开奖', '{"icon":"trophy","text":"近期开奖"}'],
  ['summary', '关闭', 'undefined'],
  ['confirm modal', '刷新', 'undefined'],
  ['long announcement', '不再提醒', 'false'],
  ['picture announcement', '我知道了', 'true'],
  ['text popup', '关闭', 'undefined'],
  ['picture popup', '知道了！不用再次提醒', 'undefined'],
  ['guide', '我知道了', 'undefined'],
])('%s: "%s" answers %s', async (name, button, answer) => {
  await open(name);
  await dialog().waitFor();
  await textsMeasured();
  await dialog().getByRole('button', { name: button, exact: true }).tap();
  await page.getByText(`${name}: ${answer}`, { exact: true }).waitFor();
  await dialog().waitFor({ state: 'detached' });
});

test('Escape does what a tap outside does, and the focus comes back', async () => {
  await open('confirm');
  await page.keyboard.press('Escape');
  await dialog().getByRole('button', { name: '确定' }).tap();
  await dialog().waitFor({ state: 'detached' });
  await open('contact');
  await dialog().waitFor();
  await page.keyboard.press('Escape');
  await dialog().waitFor({ state: 'detached' });
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('contact');
});

test("the server's HTML has no origin and runs no script; the client's own pages are never framed", async () => {
  await open('announcement');
  const frame = page.frameLocator('iframe');
  await frame.getByText('查看活动规则').waitFor();
  expect(await frame.locator('body').innerText()).toContain('尊敬的会员');
  expect(await page.title()).not.toBe('ran');
  expect(await page.frames()[1]?.evaluate(() => window.origin)).toBe('null');
  // The card has grown with its text and stands still.
  await textsMeasured();
  await dialog().getByRole('button', { name: '我知道了' }).tap({ trial: true });
  const [tab] = await Promise.all([page.context().waitForEvent('page'), frame.getByText('查看活动规则').tap()]);
  await tab.close();
  await dialog().getByRole('button', { name: '我知道了' }).tap();
  await dialog().waitFor({ state: 'detached' });

  await open('page');
  await dialog().getByText('加载失败').waitFor();
  expect(await page.locator('iframe').count()).toBe(0);
});
