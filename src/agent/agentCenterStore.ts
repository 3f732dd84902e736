/*
 * Fetches and holds what several agent screens show: the report, the team's overview, wages,
 * transactions, and the answers to new accounts and codes. Methods that fetch return an Outcome
 * and put their answer into observable fields, mostly through `take`. Where requests can overlap,
 * a token from `requests` lets just the newest one write. Callers that merely need a report use
 * needReport or needUndatedReport, which join a request on its way or reuse the held answer. All
 * that is tied to one user must be emptied in forgetUser.
 */
import { makeAutoObservable, observableRef } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord, isEmptyReply } from '@/app/lib/asRecord';
import { jsonEqual } from '@/app/lib/coreUtils';
import { latest } from '@/app/lib/latest';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { type MonthRecords, PagedList } from '@/app/lib/pagedList';
import type { Figure } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { serverToday } from '@/app/net/clock';
import { failureText } from '@/app/net/failureText';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { CATEGORY_TYPES, type CategoryDetail, type CategoryKey, categoryDetail } from './centre/categoryDetail';
import type {
  AccountRecordType,
  AgentReportSummary,
  AgentTotals,
  DateSpan,
  ShareFriendsInfo,
  SubordinateForm,
  TeamOverview,
  TeamTransaction,
  Terms,
  WagePeriod,
} from './records';

interface RecordQuery {
  userName: string;
  type?: number;
}

type RecordPage = { result?: MonthRecords<TeamTransaction>[]; totalPage?: number };

/** What the main screens of an agent share: the figures of his team, its transactions, and new accounts and codes. */
class AgentCenterStore {
  readonly types = CATEGORY_TYPES;
  loading = false;
  agentInfo: object = {};
  teamInfo: object = {};
  invitationCode: ShareFriendsInfo = {};
  report: AgentReportSummary = {};
  /** The day on which the report was asked for without dates: it tells of the day before. '' for one with dates. */
  reportDay = '';
  /** Newer than the report's. */
  wageAmount: Figure | undefined = undefined;
  situation: TeamOverview = {};
  wageTotal: AgentTotals = {};
  detailModalVisible = false;
  detailData: CategoryDetail | undefined = undefined;
  rechargeTypes: AccountRecordType[] = [];
  /** Why the last query of transactions failed. */
  message = '';

  readonly recordList = new PagedList<MonthRecords<TeamTransaction>, RecordQuery>(
    async (query, page) => {
      const body = { ...query, page };
      const reply = await post<RecordPage>('GETACCOUNTRECORDS', body);
      // The object's identity tells whether this first page still belongs to the newest query; a
      // late one must not replace the newer total. With a total of 3, pages 1 and 2 say that more
      // follows and page 3 ends the list. A reply without a total counts as 0, so page 1 is the
      // last.
      if (page === 1 && query === this.agentRecordRequestParams) this.totalPage = reply?.totalPage ?? 0;
      return { rows: asList(reply?.result), isLast: page >= this.totalPage };
    },
    { plainRows: true },
  );

  private agentRecordRequestParams: RecordQuery | undefined = undefined;
  /** Only a query's first page tells it. */
  private totalPage = 0;
  private readonly requests = { report: latest(), situation: latest(), wage: latest() };
  /**
   * The newest report request while it runs, for others to wait on.
   */
  private comingReport: { isDated: boolean; outcome: Promise<Outcome> } | undefined = undefined;
  private situationDays: DateSpan | undefined = undefined;

  constructor() {
    // The fields set to false are bookkeeping that no screen observes, so they can be written
    // outside an action, as getAgentReport does once its request ends. autoBind lets methods be
    // passed on without their object.
    makeAutoObservable<this, 'requests' | 'comingReport' | 'situationDays' | 'agentRecordRequestParams' | 'totalPage'>(
      this,
      {
        types: false,
        report: observableRef,
        requests: false,
        comingReport: false,
        situationDays: false,
        agentRecordRequestParams: false,
        totalPage: false,
      },
      { autoBind: true },
    );
    userBound(this.forgetUser);
  }

  get isRebateMode() {
    // The switch may be a number or a text. Before a report is held it is missing, which gives NaN
    // and so false.
    return Number(this.report.wageSwitch) === 1;
  }

  get hasSituation() {
    return !isEmptyReply(this.situation);
  }

  getAgentReport(days?: DateSpan): Promise<Outcome> {
    const isLatest = this.requests.report.start();
    const isDated = days !== undefined;
    // Taken before the request goes out. If midnight passes while it runs, the report counts as
    // one of the day before and is asked for again when next needed.
    const reportDay = isDated ? '' : serverToday();
    const outcome = marked(this, 'loading', async () => {
      const report = asRecord(await post<AgentReportSummary>('AGENTREPORT', days ?? {}));
      if (isLatest()) this.take({ report, reportDay });
    }).finally(() => {
      // An older request that ends late must leave the newer one's entry alone. A failed request
      // is cleared too, so the next caller asks again and doesn't get the old failure.
      if (isLatest()) this.comingReport = undefined;
    });
    this.comingReport = { isDated, outcome };
    return outcome;
  }

  /** For whoever needs the agent's mode: any report tells it. */
  async needReport(): Promise<Outcome> {
    // First joins a request on its way, dated or not, then falls back on the held report, and asks
    // the server only if there is neither.
    return this.comingReport?.outcome ?? (isEmptyReply(this.report) ? this.getAgentReport() : succeeded());
  }

