import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as sleep } from 'node:timers/promises';
import { Captchas } from './account/captcha';
import { couponRoutes } from './account/coupons';
import { profileRoutes } from './account/profile';
import { signInRoutes } from './account/signIn';
import type { Account } from './accounts';
import { Control, command, type Fault } from './control';
import { demoAccounts } from './demoAccounts';
import { type Call, Refusal, type Routes } from './handler';
import { open, scramble } from './seal';
import { type Answer, allowPages, bodyOf, close, json, listen, send } from './server';
import { Sessions } from './sessions';
import { siteRoutes } from './site/site';

export interface SandboxOptions {
  /** Where the API listens, and where games and web pages do. 0 takes any free port. */
  port?: number;
  gamePort?: number;
}

/** The platform's side, on this machine alone. */
export async function startSandbox({ port = 0, gamePort = 0 }: SandboxOptions = {}) {
  const accounts = new Map<string, Account>();
  const sessions = new Sessions();
  const captchas = new Captchas();
  const control = new Control(sessions, captchas);
  const nonces = new Set<string>();
  for (const account of demoAccounts(control.now())) accounts.set(account.userName, account);

  const routes: Routes = {
    ...siteRoutes,
    ...signInRoutes(accounts, captchas),
    ...profileRoutes(accounts),
    ...couponRoutes,
  };

  async function answerApi(path: string, request: IncomingMessage, fault?: Fault): Promise<Answer> {
    const handler = routes[path];
    const { headers } = request;
    const text = await bodyOf(request);
    const now = control.now();
    const seen = { method: 'POST', path, body: JSON.parse(text || '{}'), headers, at: now };
    control.seen.push(seen);
    if (!handler) return json({ errorcode: 404, message: `没有这个接口：${path}`, data: null }, 404);

    const sessionHeaders: Record<string, string> = {};
    let key = '';
    const reply = { errorcode: 200, message: 'success', data: null as unknown };
    try {
      const opened = open(path, headers, seen.body, now, nonces);
      key = opened.key;
      seen.body = opened.body;
      const token = String(headers['auth-token'] ?? '');
      const carry = (account: Account, fresh: string) => {
        sessionHeaders['auth-token'] = fresh;
        sessionHeaders['auth-identity'] = account.identity;
      };
      const account = sessions.find(token, now);
      const renewed = sessions.renewal(token, now);
      if (account && renewed) carry(account, renewed);
      const call: Call = {
        body: opened.body,
        account,
        lostSession: token !== '' && !account,
        now,
        device: String(headers['device-id']),
        origin: `http://${headers.host}`,
        beginSession: (whose) => carry(whose, sessions.begin(whose, now)),
        endSession: () => sessions.end(token),
      };
      if (!fails(fault) || fault?.booked) reply.data = (await handler(call)) ?? null;
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      Object.assign(reply, { errorcode: error.errorcode, message: error.message, data: error.data ?? null });
    }
    if (fault?.errorcode) {
      Object.assign(reply, {
        errorcode: fault.errorcode,
        message: fault.message ?? '请求失败',
        data: fault.data ?? null,
      });
    }
    const answer = json(reply, fault?.status);
    if (reply.errorcode === 200 && answer.status === 200) answer.headers = sessionHeaders;
    if (fault?.scrambled) return { ...answer, type: 'text/plain; charset=utf-8', text: scramble(answer.text, key) };
    return answer;
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    allowPages(request, response);
    if (request.method === 'OPTIONS') return send(response, { status: 204, text: '' });
    const { pathname } = new URL(request.url ?? '/', 'http://sandbox');
    const path = decodeURIComponent(pathname).replace(/^\/+(talvix\/+)?/, '');

    if (path.startsWith('control/')) {
      // Tests call this from outside a browser; no page has any business here.
      const done = request.headers.origin
        ? undefined
        : command(control, path.slice('control/'.length), JSON.parse((await bodyOf(request)) || '{}'));
      return send(response, done ? json(done.answer) : json(null, 404));
    }

    const isApi = request.method === 'POST';
    const fault = control.take(path, isApi);
    if (fault?.delay) await sleep(fault.delay);
    const reply = isApi ? await answerApi(path, request, fault) : json(null, 404);
    if (fault?.drop) request.socket.destroy();
    else send(response, reply);
  }

  const api = await listen(port, (request, response) => {
    answer(request, response).catch((error: unknown) => {
      console.error(`${request.method} ${request.url}`, error);
      send(response, json({ errorcode: 500, message: String(error), data: null }, 500));
    });
  });

  const pages = await listen(gamePort, (_request, response) => send(response, json(null, 404)));

  return {
    /** What a client takes as its `apiServer`. */
    address: `${api.origin}/talvix`,
    origin: api.origin,
    /** Where external games and the platform's web pages live: an origin of their own. */
    gameAddress: pages.origin,
    accounts,
    control,
    close: () => Promise.all([close(api.server), close(pages.server)]),
  };
}

export type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

const fails = (fault?: Fault) => Boolean(fault && (fault.status || fault.errorcode || fault.drop));
