import { waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { navigate } from '@/app/navigation/navigation';
import { forgetClock } from '@/app/net/clock';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { all, big } from '@/lottery/engine/deepHelpers';
import { lottery } from '@/lottery/engine/openLottery';
import type { Play } from '@/lottery/engine/types';
import { showConfirm } from '@/ui/dialogs/alerts';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Fault } from '../../sandbox/control';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

jest.mock('@/ui/dialogs/alerts');
jest.mock('@/app/navigation/navigation', () => ({
  ...jest.requireActual('@/app/navigation/navigation'),
  navigate: jest.fn(),
}));

const BET = 'api_digital/Bet/bet';
const deepLottery = { id: 1, categoryId: 1 };
const asked = jest.mocked(showConfirm);

let sandbox: Sandbox;
let close: () => void;

/** Opens a screen of the lottery with an issue that lasts longer than any test. */
async function open(kind: 'deep' | 'flat', record: { id: number; categoryId: number }) {
  close = lottery.open(kind);
  expect(await lottery[kind].load(record)).toMatchObject({ ok: true });
}

const bets = () => sandbox.control.requests({ path: BET }).map(({ body }) => body);
const balance = () => Number(sandbox.accounts.get('talvix01')?.balance) / 1000;
const playNamed = (name: string) =>
  lottery.deep.types.flatMap((type) => type.detail.flatMap((group) => group.method)).find((play) => play.name === name);

beforeAll(async () => {
  sandbox = await startServer({ lottery: { period: 3600 } });
});
beforeEach(async () => {
  sandbox.control.reset();
  asked.mockReset();
  if (!auth.isLogin) await signIn(sandbox);
});
afterEach(() => close());
afterAll(() => {
  toastHolder.end();
  return sandbox.close();
});

test('what is picked is counted, priced and written as the server reads it', async () => {
  await open('deep', deepLottery);
  const { betting, deep } = lottery;
  const { picks } = deep;

  deep.changeLayout(playNamed('dingweidan_dingweidan_dingweidan') as Play);
  const [first, , third] = picks.layout?.select ?? [];
  if (!first || !third) throw new Error('no rows');
  picks.applyTool(big, first);
  picks.toggleSelected(third, 7);
  betting.setPrice('0.1x');
  expect(betting).toMatchObject({ price: '0.1', count: 6, cost: '0.600', isReady: true });
  betting.add();
  expect(betting.list).toMatchObject([{ totalPrice: 0.6, nums: ['5,6,7,8,9|_|7|_|_'], name: '定位胆(定位胆)' }]);

  deep.changeLayout(playNamed('renxuan_rener_danshi') as Play);
  expect(betting.count).toBe(0);
  picks.setText('12，34');
  picks.setPosition(['个位', '万位']);
  betting.add();
  expect(betting.list[0]).toMatchObject({ count: 2, position: '个位,万位', nums: ['个位,万位', '12,34'] });
  expect(betting.list[0]?._content).toBe(betting.list[0]?.content);

  const before = balance();
  expect(await betting.submit()).toBe('sent');
  expect(balance()).toBeCloseTo(before - 0.8);
  expect(betting.list).toEqual([]);
});

test.each([
  [51, 6],
  [71, 8],
])('lottery %s: a random bet in every group of options is booked', async (id, categoryId) => {
  await open('flat', { id, categoryId });
  const { betting, flat } = lottery;
  for (const type of flat.types) {
    flat.changeLayout(type);
    type.detail.forEach((_, index) => {
      flat.changeGroup(index);
      betting.genrateNums();
    });
  }
  expect(betting.list).toHaveLength(flat.types.flatMap((type) => type.detail).length);
  expect(await betting.submit()).toBe('sent');
});

test('of two options with one label the picked one is bet', async () => {
  await open('flat', { id: 71, categoryId: 8 });
  const { picks } = lottery.flat;
  const [first, second] = picks.layout?.method ?? [];
  if (!first || !second) throw new Error('no options');
  runInAction(() => Object.assign(second, { label: first.label }));
  picks.toggleSelected(second);
  expect(lottery.betting.makeLottery()).toMatchObject([{ playId: second.playId }]);
});

