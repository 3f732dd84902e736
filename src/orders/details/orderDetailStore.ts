import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import type { Figure } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { forgetReplies, post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { moneyOrder, OrderKind, type OrderStatus } from '@/app/session/moneyOrder';
import { tellRefusal } from '@/app/session/tellRefusal';
import { type DigitalOrderInfo, isSameId, type SportOrderRecord } from '../records';
import { fetchDigitalOrder, fetchSportOrder, fetchSportRecord, type SportDisplay } from './orderRequests';
import { digitalRowsOf, lowerSportRowsOf, summaryOf, upperSportRowsOf } from './orderRows';

const takeBacks = new OrderKind('takeBack', { action: '撤单', records: '注单', booksOnce: true });

/** What a chat hall leaves here before it opens a detail with "立即分享". */
interface Sharing {
  /** Gets the summary of a lottery order; of a sports order, `item`. */
  shareOrder: (order: { orderNo: string }) => unknown;
  /** The hall's own record of a sports order. */
  item?: { orderNo: string };
}

/** One order of a kind. It goes when the next is asked for, so that nothing old stands in for it meanwhile. */
class Held<Order> {
  order: Order | undefined = undefined;
  loading = false;
  private readonly loads = latest();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { order: observableRef, loads: false });
  }

  async load(fetch: () => Promise<Order>): Promise<Outcome> {
    this.set(undefined);
    this.loading = true;
    const isLatest = this.loads.start();
    const result = await outcomeOf(fetch);
    if (isLatest()) this.set(result.ok ? result.data : undefined);
    return result.ok ? succeeded() : result;
  }

  /** A reply on its way no longer counts. */
  set(order: Order | undefined) {
    this.loads.drop();
    this.order = order;
    this.loading = false;
  }
}

/** The order that a detail screen shows, and taking a lottery bet back. */
class OrderDetailStore {
  sharing: Sharing | undefined = undefined;
  /** Lists watch it: whatever came of it, their rows may be out of date. */
  lastTakeBack: { id: Figure; status: OrderStatus } | undefined = undefined;

  /** The order whose take-back is on its way. */
  takingBack: Figure | undefined = undefined;

  private readonly digital = new Held<DigitalOrderInfo>();
  private readonly sport = new Held<SportDisplay>();
  private readonly flatSport = new Held<SportOrderRecord>();

  constructor() {
    makeAutoObservable(this, { sharing: observableRef, lastTakeBack: observableRef }, { autoBind: true });
    userBound(this.clear);
  }

  get loading() {
    return this.digital.loading || this.sport.loading || this.flatSport.loading;
  }

  get orderId() {
    return this.digital.order?.id;
  }

  get lotteryId() {
    return this.digital.order?.lotteryId;
  }

  get categoryId() {
    return this.digital.order?.categoryId;
  }

  get topData() {
    return this.digital.order && summaryOf(this.digital.order);
  }

  get digitalData() {
    return this.digital.order ? digitalRowsOf(this.digital.order) : [];
  }

  get displayData() {
    return this.sport.order;
  }

  get sportId() {
    return this.flatSport.order?.sportId;
  }

  get sportsHeaderDeta(): Pick<SportOrderRecord, 'orderNo' | 'homeName' | 'guestName' | 'betInfo'> | undefined {
    return this.flatSport.order;
  }

  get sportsDetailTop() {
    return this.flatSport.order ? upperSportRowsOf(this.flatSport.order) : [];
  }

  get sportsDetailBtm() {
    return this.flatSport.order ? lowerSportRowsOf(this.flatSport.order) : [];
  }

  getDigitalDetail(id: Figure): Promise<Outcome> {
    // What he has just been told about taking it back must not give way to another toast.
    const quiet = isSameId(this.lastTakeBack?.id, id);
    return this.digital.load(() => fetchDigitalOrder(id, quiet));
  }

  getNewSportDetail({ orderId }: { orderId: Figure }): Promise<Outcome> {
    return this.sport.load(() => fetchSportOrder(orderId));
  }

  getSportsDetail(body: { orderId: Figure }): Promise<Outcome> {
    return this.flatSport.load(() => fetchSportRecord(body));
  }

  /** For a screen that keeps the order itself. */
  getSportRecord(orderId: Figure): Promise<Outcome<SportOrderRecord>> {
    return outcomeOf(() => fetchSportRecord({ orderId }));
  }

  setSharing(sharing: Sharing) {
    this.sharing = sharing;
  }

  /** Takes a waiting lottery bet back. Unless that is sure, the order leaves the store: its screen asks anew. */
  async refundOrder(id: Figure): Promise<OrderStatus> {
    if (takeBacks.isOut) return 'busy';
    this.takingBack = id;
    const result = await moneyOrder(takeBacks, () => post('REFUNDORDER', { id }));
    runInAction(() => {
      this.takingBack = undefined;
    });
    const { status } = result;
    if (status === 'busy') return status;
    if (status === 'failed') {
      tellRefusal(result);
      // It may have been drawn and paid.
      void auth.refreshBalance('ORDER');
    }
    void forgetReplies('GETDIGITALORDERS');
    runInAction(() => {
      const { order } = this.digital;
      if (!order || isSameId(order.id, id)) {
        this.digital.set(order && status === 'sent' ? { ...order, status: 'cancel' } : undefined);
      }
      this.lastTakeBack = { id, status };
    });
    return status;
  }

  private clear() {
    for (const held of [this.digital, this.sport, this.flatSport]) held.set(undefined);
    this.sharing = this.lastTakeBack = undefined;
  }
}

export const orderDetail = new OrderDetailStore();
