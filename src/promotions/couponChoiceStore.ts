import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { type Coupon, isOn } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { COUPON_STATUS } from '@/app/session/coupon';
import type { OrderStatus } from '@/app/session/moneyOrder';

/** What a coupon is wanted for, with the use types that fit. */
const SCENES = {
  digital: { fits: ['digitalBet', 'allBet', 'unlimit'], idField: 'lotteryId' },
  sport: { fits: ['sportsBet', 'allBet', 'unlimit'], idField: 'sportsType' },
  recharge: { fits: ['recharge', 'unlimit'], idField: undefined },
} as const;

type CouponScene = keyof typeof SCENES;

export interface CouponUse {
  scene: CouponScene;
  /** What is bet or paid in, in yuan. */
  amount: number;
  /** The lottery or the sport. */
  id?: number | string;
}

/** The user's coupons, split into those that fit a bet or a deposit and the others. */
class CouponChoiceStore {
  orignCouponList: Coupon[] = [];
  private use: CouponUse = { scene: 'digital', amount: 0 };
  private hasFailed = false;
  /** Those of orders that got no yes; the list has been loaded since. */
  private readonly reviewed = new Set<string>();
  private readonly loads = latest();

  constructor() {
    makeAutoObservable<this, 'use' | 'loads'>(
      this,
      { orignCouponList: observableRef, use: observableRef, loads: false },
      { autoBind: true },
    );
    userBound(() => {
      this.loads.drop();
      this.hasFailed = false;
      this.reviewed.clear();
      this.takeCoupons([]);
    });
  }

  /** Nobody knows whether he has any: the load has failed, and none are left from an earlier one. */
  get isUnknown(): boolean {
    return this.hasFailed && this.orignCouponList.length === 0;
  }

  get couponList(): Coupon[] {
    return this.orignCouponList.filter((coupon) => isUsable(coupon, this.use));
  }

  get couponUnList(): Coupon[] {
    return this.orignCouponList.filter((coupon) => !isUsable(coupon, this.use));
  }

  /** Fetches the coupons for a scene. Somebody who isn't logged in has none. */
  getCouponList(scene: CouponScene, amount: number, id?: CouponUse['id'], quiet = false): Promise<Outcome> {
    this.use = { scene, amount, id };
    this.dropUnfitChoice();
    return this.load(quiet);
  }

  /** Fetches them anew for what they are wanted for now. */
  async load(quiet = false): Promise<Outcome> {
    const isLatest = this.loads.start();
    const body = this.use.scene === 'recharge' ? undefined : { status: COUPON_STATUS.available };
    const result = await outcomeOf(async () => {
      const list = auth.isLogin ? (await post<{ list?: Coupon[] }>('GETCOUPONLIST', body, { quiet }))?.list : [];
      if (isLatest()) this.takeCoupons(asList(list));
    });
    if (isLatest()) {
      runInAction(() => {
        this.hasFailed = !result.ok;
      });
    }
    return result;
  }

  /** For a new amount: splits again, and drops the chosen coupon when the amount no longer allows it. */
  filterList(scene: CouponScene, amount: number, id?: CouponUse['id']) {
    this.use = { scene, amount, id };
    this.dropUnfitChoice();
    const { couponAmount, thresholdAmount } = chosenCoupon;
    if (!fitsAmount(couponAmount, thresholdAmount, amount)) chosenCoupon.clear();
  }

  /** For every order that may have carried a coupon. Without a yes, the server alone knows whether it is used up. */
  orderEnded(couponId: Coupon['id'] | undefined, status: OrderStatus) {
    if (!couponId || status === 'busy') return;
    if (status === 'sent') this.spend(couponId);
    else void this.review(couponId);
  }

  /** For a page that was opened with a coupon: an order with it has failed, and no other can have it. */
  isLost(couponId: Coupon['id']) {
    return this.reviewed.has(String(couponId)) && !this.listed(couponId);
  }

  /** A coupon has gone with an order: it is neither chosen nor offered any more. */
  private spend(couponId: Coupon['id']) {
    // A list that was asked for before the order still has it.
    this.loads.drop();
    this.takeCoupons(this.orignCouponList.filter(({ id }) => String(id) !== String(couponId)));
  }

  private async review(couponId: Coupon['id']) {
    const { ok } = await this.load(true);
    if (ok) runInAction(() => this.reviewed.add(String(couponId)));
  }

  private listed(couponId: Coupon['id']) {
    return this.orignCouponList.find(({ id }) => String(id) === String(couponId));
  }

  private takeCoupons(coupons: Coupon[]) {
    this.orignCouponList = coupons;
    this.dropUnfitChoice();
  }

  /** The picker can't take back a choice that it doesn't offer: one that is used up, or is for something else. */
  private dropUnfitChoice() {
    const { couponId } = chosenCoupon;
    const coupon = this.listed(couponId);
    if (couponId !== '' && !(coupon && fitsScene(coupon, this.use))) chosenCoupon.clear();
  }
}

/** Without a threshold a coupon pays half at most. */
export const fitsAmount = (value: number | string, threshold: number | string, amount: number) =>
  Number(threshold) === 0 ? Number(value) <= amount / 2 : Number(threshold) <= amount;

function fitsScene(coupon: Coupon, { scene, id }: CouponUse): boolean {
  const { fits, idField } = SCENES[scene];
  const ids = idField ? String(coupon[idField] ?? '') : '0';
  return (
    (ids === '0' || ids.split(',').includes(String(id))) &&
    (fits as readonly unknown[]).includes(coupon.useType) &&
    ['unlimit', 'mobile'].includes(String(coupon.terminal))
  );
}

const isUsable = (coupon: Coupon, use: CouponUse) =>
  fitsScene(coupon, use) &&
  use.amount !== 0 &&
  fitsAmount(coupon.amount, coupon.thresholdAmount ?? Number.NaN, use.amount);

export const couponChoice = new CouponChoiceStore();

/** The site gives coupons, or the scene has them `onEverySite`, and the player isn't barred from them. */
export const mayUseCoupons = (onEverySite = false) =>
  (onEverySite || Number(auth.siteConfig.couponSwitch) === 1) && !isOn(auth.user.blockList?.coupon);
