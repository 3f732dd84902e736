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
  /** Six digits, empty until he has set one. */
  fundPassword: string;
  /** The first login asks for a password of his own. */
  mustResetPassword: boolean;
  /** What he has at game platforms, by platform id, in thousandths. */
  platformBalances: Map<number, number>;
  coupons: Record<string, unknown>[];
  devices: { bId: number; deviceName: string; deviceId: string }[];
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
    fundPassword: '',
    mustResetPassword: false,
    platformBalances: new Map(),
    coupons: [],
    devices: [],
  };
}

/** The one way money moves. */
export function move(account: Account, amount: number, reason: string, at: number) {
  account.balance += amount;
  account.movements.unshift({ amount, balance: account.balance, reason, at });
}

/** Thousandths as the wire writes money: "1234.5" yuan. */
export const yuan = (thousandths: number) => String(thousandths / 1000);
