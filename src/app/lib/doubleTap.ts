import { wait } from './wait';

/** Within so many ms a second tap is the rest of a double tap. */
export const DOUBLE_TAP = 500;

/**
 * Holds back a quick answer, so that the second tap meets the busy button. It would otherwise send again, close the
 * dialog that the answer opens, or hit whatever lies under the one that it closes.
 */
export async function pastDoubleTap<T>(sent: Promise<T>): Promise<T> {
  const [answer] = await Promise.all([sent, wait(DOUBLE_TAP)]);
  return answer;
}

/** How far the two taps may lie apart. */
const SLIP = 24;

interface Place {
  pageX: number;
  pageY: number;
}

let last: (Place & { at: number; isSpent?: boolean }) | undefined;

/**
 * The last tap has moved money, and its button is about to go or change. The rest of a double tap would hit what comes
 * in its place, whose message would replace the success: a bet that is booked would read as refused.
 */
export function spendLastTap() {
  if (last) last.isSpent = true;
}

/** False for the second half of a tap that is spent. A press by keyboard or screen reader may have no place. */
export function takeTap({ pageX, pageY }: Partial<Place> = {}): boolean {
  if (!pageX || !pageY) return true;
  const at = performance.now();
  if (last?.isSpent && at - last.at < DOUBLE_TAP && Math.hypot(pageX - last.pageX, pageY - last.pageY) < SLIP) {
    return false;
  }
  last = { pageX, pageY, at };
  return true;
}
