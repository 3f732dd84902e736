import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import { Poll } from '@/app/lib/poll';
import { msLeft } from '@/app/lib/serverTime';
import { post } from '@/app/net/httpClient';
import type { OrderStatus } from '@/app/session/moneyOrder';
import type { BetMeta } from '@/lottery/engine/drawTypes';
import { getHallIssue } from '@/lottery/engine/issues';
import { lottery } from '@/lottery/engine/openLottery';
import { asksForNewIssue } from '../shared/issueChange';
import { ChasePlan, type ChaseType, type TodayIssue, tellRange } from './chasePlan';

/** Bets the slip again on each of the next issues of the day. */
class DigitalBetSettingsStore {
  state: 'loading' | 'success' | 'failed' = 'loading';
  /** The open issue as the lottery hall has it. */
  currentIssue: BetMeta | undefined = undefined;
  /** What is left of the day, the open issue first. */
  todayIssueList: TodayIssue[] = [];
  listType: ChaseType = 'ordinary';
  /** Stops with the first win. */
  winStop = false;

  readonly plans: Record<ChaseType, ChasePlan>;

  /** The issue has closed and the next one isn't known yet. */
  private isBetweenIssues = false;
  /** The plan has been built anew under the player's eyes, and he hasn't agreed to it yet. */
  private isPlanNew = false;
  private readonly visits = latest();
  private poll: Poll | undefined;

  constructor() {
    this.plans = {
      ordinary: new ChasePlan('ordinary', () => this.todayIssueList),
      advanced: new ChasePlan('advanced', () => this.todayIssueList),
    };
    makeAutoObservable<this, 'visits' | 'poll'>(
      this,
      { plans: false, currentIssue: observableRef, todayIssueList: observableRef, visits: false, poll: false },
      { autoBind: true },
    );
  }

  get plan(): ChasePlan {
    return this.plans[this.listType];
  }

  /** A bet or the next issue is on its way: "投注" has to wait. */
  get pending(): boolean {
    return this.isBetweenIssues || lottery.betting.pending;
  }

  /** What the whole plan costs, in yuan. */
  get totalOrderAmount() {
    return lottery.betting.total.times(this.plan.multiples);
  }

  async init(lotteryId: number) {
    const isLatest = this.visits.start();
    this.state = 'loading';
    const result = await outcomeOf(() => this.load(lotteryId, isLatest));
    if (!isLatest()) return;
    runInAction(() => {
      this.state = result.ok ? 'success' : 'failed';
    });
    if (result.ok && !msLeft(this.currentIssue)) this.updateInit();
  }

  /** The issue has closed: asks until the next one is open, then plans anew. */
  updateInit(interval = 8000) {
    const closed = this.currentIssue;
    if (!closed || this.isBetweenIssues) return;
    this.isBetweenIssues = true;
    const isLatest = this.visits.start();
    this.poll = new Poll(
      async () => {
        await this.load(Number(closed.id), isLatest, closed.no);
        return isLatest() && this.isBetweenIssues;
      },
      interval,
      1000,
    );
  }

  switchPlanList(type: ChaseType) {
    this.plan.restart();
    this.listType = type;
  }

  setWinStop(isOn: boolean) {
    this.winStop = isOn;
  }

  async submit(): Promise<OrderStatus> {
    const { currentIssue, plan, winStop } = this;
    if (this.pending) return 'busy';
    if (!plan.betRows.length || !currentIssue) {
      tellRange('period');
      return 'failed';
    }
    const { betting } = lottery;
    const planList = plan.betRows.map((row) => ({ ...row }));
    return betting.place({
      orders: betting.list.slice(),
      chase: { issueNo: currentIssue.no, winStop, planList },
      ask: () => this.mayBetOn(currentIssue),
    });
  }

  /** For the end of the screen. */
  reset() {
    this.visits.drop();
    this.poll?.stop();
    this.state = 'loading';
    this.currentIssue = undefined;
    this.todayIssueList = [];
    this.listType = 'ordinary';
    this.winStop = false;
    this.isBetweenIssues = false;
    this.isPlanNew = false;
    this.plans.ordinary.reset();
    this.plans.advanced.reset();
  }

  /** Issue, list and plans change together. Nothing changes while the hall still names the closed issue. */
  private async load(lotteryId: number, isLatest: () => boolean, closedNo?: string) {
    const isNext = closedNo !== undefined;
    const issue = await getHallIssue(lotteryId, isNext);
    if (issue.no === closedNo) return;
    const issues = asList(await post<TodayIssue[]>('GET_TODAY_LIST', { lotteryId }, { quiet: isNext }));
    if (!isLatest()) return;
    runInAction(() => {
      this.currentIssue = issue;
      this.todayIssueList = issues;
      for (const plan of [this.plans.ordinary, this.plans.advanced]) {
        if (isNext) plan.restart();
        else plan.generatePlanList();
      }
      this.isPlanNew = isNext;
      this.isBetweenIssues = false;
    });
  }

  /** A question that was open while the plan was built anew was about the old one. */
  private async mayBetOn(issue: BetMeta): Promise<boolean> {
    const isStillOpen = () => this.currentIssue === issue && !this.isBetweenIssues;
    const goes = isStillOpen() && (!this.isPlanNew || (await asksForNewIssue(issue.no))) && isStillOpen();
    if (goes) this.agree();
    return goes;
  }

  private agree() {
    this.isPlanNew = false;
  }
}

export const digitalBetSettings = new DigitalBetSettingsStore();
