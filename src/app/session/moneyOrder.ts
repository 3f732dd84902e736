import { makeAutoObservable, observable, runInAction } from 'mobx';
import { sha1 } from '@/app/lib/digests';
import { type Failure, type Outcome, outcomeOf } from '@/app/lib/outcome';
import { sessionNumber } from '@/app/lib/userBound';
import { LOGOUT_ERROR_CODES, ServerError } from '@/app/net/failures';
import { forgetReplies } from '@/app/net/httpClient';
import { mayBeBooked, refusalIn } from '@/app/net/mayBeBooked';
import { getStorageItem, setStorageItem, storage } from '@/app/net/storage';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { auth } from './auth';

/**
 * How an order ends. "sent": the server has booked it. "failed": it has said no. "busy": nothing went out, since
 * another one of its kind is under way or the player thought better of it. "unknown": it may be booked, and he is told.
 */
export type OrderResult<T = unknown> =
  { status: 'sent'; data: T } | { status: 'failed'; error: Failure } | { status: 'busy' } | { status: 'unknown' };

export type OrderStatus = OrderResult['status'];

interface KindOptions {
  /** What the player does, and where he can see whether it worked: "投注" and "注单". */
  action: string;
  records: string;
  /** It adds to the player's lists of bets. */
  isBet?: boolean;
  /** The server books it once however often it is asked, so nobody is warned against trying again. */
  booksOnce?: boolean;
  /** In place of the usual words about a result that is unknown. */
  unknownText?: string;
}

/** Orders of one kind go out one at a time, whichever screen they come from. */
export class OrderKind {
  /** One is under way, from the press to its result. */
  isOut = false;

  /** The name is part of a key on the phone. */
  constructor(
    readonly name: string,
    readonly options: KindOptions,
  ) {
    makeAutoObservable(this, { name: false, options: false });
  }

  setOut(isOut: boolean) {
    this.isOut = isOut;
  }
}

const bets = observable.box(0);

/** How many bets have been booked, or may have been: a list that was asked for before the last one lacks it. */
export const betsSoFar = () => bets.get();

interface OrderOptions<T> {
  /** What has to be checked or asked last of all. False calls the order off. */
  ready?: () => Promise<boolean>;
  /** For a request whose accepted reply can still mean no. */
  refusal?: (data: T) => Failure | undefined;
}

/**
 * The one road of everything that moves money: `send` runs once at most. A refusal also goes to the global handler,
 * unless the caller sets `propagate` of its error to false at once.
 */
export async function moneyOrder<T>(
  kind: OrderKind,
  send: () => Promise<T>,
  { ready, refusal }: OrderOptions<T> = {},
): Promise<OrderResult<T>> {
  if (kind.isOut) return { status: 'busy' };
  kind.setOut(true);
  try {
    const { userName = '' } = auth.user;
    const session = sessionNumber();
    const mark = markOf(kind, userName);
    if (!(await mayOrderAgain(kind, mark)) || !(await (ready?.() ?? true))) return { status: 'busy' };

    await mark.set();
    if (session !== sessionNumber()) {
      mark.remove();
      return { status: 'busy' };
    }
    const result = resultOf(await outcomeOf(send), kind, refusal);
    if (result.status !== 'unknown') mark.remove();
    else if (userName === auth.user.userName) showToast(unknownText(kind));
    if (result.status !== 'failed' && kind.options.isBet) {
      void forgetReplies('GETDIGITALORDERS');
      runInAction(() => bets.set(bets.get() + 1));
    }
    // After a refusal too: it may rest on what has changed elsewhere.
    void auth.refreshBalance('ORDER');
    return result;
  } finally {
    kind.setOut(false);
  }
}

function resultOf<T>(outcome: Outcome<T>, kind: OrderKind, refusal: OrderOptions<T>['refusal']): OrderResult<T> {
  if (outcome.ok) {
    const error = refusal?.(outcome.data);
    return error ? { status: 'failed', error } : { status: 'sent', data: outcome.data };
  }
  const { error } = outcome;
  if (mayBeBooked(error)) {
    // Any other message would pass for a refusal.
    error.propagate = false;
    return { status: 'unknown' };
  }
  const said = refusalIn(error);
  const message = said?.message || `${kind.options.action}未成功，请稍候重试`;
  // Some statuses pass without a message, which is too little where money is concerned. A lost session has its own.
  if (!(error instanceof ServerError || LOGOUT_ERROR_CODES.includes(said?.errorcode ?? 0))) showToast(message);
  return { status: 'failed', error: Object.assign(error, said, { message }) };
}

const unknownText = ({ options: { action, records, unknownText } }: OrderKind) =>
  unknownText ?? `网络异常，${action}结果未知，请先查看${records}`;

/**
 * Says that this player's last order may be booked. It lies on the phone from before the request leaves, since people
 * reload or kill the client after a network error. A storage that fails stops no order.
 */
function markOf({ name, options }: OrderKind, userName: string) {
  const key = `@UNSURE:${name}:${sha1(userName)}`;
  return {
    isSet: () => getStorageItem(key, false),
    set: async () => (options.booksOnce ? undefined : setStorageItem(key, true)),
    // Not waited for: whoever deals with a refusal himself must hear of it before the global handler does.
    remove: () => void storage.remove(key).catch(() => undefined),
  };
}

/** After an order whose result is unknown the player decides himself whether he orders again. */
async function mayOrderAgain({ options: { action, records } }: OrderKind, mark: ReturnType<typeof markOf>) {
  if (!(await mark.isSet())) return true;
  const goesOn = await showConfirm({ title: `上次${action}结果未知，请先查看${records}。是否继续${action}？` });
  if (goesOn) mark.remove();
  return goesOn;
}
