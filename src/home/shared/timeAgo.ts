/*
 * Turns a timestamp in milliseconds into relative Chinese wording.
 */
import dayjs from 'dayjs';
import 'dayjs/locale/zh-cn';
import relativeTime from 'dayjs/plugin/relativeTime';
import { serverNow } from '@/app/net/clock';

dayjs.extend(relativeTime);

/** "3 分钟前", by the server's clock. */
export function timeAgo(epochMs: number): string {
  const now = serverNow();
  // A timestamp ahead of the server's clock counts as now, never as the future.
  return dayjs(Math.min(epochMs, now)).locale('zh-cn').from(now);
}
