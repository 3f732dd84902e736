/** A player as the platform keeps him. Money is counted in thousandths, so that sums are exact. */
export interface Account {
  userName: string;
  password: string;
  identity: 'guest' | 'normal' | 'special';
  /** In thousandths of a yuan. */
  balance: number;
  movements: Movement[];
  /** Everything else that the user-info reply carries. */
  profile: Record<string, unknown>;
}

export interface Movement {
  amount: number;
  balance: number;
  reason: string;
  at: number;
}

/** The one way money moves. */
export function move(account: Account, amount: number, reason: string, at: number) {
  account.balance += amount;
  account.movements.unshift({ amount, balance: account.balance, reason, at });
}
