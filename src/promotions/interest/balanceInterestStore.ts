import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asRecord } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { Figure } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig, KEYS } from '@/app/net/cachePolicies';
import { serverToday } from '@/app/net/clock';
import { post } from '@/app/net/httpClient';
import { CacheStorage } from '@/app/net/requestCache';

interface InterestInfo {
  /** Yesterday's income, what can be withdrawn, and all income so far. */
  lastBalance?: Figure;
  accountBalance?: Figure;
  totalBalance?: Figure;
  /** The base rate and the preferential one, in percent a day. */
  levelBasePercent?: Figure;
  levelPercent?: Figure;
  /** Below this turnover a day earns the base rate alone, up to `levelBaseAmountLimit`. */
  levelTraffic?: Figure;
  levelBaseAmountLimit?: Figure;
}

const NOTHING_YET = { lastBalance: 0, totalBalance: 0, levelBasePercent: 0, levelPercent: 0, accountBalance: 0 };

const cache = new CacheStorage();

/** What the user's balance earns by lying there. */
class BalanceInterestStore {
  info: InterestInfo = NOTHING_YET;
  interestVisible = false;
  /** The estimates are those of this balance. */
  readonly baseBalance = 10_000;

  /** The day on which `info` was asked for: on the next one its yesterday is another. */
  private day = '';
  private readonly loads = latest();
  private readonly choices = latest();

  constructor() {
    makeAutoObservable<this, 'day' | 'loads' | 'choices'>(
      this,
      { info: observableRef, day: false, loads: false, choices: false },
      { autoBind: true },
    );
    userBound(() => this.setInfo(NOTHING_YET));
  }

  get hasInfo(): boolean {
    return this.info !== NOTHING_YET;
  }

  get yearInterest(): number {
    return this.incomeOver(365);
  }

  get monthInterest(): number {
    return this.incomeOver(30);
  }

  getInfo(): Promise<Outcome> {
    const isLatest = this.loads.start();
    const day = serverToday();
    if (this.day !== day) this.setInfo(NOTHING_YET);
    return outcomeOf(async () => {
      const info = asRecord(await post<InterestInfo>('GETINTERESTINFO'));
      if (isLatest()) this.setInfo(info, day);
    });
  }

  /** The choice to show the sums lapses ten minutes after it was made. */
  async checkVisibility(): Promise<void> {
    const isLatest = this.choices.start();
    const shows = await cache.get<boolean>(KEYS.INTEREST_VISIBILITY, cacheConfig.INTEREST_BALANCE_VISIBILITY);
    runInAction(() => {
      if (isLatest()) this.interestVisible = shows === true;
    });
  }

  updateBalanceVisibility(shows: boolean) {
    this.choices.drop();
    cache.set(KEYS.INTEREST_VISIBILITY, shows, cacheConfig.INTEREST_BALANCE_VISIBILITY);
    this.interestVisible = shows;
  }

  /** An estimate, never paid. Binary figures may cut it a cent short: 0.03 % and 0.01 % make 1459.99 a year. */
  private incomeOver(days: number) {
    const share = (percent?: Figure) => (Number(percent) || 0) / 100;
    const income = this.baseBalance * (share(this.info.levelBasePercent) + share(this.info.levelPercent)) * days;
    return Math.floor(100 * income) / 100;
  }

  private setInfo(info: InterestInfo, day = '') {
    this.info = info;
    this.day = day;
  }
}

export const balanceInterest = new BalanceInterestStore();
