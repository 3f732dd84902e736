import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { fromServerText } from './serverTime';

dayjs.extend(utc);

const IN_FULL = 'YYYY-MM-DD HH:mm:ss';

/**
 * A time of the server in another format, with its digits as they are, or in the server's zone if it names one. Empty for
 * what is no time. As one of the phone's own it might not exist: there an hour is left out on one night a year.
 */
export function timeText(time: string | undefined, format = IN_FULL): string {
  if (!time) return '';
  const shown = namesZone(time) ? dayjs.utc(instantOf(time)).add(8, 'hour') : dayjs.utc(time);
  return shown.isValid() ? shown.format(format) : '';
}

const namesZone = (time: string) => /:\d\d(\.\d+)?(Z|[+-]\d\d:?\d\d)$/.test(time);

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
  return namesZone(time)
    ? Date.parse(time.replace(' ', 'T'))
    : fromServerText(time.replace('T', ' ').replaceAll('/', '-'));
}
