import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';
import { logIn } from './support/steps';

const [{ userName }] = DEMO_ACCOUNTS;
/** Of an issue, in seconds. */
const PERIOD = 240;

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ lottery: { period: PERIOD, draw: () => ['11', '12', '13', '14', '15', '16', '07'] } });
  // An issue begins right now: there is time to bet, and to think better of it.
  phone.sandbox.control.clock({ ahead: (PERIOD - ((Date.now() / 1000) % PERIOD)) * 1000 });
  await phone.start();
});
afterEach(async () => {
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

test('a player bets twice, takes one bet back and lets the other be drawn', async () => {
  const { see, button, page, sandbox } = phone;
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true }).first();
  const rows = (text: string | RegExp) => page.getByRole('tabpanel').getByRole('button').filter({ hasText: text });
  const before = Number(sandbox.accounts.get(userName)?.balance) / 1000;

  await see('注单').tap();
  await button('登录/注册').tap();
  await logIn(phone);

  await rows('一分六合彩').first().tap();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button('复制注单单号').tap();
  await see('复制成功').waitFor();
  await see(await page.evaluate(() => navigator.clipboard.readText())).waitFor();
  await button('再来一注').tap();
  for (const number of ['07', '08']) {
    await button(new RegExp(`^${number} `)).tap();
    await button('一键下注').tap();
    await see('下注成功').waitFor();
    await see('下注成功').waitFor({ state: 'hidden' });
  }
  await button('返回').tap();
  await see('投注详情').waitFor();
  await button('返回').tap();

  // The new bets stand at the top, in view.
  await rows('待开奖').nth(1).waitFor();
  const tops = await Promise.all([0, 1].map(async (place) => (await rows('待开奖').nth(place).boundingBox())?.y ?? 0));
  expect(Math.min(...tops)).toBeGreaterThan((await tab('待开奖').boundingBox())?.y ?? 0);

  await tab('待开奖').tap();
  await rows('未中奖').first().waitFor({ state: 'hidden' });
  await page.getByRole('tabpanel').getByRole('button').filter({ hasText: '待开奖' }).first().tap();
  await see('08').waitFor();
  await phone.picture('order-waiting');
  await button('撤单').tap();
  await button('确定').tap();
  await see('投注详情').waitFor({ state: 'hidden' });
  await rows('待开奖').nth(1).waitFor({ state: 'hidden' });
  expect(await tab('待开奖').getAttribute('aria-selected')).toBe('true');
  await see('我的').tap();
  // The member centre greets a newcomer with its guide.
  await see('我知道了').waitFor();
  await page.keyboard.press('Escape');
  await see((before - 2).toFixed(3)).waitFor();

  sandbox.control.clock({ ahead: sandbox.control.now() - Date.now() + (PERIOD + 10) * 1000 });
  await see('注单').tap();
  await see('暂无数据').waitFor();
  await tab('全部注单').tap();
  await rows(/投注：2元.*已撤单/)
    .first()
    .waitFor();
  await rows('中奖95.55元').first().tap();
  await see('已中 95.55 元').waitFor();
  await button('返回').tap();
  await see('我的').tap();
  await see((before - 2 + 95.55).toFixed(3)).waitFor();
});
