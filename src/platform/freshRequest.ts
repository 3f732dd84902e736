/** What has a request pass all caches on its way. */
export const FRESH: RequestInit = { headers: { 'Cache-Control': 'no-cache' } };
