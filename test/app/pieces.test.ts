import { formatName, pad } from '@/app/lib/coreUtils';
import { asSum, decimal, formatMoney } from '@/app/lib/money';
import { PagedList } from '@/app/lib/pagedList';
import { Poll } from '@/app/lib/poll';
import { fromServerText, msLeft, secondsToMs, serverDate } from '@/app/lib/serverTime';
import { singleFlight } from '@/app/lib/singleFlight';

/** A task whose runs end when the test says so. */
function byHand<T>() {
  const runs: { resolve: (value: T) => void; reject: (error: Error) => void }[] = [];
  const task = jest.fn((..._args: unknown[]) => new Promise<T>((resolve, reject) => runs.push({ resolve, reject })));
  return { runs, task };
}
const settle = () => new Promise((done) => setImmediate(done));

test('a second press while the first runs does nothing, and a failure frees the way', async () => {
  const { runs, task } = byHand<string>();
  const press = singleFlight(task);
  const first = press();
  expect(await press()).toBeUndefined();
  runs[0]?.reject(new Error('refused'));
  await expect(first).rejects.toThrow('refused');
  void press();
  expect(task).toHaveBeenCalledTimes(2);
});

test('a poll goes on after a failed run, and never again once it was stopped under way', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const { runs, task } = byHand<boolean>();
  const poll = new Poll(task, 1000);
  runs[0]?.reject(new Error('offline'));
  await settle();
  jest.advanceTimersByTime(1000);
  expect(task).toHaveBeenCalledTimes(2);
  poll.stop();
  runs[1]?.resolve(true);
  await settle();
  jest.advanceTimersByTime(10_000);
  expect(task).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

describe('a list in pages', () => {
  const page = (...rows: number[]) => ({ rows, isLast: false });

  test('asks for a failed page again, and for one at a time', async () => {
    const { runs, task } = byHand<{ rows: number[]; isLast: boolean }>();
    const list = new PagedList<number, string>(task);
    void list.open('all');
    runs[0]?.resolve(page(1, 2));
    await settle();
    void list.loadMore();
    void list.loadMore();
    expect(task).toHaveBeenCalledTimes(2);
    runs[1]?.reject(new Error('offline'));
    await settle();
    expect(list).toMatchObject({ rows: [1, 2], moreFailed: true, isComplete: false });
    void list.loadMore();
    expect(task).toHaveBeenLastCalledWith('all', 2, 2, false);
    runs[2]?.resolve({ rows: [3], isLast: true });
    await settle();
    await list.loadMore();
    expect(list).toMatchObject({ rows: [1, 2, 3], isComplete: true });
    expect(task).toHaveBeenCalledTimes(3);
  });

  test('shows the newest query, and keeps rows and place through a failed refresh', async () => {
    const { runs, task } = byHand<{ rows: number[]; isLast: boolean }>();
    const list = new PagedList<number, string>(task);
    void list.open('old');
    void list.open('new');
    runs[1]?.resolve(page(7));
    runs[0]?.resolve(page(1));
    await settle();
    expect(list.rows).toEqual([7]);
    void list.loadMore();
    runs[2]?.resolve(page(8));
    await settle();
    void list.refresh();
    runs[3]?.reject(new Error('offline'));
    await settle();
    expect(list).toMatchObject({ rows: [7, 8], state: 'success', refreshing: false });

    // It goes on behind them, and a list that had ended still has.
    void list.loadMore();
    expect(task).toHaveBeenLastCalledWith('new', 3, 2, false);
    runs[4]?.resolve({ rows: [9], isLast: true });
    await settle();
    void list.refresh();
    runs[5]?.reject(new Error('offline'));
    await settle();
    await list.loadMore();
    expect(list).toMatchObject({ rows: [7, 8, 9], isComplete: true });
    expect(task).toHaveBeenCalledTimes(6);
  });
});

test('money and names read as the screens write them', () => {
  expect([1234567.891, -5, 'no number', 999, '1000', null].map((sum) => formatMoney(sum))).toEqual([
    '1,234,567.89',
    '-5.00',
    '0.00',
    '999.00',
    '1,000.00',
    '0.00',
  ]);
  expect(formatMoney(1000, 0)).toBe('1,000');
  expect(decimal(0.1).plus(0.2).toNumber()).toBe(0.3);
  expect(['李', '张三', '张三丰'].map((name) => formatName(name))).toEqual(['李', '张*', '张***丰']);
  expect([5, 12, 123, 1234].map(pad)).toEqual(['05', '12', '123', '234']);
});

test.each([
  ['12.', 2, '12.'],
  ['12.50', 2, '12.50'],
  ['1.2.3456', 2, '1.23'],
  ['.5', 2, '0.5'],
  ['007元', 2, '7'],
  ['1。55', 1, '1.5'],
  ['100.5', 0, '100.'],
  ['', 2, ''],
])('%j typed as a sum with %i places is %j', (typed, places, sum) => {
  expect(asSum(typed, places)).toBe(sum);
});

test('times are the server’s, in whatever zone the phone is', () => {
  const end = Date.UTC(2026, 0, 1, 16) / 1000;
  expect(msLeft({ endTime: end, diff: 5 }, (end - 95) * 1000)).toBe(100_000);
  expect(msLeft({ endTime: end }, (end + 1) * 1000)).toBe(0);
  expect(serverDate(end * 1000)).toBe('2026-01-02');
  expect(fromServerText('2026-01-02 00:00:00')).toBe(end * 1000);
  expect([59, 61, 600, 3600, -5].map(secondsToMs)).toEqual(['00:59', '01:01', '10:00', '60:00', '00:00']);
});
