import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showAlert, showConfirm } from '@/ui/dialogs/alerts';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { closeModal, showModal } from '@/ui/dialogs/modal';
import { showToast } from '@/ui/dialogs/toast';

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

const mockBackKey: (() => boolean)[] = [];
jest.mock('@/platform/backKey', () => ({
  onBackKey: (listener: () => boolean) => {
    mockBackKey.push(listener);
    return () => mockBackKey.splice(mockBackKey.indexOf(listener), 1);
  },
}));
const pressBack = () => act(async () => void mockBackKey.at(-1)?.());

/** Opens a dialog and tells how it has settled so far. */
async function opened<T>(open: () => Promise<T>) {
  const answers: T[] = [];
  await act(async () => {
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
  expect(first).toEqual([false]);
  expect(screen.queryByText('one')).toBeNull();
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
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(again).toHaveBeenCalledTimes(1);
  expect(first).toHaveLength(1);
  expect(screen.getByText('second')).toBeTruthy();
  await press('Ok');
});

test('an alert over a modal leaves it open; back does what a tap outside does', async () => {
  const modal = await opened(() => showModal(() => <Text>content</Text>, true));
  await opened(() => showAlert({ title: 'over it' }));
  await pressBack();
  expect(screen.getByText('over it')).toBeTruthy();
  await press('Ok');
  expect(modal).toHaveLength(0);

  await pressBack();
  expect(modal).toHaveLength(1);
  expect(screen.queryByText('content')).toBeNull();

  const stubborn = await opened(() => showModal(() => <Text>content</Text>));
  await pressBack();
  expect(stubborn).toHaveLength(0);
  await act(async () => closeModal());
  expect(stubborn).toHaveLength(1);
});

test('a toast that is replaced has ended; the newest call has the last word', () => {
  jest.useFakeTimers();
  const onHidden = jest.fn(() => showToast('left behind'));
  act(() => showToast('old', { onHidden }));
  act(() => showToast(42));
  expect(onHidden).toHaveBeenCalledTimes(1);
  expect(screen.getByText('42')).toBeTruthy();
  expect(screen.queryByText('left behind')).toBeNull();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByText('42')).toBeNull();
  jest.useRealTimers();
});
