import { makeAutoObservable } from 'mobx';
import type { Figure } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';

/** The coupon that goes with the next order. There is one choice for lottery bets, sports bets and deposits. */
class ChosenCoupon {
  /** All three are empty while none is chosen. */
  couponId: Figure = '';
  couponAmount: Figure = '';
  thresholdAmount: Figure = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    userBound(this.clear);
  }

  setCouponId(id: Figure, amount: Figure, threshold: Figure) {
    this.couponId = id;
    this.couponAmount = amount;
    this.thresholdAmount = threshold;
  }

  clear() {
    this.setCouponId('', '', '');
  }
}

export const chosenCoupon = new ChosenCoupon();
