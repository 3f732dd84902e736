import { sessionNumber } from '@/app/lib/userBound';
import { moneyOrder, OrderKind, type OrderResult } from '@/app/session/moneyOrder';
import { tellRefusal } from '@/app/session/tellRefusal';

/** The server pays a reward once, however often it is asked. */
export const claimKind = (name: string) =>
  new OrderKind(name, { action: '领取', records: '账户明细', booksOnce: true, unknownText: '网络异常，领取结果未知' });

/**
 * Claims a reward. What comes back after a change of user is "busy": the next one has nothing to do about it. Loads
 * that follow a claim are quiet, or their failure would take the place of what the player is told about it.
 */
export async function claim<T>(kind: OrderKind, send: () => Promise<T>): Promise<OrderResult<T>> {
  const session = sessionNumber();
  const result = await moneyOrder(kind, send);
  if (session !== sessionNumber()) return { status: 'busy' };
  tellRefusal(result);
  return result;
}
