import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { Switch } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { moneyOrder } from '@/app/session/moneyOrder';
import { directRecharges } from '../shared/orderKinds';

export interface DirectRechargeConfig {
  isDirect?: Switch;
  accountBalance?: number | string;
  allowWithdrawAmount?: number | string;
  /** The bonus in percent, and the most that it comes to. */
  directDiscountPercentage?: number | string;
  directDiscountMaxAmount?: number | string;
}

/** The part of `recharge` that puts withdrawable money to play again, without the way over a bank. */
class DirectRecharge {
  rechargeInsteadWithdrawConfig: DirectRechargeConfig = {};
  private readonly loads = latest();

  constructor() {
    makeAutoObservable<this, 'loads'>(
      this,
      { rechargeInsteadWithdrawConfig: observableRef, loads: false },
      { autoBind: true },
    );
    userBound(this.resetRIWConfig);
  }

  /** Quiet: without an answer the member tab simply doesn't offer it. */
  getRechargeInsteadWithdrawConfig(): Promise<Outcome> {
    const isLatest = this.loads.start();
    return outcomeOf(async () => {
      const config = await post<DirectRechargeConfig>('GET_APPLY_DIRECT_CONFIG', {}, { quiet: true });
      if (!isLatest()) return;
      runInAction(() => {
        this.rechargeInsteadWithdrawConfig = config ?? {};
      });
    });
  }

  resetRIWConfig() {
    this.rechargeInsteadWithdrawConfig = {};
  }

  withdrawToRecharge({ amount, fundsPassword }: { amount: string; fundsPassword: string }) {
    return moneyOrder(directRecharges, () => post('APPLY_DIRECT', { amount, fundsPassword }));
  }
}

export const directRecharge = new DirectRecharge();
