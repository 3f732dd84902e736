import { makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import { PagedList, wholeList } from '@/app/lib/pagedList';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import type { EventsReply } from '../fetchStore';
import type { SportLeague } from '../odds/records';

/** A league or a team. */
export interface SearchItem {
  name: string;
  playTypeGroup?: string;
}

const named = (items: SearchItem[] | undefined) => asList(items).filter(({ name }) => name);

/** The search for names within one sport, and what is offered before anything is typed. */
export class LeagueSearch {
  /** As it is typed. */
  keyWord = '';

  readonly recommendLists = wholeList(async () => {
    const lists = await post<Record<'history' | 'hot', SearchItem[]>>('GETVORSELSPORTSEARCHLEAGUE', {
      type: this.type,
    });
    const groups = [
      { title: '历史搜寻', items: named(lists?.history) },
      { title: '热门联赛', items: named(lists?.hot) },
    ];
    return groups.filter(({ items }) => items.length > 0);
  });

  readonly searchResult = new PagedList<SearchItem, string>(async (keyword) => {
    const reply = await post<{ list?: SearchItem[] }>('GETVORSELSEARCHKEYWORD', { keyword, type: this.type });
    return { rows: named(reply?.list), isLast: true };
  });

  constructor(private readonly type: string) {
    makeAutoObservable(this, { recommendLists: false, searchResult: false }, { autoBind: true });
  }

  searchKeyWordData(text: string) {
    this.keyWord = text.trimStart();
    if (this.keyWord) void this.searchResult.open(this.keyWord, { keepRows: true });
    else this.searchResult.clear();
  }
}

interface MatchSearch {
  sportType: string;
  eventType: string;
  playTypeGroup: string;
  teamName: string;
}

/** The matches of a league or a team, each with the name of its league. */
export const foundMatches = (search: MatchSearch) =>
  wholeList(async () => {
    const reply = await post<EventsReply<SportLeague[]>>('EVENTSLIST', { ...search, page: 1, ...channel });
    return asList(reply?.result).flatMap(({ matchName, schedules = [] }) =>
      schedules.map(({ games: _games, ...match }) => ({ ...match, matchName })),
    );
  });
