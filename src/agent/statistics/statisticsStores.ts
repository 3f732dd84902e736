import { makeAutoObservable, observable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { serverDaysAgo } from '@/app/net/clock';
import { post } from '@/app/net/httpClient';
import type { DateSpan, MemberStatisticsRow, TeamStatistics, TeamStatisticsPage } from '../records';

export const lastSevenDays = (): DateSpan => ({ startDate: serverDaysAgo(6), endDate: serverDaysAgo(0) });

/** The team's statistics over the days that the calendar has written into `range`. */
class AgentFormStore {
  range = lastSevenDays();
  /** Undefined until those of the range have arrived. */
  AgentForm: TeamStatistics | undefined = undefined;
  hasFailed = false;

  private readonly requests = latest();

  constructor() {
    makeAutoObservable<this, 'requests'>(this, { range: observableRef, requests: false }, { autoBind: true });
    userBound(this.forgetFigures);
  }

  setRange(range: DateSpan) {
    this.forgetFigures();
    this.range = range;
  }

  async getAgentForm(days: DateSpan): Promise<Outcome<unknown>> {
    const isLatest = this.requests.start();
    this.hasFailed = false;
    const result = await outcomeOf(async () => asRecord(await post<TeamStatistics>('GETSTATISTICSINFO', days)));
    if (isLatest()) {
      runInAction(() => {
        this.hasFailed = !result.ok;
        if (result.ok) this.AgentForm = result.data;
      });
    }
    return result;
  }

  private forgetFigures() {
    this.requests.drop();
    this.AgentForm = undefined;
  }
}

type OtherProduct = 'sports' | 'entertainment';

/** The same by member. The lottery's rows make the list; those of other products may come on any page. */
class AgentFormDetailStore {
  readonly detailList = new PagedList<MemberStatisticsRow, DateSpan>(async (days, page) => {
    const reply = await post<TeamStatisticsPage>('GETSTATISTICSINFOLIST', { ...days, page });
    if (days === this.asked) this.takeOthers(reply ?? {}, page === 1);
    const rows = asList(reply?.digital?.list);
    return { rows, isLast: rows.length === 0 };
  });

  private readonly others = observable<Record<OtherProduct, MemberStatisticsRow[]>>({ sports: [], entertainment: [] });
  private asked: DateSpan | undefined;

  constructor() {
    userBound(() => {
      this.detailList.clear();
      this.asked = undefined;
      this.takeOthers({}, true);
    });
  }

  get loading() {
    return this.detailList.state === 'loading';
  }

  getStaticInfoList(days: DateSpan): Promise<Outcome> {
    this.asked = days;
    return this.detailList.open(days);
  }

  rowOf = ({ userId }: MemberStatisticsRow, product: OtherProduct) =>
    this.others[product].find((row) => String(row.userId) === String(userId));

  private takeOthers(page: TeamStatisticsPage, isFirst: boolean) {
    runInAction(() => {
      for (const product of ['sports', 'entertainment'] as const) {
        this.others[product] = [...(isFirst ? [] : this.others[product]), ...asList(page[product]?.list)];
      }
    });
  }
}

export const agentForm = new AgentFormStore();
export const agentFormDetail = new AgentFormDetailStore();
