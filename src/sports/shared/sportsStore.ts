import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { assets, makeAssetsProxyUri } from '@/app/net/assets';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { exchange } from '@/app/net/transport';

/** The tabs of a sport by event type. Only an entry's place says what its tab shows. */
export type PlayTypeMenu = Record<string, { engName?: string; name?: string }[] | undefined>;

/** Addresses of emblems by name, under a sport's name followed by "League" or "Team". */
type SportIconTable = Record<string, Record<string, unknown> | undefined>;

export type OrderType = 'time_asc' | 'match_desc';

/** What the screens of the sports sections have in common. */
class SportsStore {
  playType: PlayTypeMenu = {};
  tabIndex = 0;
  /** Goes out with the next request for a list. */
  orderType: OrderType = 'time_asc';
  /** Every new value makes the lists load again. */
  timestamp = Date.now();
  /** The ids of the chosen leagues with "," between them; empty for all. */
  matchesAcitve = '';
  allIconObj: SportIconTable = {};
  /** The sport that was opened last. */
  selectedSportEngName = '';
  needCollepseAllMatch = false;

  private readonly menus = latest();

  constructor() {
    makeAutoObservable<this, 'menus'>(
      this,
      { playType: observableRef, allIconObj: observableRef, menus: false, makeIcon: false },
      { autoBind: true },
    );
  }

  /** The menu of the sport before it goes at once. A screen keeps its own: another one may ask for its sport's. */
  getPlayType(sportId: number, quiet = false): Promise<Outcome<PlayTypeMenu>> {
    const isLatest = this.menus.start();
    this.playType = {};
    return outcomeOf(async () => {
      const menu = (await post<PlayTypeMenu>('PLAYTYPE', { sportId, ...channel }, { quiet })) ?? {};
      runInAction(() => {
        if (isLatest()) this.playType = menu;
      });
      return menu;
    });
  }

  /** Nobody misses emblems enough to be told that they didn't come. */
  async fetchTeamIcon(): Promise<void> {
    const address = makeAssetsProxyUri(assets.cdnUrl, '/upload/sports/icon.json');
    const table = (await exchange({ method: 'GET', address }).catch(() => undefined))?.data;
    runInAction(() => {
      if (table && typeof table === 'object') this.allIconObj = table as SportIconTable;
    });
  }

  /** The address of an emblem; empty where there is none. */
  makeIcon(sport: string, name = '', kind: 'Team' | 'League' = 'Team'): string {
    const address = this.allIconObj[sport + kind]?.[name];
    return typeof address === 'string' ? address : '';
  }

  changeTabIndex(index: number) {
    this.tabIndex = index;
  }

  changeOrderType(orderType: OrderType) {
    this.orderType = orderType;
  }

  changeMatches(ids: string) {
    this.matchesAcitve = ids;
  }

  changeTimestamp(timestamp: number) {
    this.timestamp = timestamp;
  }

  selectSportEngName(engName = '') {
    this.selectedSportEngName = engName;
  }

  collepseAllMatch(isCollapsed: boolean) {
    this.needCollepseAllMatch = isCollapsed;
  }
}

export const sports = new SportsStore();