  /** Yesterday's report, unless that is the one that is held or on its way. */
  needUndatedReport(): Promise<Outcome> {
    // A request on its way decides before the held report does, since its answer will replace that
    // one. If a dated one is running, a new undated one overtakes it; if an undated one is
    // running, needReport joins it.
    const isAnother = this.comingReport ? this.comingReport.isDated : !this.hasYesterday();
    return isAnother ? this.getAgentReport() : this.needReport();
  }

  hasYesterday() {
    return this.reportDay === serverToday();
  }

  getCurWageDetail(): Promise<Outcome> {
    const isLatest = this.requests.wage.start();
    return outcomeOf(async () => {
      const period = await post<WagePeriod>('GETCURWAGEDETAIL');
      if (isLatest()) this.take({ wageAmount: period?.wageAmount });
    });
  }

  /** The figures of other days go at once. */
  getTeamProfile(days?: DateSpan): Promise<Outcome> {
    // Must come before `start`, as forgetting also drops the running request and would otherwise
    // drop the new one. For the same days the old figures stay on screen until the new ones
    // arrive.
    if (!jsonEqual(days, this.situationDays)) this.forgetTeamProfile();
    this.situationDays = days;
    const isLatest = this.requests.situation.start();
    return outcomeOf(async () => {
      const situation = asRecord(await post<TeamOverview>('GETTEAMPROFILE', days ?? {}));
      if (isLatest()) this.take({ situation });
    });
  }

  forgetTeamProfile() {
    // Without this, an answer still on its way would bring back the figures that are being removed
    // here.
    this.requests.situation.drop();
    this.situation = {};
    this.detailModalVisible = false;
  }

  showCategoryDetails(key: CategoryKey) {
    if (!this.hasSituation) return;
    // Worked out once, on opening, from the figures held at that moment.
    this.detailData = categoryDetail(key, this.situation);
    this.detailModalVisible = true;
  }

  closeDetailModal() {
    this.detailModalVisible = false;
  }

  getAgentOrWageTotal(): Promise<Outcome> {
    return outcomeOf(async () => this.take({ wageTotal: (await post<AgentTotals>('GETAGENTORWAGETOTAL')) ?? {} }));
  }

  applyAgent(): Promise<Outcome> {
    return auth.applyAgent({});
  }

  createSubordinate(form: SubordinateForm): Promise<Outcome<unknown>> {
    return marked(this, 'loading', () => post('CREATESUBORDINARE', form));
  }

  generateInvitationCode(terms: Terms): Promise<Outcome> {
    return outcomeOf(async () =>
      this.take({ invitationCode: (await post<ShareFriendsInfo>('GENERATEINVIYATIONCODE', terms)) ?? {} }),
    );
  }

  async getRecordList(query: RecordQuery): Promise<Outcome> {
    this.message = '';
    // Set before the list opens, because the first page compares its query with this one to decide
    // whether it may set the total.
    this.agentRecordRequestParams = query;
    const result = await this.recordList.open(query);
    // The text is set only if the list itself has ended as failed, so that a failed query which is
    // no longer the current one doesn't put its message over the list.
    if (!result.ok && this.recordList.state === 'failed') this.take({ message: failureText(result.error) });
    return result;
  }

  loadMore() {
    return this.recordList.loadMore();
  }

  reset() {
    this.recordList.clear();
    this.message = '';
  }

  getRechargeTypes(): Promise<Outcome> {
    return outcomeOf(async () => {
      const types = asList(await post<AccountRecordType[]>('GETACCOUNTTYPE'));
      // The entry with type 0 stands for all types and is put first. It is there even if the
      // server sends no types.
      this.take({ rechargeTypes: [{ type: 0, typeName: '全部' }, ...types] });
    });
  }

  getAgentInfo(): Promise<Outcome> {
    return outcomeOf(async () => this.take({ agentInfo: (await post<object>('GETAGENTINFO')) ?? {} }));
  }

  getTeamList(body: object): Promise<Outcome> {
    return marked(this, 'loading', async () =>
      this.take({ teamInfo: (await post<object>('GETTEAMLIST', body)) ?? {} }),
    );
  }

  getSubordinateUserInfo(userId: number | string): Promise<Outcome> {
    // Fills the same field as generateInvitationCode, so a reader of `invitationCode` sees the
    // answer of either.
    return outcomeOf(async () =>
      this.take({ invitationCode: (await post<ShareFriendsInfo>('GETSUBORDINATEUSERINFO', { userId })) ?? {} }),
    );
  }

  /**
   * Being an action, it allows writes after an await, where the calling method's own action has
   * already ended. Fields given together change together for observers.
   */
  private take(fields: Partial<AgentCenterStore>) {
    Object.assign(this, fields);
  }

  private forgetUser() {
    // These are plain fields, so they are set directly; the observable ones below go through
    // `take`.
    this.comingReport = this.situationDays = this.agentRecordRequestParams = undefined;
    this.take({ agentInfo: {}, teamInfo: {}, invitationCode: {}, detailData: undefined });
    this.take({ report: {}, reportDay: '', wageAmount: undefined });
    this.forgetTeamProfile();
    this.reset();
  }
}

export const agentCenter = new AgentCenterStore();
