/** A lottery's period as far as clocks need it: epoch seconds of the server. */
export interface TimedIssue {
  endTime: number;
  /** Device clock minus server clock in seconds, measured when the issue arrived. */
  diff?: number;
}

/**
 * Milliseconds until bets close, by the server's clock. Right in every time zone, after a cached reply and after sleep,
 * because it starts from the end instant each time and never counts steps. Never below 0.
 */
export function msLeft(issue: TimedIssue | undefined, now = Date.now()): number {
  if (!issue?.endTime) return 0;
  return Math.max(0, (issue.endTime + (issue.diff ?? 0)) * 1000 - now);
}

/** An instant in the server's zone, UTC+8, as "YYYY-MM-DD HH:mm:ss". */
export const serverText = (epochMs: number): string =>
  new Date(epochMs + 8 * 3_600_000).toISOString().slice(0, 19).replace('T', ' ');

/** The calendar date there, as "YYYY-MM-DD". */
export const serverDate = (epochMs: number): string => serverText(epochMs).slice(0, 10);

export const DAY_MS = 86_400_000;

/** From Sunday on, as `Date` counts them. */
export const WEEKDAYS = '日一二三四五六';

/** From one "YYYY-MM-DD" to another; 0 for the same day. */
export const daysBetween = (from: string, to: string): number => (fromServerText(to) - fromServerText(from)) / DAY_MS;

/** The epoch milliseconds of a server text "YYYY-MM-DD[ HH:mm:ss]", which is written in UTC+8. */
export function fromServerText(text: string): number {
  const [date, time = '00:00:00'] = text.trim().split(' ');
  return Date.parse(`${date}T${time}+08:00`);
}

export const twoDigits = (n: number) => String(Math.max(0, n)).padStart(2, '0');

/** 61 gives "01:01"; minutes are not capped. */
export function secondsToMs(seconds: number): string {
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(Math.floor(seconds % 60))}`;
}

export function parseTime(ms: number) {
  return {
    hours: Math.floor(ms / 3_600_000),
    minutes: Math.floor((ms % 3_600_000) / 60_000),
    second: Math.floor((ms % 60_000) / 1000),
  };
}
