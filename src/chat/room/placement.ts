import type { ChatMessage } from './messages';

// Where messages go in a room's list, which is newest first. No list is changed in place.

/**
 * The same message, though it may have come twice. A line about a message may carry that message's id, and anybody can
 * send a text under the id of another's.
 */
const identity = ({ mId, type, _id, msgInfo }: ChatMessage) => (mId ? `${type} ${mId} ${msgInfo?.realName}` : _id);

/** The viewer's own copies give way to the first message of their id that the server has relayed. */
const confirmed = (list: ChatMessage[], relayed: ChatMessage[]) =>
  list.map((entry) => {
    const message = entry.isPreview && relayed.findLast(({ mId }) => mId === entry.mId);
    return message ? { ...message, _id: entry._id } : entry;
  });

/** In the place of its own copy, else at the newest end. */
export function withLive(list: ChatMessage[], message: ChatMessage): ChatMessage[] {
  const known = confirmed(list, [message]);
  const place = known.findIndex((one) => identity(one) === identity(message));
  if (place < 0) return [message, ...known];
  return known.map((one, at) => (at === place ? { ...message, _id: one._id } : one));
}

/** Each message of a batch once. Those that the list has already keep their entry, so that their rows stay. */
function matched(list: ChatMessage[], batch: ChatMessage[]): Map<string, ChatMessage> {
  const known = new Map(list.map((message) => [identity(message), message]));
  return new Map(batch.map((message) => [identity(message), known.get(identity(message)) ?? message]));
}

/** At the oldest end. */
export function withOlder(list: ChatMessage[], batch: ChatMessage[]): ChatMessage[] {
  const known = confirmed(list, batch);
  const listed = new Set(known.map(identity));
  return [...known, ...[...matched(known, batch).values()].filter((message) => !listed.has(identity(message)))];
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
export function withNewest(list: ChatMessage[], batch: ChatMessage[], { known, whole }: Past): ChatMessage[] {
  const shown = confirmed(list, batch);
  const newest = matched(shown, batch);
  const others = shown.filter((message) => !newest.has(identity(message)));
  const hasGap = newest.size > 0 && ![...newest.values()].some(({ _id }) => whole.has(_id));
  const since = others.filter(({ _id }) => !known.has(_id));
  const older = hasGap ? [] : others.filter(({ _id }) => known.has(_id));
  return [...since, ...newest.values(), ...older];
}
