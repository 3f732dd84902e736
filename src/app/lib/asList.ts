import { isEmptyReply } from './asRecord';

/** A reply that has to be a list. An empty reply is an empty list; anything else counts as a failure. */
export function asList<T>(reply: T[] | undefined): T[] {
  if (Array.isArray(reply)) return reply;
  if (isEmptyReply(reply)) return [];
  throw new Error('the reply is no list');
}
