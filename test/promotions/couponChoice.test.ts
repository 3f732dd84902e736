/*
 * Checks which coupons are offered for a bet or a deposit, and when the chosen one is given up.
 * The list is loaded with a scene, an amount and an id, and filterList then splits it again for
 * other uses without a new request. The choice is kept in a store of its own, which both steps may
 * clear. All tests share one server and one sign-in, so the logout has to come last.
 */
import { waitFor } from '@testing-library/react-native';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { couponChoice } from '@/promotions/couponChoiceStore';
import { thresholdText } from '@/promotions/coupons/couponTerms';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startServer();
  await signIn(sandbox);
});
afterAll(() => sandbox.close());

test('coupons are split by what they are wanted for', async () => {
  const coupon = { amount: '5', thresholdAmount: '20', terminal: 'mobile', useType: 'allBet', lotteryId: '0' };
  // Each coupon differs from the base in the one point that its id names. A lotteryId may list
  // several lotteries, '0' stands for any of them, and the threshold '?' cannot be read as a
  // number, so that coupon is never usable.
  const list = [
    { ...coupon, id: 'lottery 12', lotteryId: '3,12', sportsType: '' },
    { ...coupon, id: 'any bet', sportsType: '0' },
    { ...coupon, id: 'deposit', useType: 'recharge' },
    { ...coupon, id: 'half', thresholdAmount: 0, useType: 'unlimit', amount: 10 },
    { ...coupon, id: 'odd', thresholdAmount: '?', useType: 'unlimit' },
    { ...coupon, id: 'desk', terminal: 'PC' },
  ];
  sandbox.control.fault({ path: 'api_coupon/Coupon/getCouponList', data: { list } });
  expect(await couponChoice.getCouponList('digital', 20, 12)).toMatchObject({ ok: true });

  const usable = (...use: Parameters<typeof couponChoice.filterList>) => {
    couponChoice.filterList(...use);
    // No coupon may vanish: what is not usable must be in the other list, and together they make
    // six.
    expect(couponChoice.couponList.length + couponChoice.couponUnList.length).toBe(list.length);
    return couponChoice.couponList.map(({ id }) => id);
  };
  expect(usable('digital', 20, 12)).toEqual(['lottery 12', 'any bet', 'half']);
  // At 19.99 the threshold of 20 is missed, and so is the rule for the coupon without one: its 10
  // is more than half of the amount.
  expect(usable('digital', 19.99, 12)).toEqual([]);
  expect(usable('digital', 20, 1)).toEqual(['any bet', 'half']);
  expect(usable('recharge', 20)).toEqual(['deposit', 'half']);
});

const offer = { id: 7, amount: 5, thresholdAmount: 50, terminal: 'mobile', useType: 'allBet', sportsType: '1' };
const load = (list: object[], ...use: Parameters<typeof couponChoice.getCouponList>) => {
  // Set before the call below sends its request, so that this load gets the given list.
  sandbox.control.fault({ path: 'api_coupon/Coupon/getCouponList', data: { list } });
  return couponChoice.getCouponList(...use);
};

// The last column is what remains of the choice: 7 if it is kept, '' if it is dropped. Without a
// threshold a coupon of 5 needs twice its amount, so 9 is too little and 10 is enough.
test.each([
  ['a threshold above the amount', 50, 'sport', 49, 1, ''],
  ['a threshold that is met', 50, 'sport', 50, 1, 7],
  ['more than half without a threshold', 0, 'sport', 9, 1, ''],
  ['half without a threshold', 0, 'sport', 10, 1, 7],
  ['another sport', 50, 'sport', 50, 2, ''],
  ['a deposit', 50, 'recharge', 50, undefined, ''],
] as const)('the chosen coupon with %s', async (_, thresholdAmount, scene, amount, id, left) => {
  // Loaded for terms that the coupon meets, so that a dropped choice is the work of filterList
  // alone.
  await load([{ ...offer, thresholdAmount }], 'sport', 50, 1);
  chosenCoupon.setCouponId(7, 5, thresholdAmount);
  couponChoice.filterList(scene, amount, id);
  expect(chosenCoupon.couponId).toBe(left);
});

test('a load drops a choice that is used up, and none for its amount', async () => {
  chosenCoupon.setCouponId(7, 5, 50);
  // The amount of 0 is below the threshold of 50, but the coupon is still in the reply, so the
  // choice stays. The next load no longer has it, and the choice goes.
  await load([offer], 'sport', 0, 1);
  expect(chosenCoupon.couponId).toBe(7);
  await load([], 'sport', 50, 1);
  expect(chosenCoupon.couponId).toBe('');
});

test('after an order the coupon that it carried is offered only if the server still has it', async () => {
  const path = 'api_coupon/Coupon/getCouponList';
  // Three things in one: the ids on offer, the chosen id, and whether it is unknown which coupons
  // he has.
  const offered = () => [couponChoice.couponList.map(({ id }) => id), chosenCoupon.couponId, couponChoice.isUnknown];
  const begin = async () => {
    await load([offer], 'sport', 50, 1);
    chosenCoupon.setCouponId(7, 5, 50);
  };

  // An order that failed or ended unclear may have used the coupon or not, so orderEnded asks the
  // server again. Nothing can be awaited for that load, hence the waitFor.
  for (const status of ['failed', 'unknown'] as const) {
    await begin();
    sandbox.control.fault({ path, data: { list: [] } });
    couponChoice.orderEnded(7, status);
    await waitFor(() => expect(offered()).toEqual([[], '', false]));
  }

  await begin();
  // This reply is asked for before the order ends and still lists the coupon. Landing after the
  // order was sent, it must not bring coupon 7 back.
  const before = sandbox.control.hold({ path, data: { list: [offer] } });
  const asked = couponChoice.getCouponList('sport', 50, 1);
  await before.arrived;
  couponChoice.orderEnded(7, 'sent');
  before.answer();
  await asked;
  expect(offered()).toEqual([[], '', false]);
  // A refused load leaves the used coupon out as well, but now the empty list is marked as
  // unknown.
  sandbox.control.fault({ path, errorcode: 100009 });
  await couponChoice.getCouponList('sport', 50, 1);
  expect(offered()).toEqual([[], '', true]);
});

test('a coupon without a threshold tells the sum that it really needs', () => {
  // With no threshold of its own, the coupon needs twice its amount: 8.8 * 2 = 17.6. A given
  // threshold is shown as it came.
  expect(thresholdText({ amount: '8.8', thresholdAmount: '0.00' })).toBe('满17.6元可用');
  expect(thresholdText({ amount: 8, thresholdAmount: '50.00' })).toBe('满50.00元可用');
});

test('a logout takes the coupons and the choice along', async () => {
  await couponChoice.getCouponList('digital', 1000, 1);
  // Makes sure that there is something to lose before the logout.
  expect(couponChoice.couponList.length).toBeGreaterThan(0);
  chosenCoupon.setCouponId(1, 8, 50);
  await auth.logout();
  expect(couponChoice.orignCouponList).toEqual([]);
  expect(chosenCoupon.couponId).toBe('');
});
