import type { Locator } from 'playwright-core';
import type { Account } from '../../sandbox/accounts';
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';
import { logIn, startLoggedIn } from './support/steps';

let phone: Phone;
afterEach(() => phone.close());

const [{ userName }] = DEMO_ACCOUNTS;

async function middleOf(target: Locator) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  return { x: x + width / 2, y: y + height / 2 };
}

async function drag(target: Locator, dx: number, dy: number) {
  const { x, y } = await middleOf(target);
  const finger = await phone.page.context().newCDPSession(phone.page);
  for (let step = 0; step <= 10; step++) {
    const touchPoints = [{ x: x + (dx * step) / 10, y: y + (dy * step) / 10 }];
    await finger.send('Input.dispatchTouchEvent', { type: step ? 'touchMove' : 'touchStart', touchPoints });
  }
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('windows, board and guide greet one at a time, and only what was merely closed comes back', async () => {
  phone = await openPhone({ popups: true, switches: { interactivehallStatus: 1 } });
  const { page, see, button, sandbox } = phone;
  sandbox.switches.redPackageLink = `${sandbox.gameAddress}/red-envelope`;
  await phone.start();
  await button('知道了！不用再次提醒').tap();
  await button('关闭').tap();
  await button('2条未读').tap();
  await button('下一页').tap();
  await see('已读').waitFor();
  await button('关闭').tap();

  await button('红包').tap({ trial: true });
  const before = await middleOf(button('红包'));
  await drag(button('红包'), -200, -200);
  expect((await middleOf(button('红包'))).x).toBeLessThan(before.x - 150);
  const [opened] = await Promise.all([page.context().waitForEvent('page'), button('红包').tap()]);
  await opened.getByRole('heading', { name: '红包' }).waitFor();
  expect(page.context().pages()).toHaveLength(2);
  await opened.close();

  await phone.tap('登录');
  await logIn(phone);
  await button('站内信(3)').waitFor();
  await phone.start();
  await button('我知道了').tap({ trial: true });
  expect(sandbox.control.requests({ path: 'api/Advertising/advertisement' })).toHaveLength(1);
  await button('我知道了').tap();
  await button('图片').waitFor();
  await phone.start();
  await button('关闭').tap();
  await button('站内信(3)').tap();
  expect(phone.troubles).toEqual([]);
});

test('he reads and deletes his mail, and takes money to a game and home again', async () => {
  phone = await openPhone();
  const { page, see, button, field, tab, sandbox } = phone;
  const player = sandbox.accounts.get(userName) as Account;
  await startLoggedIn(phone);
  await button('站内信(3)').tap();
  await button('意见反馈回复，未读').tap();
  await see(/^您于 .* 反馈：$/).waitFor();
  await button('返回').tap();
  await drag(button('提现成功通知，未读'), -120, 0);
  await page.getByRole('button', { name: '删除提现成功通知' }).first().tap();
  await button('提现成功通知，未读').waitFor({ state: 'hidden' });
  await button('返回').tap();
  await button('站内信(1)').waitFor();

  await tab('真人').tap();
  await page
    .getByRole('button', { name: /^星海真人/ })
    .first()
    .tap();
  await button('额度转换').tap();
  await see('选择转出平台').tap();
  await button('确定').tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await see('选择转入平台').tap();
  await see(/^星海真人\s+0$/).tap();
  await button('确定').tap();
  await field('0').fill('100');
  await button('确定转换').tap();
  await see('转入平台：').waitFor();
  await button('确定').tap();
  await see('转换成功').waitFor();
  await see('28788.500').waitFor();
  expect(player.platformBalances.get(1)).toBe(100_000);

  await button('一键归户总额').tap();
  await button('确定').tap();
  await see('28888.500').waitFor();
  await tab('转换记录').tap();
  await see('星海真人 → 主账户').waitFor();
  await tab('投注记录').tap();
  await see('赛点电竞').waitFor();
  expect(phone.troubles).toEqual([]);
});
