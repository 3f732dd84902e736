import { makeAutoObservable } from 'mobx';
import type { Figure } from '@/app/lib/records';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { couponChoice, fitsAmount } from '@/promotions/couponChoiceStore';
import type { FriendPayAccount, RechargeMerchant, RechargeOrder } from './merchant';

interface Sequel {
  /** What the server has answered, where the cashier has sent an order. */
  reply?: RechargeOrder;
  /** Whom a friend pay goes to. */
  account?: FriendPayAccount;
}

/** What the cashier hands to the page on which a deposit is paid. */
export class PlacedOrder {
  readonly reply: RechargeOrder;
  readonly account: FriendPayAccount;
  /** As the cashier showed it. The choice itself goes with a lost session, perhaps after he has paid. */
  readonly couponId = chosenCoupon.couponId;
  private readonly couponTerms = [chosenCoupon.couponAmount, chosenCoupon.thresholdAmount] as const;
  /** Its transfer has been reported. A second report would be a second deposit. */
  isFiled = false;

  constructor(
    readonly merchant: RechargeMerchant,
    /** In yuan; in coins for USDT. */
    readonly amount: Figure,
    { reply = {}, account = {} }: Sequel = {},
  ) {
    this.reply = reply;
    this.account = account;
    makeAutoObservable(this, { merchant: false, amount: false, reply: false, account: false, couponId: false });
  }

  /** The amount that he reports may be less than the one that the coupon was chosen for. */
  couponIdFor(amount: Figure) {
    return this.isCouponLost || !fitsAmount(...this.couponTerms, Number(amount)) ? '' : this.couponId;
  }

  /** It has been used elsewhere, or has lapsed. */
  get isCouponLost() {
    return couponChoice.isLost(this.couponId);
  }

  markFiled() {
    this.isFiled = true;
  }
}
