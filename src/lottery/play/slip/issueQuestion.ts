import { autorun } from 'mobx';
import type { BettingStore } from '@/lottery/engine/bettingStore';
import { openIssue } from '../shared/followIssue';
import { asksForNewIssue } from '../shared/issueChange';

/** Differs from every issue. */
const NONE_SHOWN = 'none';

/** Asks before a bet when its issue isn't the one that showed while the player filled his slip. */
export class IssueQuestion {
  private lastNo = '';

  constructor(private readonly betting: BettingStore) {}

  /** Remembers the first issue that shows over the filled slip, until it is empty. */
  follow = () =>
    autorun(() => {
      const shown = this.shownNo();
      this.lastNo = shown === undefined ? '' : this.lastNo || shown;
    });

  /** For the press that bets. An issue that turns up only after it has not been seen. */
  press() {
    this.lastNo ||= NONE_SHOWN;
  }

  /** After a bet: what is still on the slip was added since. */
  startAnew() {
    this.lastNo = this.shownNo() ?? '';
  }

  ask = async (): Promise<boolean> => {
    // While the question is open the issue may change again.
    while (this.lastNo && this.lastNo !== this.betting.meta.no) {
      const { no } = this.betting.meta;
      if (!(await asksForNewIssue(no))) return false;
      this.lastNo = no;
    }
    return true;
  };

  /** The issue over the slip; undefined when the slip is empty. */
  private shownNo(): string | undefined {
    const [first] = this.betting.list;
    return first && openIssue(this.betting, first.lotteryId);
  }
}
