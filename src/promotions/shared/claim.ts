import { sessionNumber } from '@/app/lib/userBound';
import { SILENT_ERROR_CODES } from '@/app/net/failures';
import { moneyOrder, OrderKind, type OrderResult } from '@/app/session/moneyOrder';
import { showToast } from '@/ui/dialogs/toast';

/** The server pays a reward once, however often it is asked. */
export const claimKind = (name: string) =>
  new OrderKind(name, { action: '领取', records: '账户明细', booksOnce: true, unknownText: '网络异常，领取结果未知' });

/** Claims a reward. What comes back after a change of user is "busy": the next one has nothing to do about it. */
export async function claim<T>(kind: OrderKind, send: () => Promise<T>): Promise<OrderResult<T>> {
  const session = sessionNumber();
  const result = await moneyOrder(kind, send);
  if (session !== sessionNumber()) return { status: 'busy' };
  // The global handler has no word for these.
  if (result.status === 'failed' && SILENT_ERROR_CODES.includes(Number(result.error.errorcode))) {
    showToast(result.error.message);
  }
  return result;
}
