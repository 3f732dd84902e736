/** Servers say "nothing" in four ways: null, the empty text, `[]` and `{}`. */
export const isEmptyReply = (reply: unknown) =>
  reply === undefined ||
  reply === null ||
  reply === '' ||
  (typeof reply === 'object' && Object.keys(reply).length === 0);

/** A reply that has to be a record with these members. Without them there is nothing to show: it counts as a failure. */
export function asRecord<T extends object>(reply: T | undefined, ...needed: (keyof T)[]): T {
  const isRecord = typeof reply === 'object' && !Array.isArray(reply) && !isEmptyReply(reply);
  if (!isRecord || needed.some((name) => reply[name] === undefined)) throw new Error('数据异常,请稍候重试。');
  return reply;
}
