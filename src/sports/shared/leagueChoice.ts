import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';

export interface LeagueOption {
  id: number;
  name?: string;
  eventNum?: number;
}

/** The list whose leagues are chosen from. */
export interface LeagueQuery {
  eventType: string;
  playTypeGroup: string;
  sportType: string;
}

export type LeagueGroup = 'all' | 'hot' | 'other';

/** The leagues of a list, and those of them that are ticked. */
export class LeagueChoice {
  state: 'loading' | 'success' | 'failed' = 'loading';
  hot: LeagueOption[] = [];
  others: LeagueOption[] = [];
  /** May hold leagues that were chosen for another list. */
  activeId: number[];

  constructor(
    private readonly query: LeagueQuery,
    /** The ids chosen so far with "," between them; empty for all. */
    private readonly chosen: string,
  ) {
    this.activeId = chosen ? chosen.split(',').map(Number) : [];
    makeAutoObservable<this, 'query'>(
      this,
      { query: false, hot: observableRef, others: observableRef, idsOf: false, isGroup: false },
      { autoBind: true },
    );
  }

  /** The choice, written as `chosen` is. */
  get matches(): string {
    return this.isGroup('all') ? '' : this.activeId.join(',');
  }

  async fetchData(): Promise<void> {
    this.state = 'loading';
    const reply = await outcomeOf(async () => {
      const body = { ...this.query, ...channel };
      const lists = await post<Record<'hot' | 'others', LeagueOption[]>>('LEAGUEMATCHES', body, { numbers: ['id'] });
      const known = (leagues?: LeagueOption[]) => asList(leagues).filter(({ id }) => id !== undefined);
      return { hot: known(lists?.hot), others: known(lists?.others) };
    });
    runInAction(() => {
      this.state = reply.ok ? 'success' : 'failed';
      if (!reply.ok) return;
      this.hot = reply.data.hot;
      this.others = reply.data.others;
      if (!this.chosen) this.activeId = this.idsOf('all');
    });
  }

  idsOf(group: LeagueGroup): number[] {
    const leagues = [...(group === 'other' ? [] : this.hot), ...(group === 'hot' ? [] : this.others)];
    return [...new Set(leagues.map(({ id }) => id))];
  }

  /** Exactly the leagues of this group are ticked. */
  isGroup(group: LeagueGroup): boolean {
    const ids = this.idsOf(group);
    return ids.length > 0 && ids.length === this.activeId.length && ids.every((id) => this.activeId.includes(id));
  }

  selectCheckbox(group: LeagueGroup, isTicked: boolean) {
    this.activeId = isTicked ? this.idsOf(group) : [];
  }

  togglerSelectItem(id: number, isTicked: boolean) {
    this.activeId = [...this.activeId.filter((other) => other !== id), ...(isTicked ? [id] : [])];
  }
}
