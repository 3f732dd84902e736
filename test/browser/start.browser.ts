import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

test('a session that ended meanwhile is told at the start, and back leads home, also from a lottery', async () => {
  const [{ userName, password }] = DEMO_ACCOUNTS;
  const { page, see, button, field, sandbox } = phone;
  const back = () => page.evaluate(() => window.history.back());
  const address = (path: string) => page.waitForURL((url) => url.pathname === path);
  await phone.start();
  await see('登录').tap();
  await field('请输入会员帐号').fill(userName);
  await field('请输入密码').fill(password);
  await field('请输入验证码').fill(sandbox.control.captcha());
  await button('登录').tap();
  await page.getByRole('button', { name: /^我的，余额/ }).waitFor();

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

test('a screen that doesn’t arrive can be asked for again, and the rest stays', async () => {
  const { page, see, button } = phone;
  // One of several files: what the others have brought must still work afterwards.
  const file = /\/ui-shared-\w+\.js/;
  await page.route(file, (request) => request.abort());
  await phone.start();
  await see('登录').tap();
  await button('返回').tap();
  await see('登录').tap();
  await page.unroute(file);
  await button('重新加载').tap();
  await see('欢迎来到Talvix').waitFor();
  expect(phone.troubles.filter((text) => !text.includes('could not be loaded'))).toEqual([]);
});
