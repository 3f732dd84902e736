import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as sleep } from 'node:timers/promises';
import { Captchas } from './account/captcha';
import { couponRoutes } from './account/coupons';
import { deviceRoutes } from './account/devices';
import { feedbackRoutes, type Uploads } from './account/feedback';
import { profileRoutes } from './account/profile';
import { signInRoutes } from './account/signIn';
import { vipRoutes } from './account/vip';
import { startAgent } from './agent/agent';
import { Invitations } from './agent/invitations';
import { createApi } from './api';
import { type ChatOptions, startChat } from './chat/chat';
import { Control, command } from './control';
import { demoAccounts } from './demoAccounts';
import type { Feature, World } from './feature';
import { startGames } from './games/games';
import type { Files } from './handler';
import { startHome } from './home/home';
import { type LotteryOptions, startLotteries } from './lottery/lottery';
import { startOrders } from './orders/orders';
import { sitePages } from './pages/sitePages';
import { startPromotions } from './promotions/promotions';
import { startResults } from './results/results';
import { startSecurity } from './security/security';
import { type Answer, allowPages, bodyOf, close, json, listen, send } from './server';
import { Sessions } from './sessions';
import { file } from './site/files';
import { homeRoutes } from './site/home';
import { siteRoutes } from './site/site';
import { sportRoutes } from './site/sports';
import { SWITCHES, type Switches } from './site/switches';
import { SportsBook } from './sports/book';
import type { FixtureOptions } from './sports/fixtures';
import { startSports } from './sports/sports';
import { startWallet } from './wallet/wallet';

export interface SandboxOptions {
  /** Where the API listens, and where games and web pages do. 0 takes any free port. */
  port?: number;
  gamePort?: number;
  /** The home tab greets with windows and a board. */
  popups?: boolean;
  lottery?: LotteryOptions;
  sports?: FixtureOptions;
  chat?: ChatOptions;
  switches?: Partial<Switches>;
}

const pathOf = (request: IncomingMessage) =>
  decodeURIComponent(new URL(request.url ?? '/', 'http://sandbox').pathname).replace(/^\/+(talvix\/+)?/, '');

/** The platform's side, on this machine alone. */
export async function startSandbox(options: SandboxOptions = {}) {
  const sessions = new Sessions();
  const captchas = new Captchas();
  const control = new Control(sessions, captchas);
  const accounts = new Map(demoAccounts(control.now()).map((account) => [account.userName, account]));
  const uploads: Uploads = new Map();
  const lotteries = startLotteries(options.lottery);
  const switches = { ...SWITCHES, ...options.switches };
  const world: World = {
    accounts,
    control,
    captchas,
    switches,
    lotteryBook: lotteries.book,
    sportsBook: new SportsBook(),
    invitations: new Invitations(),
  };

  const sports = startSports(world, options.sports);

  /** Tests reach what a feature keeps by its name here. */
  const features = {
    lottery: lotteries,

    home: startHome(world, options.popups),

    games: startGames(world),

    security: startSecurity(world),

    wallet: startWallet(world),

    orders: startOrders(world),

    results: startResults(lotteries, sports.fixtures),

    sports,

    chat: startChat(world, options.chat),

    agent: startAgent(world),

    promotions: startPromotions(world),
  };
  const all: Feature[] = Object.values(features);
  const files: Files = (path, now) => all.map((one) => one.files?.(path, now)).find((data) => data !== undefined);

  async function answerPage(request: IncomingMessage): Promise<Answer> {
    const path = pathOf(request);
    for (const feature of all) {
      const own = await feature.page?.(path, request);
      if (own) return own;
    }
    const page = sitePages[path];
    return page ? { type: 'text/html; charset=utf-8', text: page } : json(null, 404);
  }
  const pages = await listen(options.gamePort ?? 0, answering(answerPage));

  const answerApi = createApi({
    routes: {
      ...siteRoutes(switches),
      ...homeRoutes,
      ...sportRoutes,
      ...signInRoutes(world),
      ...profileRoutes(accounts),
      ...vipRoutes,
      ...couponRoutes,
      ...deviceRoutes,
      ...feedbackRoutes(uploads),
      ...Object.fromEntries(all.flatMap(({ routes }) => Object.entries(routes))),
    },
    sessions,
    control,
    pages: pages.origin,
    settle: (account, now) => {
      for (const feature of all) feature.settle?.(account, now);
    },
  });

  async function answer(request: IncomingMessage): Promise<Answer | undefined> {
    const path = pathOf(request);
    const { method = '', headers } = request;
    const text = await bodyOf(request);
    if (path.startsWith('control/')) {
      // Tests call this from outside a browser; no page has any business here.
      const done = headers.origin
        ? undefined
        : command(control, path.slice('control/'.length), JSON.parse(text || '{}'));
      return done ? json(done.answer) : json(null, 404);
    }

    const isApi = method === 'POST';
    const fault = control.take(path, isApi);
    let reply: Answer;
    if (isApi) {
      reply = await answerApi(path, headers, text, fault);
    } else {
      control.saw({ method, path, body: {}, headers, at: control.now() });
      const host = String(headers.host);
      reply = file(path, { host, pages: pages.origin, now: control.now(), uploads, files });
      if (fault?.status) reply = json(null, fault.status);
      else if (fault && 'data' in fault) reply = json(fault.data);
    }
    await fault?.pause?.();
    // A test that has ended doesn't wait for it.
    if (fault?.delay) await sleep(fault.delay, undefined, { ref: false });
    return fault?.drop ? undefined : reply;
  }
  const api = await listen(options.port ?? 0, answering(answer));
  const attached = all.map((feature) => feature.attach?.(api.server));

  return {
    /** What a client takes as its `apiServer`. */
    address: `${api.origin}/talvix`,
    /** The same server as a production address: a client then looks for the fastest domain first. */
    productionAddress: api.origin,
    /** Where external games and the platform's web pages live: an origin of their own. */
    gameAddress: pages.origin,
    ...world,
    features,
    close: async () => {
      for (const detach of attached) detach?.();
      await Promise.all([close(api.server), close(pages.server)]);
    },
  };
}

export type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

/** Sends what `answer` gives; nothing at all cuts the connection. */
const answering =
  (answer: (request: IncomingMessage) => Promise<Answer | undefined>) =>
  async (request: IncomingMessage, response: ServerResponse) => {
    allowPages(request, response);
    if (request.method === 'OPTIONS') return send(response, { status: 204, text: '' });
    try {
      const reply = await answer(request);
      if (reply) send(response, reply);
      else request.socket.destroy();
    } catch (error) {
      console.error(`${request.method} ${request.url}`, error);
      send(response, json({ errorcode: 500, message: String(error), data: null }, 500));
    }
  };
