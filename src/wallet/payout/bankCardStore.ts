import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import type { AddressCategory, PayoutAccount, PayoutProvider } from './payoutAccount';

interface UsdtChains<Chain> {
  /** One picture for all of them. */
  image?: string;
  item?: Chain[];
}

/** The user's bank cards and Alipay accounts, and the chains that USDT is paid out on. */
class BankCardStore {
  cards: PayoutAccount[] = [];
  alipays: PayoutAccount[] = [];
  usdt: UsdtChains<AddressCategory> = {};

  constructor() {
    makeAutoObservable(this, { cards: observableRef, alipays: observableRef, usdt: observableRef }, { autoBind: true });
    userBound(this.forgetUser);
  }

  getBankCards(): Promise<Outcome> {
    return this.load('cards', 'GETBANKS');
  }

  getAlipays(): Promise<Outcome> {
    return this.load('alipays', 'GETALIPAY');
  }

  /** A reply without chains leaves those that are known. */
  getUSDT(): Promise<Outcome> {
    return outcomeOf(async () => {
      const reply = await post<UsdtChains<PayoutProvider>>('GETUSDT');
      if (!reply?.item?.length) return;
      const item = asList(reply.item).map((chain) => ({
        ...chain,
        image: reply.image,
        type: WITHDRAW_TYPE.USDT,
        displayName: `USDT-${chain.name ?? ''}`,
      }));
      runInAction(() => {
        this.usdt = { ...reply, item };
      });
    });
  }

  /** All three, whichever of them fails; tells the first failure. */
  async getWithdraws(): Promise<Outcome> {
    const cards = await this.getBankCards();
    const alipays = await this.getAlipays();
    const usdt = await this.getUSDT();
    return [cards, alipays].find(({ ok }) => !ok) ?? usdt;
  }

  private load(list: 'cards' | 'alipays', key: 'GETBANKS' | 'GETALIPAY'): Promise<Outcome> {
    return outcomeOf(async () => {
      const accounts = asList(await post<PayoutAccount[]>(key));
      runInAction(() => {
        this[list] = accounts;
      });
    });
  }

  private forgetUser() {
    this.cards = [];
    this.alipays = [];
    this.usdt = {};
  }
}

export const bankCard = new BankCardStore();
