import { action, makeObservable, observable } from 'mobx';
import { userBound } from '@/app/lib/userBound';
import { PeriodChoice } from '../shared/periods';

export type Product = 'digital' | 'sports';

/** What the filter of the team's bets shows. The lists follow it only once it is confirmed. */
class AgentBetDetailViewStore extends PeriodChoice {
  type: Product = 'digital';

  constructor() {
    super();
    makeObservable(this, { type: observable, setType: action });
    userBound(() => {
      this.setDate(0);
      this.setType('digital');
    });
  }

  setType = (type: Product) => {
    this.type = type;
  };
}

export const AgentBetDetailView = new AgentBetDetailViewStore();
