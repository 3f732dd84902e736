import dayjs from 'dayjs';
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { SITE_CONFIG } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { joinStores } from '@/app/lib/joinStores';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { userBound } from '@/app/lib/userBound';
import { goBack, navigate } from '@/app/navigation/navigation';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { MoneyRecords } from '@/app/session/moneyRecords';
import { platformName } from '@/platform/platformName';
import { directRecharge } from '../direct/directRecharge';
import type { RechargeRecord } from '../records/records';
import { drawAccount } from './accountDraw';
import { depositOrders } from './depositOrders';
import { INITAIL_USDT_RECHARGE, INITIAL_RECHARGE_GROUP, INITIAL_SELECTED_MERCHANT } from './initialRecords';
import { ACTION_TYPE, type RechargeGroup, type RechargeMerchant } from './merchant';
import type { PlacedOrder } from './placedOrder';

export const TRANSFER_TIME = 'YYYY-MM-DD HH:mm:ss';

/** The form of a bank transfer. Its time is the phone's. */
const emptyForm = () => ({ userName: '', amount: '', rechargeDate: dayjs().format(TRANSFER_TIME) });

/** The road of a deposit: what the server offers, and what the player has chosen so far. */
class RechargeStore {
  /** The `previousPage` of the pages that the cashier opens. */
  readonly RECHARGE_CASHIER = 'RECHARGE_CASHIER';
  loading = true;
  rechargeTypeList: RechargeGroup[] = [];
  bankList: unknown[] = [];
  typeList: unknown[] = [];
  selectedRechargeGroup = INITIAL_RECHARGE_GROUP;
  selectedMerchant = INITIAL_SELECTED_MERCHANT;
  /** A USDT merchant with the chosen chain or the locked rate laid over it. */
  selectedUSDTRecharge: RechargeMerchant = INITAIL_USDT_RECHARGE;
  placedOrder?: PlacedOrder = undefined;
  companyModeAttrs = emptyForm();

  constructor() {
    makeAutoObservable(
      this,
      {
        RECHARGE_CASHIER: false,
        rechargeTypeList: observableRef,
        selectedRechargeGroup: observableRef,
        selectedMerchant: observableRef,
        selectedUSDTRecharge: observableRef,
        placedOrder: observableRef,
      },
      { autoBind: true },
    );
    userBound(this.forgetUser);
  }

  getTypeList(query: { terminal: string }): Promise<Outcome> {
    this.rechargeTypeList = [];
    return marked(this, 'loading', () => this.load('rechargeTypeList', post('GETMERCHANTGROUP', query)));
  }

  getBankList(): Promise<Outcome> {
    return outcomeOf(() => this.load('bankList', post('BANKLIST')));
  }

  getRechargeTypeList(): Promise<Outcome> {
    return outcomeOf(() => this.load('typeList', post('RECHARGETYPE')));
  }

  /** Those of a group as they are offered now. */
  getMerchants(groupId: number, quiet = false): Promise<Outcome<RechargeMerchant[]>> {
    const body = { groupId, checkUserBank: this.selectedRechargeGroup.checkUserBank, terminal: platformName };
    return outcomeOf(async () => {
      // On a slow line the answer may be old when it comes.
      const offeredAt = Date.now();
      const merchants = asList(await post<RechargeMerchant[]>('RECHARGEGROUP', body, { quiet }));
      const offers = merchants.map((merchant) => ({ ...merchant, offeredAt }));
      return preProcessData(groupId, offers);
    });
  }

  updateSelectedRechargeGroup(group: RechargeGroup) {
    this.selectedRechargeGroup = group;
  }

  resetSelectedRechargeGroup() {
    this.selectedRechargeGroup = INITIAL_RECHARGE_GROUP;
  }

  updateSelectedMerchant(merchant: RechargeMerchant) {
    this.selectedMerchant = merchant;
  }

  resetSelectedMerchant() {
    this.selectedMerchant = INITIAL_SELECTED_MERCHANT;
  }

  onSelectedUSDTRecharge(merchant: RechargeMerchant) {
    this.selectedUSDTRecharge = merchant;
  }

  setPlacedOrder(order: PlacedOrder | undefined) {
    this.placedOrder = order;
  }

  setCompanyModeAttrs(change: Partial<ReturnType<typeof emptyForm>>) {
    this.companyModeAttrs = { ...this.companyModeAttrs, ...change };
  }

  resetCompanyModeAttrs() {
    this.companyModeAttrs = emptyForm();
  }

  /** From a page of the cashier's past it and the merchants to the recharge centre; from any other one card back. */
  goBackRecharge({ previousPage }: { previousPage?: string } = {}) {
    if (previousPage === this.RECHARGE_CASHIER) navigate('Recharge');
    else goBack();
  }

  private async load(list: 'rechargeTypeList' | 'bankList' | 'typeList', request: Promise<never[] | undefined>) {
    const rows = asList(await request);
    runInAction(() => {
      this[list] = rows;
    });
  }

  private forgetUser() {
    this.rechargeTypeList = [];
    this.resetSelectedMerchant();
    this.onSelectedUSDTRecharge(INITAIL_USDT_RECHARGE);
    this.setPlacedOrder(undefined);
  }
}

/** A site may spread transfers over its bank accounts: a player then sees one of them, after the other merchants. */
function preProcessData(groupId: number, merchants: RechargeMerchant[]): RechargeMerchant[] {
  if (auth.siteConfig.bankTransferSwitch !== SITE_CONFIG.BANK_TRANSFER_SWITCH_ENUM.OPEN) return merchants;
  const accounts = merchants.filter(({ actionType }) => actionType === ACTION_TYPE.BANK_ACCOUNT);
  const drawn = drawAccount(groupId, accounts);
  return drawn ? [...merchants.filter((one) => !accounts.includes(one)), drawn] : merchants;
}

export const recharge = joinStores(
  new RechargeStore(),
  depositOrders,
  directRecharge,
  new MoneyRecords<RechargeRecord>('RECHARGERECORDS', 'RECHARGETYPES'),
);
