/** The same header, but the browser's own: for one of ours it asks the server first, and few file servers answer that. */
export const FRESH: RequestInit = { cache: 'reload' };
