import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { outcomeOf } from '@/app/lib/outcome';
import type { Figure, Sport } from '@/app/lib/records';
import { post } from '@/app/net/httpClient';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { couponChoice } from '@/promotions/couponChoiceStore';
import { sports } from '@/sports/shared/sportsStore';
import { vorselFetch } from '../fetchStore';
import type { EventType } from '../odds/records';
import { eventConfigs } from '../odds/vocabulary';
import { vorselBet } from '../slip/betStore';
import type { DateChoice } from './dateChoices';
import { MatchList } from './matchList';
import { OutrightList } from './outrightList';

/** By event type: the matches of each sport, and of `all`. */
type MatchCounts = Record<string, Record<string, Figure>>;

const mapData = (sportList: Sport[], counts: MatchCounts): EventType[] =>
  Object.entries(counts).map(([typeEngName, { all, ...bySport }]) => ({
    typeEngName,
    typeName: eventConfigs[typeEngName],
    all,
    data: Object.entries(bySport).map(([engName, eventNum]) => ({
      engName,
      eventNum,
      name: sportList.find((sport) => sport.engName === engName)?.name ?? '全部',
    })),
  }));

/** One visit to the section: its tabs, and the list of the chosen one. */
export class AllLeagueVisit {
  matchCount: EventType[] = [];
  tabsState: 'loading' | 'failed' | 'empty' = 'loading';
  /** Every event type begins with a new one. */
  list: MatchList | OutrightList | undefined = undefined;

  private isAskingForTabs = false;
  private isOver = false;

  constructor() {
    makeAutoObservable<this, 'isAskingForTabs' | 'isOver'>(
      this,
      { matchCount: observableRef, list: observableRef, isAskingForTabs: false, isOver: false },
      { autoBind: true },
    );
  }

  /** At the opening, and when an old order brings a sport to the open screen. */
  show(sport: Sport) {
    this.isOver = false;
    vorselFetch.setNavigateParam(sport, vorselBet.clearParlayBetting);
    void couponChoice.getCouponList('sport', 50, sport.id);
    if (!this.list) {
      void sports.fetchTeamIcon();
      void sports.getPlayType(sport.id);
      return void this.loadTabs();
    }
    const tabs = this.matchCount.filter(({ data }) => data.some(({ engName }) => engName === sport.engName));
    const isChosen = ({ typeEngName }: EventType) => typeEngName === vorselFetch.eventType;
    const tab = tabs.find(isChosen) ?? tabs[0] ?? this.matchCount.find(isChosen);
    if (tab) this.tabOnPress(tab);
  }

  /** The slip stays; the coupon would go with the next lottery bet. */
  close() {
    this.isOver = true;
    this.list?.pages.close();
    vorselFetch.clearAllQueryParam();
    chosenCoupon.clear();
  }

  async loadTabs(quiet = false): Promise<void> {
    if (this.isAskingForTabs) return;
    this.isAskingForTabs = true;
    if (!quiet) this.tabsState = 'loading';
    const reply = await outcomeOf(async () => {
      const counts = await post<MatchCounts>('MATCHCOUNT', { type: 'all' }, { quiet });
      const sportList = asList(await post<Sport[]>('GET_SPORT_LIST', undefined, { quiet }));
      return { sportList, tabs: mapData(sportList, counts ?? {}) };
    });
    runInAction(() => {
      this.isAskingForTabs = false;
      this.tabsState = reply.ok ? 'empty' : 'failed';
      if (!reply.ok || this.isOver) return;
      vorselFetch.insertSportIdToVorselSportStore(reply.data.sportList);
      this.matchCount = reply.data.tabs;
      if (this.matchCount[0]) this.tabOnPress(this.matchCount[0]);
    });
  }

  tabOnPress(tab: EventType) {
    chosenCoupon.clear();
    if (!this.list || tab.typeEngName !== vorselFetch.eventType) {
      this.list?.pages.close();
      this.list = tab.typeEngName === 'outright' ? new OutrightList() : new MatchList();
    }
    vorselFetch.updateParamEventType(tab);
    this.updateOriginalData();
  }

  chooseSport(engName: string) {
    vorselFetch.updateParamSportType({ engName });
    void this.list?.open();
  }

  chooseDate(choice: DateChoice) {
    vorselFetch.updateParamDate(choice);
    void this.list?.open();
  }

  sortBy(code: 'ma' | 'ta') {
    vorselFetch.updateParamOrder(code);
    this.updateOriginalData();
  }

  /** For the countdown, and whenever the screen is back on top: another screen may have changed the query. */
  renew(isAsked = false): Promise<void> {
    if (!this.list) return this.loadTabs(!isAsked);
    this.askPlayTypes(true);
    vorselFetch.renewDay();
    return this.list.isOutdated ? this.list.open() : this.list.pages.renew(isAsked);
  }

  private updateOriginalData() {
    this.askPlayTypes(false);
    void this.list?.open();
  }

  private askPlayTypes(quiet: boolean) {
    const sportId = vorselFetch.updatedSportType?.id;
    if (sportId !== undefined) void sports.getPlayType(sportId, quiet);
  }
}
