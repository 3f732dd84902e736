/*
 * Holds the bet counter and its tables against bets written out in full. Small generators list the
 * bets or draws that some picks cover, and the length of that list is the expected count, so a
 * formula is compared with an enumeration and not with itself. Rules and layouts are matched
 * first, and the same layouts then feed random bets through counting and writing. Fixed cases
 * follow for picked rows, typed text and the wording of orders, with playOf building the play.
 */
import { BetCounter } from '@/lottery/engine/counting/betCounter';
import { isDanShi } from '@/lottery/engine/deepHelpers';
import { betConfig, layoutConfig } from '@/lottery/engine/tables/lotteryTables';
import type { LayoutEntry } from '@/lottery/engine/types';
import { playOf } from './plays';

const DEEP_CATEGORIES = [1, 2, 3, 4, 5, 9, 10, 11, 12, 13];
/**
 * An id without a layout adds nothing here. A name found in two categories gives two entries, of
 * which the Map in the first test keeps the last.
 */
const deepEntries = DEEP_CATEGORIES.flatMap((id) => Object.values(layoutConfig[id] ?? {}));

// Every bet written out, to hold the formulas against.
const product = (rows: string[][]): string[][] =>
  rows.reduce<string[][]>((bets, row) => bets.flatMap((bet) => row.map((item) => [...bet, item])), [[]]);
/**
 * Joins an item only with the items after it, so no set comes twice: [1, 2, 3] by 2 gives 12, 13
 * and 23. For k = 0 the answer is one empty set, which ends the recursion; too few items give no
 * set.
 */
const sets = <T>(items: T[], k: number): T[][] =>
  k === 0 ? [[]] : items.flatMap((item, at) => sets(items.slice(at + 1), k - 1).map((rest) => [item, ...rest]));
const differ = (bet: string[]) => new Set(bet).size === bet.length;
const draws = (digits: number) => product(Array(digits).fill(Array.from('0123456789')));
const sum = (draw: string[]) => draw.reduce((total, digit) => total + Number(digit), 0);
const span = (draw: string[]) => Math.max(...draw.map(Number)) - Math.min(...draw.map(Number));
/**
 * Sorting turns 041 and 140 into one key, which the Set counts once. Draws of one repeated digit
 * are left out first, so for size 2 and digit 0 the groups 01 to 09 remain, 9 in number.
 */
const groupsWith = (size: number, digit: string) =>
  new Set(
    draws(size)
      .filter((draw) => draw.includes(digit) && new Set(draw).size > 1)
      .map((draw) => draw.sort().join('')),
  ).size;

describe('rules and layouts', () => {
  test('each of the 236 deep rules has a layout that fits it', () => {
    const layouts = new Map<string, LayoutEntry>(deepEntries.map((entry) => [entry.name, entry]));
    const rules = Object.entries(betConfig.map).filter(([name]) => layouts.has(name));
    // Rules without a layout were filtered out above, so a lost layout would just shorten the
    // loop. The fixed totals turn that into a failure.
    expect(rules).toHaveLength(236);
    expect(Object.keys(betConfig.map)).toHaveLength(297);

    for (const [name, rule] of rules) {
      const { input, select } = layouts.get(name) ?? {};
      const { countType, format } = rule ?? {};
      const rows = Array.isArray(format) ? format.length : 0;
      // A numeric format needs the input flag, and with another format the flag must be absent,
      // not false. The name stands on both sides so that a failure tells which play broke.
      expect({ name, input }).toEqual({ name, input: typeof format === 'number' ? true : undefined });
      if (countType === 'MULTIPLY' || countType === 'REPEAT') expect([name, select?.length]).toEqual([name, rows]);
      if (/COMBINATION|PERMUTATION|FIXED|SELECTALL/.test(countType ?? ''))
        expect([name, select?.length]).toEqual([name, 1]);
    }
  });

  test('every play can be drawn at random, counted and written', () => {
    for (const { name } of deepEntries) {
      const play = playOf(name);
      const pick = BetCounter.random(play);
      const hasRule = Boolean(betConfig.map[name]);
      // The random pick must be empty exactly for the plays that have no rule; those are skipped,
      // since there is nothing to count.
      expect([name, Boolean(pick)]).toEqual([name, hasRule]);
      if (!pick) continue;
      const count = BetCounter.count(play, pick.select, pick.position.length);
      expect([name, typeof pick.select === 'string', count > 0]).toEqual([name, isDanShi(name), true]);
      const orders = BetCounter.concat(play, pick.select, pick.position.length);
      expect(orders).toEqual([{ count, content: expect.stringMatching(/^[^\s]+$/), line: expect.any(String) }]);
    }
  });
});

