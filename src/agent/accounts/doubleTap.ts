import { wait } from '@/app/lib/wait';

/** Within so many ms a second tap is the rest of a double tap. */
export const DOUBLE_TAP = 500;

/**
 * Holds back a quick answer, so that the second tap meets the busy button. It would otherwise send again, close the
 * dialog that the answer opens, or hit a code's delete button under the one that it closes.
 */
export async function pastDoubleTap<T>(sent: Promise<T>): Promise<T> {
  const [answer] = await Promise.all([sent, wait(DOUBLE_TAP)]);
  return answer;
}
