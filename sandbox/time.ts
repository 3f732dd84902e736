// The platform's calendar. Instants are epoch milliseconds.

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
/** The platform lives in UTC+8. */
const ZONE = 8 * HOUR;

/** A date and time as the platform writes them. */
export const writtenTime = (ms: number) => new Date(ms + ZONE).toISOString().slice(0, 19).replace('T', ' ');
export const dateOf = (ms: number) => writtenTime(ms).slice(0, 10);
export const monthOf = (ms: number) => writtenTime(ms).slice(0, 7);
export const epochSeconds = (ms: number) => Math.floor(ms / 1000);

/** The first moment of a "YYYY-MM-DD". */
export const startOfDate = (date: string) => Date.parse(`${date}T00:00:00Z`) - ZONE;

/** The day, counted from 1970. */
export const dayOf = (ms: number) => Math.floor((ms + ZONE) / DAY);
export const startOfDay = (ms: number) => dayOf(ms) * DAY - ZONE;
/** Weeks begin on Monday. */
export const weekOf = (ms: number) => Math.floor((dayOf(ms) + 3) / 7);
