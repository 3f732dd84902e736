import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { type MonthRecords, PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import type { RequestKey } from '@/app/net/requestKeys';

export interface RecordFilter {
  /** 0 or none: all. */
  typeId?: number;
  startDate?: string;
  endDate?: string;
}

interface RecordType {
  typeId: number;
  typeName: string;
}

/** The part of a store that lists the user's money by month, with the types that the list can be narrowed to. */
export class MoneyRecords<Entry> {
  readonly recordList: PagedList<MonthRecords<Entry>, RecordFilter>;
  rechargeTypes: RecordType[] = [];

  constructor(
    listKey: RequestKey,
    private readonly typesKey: RequestKey,
  ) {
    this.recordList = new PagedList(async (filter, page) => {
      const reply = await post<{ result?: MonthRecords<Entry>[]; totalPage?: number }>(listKey, { ...filter, page });
      const rows = asList(reply?.result);
      const isEmpty = !rows.some(({ records }) => records?.length);
      return { rows: isEmpty ? [] : rows, isLast: isEmpty || page >= Number(reply?.totalPage) };
    });
    makeAutoObservable(this, { recordList: false, rechargeTypes: observableRef }, { autoBind: true });
    userBound(this.forgetRecords);
  }

  /** Empties the list and loads its first page. */
  getRecordList(filter: RecordFilter = {}): Promise<Outcome> {
    return this.recordList.open(filter);
  }

  loadMore(): Promise<void> {
    return this.recordList.loadMore();
  }

  getRechargeTypes(): Promise<Outcome> {
    return outcomeOf(async () => {
      const types = asList(await post<RecordType[]>(this.typesKey));
      runInAction(() => {
        this.rechargeTypes = [{ typeId: 0, typeName: '全部' }, ...types];
      });
    });
  }

  private forgetRecords() {
    this.rechargeTypes = [];
    this.recordList.clear();
  }
}
