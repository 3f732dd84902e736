/*
 * Keeps the signed-in user's transfer records page by page and empties them when the user changes.
 * The change store also clears and reopens the list after an order, quietly, so that old rows
 * aren't taken for the present state.
 */
import { asList } from '@/app/lib/asList';
import type { Outcome } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import type { RecordPage, TransferRecord } from '../records';

const PAGE_SIZE = 15;

/** The user's transfers between the main account and the platforms, newest first. */
class ExchangeHistoryStore {
  readonly list = new PagedList<TransferRecord, { quiet?: boolean }>(async ({ quiet }, page) => {
    const reply = await post<RecordPage<TransferRecord>>('GETSWITCHRECORD', { page, count: PAGE_SIZE }, { quiet });
    const rows = asList(reply?.list);
    // With 31 records in all, page 2 isn't the last (31 > 30) but page 3 is (31 <= 45). Without a
    // total, the first page is the last.
    return { rows, isLast: rows.length === 0 || (reply?.totalCount ?? 0) <= PAGE_SIZE * page };
  });

  constructor() {
    userBound(this.list.clear);
  }

  getSwitchRecord = (query: { quiet?: boolean } = {}): Promise<Outcome> => this.list.open(query, { keepRows: true });
  loadMoredigital = () => this.list.loadMore();
  load = () => void this.getSwitchRecord();
}

export const exchangeHistory = new ExchangeHistoryStore();
