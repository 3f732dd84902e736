import type { Account } from './accounts';

/** One request that has passed the signature check. */
export interface Call {
  body: Record<string, unknown>;
  /** Who sent it, by his session headers; nobody when he is logged out. */
  account: Account | undefined;
  /** Server time in epoch milliseconds. Tests may set the clock. */
  now: number;
}

/** Answers with the reply's `data`, or throws a `Refusal`. */
export type Handler = (call: Call) => unknown | Promise<unknown>;

/** Handlers by path, without the leading "/". */
export type Routes = Record<string, Handler>;

/** What the platform says no with. */
export class Refusal extends Error {
  constructor(
    readonly errorcode: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

/** For handlers that need a logged-in player. */
export function signedIn(call: Call): Account {
  if (!call.account) throw new Refusal(101021, '请先登录');
  return call.account;
}
