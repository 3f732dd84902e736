import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';

/** A sport that the site offers, or an external platform's game among them. */
export interface SportType {
  id: number;
  name: string;
  icon?: string;
  engName?: string;
  /** 1 when open. */
  status: number;
  eventTypes?: { typeName: string; eventNum: number }[];
  /** Only an external game has one. */
  platformId?: number;
  isVertical?: number;
}

export class ResultStore {
  sportList: SportType[] = [];

  constructor() {
    makeAutoObservable(this, { sportList: observableRef }, { autoBind: true });
  }

  getSportList(): Promise<Outcome> {
    return outcomeOf(async () => {
      const sports = await post<SportType[]>('GETSPORTLIST', undefined, cacheConfig.GET_SPORT_GAME_LIST);
      runInAction(() => {
        this.sportList = sports;
      });
    });
  }
}

export const result = new ResultStore();
