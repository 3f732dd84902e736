import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { sharedLoad } from '@/app/lib/sharedLoad';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { LateReply, post } from '@/app/net/httpClient';

type Figure = number | string;

/** One step of the VIP ladder. */
interface VipLevel {
  uvcId: number;
  gradeName: string;
  /** Turnover since the beginning that reaches it. */
  trafficAmount: Figure;
}

export interface VipRewardSlot {
  vrId?: number;
  amount?: Figure;
  /** 1 when it has been claimed. */
  status?: number;
  /** What it asks for: 0 nothing, 1 turnover, 2 recharges. Missing when there is no reward. */
  targetType?: number;
  targetAmount?: Figure;
  /** The level whose gift it is. */
  uvcId?: number;
}

export interface VipInfo {
  /** The user's level, his turnover since the beginning, and what counts for the week's and the month's reward. */
  info?: { uvcId: number; betAmount: Figure; week: Figure; month: Figure };
  grade?: VipRewardSlot;
  week?: VipRewardSlot;
  month?: VipRewardSlot;
}

/** The VIP ladder and the user's place on it. */
class CashbackStore {
  /** From the lowest level up. */
  vipLevelList: VipLevel[] = [];
  vipInfo: VipInfo = {};

  constructor() {
    makeAutoObservable(this, {
      vipLevelList: observableRef,
      vipInfo: observableRef,
      queryVIPLevelList: false,
      queryVIPInfo: false,
    });
    userBound(() => this.setInfo({}));
  }

  /** Missing for a user who hasn't reached the first level, and until both lists are there. */
  get myVipLevel(): VipLevel | undefined {
    const id = this.vipInfo.info?.uvcId;
    return id ? this.vipLevelList.find(({ uvcId }) => uvcId === id) : undefined;
  }

  /** Each row of a chat asks for it: they all share one load. `force` asks the server even for a stored list. */
  queryVIPLevelList = sharedLoad(async (force?: boolean) => {
    const levels = await post<VipLevel[]>(
      'VIP_LEVELLIST',
      {},
      { ...cacheConfig.GET_VIP_LEVEL_LIST, force, quiet: true },
    );
    if (!Array.isArray(levels) || levels.length === 0) return;
    runInAction(() => {
      this.vipLevelList = [...levels].sort((a, b) => Number(a.trafficAmount) - Number(b.trafficAmount));
    });
  });

  queryVIPInfo = sharedLoad(async () => {
    try {
      const info = await post<VipInfo | null>('VIP_INFO', undefined, { quiet: true });
      if (info) runInAction(() => this.setInfo(info));
    } catch (error) {
      if (!(error instanceof LateReply)) runInAction(() => this.setInfo({}));
      throw error;
    }
    // The stored ladder may be older than the user's level.
    if (!this.myVipLevel) void this.queryVIPLevelList(true);
  });

  private setInfo(info: VipInfo) {
    this.vipInfo = info;
  }
}

export const cashback = new CashbackStore();
