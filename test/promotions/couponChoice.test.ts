import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { couponChoice } from '@/promotions/couponChoiceStore';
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
    expect(couponChoice.couponList.length + couponChoice.couponUnList.length).toBe(list.length);
    return couponChoice.couponList.map(({ id }) => id);
  };
  expect(usable('digital', 20, 12)).toEqual(['lottery 12', 'any bet', 'half']);
  expect(usable('digital', 19.99, 12)).toEqual([]);
  expect(usable('digital', 20, 1)).toEqual(['any bet', 'half']);
  expect(usable('recharge', 20)).toEqual(['deposit', 'half']);
});

test.each([
  ['a threshold above the amount', 5, 50, 49, ''],
  ['a threshold that is met', 5, 50, 50, 7],
  ['more than half without a threshold', 5, 0, 9, ''],
  ['half without a threshold', 5, 0, 10, 7],
])('the chosen coupon with %s', (_, value, threshold, amount, left) => {
  chosenCoupon.setCouponId(7, value, threshold);
  couponChoice.filterList('sport', amount, 1);
  expect(chosenCoupon.couponId).toBe(left);
});

test('a logout takes the coupons and the choice along', async () => {
  await couponChoice.getCouponList('digital', 1000, 1);
  expect(couponChoice.couponList.length).toBeGreaterThan(0);
  chosenCoupon.setCouponId(1, 8, 50);
  await auth.logout();
  expect(couponChoice.orignCouponList).toEqual([]);
  expect(chosenCoupon.couponId).toBe('');
});
