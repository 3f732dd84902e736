import type { LobbyTab } from '../records';

const isOffered = ({ name, type, url }: LobbyTab) => Boolean(name && type) && Array.isArray(url) && url.length > 0;

/** The server says which tabs there are, in which order and by which names; the client's own record lies under each. */
export function mergedTabs<Own extends { id: string }>(offered: LobbyTab[], own: readonly Own[]) {
  return offered.filter(isOffered).map((tab): Partial<Own> & LobbyTab => {
    const known: Partial<Own> = own.find(({ id }) => id === tab.type) ?? {};
    return { ...known, ...tab };
  });
}
