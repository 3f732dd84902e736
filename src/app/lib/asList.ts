/** A reply that has to be a list; anything else counts as a failure. */
export function asList<T>(reply: T[]): T[] {
  if (!Array.isArray(reply)) throw new Error('the reply is no list');
  return reply;
}
