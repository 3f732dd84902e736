import type { Failure, Outcome } from '@/app/lib/outcome';
import { LateReply } from '@/app/net/httpClient';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { showToast } from '@/ui/dialogs/toast';
import { tellRefusal } from './tellRefusal';

/**
 * A change whose answer was lost may have been made: whoever takes it for refused makes it twice. Says so in place of the
 * global handler, and names the list that shows it. False for every other failure.
 */
export function tellUnknown(error: Failure, list?: string): string | false {
  if (error instanceof LateReply || !mayBeBooked(error)) return false;
  error.propagate = false;
  const text = `网络异常，结果未知${list ? `，请先查看${list}` : ''}`;
  showToast(text);
  return text;
}

/** `tellRefusal` for what a press has tried to change. */
export function tellFailedChange(result: Outcome<unknown>, list?: string) {
  if (!result.ok && !tellUnknown(result.error, list)) tellRefusal(result);
}
