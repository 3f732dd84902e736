import { isOn } from '@/app/lib/records';
import type { Activity } from '../records';

const day = (time = '') => time.slice(0, 10);

/** From when to when it runs, where the operator wants it said. */
export const periodOf = ({ activityTimeShow, startTime, finishTime }: Activity, to = '至') =>
  isOn(activityTimeShow) ? `活动时间: ${day(startTime)}${to}${day(finishTime)}` : '';
