import { makeAutoObservable } from 'mobx';
import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { isOn } from '@/app/lib/records';
import { digitalWallet } from '../payout/digitalWalletStore';
import { ombrix } from '../payout/ombrixStore';
import type { PayoutAccount } from '../payout/payoutAccount';
import { addressTitle, boundAddressOf, needsBoundAddress, type ProcessedType } from './withdrawTypes';

const { USDT, WALLET, OMBRIX, CRYPTO } = WITHDRAW_TYPE;

type Id = PayoutAccount['id'];

export type WithdrawRequest = {
  amount: string;
  fundsPassword: string;
  withdrawType: number;
  usdtType?: number;
  usdtAddress?: string;
  userBankId?: Id | null;
};

/** One of the three; the last is an account's id. */
interface ChoiceChange {
  selectTypeIndex?: number;
  selectCategoryIndex?: number;
  selectListItemIndex?: Id;
}

/** The one with this id; the first while none has been picked. */
const picked = (choices: PayoutAccount[], id: Id) =>
  (id === undefined ? choices[0] : choices.find((one) => one.id === id)) ?? null;

/**
 * The part of `withDraw` that knows where the money is to go, and how much. It keeps ids alone: account and address are
 * looked up in the lists as they are now, so the screen and the request can't differ.
 */
export class WithdrawChoice {
  private typeId = 0;
  private categoryId: Id = undefined;
  private accountId: Id = undefined;
  private typedAddress?: string = undefined;
  private amount = '';

  constructor(private readonly types: () => ProcessedType[]) {
    makeAutoObservable<this, 'types'>(this, { types: false }, { autoBind: true });
  }

  /** What the chosen type can pay to. */
  get accounts(): PayoutAccount[] {
    if (this.typeId === OMBRIX) return ombrix.isBind ? [ombrix.bindAddr] : [];
    return this.type?.list ?? [];
  }

  get params() {
    const { type, accounts, accountId } = this;
    const selectCategory = picked(type?.subCategories ?? [], this.categoryId);
    // The Ombrix wallet is chosen by hand.
    const selectListItem = this.typeId === OMBRIX && accountId === undefined ? null : picked(accounts, accountId);
    return {
      selectTypeIndex: type?.id ?? 0,
      selectType: type,
      selectCategoryIndex: selectCategory && (type?.subCategories.indexOf(selectCategory) ?? null),
      selectCategory,
      selectListItemIndex: selectListItem?.id ?? null,
      selectListItem,
    };
  }

  /** The wallet, chain or account that is paid to. */
  get target(): PayoutAccount | null {
    return this.typeId === WALLET ? this.params.selectCategory : this.params.selectListItem;
  }

  get form(): { addr: string; amount: string } {
    const { typeId, target, amount } = this;
    const own = addressTitle(typeId) ? boundAddressOf(target) : target?.userWalletAddress;
    return { addr: (needsBoundAddress(typeId) ? own : (this.typedAddress ?? own)) ?? '', amount };
  }

  /** What the player is told while the money has nowhere to go. */
  get missingTarget(): string | undefined {
    const title = addressTitle(this.typeId);
    if (!this.target && this.typeId !== CRYPTO) return '请选择提款账户';
    return title && !this.form.addr ? `输入${title}` : undefined;
  }

  get request(): Omit<WithdrawRequest, 'fundsPassword'> {
    const { typeId: withdrawType, target } = this;
    const { amount, addr: usdtAddress } = this.form;
    if (withdrawType === USDT) return { amount, withdrawType, usdtType: Number(target?.id), usdtAddress };
    if (withdrawType === WALLET) return { amount, withdrawType, usdtAddress, userBankId: Number(target?.id) };
    return { amount, withdrawType, userBankId: target?.id ?? null };
  }

  /** Chooses the first type on offer, unless one is chosen. */
  preprocess() {
    if (!this.type) this.updateParams({ selectTypeIndex: this.types().find(({ status }) => isOn(status))?.id });
  }

  /** Another type empties the form. Choosing what is chosen changes nothing. */
  updateParams({ selectTypeIndex, selectCategoryIndex, selectListItemIndex }: ChoiceChange) {
    if (selectTypeIndex !== this.typeId && this.types().some(({ id }) => id === selectTypeIndex)) {
      this.clearParams();
      this.typeId = Number(selectTypeIndex);
    }
    const before = this.target?.id;
    if (selectCategoryIndex !== undefined) this.categoryId = this.type?.subCategories[selectCategoryIndex]?.id;
    if (selectListItemIndex !== undefined) this.accountId = selectListItemIndex;
    if (this.target?.id !== before && digitalWallet.bindAddrList.length > 0) this.typedAddress = undefined;
  }

  clearParams() {
    this.typeId = 0;
    this.categoryId = this.accountId = undefined;
    this.clearFormData();
  }

  updateFormData({ addr = this.typedAddress, amount = this.amount }: { addr?: string; amount?: string }) {
    this.typedAddress = addr;
    this.amount = amount;
  }

  clearFormData() {
    this.typedAddress = undefined;
    this.amount = '';
  }

  private get type(): ProcessedType | null {
    return this.types().find(({ id, status }) => id === this.typeId && isOn(status)) ?? null;
  }
}
