import { makeAutoObservable, observableRef } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { Poll } from '@/app/lib/poll';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import type { DrawRow, IssueInfo } from '@/lottery/engine/drawTypes';
import { askCurrentIssue, getHistory } from '@/lottery/engine/issues';

const RETRY_EVERY = 4000;
/** An issue that closed longer ago than this, in seconds, is none to show. */
const GRACE = 6;

interface HallCarouselEntry {
  lotteryId: number | string;
  categoryId: number;
  lotteryIcon?: string;
}

/** A card: the open issue, and the last draw. */
export interface BannerLottery extends HallCarouselEntry, IssueInfo {
  winning: string[];
  /** The issue before the open one is still being drawn: the card shows the draw before that. */
  isDrawing?: boolean;
  isPrizeNumberFromHistory?: boolean;
  prizeNumber?: string;
  pnInfo?: DrawRow[];
}

type Base = HallCarouselEntry & Partial<BannerLottery>;

/** Below 0 once bets have closed. An entry has no times: every comparison with it is false. */
const secondsLeft = ({ endTime = Number.NaN, diff = 0 }: Partial<IssueInfo>) => endTime + diff - Date.now() / 1000;

/** The lotteries above a hall's messages. They keep themselves up to date until `close`. */
class LotteryBannerStore {
  /** The page that shows. */
  activeTimerNumber = 0;
  lotteryIds: HallCarouselEntry[] = [];
  lotteryInfos: BannerLottery[] = [];

  private readonly halls = latest();
  private readonly refreshes = new Map<string, Poll>();

  constructor() {
    makeAutoObservable<this, 'halls' | 'refreshes'>(
      this,
      { halls: false, refreshes: false, lotteryIds: observableRef, lotteryInfos: observableRef },
      { autoBind: true },
    );
  }

  get displayLotterys(): BannerLottery[] {
    return this.lotteryInfos.filter(({ lotteryId }) => lotteryId);
  }

  /** A lottery that fails is left out, until a sweep brings it. */
  queryLotteryIds(hallId: number): Promise<Outcome> {
    const isLatest = this.halls.start();
    return outcomeOf(async () => {
      const policy = cacheConfig.GET_HALL_CAROUSEL;
      const entries = asList(await post<HallCarouselEntry[]>('GETINTERACTIVECAROUSEL', { hallId }, policy));
      if (!isLatest()) return;
      this.setLotteryIds(entries.filter(({ lotteryId }) => lotteryId));
      const records = await this.queryLotteryInfos(this.lotteryIds);
      if (!isLatest()) return;
      this.setLotteryInfos(records);
      for (const record of records.filter(({ isDrawing }) => isDrawing)) this.refresh(record);
    });
  }

  async queryLotteryInfos(entries: HallCarouselEntry[]): Promise<BannerLottery[]> {
    const results = await Promise.all(entries.map((entry) => this.queryCurrentIssue(entry)));
    return results.flatMap((result) => (result.ok ? result.data : []));
  }

  /** A refresh is quiet, and waits for the draw: its card would show the one before for a whole issue. */
  queryCurrentIssue(base: Base, isRefresh = false): Promise<Outcome<BannerLottery>> {
    return outcomeOf(async () => {
      const reply = await askCurrentIssue(base.lotteryId, isRefresh);
      if (!this.isValidLotteryId(reply)) throw new Error('wrong format');
      if (this.isDuplicate(reply)) throw new Error('duplicate');
      if (this.isTimeout(reply)) throw new Error('timeout');
      const { lastPrizeNumber } = reply;
      if (lastPrizeNumber === undefined || (isRefresh && !lastPrizeNumber)) throw new Error('not drawn');
      const pnInfo = await getHistory(base.lotteryId, undefined, isRefresh);
      const [newest] = pnInfo;
      const prizeNumber = String(newest?.prizeNumber ?? lastPrizeNumber);
      const isDrawing = !lastPrizeNumber;
      const record = { ...base, ...reply, isDrawing, winning: prizeNumber.split(',').filter(Boolean) };
      if (!newest?.prizeNumber) return record;
      const drawn = { lastIssueNo: newest.issueNo, lastPrizeNumber: prizeNumber, prizeNumber, pnInfo };
      return { ...record, ...drawn, isPrizeNumberFromHistory: true };
    });
  }

  /** Once its bets have closed. Every turn of the pages calls it, too. */
  retryCurrentInfo(base: Base, attempts?: number) {
    if (secondsLeft(base) > 1) return;
    this.refresh(base, attempts);
  }

  /** Asks until there is a new issue, or the missing draw, or no attempt is left. */
  private refresh(base: Base, attempts = 10) {
    if (this.isLotteryQuerrying(base)) return;
    let left = attempts;
    const attempt = async (poll: Poll) => {
      const result = await this.queryCurrentIssue(base, true);
      if (result.ok && !poll.isStopped) this.updateLotteryInfo(result.data);
      left -= 1;
      return !result.ok && left > 0;
    };
    this.refreshes.set(String(base.lotteryId), new Poll(attempt, RETRY_EVERY));
  }

  /** The sweep: cards that have closed or miss a draw, and lotteries that have none. */
  retryTimeoutCollection() {
    const missing = this.lotteryIds.filter((entry) => !this.recordOf(entry));
    const old = this.lotteryInfos.filter((record) => record.isDrawing || this.isTimeout(record));
    for (const base of [...old, ...missing]) this.refresh(base);
  }

  updateLotteryInfo(record: BannerLottery) {
    const old = this.recordOf(record);
    if (old) this.lotteryInfos = this.lotteryInfos.map((one) => (one === old ? { ...old, ...record } : one));
    else if (this.isValidLotteryId(record)) this.lotteryInfos = [...this.lotteryInfos, record];
  }

  setActiveTimerNumber(page: number) {
    this.activeTimerNumber = page;
  }

  setLotteryInfos(records: BannerLottery[]) {
    this.lotteryInfos = records;
  }

  /** Nothing more is asked, and the next hall begins at its first card. */
  close() {
    this.halls.drop();
    for (const poll of this.refreshes.values()) poll.stop();
    this.refreshes.clear();
    this.lotteryIds = [];
    this.lotteryInfos = [];
    this.activeTimerNumber = 0;
  }

  private setLotteryIds(entries: HallCarouselEntry[]) {
    this.lotteryIds = entries;
  }

  private recordOf({ lotteryId }: Pick<Base, 'lotteryId'>) {
    return this.lotteryInfos.find((record) => record.lotteryId === lotteryId);
  }

  private isTimeout(issue: IssueInfo) {
    return secondsLeft(issue) < -GRACE;
  }

  private isDuplicate(reply: IssueInfo) {
    const shown = this.recordOf(reply);
    return shown?.issueNo === reply.issueNo && !shown.isDrawing;
  }

  private isValidLotteryId({ lotteryId }: IssueInfo) {
    return this.lotteryIds.some((entry) => entry.lotteryId === lotteryId);
  }

  private isLotteryQuerrying({ lotteryId }: Base) {
    return this.refreshes.get(String(lotteryId))?.isStopped === false;
  }
}

export const lotteryBanner = new LotteryBannerStore();
