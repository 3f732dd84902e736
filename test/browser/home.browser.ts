import { openPhone, type Phone } from './support/phone';
import { logIn } from './support/steps';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ width: 360 });
});
afterEach(() => phone.close());

test('a guest looks around; what needs a login says so and leads back', async () => {
  const { page, see, button } = phone;
  await phone.start();
  await page.getByRole('button', { name: /^公告/ }).tap();
  await page.frameLocator('iframe >> nth=0').getByText('例行维护').waitFor();
  await button('返回').tap();

  await see('优惠活动').tap();
  await see('为账户加一把锁').tap();
  await page.frameLocator('iframe').getByText('安全指南').waitFor();
  await button('返回').tap();
  await button('返回').tap();

  await see('真人').tap();
  await see('热门').tap();
  await see('斗地主').tap();
  await button('去登录').tap();
  await logIn(phone);
  await see('最近在玩').waitFor();
  expect(await page.getByRole('button', { name: /^我的，余额 ¥\d+\.\d{3}$/ }).isVisible()).toBe(true);
  expect(phone.troubles).toEqual([]);
});

test('a start that failed recovers with a tap, and loads nothing twice', async () => {
  const { page, see, button, sandbox } = phone;
  const paths = ['api_talvix/Lottery/getIndexTab', 'api/Home/activity', 'api_talvix/Notice/getMarqueeNotice'];
  const held = paths.map((path) => sandbox.control.hold({ path, errorcode: 5000 }));
  await phone.start();
  // By now the home tab has asked for the same as the start, and waits for the same answers.
  await see('中奖专栏').waitFor();
  for (const { answer } of held) answer();
  await button('重新加载').tap();
  await see('欢乐生肖').waitFor();
  await page.getByRole('button', { name: /^公告/ }).waitFor();
  await page.waitForTimeout(300);
  const sent = (path: string) => sandbox.control.requests({ path }).length;
  expect(paths.map(sent)).toEqual([2, 2, 2]);
  expect(sent('api_talvix/Lottery/getRecommendLottery')).toBe(1);
});
