import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PagedList } from '@/app/lib/pagedList';
import { nextFrame } from '@/app/lib/wait';
import { copyText } from '@/platform/clipboard';
import { toastHolder } from '@/ui/dialogs/toast';
import { DetailLines } from '@/ui/lists/DetailLines';
import { PagedListView } from '@/ui/lists/PagedListView';
import { RecycledList } from '@/ui/lists/RecycledList';
import { sharesOf } from '@/ui/lists/sharesOf';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn() }));

const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name }));
    await nextFrame();
  });

test('a filter that lets nothing through loads on by a button, and is empty only when no page remains', async () => {
  const list = new PagedList<number>(async (_, page) => ({ rows: [page], isLast: page === 3 }));
  const Filtered = observer(() => (
    <PagedListView list={list} rows={list.rows.filter((row) => row > 9)} rowKey={String} renderRow={() => <Txt />} />
  ));
  await list.open();
  render(<Filtered />);
  await press('继续加载');
  await act(async () => screen.UNSAFE_getByProps({ onEndReachedThreshold: 0.5 }).props.onEndReached());
  expect(list.rows).toEqual([1, 2]);
  expect(screen.queryByText('暂无数据')).toBeNull();
  await press('继续加载');
  expect(screen.getByText('暂无数据')).toBeTruthy();
  expect(screen.queryByText('继续加载')).toBeNull();
});

test.each([
  ['复制成功', async () => true],
  ['复制失败', async () => false],
  ['复制失败', () => Promise.reject(new Error('denied'))],
])('copying a line says %s as it went', async (toast, copy) => {
  jest.mocked(copyText).mockImplementation(copy);
  render(<DetailLines lines={[{ label: '金额', value: '100元', copy: '100' }]} />);
  await press('复制金额');
  expect(copyText).toHaveBeenLastCalledWith('100');
  expect(toastHolder.toast?.text).toBe(toast);
  toastHolder.end();
});

test.each([
  ['no room', undefined, 48],
  ['less room', { paddingBottom: 20 }, 48],
  ['more room', { paddingBottom: 60 }, 60],
])('what scrolls and has %s at its end stays clear of the phone’s own bar', (_, style, room) => {
  const list = new PagedList<number>(async () => ({ rows: [], isLast: true }));
  const content = <PagedListView list={list} rowKey={String} renderRow={() => null} contentStyle={style} />;
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 32, right: 0, bottom: 48, left: 0 }}>
      <Screen style={style}>{content}</Screen>
    </SafeAreaInsetsContext.Provider>,
  );
  const scrollers = [screen.UNSAFE_getByType(ScrollView), screen.UNSAFE_getByType(RecycledList)];
  const rooms = scrollers.map(({ props }) => StyleSheet.flatten(props.contentContainerStyle).paddingBottom);
  expect(rooms).toEqual([room, room]);
});

test.each([
  [
    [20, 20, 20],
    [120, 120, 120],
  ],
  // What the first takes makes the next two need more than is left for each.
  [
    [150, 100, 100, 5],
    [150, 100, 100, 10],
  ],
  [
    [36, 5, 200, 90],
    [36, 34, 200, 90],
  ],
  [
    [200, 300],
    [200, 300],
  ],
])('columns that need %j share 360 as %j', (needs, widths) => {
  expect(
    sharesOf(
      360,
      needs.map((minWidth) => ({ minWidth })),
    ),
  ).toEqual(widths);
});
