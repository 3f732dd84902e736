import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';

interface RecordFilter {
  typeId: number;
  startDate?: string;
  endDate?: string;
}

type AccountRecord = Record<string, unknown>;

/** What has come and gone on the user's account. */
class AccountRecords {
  /** The last page is the one that the server names. */
  readonly recordList = new PagedList<AccountRecord, RecordFilter>(async (filter, page) => {
    const reply = await post<{ result?: AccountRecord[]; totalPage?: number }>('DETAILRECORDS', { ...filter, page });
    return { rows: asList(reply?.result), isLast: page >= (reply?.totalPage ?? 0) };
  });
  rechargeTypes: { typeId: number; typeName: string }[] = [];

  constructor() {
    makeAutoObservable(this, { recordList: false }, { autoBind: true });
    userBound(() => this.forgetUser());
  }

  getRecordList(filter: RecordFilter): Promise<Outcome> {
    return this.recordList.open(filter);
  }

  loadMore(): Promise<void> {
    return this.recordList.loadMore();
  }

  getRechargeTypes(): Promise<Outcome> {
    return outcomeOf(async () => {
      const types = await post<{ typeId: number; typeName: string }[]>('DETAILTYPES');
      runInAction(() => {
        this.rechargeTypes = [{ typeId: 0, typeName: '全部' }, ...asList(types)];
      });
    });
  }

  private forgetUser() {
    this.rechargeTypes = [];
    this.recordList.clear();
  }
}

export const accountRecords = new AccountRecords();
