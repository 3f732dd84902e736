/*
 * Fills the inbox of `talvix01`, who must already be among the accounts, and serves the inbox
 * routes along with pop-ups, which stay empty unless asked for.
 */
import type { Account } from '../accounts';
import type { Feature, World } from '../feature';
import { addPastMessages, inboxRoutes } from './inbox';
import { NO_POPUPS, popups } from './popups';

export function startHome({ accounts, control }: World, hasPopups = false): Feature {
  addPastMessages(accounts.get('talvix01') as Account, control.now());
  return {
    routes: { ...inboxRoutes, 'api/Advertising/advertisement': (call) => (hasPopups ? popups(call) : NO_POPUPS) },
  };
}
