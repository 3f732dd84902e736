import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { outcomeOf } from '@/app/lib/outcome';
import { Poll } from '@/app/lib/poll';
import { msLeft } from '@/app/lib/serverTime';
import { markSixNumbers } from '@/lottery/engine/markSix';
import { onForeground } from '@/platform/appState';
import { commonRecord } from './commonRecordStore';
import { getHallEntry, type LotteryHallEntry } from './hall';

const DRAWS = 50;
/** After the end of an issue: until the next one is open, and until its numbers may be out. */
const NEXT_ISSUE_WAIT = 1000;
const DRAW_WAIT = 13_000;
const REPEAT = 7000;
const REFRESH_INTERVAL = 10_000;
const LONGEST_TIMER = 2 ** 31 - 1;

/** One visit to a lottery's history: keeps `commonRecord` up to date for as long as it shows. */
export class HistoryVisit {
  /** Of the history's last load; 'loading' until the first one has ended. */
  state: 'loading' | 'success' | 'failed' = 'loading';
  currentHall: LotteryHallEntry | undefined = undefined;

  private issuePoll: Poll | undefined;
  private drawPoll: Poll | undefined;
  private nextPullAt = 0;
  private hallFailed = false;

  constructor(private readonly lotteryId: number) {
    makeAutoObservable<this, 'issuePoll' | 'drawPoll' | 'nextPullAt'>(
      this,
      { nextPullAt: false, issuePoll: false, drawPoll: false },
      { autoBind: true },
    );
  }

  /** Runs while the screen shows. Returns a function that ends it. */
  follow(): () => void {
    if (commonRecord.lotteryId !== this.lotteryId) this.state = 'loading';
    commonRecord.setHistoryParams(this.lotteryId, DRAWS);
    this.catchUp(false);

    let clock: ReturnType<typeof setTimeout> | undefined;
    const stopWatching = reaction(
      () => commonRecord.currentIssue,
      (issue) => {
        const left = msLeft(issue);
        if (!left) return;
        clearTimeout(clock);
        clock = setTimeout(this.onEnd, Math.min(left, LONGEST_TIMER));
      },
      { fireImmediately: true },
    );
    const stopListening = onForeground(() => this.catchUp(true));
    return () => {
      stopWatching();
      stopListening();
      clearTimeout(clock);
      this.stopPolls();
    };
  }

  /** Loads the history, and beside it what the history doesn't wait for. True when the history has come. */
  async detailInit(quiet = false): Promise<boolean> {
    void markSixNumbers.getMarksixConfig();
    void this.loadHall(quiet);
    return this.loadHistory(quiet);
  }

  /** After one that succeeded, pulls do nothing for a while. */
  async pullTop() {
    const began = Date.now();
    if (began >= this.nextPullAt && (await this.detailInit())) this.nextPullAt = began + REFRESH_INTERVAL;
  }

  private catchUp(quiet: boolean) {
    this.stopPolls();
    this.issuePoll = this.pollIssue(0, quiet);
    this.drawPoll = this.pollDraw(0, quiet);
  }

  /** A poll that still runs goes on until it has caught up with this end too. */
  private onEnd() {
    if (this.issuePoll?.isStopped) this.issuePoll = this.pollIssue(NEXT_ISSUE_WAIT, true);
    if (this.drawPoll?.isStopped) this.drawPoll = this.pollDraw(DRAW_WAIT, true);
  }

  private pollIssue(firstWait: number, quiet: boolean) {
    let runs = 0;
    const ask = async () => {
      await commonRecord.getCurrentInfo(runs++ > 0 || quiet);
      return !msLeft(commonRecord.currentIssue);
    };
    return new Poll(ask, REPEAT, firstWait);
  }

  private pollDraw(firstWait: number, quiet: boolean) {
    let runs = 0;
    const ask = async () => {
      const isRepeat = runs++ > 0;
      // What failed beside the history comes back with it, or there would be no way on to betting.
      const hasCome = await (isRepeat && !this.hallFailed
        ? this.loadHistory(true)
        : this.detailInit(isRepeat || quiet));
      return !hasCome || commonRecord.awaitsDraw();
    };
    return new Poll(ask, REPEAT, firstWait);
  }

  private stopPolls() {
    this.issuePoll?.stop();
    this.drawPoll?.stop();
  }

  private async loadHistory(quiet: boolean): Promise<boolean> {
    const { ok } = await commonRecord.getHistoryByLotteryId(quiet);
    runInAction(() => {
      this.state = ok ? 'success' : 'failed';
    });
    return ok;
  }

  private async loadHall(quiet: boolean) {
    const hall = await outcomeOf(() => getHallEntry(this.lotteryId, quiet));
    runInAction(() => {
      this.hallFailed = !hall.ok;
      if (hall.ok) this.currentHall = hall.data;
    });
  }
}
