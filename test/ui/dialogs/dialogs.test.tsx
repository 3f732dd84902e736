/*
 * Opens dialogs through their promise-returning functions inside one DialogHost and checks when
 * and with what each promise settles. The host is rendered anew before each test; opened starts a
 * dialog and hands back a list that fills once it settles, while press, tap, pressBack and outside
 * act as the player. An empty list therefore means still open, and [undefined] means closed
 * without a choice. Order counts throughout, since a dialog may replace, cover or outlive the one
 * before it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';
import { changeUser } from '@/app/lib/userBound';
import { nextFrame } from '@/app/lib/wait';
import { AutoCloseAbleAlert } from '@/ui/dialogs/AlertLayout';
import { showActionSheet } from '@/ui/dialogs/actionSheet';
import { showAlert, showConfirm } from '@/ui/dialogs/alerts';
import { confirmModalHolder } from '@/ui/dialogs/confirmModal';
import { DateRangeFilter } from '@/ui/dialogs/DateRangeFilter';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { showDatePicker } from '@/ui/dialogs/datePicker';
import { closeModal, showModal } from '@/ui/dialogs/modal';
import { PasscodeSheet } from '@/ui/dialogs/PasscodeSheet';
import { showPicker } from '@/ui/dialogs/picker';
import { showPopover } from '@/ui/dialogs/popover';
import { showChoices } from '@/ui/dialogs/sheet';
import { SplashAlert } from '@/ui/dialogs/splashAlert';
import { showToast } from '@/ui/dialogs/toast';

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockBackKey: (() => boolean)[] = [];
jest.mock('@/platform/backKey', () => ({
  onBackKey: (listener: () => boolean) => {
    mockBackKey.push(listener);
    // A closed dialog takes its listener out, so the last one left belongs to whatever is on top.
    return () => mockBackKey.splice(mockBackKey.indexOf(listener), 1);
  },
}));
const pressBack = () => act(async () => void mockBackKey.at(-1)?.());

/** Opens a dialog and tells how it has settled so far. */
async function opened<T>(open: () => Promise<T>) {
  const answers: T[] = [];
  await act(async () => {
    // The promise isn't awaited, because it stays pending until the dialog closes. The same array
    // is filled later, so a test can look at it again after further steps.
    void open().then((answer) => answers.push(answer));
  });
  return answers;
}

beforeEach(() => {
  render(
    <DialogHost>
      <Text>screen</Text>
    </DialogHost>,
  );
});

test('a confirm answers by its buttons, and with false when another takes its place', async () => {
  const first = await opened(() => showConfirm({ title: 'one', text4ok: 'yes' }));
  const second = await opened(() => showConfirm({ title: 'two' }));
  // Opening the second confirm was enough to settle the first; no button was pressed.
  expect(first).toEqual([false]);
  expect(screen.queryByText('one')).toBeNull();
  // What lies under a confirm can't be found until the last one has closed.
  expect(screen.queryByText('screen')).toBeNull();

  await press('确定');
  expect(second).toEqual([true]);
  expect(screen.queryByText('two')).toBeNull();
  expect(screen.getByText('screen')).toBeTruthy();

  const third = await opened(() => showConfirm({ title: 'three' }));
  await press('取消');
  expect(third).toEqual([false]);
});

test('an alert that a button of an alert opens stays, and a button acts once', async () => {
  const again = jest.fn(() => void showAlert({ title: 'second' }));
  const first = await opened(() => showAlert({ title: 'first', buttons: [{ text: 'go', onPress: again }] }));
  const button = screen.getByText('go');
  // Both presses fall into one act, before a new render could remove the button, so the button
  // itself has to ignore the second.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(again).toHaveBeenCalledTimes(1);
  expect(first).toHaveLength(1);
  // The first alert closes after its button has opened the second, and must not take that one
  // along.
  expect(screen.getByText('second')).toBeTruthy();
  await press('Ok');
});

test('an alert over a modal leaves it open; back does what a tap outside does', async () => {
  // The second argument lets a tap outside, and so the back key, close the modal.
  const modal = await opened(() => showModal(() => <Text>content</Text>, true));
  await opened(() => showAlert({ title: 'over it' }));
  await pressBack();
  // An alert ignores the back key, and the press doesn't pass through to the modal beneath, which
  // would have settled it.
  expect(screen.getByText('over it')).toBeTruthy();
  await press('Ok');
  expect(modal).toHaveLength(0);

  await pressBack();
  expect(modal).toHaveLength(1);
  expect(screen.queryByText('content')).toBeNull();

  const stubborn = await opened(() => showModal(() => <Text>content</Text>));
  // Opened without the second argument, the modal withstands the back key and goes only by
  // closeModal.
  await pressBack();
  expect(stubborn).toHaveLength(0);
  await act(async () => closeModal());
  expect(stubborn).toHaveLength(1);
});

