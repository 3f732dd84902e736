import { DAY_MS, serverDate, WEEKDAYS } from '@/app/lib/serverTime';
import { serverNow } from '@/app/net/clock';

/** An entry of the date picker. Its dates are written without leading zeros. */
export interface DateChoice {
  name: string;
  weekName?: string;
  date?: string;
  dateEnd?: string;
}

export const ALL_DAYS: DateChoice = { name: '全部' };

/** All days, the seven after the server's today one by one, and the week after them. */
export function dateChoices(now = serverNow()): DateChoice[] {
  const dayAfter = (days: number) => {
    const day = new Date(serverDate(now + days * DAY_MS));
    const [month, number] = [day.getUTCMonth() + 1, day.getUTCDate()];
    const date = `${day.getUTCFullYear()}-${month}-${number}`;
    return { name: `${month}/${number}`, weekName: `周${WEEKDAYS[day.getUTCDay()]}`, date, dateEnd: date };
  };
  const later = { name: '其他', date: dayAfter(8).date, dateEnd: dayAfter(14).date };
  return [ALL_DAYS, ...[1, 2, 3, 4, 5, 6, 7].map(dayAfter), later];
}
