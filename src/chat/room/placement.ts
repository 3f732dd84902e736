import type { ChatMessage } from './messages';

// Where messages go in a room's list, which is newest first. No list is changed in place.

/** The same message, though it may have come twice. A line about a message may carry that message's id. */
const identity = ({ mId, type, _id }: ChatMessage) => (mId ? `${type} ${mId}` : _id);

/** In the place of its own copy, else at the newest end. */
export function withLive(list: ChatMessage[], message: ChatMessage): ChatMessage[] {
  const place = list.findIndex((known) => identity(known) === identity(message));
  if (place < 0) return [message, ...list];
  return list.map((known, at) => (at === place ? { ...message, _id: known._id } : known));
}

/** Each message of a batch once. Those that the list has already keep their entry, so that their rows stay. */
function matched(list: ChatMessage[], batch: ChatMessage[]): Map<string, ChatMessage> {
  const known = new Map(list.map((message) => [identity(message), message]));
  return new Map(
    batch.map((message) => {
      const same = known.get(identity(message));
      return [identity(message), same?.isPreview ? { ...message, _id: same._id } : (same ?? message)];
    }),
  );
}

/** At the oldest end. */
export function withOlder(list: ChatMessage[], batch: ChatMessage[]): ChatMessage[] {
  const older = matched(list, batch);
  const listed = new Set(list.map(identity));
  return [
    ...list.map((message) => older.get(identity(message)) ?? message),
    ...[...older.values()].filter((message) => !listed.has(identity(message))),
  ];
}

/** Entries by their `_id`. */
export interface Past {
  /** What the list had from the server when the connection opened. */
  known: ReadonlySet<string>;
  /** Those of them below which nothing is missing. */
  whole: ReadonlySet<string>;
}

/**
 * The first batch of a connection goes between what has come since it opened and what was known before. When it doesn't
 * reach back to that, messages may be missing in between: the old ones go, and can be paged to again.
 */
export function withNewest(list: ChatMessage[], batch: ChatMessage[], { known, whole }: Past) {
  const newest = matched(list, batch);
  const others = list.filter((message) => !newest.has(identity(message)));
  const hasGap = newest.size > 0 && ![...newest.values()].some(({ _id }) => whole.has(_id));
  const since = others.filter(({ _id }) => !known.has(_id));
  const older = hasGap ? [] : others.filter(({ _id }) => known.has(_id));
  return { list: [...since, ...newest.values(), ...older], hasGap };
}
