import { screen } from '@testing-library/react-native/pure';
import { currentRouteName, endSignIn } from '@/app/navigation/navigation';
import { setStorageItem } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { sportBet } from '@/sports/classic/slip/sportBetStore';
import { sports } from '@/sports/shared/sportsStore';
import type { Account } from '../../sandbox/accounts';
import type { SportsBet } from '../../sandbox/sports/book';
import { sharedOrder } from '../../sandbox/sports/sharedOrder';
import { type Phone, startPhone } from '../app/routes/phone';

const TENNIS = { id: 7, engName: 'tennis', name: '网球' };

let phone: Phone;
const account = () => phone.sandbox.accounts.get('talvix01') as Account;
const newestBet = () => phone.sandbox.sportsBook.of(account())[0] as SportsBet;
const shows = (text: string | RegExp) => phone.until(() => phone.shows(text));

/** A pick of each of the first matches, on the parlay screen. */
async function reviewParlay(legs: number) {
  await phone.open('SportsMain', TENNIS);
  await phone.press(/^盘口 /);
  await phone.press(/^综合过关 \d/);
  const picks = screen.getAllByLabelText(/^独赢 .+ @/).map((cell) => cell.props.accessibilityLabel as string);
  for (let leg = 0; leg < legs; leg += 1) await phone.press(picks[leg * 2] ?? '');
  await phone.press('确定');
  expect(currentRouteName()).toBe('ParlayOrder');
}

beforeAll(async () => {
  phone = await startPhone();
  // No price moves between a pick and its bet.
  jest.spyOn(phone.sandbox.control, 'now').mockReturnValue(phone.sandbox.control.now());
  await setStorageItem('@gudeStore', 'gudeStore');
  await phone.skipSplash();
  await phone.signIn();
});
beforeEach(() => phone.goHome());
afterEach(() => expect(phone.takeTroubles()).toEqual([]));
afterAll(() => phone.close());

test('a shared order is followed with a stake of its own; the screen then closes and leaves nothing behind', async () => {
  await reviewParlay(3);
  await phone.press('下注');
  expect(await phone.until(() => currentRouteName() === 'SportsMain')).toBe(true);
  const order = sharedOrder(newestBet());

  await phone.goHome();
  chosenCoupon.setCouponId(1, 1, 1);
  sportBet.follow({ order, hallId: 5 });
  await phone.open('ParlayOrder', { ...TENNIS, isFollow: true });
  expect(await shows('跟单详情')).toBe(true);
  await phone.press(/^移除/);
  expect(await shows(/^2串1/)).toBe(true);
  await phone.fill('金额', '025.5.0');
  await phone.press('下注');

  expect(await phone.until(() => currentRouteName() === 'Home')).toBe(true);
  expect(newestBet()).toMatchObject({ stake: 25_500, legs: [{}, {}] });
  const [sent] = phone.sandbox.control.requests({ path: 'api_talvix/interactiveHall/sportsFollowBet' });
  expect(sent?.body).toMatchObject({ orderNo: order.orderNo, hallId: 5, couponId: '', betAmount: '25.50' });
  expect(sportBet.followed).toBeUndefined();
});

test('a match that closes under the parlay screen closes it, and the player is told', async () => {
  await reviewParlay(2);
  phone.sandbox.features.sports.fixtures.suspend(Number(sportBet.betInfo[0]?.scheduleId));
  sports.changeTimestamp(Date.now());
  expect(await shows('盘口已变化，请重新选择')).toBe(true);
  expect(await phone.until(() => currentRouteName() === 'SportsMain')).toBe(true);
});

test.each(['playType', 'index'])(
  'whose session ends with the request for %s finds the matches after the login',
  async (name) => {
    phone.sandbox.control.fault({ path: `api/Events/${name}`, errorcode: 10010 });
    await phone.open('SportsMain', TENNIS);
    await phone.until(() => currentRouteName() === 'Login');
    await phone.signIn();
    await phone.run(endSignIn);
    expect(currentRouteName()).toBe('SportsMain');
    expect(await phone.until(() => screen.queryAllByLabelText(/^独赢 .+ @/).length > 0)).toBe(true);
  },
);

test('another sport that comes to the open screen opens anew; who is banned can only leave', async () => {
  await reviewParlay(2);
  await phone.open('SportsMain', { id: 4 });
  expect([await shows('古城锦标赛'), await shows('今日赛事'), sportBet.betInfo]).toEqual([true, true, []]);

  account().profile.sportStatus = 2;
  await auth.refresh();
  expect(await shows('权限变更了！如有问题，请您联系客服人员')).toBe(true);
  await phone.press('返回');
  expect(currentRouteName()).toBe('Home');
});
