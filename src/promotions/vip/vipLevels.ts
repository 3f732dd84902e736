import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { isEmptyReply } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { decimal, fixed } from '@/app/lib/money';
import { outcomeOf } from '@/app/lib/outcome';
import type { Figure } from '@/app/lib/records';
import { sharedLoad } from '@/app/lib/sharedLoad';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { claim, claimKind } from '../shared/claim';

/** One step of the VIP ladder, with its gifts. */
export interface VipLevel
  extends Partial<Record<`${'week' | 'month'}${'GiftAmount' | 'TargetType' | 'TargetAmount'}`, Figure>> {
  uvcId: number;
  gradeName: string;
  /** Turnover since the beginning that reaches it. */
  trafficAmount: Figure;
  gradeGiftAmount?: Figure;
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

export const vipClaims = claimKind('vipReward');

/** The part of the store `cashback` that knows the VIP ladder, the user's place on it, and his gifts. */
class VipLevels {
  /** From the lowest level up. */
  vipLevelList: VipLevel[] = [];
  vipInfo: VipInfo = {};

  private readonly infoLoads = latest();

  constructor() {
    makeAutoObservable<this, 'infoLoads'>(
      this,
      {
        vipLevelList: observableRef,
        vipInfo: observableRef,
        queryVIPLevelList: false,
        queryVIPInfo: false,
        infoLoads: false,
      },
      { autoBind: true },
    );
    userBound(() => this.setInfo({}));
  }

  /** Missing for a user who hasn't reached the first level, and until both lists are there. */
  get myVipLevel(): VipLevel | undefined {
    const id = this.vipInfo.info?.uvcId;
    return id ? this.vipLevelList.find(({ uvcId }) => uvcId === id) : undefined;
  }

  get myLevelIndex(): number | undefined {
    return this.myVipLevel && this.vipLevelList.indexOf(this.myVipLevel);
  }

  /** Missing without a level, and at the top. */
  get myNextLevel(): VipLevel | undefined {
    return this.myLevelIndex === undefined ? undefined : this.vipLevelList[this.myLevelIndex + 1];
  }

  /** The server may take a while to raise somebody who has bet enough: he then lacks nothing. */
  get myNextLevelNeededVal(): string | undefined {
    if (!this.myNextLevel) return undefined;
    const missing = decimal(this.myNextLevel.trafficAmount).minus(decimal(this.vipInfo.info?.betAmount));
    return fixed(missing.lt(0) ? 0 : missing);
  }

  get myNextLevelNeededPercent(): number {
    if (!this.myVipLevel) return 0;
    const goal = decimal(this.myNextLevel?.trafficAmount);
    const turnover = decimal(this.vipInfo.info?.betAmount);
    return !this.myNextLevel || goal.lte(0) || goal.lt(turnover) ? 100 : turnover.times(100).div(goal).toNumber();
  }

  /** The one-time gift on offer, with the name of its level: that may be one that he has left behind. */
  get vipInfoGrade(): (VipRewardSlot & { gradeName: string }) | undefined {
    const { grade } = this.vipInfo;
    const level = this.vipLevelList.find(({ uvcId }) => String(uvcId) === String(grade?.uvcId));
    return level && { ...grade, gradeName: level.gradeName };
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

  /** What is known stays when it fails: with the level he would lose the way to his cashback. */
  queryVIPInfo = sharedLoad(() => this.loadInfo());

  async submitVIPRewardApplication(type: 'grade' | 'week' | 'month', vrId = 1) {
    const result = await claim(vipClaims, () => post('VIP_REWARD', { type, vrId }));
    if (result.status === 'busy') return result;
    const slot = this.vipInfo[type];
    if (result.status === 'sent' && slot?.vrId === vrId)
      this.setInfo({ ...this.vipInfo, [type]: { ...slot, status: 1 } });
    // A load of its own: one that is under way may be older than the claim.
    void outcomeOf(this.loadInfo);
    return result;
  }

  private async loadInfo() {
    const isLatest = this.infoLoads.start();
    const info = await post<VipInfo>('VIP_INFO', undefined, { quiet: true });
    if (!isLatest()) return;
    if (info && !isEmptyReply(info)) this.setInfo(info);
    // The stored ladder may be older than the user's level.
    if (!this.myVipLevel) void this.queryVIPLevelList(true);
  }

  private setInfo(info: VipInfo) {
    this.vipInfo = info;
  }
}

export const vipLevels = new VipLevels();
