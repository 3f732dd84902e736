import { makeAutoObservable, observable, observableRef, reaction, when } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import { type Page, PagedList } from '@/app/lib/pagedList';
import type { Figure, Sport } from '@/app/lib/records';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { auth } from '@/app/session/auth';
import { type Closed, closedOf } from '@/sports/shared/closedPeriod';
import { LeagueFolds } from '@/sports/shared/leagueFolds';
import { sports } from '@/sports/shared/sportsStore';
import { showToastLater } from '@/ui/dialogs/toast';
import type { SportLeague, SportSchedule, SportSlipEntry } from '../records';
import { MARKET_CHANGED } from '../slip/placeBet';
import { sportBet } from '../slip/sportBetStore';
import { gameIdsOf, listRows } from './listRows';

/** Which list it is. None of this changes: another event type has other lists. */
interface ListPlace {
  sport: Required<Pick<Sport, 'id' | 'engName'>>;
  eventType: string;
  playTypeGroup: string;
  /** The place of its tab. */
  index: number;
}

/** What the player has opened or switched in a match's row. */
interface RowChoices {
  half?: boolean;
  isShowAll?: boolean;
  gameId?: Figure;
}

/** The matches of one tab, with their prices. */
export class MatchList {
  readonly leagues = new PagedList<SportLeague>((_, page, _count, fromFirst) => this.fetchData(page, fromFirst), {
    plainRows: true,
  });
  readonly folds = new LeagueFolds();
  closed: Closed | undefined = undefined;

  private readonly choices = observable.map<string, RowChoices>(undefined, { deep: false });
  private readonly requests = latest();
  /** Further pages are cut from the same order as those before them. */
  private order = sports.orderType;
  private watchers: (() => void)[] = [];
  private reloaded: Promise<unknown> | undefined;

  constructor(
    readonly place: ListPlace,
    public searchKeyword = '',
  ) {
    makeAutoObservable<this, 'choices' | 'requests' | 'order' | 'watchers' | 'reloaded'>(
      this,
      {
        place: false,
        closed: observableRef,
        choices: false,
        requests: false,
        order: false,
        watchers: false,
        reloaded: false,
        choicesOf: false,
      },
      { autoBind: true },
    );
  }

  get rows() {
    return listRows(this.leagues.rows, (leagueId) => this.folds.isOpen(leagueId));
  }

  /** Loads the first page, and from now on follows the refresh signal and the choice of leagues. */
  open() {
    this.watchers = [
      this.folds.follow(),
      reaction(() => sports.timestamp, this.reload),
      reaction(() => sports.matchesAcitve, this.startAnew),
    ];
    this.startAnew();
  }

  close() {
    for (const stop of this.watchers.splice(0)) stop();
    this.requests.drop();
    this.leagues.clear();
  }

  /** The end of its rows is near. On a tab that isn't on show that counts once it is. */
  reachEnd() {
    this.watchers.push(when(() => sports.tabIndex === this.place.index, this.leagues.loadMore));
  }

  /** Pulled down: all lists load again. Settles when this one has. */
  async onRefresh() {
    sports.changeTimestamp(Date.now());
    // The watchers run when this action has ended.
    await Promise.resolve();
    await this.reloaded;
  }

  search(teamName: string) {
    this.searchKeyword = teamName.trim();
    this.startAnew();
  }

  onTouchOdds(entry: SportSlipEntry) {
    sportBet.onSelectedBet(entry, this.place.eventType);
    void auth.refreshBalance();
  }

  choicesOf({ scheduleId }: SportSchedule): RowChoices {
    return this.choices.get(String(scheduleId)) ?? {};
  }

  choose(schedule: SportSchedule, choices: RowChoices) {
    this.choices.set(String(schedule.scheduleId), { ...this.choicesOf(schedule), ...choices });
  }

  private startAnew() {
    void this.leagues.open();
  }

  private reload() {
    this.reloaded = this.leagues.reload();
  }

  private async fetchData(page: number, fromFirst: boolean): Promise<Page<SportLeague>> {
    const isLatest = this.requests.start();
    const { playTypeGroup, eventType, sport } = this.place;
    const order = fromFirst || page === 1 ? sports.orderType : this.order;
    const reply = await outcomeOf(() =>
      post<{ result?: SportLeague[]; totalPage?: Figure }>('EVENTSLIST', {
        playTypeGroup,
        eventType,
        sportType: sport.engName,
        order,
        pageAll: fromFirst ? page : 0,
        matches: sports.matchesAcitve,
        teamName: this.searchKeyword,
        page,
        ...channel,
      }),
    );
    const closed = reply.ok ? undefined : closedOf(reply.error);
    if (!reply.ok && !closed) throw reply.error;

    const { result, totalPage } = (reply.ok && reply.data) || {};
    const rows = asList(result);
    if (isLatest()) {
      this.order = order;
      this.setClosed(closed);
      this.checkSlip(fromFirst || page === 1 ? rows : [...this.leagues.rows, ...rows], fromFirst);
    }
    return { rows, isLast: !(page < Number(totalPage)) };
  }

  private setClosed(closed: Closed | undefined) {
    this.closed = closed;
    if (closed) this.leagues.change(() => []);
  }

  /** The slip holds picks of the tab that shows, and only while that lists all of them. */
  private checkSlip(leagues: SportLeague[], isReload: boolean) {
    if (sports.tabIndex !== this.place.index || sportBet.isEmpty) return;
    const listed = gameIdsOf(leagues);
    if (sportBet.betInfo.every(({ gameId }) => listed.has(String(gameId)))) return;
    sportBet.clearBetInfo();
    if (isReload) showToastLater(MARKET_CHANGED);
  }
}
