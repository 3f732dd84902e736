/** Servers say "nothing" in four ways: null, the empty text, `[]` and `{}`. */
export const isEmptyReply = (reply: unknown) =>
  reply === undefined ||
  reply === null ||
  reply === '' ||
  (typeof reply === 'object' && Object.keys(reply).length === 0);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What can be shown of a member; empty for anything else. */
export const asText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** A reply that has to be a record with these members. Without them there is nothing to show: it counts as a failure. */
export function asRecord<T extends object>(reply: T | undefined, ...needed: (keyof T)[]): T {
  const isWhole = isRecord(reply) && !isEmptyReply(reply) && needed.every((name) => reply[name] !== undefined);
  if (!isWhole) throw new Error('数据异常,请稍候重试。');
  return reply;
}
