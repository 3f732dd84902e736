import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { PagedList } from '@/app/lib/pagedList';
import { failureText } from '@/app/net/failureText';
import { post } from '@/app/net/httpClient';
import type { DateSpan, SubReportPage, TeamMemberRow } from '../records';

/** An empty name is the agent's own team. */
type Query = DateSpan & { userName: string };

/** The direct subordinates of one member, and the agents above him. It lives as long as its screen. */
export class MemberReport {
  chain: string[] = [];
  /** Why the first page failed. */
  message = '';

  readonly members = new PagedList<TeamMemberRow, Query>(
    async (query, page) => {
      const reply = await post<SubReportPage>('GETSUBREPORT', { ...query, page, count: 20 });
      const rows = asList(reply?.list);
      if (page === 1 && query === this.asked)
        this.setChain(asList(reply?.userLevel).flatMap((one) => one.userName ?? []));
      return { rows, isLast: rows.length === 0 };
    },
    { plainRows: true },
  );

  private asked: Query | undefined = undefined;

  constructor() {
    makeAutoObservable<this, 'asked'>(this, { asked: false }, { autoBind: true });
  }

  async open(query: Query) {
    this.asked = query;
    this.message = '';
    const result = await this.members.open(query);
    if (result.ok || query !== this.asked) return;
    runInAction(() => {
      this.message = failureText(result.error);
    });
  }

  private setChain(chain: string[]) {
    this.chain = chain;
  }
}
