import { makeAutoObservable } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';

/** The user's role outside any one hall. No screen asks for it; a room's role is that of `InteractiveMsg`. */
class InteractiveStore {
  hallRole: object = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    userBound(() => this.setRole({}));
  }

  getHallRole(): Promise<Outcome> {
    return outcomeOf(async () => this.setRole((await post<{ data?: { data?: object } }>('HALLROLE'))?.data?.data));
  }

  private setRole(role: object = {}) {
    this.hallRole = role;
  }
}

export const interactive = new InteractiveStore();
