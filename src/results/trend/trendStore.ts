import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import type { ChartView, DigitOrder, TrendPage } from './charts/chart';
import { pagesOf } from './charts/pages';
import { BASIC, REQUEST_TYPES, type TrendFilter, type TrendType, typesOf } from './trendTypes';

const TREND_ACT = 10058;

/** What one trend screen shows. A reply belongs to its type, number of issues and order, and goes with them. */
export class TrendStore {
  readonly types: TrendType[];
  selectedItem = BASIC;
  activeIndex = 0;
  filter: TrendFilter = {
    displayPeriods: 30,
    dataSort: 'desc',
    showMisData: true,
    showStatData: true,
    showPolyline: true,
  };
  state: 'loading' | 'success' | 'failed' = 'loading';
  trendData: unknown = undefined;

  /** How the tables of digits are sorted, by their labels. They keep it until the type changes. */
  private digitOrders: Record<string, DigitOrder> = {};
  /** What was chosen for the request; the first one leaves it to the server. */
  private chosen = {};
  private readonly requests = latest();

  constructor(
    private readonly categoryId: number,
    private readonly lotteryId: number,
  ) {
    this.types = typesOf(categoryId, lotteryId);
    makeAutoObservable<this, 'digitOrders' | 'chosen' | 'requests'>(
      this,
      {
        types: false,
        selectedItem: observableRef,
        filter: observableRef,
        trendData: observableRef,
        digitOrders: observableRef,
        chosen: false,
        requests: false,
      },
      { autoBind: true },
    );
  }

  get pages(): TrendPage[] {
    return pagesOf(this.categoryId, this.selectedItem.name);
  }

  get view(): ChartView {
    const { filter, lotteryId, digitOrders, setDigitOrder } = this;
    return { ...filter, lotteryId, digitOrders, setDigitOrder };
  }

  async getTrendData(): Promise<void> {
    const isLatest = this.requests.start();
    this.state = 'loading';
    this.trendData = undefined;
    const body = { act: TREND_ACT, lotteryId: this.lotteryId, ...this.chosen };
    const reply = await outcomeOf(() => post('GETTREND', body));
    runInAction(() => {
      if (!isLatest()) return;
      this.state = reply.ok ? 'success' : 'failed';
      if (reply.ok) this.trendData = reply.data;
    });
  }

  /** The type that shows already only goes back to its first page. */
  setSelectedItem(type: TrendType) {
    this.activeIndex = 0;
    if (type.id === this.selectedItem.id) return;
    this.selectedItem = type;
    this.digitOrders = {};
    this.loadChosen();
  }

  setFilter(filter: TrendFilter) {
    const { displayPeriods, dataSort } = this.filter;
    this.filter = filter;
    if (filter.displayPeriods !== displayPeriods || filter.dataSort !== dataSort) this.loadChosen();
  }

  setActiveIndex(index: number) {
    this.activeIndex = index;
  }

  private setDigitOrder(label: string, order: DigitOrder) {
    this.digitOrders = { ...this.digitOrders, [label]: order };
  }

  private loadChosen() {
    const type = REQUEST_TYPES[this.selectedItem.name];
    this.chosen = { count: this.filter.displayPeriods, sort: this.filter.dataSort, ...(type && { type }) };
    void this.getTrendData();
  }
}
