import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import { auth } from '@/app/session/auth';
import { changeBinding } from '@/app/session/changeBinding';
import { bankCard } from '@/wallet/payout/bankCardStore';
import { ombrix } from '@/wallet/payout/ombrixStore';
import type { PayoutProvider } from '@/wallet/payout/payoutAccount';

interface NewCard {
  /** Of the bank. */
  id: PayoutProvider['id'];
  cardNumber: string;
  /** The branch. */
  address: string;
  captcha: string;
  /** The holder. */
  name: string;
}

/** Binds the accounts that withdrawals are paid to. */
class BindCardStore {
  /** Where a new card may be from. */
  bankList: PayoutProvider[] = [];
  /** An Ombrix wallet is being bound. */
  bindingLoading = false;

  constructor() {
    makeAutoObservable(this, { bankList: observableRef }, { autoBind: true });
  }

  getBankList(): Promise<Outcome> {
    return outcomeOf(async () => {
      const banks = asList(await post<PayoutProvider[]>('BANKCARDLIST'));
      runInAction(() => {
        this.bankList = banks;
      });
    });
  }

  bindCard(card: NewCard): Promise<Outcome> {
    const binding = outcomeOf(async () => {
      await post('BINDCARD', { ...card, ...channel });
      auth.editUser({ isBindBank: 1 });
    });
    return changeBinding(binding, bankCard.getBankCards);
  }

  bindAlipay(account: { alipayAccount: string; captcha: string; name: string }): Promise<Outcome> {
    const binding = outcomeOf(async () => {
      await post('BINDALIPAY', account);
      auth.editUser({ isBindAlipay: 1 });
    });
    return changeBinding(binding, bankCard.getAlipays);
  }

  /** `userName` is the wallet's phone number. */
  bindOmbrix(wallet: { userName: string; password: string; captcha: string }): Promise<Outcome> {
    const binding = marked(this, 'bindingLoading', async () => {
      await post('BIND_OMBRIX', wallet);
      // Until the wallet itself has come, the last answer says that there is none.
      runInAction(() => {
        ombrix.hasAnswer = false;
      });
    });
    return changeBinding(binding, ombrix.getBindedOmbrixAddrs);
  }
}

export const bindCard = new BindCardStore();