test('no order without a stake; the answer to a one-tap bet leaves the picks of the next one', async () => {
  await open('deep', deepLottery);
  const { betting, deep } = lottery;
  betting.setPrice('0');
  betting.genrateNums();
  expect(betting.list).toEqual([]);

  betting.setPrice('2');
  deep.picks.random();
  const bet = betting.betImmediately();
  deep.changeLayout(playNamed('dingweidan_dingweidan_dingweidan') as Play);
  deep.picks.random();
  expect(await bet).toBe('sent');
  expect(betting.count).toBe(1);
  await betting.betImmediately();
  expect(betting.count).toBe(0);
});

test('the coupon of the slip goes only with a bet that it fits, and pays no more than the bet', async () => {
  await open('deep', deepLottery);
  const { betting, deep } = lottery;
  betting.setPrice('60');
  betting.genrateNums();
  chosenCoupon.setCouponId(1, 8, 50);
  expect(betting.toPay.toFixed()).toBe('52');

  betting.setPrice('2');
  deep.picks.random();
  expect([await betting.betImmediately(), chosenCoupon.couponId]).toEqual(['sent', 1]);
  const before = balance();
  expect([await betting.submit(), chosenCoupon.couponId]).toEqual(['sent', '']);
  expect(bets()).toMatchObject([{ couponId: '' }, { couponId: 1 }]);
  expect(balance()).toBe(before - 52);

  betting.genrateNums();
  chosenCoupon.setCouponId(1, 8, 1);
  expect(betting.toPay.toFixed()).toBe('0');
  // Used up elsewhere: it doesn't stand in the way of the next press.
  sandbox.control.fault({ path: BET, errorcode: 100009, message: '优惠券不可用' });
  sandbox.control.fault({ path: 'api_coupon/Coupon/getCouponList', data: { list: [] } });
  expect(await betting.submit()).toBe('failed');
  await waitFor(() => expect(chosenCoupon.couponId).toBe(''));
});

test('two presses send one bet; orders added meanwhile stay on the slip', async () => {
  await open('deep', deepLottery);
  const { betting } = lottery;
  betting.genrateNums(2);
  sandbox.control.fault({ path: BET, delay: 100 });
  const presses = [betting.submit(), betting.submit(), betting.betImmediately()];
  betting.genrateNums();
  const [added] = betting.list;
  expect(await Promise.all(presses)).toEqual(['sent', 'busy', 'busy']);
  expect(bets()).toHaveLength(1);
  expect(betting.list).toEqual([added]);
});

test.each<[string, Partial<Fault>, 'failed' | 'unknown']>([
  ['a lost answer', { booked: true, drop: true }, 'unknown'],
  ['a gateway that gives up', { booked: true, status: 504, data: 'Gateway Time-out' }, 'unknown'],
  ['a server that breaks down with a code of its own', { booked: true, status: 500, errorcode: 103001 }, 'unknown'],
  ['a browser that has sent the bet twice', { booked: true, errorcode: 100001 }, 'unknown'],
  ['a refusal', { errorcode: 103001 }, 'failed'],
  ['a request that never got through', { status: 403 }, 'failed'],
])('%s keeps the slip and sends nothing again by itself', async (_, fault, result) => {
  await open('deep', deepLottery);
  const { betting } = lottery;
  betting.genrateNums();
  chosenCoupon.setCouponId('', 8, 0);
  const before = balance();
  sandbox.control.fault({ path: BET, ...fault });
  expect(await betting.submit()).toBe(result);
  // A status says nothing by itself.
  if (fault.status === 403) expect(toastHolder.toast?.text).toBe('投注未成功，请稍候重试');
  expect(chosenCoupon.couponAmount).toBe(8);
  expect(betting).toMatchObject({ pending: false, list: [{ count: 1 }] });
  expect(bets()).toHaveLength(1);
  expect(balance()).toBe(fault.booked ? before - 2 : before);
  if (result === 'unknown') {
    await waitFor(() => expect(auth.accountBalance).toBe(balance()));
    asked.mockResolvedValueOnce(false);
    expect(await betting.submit()).toBe('busy');
    expect(toastHolder.toast?.text).toBe('网络异常，投注结果未知，请先查看注单');
    expect(asked).toHaveBeenCalledWith({ title: '上次投注结果未知，请先查看注单。是否继续投注？' });
    expect(bets()).toHaveLength(1);
    asked.mockResolvedValueOnce(true);
  }
  expect(await betting.submit()).toBe('sent');
  expect(asked).toHaveBeenCalledTimes(result === 'unknown' ? 2 : 0);
});

