import type { IncomingMessage, Server } from 'node:http';
import type { Captchas } from './account/captcha';
import type { Account } from './accounts';
import type { Invitations } from './agent/invitations';
import type { Control } from './control';
import type { Files, Routes } from './handler';
import type { BetBook } from './lottery/bets';
import type { Answer } from './server';
import type { Switches } from './site/switches';
import type { SportsBook } from './sports/book';

/** What the features of one server have in common. */
export interface World {
  accounts: Map<string, Account>;
  control: Control;
  captchas: Captchas;
  switches: Switches;
  lotteryBook: BetBook;
  sportsBook: SportsBook;
  invitations: Invitations;
}

/** What a feature adds to the server. */
export interface Feature {
  routes: Routes;
  /** Does what has fallen due by now. An account is settled before each of its requests. */
  settle?: (account: Account, now: number) => void;
  /** JSON files by their path below the content server's address. */
  files?: Files;
  /** Its web pages, on the origin of the games. Undefined for a path that isn't its own. */
  page?: (path: string, request: IncomingMessage) => Answer | undefined | Promise<Answer | undefined>;
  /** For what speaks on the API's port other than by requests. The answer ends it. */
  attach?: (server: Server) => () => void;
}
