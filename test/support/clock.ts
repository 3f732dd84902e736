/**
 * Every test file begins at the same instant, whenever it is run: a little after two in the morning on the platform.
 * An issue of an hour has just begun, the day has more of them, and in the tests' own zone it is still yesterday.
 * To try another: TEST_NOW=2026-12-31T23:59:30+08:00 npx jest
 */
const START = Date.parse(process.env.TEST_NOW ?? '2026-11-18T02:01:00+08:00');

/** Runs in pages too, so it is a text: nothing may compile it. */
export const clockScript = (ahead: number) => `{
  const now = Date.now;
  Date.now = () => now() + ${ahead};
  globalThis.Date = new Proxy(Date, {
    construct: (Real, given, target) => Reflect.construct(Real, given.length ? given : [now() + ${ahead}], target),
  });
}`;

/** What a page needs to agree with its test. Outside Jest it is 0. */
export let aheadOfMachine = 0;

export function startClock() {
  aheadOfMachine = START - Date.now();
  new Function(clockScript(aheadOfMachine))();
}

/** The clock of the phone, and of the server that runs on it, stands at this instant until the mocks are restored. */
export const stopClockAt = (instant: number) => jest.spyOn(Date, 'now').mockReturnValue(instant);
