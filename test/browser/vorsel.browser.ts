/*
 * Bets on sports from list to slip and compares what the player sees with what the sandbox has
 * booked. Before each test the phone is taken as a visitor to the football list. The first test
 * logs in when its first bet asks for it, then places three kinds of bets with that session; the
 * second changes prices on the server while a slip is open.
 */
import type { Account } from '../../sandbox/accounts';
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';
import { logIn } from './support/steps';

const [{ userName }] = DEMO_ACCOUNTS;

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ width: 360 });
  await phone.start();
  await phone.see('购彩大厅').tap();
  await phone.see(/^体育/).tap();
  await phone.see('足球').tap();
});
afterEach(async () => {
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

const account = () => phone.sandbox.accounts.get(userName) as Account;
const booked = () => phone.sandbox.sportsBook.of(account());
const shown = (name: RegExp) => phone.page.getByRole('button', { name }).filter({ visible: true });
/**
 * Picks the buttons that name a match and end in a price with two decimals, such as 1.85.
 */
const prices = () => shown(/VS .* \d+\.\d\d$/);

async function bet() {
  // Waiting begins before the tap, as a quick answer would otherwise be missed.
  const answered = phone.page.waitForResponse((reply) => reply.url().includes('Order/bet') && reply.status() === 200);
  await phone.button(/^投注 可赢/).tap();
  await answered;
  await phone.see('下注成功').waitFor();
  // The newest bet stands first, so each call returns the one it has just placed.
  return booked()[0];
}

test('a visitor narrows the list, logs in over his slip and bets: single, parlay, outright', async () => {
  const { see, button, field, page } = phone;
  await button('早盘').tap();
  await button('菜单').tap();
  await see('筛选联赛').tap();
  await page.getByRole('checkbox', { name: '热门赛事' }).tap();
  await button('确定').tap();
  await button('北境超级联赛').waitFor({ state: 'hidden' });
  await button('河谷联赛').waitFor();

  await button('搜索').tap();
  await field('联赛/赛事搜索').fill('稻');
  await see('稻香').tap();
  await button(/VS/).tap();
  await shown(/^大小 - 全场 大/).tap();
  await button('200').tap();
  // A visitor's tap leads to the login. The stake must still be in the slip afterwards, and only
  // bet() sends it.
  await button(/^投注 可赢/).tap();
  await logIn(phone);
  await see('¥200').waitFor();
  // The sandbox counts in thousandths: 200 yuan are 200,000.
  expect(await bet()).toMatchObject({ stake: 200_000, legs: [{ leagueName: '河谷联赛', pick: '大' }] });

  // The calculator opens over the sheet, and the browser's back closes one after the other.
  await button(/所有比赛$/).tap();
  await prices().first().tap();
  await see(`余额 ${(account().balance / 1000).toFixed(2)}`).waitFor();
  await page.goBack();
  await see('投注单').waitFor({ state: 'hidden' });
  await shown(/全部玩法$/)
    .first()
    .tap();
  await button(/^群岛.* 所有比赛$/).waitFor();
  await page.goBack();
  await button('关闭搜索').tap();

  await button('综合过关').tap();
  await prices().nth(0).tap();
  await button('串关').tap();
  await prices().nth(2).tap();
  await button('投注单(2)').tap();
  await see('2串1').waitFor();
  // Both picks must be legs of one bet, not two bets.
  expect((await bet())?.legs).toHaveLength(2);

  await button('冠军').tap();
  await button(/^雪原联/).tap();
  // The list must match in length, so nothing of the parlay may be left in this slip.
  expect((await bet())?.legs).toMatchObject([{ playType: 'outright', pick: '雪原联' }]);
});

test('the list in play renews itself under an open slip, which keeps its stake', async () => {
  const { see, button, sandbox } = phone;
  const { fixtures } = sandbox.features.sports;
  // The inner call still reads the real clock, and from then on the server's time stands still at
  // that moment.
  jest.spyOn(sandbox.control, 'now').mockReturnValue(sandbox.control.now());
  // The price is the last word of the button's label.
  const odds = Number((await prices().first().getAttribute('aria-label'))?.split(' ').at(-1));
  await prices().first().tap();
  await button('500').tap();
  for (const { scheduleId } of fixtures.listed('football', 'in_play_now', sandbox.control.now())) {
    // The price rises by 1 for each match listed, so it doesn't matter which one the first button
    // belongs to.
    fixtures.nudge(scheduleId, { price: 1 });
  }
  // At a price of 1.85 the win goes from 925 to (1.85 + 1) × 500 = 1425. Nothing is tapped
  // meanwhile, so the client has to fetch the new price itself.
  await see(`投注 可赢 ${Math.round((odds + 1) * 500)}`).waitFor({ timeout: 30_000 });
  await see('¥500').waitFor();
});
