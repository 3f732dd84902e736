import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { toastHolder } from '@/ui/dialogs/toast';
import { openApp } from '@/ui/outside/openApp';
import { fitInto, RichTextView } from '@/ui/popups/popupMedia';
import { PopupQueueStore } from '@/ui/popups/popupQueue';

const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

test('popups wait for the splash screen and for each other, and remove only themselves', () => {
  const queue = new PopupQueueStore();
  const old = queue.createModalId('AA', 'VERSION', true);
  const home = queue.createModalId('Home', 'NOTICE');
  const version = queue.createModalId('AA', 'VERSION', true);
  const shown = () => [old, home, version].map(queue.checkCurrentModal);
  expect(shown()).toEqual([false, false, false]);
  queue.setShowTime(true);
  expect(shown()).toEqual([false, true, false]);
  queue.shiftModal(old);
  queue.shiftModal();
  expect(shown()).toEqual([false, true, false]);
  queue.shiftModal(home);
  expect(shown()).toEqual([false, false, true]);
});

test.each([
  ['weixin://', '无法唤起微信，请按照下方提示完成操作'],
  ['weixin://dl', '无法唤起 App，scheme(weixin://dl)不支持唤醒'],
])('openApp(%j) says why it failed, then goes on', async (address, text) => {
  open.mockRejectedValueOnce(new Error('no app'));
  const done = jest.fn();
  await openApp(address, done);
  expect(toastHolder.toast?.text).toBe(text);
  expect(done).not.toHaveBeenCalled();
  toastHolder.end();
  expect(done.mock.calls).toEqual([[]]);
});

test('links of a text open outside, marked as coming from the client', async () => {
  render(<RichTextView sourceHtml="<p>text</p>" title="title" />);
  const frame = screen.getByLabelText('title');
  const key = /nonce-([^']+)'/.exec(frame.props.source.html)?.[1];
  const press = (link: string) =>
    act(async () => fireEvent(frame, 'message', { nativeEvent: { data: JSON.stringify({ key, link }) } }));
  open.mockClear();
  await press('https://a.example/x');
  await press('https://a.example/x?y=1');
  await press('mailto:a@a.example');
  expect(open.mock.calls).toEqual([['https://a.example/x?from=app'], ['https://a.example/x?y=1&from=app']]);
  open.mockRejectedValueOnce(new Error('no app'));
  await press('https://a.example/x');
  expect(toastHolder.toast?.text).toBe('https://a.example/x');
  toastHolder.end();
});

test('a picture keeps its shape in its box', () => {
  const box = { width: 300, height: 300 };
  expect(fitInto(box, { width: 200, height: 100 })).toEqual({ width: 300, height: 150 });
  expect(fitInto(box, { width: 100, height: 200 })).toEqual({ width: 150, height: 300 });
});