describe('counting', () => {
  const A = ['1', '2', '3', '4'];
  const B = ['2', '3', '5'];
  const C = ['3', '7'];
  const five = [A, B, C, ['0'], ['8', '9']];
  const all = Array.from('0123456789');

  // A row gives play, picks, expected bets and the number of ticked places, 0 if left out. The
  // rows of five make 4 × 3 × 2 × 1 × 2 = 48 straight bets, and one empty row makes that 0. Where
  // values must differ, 11 and 22 with 2 and 3 give 4 - 1 = 3, as 22 with 2 drops out. Ticked
  // places multiply: four digits hold 4 triples and four places 4 groups of three, so 16 bets.
  test.each<[string, string[][], number, number?]>([
    ['wuxing_wuxingzhixuan_fushi', five, product(five).length],
    ['wuxing_wuxingzhixuan_fushi', Array(5).fill(all), 100_000],
    ['wuxing_wuxingzhixuan_fushi', [A, B, C, [], A], 0],
    ['wuxing_wuxingzhixuan_zuhe', five, product(five).length * 5],
    ['sanma_qiansanzhixuan_fushi', [A, B, C], product([A, B, C]).filter(differ).length],
    ['sanma_qiansanzhixuan_fushi', [['01', '02'], ['01', '02'], ['03']], 2],
    [
      'ertonghao_ertonghaodanxuan_biaozhunxuanhao',
      [
        ['11', '22'],
        ['2', '3'],
      ],
      3,
    ],
    ['daxiaodanshuang_chuanguan', [['大', '小'], [], ['单'], [], []], 2],
    ['daxiaodanshuang_chuanguan', [[], [], [], [], []], 0],
    ['dingweidan_dingweidan_dingweidan', five, five.flat().length],
    ['wuxing_wuxingzuxuan_zuxuan120', [all], sets(all, 5).length],
    ['sanma_zuxuan_zusan', [A], sets(A, 2).length * 2],
    ['housan_housanzuxuan_zusan', [A], product([A, A]).filter(differ).length],
    ['wuxing_wuxingzuxuan_zuxuan60', [B, A], B.flatMap((x) => sets(A, 3).filter((s) => !s.includes(x))).length],
    ['wuxing_wuxingzuxuan_zuxuan60', [['1'], ['1', '2', '3']], 0],
    ['wuxing_wuxingzuxuan_zuxuan30', [A, B], B.flatMap((x) => sets(A, 2).filter((s) => !s.includes(x))).length],
    ['housan_housanzhixuan_zhixuanhezhi', [['0', '13']], draws(3).filter((d) => [0, 13].includes(sum(d))).length],
    ['erxing_houerzhixuan_zhixuanhezhi', [['4', '18']], draws(2).filter((d) => [4, 18].includes(sum(d))).length],
    ['kuadu_kuadu_housankuadu', [['0', '5']], draws(3).filter((d) => [0, 5].includes(span(d))).length],
    ['kuadu_kuadu_houerkuadu', [['0', '7']], draws(2).filter((d) => [0, 7].includes(span(d))).length],
    ['housan_zuxuanbaodan', [['4']], groupsWith(3, '4')],
    ['houer_zuxuanbaodan', [['0']], groupsWith(2, '0')],
    ['renxuan_rensan_fushi', five, sets(five, 3).flatMap(product).length],
    ['renxuan_rener_fushi', [A, [], [], [], []], 0],
    ['renxuan_rensan_zuliu', [A], sets(A, 3).length * 4, 4],
    ['renxuan_rensan_zuliu', [A], 0, 2],
    ['renxuan_rensan_zusan', [A], sets(A, 2).length * 2, 3],
    ['sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan', [['123', '234', '345', '456']], 1],
    ['sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan', [['123', '234']], 0],
    ['erxing_houerzhixuan_daxiaodanshuang', [['大'], ['小']], 0],
  ])('%s', (name, picks, expected, positions = 0) => {
    expect(BetCounter.count(playOf(name), picks, positions)).toBe(expected);
  });
});

