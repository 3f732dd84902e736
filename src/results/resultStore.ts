import { makeAutoObservable } from 'mobx';
import type { Outcome } from '@/app/lib/outcome';
import { wholeList } from '@/app/lib/pagedList';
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

class ResultStore {
  readonly sports = wholeList<SportType>(() => post('GETSPORTLIST', undefined, cacheConfig.GET_SPORT_GAME_LIST));

  constructor() {
    makeAutoObservable(this, { sports: false }, { autoBind: true });
  }

  get sportList(): SportType[] {
    return this.sports.rows;
  }

  getSportList(): Promise<Outcome> {
    return this.sports.refresh();
  }
}

export const result = new ResultStore();
