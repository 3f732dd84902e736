import { changeUser, sessionNumber, userBound } from '@/app/lib/userBound';
import { wait } from '@/app/lib/wait';
import { isAndroid } from '@/platform/platformName';
import type { CachePolicy } from './cachePolicies';
import { measure, measureOnce, phoneLead } from './clock';
import { asyncGetFastestDomain, baseAddress, isProductionServer } from './domains';
import { type FailureReport, type ReplyEnvelope, reportFailure, ServerError } from './failures';
import { REPEATED } from './mayBeBooked';
import { CacheStorage } from './requestCache';
import { REQUEST_KEYS, REQUEST_KINDS, type RequestKey } from './requestKeys';
import { renewSession, sessionHeaders, sessionRestored, setSession } from './session';
import { type Body, signedRequest } from './signedRequest';
import { responseDecrypt } from './signing';
import { forgetUserReplies } from './storage';
import { REPLY_SHAPES, type ReplyShape, tidyReply } from './tidyReply';
import { exchange, joinAddress, type Reply, TransportFailure } from './transport';

/** Waits before a reading request is sent again. */
const RETRY_WAITS = [2000, 3000, 5000];

const cache = new CacheStorage();

userBound(forgetUserReplies);

/** The reply came after somebody else had taken over the client: it is nobody's any more. */
export class LateReply extends Error {
  readonly propagate = false;
}

/** Requests that may be stored, while they are on their way. */
const underWay = new Map<string, Promise<unknown>>();

/** How often the replies of a path have been declared out of date. */
const editions = new Map<string, number>();

/** After a change on the server: no reply to this key that is stored, or on its way, answers a later request. */
export function forgetReplies(key: RequestKey, policy?: CachePolicy): Promise<void> {
  const path = REQUEST_KEYS[key];
  editions.set(path, (editions.get(path) ?? 0) + 1);
  return cache.removeAllOf(path, policy);
}

interface SendOptions {
  changes: boolean;
  /** A reply to it may begin a session: it counts whoever was there before. */
  beginsSession?: boolean;
  quiet?: boolean;
  shape?: ReplyShape;
}

const beginsSession = (path: string) =>
  [REQUEST_KEYS.LOGIN, REQUEST_KEYS.LOGINASPROXY, REQUEST_KEYS.REGIST, REQUEST_KEYS.GUESTSIGNUP].includes(path);

/**
 * A signed request by its key. Resolves with the reply's data, tidied (`tidyReply`), which may be nothing at all. Who
 * asks for something storable that is on its way already waits for the same reply.
 */
export async function post<T = unknown>(
  key: RequestKey,
  body?: Body,
  policy: CachePolicy = {},
): Promise<T | undefined> {
  await sessionRestored();
  const path = REQUEST_KEYS[key];
  const kind = REQUEST_KINDS[key];
  const shape = REPLY_SHAPES[key];
  const isPublic = kind === 'public';
  const session = sessionNumber();
  const identity = cache.key(path, body);

  if (policy.cache && !policy.force) {
    const stored = await cache.get(identity, policy);
    if (!isPublic && session !== sessionNumber()) throw new LateReply(path);
    if (stored) return stored as T;
  }
  const options = { changes: kind === 'changes', beginsSession: beginsSession(path), quiet: policy.quiet, shape };
  const edition = editions.get(path);
  const ask = async (isSecondTry = false): Promise<unknown> => {
    try {
      const data = withClockSkew(await send(path, body, options));
      if (policy.cache && edition === editions.get(path)) cache.set(identity, data, policy);
      return data;
    } catch (error) {
      // The same again for whoever has come meanwhile.
      if (isPublic && error instanceof LateReply) return ask();
      const isRepeated = error instanceof ServerError && error.errorcode === REPEATED;
      if (!isRepeated || options.changes || isSecondTry) throw error;
      // A browser had sent it twice by itself, and the answer to the first one is lost.
      error.propagate = false;
      return ask(true);
    }
  };
  if (!policy.cache || policy.force) return (await ask()) as T | undefined;

  const name = [isPublic ? '' : session, edition, identity].join();
  const reply = underWay.get(name) ?? ask().finally(() => underWay.delete(name));
  underWay.set(name, reply);
  return (await reply) as T | undefined;
}

/** The few account calls that have no key. They count as changes. */
export const postPath = <T = unknown>(path: string, body?: Body, quiet = false) =>
  send(path, body, { changes: true, beginsSession: beginsSession(path), quiet }) as Promise<T | undefined>;

/** A static or configuration file, by address or key. The stored copy is found whatever the query says. */
export async function get<T = unknown>(keyOrAddress: string, policy: CachePolicy = {}): Promise<T | undefined> {
  const address = (REQUEST_KEYS as Record<string, string>)[keyOrAddress] ?? keyOrAddress;
  const identity = address.split('?')[0] ?? '';

  if (policy.cache && !policy.force) {
    const stored = await cache.get(identity, policy);
    if (stored) return stored as T;
  }
  const reply = await reported({ quiet: policy.quiet, reads: true }, () =>
    withRetries(true, async () => {
      const full = joinAddress(baseAddress(), address);
      // The session is for the API server alone: other hosts have no use for it.
      const headers = full.startsWith(joinAddress(baseAddress(), '')) ? sessionHeaders() : {};
      return exchange({ method: 'GET', address: full, headers, isFresh: true });
    }),
  );
  const data = tidyReply(unscrambled(reply, address));
  if (policy.header) return { ...reply, data } as T;
  if (policy.cache) cache.set(identity, data, policy);
  return data as T | undefined;
}

