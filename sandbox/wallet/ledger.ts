import { type Account, move } from '../accounts';
import { writtenTime } from '../time';

/** Sums are in thousandths. */
interface Entry {
  no: string;
  typeId: number;
  typeName: string;
  amount: number;
  at: number;
  remark: string;
  /** His balance after it was booked. */
  balance?: number;
}

export interface Deposit extends Entry {
  bonus: number;
  isPaid: boolean;
  /** When it is credited without anybody's doing. */
  dueAt?: number;
}

export interface Withdrawal extends Entry {
  fee: number;
  isReceived: boolean;
}

export const DEPOSIT_TYPES = ['在线充值', '转账充值', '系统充值'];
export const WITHDRAW_TYPES = [
  { id: 1, name: '银行卡', status: 1 },
  { id: 2, name: '支付宝', status: 1 },
  { id: 3, name: 'USDT', status: 1 },
  { id: 5, name: '数字钱包', status: 1 },
  { id: 6, name: 'Ombrix', status: 1 },
  { id: 9, name: '加密货币', status: 1 },
];

/** One player's deposits and withdrawals, newest first, and the coins in his Ombrix wallet. */
interface Ledger {
  deposits: Deposit[];
  withdrawals: Withdrawal[];
  coins: number;
}

const ledgers = new WeakMap<Account, Ledger>();
let lastNumber = 0;

export const orderNumber = (letter: string, at: number) =>
  `${letter}${writtenTime(at).replace(/\D/g, '')}${String(++lastNumber).padStart(4, '0')}`;

/** It begins with what the account has brought along. */
export function ledgerOf(account: Account): Ledger {
  const past = (reason: string, letter: string, typeName: string) =>
    account.movements
      .filter((movement) => movement.reason === reason)
      .map(({ amount, balance, at }) => {
        return { no: orderNumber(letter, at), typeId: 1, typeName, amount: Math.abs(amount), at, balance, remark: '' };
      });
  const ledger = ledgers.get(account) ?? {
    deposits: past('充值', 'R', '在线充值').map((entry) => ({ ...entry, bonus: 0, isPaid: true })),
    withdrawals: past('提现', 'W', '银行卡').map((entry) => ({ ...entry, fee: 0, isReceived: true })),
    coins: 5_000_000,
  };
  ledgers.set(account, ledger);
  return ledger;
}

export function bookDeposit(account: Account, deposit: Omit<Deposit, 'no' | 'typeName' | 'isPaid'>): Deposit {
  const typeName = String(DEPOSIT_TYPES[deposit.typeId - 1]);
  const booked = { ...deposit, no: orderNumber('R', deposit.at), typeName, isPaid: false };
  ledgerOf(account).deposits.unshift(booked);
  return booked;
}

export function credit(account: Account, deposit: Deposit, now: number) {
  if (deposit.isPaid) return;
  move(account, deposit.amount + deposit.bonus, '充值', now);
  Object.assign(deposit, { isPaid: true, balance: account.balance });
}

/** Yuan as a client sends them; not a number for whatever isn't a sum above 0. */
export const thousandths = (amount: unknown) =>
  /^\d*\.?\d*$/.test(String(amount)) && Number(amount) > 0 ? Math.round(Number(amount) * 1000) : Number.NaN;
