import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ width: 360 });
});
afterEach(() => phone.close());

test('from the lobby into a game, and back by the browser with the money', async () => {
  const [{ userName, password }] = DEMO_ACCOUNTS;
  const { page, see, button, field, sandbox } = phone;
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).last();
  const balance = () => sandbox.accounts.get(userName)?.balance;
  await phone.start();
  await tab('购彩大厅').tap();
  await button('环球六合彩').waitFor();
  await tab('电子').tap();
  await button('百家乐').tap();
  await button('去登录').tap();
  await field('请输入会员帐号').fill(userName);
  await field('请输入密码').fill(password);
  await field('请输入验证码').fill(sandbox.control.captcha());
  await button('登录').tap();

  await tab('银河电子').tap();
  await button('青瓷花园').tap();
  const game = page.frameLocator('iframe');
  await game.getByRole('button', { name: /^大/ }).tap();
  await game.getByText(/猜中了 \+1$|没猜中 -1$/).waitFor();
  expect(balance()).toBe(0);

  await button('返回大厅').tap();
  await button('取消').tap();
  await page.goBack();
  await see('是否返回游戏大厅').waitFor();
  await page.goBack();
  await button('确定').tap();
  await button('青瓷花园').waitFor();
  expect(sandbox.control.requests({ path: 'api_entertainment/GameUser/autoSwitchAmount' })).toHaveLength(1);
  await tab('首页').tap();
  await button(`我的，余额 ¥${(Number(balance()) / 1000).toFixed(3)}`).waitFor();

  // Some platforms need a browser of their own; the money stays there with the game.
  await tab('购彩大厅').tap();
  await tab('木棉棋牌').tap();
  await button('斗地主').tap();
  const [opened] = await Promise.all([page.context().waitForEvent('page'), button('确定').tap()]);
  await opened.getByText('斗地主').first().waitFor();
  await button('斗地主').waitFor();
  expect(balance()).toBe(0);
  expect(phone.troubles).toEqual([]);
});
