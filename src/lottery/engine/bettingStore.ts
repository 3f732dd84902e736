import type Big from 'big.js';
import { makeAutoObservable } from 'mobx';
import { marked } from '@/app/lib/marked';
import { decimal, fixed, sumOf } from '@/app/lib/money';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { Poll } from '@/app/lib/poll';
import { msLeft } from '@/app/lib/serverTime';
import { userBound } from '@/app/lib/userBound';
import { interactionHallNavigation } from '@/app/navigation/interactionHallNavigation';
import { jumpToLogin } from '@/app/navigation/jumpToLogin';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { moneyOrder, type OrderStatus } from '@/app/session/moneyOrder';
import { tellRefusal } from '@/app/session/tellRefusal';
import { trustDevice } from '@/app/session/trustDevice';
import { couponChoice, fitsAmount } from '@/promotions/couponChoiceStore';
import { showToast } from '@/ui/dialogs/toast';
import type { BetMeta } from './drawTypes';
import { getCurrentInfo, getHallIssue } from './issues';
import { lotteryBets } from './lotteryBets';
import type { LotteryStore } from './lotteryStore';
import type { BetOrder, ChasePlanRow, SavedPlay } from './types';

type Id = number | string;

interface Bet {
  orders: BetOrder[];
  /** What the screen itself asks before the bet goes out, when the issue is known. */
  ask?: () => Promise<boolean>;
  /** Bets the orders on several issues. */
  chase?: { issueNo: string; winStop: boolean; planList: ChasePlanRow[] };
}

const costOf = (orders: BetOrder[]) => sumOf(orders.map(({ amount }) => amount));

/** It was chosen for the slip: a one-tap bet may be too small for it. Empty when it doesn't go with these orders. */
function couponFor(orders: BetOrder[]) {
  const { couponId, couponAmount, thresholdAmount } = chosenCoupon;
  return fitsAmount(couponAmount, thresholdAmount, costOf(orders).toNumber()) ? couponId : '';
}

/** The bet slip, the issue that it is bet on, and everything that places a bet. */
export class BettingStore {
  /** The issue is on its way. */
  loading = false;
  /** The unit stake as it was typed. */
  price = '2';
  /** The slip, newest order first. */
  list: BetOrder[] = [];
  meta: BetMeta = { id: '', no: '', endTime: 0 };

  private poll: Poll | undefined;
  private readonly unfollowUser: () => void;
  /** The lottery has been left. */
  private isOver = false;

  /** `lottery` tells whose numbers are being picked, if a lottery is open. */
  constructor(private readonly lottery: () => LotteryStore | undefined) {
    makeAutoObservable<this, 'lottery' | 'poll' | 'unfollowUser' | 'isOver'>(
      this,
      { lottery: false, poll: false, unfollowUser: false, isOver: false },
      { autoBind: true },
    );
    this.unfollowUser = userBound(() => this.forgetUser());
  }

  /** Picks and slip stay: whoever logs in to finish a bet finds them again. */
  private forgetUser() {
    for (const order of this.list) delete order.collectionId;
  }

  // ---- What is picked ----

  private get counted() {
    return this.lottery()?.picks.counted;
  }

  /** How many bets the picks make. */
  get count(): number {
    return this.counted?.count ?? 0;
  }

  /** What the picks cost, in yuan. */
  get cost(): string {
    return fixed(decimal(this.price).times(this.count), 3);
  }

  /** The most that one bet of the picks can pay, stake included. */
  get highestPrize(): string {
    const { count = 0, max = 0, spRules = false } = this.counted ?? {};
    return count
      ? fixed(
          decimal(max)
            .times(decimal(this.price))
            .div(spRules ? 1 : count),
          3,
        )
      : '0';
  }

  /** The picks can be put on the slip or bet at once. */
  get isReady(): boolean {
    return this.count > 0 && decimal(this.price).gt(0);
  }

  /** Keeps digits, at most one point and one decimal. */
  setPrice(text: string) {
    this.price = /^\d*\.?\d?/.exec(text)?.[0] ?? '';
  }

  /** The orders of what is picked. */
  makeLottery(): BetOrder[] {
    return this.lottery()?.makeLottery(this.price) ?? [];
  }

  // ---- The slip ----

  /** Puts orders in front: those of the picks, or given ones. Orders of another lottery leave the slip. */
  add(orders = this.makeLottery()) {
    const [first] = orders;
    if (first) this.list = [...orders, ...this.list.filter(({ lotteryId }) => lotteryId === first.lotteryId)];
  }

  /** Adds so many random bets on the play that shows. */
  genrateNums(count = 1) {
    if (decimal(this.price).lte(0)) return showToast('请先输入单注金额');
    const picks = this.lottery()?.picks;
    for (let i = 0; i < count; i++) {
      picks?.random();
      this.add();
    }
    picks?.resetLayout();
  }

