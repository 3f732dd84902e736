import { autorun } from 'mobx';
import type { BettingStore } from '@/lottery/engine/bettingStore';
import { showConfirm } from '@/ui/dialogs/alerts';
import { openIssue } from '../shared/followIssue';

/** Asks before a bet when its issue isn't the one that showed while the player filled his slip. */
export class IssueQuestion {
  private lastNo = '';

  constructor(
    private readonly betting: BettingStore,
    private readonly lotteryId: number,
  ) {}

  /** Remembers the first issue that shows over the filled slip, until it is empty. */
  follow = () =>
    autorun(() => {
      const { length } = this.betting.list;
      this.lastNo = length ? this.lastNo || openIssue(this.betting, this.lotteryId) : '';
    });

  /** After a bet: what is still on the slip was added since. */
  startAnew() {
    this.lastNo = this.betting.list.length ? openIssue(this.betting, this.lotteryId) : '';
  }

  ask = async (): Promise<boolean> => {
    // While the question is open the issue may change again.
    while (this.lastNo && this.lastNo !== this.betting.meta.no) {
      const { no } = this.betting.meta;
      if (!(await showConfirm({ title: `期次已变化，当前是${no}期，是否继续投注？` }))) return false;
      this.lastNo = no;
    }
    return true;
  };
}
