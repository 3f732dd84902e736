/*
 * Keeps two lists of bets, lottery and sports, each fetched by a `BETLIST` post, and sends a
 * chosen bet to a hall by its order number. A view asks for a refresh and then reads the list
 * object itself. Both share calls raise the same `sharing` flag through `marked`, so `loading`
 * holds back the rows of both lists while either kind is sent.
 */
import { makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import { marked } from '@/app/lib/marked';
import type { Outcome } from '@/app/lib/outcome';
import { wholeList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import type { LotteryOrder, SportOrder } from '../records';
import { withFirstLeg } from './orderTexts';

export type BetListLotteryRow = LotteryOrder & { id: number; betTime?: string };
export type BetListSportsRow = SportOrder & { id: number };

/** The user's bets that can be shown to a hall. */
class OrderShareStore {
  readonly digitalOrderList = wholeList(async () =>
    asList((await post<{ betList?: BetListLotteryRow[] }>('BETLIST', { type: 'lottery' }))?.betList),
  );
  /**
   * The reply keeps its rows under `result`, not `betList`. Each row gets its first leg's fields,
   * so `odds` or `homeName` can be read from it directly.
   */
  readonly sportOrderList = wholeList(async () =>
    asList((await post<{ result?: BetListSportsRow[] }>('BETLIST', { type: 'sports' }))?.result).map(withFirstLeg),
  );
  sharing = false;

  constructor() {
    // `autoBind` lets a view take `getDigitalOrderList` off the store and call it bare.
    makeAutoObservable(this, { digitalOrderList: false, sportOrderList: false }, { autoBind: true });
    userBound(() => {
      this.digitalOrderList.clear();
      this.sportOrderList.clear();
    });
  }

  /** Rows that show can't be pressed now. A list without rows tells by itself that it is loading. */
  get loading() {
    const lists = [this.digitalOrderList, this.sportOrderList];
    // Refreshing 12 rows gives true; a first load with 0 rows gives false.
    return this.sharing || lists.some(({ state, rows }) => state === 'loading' && rows.length > 0);
  }

  getDigitalOrderList() {
    return this.digitalOrderList.refresh();
  }

  getSportOrderList() {
    return this.sportOrderList.refresh();
  }

  shareDigitalOrder(orderNo: string, hallId: number): Promise<Outcome<unknown>> {
    return marked(this, 'sharing', () => post('LOTTERYSHAREBET', { orderNo, hallId }));
  }

  shareSportsOrder(orderNo: string, hallId: number): Promise<Outcome<unknown>> {
    return marked(this, 'sharing', () => post('SPORTSHAREBET', { orderNo, hallId }));
  }
}

export const orderShare = new OrderShareStore();
