import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { sessionNumber } from '@/app/lib/userBound';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { auth } from './auth';

/**
 * Binds something to the account or takes it off: a name, a card, an address, a device. Afterwards its list and the user
 * record are loaded again, also when nobody knows whether the server has taken the change. Only a success waits for
 * them, and stays one however they end.
 */
export async function changeBinding(change: () => Promise<unknown>, reloadList?: () => unknown): Promise<Outcome> {
  const session = sessionNumber();
  const result = await outcomeOf(async () => void (await change()));
  if (session !== sessionNumber()) return result;
  const reload = () => Promise.all([reloadList?.(), auth.refresh()]);
  if (result.ok) await reload();
  else if (mayBeBooked(result.error)) void reload();
  return result;
}