test('each dialog that opens puts the keyboard away, which would lie over it', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await opened(() => showActionSheet({ title: 'banks', actions: ['one'] }));
  expect(dismiss).toHaveBeenCalledTimes(1);
  await opened(() => showAlert({ title: 'over it' }));
  expect(dismiss).toHaveBeenCalledTimes(2);
});

test('every way of closing settles: by a choice, outside, or by the next one', async () => {
  const outside = () => act(async () => fireEvent.press(screen.getByTestId('outside')));
  const onSelected = jest.fn();
  const sheet = () => showActionSheet({ title: 'banks', actions: ['one', 'two'], onSelected });
  const chosen = await opened(sheet);
  await press('two');
  const left = await opened(sheet);
  await outside();
  const replaced = await opened(sheet);
  // Opening the choices settles the sheet that was still open, which is how replaced gets its
  // undefined.
  const choice = await opened(() => showChoices({ title: 'kinds', options: [{ key: 7, title: 'seven' }] }));
  await press('seven');
  expect([chosen, left, replaced, choice]).toEqual([['two'], [undefined], [undefined], [7]]);
  // Of three sheets only the one with a real choice calls onSelected; the other two just settle.
  expect(onSelected.mock.calls).toEqual([['two']]);

  // False would mean "never again".
  const announcement = await opened(() => SplashAlert({ name: 'news' }));
  await opened(() => showAlert({ title: 'next' }));
  // Being pushed out by an alert counts as true, so the announcement may come again.
  expect(announcement).toEqual([true]);
  await press('Ok');

  const menu = await opened(() => showPopover({ actions: [{ text: 'item' }] }));
  await pressBack();
  expect(menu).toEqual([]);
  // No key closes it here, so a screen reader is told of the layer around it.
  await tap('关闭');
  expect(menu).toEqual([undefined]);
});

test('the confirm modal is closed by its caller only', async () => {
  const onLeftButtonPress = jest.fn();
  // The backdrop closes the modal only because the caller passes hideModal here. The left button
  // gets a bare mock, so pressing it leaves the modal open.
  const onBackdropPress = jest.fn(confirmModalHolder.hideModal);
  const options = { confirmContent: <Text>rate</Text>, rightButtonText: '', onLeftButtonPress, onBackdropPress };
  await act(async () => confirmModalHolder.showModal(options));
  // An empty rightButtonText leaves that button out, so only the left one remains.
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await press('取消');
  expect(onLeftButtonPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('rate')).toBeTruthy();
  await pressBack();
  expect(onBackdropPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('rate')).toBeNull();
});

test('a closing card closes before the action of its button runs', async () => {
  const steps: string[] = [];
  // This second render becomes what screen looks at, so the card is tested outside the host.
  render(
    <AutoCloseAbleAlert
      closeModal={() => steps.push('close')}
      btns={[{ text: 'go', btnOnPress: () => steps.push('go') }]}
    />,
  );
  await press('go');
  // In the other order, closing could take away a dialog that the action had just opened.
  expect(steps).toEqual(['close', 'go']);
});

test('a toast that is replaced has ended; the newest call has the last word', () => {
  jest.useFakeTimers();
  // The callback of the replaced toast shows a toast itself, in the middle of the call for 42.
  // That one must not win, because 42 is the newer request.
  const onHidden = jest.fn(() => showToast('left behind'));
  act(() => showToast('old', { onHidden }));
  act(() => showToast(42));
  expect(onHidden).toHaveBeenCalledTimes(1);
  expect(screen.getByText('42')).toBeTruthy();
  expect(screen.queryByText('left behind')).toBeNull();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByText('42')).toBeNull();
  // Later tests wait for real frames, which would not come under fake timers.
  jest.useRealTimers();
});

test('a dialog that can’t be drawn closes alone, and settles', async () => {
  // React reports the failed render through console.error, which would clutter the output.
  const complaints = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await opened(() => showChoices({ title: 'sheet', options: [] }));
  // An object isn't a valid React child, so drawing this message throws.
  const answers = await opened(() => showConfirm({ title: 'broken', message: { no: 'text' } as never }));
  // The broken confirm answers as if it had been cancelled, so its caller isn't left waiting.
  expect(answers).toEqual([false]);
  expect(screen.getByText('sheet')).toBeTruthy();
  await pressBack();
  expect(screen.getByText('screen')).toBeTruthy();
  complaints.mockRestore();
});

/** Buttons of the topmost dialog, one after the other. */
async function tap(...names: (string | RegExp)[]) {
  for (const name of names) {
    await act(async () => {
      fireEvent.press(screen.getByRole('button', { name }));
      // A button takes one press at a time, so each needs a frame before the next.
      await nextFrame();
    });
  }
}

