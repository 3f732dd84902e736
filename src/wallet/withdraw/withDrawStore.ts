import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { isOn, type Switch } from '@/app/lib/records';
import { sharedLoad } from '@/app/lib/sharedLoad';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';

/** A way to take money out. */
interface WithdrawType {
  id: number | string;
  name: string;
  status: Switch;
}

interface WithdrawConfig {
  /** What this user may withdraw to. */
  withdrawType: WithdrawType[];
  /** Whose payout accounts the security centre lists. */
  showWithdrawType: WithdrawType[];
}

const none: WithdrawConfig = { withdrawType: [], showWithdrawType: [] };

/** Which ways the server offers this user to take his money out. */
class WithDrawStore {
  config = none;
  /** The configuration of this user has arrived; before that nobody knows whether he may withdraw. */
  hasConfig = false;

  constructor() {
    makeAutoObservable(this, { config: observableRef, getWithdrawConfig: false });
    userBound(() => this.setConfig(none, false));
  }

  get hasWithdrawType(): boolean {
    return (this.config.withdrawType ?? []).some(({ status }) => isOn(status));
  }

  /** Quiet: the screens ask for it by themselves, and whoever pressed something tells what went wrong. */
  getWithdrawConfig = sharedLoad(async () => {
    const config = await post<WithdrawConfig>('GET_WITHDRAW_CONFIG', undefined, { quiet: true });
    runInAction(() => this.setConfig(config ?? none, true));
  });

  private setConfig(config: WithdrawConfig, hasConfig: boolean) {
    this.config = config;
    this.hasConfig = hasConfig;
  }
}

export const withDraw = new WithDrawStore();
