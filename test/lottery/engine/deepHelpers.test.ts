/*
 * Drives the helpers that change a play's picks and turn them into a bet. Taps, quick tools and
 * random picks write into the selected lists of the rows, and compute reads those lists, or typed
 * text with its places, to give the count and the highest payout. The last group starts one step
 * earlier: a server configuration is merged with odds, hints and rows, and bind chooses the play
 * to open from the result. Picks are places in a row, counted from 0, not the values shown there.
 */
import { autorun, observable, runInAction } from 'mobx';
import { calculateOdds, mergeLotteryData } from '@/lottery/engine/counting/odds';
import * as deep from '@/lottery/engine/deepHelpers';
import type { PickerRow, Play, PlayConfig } from '@/lottery/engine/types';
import { playOf } from './plays';

/**
 * The cast hides a row that does not exist: a wrong index gives undefined at run time.
 */
const row = (play: Play, index = 0) => play.select?.[index] as PickerRow;

// The rules differ by play. A second tap normally takes a pick off, as with item 5 in the first
// case. One tap on 三连号 takes the whole row and the next clears it, and a 包胆 row holds one pick at
// a time. Where two rows exclude each other, a tap moves the item: 2 leaves the lower row when it
// is tapped in the upper one.
test.each([
  // play, taps as [row, item], picks in each row
  [
    'wuxing_wuxingzuxuan_zuxuan120',
    [
      [0, 5],
      [0, 2],
      [0, 7],
      [0, 5],
    ],
    [[2, 7]],
  ],
  ['sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan', [[0, 2]], [[0, 1, 2, 3]]],
  [
    'sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan',
    [
      [0, 2],
      [0, 1],
    ],
    [[]],
  ],
  [
    'housan_zuxuanbaodan',
    [
      [0, 2],
      [0, 4],
    ],
    [[4]],
  ],
  [
    'housan_zuxuanbaodan',
    [
      [0, 4],
      [0, 4],
    ],
    [[]],
  ],
  [
    'erbutonghao_erbutonghao_dantuoxuanhao',
    [
      [1, 2],
      [1, 3],
      [0, 2],
      [0, 2],
    ],
    [[2], [3]],
  ],
  [
    'ertonghao_ertonghaodanxuan_biaozhunxuanhao',
    [
      [0, 2],
      [1, 2],
      [1, 4],
    ],
    [[], [2, 4]],
  ],
] as [string, [number, number][], number[][]][])('taps in %s', (name, taps, expected) => {
  // As the store holds it: what a picker shows must follow the picks.
  const play = observable(playOf(name));
  // The spread reads the items inside the autorun, so changes within a list are tracked, and it
  // makes a copy that later taps cannot alter.
  let seen: number[][] = [];
  const stop = autorun(() => {
    seen = (play.select ?? []).map(({ selected }) => [...selected]);
  });
  // The row is taken from the observable play for each tap. Changing a plain row instead would not
  // wake the autorun, and seen would stay at its old value.
  for (const [at, item] of taps) runInAction(() => deep.toggleSelected(play, row(play, at), item));
  stop();
  expect(seen).toEqual(expected);
});

test('the quick tools pick by place and by value', () => {
  // A new play for each tool keeps the picks of one from showing up in the next.
  const picks = (name: string, tool: (picked: PickerRow) => void) => {
    const play = playOf(name);
    tool(row(play));
    return deep.selectedValues(play)[0]?.join(' ');
  };
  const digits = 'kuadu_kuadu_houerkuadu';
  const eleven = 'budingdan_budingdan_qiansanwei';
  expect([picks(digits, deep.big), picks(digits, deep.small)]).toEqual(['5 6 7 8 9', '0 1 2 3 4']);
  expect([picks(digits, deep.odd), picks(digits, deep.even)]).toEqual(['1 3 5 7 9', '0 2 4 6 8']);
  // Big and small cut the row by place: of eleven items the first six are small. Odd and even go
  // by the value, so 01 is odd although it stands at place 0.
  expect([picks(eleven, deep.big), picks(eleven, deep.small)]).toEqual(['07 08 09 10 11', '01 02 03 04 05 06']);
  expect([picks(eleven, deep.odd), picks(eleven, deep.even)]).toEqual(['01 03 05 07 09 11', '02 04 06 08 10']);
});

