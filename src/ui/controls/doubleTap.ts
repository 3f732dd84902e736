import { onForeground } from '@/platform/appState';
import { isIOS } from '@/platform/platformName';

/** Within so many ms a second tap on one spot may be the rest of a double tap. */
export const DOUBLE_TAP = 500;

/** Sooner than that after it has come to the screen, in ms, nobody has seen what his last tap has changed. */
const HASTE = 320;

/** How far the two taps may lie apart, in points. */
const SLIP = 24;

/** An event whose time is farther from ours than that goes by another clock. */
const ONE_CLOCK = 5000;

/** Boxes that touch may lie over each other by a rounding. */
const EDGE = 1;

/** What the rule knows of something that can be pressed. */
export interface Control {
  /** When it came to the screen, or what its last press has changed did: by `performance.now()`. */
  shownAt: number;
  /** Its last press returned a promise: it sends something, or opens what comes later. */
  isAsync?: boolean;
  /** Each press changes what the next one does. */
  unhurried?: boolean;
}

interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Of a press by finger, mouse, keyboard or screen reader, in a browser or on a phone. The last two have no place. */
export interface TapEvent {
  nativeEvent?: { pageX?: number; pageY?: number; timeStamp?: number; timestamp?: number };
  currentTarget?: unknown;
}

let last: { x: number; y: number; at: number; box?: Box; control?: Control } | undefined;

/**
 * Whether a press counts. False for the rest of a double tap whose first half has brought another control under the
 * finger, and for a repeated tap on a control that sends, or in haste on an unhurried one. A neighbour of the last
 * control (the next key or ball) and the same key again always count.
 */
export function takeTap(control: Control, { nativeEvent = {}, currentTarget }: TapEvent = {}): boolean {
  const { pageX: x, pageY: y } = nativeEvent;
  if (!x || !y) return true;
  const before = last;
  const tap = { x, y, at: timeOf(nativeEvent), box: boxOf(currentTarget), control };
  last = tap;
  if (!before || Math.hypot(x - before.x, y - before.y) >= SLIP) return true;
  // What has just come under the finger can't have been aimed at, however late it came.
  const seenFor = tap.at - Math.max(before.at, control.shownAt);
  if (seenFor >= DOUBLE_TAP) return true;

  if (before.control === control) return control.unhurried ? seenFor >= HASTE : !control.isAsync;
  const isNew = control.shownAt > before.at;
  if (!isNew && !overlap(before.box, tap.box)) return true;
  // Whoever goes on drumming has to pause before this control takes him seriously.
  last = { ...tap, control: undefined };
  return false;
}

/** What our clock is ahead of an iPhone's touches, whose time stands still while the phone sleeps. */
let ahead = Number.POSITIVE_INFINITY;
if (isIOS) onForeground(() => (ahead = Number.POSITIVE_INFINITY));

/** When the finger left the glass: a busy client hears of it late. */
function timeOf({ timeStamp, timestamp }: NonNullable<TapEvent['nativeEvent']>): number {
  const now = performance.now();
  const at = timeStamp ?? timestamp;
  if (at === undefined) return now;
  if (!isIOS) return Math.abs(now - at) < ONE_CLOCK ? at : now;
  // The least delay is that of a client with nothing else to do.
  ahead = Math.min(ahead, now - at);
  return at + ahead;
}

/** Missing where it can't be told: such taps are judged by the time alone. */
function boxOf(target: unknown): Box | undefined {
  const box = (target as { getBoundingClientRect?(): Box } | null | undefined)?.getBoundingClientRect?.();
  return box && box.right > box.left ? box : undefined;
}

const overlap = (a: Box | undefined, b: Box | undefined) =>
  a !== undefined &&
  b !== undefined &&
  Math.min(a.right, b.right) - Math.max(a.left, b.left) > EDGE &&
  Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > EDGE;