test('a bet may be booked though its session ended before the answer', async () => {
  await open('deep', deepLottery);
  const { betting } = lottery;
  betting.genrateNums();
  const held = sandbox.control.hold({ path: BET });
  const press = betting.submit();
  await held.arrived;
  authHolder.end();
  held.answer();
  expect(await press).toBe('unknown');

  // Nobody else hears of it.
  await auth.freeTry();
  expect(await betting.submit()).toBe('sent');
  expect(asked).not.toHaveBeenCalled();

  await signIn(sandbox);
  betting.genrateNums();
  asked.mockResolvedValueOnce(true);
  expect(await betting.submit()).toBe('sent');
  expect(asked).toHaveBeenCalledTimes(1);
});

test('the screen asks about the issue that the bet goes to; a no, or leaving the lottery, sends nothing', async () => {
  await open('deep', deepLottery);
  const { betting, deep } = lottery;
  betting.genrateNums();
  // The trend chart of another lottery was open in between.
  await betting.load(2);
  const issues: unknown[] = [];
  const ask = async () => {
    issues.push(betting.meta.id, betting.meta.no);
    return false;
  };
  expect(await betting.submit(ask)).toBe('busy');
  expect(issues).toEqual([1, deep.summary.no]);
  const leave = async () => {
    close();
    return true;
  };
  expect(await betting.submit(leave)).toBe('busy');
  expect(bets()).toHaveLength(0);
});

test('when an issue ends before its time, the next press goes to the one that is open', async () => {
  const hour = 3_600_000;
  const aMinuteBeforeTheEnd = hour - (Date.now() % hour) - 60_000;
  sandbox.control.clock({ ahead: aMinuteBeforeTheEnd });
  forgetClock();
  await open('deep', { id: 3, categoryId: 1 });
  const { betting } = lottery;
  betting.genrateNums();
  await betting.load(3);
  const { no } = betting.meta;
  sandbox.control.clock({ ahead: aMinuteBeforeTheEnd + 120_000 });
  expect(await betting.submit()).toBe('failed');
  await waitFor(() => expect(betting.meta.no).not.toBe(no));
  expect(await betting.submit()).toBe('sent');
  forgetClock();
});

test('a login keeps picks, price and slip and changes the odds', async () => {
  authHolder.end();
  await open('deep', deepLottery);
  const { betting, deep } = lottery;
  const [row] = deep.picks.layout?.select ?? [];
  if (row) all(row);
  betting.setPrice('5');
  betting.genrateNums();
  deep.picks.random();
  const before = { picks: deep.picks.counted.selection, odds: deep.layout?.maxOdds, list: betting.list.slice() };

  expect(await betting.betImmediately()).toBe('failed');
  expect(navigate).toHaveBeenCalledWith('Login');
  await signIn(sandbox);
  await deep.load(deepLottery);
  expect({ picks: deep.picks.counted.selection, list: betting.list }).toEqual({
    picks: before.picks,
    list: before.list,
  });
  expect(Number(deep.layout?.maxOdds)).toBeGreaterThan(Number(before.odds));
  expect(await betting.betImmediately()).toBe('sent');
  expect(betting).toMatchObject({ count: 0, price: '5', list: before.list });

  // Another lottery begins anew.
  deep.changeLayout(playNamed('dingweidan_dingweidan_dingweidan') as Play);
  deep.picks.random();
  await deep.load({ id: 2, categoryId: 1 });
  expect(deep).toMatchObject({ layout: { name: 'wuxing_wuxingzhixuan_fushi' }, summary: { lotteryId: 2 } });
  expect(betting.count).toBe(0);
  betting.genrateNums();
  expect(betting.list).toMatchObject([{ lotteryId: 2 }]);
});

test('a screen that closes renews its stores once, and not those of a screen opened since', async () => {
  const first = lottery.open('deep');
  const { deep, betting } = lottery;
  const second = lottery.open('deep');
  first();
  expect(lottery).toMatchObject({ deep, betting });
  second();
  const fresh = lottery.deep;
  expect(fresh).not.toBe(deep);
  expect(lottery.betting).not.toBe(betting);
  second();
  expect(lottery.deep).toBe(fresh);
});
