/**
 * Tells the newest of several requests for the same thing, so that a late reply can't overwrite a newer one.
 *
 *   const isLatest = this.listRequests.start();
 *   const rows = await post(…);
 *   if (isLatest()) this.rows = rows;
 */
interface Latest {
  /** Begins a request. Returns a function that tells whether it still is the newest one. */
  start(): () => boolean;
  /** Makes every running request an old one. */
  drop(): void;
}

export function latest(): Latest {
  let newest = 0;
  return {
    start() {
      newest += 1;
      const mine = newest;
      return () => mine === newest;
    },
    drop() {
      newest += 1;
    },
  };
}
