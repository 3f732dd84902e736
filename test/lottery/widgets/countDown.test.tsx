/*
 * Renders the countdown under fake timers and compares the text on show with the time left until
 * the end of an issue. Time moves either by running timers or by setting the system clock, which
 * runs none. The end handler is counted, since it may be called once per issue and not for one
 * already over.
 */
import { act, render, screen } from '@testing-library/react-native';
import { CountDown } from '@/lottery/widgets/CountDown';

const NOW = 1_800_000_000;
const onEnd = jest.fn();
const clock = (secondsLeft: number, diff = 0, resultCount = false) => (
  <CountDown issue={{ endTime: NOW + secondsLeft, diff }} resultCount={resultCount} endTimeHandler={onEnd} />
);
const shown = () => screen.getByRole('timer').props.children;
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW * 1000 });
  onEnd.mockReset();
});
afterEach(() => jest.useRealTimers());

test('the clock tells the time until the end, whatever happened since it started', () => {
  const { rerender } = render(clock(3601, 0, true));
  const first = shown();
  pass(2);
  expect([first, shown()]).toEqual(['01:00:01', '59:59']);
  // The phone has slept: its timers stood still, the time didn't.
  jest.setSystemTime((NOW + 3590) * 1000);
  pass(1);
  expect(shown()).toBe('00:10');
  pass(11);
  pass(60);
  // The 60 seconds past the end bring no second call.
  expect([shown(), onEnd.mock.calls.length]).toEqual(['00:00', 1]);

  // The next issue, on a phone whose clock is ten seconds ahead of the server's.
  rerender(clock(3720, 10));
  expect(shown()).toBe('00:01:08');
  pass(68);
  expect(onEnd).toHaveBeenCalledTimes(2);
});

test('an issue that was over before has no end to tell', () => {
  render(clock(-5));
  pass(5);
  expect([shown(), onEnd.mock.calls.length]).toEqual(['00:00:00', 0]);
});
