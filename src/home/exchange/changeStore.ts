import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { type Failure, type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { isOn, type UserRecord } from '@/app/lib/records';
import { sessionNumber, userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { moneyOrder, OrderKind, type OrderResult } from '@/app/session/moneyOrder';
import type { GamePlatform, PlatformBalance } from '../records';
import { exchangeHistory } from './exchangeHistoryStore';

export const transfers = new OrderKind('transfer', { action: '转换', records: '转换记录' });

export type Side = 'from' | 'to';

interface AutoSwitch {
  value: boolean;
  /** Of the last change. */
  error?: Failure;
  loadStatus: 'none' | 'loading' | 'success' | 'failed';
}

/** What the user has in the main account and at each platform, and the ways to move it. */
class ChangeStore {
  platformData: PlatformBalance[] = [];
  /** "failed" also says that the balances held may be out of date. */
  balanceState: 'loading' | 'success' | 'failed' = 'loading';
  /** The platforms to choose from, the main account among them. */
  platformList: GamePlatform[] = [];
  /** Whether his balance goes along into a game. */
  autoSwitchAmount: AutoSwitch = { value: isOn(auth.getUserIsAutoSwitchAmount()), loadStatus: 'none' };

  private chosen: Partial<Record<Side, number>> = {};
  /** The server turns its setting over, whatever the switch shows: only a setting that is known may be changed. */
  private knowsSetting = false;
  private readonly balances = latest();
  private readonly settings = latest();

  constructor() {
    makeAutoObservable<this, 'balances' | 'settings'>(
      this,
      {
        platformData: observableRef,
        platformList: observableRef,
        autoSwitchAmount: observableRef,
        balances: false,
        settings: false,
      },
      { autoBind: true },
    );
    userBound(() => this.forgetUser());
  }

  /** The platforms as the pickers name them, each with its newest balance. */
  get inputObjs() {
    // One without an id would pass for the choice of whoever has chosen nothing.
    const platforms = this.platformList.filter(({ id }) => id !== undefined);
    return platforms.map(({ name = '', ...platform }) => {
      const held = this.platformData.find(({ platformId }) => platformId === platform.id);
      const balance = held?.balance ?? platform.balance ?? '';
      return { ...platform, name, balance, label: `${name}    ${balance}` };
    });
  }

  get fromPlatform() {
    return this.inputObjs.find(({ id }) => id === this.chosen.from);
  }

  get toPlatform() {
    return this.inputObjs.find(({ id }) => id === this.chosen.to);
  }

  setPlatform(side: Side, id: number | string) {
    this.chosen[side] = Number(id);
  }

  resetPlatform() {
    this.chosen = {};
  }

  async load({ quiet = false } = {}): Promise<void> {
    await this.refreshBalance({ quiet });
  }

  async refreshBalance({ quiet = false } = {}): Promise<Outcome> {
    void this.getPlatformData({ quiet });
    const isLatest = this.balances.start();
    this.balanceState = 'loading';
    const result = await outcomeOf(async () =>
      asList(await post<PlatformBalance[]>('REFRESHBALANCE', undefined, { quiet })),
    );
    runInAction(() => {
      if (!isLatest()) return;
      if (result.ok) this.platformData = result.data;
      this.balanceState = result.ok ? 'success' : 'failed';
    });
    return result.ok ? succeeded() : result;
  }

  getPlatformData({ quiet = false } = {}): Promise<Outcome> {
    return outcomeOf(async () => {
      const platforms = asList(await post<GamePlatform[]>('GetGamePlatform', undefined, { quiet }));
      runInAction(() => {
        this.platformList = platforms;
      });
    });
  }

  /** From the chosen source to the chosen target. */
  async switchAmount(amount: string): Promise<OrderResult> {
    const { fromPlatform: from, toPlatform: to } = this;
    if (!from || !to) return { status: 'failed', error: { message: 'fromPlatform and toPlatform is required!' } };
    return this.order(() => post('SWITCHAMOUNT', { fromPlatformId: from.id, toPlatformId: to.id, amount }));
  }

  /** Brings the whole yuan of every platform home; fractions stay. */
  switchAmountToMain(): Promise<OrderResult> {
    return this.order(() => post('SWITCHAMOUNTTOMAIN'));
  }

  async initAutoSwitchAmount(): Promise<Outcome> {
    // The reply to a change that is out tells the setting.
    if (this.autoSwitchAmount.loadStatus === 'loading') return succeeded();
    const isLatest = this.settings.start();
    this.knowsSetting = false;
    return outcomeOf(async () => {
      const user = asRecord(await post<UserRecord>('GETUSERINFO', undefined, { force: true }));
      runInAction(() => {
        if (!isLatest()) return;
        this.autoSwitchAmount = { ...this.autoSwitchAmount, value: isOn(user.isAutoSwitchAmount) };
        this.knowsSetting = true;
      });
    });
  }

  /** The switch moves at once, and back when the server says no. While the setting isn't known, this only reads it. */
  async updateAutoSwitchAmount(): Promise<Outcome> {
    if (!this.knowsSetting) return this.initAutoSwitchAmount();
    const { value } = this.autoSwitchAmount;
    const isLatest = this.settings.start();
    this.knowsSetting = false;
    this.autoSwitchAmount = { value: !value, loadStatus: 'loading' };

    const result = await outcomeOf(() => post<UserRecord>('CHANGEAUTOSWITCHAMOUNT', {}));
    runInAction(() => {
      if (!isLatest()) return;
      const setting = result.ok ? result.data?.isAutoSwitchAmount : undefined;
      this.autoSwitchAmount = result.ok
        ? { value: isOn(setting), loadStatus: 'success' }
        : { value, error: result.error, loadStatus: 'failed' };
      this.knowsSetting = setting !== undefined;
      if (!this.knowsSetting) void this.initAutoSwitchAmount();
    });
    return result.ok ? succeeded() : result;
  }

  private async order(send: () => Promise<PlatformBalance[] | undefined>): Promise<OrderResult> {
    const session = sessionNumber();
    const result = await moneyOrder(transfers, send);
    if (result.status === 'busy' || session !== sessionNumber()) return result;
    const balances = result.status === 'sent' && Array.isArray(result.data) ? result.data : [];
    // Quietly, or their failures would take the place of what he is told about his money.
    if (balances.length > 0) this.takeBalances(balances);
    else void this.load({ quiet: true });
    // Records that can't be loaded anew must not pass for the proof that nothing was moved.
    exchangeHistory.list.clear();
    void exchangeHistory.getSwitchRecord({ quiet: true });
    return result;
  }

  private takeBalances(balances: PlatformBalance[]) {
    this.balances.drop();
    this.platformData = balances;
    this.balanceState = 'success';
    this.platformList = balances.map(({ platformId, platformName, balance }) => ({
      id: platformId,
      name: platformName,
      balance,
    }));
  }

  private forgetUser() {
    this.balances.drop();
    this.settings.drop();
    this.platformData = [];
    this.platformList = [];
    this.balanceState = 'loading';
    this.autoSwitchAmount = { value: false, loadStatus: 'none' };
    this.knowsSetting = false;
    this.resetPlatform();
  }
}

export const change = new ChangeStore();
