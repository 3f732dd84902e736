export type Identity = 'guest' | 'normal' | 'special';

/** A player as the platform keeps him. Money is counted in thousandths, so that sums are exact. */
export interface Account {
  userName: string;
  password: string;
  identity: Identity;
  /** In thousandths of a yuan. */
  balance: number;
  movements: Movement[];
  /** Everything else that the user-info reply carries. */
  profile: Record<string, unknown>;
  createdAt: number;
  /** The holder's legal name, empty until he has given it. */
  realName: string;
  /** Six digits, empty until he has set one. */
  fundPassword: string;
  /** What the first login asks for: a password of his own, or that he proves who he is. */
  firstLogin?: 'reset' | 'verify';
  /** What he has at game platforms, by platform id, in thousandths. */
  platformBalances: Map<number, number>;
  coupons: Coupon[];
  /** What he played last, newest first. */
  recents: Played[];
  devices: { bId: number; deviceName: string; deviceId: string }[];
}

export interface Coupon {
  id: number;
  name: string;
  /** In yuan, like the least sum that it is good for. */
  amount: number;
  thresholdAmount: number;
  useType: 'digitalBet' | 'sportsBet' | 'allBet' | 'recharge' | 'unlimit';
  used: boolean;
  expires: number;
}

interface Played {
  type: 'digital' | 'sports' | 'game';
  id: number;
}

export interface Movement {
  amount: number;
  balance: number;
  reason: string;
  at: number;
}

export function newAccount(userName: string, password: string, identity: Identity, createdAt: number): Account {
  return {
    userName,
    password,
    identity,
    balance: 0,
    movements: [],
    profile: {},
    createdAt,
    realName: '',
    fundPassword: '',
    platformBalances: new Map(),
    coupons: [],
    recents: [],
    devices: [],
  };
}

/** The one way money moves. */
export function move(account: Account, amount: number, reason: string, at: number) {
  account.balance += amount;
  account.movements.unshift({ amount, balance: account.balance, reason, at });
}

export function played(account: Account, type: Played['type'], id: number) {
  const others = account.recents.filter((one) => one.type !== type || one.id !== id);
  account.recents = [{ type, id }, ...others].slice(0, 10);
}

/** Thousandths as the wire writes money: "1234.5" yuan. */
export const yuan = (thousandths: number) => String(thousandths / 1000);