async function send(path: string, body: Body, options: SendOptions): Promise<unknown> {
  await sessionRestored();
  const session = sessionNumber();
  const isLate = () => !options.beginsSession && session !== sessionNumber();
  if (isProductionServer()) await asyncGetFastestDomain();
  if (path !== REQUEST_KEYS.GETTIMESTAMP) await measureOnce(askServerTime);
  if (isLate()) throw new LateReply(path);

  const reply = await reported(
    { quiet: options.quiet, reads: !options.changes },
    () =>
      withRetries(!options.changes, async () => {
        if (isLate()) throw new LateReply(path);
        return exchange(await signedRequest(path, body));
      }),
    isLate,
  );
  if (isLate()) throw new LateReply(path);
  return outcome(path, reply, options);
}

/** Whoever comes back to the client may have set his phone's clock meanwhile. */
export const measureClockAgain = () => measure(askServerTime);

const askServerTime = () =>
  overCutConnection(async () => {
    const request = await signedRequest(REQUEST_KEYS.GETTIMESTAMP);
    const leftAt = Date.now();
    const envelope = unscrambled(await exchange(request), '') as ReplyEnvelope<{ timestamp: number }>;
    return { timestamp: envelope.data.timestamp, leftAt };
  });

/** Only requests that read are ever sent again: a bet that seemed to fail may have been booked. */
async function withRetries(reads: boolean, attempt: () => Promise<Reply>): Promise<Reply> {
  if (!reads) return attempt();
  for (const pause of RETRY_WAITS) {
    try {
      return await overCutConnection(attempt);
    } catch (failure) {
      if (!(failure instanceof TransportFailure) || isFinal(failure.message)) throw failure;
      await wait(pause);
    }
  }
  return overCutConnection(attempt);
}

/**
 * A connection that was kept open may have been cut meanwhile, which only the next request finds out. The other systems
 * then take a new one by themselves. Android would repeat changes too, and so is kept from it
 * (`plugins/withoutRepeatedRequests.js`).
 */
const overCutConnection = <Answer>(attempt: () => Promise<Answer>) =>
  attempt().catch((failure: Error) => {
    if (!isAndroid || failure.message !== CUT) throw failure;
    return attempt();
  });

const CUT = 'Network Error';
const isFinal = (message: string) => message === CUT || /timeout|code 500|413|404|429|403/.test(message);

/** Hands a failed exchange to the global handler, unless nobody has to know. */
async function reported(
  report: Pick<FailureReport, 'quiet' | 'reads'>,
  task: () => Promise<Reply>,
  isLate = () => false,
): Promise<Reply> {
  let reply: Reply;
  try {
    reply = await task();
  } catch (failure) {
    if (isLate()) throw new LateReply();
    const isKnown = failure instanceof LateReply || /413|404/.test((failure as Error).message);
    if (!isKnown) reportFailure({ ...report, error: failure as TransportFailure });
    throw failure;
  }
  if (reply.status !== 200 && !isLate()) {
    reportFailure({ ...report, reply: reply.data as ReplyEnvelope });
    throw new TransportFailure(`Unexpected status code ${reply.status}`, reply);
  }
  return reply;
}

function unscrambled(reply: Reply, address: string): unknown {
  const isScrambled = typeof reply.data === 'string' && !address.includes('D_Rh');
  return isScrambled ? responseDecrypt(reply.data as string) : reply.data;
}

function outcome(path: string, reply: Reply, options: SendOptions): unknown {
  const sent = unscrambled(reply, path) as ReplyEnvelope | null;
  if (!sent) throw new Error('empty reply');
  const envelope = { ...sent, data: tidyReply(sent.data, options.shape) };
  if (envelope.errorcode !== 200) {
    const error = new ServerError(envelope);
    // The caller's own handling runs first and may keep the global handler quiet.
    const session = sessionNumber();
    setTimeout(() => {
      const { quiet, changes } = options;
      if (error.propagate && session === sessionNumber()) reportFailure({ reply: envelope, quiet, reads: !changes });
    }, 0);
    throw error;
  }
  const token = reply.headers['auth-token'];
  const identity = reply.headers['auth-identity'];
  if (token && identity) {
    if (options.beginsSession) {
      changeUser();
      setSession({ token, identity });
    } else renewSession({ token, identity });
  }
  return envelope.data;
}

/** Replies that tell the server's time get the phone's skew beside it, in seconds; each row of a list its own. */
function withClockSkew(data: unknown): unknown {
  if (Array.isArray(data)) return data.map(withClockSkew);
  const { serverTime } = (data ?? {}) as { serverTime?: number };
  if (!serverTime || typeof data !== 'object') return data;
  // Both hold the time that a reply was under way, too: the smaller one is nearer to the truth.
  const sinceSent = Math.floor(Date.now() / 1000) - serverTime;
  return { ...data, diff: Math.min(sinceSent, phoneLead() ?? sinceSent) };
}
