import { forgetClock } from '@/app/net/clock';
import { auth } from '@/app/session/auth';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Account } from '../../sandbox/accounts';
import type { Fault } from '../../sandbox/control';
import type { Sandbox, SandboxOptions } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

export const FOOTBALL = { id: 1, engName: 'football', name: '足球' };
export const BASKETBALL = { id: 2, engName: 'basketball', name: '篮球' };

export const toast = () => toastHolder.toast?.text;

/** What the tests of both sections stand on: the demo player logged in, at a server whose clock stands still. */
export function bookmakerForTests(options?: SandboxOptions) {
  const server = {
    sandbox: undefined as unknown as Sandbox,
    get fixtures() {
      return server.sandbox.features.sports.fixtures;
    },
    account: () => server.sandbox.accounts.get('talvix01') as Account,
    booked: () => server.sandbox.sportsBook.of(server.account()),
    sent: (path: string) => server.sandbox.control.requests({ path }).map(({ body }) => body),
    legsSent: (path = 'api/Order/bet') => server.sent(path).map(({ betInfo }) => JSON.parse(String(betInfo))),
    fault: (path: string, terms: Omit<Fault, 'path'>) => server.sandbox.control.fault({ path, ...terms }),
    hold: (path: string, terms?: Omit<Fault, 'path'>) => server.sandbox.control.hold({ path, ...terms }),
  };

  beforeAll(async () => {
    server.sandbox = await startServer(options);
    jest.spyOn(server.sandbox.control, 'now').mockReturnValue(server.fixtures.startedAt);
  });
  beforeEach(async () => {
    server.sandbox.control.reset();
    server.fixtures.reset();
    forgetClock();
    if (!auth.isLogin) await signIn(server.sandbox);
  });
  afterEach(() => toastHolder.end());
  afterAll(() => server.sandbox.close());
  return server;
}