describe('the passcode sheet', () => {
  test('takes six digits, sends them once, and keeps them when it is told to stay', async () => {
    // Each submit replaces settle, so the test decides when and with what verdict the latest one
    // ends.
    let settle = (_verdict?: string) => {};
    const submit = jest.fn((_code: string) => new Promise((resolve) => (settle = resolve)));
    const answers = await opened(() => PasscodeSheet({ submit }));
    // The string spreads into seven digits, of which the last is dropped. The second confirm and
    // the backspace come while the first submit is out and do nothing.
    await tap(...'1234567', '确认', '确认', '退格');
    await act(async () => settle('stay'));
    expect(answers).toEqual([]);
    // The digits are still 123456: the backspace removes the 6 and the 0 makes 123450.
    await tap('退格', '0', '确认');
    await act(async () => settle());
    expect(submit.mock.calls).toEqual([['123456'], ['123450']]);
    expect(answers).toEqual(['123450']);
  });

  test.each([
    ['the back key', pressBack],
    ['another user', () => act(async () => changeUser())],
  ])('goes with its digits on %s', async (_, close) => {
    const answers = await opened(() => PasscodeSheet());
    await tap('1');
    await close();
    expect(answers).toEqual([undefined]);
    await opened(() => PasscodeSheet());
    // No dot is filled on the new sheet, so the 1 typed before didn't survive the closing.
    expect(screen.queryByTestId('dot')).toBeNull();
  });
});

test('the wheel answers the key of a choice, also where two read alike', async () => {
  // The titles are all the same, so only the key tells the choices apart. The key 0 is falsy and
  // must not pass for a missing default.
  const list = [7, 0, 9].map((key) => ({ key, title: '棋牌' }));
  const answers = await opened(() => showPicker({ title: '转出', list, defaultValue: 0 }));
  await tap('确定');
  expect(answers).toEqual([0]);
});

describe('dates, when it is 1 March in UTC+8 and still February further west', () => {
  // 17:00 UTC on 29 February is 01:00 on 1 March in UTC+8, so a date taken from the wrong zone is
  // a day off.
  beforeEach(() => void jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2028-02-29T17:00:00Z')));
  afterEach(() => jest.mocked(Date.now).mockRestore());

  // Without a maximum of its own the wheel ends today: 2 March becomes 1 March, and 31 December
  // turned to 2028 does too. 31 January turned to February falls back to the 29th, as 2028 is a
  // leap year. 5 January turned to 2027 lies before min and moves up to it. With a time, the
  // minutes stay and the seconds become 00.
  test.each<[Parameters<typeof showDatePicker>[0], string[], string]>([
    [{}, [], '2028-03-01'],
    [{ value: '2028-03-02' }, [], '2028-03-01'],
    [{ value: '2028-01-31' }, ['02月'], '2028-02-29'],
    [{ value: '2027-12-31' }, ['2028年'], '2028-03-01'],
    [{ value: '2028-01-05', min: '2027-03-07' }, ['2027年'], '2027-03-07'],
    [{ value: '2025-01-05 09:30:12', format: 'YYYY-MM-DD HH:mm:ss' }, ['00时'], '2025-01-05 00:30:00'],
  ])('the wheels of %j, turned to %j, answer %s', async (options, turns, text) => {
    const answers = await opened(() => showDatePicker(options));
    await tap(...turns, '确定');
    expect(answers).toEqual([text]);
  });

  test('a range needs a choice, keeps its order and its limit, and counts the days of the platform', async () => {
    const answers = await opened(() => DateRangeFilter({ range: { type: null }, limit: '7' }));
    await tap('确定');
    expect(screen.getByText('必须选择一个时间')).toBeTruthy();
    await tap(/^结束时间/, '01月', '确定');
    expect(screen.getByText('必须大于起始时间')).toBeTruthy();
    await tap('确定');
    expect(screen.getByText(/超過可搜尋時間/)).toBeTruthy();
    await tap('近七天', '确定');
    // Both ends count: 24 to 29 February are six days and 1 March is the seventh, which the limit
    // of 7 still allows.
    expect(answers).toEqual([{ startDate: '2028-02-24', endDate: '2028-03-01', type: 1 }]);
  });
});

test('a change of user closes what was his, and leaves what the site announces', async () => {
  const announced = await opened(() => SplashAlert({ name: '公告' }));
  const own = await opened(() => showModal(() => <Text>his balance</Text>));
  await act(async () => changeUser());
  // The modal settles with undefined, while the announcement is still waiting for its button.
  expect([own, announced]).toEqual([[undefined], []]);
  await press('我知道了');
});
