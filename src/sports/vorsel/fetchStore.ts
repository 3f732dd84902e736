import { makeAutoObservable, observableRef, observableStruct, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import type { Sport } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { ALL_DAYS, type DateChoice, dateChoices } from './list/dateChoices';
import type { EventType, LeagueLimits, MatchQuery, SportLeague, UserLimits } from './odds/records';
import { MATCH_PLAY_TYPES } from './odds/vocabulary';

const SPORTS = ['football', 'basketball'];
const ORDERS = { ta: 'time_asc', td: 'time_desc', ma: 'match_asc', md: 'match_desc' } as const;

export interface EventsReply<Result> {
  result?: Result;
  totalPage?: number;
}

export type ListQuery = VorselFetchStore['queryEventsListParam'];

/** What the section lists: sport, event type, day, order and leagues, and the limits of stakes that go with them. */
class VorselFetchStore {
  updatedSportType: Sport | undefined = undefined;
  updatedEventType: EventType | undefined = undefined;
  updatedDate: DateChoice = ALL_DAYS;
  updatedOrder: string = ORDERS.ta;
  /** The ids of the chosen leagues with "," between them; empty for all. */
  matchesAcitveStr = '';
  /** The sport that the section was opened with; none while it is closed. */
  navigateParam: Sport | undefined = undefined;
  sportObjWithSportId: Sport[] = [];
  leagueLimitArray: LeagueLimits = {};
  userBettingLimitArray: UserLimits = {};

  private previousQuery = '';
  private clearSlip: () => void = () => undefined;
  private readonly leagueLimits = latest();
  private readonly userLimits = latest();

  constructor() {
    makeAutoObservable<this, 'previousQuery' | 'clearSlip' | 'leagueLimits' | 'userLimits'>(
      this,
      {
        updatedSportType: observableRef,
        updatedEventType: observableRef,
        updatedDate: observableRef,
        navigateParam: observableRef,
        sportObjWithSportId: observableRef,
        // They come with every list, and seldom differ: the same ones convert no prices anew.
        leagueLimitArray: observableStruct,
        userBettingLimitArray: observableStruct,
        previousQuery: false,
        clearSlip: false,
        leagueLimits: false,
        userLimits: false,
      },
      { autoBind: true },
    );
    userBound(this.forgetUserLimits);
  }

  get eventType(): string {
    return this.updatedEventType?.typeEngName ?? '';
  }

  get sportType(): string {
    return this.updatedSportType?.engName ?? '';
  }

  /** What is on today has no days to choose from. */
  get hasDays(): boolean {
    return this.eventType !== 'inPlayNow' && this.eventType !== 'today';
  }

  get queryEventsListParam() {
    const { date = '', dateEnd = '' } = this.hasDays ? this.updatedDate : ALL_DAYS;
    const { eventType, sportType, updatedOrder: order, matchesAcitveStr: matches } = this;
    return { eventType, sportType, playTypeGroup: MATCH_PLAY_TYPES, order, date, dateEnd, matches };
  }

  /** What opens a match of the present list. */
  matchQuery(scheduleId: number): MatchQuery {
    const { eventType, sportType } = this;
    const sportId = this.updatedSportType?.id ?? 0;
    return { eventType, sportType, sportId, scheduleId, playTypeGroup: MATCH_PLAY_TYPES };
  }

  insertSportIdToVorselSportStore(sports: Sport[]) {
    this.sportObjWithSportId = sports;
  }

  /** `clearSlip` runs whenever another list is asked for. */
  setNavigateParam(sport: Sport, clearSlip: () => void) {
    this.navigateParam = sport;
    this.clearSlip = clearSlip;
    this.updateParamSportType(sport);
    this.renewDay();
  }

  /** A chosen day may have come by now: it is no longer on offer, and has no matches left. Days without a name stay. */
  renewDay() {
    const { name } = this.updatedDate;
    if (name) this.updatedDate = dateChoices().find((choice) => choice.name === name) ?? ALL_DAYS;
  }

  clearAllQueryParam() {
    this.updatedEventType = this.updatedSportType = this.navigateParam = undefined;
    this.matchesAcitveStr = '';
  }

  changeMatches(ids: string) {
    this.matchesAcitveStr = ids;
  }

  /** Leagues and coupon were chosen for the sport before. A sport without a known id can't be chosen. */
  updateParamSportType({ engName }: Pick<Sport, 'engName'>) {
    const sport = [...this.sportObjWithSportId, this.navigateParam].find((one) => one?.engName === engName);
    if (!sport || !engName || engName === this.sportType) return;
    this.updatedSportType = { id: sport.id, engName, name: sport.name };
    this.matchesAcitveStr = '';
    chosenCoupon.clear();
  }

  updateParamEventType(eventType: EventType) {
    const data = eventType.data.filter(({ engName }) => SPORTS.includes(engName));
    this.updatedEventType = { ...eventType, data };
    this.renewDay();
    if (data[0] && !data.some(({ engName }) => engName === this.sportType)) this.updateParamSportType(data[0]);
  }

  updateParamDate(choice: DateChoice) {
    this.updatedDate = choice;
  }

  updateParamOrder(code: keyof typeof ORDERS) {
    this.updatedOrder = ORDERS[code];
  }

  /** A page of matches, with fresh limits. What was picked from another list leaves the slip first. */
  fetchEventList(query: ListQuery, pages: { pageAll: number; page: number }, quiet = false) {
    const written = JSON.stringify(query);
    if (written !== this.previousQuery) this.clearSlip();
    this.previousQuery = written;
    return this.fetchEvents<SportLeague[]>({ ...pages, ...query }, quiet);
  }

  async fetchEvents<Result>(body: object, quiet: boolean): Promise<EventsReply<Result>> {
    const reply = await post<EventsReply<Result>>('EVENTSLIST', { ...body, ...channel }, { quiet });
    await Promise.all([this.fetchLeagueLimit(quiet), this.fetchUserBettingLimit(quiet)]);
    return reply ?? {};
  }

  /** After a failure the limits before it stay: the server has the last word on a stake anyway. */
  async fetchLeagueLimit(quiet = false): Promise<void> {
    const sportId = this.updatedSportType?.id;
    if (sportId === undefined) return;
    const isLatest = this.leagueLimits.start();
    const reply = await outcomeOf(() => post<LeagueLimits>('LEAGUELIMIT', { sportId }, { quiet }));
    runInAction(() => {
      if (reply.ok && isLatest()) this.leagueLimitArray = reply.data ?? {};
    });
  }

  /** A visitor has none, and asking for them would send him to the login. */
  async fetchUserBettingLimit(quiet = false): Promise<void> {
    const body = { sportId: this.updatedSportType?.id, eventType: this.eventType };
    if (!auth.isLogin || body.sportId === undefined || !body.eventType) return;
    const isLatest = this.userLimits.start();
    const reply = await outcomeOf(() => post<UserLimits>('BETTINGLIMIT', body, { quiet }));
    runInAction(() => {
      if (reply.ok && isLatest()) this.userBettingLimitArray = reply.data ?? {};
    });
  }

  private forgetUserLimits() {
    this.userBettingLimitArray = {};
  }
}

export const vorselFetch = new VorselFetchStore();
