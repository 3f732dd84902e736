/*
 * Turns a client's request into an answer: the body is shown to control, unsealed, handed to the
 * handler that the path names, and the result wrapped with an errorcode and a message. Session
 * headers travel beside that reply and go out only when it succeeds. A Refusal becomes a reply
 * with its own errorcode. A fault may keep the handler from running, or replace parts of the reply
 * once the handler is done.
 */
import type { IncomingHttpHeaders } from 'node:http';
import type { Account } from './accounts';
import type { Control, Fault } from './control';
import { Refusal, type Routes } from './handler';
import { open, scramble } from './seal';
import { type Answer, json } from './server';
import type { Sessions } from './sessions';

interface Platform {
  routes: Routes;
  sessions: Sessions;
  control: Control;
  /** Where games and web pages are. */
  pages: string;
  /** Does what has fallen due by now: an account is up to date before any handler sees it. */
  settle: (account: Account, now: number) => void;
}

/**
 * A fault that only swaps the data or scrambles the text does not count here, so the handler still
 * runs for it.
 */
const fails = (fault?: Fault) => Boolean(fault?.status || fault?.errorcode || fault?.drop);

/** Answers the signed requests of clients. */
export function createApi({ routes, sessions, control, pages, settle }: Platform) {
  // Shared by all requests to this api, since open needs the same set from one request to the
  // next.
  const nonces = new Set<string>();

  /** What the handler says to one request, and the session headers that go with it. */
  async function handle(path: string, headers: IncomingHttpHeaders, body: Record<string, unknown>, now: number) {
    const token = String(headers['auth-token'] ?? '');
    let session: Record<string, string> | undefined;
    const carry = (account: Account, fresh: string) => {
      session = { 'auth-token': fresh, 'auth-identity': account.identity };
    };
    const account = sessions.find(token, now);
    if (account) settle(account, now);
    const data = await routes[path]?.({
      body,
      account,
      lostSession: token !== '' && !account,
      now,
      device: String(headers['device-id']),
      origin: `http://${headers.host}`,
      pages,
      // Filling session here also keeps the renewal below from replacing the token just begun.
      beginSession: (whose) => carry(whose, sessions.begin(whose, now)),
      endSession: () => sessions.end(token),
    });
    // Only now, for a refusal would never tell him his new token.
    const renewed = session ? undefined : sessions.renewal(token, now);
    if (account && renewed) carry(account, renewed);
    return { data: data ?? null, session };
  }

  return async (path: string, headers: IncomingHttpHeaders, text: string, fault?: Fault): Promise<Answer> => {
    const now = control.now();
    const seen = control.saw({ method: 'POST', path, body: JSON.parse(text || '{}'), headers, at: now });
    if (!routes[path]) return json({ errorcode: 404, message: `没有这个接口：${path}`, data: null }, 404);

    const reply = { errorcode: 200, message: 'success', data: null as unknown };
    let key = '';
    let session: Record<string, string> | undefined;
    try {
      const opened = open(path, headers, seen.body, now, nonces);
      key = opened.key;
      // The record now carries the opened body in place of the sealed one that came in.
      seen.body = opened.body;
      // With booked, the handler does its work although the client is told of a failure, as when
      // an answer is lost after the bet was taken.
      if (!fails(fault) || fault?.booked) {
        const done = await handle(path, headers, opened.body, now);
        reply.data = done.data;
        session = done.session;
      }
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      Object.assign(reply, { errorcode: error.errorcode, message: error.message, data: error.data ?? null });
    }

    // Faults come after the handler, so they override its success as well as its refusal.
    if (fault?.errorcode) Object.assign(reply, { errorcode: fault.errorcode, message: fault.message ?? '请求失败' });
    if (fault && 'data' in fault) reply.data = fault.data;
    const answer = json(reply, fault?.status);
    if (reply.errorcode === 200 && !fault?.status) answer.headers = session;
    if (fault?.scrambled)
      return { ...answer, type: 'text/plain; charset=utf-8', text: scramble(`${answer.text}`, key) };
    return answer;
  };
}
