/*
 * Runs the store behind the help screen against loaders the test controls, so replies can be held
 * back, fail or come back empty. The store takes two functions: one loads the entries, the other
 * the content of a single entry. Opening it selects the first entry and then loads that entry's
 * content. The last case renders the screen over a store whose list is empty.
 */
import { render, screen } from '@testing-library/react-native';
import { HelpPagesScreen } from '@/lottery/play/help/HelpPagesScreen';
import { HelpPages } from '@/lottery/play/help/helpPages';
import { Txt } from '@/ui/text/Txt';

const [first, second, third] = [
  { id: 1, name: '时时彩' },
  { id: 2, name: '快3' },
  { id: 3, name: '11选5' },
];

/**
 * The callbacks of promises that are already resolved run before setImmediate fires, so one pause
 * lets such a chain settle.
 */
const pause = () => new Promise((resolve) => setImmediate(resolve));

test('name and content belong together, whatever order the replies come in', async () => {
  // Holds the resolver of each content request under the entry's name, so the test chooses which
  // reply comes first.
  const replies: Record<string, (content: string[]) => void> = {};
  const pages = new HelpPages(
    async () => [first, second, third],
    ({ name }: typeof first) =>
      new Promise<string[]>((resolve) => {
        replies[name] = resolve;
      }),
  );
  void pages.open();
  await pause();
  void pages.setSelectedItem(third);
  void pages.setSelectedItem(second);
  await pause();
  expect(pages).toMatchObject({ selectedItem: second, content: undefined });
  // The older request is answered last. Its late reply must not replace the content of the entry
  // now selected.
  for (const name of [second.name, first.name]) replies[name]?.([name]);
  await pause();
  expect(pages).toMatchObject({ selectedItem: second, content: [second.name] });
  // Third was passed over within the same turn, so its content was never asked for.
  expect(replies).not.toHaveProperty(third.name);
});

test('a failed load can be tried again; an opening begins with the first entry', async () => {
  const loadList = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue([first, second]);
  const pages = new HelpPages(loadList, async ({ name }: typeof first) => [name]);
  await pages.open();
  expect(pages).toMatchObject({ hasFailed: true, content: undefined });
  await pages.retry();
  expect(pages).toMatchObject({ hasFailed: false, selectedItem: first, content: [first.name] });
  await pages.setSelectedItem(second);
  await pages.open();
  expect(pages.content).toEqual([first.name]);
});

test('without anything to read the screen says so', async () => {
  const pages = new HelpPages<typeof first, string[]>(
    async () => [],
    async () => [],
  );
  render(<HelpPagesScreen pages={pages}>{(lines: string[]) => <Txt>{lines.join()}</Txt>}</HelpPagesScreen>);
  await screen.findByText('暂无数据');
});
