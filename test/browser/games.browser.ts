import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';
import { logIn } from './support/steps';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ width: 360 });
});
afterEach(() => phone.close());

const [{ userName }] = DEMO_ACCOUNTS;
const balance = () => phone.sandbox.accounts.get(userName)?.balance;

/** A visitor taps a game in the lobby, and is asked to log in. */
async function logInFromLobby() {
  const { button, tab } = phone;
  await phone.start();
  await tab('购彩大厅').tap();
  await button('环球六合彩').waitFor();
  await tab('电子').tap();
  await button('百家乐').tap();
  await button('去登录').tap();
  await logIn(phone);
  await tab('银河电子').tap();
}

test('from the lobby into a game, and back by the browser with the money', async () => {
  const { page, see, button, tab, sandbox } = phone;
  await logInFromLobby();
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

test('a game neither takes over the window nor comes back by the browser’s buttons; a reload brings its money home', async () => {
  const { page, button, sandbox } = phone;
  const before = balance();
  const launches = () => sandbox.control.requests({ path: 'api_entertainment/GameUser/getGameUrl' }).length;
  const game = page.frameLocator('iframe').getByRole('heading');
  const leave = async () => {
    await button('返回大厅').tap();
    await button('确定').tap();
    await button('青瓷花园').waitFor();
  };
  await logInFromLobby();
  await button('青瓷花园').tap();
  await game.tap();
  await expect(page.frames()[1]?.evaluate('top.location = location.href')).rejects.toThrow();
  await leave();
  await page.waitForURL(/Lobby$/);
  await page.evaluate('new Promise((moved) => { addEventListener("popstate", () => moved()); history.forward(); })');
  await page.waitForURL(/Lobby$/);
  await button('青瓷花园').waitFor();
  expect([launches(), balance()]).toEqual([1, before]);

  await button('青瓷花园').tap();
  await game.waitFor();
  expect(balance()).toBe(0);
  await page.reload();
  await phone.skipSplash();
  await button('我的，余额 ¥28888.500').waitFor();
});

test('after a game that has turned its pages, the browser’s back button still asks for a filled slip', async () => {
  const { page, see, button, tab } = phone;
  await logInFromLobby();
  await button('青瓷花园').tap();
  await page.frameLocator('iframe').getByRole('heading').waitFor();
  const entries = () => page.evaluate<number>('history.length');
  const before = await entries();
  await page.frames()[1]?.evaluate('location.search = "?page=2"');
  while ((await entries()) === before) await page.waitForTimeout(50);
  await button('返回大厅').tap();
  await button('确定').tap();

  await tab('数字').tap();
  await button('一分时时彩').tap();
  await button('机选').tap();
  await button('添加注单').tap();
  // For a tenth of a second the address is still the game's, and nobody presses that fast.
  await page.waitForURL('**/DeepLottery*');
  for (const [answer, next] of [
    ['取消', '机选'],
    ['确定', '环球六合彩'],
  ] as const) {
    await page.goBack();
    await see('是否放弃所选号码？').waitFor();
    await button(answer).tap();
    await button(next).waitFor();
  }
  expect(phone.troubles).toEqual([]);
});
