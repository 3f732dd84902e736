/*
 * Checks that the client starts and keeps working under bad conditions: an ended session, a script
 * that fails, an older browser, refused storage, a keyboard in place of touch, and a late server.
 * A phone is opened before each test but not started, because routes and init scripts must be in
 * place before the page loads. The tests look at troubles themselves, since one of them expects
 * certain errors.
 */
import { gzipSync } from 'node:zlib';
import type { Route } from 'playwright-core';
import { openPhone, type Phone } from './support/phone';
import { closeMemberGuide, startLoggedIn, typeCaptcha } from './support/steps';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

test('a session that ended meanwhile is told at the start, and back leads home, also from a lottery', async () => {
  const { page, see, sandbox } = phone;
  const back = () => page.evaluate(() => window.history.back());
  const address = (path: string) => page.waitForURL((url) => url.pathname === path);
  await startLoggedIn(phone);

  // The client still holds its session when the server ends it, so the reload starts with one that
  // is refused.
  sandbox.control.endSessions();
  await page.reload();
  await see('登录已失效，请重新登录').waitFor();
  await address('/Login');
  await back();
  await see('一分时时彩').tap();
  await address('/DeepLottery');
  await back();
  await address('/Main/Home');
  await see('欢乐生肖').waitFor();
  expect(phone.troubles).toEqual([]);
});

// The second case arrives with status 200, as from a network that puts its own login page before
// everything: the load succeeds, but the content is no script.
test.each<[string, (request: Route) => unknown]>([
  ['doesn’t arrive', (request) => request.abort()],
  [
    'is answered with a page',
    (request) => request.fulfill({ contentType: 'text/html', body: '<p>请先登录 Wi-Fi</p>' }),
  ],
])('a screen whose file %s can be asked for again, and the rest stays', async (_, answer) => {
  const { page, see, button } = phone;
  // One of several files: what the others have brought must still work afterwards.
  const file = /\/ui-shared-\w+\.js/;
  await page.route(file, answer);
  await phone.start();
  await see('登录').tap();
  await button('返回').tap();
  // Opened a second time while the file still fails, the screen must offer the reload again.
  await see('登录').tap();
  await button('重新加载').waitFor();
  // Without this the reload would meet the same failure.
  await page.unroute(file);
  await button('重新加载').tap();
  await see('欢迎来到Talvix').waitFor();
  // The failed file itself leaves these two messages, one for each way of failing; anything else
  // is a real trouble.
  expect(phone.troubles.filter((text) => !/could not be loaded|Unexpected token '<'/.test(text))).toEqual([]);
});

test('a browser of 2021 is given what it lacks of the language', async () => {
  await phone.page.addInitScript(() => {
    // Init scripts run before those of the page, so the client finds the methods missing from its
    // first line on.
    for (const name of ['at', 'findLast', 'findLastIndex']) Reflect.deleteProperty(Array.prototype, name);
    Reflect.deleteProperty(String.prototype, 'at');
    Reflect.deleteProperty(Object, 'hasOwn');
  });
  await startLoggedIn(phone);
  await phone.see('一分时时彩').tap();
  await phone.see('万位').waitFor();
  // Kept as text, which the page evaluates as it stands. It covers hits, misses and an empty
  // array, for which the methods must give undefined or -1 and not throw.
  const filled = `[[1, 2, 3].at(-1), 'ab'.at(0), [].at(0), [1, 2, 3].findLast((one) => one < 3), [1].findLastIndex((one) => one > 1),
    [1].findLast((one) => one > 1), Object.hasOwn({ a: 1 }, 'a'), Object.keys([0])]`;
  expect(await phone.page.evaluate(filled)).toEqual([3, 'a', undefined, 2, -1, undefined, true, ['0']]);
  expect(phone.troubles).toEqual([]);
});

test('a browser that refuses all storage starts the client all the same', async () => {
  await phone.page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Access is denied', 'SecurityError');
    };
    // The getter throws on the mere reading of window.localStorage, before any method of it is
    // called.
    for (const name of ['localStorage', 'sessionStorage']) Object.defineProperty(window, name, { get: refuse });
  });
  await phone.start();
  await phone.see('一分时时彩').waitFor();
  expect(phone.troubles).toEqual([]);
});

test('on a keyboard Tab passes over the marks of a field, and Enter repeats no key that was clicked', async () => {
  const { page, button, field } = phone;
  await phone.start();
  await phone.tap('登录');
  await phone.fill({ 请输入会员帐号: 'talvix01' });
  await page.keyboard.press('Tab');
  // Typed at whatever has the focus, so the password lands in its field only if Tab went straight
  // there.
  await page.keyboard.type('Talvix2024');
  await page.keyboard.press('Tab');
  expect(await field('请输入密码').inputValue()).toBe('Talvix2024');
  expect(await field('请输入验证码').evaluate((entry) => entry === document.activeElement)).toBe(true);
  await typeCaptcha(phone);
  await phone.tap('登录');

  await phone.tab('我的').tap();
  await closeMemberGuide(phone);
  await phone.tap('提现', '提现金额');
  for (const digit of '500') await button(digit).click();
  // The 0 was clicked last. Were Enter to repeat it, the amount would be 5000.
  await page.keyboard.press('Enter');
  await button('提现金额 500').waitFor();
  // A key that was focused and not clicked must still answer to Enter.
  await button('7').focus();
  await page.keyboard.press('Enter');
  await button('提现金额 5007').waitFor();
  await button('退格').click();
  // A repeated 退格 would leave 50.
  await page.keyboard.press('Enter');
  await button('提现金额 500').waitFor();
});

test('a start needs one small script and asks only the content server for pictures; under a lottery the home tab stands still', async () => {
  const { page, see, button, address } = phone;
  const banners: string[] = [];
  page.on('request', (request) => request.url().includes('/banner/') && banners.push(request.url()));
  // The home tab shows before the content server is known.
  let answerSite = () => {};
  // Hands out its resolve function, so that the test decides when the held answer goes on.
  const siteAnswers = new Promise<void>((resolve) => {
    answerSite = resolve;
  });
  await page.route(/getSiteConfig/, (request) => siteAnswers.then(() => request.continue()));
  // With the other scripts cut off, the home tab can only show if the start script is enough by
  // itself.
  await page.route(/\.js$/, (request) =>
    /\/start-/.test(request.request().url()) ? request.continue() : request.abort(),
  );
  await phone.start();
  await page
    .getByRole('button', { name: /理性娱乐/ })
    .first()
    .waitFor();
  // This has to be checked while the site's answer is still held back.
  expect(banners).toEqual([]);
  answerSite();
  await page.locator('img[src*="/banner/"]').first().waitFor();

  const script = await page.locator('script[src*="/start-"]').getAttribute('src');
  // The local server sends files uncompressed, so the size for the network is worked out here, in
  // bytes.
  expect(gzipSync(await (await fetch(address + script)).arrayBuffer()).length).toBeLessThan(320_000);

  // Waits until exactly this many animations of the document are running; paused and finished ones
  // don't count.
  const gliding = (count: number) =>
    page.waitForFunction(
      (expected) => document.getAnimations().filter(({ playState }) => playState === 'running').length === expected,
      count,
    );
  await gliding(2);
  // The lottery needs scripts that were cut off until now.
  await page.unroute(/\.js$/);
  await see('一分时时彩').tap();
  await button('7').waitFor();
  await gliding(0);
  await button('返回').tap();
  await gliding(2);
  expect(phone.troubles).toEqual([]);
});
