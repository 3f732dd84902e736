import dayjs from 'dayjs';
import type { DateSpan } from '../records';

/** The run of days that is marked. Ends that the user has tapped carry a label. */
export interface MarkedDays extends DateSpan {
  startLabel?: '开始';
  endLabel?: '结束';
}

export const monthToDate = (today: string): MarkedDays => ({ startDate: `${today.slice(0, 8)}01`, endDate: today });

/** A later day completes a lone start, that day itself clears it, and every other tap is a new start. */
export function afterTap(marked: MarkedDays | undefined, day: string): MarkedDays | undefined {
  if (!marked || marked.startDate !== marked.endDate || day < marked.startDate) {
    return { startDate: day, endDate: day, startLabel: '开始' };
  }
  return day === marked.startDate ? undefined : { ...marked, endDate: day, endLabel: '结束' };
}

/** From ten months before today's to the one after it. */
export const monthsAround = (today: string) =>
  Array.from({ length: 12 }, (_, place) => {
    const first = dayjs(today)
      .startOf('month')
      .add(place - 10, 'month');
    return {
      title: first.format('YYYY年MM月'),
      /** Of its first day; 0 is Sunday. */
      weekday: first.day(),
      days: Array.from({ length: first.daysInMonth() }, (_day, at) => first.date(at + 1).format('YYYY-MM-DD')),
    };
  });
