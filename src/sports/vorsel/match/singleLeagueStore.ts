import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asRecord } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import { vorselFetch } from '../fetchStore';
import { byGameId, marketsOf, matchDetailConverstion } from '../odds/converters';
import { dayAndTime } from '../odds/oddsNames';
import type { BettingInfo, MatchQuery, MatchRecord } from '../odds/records';
import { MAIN_ODDS_TYPES, oddsHp12OuKey, oddsKeysByType } from '../odds/vocabulary';
import { vorselBet } from '../slip/betStore';
import { type LoadFailure, loadFailureOf } from '../widgets/loadFailure';

/** The games of a match that share odds type and stage: one for each line. */
export interface OddsCard {
  oddsType: string;
  stage: string;
  gameIds: string[];
}

const ALL_STAGES = 'all';

const distinct = (keys: string[]) => [...new Set(keys)];
/** What is chosen keeps its button while it isn't offered. */
const withChosen = (keys: string[], chosen: string) => (keys.length > 0 && chosen ? distinct([...keys, chosen]) : keys);
const pillOf = (oddsType: string) => (MAIN_ODDS_TYPES.includes(oddsType) ? oddsHp12OuKey : oddsType);

/** The one match whose screen is open, and which of its markets show. */
class SingleLeagueStore {
  navigateParam: MatchQuery | undefined = undefined;
  matchData: MatchRecord | undefined = undefined;
  failure: LoadFailure | undefined = undefined;
  selectedOddTypeKey = '';
  selectedStageKey = '';
  isFetching = false;

  /** The match whose markets pill and stage were chosen from. */
  private choiceOf: number | undefined = undefined;
  private readonly requests = latest();

  constructor() {
    makeAutoObservable<this, 'requests' | 'choiceOf'>(
      this,
      {
        navigateParam: observableRef,
        matchData: observableRef,
        failure: observableRef,
        requests: false,
        choiceOf: false,
      },
      { autoBind: true },
    );
  }

  /** Nothing can be said about the match yet. */
  get isLoading(): boolean {
    return !this.matchData && !this.failure;
  }

  /** Its prices by their `gameId`. */
  get matchDetailConverstionResult(): Map<string, BettingInfo> {
    const { navigateParam, matchData } = this;
    return byGameId(navigateParam && matchData ? matchDetailConverstion(vorselFetch, navigateParam, matchData) : []);
  }

  get filterTopData(): string[] {
    return withChosen(this.offeredPills, this.selectedOddTypeKey);
  }

  get filterBottomData(): string[] {
    return withChosen(this.offeredStages, this.selectedStageKey);
  }

  /** Of the chosen pill and stage: by odds type, then by stage. */
  get selectedOddList(): OddsCard[] {
    const stages = this.selectedStageKey === ALL_STAGES ? this.filterBottomData : [this.selectedStageKey];
    const shown = this.markets.filter(
      ({ oddsType, stage }) => pillOf(oddsType) === this.selectedOddTypeKey && stages.includes(stage),
    );
    return distinct(shown.map(({ oddsType }) => oddsType)).flatMap((oddsType) =>
      stages.flatMap((stage) => {
        const games = shown.filter((market) => market.oddsType === oddsType && market.stage === stage);
        const gameIds = distinct(games.map(({ record }) => String(record.gameId)));
        return gameIds.length > 0 ? { oddsType, stage, gameIds } : [];
      }),
    );
  }

  /** The clock of the match, or when it begins. */
  get timerInfoStr(): string {
    const { timer, beginTime } = this.matchData ?? {};
    return timer && timer !== ' - ' ? timer : dayAndTime(beginTime).join(' ');
  }

  /** Another match: the one before it goes at once, with its load. Pill and stage stay where the new one has them. */
  open(query: MatchQuery): Promise<void> {
    this.navigateParam = query;
    this.matchData = this.failure = undefined;
    return this.fetchMatchData(query, false);
  }

  /** For the countdown. Nothing shows that it is under way, and only who has asked for it hears of its failure. */
  async renew(isAsked = false): Promise<void> {
    if (this.navigateParam && (isAsked || !this.isFetching)) await this.fetchMatchData(this.navigateParam, !isAsked);
  }

  close() {
    this.requests.drop();
    this.navigateParam = this.matchData = this.failure = this.choiceOf = undefined;
    this.selectedOddTypeKey = this.selectedStageKey = '';
    this.isFetching = false;
  }

  setOddTypeKey(key: string) {
    this.selectedOddTypeKey = key;
  }

  setStageKey(key: string) {
    this.selectedStageKey = key;
  }

  /** A tap on a price. */
  pick(gameId: string) {
    const entry = this.matchDetailConverstionResult.get(gameId);
    if (entry && this.navigateParam) vorselBet.addBetting(entry, this.navigateParam);
  }

  /** Those that can be drawn and bet on. */
  private get markets() {
    const all = this.matchData ? marketsOf(this.matchData) : [];
    return all.filter(({ oddsType, record }) => oddsKeysByType[oddsType] && record.gameId !== undefined);
  }

  private get offeredPills(): string[] {
    return distinct(this.markets.map(({ oddsType }) => pillOf(oddsType)));
  }

  private get offeredStages(): string[] {
    return this.markets.length > 0 ? distinct([ALL_STAGES, ...this.markets.map(({ stage }) => stage)]) : [];
  }

  private async fetchMatchData(query: MatchQuery, quiet: boolean): Promise<void> {
    const isLatest = this.requests.start();
    this.isFetching = true;
    const reply = await outcomeOf(async () => asRecord(await post<MatchRecord>('MATCHDATA', { ...query }, { quiet })));
    if (!isLatest()) return;
    runInAction(() => {
      this.isFetching = false;
      this.failure = reply.ok ? undefined : loadFailureOf(reply.error);
      if (reply.ok) this.takeMatch({ ...reply.data, scheduleId: reply.data.scheduleId ?? query.scheduleId });
      else if (this.failure?.closed && this.matchData) this.matchData = { ...this.matchData, games: {} };
    });
  }

  private takeMatch(match: MatchRecord) {
    this.matchData = match;
    if (this.markets.length > 0) this.settleChoice();
    vorselBet.updateBettingInfo([...this.matchDetailConverstionResult.values()]);
  }

  /** A renewal never changes what is chosen: another price would come under the finger on the same button. */
  private settleChoice() {
    const scheduleId = this.navigateParam?.scheduleId;
    const stays = (chosen: string, offered: string[]) =>
      chosen !== '' && (scheduleId === this.choiceOf || offered.includes(chosen));
    if (!stays(this.selectedOddTypeKey, this.offeredPills)) this.selectedOddTypeKey = this.offeredPills[0] ?? '';
    if (!stays(this.selectedStageKey, this.offeredStages)) this.selectedStageKey = ALL_STAGES;
    this.choiceOf = scheduleId;
  }
}

export const singleLeague = new SingleLeagueStore();
