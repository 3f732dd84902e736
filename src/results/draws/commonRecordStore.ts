import { makeAutoObservable, observableRef } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { msLeft } from '@/app/lib/serverTime';
import type { DrawHistoryRow, DrawRow, IssueInfo } from '@/lottery/engine/drawTypes';
import { getCurrentInfo, getHistory, historyRow } from '@/lottery/engine/issues';

export type HistoryRow = DrawRow & DrawHistoryRow;

/** The issue and the newest draws of the lottery whose history shows. `quiet` is for loads that nobody asked for. */
class CommonRecordStore {
  lotteryId = 0;
  requestNums = 20;
  /** Newest first. */
  history: HistoryRow[] = [];
  currentIssue: IssueInfo | undefined = undefined;

  private askedIssue: Promise<Outcome> | undefined;

  constructor() {
    makeAutoObservable<this, 'askedIssue'>(
      this,
      { history: observableRef, currentIssue: observableRef, askedIssue: false },
      { autoBind: true },
    );
  }

  /** Nothing of the last lottery stays under the name of another. */
  setHistoryParams(lotteryId: number, count: number) {
    if (lotteryId !== this.lotteryId) {
      this.history = [];
      this.currentIssue = this.askedIssue = undefined;
    }
    this.lotteryId = lotteryId;
    this.requestNums = count;
  }

  /** Whoever asks while it is under way waits for the same answer. */
  getCurrentInfo(quiet = false): Promise<Outcome> {
    const { lotteryId } = this;
    const asked: Promise<Outcome> =
      this.askedIssue ??
      outcomeOf(async () => this.takeIssue(lotteryId, await getCurrentInfo(lotteryId, quiet))).finally(() => {
        if (this.askedIssue === asked) this.askedIssue = undefined;
      });
    this.askedIssue = asked;
    return asked;
  }

  getHistoryByLotteryId(quiet = false): Promise<Outcome> {
    const { lotteryId, requestNums } = this;
    return outcomeOf(async () => {
      // The history's file is named after the last issue; without one the API is asked.
      if (!this.lastIssueNo()) await this.getCurrentInfo(quiet);
      if (lotteryId !== this.lotteryId) return;
      this.takeDraws(lotteryId, await getHistory(lotteryId, this.lastIssueNo(), quiet, requestNums));
    });
  }

  /** False once the newest row is the draw before the issue that is open. */
  awaitsDraw(): boolean {
    const last = this.lastIssueNo();
    return !last || this.history[0]?.issueNo !== last;
  }

  /** An issue that is over no longer tells which one was the last. */
  private lastIssueNo(): string | undefined {
    return (msLeft(this.currentIssue) > 0 && String(this.currentIssue?.lastIssueNo ?? '')) || undefined;
  }

  private takeIssue(lotteryId: number, issue: IssueInfo) {
    if (lotteryId === this.lotteryId) this.currentIssue = issue;
  }

  private takeDraws(lotteryId: number, draws: DrawRow[]) {
    if (lotteryId !== this.lotteryId) return;
    const rows = [...this.history, ...draws.map((draw) => ({ lotteryId, ...draw, ...historyRow(draw) }))];
    const byIssue = new Map(rows.map((row) => [row.issueNo, row]));
    this.history = [...byIssue.values()].sort(newestFirst).slice(0, this.requestNums);
  }
}

/** Issue numbers rise, and some are too long for a number. */
const newestFirst = ({ issueNo: one }: DrawRow, { issueNo: other }: DrawRow) =>
  other.length - one.length || (other > one ? 1 : -1);

export const commonRecord = new CommonRecordStore();
