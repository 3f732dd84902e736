import { makeAutoObservable, observable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { Coupon } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { platformName } from '@/platform/platformName';

/** The statuses as the server numbers them. `available` and `unavailable` are meant for one bet. */
export const COUPON_STATUS = { unused: 0, used: 1, expired: 2, available: 0, unavailable: 1 } as const;
type CouponStatus = keyof typeof COUPON_STATUS;

/** The user's coupons by status, the package granted at registration, and the hint of the daily sign-in. */
class CouponStore {
  readonly couponList = observable.map<CouponStatus, Coupon[]>();
  signUpCouponList: Coupon[] = [];
  showRegistrationPackage = false;
  page = 1;
  loading = false;
  signInHint = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    userBound(() => {
      this.clearCoupon();
      this.setSignPackage([]);
      this.showRegistrationPackage = false;
    });
  }

  /** For the count beside a menu row: nobody has to hear that it couldn't be had. */
  getAllCouponList(): Promise<Outcome> {
    return outcomeOf(() => this.fetch('unused', true));
  }

  getCouponList(status: CouponStatus): Promise<Outcome> {
    return marked(this, 'loading', () => this.fetch(status));
  }

  clearCoupon() {
    this.couponList.clear();
  }

  setSignPackage(list: Coupon[]) {
    this.signUpCouponList = list;
  }

  toggleRegistrationPackage() {
    this.showRegistrationPackage = !this.showRegistrationPackage;
  }

  getCouponHint(): Promise<Outcome> {
    return outcomeOf(async () => {
      const reply = await post<{ hint?: string }>('SIGNIN_HINT', { terminal: platformName });
      runInAction(() => {
        this.signInHint = reply?.hint ?? '';
      });
    });
  }

  private async fetch(status: CouponStatus, quiet = false) {
    const reply = await post<{ list?: Coupon[] }>('GETCOUPONLIST', { status: COUPON_STATUS[status] }, { quiet });
    runInAction(() => this.couponList.set(status, asList(reply?.list)));
  }
}

export const coupon = new CouponStore();
