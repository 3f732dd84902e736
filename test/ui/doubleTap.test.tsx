/*
 * Checks which of two quick taps count, first on takeTap alone and then through Press. The
 * decision rests on the time and place of the last tap, the box of the touched control and the
 * moment that control appeared. Two clocks are involved: the timestamp of the touch and the mocked
 * performance.now of the client. takeTap remembers the last tap across tests, which is why spot
 * moves on before each.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type Control, takeTap } from '@/ui/controls/doubleTap';
import { Press, type PressProps } from '@/ui/controls/Press';

const now = jest.spyOn(performance, 'now');
/** Far from the taps of the test before. */
let spot = 0;
beforeEach(() => {
  spot += 100;
});

/** As a phone says it: a touch whose time counts from the phone's start, and a target that knows its box. */
function touch({ at, x = 0, box }: { at: number; x?: number; box?: [left: number, right: number] }) {
  const [left, right] = box ?? [0, 0];
  return {
    nativeEvent: { pageX: spot + x, pageY: 10, timestamp: at },
    currentTarget: box && { getBoundingClientRect: () => ({ left, right, top: 0, bottom: 20 }) },
  };
}

const OLD = { shownAt: 0 };
/**
 * These boxes don't move with spot, so they only mean something relative to each other: they share
 * the edge at 50.
 */
const UNDER: [number, number] = [0, 50];
const BESIDE: [number, number] = [50, 90];

// The first tap is at 1000. A control that came at 3000 refuses a tap 400 ms later and takes one
// after 500 ms. The tap 24 away is taken although its control is new and lies under the first, so
// there the distance decides.
test.each<[string, boolean, Control, Parameters<typeof touch>[0]]>([
  ['a control that has come meanwhile', false, { shownAt: 1100 }, { at: 1200, box: BESIDE }],
  ['one that came late, soon after it came', false, { shownAt: 3000 }, { at: 3400, box: BESIDE }],
  ['the same with time to look', true, { shownAt: 3000 }, { at: 3500, box: UNDER }],
  ['one that was there, and has moved under the finger', false, OLD, { at: 1200, box: UNDER }],
  ['its neighbour', true, OLD, { at: 1200, x: 20, box: BESIDE }],
  ['a neighbour whose edge lies over its by a rounding', true, OLD, { at: 1200, x: 20, box: [49.99998, 90] }],
  ['something farther off', true, { shownAt: 1100 }, { at: 1200, x: 24, box: UNDER }],
  ['an old one on a phone that tells no box', true, OLD, { at: 1200 }],
  ['a new one there', false, { shownAt: 1100 }, { at: 1200 }],
])('after a tap, %s takes the next: %s', (_name, isTaken, control, second) => {
  now.mockReturnValue(1000);
  expect(takeTap({ shownAt: 0 }, touch({ at: 1000, box: UNDER }))).toBe(true);
  // The client hears of it late.
  now.mockReturnValue(second.at + 900);
  // Several rows share OLD, so the call gets a copy.
  expect(takeTap({ ...control }, touch(second))).toBe(isTaken);
});

test('a drumming finger has to pause; a key or a screen reader never has to', () => {
  const control = { shownAt: 1100 };
  const tapAt = (at: number) => {
    now.mockReturnValue(at);
    return takeTap(control, touch({ at, box: UNDER }));
  };
  now.mockReturnValue(1000);
  takeTap({ shownAt: 0 }, touch({ at: 1000, box: UNDER }));
  // Refused taps count as well: 2000 is a full second after the tap that was taken but only 400 ms
  // after the last refused one. 2500 follows a pause of 500 ms and is taken.
  expect([1300, 1600, 2000, 2500].map(tapAt)).toEqual([false, false, false, true]);
  // An event without time or place comes from a key or a screen reader, and is taken even at the
  // instant the control appears.
  expect(takeTap({ shownAt: 2500 }, { nativeEvent: {} })).toBe(true);
});

