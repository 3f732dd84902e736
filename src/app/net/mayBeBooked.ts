import type { Failure } from '@/app/lib/outcome';
import type { ReplyEnvelope } from './failures';
import { responseDecrypt } from './signing';
import { tidyReply } from './tidyReply';
import type { TransportFailure } from './transport';

/**
 * What the server says to a request that it has had before. Browsers send one again by themselves when the connection
 * breaks before the answer: the first one may be booked.
 */
export const REPEATED = 100001;

const ACCEPTED = 200;
const TIMED_OUT = 408;

const responseOf = (error: Failure) => (error as Partial<TransportFailure>).response;

/** The body that came with a status that says no. The pipeline unscrambles and tidies only the others. */
function bodyOf(error: Failure): unknown {
  const body = responseOf(error)?.data;
  try {
    return tidyReply(typeof body === 'string' ? responseDecrypt(body) : body);
  } catch {
    return undefined;
  }
}

/** What the server has said in its own form, also along with a status that says no. */
export function refusalIn(error: Failure): (ReplyEnvelope & { errorcode: number }) | undefined {
  const body = (bodyOf(error) ?? error) as ReplyEnvelope;
  const errorcode = Number(body.errorcode);
  if (!errorcode || errorcode === ACCEPTED) return undefined;
  return { errorcode, message: body.message, data: body.data };
}

/**
 * A request that changes something has failed, and nobody knows whether it was carried out: only the server's own no
 * counts as one. A server in trouble may have booked first, whatever it writes.
 */
export function mayBeBooked(error: Failure): boolean {
  const status = responseOf(error)?.status ?? ACCEPTED;
  if (status >= 500 || status === TIMED_OUT) return true;
  const refusal = refusalIn(error);
  return refusal ? refusal.errorcode === REPEATED : status < 400;
}
