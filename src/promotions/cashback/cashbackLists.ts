/*
 * Keeps the lists behind the cashback screens and sends the claim for what turnover has earned.
 * The query methods open or refresh a list, the screens read its rows and state, and the getters
 * derive the total and the VIP table from the rows that are loaded. `detailCategory` and the
 * detail list belong together: a query sets the one and loads the other, and a claim relies on the
 * pair to load the same category again.
 */
import { makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import { fixed, sumOf } from '@/app/lib/money';
import type { Outcome } from '@/app/lib/outcome';
import { PagedList, wholeList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { type CachePolicy, cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import type { RequestKey } from '@/app/net/requestKeys';
import { claim, claimKind } from '../shared/claim';
import {
  type CashbackCategory,
  type CashbackDetailRow,
  type CashbackExtraPercentTier,
  type CashbackPayout,
  type CashbackPayoutDetailRow,
  type CashbackRewardResult,
  type CashbackVipPercentColumn,
  FIRST_CATEGORY,
  percentText,
} from './records';

const RECORDS_A_PAGE = 20;

/**
 * Exported because the claim buttons read from it whether a claim is out.
 */
export const cashbackClaims = claimKind('cashback');

/** The rows of one category, or of one of its payouts. */
const listOf = <Row>(key: RequestKey, policy?: CachePolicy) =>
  new PagedList<Row, { gbtId: number; receiveTime?: string; quiet?: boolean }>(async ({ quiet, ...body }) => ({
    rows: asList(await post<Row[]>(key, body, { ...policy, quiet })),
    isLast: true,
  }));

/** The part of the store `cashback` that says what turnover has earned, and claims it. */
class CashbackLists {
  readonly cashbackCategoryList = wholeList<CashbackCategory>(() =>
    post('CASHBACK_GAMECATEGORY', {}, cacheConfig.GET_CASHBACK_GAMECATEGORY),
  );
  readonly cashbackDetailList = listOf<CashbackDetailRow>('CASHBACK_GAMEDETAIL');
  readonly cashbackRecordList = new PagedList<CashbackPayout>(async (_, page, loadedCount) => {
    const body = { num: RECORDS_A_PAGE, page };
    const reply = await post<{ count?: number; list?: CashbackPayout[] }>('CASHBACK_RECORDS', body);
    const rows = asList(reply?.list);
    // With a count of 45 the pages bring 20, 20 and 5 rows, and the third is the last since 40 + 5
    // reaches 45. An empty page also ends the list, or a count that is too high would keep it
    // asking. Without a count the first page is the last.
    return { rows, isLast: rows.length === 0 || loadedCount + rows.length >= Number(reply?.count ?? 0) };
  });
  readonly cashbackRecordDetailList = listOf<CashbackPayoutDetailRow>('CASHBACK_RECORDDETAIL');
  readonly cashbackVIPPercentList = listOf<CashbackVipPercentColumn>(
    'CASHBACK_VIPPERCENT',
    cacheConfig.GET_CASHBACK_VIPPERCENT,
  );
  readonly cashbackExtraPercentList = listOf<CashbackExtraPercentTier>(
    'CASHBACK_EXTRAPERCENT',
    cacheConfig.GET_CASHBACK_EXTRAPERCENT,
  );
  /** Whose rows `cashbackDetailList` holds. */
  detailCategory = FIRST_CATEGORY;

  constructor() {
    // The screens take methods off the store and pass them on, as the strip's `onChange` does.
    // Without `autoBind` they would lose `this`.
    makeAutoObservable(this, {}, { autoBind: true });
    // Only the lists with the user's own turnover and payouts are emptied. The categories and the
    // percentages stay, and so does `detailCategory`.
    userBound(() => {
      for (const list of [this.cashbackDetailList, this.cashbackRecordList, this.cashbackRecordDetailList])
        list.clear();
    });
  }

  get cashbackDetailAmountTotal(): string | 0 {
    const { rows } = this.cashbackDetailList;
    // Covers the loaded category alone. Without rows the answer is the plain number 0, not a
    // formatted text.
    return rows.length > 0 ? fixed(sumOf(rows.map(({ amount }) => amount))) : 0;
  }

  get vipPercentSchema(): string[] {
    const { rows } = this.cashbackVIPPercentList;
    // One title more than there are games, because the level comes first. `vipPercentData` builds
    // its rows in the same order, and the two must change together.
    return rows.length > 0 ? ['等级', ...rows.map(({ gameName = '' }) => gameName)] : [];
  }

  /** A row for each level. A game that names no percentage for it leaves its cell empty. */
  get vipPercentData(): string[][] {
    // A game without a proper list counts as one with no levels. Leaving it out would shift the
    // later games under the wrong titles.
    const games = this.cashbackVIPPercentList.rows.map(({ data }) => (Array.isArray(data) ? data : []));
    // Turns columns by game into rows by level, and the longest column sets the number of rows.
    // Games with 3 and 5 levels give five rows, the last two with an empty cell for the first
    // game. The 0 covers the case of no games, where `Math.max` alone would give -Infinity.
    return Array.from({ length: Math.max(0, ...games.map(({ length }) => length)) }, (_, level) => {
      const entries = games.map((levels) => levels.at(level));
      // The level's name comes from the first game that has an entry for it, since any single game
      // may lack one.
      return [String(entries.find(Boolean)?.name ?? ''), ...entries.map((entry) => percentText(entry?.scaleValue))];
    });
  }

  queryCashbackCategoryList(): Promise<Outcome> {
    return this.cashbackCategoryList.refresh();
  }

  queryCashbackDetailList(gbtId = FIRST_CATEGORY): Promise<Outcome> {
    // Set before the rows arrive, so that the strip marks the new tab at once.
    this.detailCategory = gbtId;
    return this.cashbackDetailList.open({ gbtId });
  }

  queryCashbackRecordList(): Promise<Outcome> {
    return this.cashbackRecordList.refresh();
  }

  queryCashbackRecordDetailList(gbtId: number, receiveTime: string): Promise<Outcome> {
    return this.cashbackRecordDetailList.open({ gbtId, receiveTime });
  }

  queryCashbackVIPPercentList(gbtId = FIRST_CATEGORY): Promise<Outcome> {
    return this.cashbackVIPPercentList.open({ gbtId });
  }

  queryCashbackExtraPercentList(gbtId = FIRST_CATEGORY): Promise<Outcome> {
    return this.cashbackExtraPercentList.open({ gbtId });
  }

  /** However it ends, the category that shows by then is loaded again. A reply without `status` ends it "unknown". */
  async submitCashbackRewardApplication({ type, gbtId = FIRST_CATEGORY }: { type: 'all' | 'partial'; gbtId?: number }) {
    const result = await claim(cashbackClaims, async () =>
      asRecord(await post<CashbackRewardResult>('CASHBACK_REWARD', { type, gbtId }), 'status'),
    );
    // A busy claim has sent nothing, so there is nothing to reload for. The category is read only
    // now, because the user may have changed the tab since the claim went out. Nobody waits for
    // this load, so the result reaches the screen without delay.
    if (result.status !== 'busy') void this.cashbackDetailList.open({ gbtId: this.detailCategory, quiet: true });
    return result;
  }
}

export const cashbackLists = new CashbackLists();
