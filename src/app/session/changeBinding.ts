import { type Outcome, succeeded } from '@/app/lib/outcome';
import { sessionNumber } from '@/app/lib/userBound';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { auth } from './auth';

/**
 * Follows a request that binds something to the account or takes it off: a name, a card, an address, a device. Its list
 * and the user record are loaded again, also when nobody knows whether the server has taken the change. A success waits
 * for them, and stays one however they end; an unknown result only where `isTaken` may find then that it was one.
 */
export async function changeBinding(
  change: Promise<Outcome<unknown>>,
  reloadList?: () => unknown,
  isTaken?: () => boolean,
): Promise<Outcome> {
  const session = sessionNumber();
  const result = await change;
  const reload = () => session === sessionNumber() && Promise.all([reloadList?.(), auth.refresh()]);
  if (result.ok) {
    await reload();
    return succeeded();
  }
  if (!mayBeBooked(result.error)) return result;
  const reloaded = reload();
  if (!isTaken) return result;
  result.error.propagate = false;
  await reloaded;
  return session === sessionNumber() && isTaken() ? succeeded() : result;
}
