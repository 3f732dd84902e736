/*
 * Renders three pieces of the UI and changes what they depend on: the replies of a paged list, the
 * content server of a picture, and the font scale of the phone. The list takes its replies from a
 * queue in order, so the steps of that test can't be swapped. The picture test drives the shared
 * assets store and app state listeners.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { AppState, type AppStateStatus, PixelRatio, StyleSheet } from 'react-native';
import { type Page, PagedList } from '@/app/lib/pagedList';
import { assets } from '@/app/net/assets';
import { PagedListView } from '@/ui/lists/PagedListView';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Txt } from '@/ui/text/Txt';

/** The phone tells the listener that was added last. */
const listeners = jest.spyOn(AppState, 'addEventListener');
const tellAppState = (state: AppStateStatus) => listeners.mock.lastCall?.[1](state);

/**
 * A real wait inside act lets the promises of a load and the updates they cause finish first.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

test('a paged list tells loading, failed, empty and a failed further page apart, and tries again', async () => {
  const replies: (Page<number> | Error)[] = [
    new Error('first'),
    { rows: [], isLast: true },
    { rows: [1, 2], isLast: false },
    new Error('more'),
    { rows: [3], isLast: true },
  ];
  const load = jest.fn(async () => {
    const reply = replies.shift();
    // A queued Error rejects the load, and so does an empty queue.
    if (!reply || reply instanceof Error) throw reply;
    return reply;
  });
  const list = new PagedList<number>(load);
  render(<PagedListView list={list} rowKey={(row) => row} renderRow={(row) => <Txt>row {row}</Txt>} />);
  expect(screen.getByText('加载中...')).toBeTruthy();

  // The first open takes Error('first'), and the retry takes the empty page.
  await act(() => list.open());
  fireEvent.press(screen.getByText('重新加载'));
  await settle();
  expect(screen.getByText('暂无数据')).toBeTruthy();

  // This open takes rows 1 and 2. The further page is asked for without the test's doing and takes
  // Error('more').
  await act(() => list.open());
  await settle();
  expect(screen.getByText('row 2')).toBeTruthy();
  fireEvent.press(screen.getByText('加载失败，点击重试'));
  await settle();
  // The retry adds row 3 to the rows already there instead of starting over.
  expect(list.rows).toEqual([1, 2, 3]);
  expect(screen.queryByText('加载失败，点击重试')).toBeNull();
});

test('a picture of the site follows the content server and gives way to its fallback until the player comes back', async () => {
  runInAction(() => assets.setCdnUrl('https://cdn.example'));
  const fallback = <Txt>no picture</Txt>;
  const address = () => screen.UNSAFE_getByProps({ contentFit: 'cover' }).props.source;
  render(<CachedCdnImage source={{ uri: '/a.png' }} fallback={fallback} />);
  expect(address()).toBe('https://cdn.example/a.png');
  act(() => assets.setCdnUrl('https://other.example'));
  expect(address()).toBe('https://other.example/a.png');
  act(() => screen.UNSAFE_getByProps({ contentFit: 'cover' }).props.onError({ error: 'gone' }));
  expect(screen.getByText('no picture')).toBeTruthy();
  act(() => {
    tellAppState('background');
    tellAppState('active');
  });
  // A return to the foreground forgets the failure, so the same address is tried again.
  expect(address()).toBe('https://other.example/a.png');
  screen.rerender(<CachedCdnImage source={{ uri: 'https://full.example/b.png' }} fallback={fallback} />);
  expect(address()).toBe('https://full.example/b.png');
  screen.rerender(<CachedCdnImage source={{}} fallback={fallback} />);
  expect(screen.getByText('no picture')).toBeTruthy();
});

test('with large letters on the phone a line grows as far as its letters, and no further', () => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1.5);
  render(
    <>
      <Txt size={30}>余额</Txt>
      <Txt size={30} maxFontSizeMultiplier={1}>
        倒数
      </Txt>
      <Txt size={30} allowFontScaling={false}>
        走势
      </Txt>
    </>,
  );
  // The phone multiplies the first two by 1.5.
  const lines = ['余额', '倒数', '走势'].map(
    (text) => StyleSheet.flatten(screen.getByText(text).props.style).lineHeight,
  );
  // Size 30 has a line of 36. The first line grows by 1.2 at most: 43.2 / 1.5 = 28.8, which the
  // phone turns back into 43.2. The second may not grow, so 24 becomes 36. The third isn't
  // multiplied and stays 36.
  expect(lines).toEqual([(36 * 1.2) / 1.5, 36 / 1.5, 36].map((height) => expect.closeTo(height)));
});
