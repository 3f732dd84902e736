import { computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { Poll } from '@/app/lib/poll';
import { msLeft } from '@/app/lib/serverTime';
import { LateReply } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { mergeLotteryData } from './counting/odds';
import type { DrawHistoryRow, IssueInfo, LotterySummary, RebateInfo } from './drawTypes';
import { getCurrentInfo, getHistory, getLotteryConfig, HISTORY_COUNT, historyRow } from './issues';
import { getPinYin } from './pinyin';
import type { BetOrder, PickCount, PlayConfig } from './types';

/** A lottery as screens name it. */
export interface Lottery {
  id: number;
  categoryId: number;
}

/** What is picked on the screen of a lottery. */
export interface Picks {
  /** The picks, counted. */
  readonly counted: PickCount;
  /** Picks a random bet in their place. */
  random: () => unknown;
  resetLayout: () => void;
}

/**
 * One lottery while its screen is open: the open issue, the draws, and the plays with their odds for this user. Flat and
 * deep lotteries differ in how their plays are shown and picked.
 */
export abstract class LotteryStore<Type extends { label: string } = { label: string }> {
  /** The lottery's plays are on their way, and there are none to show yet. */
  loading = true;
  /** The open issue as the server told it; none before it has loaded. */
  curInfo: IssueInfo | undefined = undefined;
  /** Newest first. */
  history: DrawHistoryRow[] = [];
  types: Type[] = [];
  /** The chosen one of the types. */
  type: Type | undefined = undefined;
  /** How often a missing draw is asked for, in ms. */
  polling_interval = 11_000;

  protected record: Lottery | undefined = undefined;
  private readonly loads = latest();
  private poll: Poll | undefined;

  abstract readonly picks: Picks;

  constructor() {
    makeObservable<this, 'record'>(this, {
      loading: observable,
      curInfo: observableRef,
      history: observableRef,
      // Large, and never changed in place: only what is picked on is observed deeply.
      types: observableRef,
      type: observableRef,
      record: observableRef,
      summary: computed,
      fetching: computed,
    });
  }

  /** What the issue panel and the header show. Numbers show only under the issue that they belong to. */
  get summary(): LotterySummary {
    const { issueNo = '0', lastIssueNo = '', endTime = 0, diff, lotteryName = '' } = this.curInfo ?? {};
    const drawn = this.history.find((row) => row.newNumberForm.issueNo === lastIssueNo);
    return {
      category: this.record?.categoryId ?? '',
      lotteryId: this.record?.id ?? '',
      no: issueNo,
      winningNo: lastIssueNo,
      winning: drawn?.winning ?? [],
      endTime,
      diff,
      gameName: lotteryName,
      gameEnName: getPinYin(lotteryName),
      name: this.title,
    };
  }

  /** The draw of the last closed issue is still awaited. */
  get fetching(): boolean {
    return Boolean(this.curInfo) && !this.summary.winning.length;
  }

  /** Tells one choice of play and numbers from another. Without counts and odds, which another user may change. */
  get picked(): string {
    const { selection, position, combines } = this.picks.counted;
    const options = combines.map((bet) => bet.map(({ playId, label }) => [playId, label]));
    return JSON.stringify([this.title, selection, position, options]);
  }

  /** The title of the play that shows. */
  protected abstract get title(): string;

  /** The orders of what is picked. */
  abstract makeLottery(price: string): BetOrder[];

  /** The plays in the form that the pickers show. */
  protected abstract formatTypes(config: PlayConfig): Type[] | Promise<Type[]>;

  /** Takes over loaded types. Where the play that shows is still among them, its picks stay and its odds change. */
  protected abstract showTypes(types: Type[], config: PlayConfig): void;

  /**
   * Loads a lottery, or the same one again for another user: play and picks then stay, odds change. Of several loads
   * the newest one speaks for the screen.
   */
  async load(record: Lottery): Promise<Outcome> {
    const isLatest = this.loads.start();
    if (record.id !== this.record?.id) this.begin(record);
    runInAction(() => {
      this.loading = !this.type;
    });
    const result = await outcomeOf(() => this.loadPlays(record, isLatest));
    if (!isLatest()) return succeeded();
    // Somebody has logged in or out meanwhile: the same again for him.
    if (!result.ok && result.error instanceof LateReply) return this.load(record);
    runInAction(() => {
      this.loading = false;
    });
    if (result.ok) this.refresh();
    return result;
  }

  /** Brings issue and draws up to date: at once, then until the last draw is known. */
  refresh = () => {
    this.stopPolling();
    if (this.curInfo) this.poll = new Poll(this.polling, this.polling_interval);
  };

  /** For the end of the issue: waits for the next one and for the draw. A poll that is running goes on. */
  startPolling = (interval = 8000) => {
    if (!this.curInfo || this.poll?.isStopped === false) return;
    // Clocks are told in whole seconds: a second later the next issue is surely open.
    this.poll = new Poll(this.polling, interval, 1000);
  };

  /** Ends what is under way. For whoever lets go of the store. */
  dispose() {
    this.loads.drop();
    this.stopPolling();
  }

  private stopPolling() {
    this.poll?.stop();
    this.poll = undefined;
  }

  private begin(record: Lottery) {
    this.stopPolling();
    runInAction(() => {
      this.record = record;
      this.picks.resetLayout();
      this.curInfo = undefined;
      this.history = [];
      this.types = [];
      this.type = undefined;
    });
  }

  private async loadPlays({ id, categoryId }: Lottery, isLatest: () => boolean) {
    const [rebateInfo, info, { config, configFromCDN }] = await Promise.all([
      rebateOf(categoryId),
      getCurrentInfo(id),
      getLotteryConfig(id),
    ]);
    const types = await this.formatTypes(mergeLotteryData(config, auth.isLogin, { rebateInfo }, configFromCDN));
    if (!isLatest()) return;
    runInAction(() => {
      this.curInfo = info;
      this.showTypes(types, config);
    });
  }

  /** True while the next issue or the last draw is still to come. */
  private polling = async (poll: Poll): Promise<boolean> => {
    const { lotteryId } = this.summary;
    const info = await getCurrentInfo(lotteryId, true);
    if (poll.isStopped) return false;
    runInAction(() => {
      this.curInfo = info;
    });
    const rows = (await getHistory(lotteryId, info.lastIssueNo, true)).map(historyRow);
    if (poll.isStopped) return false;
    runInAction(() => {
      this.history = joined(rows, this.history);
    });
    return this.fetching || !msLeft(info);
  };
}

const issueNoOf = (row: DrawHistoryRow) => row.newNumberForm.issueNo;

/** The newest draws above the older ones, unless the phone has slept so long that some between them are missing. */
function joined(newest: DrawHistoryRow[], before: DrawHistoryRow[]): DrawHistoryRow[] {
  const known = new Set(newest.map(issueNoOf));
  const older = before.filter((row) => !known.has(issueNoOf(row)));
  const leavesGap = newest.length >= HISTORY_COUNT && older.length === before.length;
  return leavesGap ? newest : [...newest, ...older];
}

/** The user's rebate for a category; none for somebody who isn't logged in. */
async function rebateOf(categoryId: number): Promise<RebateInfo | undefined> {
  if (!auth.isLogin) return undefined;
  const rebates = await auth.getUserRebate();
  if (!rebates.ok) throw rebates.error;
  return rebates.data.findLast((entry) => Number(entry.categoryId) === categoryId);
}
