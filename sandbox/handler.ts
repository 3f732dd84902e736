import type { Account } from './accounts';

/** One request that has passed the signature check. */
export interface Call {
  body: Record<string, unknown>;
  /** Who sent it, by his session headers; nobody when he is logged out. */
  account: Account | undefined;
  /** He sent a session that has ended. */
  lostSession: boolean;
  /** Server time in epoch milliseconds. Tests may set the clock. */
  now: number;
  /** The installation that asks, by its Device-Id header. */
  device: string;
  /** Where this server is reached: scheme, host and port. */
  origin: string;
  /** Where games and the platform's web pages are, an origin of their own. */
  pages: string;
  /** Makes the reply carry the headers of a new session. */
  beginSession: (account: Account) => void;
  /** Ends the session that sent this, if there is one. */
  endSession: () => void;
}

/** Answers with the reply's `data`, or throws a `Refusal`. */
type Handler = (call: Call) => unknown | Promise<unknown>;

/** Handlers by path, without the leading "/". */
export type Routes = Record<string, Handler>;

/**
 * JSON files of the content server by their path, such as "talvix/lottery_play_config/7.json".
 * Undefined when there is no such file.
 */
export type Files = (path: string, now: number) => unknown;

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
  if (call.lostSession) throw new Refusal(10010, '登录已失效，请重新登录');
  if (!call.account) throw new Refusal(101021, '请先登录');
  return call.account;
}

/** The page of a list that a request asks for by `page` and `count`. */
export const pageOf = <T>(list: T[], { page = 1, count = 30 }: Call['body']) =>
  list.slice((Number(page) - 1) * Number(count), Number(page) * Number(count));
