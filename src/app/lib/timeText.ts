import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { fromServerText } from './serverTime';

dayjs.extend(utc);

const IN_FULL = 'YYYY-MM-DD HH:mm:ss';

/**
 * A time of the server in another format, with its digits as they are. Empty for what is no time. As one of the phone's
 * own it might not exist: there an hour is left out on one night a year.
 */
export const timeText = (time: string | undefined, format = IN_FULL) =>
  time && dayjs.utc(time).isValid() ? dayjs.utc(time).format(format) : '';

/** Under the name of a deposit, a withdrawal or another movement of money. */
export const recordTime = (time: string | undefined) => timeText(time, 'M月DD日 HH:mm');

/** Epoch seconds in the phone's zone. Empty for none. */
export const epochText = (seconds: number | string | undefined, format = IN_FULL) =>
  Number(seconds) ? dayjs.unix(Number(seconds)).format(format) : '';

/** Epoch milliseconds of a time that may come as such, or as a text: in the server's zone unless it names one. */
export function instantOf(sent: number | string | undefined): number {
  const time = String(sent ?? '').trim();
  if (!time) return Number.NaN;
  if (/^\d+$/.test(time)) return Number(time);
  const hasZone = /:\d\d(\.\d+)?(Z|[+-]\d\d:?\d\d)$/.test(time);
  return hasZone ? Date.parse(time.replace(' ', 'T')) : fromServerText(time.replace('T', ' ').replaceAll('/', '-'));
}