test('on an iPhone, whose touches don’t count its sleep, a gap is told by the touches all the same', () => {
  // The module has to be loaded afresh after doMock, or it would keep the platform it was first
  // loaded with.
  jest.isolateModules(() => {
    jest.doMock('@/platform/platformName', () => ({ isIOS: true }));
    const { takeTap }: typeof import('@/ui/controls/doubleTap') = require('@/ui/controls/doubleTap');
    const tapAt = (control: Control, at: number, heard: number) => {
      now.mockReturnValue(heard);
      return takeTap(control, touch({ at, box: UNDER }));
    };
    // A tap without a time says nothing of the two clocks.
    takeTap({ shownAt: 0 }, { nativeEvent: { pageX: spot, pageY: 500 } });
    tapAt({ shownAt: 0 }, 1000, 5900);
    // By the touches 300 ms have passed since 1000, though the client heard the two taps 1400 ms
    // apart.
    expect(tapAt({ shownAt: 6000 }, 1300, 7300)).toBe(false);
    // The touch comes 600 ms after the last one, although the client's clock reads less than
    // before.
    expect(tapAt({ shownAt: 6000 }, 1900, 6800)).toBe(true);
  });
  jest.dontMock('@/platform/platformName');
});

test('an impatient tap on a button whose answer has just come does nothing', async () => {
  let answer = () => {};
  const mute = jest.fn(() => new Promise<void>((resolve) => (answer = resolve)));
  render(<Press label="禁言" onPress={mute} />);
  const tapAt = async (at: number) => {
    now.mockReturnValue(at);
    fireEvent.press(screen.getByRole('button'), touch({ at, box: UNDER }));
    await new Promise((resolve) => setTimeout(resolve, 40));
  };
  await tapAt(1000);
  now.mockReturnValue(1700);
  answer();
  await new Promise((resolve) => setTimeout(resolve, 40));
  // This is 900 ms after the first tap but only 200 ms after the answer, and the answer is what
  // counts. The tap at 2500 comes 800 ms after it.
  await tapAt(1900);
  expect(mute).toHaveBeenCalledTimes(1);
  await tapAt(2500);
  expect(mute).toHaveBeenCalledTimes(2);
});

test('on a slow phone, a tap from before the last one has shown its change does nothing', async () => {
  const remove = jest.fn();
  // The button appears at 0, long before the taps, so its own newness can't be what refuses them.
  now.mockReturnValue(0);
  render(<Press unhurried label="移除" onPress={remove} />);
  for (const at of [1000, 1450]) {
    // Both taps are heard at 1700. The second touch, at 1450, was made before the first had been
    // handled, so it can't have been meant for the result.
    now.mockReturnValue(1700);
    fireEvent.press(screen.getByRole('button'), touch({ at, box: UNDER }));
    await new Promise((resolve) => setTimeout(resolve, 40));
  }
  expect(remove).toHaveBeenCalledTimes(1);
});

// At 200 ms, a handler that returns a promise or an unhurried button lets only the first of three
// taps through, while a plain button counts them all. At 400 ms the unhurried one counts all three
// too.
test.each<[string, number, number, Partial<PressProps>]>([
  ['sends', 200, 1, { onPress: async () => undefined }],
  ['counts up', 200, 3, {}],
  ['does another thing each time', 200, 1, { unhurried: true }],
  ['does another thing each time', 400, 3, { unhurried: true }],
])('of three taps on a button that %s, %i ms apart, %i count', async (_what, gap, times, press) => {
  const onPress = jest.fn(press.onPress);
  now.mockReturnValue(0);
  render(<Press label="按钮" {...press} onPress={onPress} />);
  // Times of another clock tell nothing: then ours counts.
  for (const at of [1000, 1000 + gap, 1000 + 2 * gap]) {
    now.mockReturnValue(at + 60_000);
    fireEvent.press(screen.getByRole('button'), touch({ at, box: UNDER }));
    await new Promise((resolve) => setTimeout(resolve, 40));
  }
  expect(onPress).toHaveBeenCalledTimes(times);
});