  /** What the slip costs, in yuan. */
  get total(): Big {
    return costOf(this.list);
  }

  /** What is left of that with the chosen coupon. */
  get toPay(): Big {
    const left = couponFor(this.list) ? this.total.minus(decimal(chosenCoupon.couponAmount)) : this.total;
    return left.lt(0) ? decimal(0) : left;
  }

  remove(orders: BetOrder[]) {
    const gone = new Set(orders);
    this.list = this.list.filter((order) => !gone.has(order));
  }

  clear() {
    this.list = [];
  }

  /** These saved plays have changed: no order stands for them any more. */
  modifyCollections(plays: Pick<SavedPlay, 'id'>[]) {
    for (const order of this.list) {
      if (plays.some(({ id }) => id === order.collectionId)) delete order.collectionId;
    }
  }

  // ---- The issue ----

  /** Finds out the open issue of a lottery. */
  load(lotteryId: Id): Promise<Outcome> {
    return marked(this, 'loading', async () => {
      const { issueNo, endTime, diff } = await getCurrentInfo(lotteryId);
      this.take({ id: lotteryId, no: issueNo, endTime, diff });
    });
  }

  /** True while the issue is still the same one. */
  async polling(): Promise<boolean> {
    const { id, no } = this.meta;
    const issue = await getHallIssue(id, true);
    if (this.meta.id === id) this.take(issue);
    return this.meta.id === id && this.meta.no === no;
  }

  /** For the end of the issue: asks until the next one is open. A poll that is running goes on. */
  startPolling(interval = 8000) {
    if (this.poll?.isStopped !== false) this.poll = new Poll(this.polling, interval, 1000);
  }

  /** For the end of the screen that started it. */
  stopPolling() {
    this.poll?.stop();
  }

  /** A late reply never leads back to an older issue. */
  private take(issue: BetMeta) {
    if (issue.id !== this.meta.id || issue.endTime >= this.meta.endTime) this.meta = issue;
  }

  // ---- Betting ----

  /** A bet is under way, from the press to the reply; perhaps one from a screen that has gone. */
  get pending(): boolean {
    return lotteryBets.isOut;
  }

  /** Bets the whole slip. What is accepted leaves it. */
  submit(ask?: () => Promise<boolean>): Promise<OrderStatus> {
    return this.place({ orders: this.list.slice(), ask });
  }

  /** Bets what is picked, at once. Accepted picks are cleared, unless the player has begun with the next bet. */
  async betImmediately(ask?: () => Promise<boolean>): Promise<OrderStatus> {
    // Whoever leaves before the reply may be picking in another lottery by then.
    const lottery = this.lottery();
    const picked = lottery?.picked;
    const result = await this.place({ orders: this.makeLottery(), ask });
    if (result === 'sent' && lottery?.picked === picked) lottery?.picks.resetLayout();
    return result;
  }

  /** The one road of a lottery bet, from the press to the reply. A press while another bet is under way does nothing. */
  async place({ orders, ask, chase }: Bet): Promise<OrderStatus> {
    if (!auth.isLogin) {
      jumpToLogin();
      return 'failed';
    }
    const lotteryId = orders[0]?.lotteryId ?? this.meta.id;
    // What was given up before it could be sent stays unsent.
    const ready = async () => (await this.isOpen(lotteryId)) && (await (ask?.() ?? true)) && !this.isOver;
    // A chase uses no coupon.
    const couponId = chase ? undefined : couponFor(orders);
    const result = await moneyOrder(lotteryBets, () => this.send(lotteryId, { orders, chase }, couponId), { ready });
    couponChoice.orderEnded(couponId, result.status);
    if (result.status === 'sent') {
      void trustDevice.showModalOrTo('FINAL_BET');
      this.remove(orders);
    } else if (result.status === 'failed') {
      tellRefusal(result);
      // The issue may have ended before its time; the next press then asks about the new one.
      void outcomeOf(this.polling);
    }
    return result.status;
  }

  /** Makes sure that `meta` is an issue of this lottery that still takes bets. */
  private async isOpen(lotteryId: Id): Promise<boolean> {
    return (this.meta.id === lotteryId && msLeft(this.meta) > 0) || (await this.load(lotteryId)).ok;
  }

  private send(lotteryId: Id, { orders, chase }: Bet, couponId?: Id) {
    return post('FINAL_BET', {
      lotteryId,
      issueNo: chase?.issueNo ?? this.meta.no,
      winStop: chase?.winStop ? 1 : 0,
      orderList: orders,
      planList: chase?.planList ?? [],
      ...(couponId !== undefined && { couponId }),
      fromHall: interactionHallNavigation.isFromHall ? 1 : 0,
    });
  }

  /** Ends what is under way. For whoever lets go of the store. */
  dispose() {
    this.isOver = true;
    this.stopPolling();
    this.unfollowUser();
  }
}
