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
interface LeagueQuery {
  eventType: string;
  playTypeGroup: string;
  sportType: string;
}

type LeagueGroup = 'all' | 'hot' | 'other';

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
    /** A group counts as ticked when all its leagues are, whatever else is; two ticked groups make all. */
    private readonly groupsAddUp = false,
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
      const lists = await post<Record<'hot' | 'others', LeagueOption[]>>('LEAGUEMATCHES', body);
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

  /** The group's box is ticked: unless groups add up, when exactly its leagues are. */
  isGroup(group: LeagueGroup): boolean {
    const ids = this.idsOf(group);
    const isAlone = this.groupsAddUp || ids.length === this.activeId.length;
    return ids.length > 0 && isAlone && ids.every((id) => this.activeId.includes(id));
  }

  selectCheckbox(group: LeagueGroup, isTicked: boolean) {
    const other = group === 'hot' ? 'other' : 'hot';
    const kept = this.groupsAddUp && group !== 'all' && this.isGroup(other) ? this.idsOf(other) : [];
    this.activeId = [...new Set([...kept, ...(isTicked ? this.idsOf(group) : [])])];
  }

  togglerSelectItem(id: number, isTicked: boolean) {
    this.activeId = [...this.activeId.filter((other) => other !== id), ...(isTicked ? [id] : [])];
  }
}
