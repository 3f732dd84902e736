/*
 * Checks how the name of a play decides the look of its picker, and how the flat picker answers
 * taps. The two tables call the lookup functions directly. The other cases show a group in a picks
 * store, render the picker over it and tap buttons by label, reading the result from the store and
 * not from the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StoresProvider } from '@/app/lib/stores';
import { rootStores } from '@/app/root/stores';
import { FlatPicks } from '@/lottery/engine/flatPicks';
import { FlatPicker } from '@/lottery/widgets/pickers/FlatPicker';
import { getFlatLayoutByName, getLayoutByName } from '@/lottery/widgets/pickers/getLayoutByName';
import { showToast } from '@/ui/dialogs/toast';

jest.mock('@/ui/dialogs/toast');

// The first part of a name does not settle the look: one longhu play is shown as boxes and another
// as rows, and hezhi gives sums or boxes depending on where it stands.
test.each([
  ['wuxing_wuxingzhixuan_fushi', 'rows'],
  ['wuxing_wuxingzhixuan_danshi', 'typed'],
  ['renxuan_renxuandanshi_erzhonger39x5', 'typed'],
  ['ertonghao_ertonghaodanxuan_shoudongxuanhao', 'typed'],
  ['ertonghao_ertonghaodanxuan_biaozhunxuanhao', 'rows'],
  ['ertonghao_ertonghaofuxuan_ertonghaofuxuan', 'boxes'],
  ['santonghao_santonghaotongxuan_santonghaotongxuan', 'boxes'],
  ['longhu_longhu_wanqian', 'boxes'],
  ['longhu_guanjun', 'rows'],
  ['hezhi_hezhi_hezhi', 'sums'],
  ['daxiaodanshuang_hezhi', 'boxes'],
  ['daxiaodanshuang_zonghe', 'rows'],
  ['ssft_zheng', 'boxes'],
])('the deep play %s is shown as %s', (name, look) => {
  expect(getLayoutByName(name)).toBe(look);
});

// A max of 0 means no limit. Above 0 it is the most that may be picked, not what one bet needs.
test.each([
  ['tema', 'sums', 0],
  ['temabaosan', 'balls', 3],
  ['zhengma', 'sums', 0],
  ['zhengyite', 'sums', 0],
  ['zhengmayi', 'boxes', 0],
  ['zhengteweishu', 'boxes', 0],
  ['zhengxiao', 'symbols', 0],
  ['pingteyixiao', 'boxes', 0],
  ['sanlianwei', 'symbols', 6],
  ['erquanzhong', 'balls', 10],
  ['wuzhongyi', 'balls', 10],
  ['bazhongyi', 'balls', 11],
  ['shiyibuzhong', 'balls', 13],
  ['shierbuzhong', 'balls', 14],
  ['hexiao', 'zodiacs', 11],
])('the flat group %s is shown as %s and takes %s picks', (name, look, max) => {
  expect(getFlatLayoutByName(name)).toEqual({ look, max });
});

/** Shows a group with these options, and answers how to tap one and what is picked then. */
function pick(name: string, labels: string[], saved?: string[]) {
  const picks = new FlatPicks();
  const method = labels.map((label) => ({ label, selected: false, maxOdds: '2' }));
  const group = { label: '', name, rule: { tips: '', example: '', help: '' }, method };
  // Without saved labels the second argument is undefined, and the group opens as a new one.
  picks.show(group, saved && { ids: [], labels: saved });
  render(
    <StoresProvider value={rootStores}>
      <FlatPicker picks={picks} category={8} />
    </StoresProvider>,
  );
  return (label: string) => {
    fireEvent.press(screen.getByRole('button', { name: label }));
    // The picked labels come in the order of the options, not of the taps.
    return picks.layout?.method.flatMap((option) => (option.selected ? option.label : [])).join('');
  };
}

test('a full group says so and takes no more; a pick can always be taken back', async () => {
  const tap = pick('temabaosan', [...'1234']);
  // The fourth tap leaves the three picks alone and only brings up the message.
  expect([...'1234'].map(tap)).toEqual(['1', '12', '123', '123']);
  expect(showToast).toHaveBeenCalledWith('最多选3个球');
  await act(() => new Promise<void>((nextFrame) => requestAnimationFrame(() => nextFrame())));
  // Taking back 2 frees a place, which 4 then fills.
  expect([tap('2'), tap('4')]).toEqual(['13', '134']);
});

test('a saved play keeps its number of picks', () => {
  // The play was saved with one pick, so one is the limit here and 3 replaces 1, although tema has
  // no limit otherwise.
  expect(pick('tema', [...'123'], ['1'])('3')).toBe('3');
});

test('a set of zodiacs takes the place of what was picked', () => {
  const tap = pick('hexiao', [...'鼠牛虎兔龙蛇马羊猴鸡狗猪']);
  tap('牛');
  // 牛 is not in this set, so it goes, and the six animals of the set are all that is picked.
  expect(tap('野兽')).toBe('鼠虎兔龙蛇猴');
});
