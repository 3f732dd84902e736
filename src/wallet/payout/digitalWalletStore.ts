import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { forgetReplies, post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { changeBinding } from '@/app/session/changeBinding';
import { bankCard } from './bankCardStore';
import type { AddressCategory, PayoutAccount, PayoutProvider } from './payoutAccount';

interface NewAddress {
  type: number;
  bankId: AddressCategory['id'];
  address: string;
  captcha: string;
  captchaType: number;
}

/** Wallets and chains may be numbered alike: where a row names its type, that counts too. */
export const belongsTo = ({ bankId, type }: PayoutAccount, category: PayoutAccount) =>
  Number(bankId) === Number(category.id) && (type === undefined || Number(type) === category.type);

/** The addresses that the user has bound at digital wallets and on USDT chains, and where he may still bind one. */
class DigitalWalletStore {
  loading = false;
  digitalWalletList: AddressCategory[] = [];
  /** Each with the fields of its category laid over its own, the `id` too. */
  bindAddrList: PayoutAccount[] = [];
  /** Those that are still free. */
  categories: AddressCategory[] = [];

  constructor() {
    makeAutoObservable(
      this,
      { digitalWalletList: observableRef, bindAddrList: observableRef, categories: observableRef },
      { autoBind: true },
    );
    userBound(this.forgetUser);
  }

  /** USDT is paid to bound addresses only, and there is none. */
  get hideUsdtList(): boolean {
    const hasAddress = this.bindAddrList.some(({ type }) => type === WITHDRAW_TYPE.USDT);
    return isOn(auth.siteConfig.cryptoAddressSwitch) && !hasAddress;
  }

  getDigitalWalletList(): Promise<Outcome> {
    return outcomeOf(async () => {
      const reply = await post<PayoutProvider[]>('GET_DIGITAL_WALLET_LIST', {}, cacheConfig.GET_DIGITAL_WALLET);
      const wallets = asList(reply).map((one) => ({ ...one, type: WITHDRAW_TYPE.WALLET, displayName: one.name }));
      runInAction(() => {
        this.digitalWalletList = wallets;
      });
    });
  }

  getBindAddressList(): Promise<Outcome> {
    return marked(this, 'loading', async () => this.loadAddresses(await this.getAllCategories()));
  }

  /** The same for whoever loads wallets and chains himself, and can do without one of the two. */
  getAddressesOfKnown(): Promise<Outcome> {
    return marked(this, 'loading', () => this.loadAddresses(this.knownCategories));
  }

  getUnbindAddrCategories(): Promise<Outcome> {
    return outcomeOf(async () => {
      const categories = await this.getAllCategories();
      const rows = await this.getBindedAddrs();
      const { cryptoAddressSwitch, digitalWalletAddressSwitch } = auth.siteConfig;
      runInAction(() => {
        this.categories = categories
          .filter(({ type }) => isOn(type === WITHDRAW_TYPE.USDT ? cryptoAddressSwitch : digitalWalletAddressSwitch))
          .filter((category) => !rows.some((row) => belongsTo(row, category)));
      });
    });
  }

  addBindAddress({ type, bankId, address, captcha, captchaType }: NewAddress): Promise<Outcome> {
    const binding = marked(this, 'loading', async () => {
      await post('ADD_BIND_ADDR', { type, bankId, address, captcha, captchaType });
      runInAction(() => {
        this.categories = this.categories.filter((category) => !belongsTo({ bankId, type }, category));
      });
    });
    return changeBinding(binding, this.reloadAddresses);
  }

  private get knownCategories(): AddressCategory[] {
    return [...this.digitalWalletList, ...(bankCard.usdt.item ?? [])];
  }

  private async loadAddresses(categories: AddressCategory[]) {
    const rows = await this.getBindedAddrs({});
    runInAction(() => {
      this.bindAddrList = rows.map((row) => ({ ...row, ...categories.find((one) => belongsTo(row, one)) }));
    });
  }

  private async reloadAddresses() {
    await forgetReplies('GET_BIND_ADDR_LIST', cacheConfig.GET_BIND_ADDR);
    await this.getBindAddressList();
  }

  /** Wallets, then chains. Chains that can't be loaded stay as they were known; an address isn't shown without its own. */
  private async getAllCategories(): Promise<AddressCategory[]> {
    const [wallets, chains] = await Promise.all([this.getDigitalWalletList(), bankCard.getUSDT()]);
    if (!wallets.ok) throw wallets.error;
    if (!chains.ok && !bankCard.usdt.item && isOn(auth.siteConfig.cryptoAddressSwitch)) throw chains.error;
    return this.knownCategories;
  }

  private async getBindedAddrs(body?: Record<string, never>): Promise<PayoutAccount[]> {
    return asList(await post<PayoutAccount[]>('GET_BIND_ADDR_LIST', body, cacheConfig.GET_BIND_ADDR));
  }

  private forgetUser() {
    this.digitalWalletList = [];
    this.bindAddrList = [];
    this.categories = [];
  }
}

export const digitalWallet = new DigitalWalletStore();
