import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { outcomeOf } from '@/app/lib/outcome';
import type { Sport } from '@/app/lib/records';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { couponChoice } from '@/promotions/couponChoiceStore';
import { result } from '@/results/resultStore';
import { tabsOf } from '@/sports/playTypeTabs';
import { Countdown } from '@/sports/shared/countdown';
import { type PlayTypeMenu, sports } from '@/sports/shared/sportsStore';
import { MatchList } from '../list/matchList';
import { type EventType, IN_PLAY } from '../records';
import { FIRST_STAKE } from '../slip/slip';
import { sportBet } from '../slip/sportBetStore';

interface PlayTypeTab {
  title: string;
  /** The name of its template. */
  template: string;
  list: MatchList;
}

type Progress = 'loading' | 'success' | 'failed';

/** A visit to one sport, from the opening of its screen to its end. */
export class SportVisit {
  state: Progress = 'loading';
  selectedNavTile: EventType = { typeEngName: 'today', typeName: '今日赛事' };
  eventTypes: EventType[] = [];
  eventTypesState: Progress = 'loading';
  routes: PlayTypeTab[] = [];
  readonly countdown = new Countdown(
    () => (this.selectedNavTile.typeEngName === IN_PLAY ? 30 : 180),
    () => sports.changeTimestamp(Date.now()),
  );

  private menu: PlayTypeMenu = {};
  private isOver = false;

  constructor(public sport: Sport) {
    makeAutoObservable<this, 'menu' | 'isOver'>(
      this,
      { sport: observableRef, routes: observableRef, eventTypes: observableRef, menu: false, isOver: false },
      { autoBind: true },
    );
  }

  /** Nothing of the visit before is left, whatever fails afterwards. */
  open() {
    this.isOver = false;
    this.goToTab(0);
    this.goToMatches();
    void this.fetchEventsTypes();
    void this.load();
    void sports.fetchTeamIcon();
    void couponChoice.getCouponList('sport', Number(FIRST_STAKE), this.sport.id);
  }

  close() {
    this.isOver = true;
    this.countdown.pauseRefresh();
    chosenCoupon.clear();
  }

  /** The sport's menu, and its name where the visit began without one. */
  async load(): Promise<void> {
    this.state = 'loading';
    const { id } = this.sport;
    const named = () => result.sportList.find((one) => Number(one.id) === Number(id) && !one.platformId);
    const isNamed = this.sport.engName || named();
    const [menu, names] = await Promise.all([sports.getPlayType(id), isNamed ? undefined : result.getSportList()]);
    if (this.isOver) return;
    runInAction(() => {
      this.sport = { ...this.sport, engName: this.sport.engName || named()?.engName };
      this.state = menu.ok && names?.ok !== false ? 'success' : 'failed';
      if (menu.ok) this.menu = menu.data;
      sports.selectSportEngName(this.sport.engName);
      this.convertRoutes();
    });
  }

  async fetchEventsTypes(): Promise<void> {
    this.eventTypesState = 'loading';
    const body = { sportId: this.sport.id, ...channel };
    const reply = await outcomeOf(async () => asList(await post<EventType[]>('EVENTSTYPE', body)));
    runInAction(() => {
      this.eventTypesState = reply.ok ? 'success' : 'failed';
      if (reply.ok) this.eventTypes = reply.data.filter(({ typeEngName }) => typeEngName);
    });
  }

  /** Slip, stake and coupon belong to one tab of one event type. */
  goToTab(index: number) {
    sports.changeTabIndex(index);
    sportBet.clearBetInfo();
    sportBet.setBetAmount(FIRST_STAKE);
    chosenCoupon.clear();
  }

  chooseEventType(eventType: EventType) {
    const isAnother = eventType.typeEngName !== this.selectedNavTile.typeEngName;
    this.selectedNavTile = eventType;
    this.goToTab(0);
    this.goToMatches();
    if (isAnother) this.convertRoutes();
  }

  private goToMatches() {
    sports.changeMatches('');
    sportBet.setAutoOddsStatus(true);
  }

  /** New lists for the event type: prices of another one are quoted otherwise, and never stay to be tapped. */
  private convertRoutes() {
    const { id, engName = '' } = this.sport;
    const eventType = this.selectedNavTile.typeEngName;
    const menu = this.menu[eventType === IN_PLAY ? 'inPlayNow' : eventType];
    const before = this.routes;
    for (const { list } of before) list.close();
    this.routes = tabsOf(engName).flatMap(([playTypeGroup, template], index) => {
      const entry = this.state === 'success' ? menu?.[index] : undefined;
      const place = { sport: { id, engName }, eventType, playTypeGroup, index };
      const list = new MatchList(place, before[index]?.list.searchKeyword);
      return entry ? [{ title: entry.name ?? '', template, list }] : [];
    });
  }
}