// The highest payout is the count times the best odds that the picks can reach. How a list of odds
// maps to places depends on the play: the eight odds of 和值 serve places from both ends, so place
// 14 pays 63, and 定位胆 has one per row. For 串关 the number of filled rows decides: two rows take the
// second odds, 3.8, and 1 × 2 bets give 7.6.
test.each([
  // play, odds, picked places in each row, bets, odds of the best outcome
  ['wuxing_wuxingzuxuan_zuxuan120', '800', [[0, 1, 2, 3, 4, 5]], 6, 800],
  ['wuxing_wuxingzuxuan_zuxuan120', '800', [[0]], 0, 0],
  ['longhu_longhu_wanqian', '9.5,1.98', [[0, 1]], 2, 1.98],
  ['longhu_longhu_wanqian', '9.5,1.98', [[0, 2]], 2, 9.5],
  ['gy_dxds', '2.1,1.7', [[1, 2]], 2, 1.7],
  ['hezhi_hezhi_hezhi', '190,63,31,19,12,9,8,7', [[7, 14]], 2, 63],
  ['daxiaodanshuang_hezhi', '1.9,2.5', [[1]], 1, 1.9],
  ['douniu', '16,15,14,13,12,11,10,9,8,7,2', [[10, 3]], 2, 13],
  ['wuxing_wuxingzhixuan_zuhe', '90000,9000,900,90,9', [[1], [2], [3], [4], [9]], 5, 90000],
  ['dingweidan_dingweidan_dingweidan', '9.1,9.2,9.3,9.4,9.5', [[1], [], [8], [], []], 2, 9.3],
  ['daxiaodanshuang_chuanguan', '1.9,3.8,7.6,15,30', [[0], [], [1, 2], [], []], 2, 3.8],
] as [string, string, number[][], number, number][])('%s at %s', (name, odds, picks, count, best) => {
  const play = playOf(name, odds);
  picks.forEach((selected, index) => {
    // Set directly, without toggleSelected, so that its rules cannot change the case.
    row(play, index).selected = selected;
  });
  expect(deep.compute(play, '', [])).toMatchObject({ count, max: count * best });
});

test('a random bet is picked in the rows, and a typed one is given as text', () => {
  const race = playOf('dingweidan_dingweidan_di1_10ming');
  const pick = deep.random(race);
  // The random pick must be in the rows as well as in the result, since compute then reads the
  // rows.
  expect(deep.selectedValues(race)).toEqual(pick?.select);
  expect(deep.compute(race, '', []).count).toBe(1);

  const typed = playOf('renxuan_rensan_danshi', '1,2');
  const { select, position } = deep.random(typed) as { select: string; position: string[] };
  expect(deep.compute(typed, select, position)).toMatchObject({ count: 1, max: 2, selection: select, position });
});

describe('the play configuration', () => {
  // The name differs from aliasName on purpose: it shows later whether merging replaced it.
  const play = (aliasName: string, playId: number): Play => ({
    ...{ playId, aliasName, name: 'server', label: aliasName, maxOdds: '1.98', minOdds: '1.9' },
    ...{ maxRebate: 8, defaultRebate: 0 },
  });
  const config: PlayConfig = {
    categoryId: 1,
    layout: [
      { label: 'A', name: 'a', selected: 0, detail: [{ label: '', method: [play('douniu', 1)] }] },
      {
        ...{ label: 'B', name: 'b', selected: '1', rule: { 3: { tips: 'tip' } } },
        detail: [{ label: '', method: [play('unknown', 2), play('kuadu_kuadu_houerkuadu', 3)] }],
      },
    ],
  };

  // The odds run from the lowest at rebate 0 to the highest at the full rebate: 1.9 + 0.08 × 4 / 8
  // = 1.94. Lists are worked out item by item. A null rebate falls back to the default of 4,
  // giving 1.5 + 0.5 × 0.4 = 1.7, and a maximum of 0 leaves the lowest odds.
  test.each([
    ['1.98', '1.9', 8, 4, '1.94'],
    ['47,9.5', '42,9', 10, '5', '44.5,9.25'],
    ['2.01', '2', 5, 5, '2.009'],
    ['2', '1.5', 10, null, '1.7'],
    ['2', '1.5', 0, 5, '1.5'],
  ])('odds from %s and %s, rebates %s and %s', (maxOdds, minOdds, maxRebate, rebate, expected) => {
    const offered = { ...play('douniu', 1), maxOdds, minOdds, maxRebate, defaultRebate: 4 };
    expect(calculateOdds(true, offered, { rebateInfo: { rebate } })).toBe(expected);
  });

  test('merging adds odds, hints and rows to a copy', () => {
    const before = JSON.stringify(config);
    const [, type] = mergeLotteryData(config, true, { rebateInfo: { rebate: 8 } }).layout;
    expect(type).not.toHaveProperty('rule');
    // An alias without a layout keeps the server's name. A known one takes the alias as its name,
    // its rows, and the hint stored under its playId.
    expect(type?.detail[0]?.method).toMatchObject([
      { name: 'server', maxOdds: '1.98' },
      { name: 'kuadu_kuadu_houerkuadu', tips: 'tip', select: [{ label: '选号', selected: [] }] },
    ]);
    expect(mergeLotteryData(config, false, {}).layout[0]?.detail[0]?.method[0]?.maxOdds).toBe('1.9');
    // With the last argument false the odds stay as the server sent them; without it the default
    // rebate of 0 brings them down to 1.9.
    expect(mergeLotteryData(config, false, {}, false).layout[0]?.detail[0]?.method[0]?.maxOdds).toBe('1.98');
    expect(JSON.stringify(config)).toBe(before);
  });

  test('a lottery opens on the marked type, or on the play chosen before if it has it', () => {
    const types = mergeLotteryData(config, false, {}).layout;
    expect(deep.bind(types)?.play.playId).toBe(2);
    expect(deep.bind(types, 'kuadu_kuadu_houerkuadu')?.play.playId).toBe(3);
    expect(deep.bind(types, 'gone')?.play.playId).toBe(2);
  });
});
