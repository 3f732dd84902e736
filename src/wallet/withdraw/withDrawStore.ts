import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { joinStores } from '@/app/lib/joinStores';
import { latest } from '@/app/lib/latest';
import { marked } from '@/app/lib/marked';
import type { Outcome } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { isOn } from '@/app/lib/records';
import { sharedLoad } from '@/app/lib/sharedLoad';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { moneyOrder } from '@/app/session/moneyOrder';
import { MoneyRecords } from '@/app/session/moneyRecords';
import { bankCard } from '../payout/bankCardStore';
import { digitalWallet } from '../payout/digitalWalletStore';
import { ombrix } from '../payout/ombrixStore';
import type { WithdrawAuditEntry, WithdrawRecord } from '../records/records';
import { withdrawalOrders } from '../shared/orderKinds';
import { WithdrawChoice, type WithdrawRequest } from './withdrawChoice';
import { listsNeededBy, type PayoutList, type ProcessedType, processed, type WithdrawType } from './withdrawTypes';

interface WithdrawConfig {
  /** What this user may withdraw to. */
  withdrawType: WithdrawType[];
  /** Whose payout accounts the security centre lists. */
  showWithdrawType: WithdrawType[];
}

const none: WithdrawConfig = { withdrawType: [], showWithdrawType: [] };

/** Which ways the server offers this user to take his money out, and the requests that do it. */
class WithDrawStore {
  config = none;
  /** The configuration of this user has arrived; before that nobody knows whether he may withdraw. */
  hasConfig = false;
  withdrawLoading = false;
  updatePaymentLoading = false;
  /** The audit, whose pages count from 0. */
  readonly checkList = new PagedList<WithdrawAuditEntry>(async (_query, page) => {
    const rows = asList(await post<WithdrawAuditEntry[]>('GETWITHDRAWCHECKLIST', { page: page - 1 }));
    return { rows, isLast: rows.length === 0 };
  });

  /** Whether each list has arrived on this visit; missing while it is on its way. */
  private arrived: Partial<Record<PayoutList, boolean>> = {};
  private readonly visits = latest();

  constructor() {
    makeAutoObservable<this, 'visits'>(
      this,
      { config: observableRef, getWithdrawConfig: false, checkList: false, visits: false },
      { autoBind: true },
    );
    userBound(this.forgetUser);
  }

  get hasWithdrawType(): boolean {
    return this.processedData.some(({ status }) => isOn(status));
  }

  get processedData(): ProcessedType[] {
    return (this.config.withdrawType ?? []).map(processed);
  }

  /** Undefined once the lists of a type are there: only then does an empty one mean that nothing is bound. */
  stateOf(type: number): 'loading' | 'failed' | undefined {
    const lists = listsNeededBy(type).map((list) => this.arrived[list]);
    return lists.includes(false) ? 'failed' : lists.includes(undefined) ? 'loading' : undefined;
  }

  /** Quiet: the screens ask for it by themselves, and whoever pressed something tells what went wrong. */
  getWithdrawConfig = sharedLoad(async () => {
    const config = await post<WithdrawConfig>('GET_WITHDRAW_CONFIG', undefined, { quiet: true });
    runInAction(() => this.setConfig(config ?? none, true));
  });

  /** Ends with the configuration. The lists come beside it, and each holds up only the types that need it. */
  init(): Promise<Outcome> {
    this.loadLists();
    return marked(this, 'withdrawLoading', async () => {
      const result = await this.getWithdrawConfig();
      if (!result.ok) throw result.error;
      choice.preprocess();
    });
  }

  loadLists() {
    const isLatest = this.visits.start();
    this.arrived = {};
    const note = async (list: PayoutList, load: Promise<Outcome>) => {
      const { ok } = await load;
      runInAction(() => {
        if (isLatest()) this.arrived[list] = ok;
      });
    };
    void note('cards', bankCard.getBankCards());
    void note('alipays', bankCard.getAlipays());
    void note('ombrix', ombrix.getBindedOmbrixAddrs());
    const categories = [note('chains', bankCard.getUSDT()), note('wallets', digitalWallet.getDigitalWalletList())];
    void note('addresses', Promise.all(categories).then(digitalWallet.getAddressesOfKnown));
  }

  withdrawals(request: WithdrawRequest) {
    return moneyOrder(withdrawalOrders, () => post(auth.isSpecialUser ? 'WITHDRAWALS_AGENT' : 'WITHDRAWALS', request));
  }

  /** Confirms that a payout has reached the player. */
  updatePayment(orderNo: WithdrawRecord['no']): Promise<Outcome<unknown>> {
    return marked(this, 'updatePaymentLoading', () => post('UPDATE_PAYMENT', { orderNo }));
  }

  getWithdrawCheckList(): Promise<Outcome> {
    return this.checkList.open();
  }

  getMoreWithdrawCheckList(): Promise<void> {
    return this.checkList.loadMore();
  }

  resetWithdrawCheckList() {
    this.checkList.clear();
  }

  private forgetUser() {
    this.setConfig(none, false);
    this.resetWithdrawCheckList();
    this.visits.drop();
    this.arrived = {};
  }

  private setConfig(config: WithdrawConfig, hasConfig: boolean) {
    this.config = config;
    this.hasConfig = hasConfig;
  }
}

const store = new WithDrawStore();
const choice = new WithdrawChoice(() => store.processedData);

export const withDraw = joinStores(store, choice, new MoneyRecords<WithdrawRecord>('WITHDRAWRECORDS', 'WITHDRAWTYPES'));
