import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { Switch } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';

/** Money that could be withdrawn may be put to play without the way over a bank. */
interface DirectRechargeConfig {
  isDirect?: Switch;
  accountBalance?: number | string;
  allowWithdrawAmount?: number | string;
  directDiscountPercentage?: number | string;
  directDiscountMaxAmount?: number | string;
}

class RechargeStore {
  rechargeInsteadWithdrawConfig: DirectRechargeConfig = {};

  constructor() {
    makeAutoObservable(this, { rechargeInsteadWithdrawConfig: observableRef }, { autoBind: true });
    userBound(this.resetRIWConfig);
  }

  /** Quiet: without an answer the entry is simply not offered. */
  getRechargeInsteadWithdrawConfig(): Promise<Outcome> {
    return outcomeOf(async () => {
      const config = await post<DirectRechargeConfig>('GET_APPLY_DIRECT_CONFIG', {}, { quiet: true });
      runInAction(() => {
        this.rechargeInsteadWithdrawConfig = config ?? {};
      });
    });
  }

  resetRIWConfig() {
    this.rechargeInsteadWithdrawConfig = {};
  }
}

export const recharge = new RechargeStore();
