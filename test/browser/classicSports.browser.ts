import type { Account } from '../../sandbox/accounts';
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import type { Match } from '../../sandbox/sports/fixtures';
import { pointsOf } from '../../sandbox/sports/scores';
import { openPhone, type Phone } from './support/phone';
import { logIn } from './support/steps';

const [{ userName }] = DEMO_ACCOUNTS;

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ width: 360, switches: { sportSwitch: 0 } });
  await phone.start();
  await phone.see('体育').tap();
  await phone.page.getByText('足球', { exact: true }).first().tap();
  await phone.see('我知道了').tap();
});
afterEach(async () => {
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

const fixtures = () => phone.sandbox.features.sports.fixtures;
const account = () => phone.sandbox.accounts.get(userName) as Account;
const booked = () => phone.sandbox.sportsBook.of(account());
const price = (pick: string) => phone.page.getByRole('button', { name: new RegExp(`^${pick} @`) }).first();

/** Those of the first league that haven't begun, in the order of the list. */
const matches = () =>
  fixtures()
    .listed('football', 'today', phone.sandbox.control.now())
    .filter(({ league, gameType }) => league.id === 101 && !gameType)
    .sort((one, other) => one.beginsAt - other.beginsAt) as [Match, Match, Match];

test('a visitor picks, logs in, agrees to a changed price and is paid when the match has ended', async () => {
  const { see, button, page, sandbox } = phone;
  const [match] = matches();
  const [home, guest] = pointsOf(match, 'ft');
  await price(`独赢 ${home === guest ? '和局' : home > guest ? match.homeName : match.guestName}`).tap();
  await button('投注金额 10').tap();
  await button('0').tap();
  await button('确认').tap();
  await button('下注').tap();
  await logIn(phone);
  await phone.field('请输入密码').waitFor({ state: 'hidden' });

  const before = account().balance;
  fixtures().nudge(match.scheduleId, { price: -0.2 });
  await button('投注金额 100').waitFor();
  await button('下注').tap();
  await see('赔率变化').waitFor();
  await button('确定').tap();
  await see('下注成功!').waitFor();
  await button('下注').waitFor({ state: 'hidden' });
  expect([booked().length, account().balance]).toEqual([1, before - 100_000]);

  sandbox.features.sports.settle?.(account(), match.endsAt);
  await price('大小 大[\\d.]+').tap();
  await see(String((before + Number(booked()[0]?.toWin)) / 1000)).waitFor();

  // The browser's back button leaves the section, and the guide doesn't come again.
  await page.goBack();
  await page.getByText('足球', { exact: true }).first().tap();
  await price('大小 大[\\d.]+').waitFor();
  expect(await button('下注').count()).toBe(0);
  await button('菜单').tap();
  await button('筛选联赛').tap();
  await page.getByRole('checkbox', { name: '其它' }).tap();
  await button('确定').tap();
  await see('北境超级联赛').waitFor({ state: 'hidden' });
  await see(/^群岛/).waitFor();
  // A list that is covered doesn't take itself to be at its end.
  expect(sandbox.control.requests({ path: 'api/Events/index' }).filter(({ body }) => body.page === 3)).toEqual([]);
});

test('a parlay is reviewed under moving prices, loses a leg, gets another and is bet', async () => {
  const { see, button } = phone;
  await button('盘口 今日赛事').tap();
  await button(/^综合过关/).tap();
  const [first, second, third] = matches();
  await price(`独赢 ${first.homeName}`).tap();
  await button('确定').tap();
  await see('最少串2关').waitFor();
  await price(`独赢 ${second.homeName}`).tap();
  await price(`独赢 ${third.homeName}`).tap();
  await button('确定').tap();

  fixtures().nudge(first.scheduleId, { price: 50 });
  await button('刷新赔率').tap();
  await see(/@5\d\.\d\d$/).waitFor();
  await button(`移除${third.homeName} vs ${third.guestName}`).tap();
  await button('添加赛事').tap();
  await price(`独赢 ${third.guestName}`).tap();
  await button('确定').tap();
  await see(/^3串1/).waitFor();
  await button('下注').tap();
  await logIn(phone);
  await phone.field('请输入密码').waitFor({ state: 'hidden' });
  await button('下注').tap();
  await see('下注成功!').waitFor();
  await button('添加赛事').waitFor({ state: 'hidden' });
  expect(booked().map(({ legs }) => legs.map(({ pick }) => pick))).toEqual([
    [first.homeName, second.homeName, third.guestName],
  ]);
});