describe('typed bets', () => {
  // Entries of the wrong length or with a letter are dropped, and repeats count once. For plays
  // without order the digits are sorted before repeats are removed: 121 and 211 both become 112,
  // 321 becomes 123, and 555 falls out. Two numbers on three ticked places make 2 × 3 = 6 bets,
  // while one place cannot hold a pair and gives 0.
  test.each<[string, string, number, number, string]>([
    // play, text, ticked positions, bets, what the order says
    ['housan_housanzhixuan_danshi', '123,012，123 9a9\n12 1234\r\n　,\u200b007 １２３', 0, 3, '123,012,007'],
    ['housan_housanzhixuan_danshi', ' ', 0, 0, ''],
    ['erxing_qianerzuxuan_danshi', '21 12 33', 0, 1, '12'],
    ['housan_housanzuxuan_hunhezuxuan', '121,211,321,555', 0, 2, '112,123'],
    ['ertonghao_ertonghaodanxuan_shoudongxuanhao', '121 123 111 117', 0, 1, '112'],
    ['sanbutonghao_sanbutonghao_shoudongxuanhao', '123 321 112', 0, 2, '123,321'],
    ['erma_qianerzhixuan_danshi', '0102 0201 0101 0112 102', 0, 2, '0102,0201'],
    [
      'renxuan_renxuandanshi_bazhongwu39x5',
      '3938373635343332 0102030405060708',
      0,
      2,
      '3938373635343332,0102030405060708',
    ],
    ['renxuan_rener_danshi', '12,34', 3, 6, '12,34'],
    ['renxuan_rener_danshi', '12,34', 1, 0, ''],
    ['renxuan_rensan_hunhezuxuan', '111 321', 3, 1, '123'],
  ])('%s: %j', (name, text, positions, count, content) => {
    expect(BetCounter.count(playOf(name), text, positions)).toBe(count);
    // Text without a valid bet must give an empty list, not an order that counts 0.
    const orders = count ? [{ count, content, line: content }] : [];
    expect(BetCounter.concat(playOf(name), text, positions)).toEqual(orders);
  });
});

test('an order writes its rows in the order of the picker, and each place of the race is an order of its own', () => {
  const written = (name: string, picks: string[][]) => BetCounter.concat(playOf(name), picks, 0);
  expect(written('dingweidan_dingweidan_dingweidan', [['2', '1'], [], [], [], ['7']])).toEqual([
    { count: 3, content: '1,2|_|_|_|7', line: '1,2|_|_|_|7' },
  ]);
  // Empty places stay as _ so that a value keeps its position in the content. The content sorts 02
  // and 01, while the line keeps them as picked.
  expect(written('dingweidan_dingweidan_di1_10ming', [['10'], [], ['02', '01'], [], [], [], [], [], [], []])).toEqual([
    { count: 1, content: '10|_|_|_|_|_|_|_|_|_', line: '冠军: 10' },
    { count: 2, content: '_|_|01,02|_|_|_|_|_|_|_', line: '季军: 02,01' },
  ]);
});
