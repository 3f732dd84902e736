import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LOADING_STATUS, type LoadingStatus, RECHARGE } from '@/app/lib/appConstants';
import { asRecord } from '@/app/lib/asRecord';
import { type Failure, type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { Figure } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { LateReply, post } from '@/app/net/httpClient';
import { moneyOrder, type OrderResult } from '@/app/session/moneyOrder';
import { trustDevice } from '@/app/session/trustDevice';
import { couponChoice } from '@/promotions/couponChoiceStore';
import { deposits } from '../shared/orderKinds';
import { avoidAccount } from './accountDraw';
import {
  INITAIL_CHECK_BANK_ACCOUNT,
  INITAIL_CURRENT_VIRTUAL_CURRENCY_RATE,
  INITAIL_ONLINE_RECHARGE_USDT_CODE_RESULT,
} from './initialRecords';
import { type FriendPayAccount, type RechargeOrder, SHORT_NAME } from './merchant';

export const RECHARGE_TYPE = { BANK_TRANSFER: 1, FRIEND: 2, USDT: 3 };

/** How the last request of a kind has got on. A screen awaits its own call instead. */
interface LoadResult<Data> {
  data: Data;
  error: Partial<Failure>;
  loadingStatus: LoadingStatus;
}

type Deposit = { amount: Figure; couponId?: Figure };

type OnlineOrder = Deposit & {
  merchantId?: Figure;
  terminal: string;
  decimalPlaces?: Figure;
  bankCode?: string;
  shortName?: string;
  coin?: string;
  exchangeRate?: Figure;
};

type CompanyRechargeRequest = Deposit & {
  userName?: string;
  rechargeAccountId?: Figure;
  rechargeType: number;
  rechargeDate: string;
  rechargeBankId?: number;
  remark: string;
  virtualCurrencyCoins?: number;
  virtualCurrencyRate?: number;
};

type FriendPay = Deposit & { rechargeAccountId?: Figure; shortName?: string };
type FriendPayFiling = FriendPay & { rechargeDate: string; remark: string; userName: string };

/** The server has taken the request and answered that it won't file the transfer. */
export class FilingRefused extends Error {}

const untouched = <Data>(data: Data): LoadResult<Data> => ({ data, error: {}, loadingStatus: LOADING_STATUS.NONE });

/** The part of `recharge` that sends deposits, and asks what has to be known just before. */
class DepositOrders {
  checkBankAccountResult = untouched(INITAIL_CHECK_BANK_ACCOUNT);
  updateCurrentVirtualCurrencyRateResult = untouched(INITAIL_CURRENT_VIRTUAL_CURRENCY_RATE);
  updateOnlineRechargeResult = untouched<RechargeOrder | undefined>({});
  updateCompanyRechargeResult = untouched<unknown>({});

  constructor() {
    makeAutoObservable(
      this,
      {
        checkBankAccountResult: observableRef,
        updateCurrentVirtualCurrencyRateResult: observableRef,
        updateOnlineRechargeResult: observableRef,
        updateCompanyRechargeResult: observableRef,
      },
      { autoBind: true },
    );
    userBound(this.forgetOrders);
  }

  /** Whether one of the platform's bank accounts still takes money. */
  updateCheckBankAccount(rechargeAccountId: Figure | undefined): Promise<Outcome<{ validate: number }>> {
    return outcomeOf(() =>
      track(this, 'checkBankAccountResult', INITAIL_CHECK_BANK_ACCOUNT, async () => {
        const reply = await post<{ validate: Figure }>('CHECKBANKACCOUNT', { rechargeAccountId });
        const validate = Number(asRecord(reply, 'validate').validate);
        if (validate !== RECHARGE.CHECK_BANK_ACCOUNT_STATUS.SUCCESS) avoidAccount(rechargeAccountId);
        return { validate };
      }),
    );
  }

  resetBankAccountResult() {
    this.checkBankAccountResult = untouched(INITAIL_CHECK_BANK_ACCOUNT);
  }

  updateCurrentVirtualCurrencyRate(merchantId: Figure | undefined): Promise<Outcome<{ exchangeRate: Figure }>> {
    return outcomeOf(() =>
      track(this, 'updateCurrentVirtualCurrencyRateResult', INITAIL_CURRENT_VIRTUAL_CURRENCY_RATE, async () =>
        asRecord(await post<{ exchangeRate: Figure }>('CURRENTVIRTUALCURRENCYRATE', { merchantId }), 'exchangeRate'),
      ),
    );
  }

  getFriendPayAccount(payTypeId: Figure | undefined): Promise<Outcome<FriendPayAccount>> {
    return outcomeOf(async () => asRecord(await post<FriendPayAccount>('FRIENDRECHARGE', { payTypeId }), 'id'));
  }

  placeOnlineOrder(order: OnlineOrder) {
    return deposit(order, () => post<RechargeOrder>('ONLINERECHARGE', order));
  }

  /** A special agent's deposit is credited at once. */
  placeAgentOrder(order: OnlineOrder) {
    return deposit(order, () => post('ONLINERECHARGE_AGENT', { ...order, payTypeId: '???' }));
  }

  /** The order for USDT at a locked rate. The short name doesn't go out. */
  updateOnlineRecharge({ shortName, ...order }: OnlineOrder) {
    const send = () => post<RechargeOrder>('ONLINERECHARGE', order);
    const initial = this.getOnlineRechargeInitailData(shortName);
    return deposit(order, () => track(this, 'updateOnlineRechargeResult', initial, send));
  }

  getOnlineRechargeInitailData(shortName: string | undefined): RechargeOrder | undefined {
    return shortName === SHORT_NAME.USDT_CODE ? { ...INITAIL_ONLINE_RECHARGE_USDT_CODE_RESULT } : {};
  }

  /** The one-key transfer. */
  friendRecharge(order: FriendPay) {
    return deposit(order, () => post<RechargeOrder>('FRIENDTOBANK', order));
  }

  fileBankTransfer(filing: CompanyRechargeRequest) {
    return deposit(filing, () => post('COMPANYPARAGRAPH', filing));
  }

  /** Files a transfer of USDT. */
  async updateCompanyRecharge(filing: CompanyRechargeRequest) {
    const send = () => post<unknown>('COMPANYPARAGRAPH', filing);
    const result = await deposit(filing, () => track(this, 'updateCompanyRechargeResult', {}, send));
    if (result.status === 'sent') void trustDevice.showModalOrTo('COMPANYPARAGRAPH');
    return result;
  }

  /** Only an empty reply says that it is filed. */
  fileFriendPay(filing: FriendPayFiling) {
    return deposit(
      filing,
      () => post<{ data?: { message?: string } }>('GOFRIENDRECHARGE', filing),
      (reply) => (reply ? new FilingRefused(reply.data?.message || '提单失败，请检查提单信息是否正确') : undefined),
    );
  }

  private forgetOrders() {
    this.resetBankAccountResult();
    this.updateOnlineRechargeResult = untouched({});
    this.updateCompanyRechargeResult = untouched({});
  }
}

async function deposit<Reply>(
  { couponId }: Deposit,
  send: () => Promise<Reply>,
  refusal?: (reply: Reply) => Failure | undefined,
): Promise<OrderResult<Reply>> {
  const result = await moneyOrder(deposits, send, { refusal });
  couponChoice.orderEnded(couponId, result.status);
  return result;
}

/** Runs a request, and keeps a result field in step with it. */
async function track<Field extends string, Data>(
  store: Record<NoInfer<Field>, LoadResult<NoInfer<Data>>>,
  field: Field,
  initial: NoInfer<Data>,
  send: () => Promise<Data>,
): Promise<Data> {
  const write = (loadingStatus: LoadingStatus, data: Data, error = {}) =>
    runInAction(() => {
      store[field] = { data, error, loadingStatus };
    });
  write(LOADING_STATUS.LOADING, initial);
  const result = await outcomeOf(send);
  if (!result.ok) {
    write(result.error instanceof LateReply ? LOADING_STATUS.NONE : LOADING_STATUS.FAILED, initial, result.error);
    throw result.error;
  }
  write(LOADING_STATUS.SUCCESS, result.data);
  return result.data;
}

export const depositOrders = new DepositOrders();
