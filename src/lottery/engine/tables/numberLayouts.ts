/*
 * Builds the entries for lotteries with two-digit numbers, for races and for the games played on
 * their draws. The plays of 11选5 come from a function of the number range, so 39选5 reuses them and
 * only renames the result. Race rows are cut out of `RANKS` by place. 牛牛 and 番摊 are functions
 * because `layoutConfig` needs each of them twice, under different play names.
 */
import type { LayoutEntry } from '../types';
import { numbers, picked, rows, typed, words } from './tableParts';

// Lotteries that draw numbers of two digits, and the games played on their draws.

const WINS = words('yizhongyi erzhonger sanzhongsan sizhongsi wuzhongwu liuzhongwu qizhongwu bazhongwu');

/** The plays of 11选5 with these numbers. */
function fiveNumberPlays(content: readonly string[]): Record<string, LayoutEntry> {
  // Rows with the quick tools on, all over the `content` of the enclosing call: "01" to "11" for
  // one lottery, "01" to "39" for the other.
  const places = (...labels: string[]) => rows(labels, content, true);
  return {
    ...picked(places('第一位', '第二位', '第三位', '第四位', '第五位'), 'dingweidan_dingweidan_dingweidan'),
    ...picked(places('第一位', '第二位'), 'erma_qianerzhixuan_fushi'),
    ...picked(places('第一位', '第二位', '第三位'), 'sanma_qiansanzhixuan_fushi'),
    ...picked(places('组选'), 'erma_qianerzuxuan_fushi sanma_qiansanzuxuan_fushi'),
    ...picked(places('不定位'), 'budingdan_budingdan_qiansanwei'),
    ...picked(places('选号'), WINS.map((win) => `renxuan_renxuanfushi_${win}`).join(' ')),
    ...typed(content, WINS.map((win) => `renxuan_renxuandanshi_${win}`).join(' ')),
    ...typed(
      content,
      `erma_qianerzhixuan_danshi erma_qianerzuxuan_danshi sanma_qiansanzhixuan_danshi sanma_qiansanzuxuan_danshi`,
    ),
  };
}

/** 11选5 */
export const elevenNumberPlays: Record<string, LayoutEntry> = {
  ...fiveNumberPlays(numbers(1, 11, 2)),
  ...typed(numbers(1, 11, 2), 'sanma_qianerzuxuan_danshi'),
};

/** 39选5 plays like 11选5, with names of its own. */
export const thirtyNineNumberPlays: Record<string, LayoutEntry> = Object.fromEntries(
  Object.values(fiveNumberPlays(numbers(1, 39, 2))).map((entry) => {
    // The suffix goes into both the key and the entry's own `name`, which must agree.
    // `lotteryTables` cuts "39x5" off again to find the 11选5 rule and throws while loading if
    // there is none, so the suffix must be the same in both places.
    const name = `${entry.name}39x5`;
    return [name, { ...entry, name }];
  }),
);

/** The places of a race, from the winner down. */
export const RANKS = words('冠军 亚军 季军 第四名 第五名 第六名 第七名 第八名 第九名 第十名');

/** One row for one rank; the names are those of the ranks in order. */
const byRank = (content: readonly string[], names: string[]) =>
  Object.assign({}, ...names.map((name, rank) => picked(rows(RANKS.slice(rank, rank + 1), content, false), name)));

/**
 * Padded to "01" through "10", so that every car has two digits.
 */
const CARS = numbers(1, 10, 2);
/**
 * `from` counts from zero and `to` is left out: `cars(0, 2)` gives 冠军 and 亚军, `cars(5, 10)` the
 * sixth to the tenth rank.
 */
const cars = (from: number, to: number) => rows(RANKS.slice(from, to), CARS, true);

/** PK10 */
export const racePlays: Record<string, LayoutEntry> = {
  ...picked(cars(0, 1), 'qianyi_qianyi_qianyi'),
  ...picked(cars(0, 2), 'qianer_qianer_qianerfushi'),
  ...picked(cars(0, 3), 'qiansan_qiansan_qiansanfushi'),
  ...picked(cars(0, 5), 'dingweidan_dingweidan_di1_5ming'),
  ...picked(cars(5, 10), 'dingweidan_dingweidan_di6_10ming'),
  ...picked(cars(0, 10), 'dingweidan_dingweidan_di1_10ming'),
  ...typed(CARS, 'qianer_qianer_qianerdanshi qiansan_qiansan_qiansandanshi'),
  ...picked(rows([''], numbers(3, 19), false), 'gy_sum'),
  ...picked(rows([''], ['大', '小', '单', '双'], false), 'gy_dxds'),
  ...byRank(['龙', '虎'], ['longhu_guanjun', 'longhu_yajun', 'longhu_jijun', 'longhu_disiming', 'longhu_diwuming']),
  ...byRank(['金', '木', '水', '火', '土'], ['wuxing_guanjun', 'wuxing_yajun', 'wuxing_jijun']),
  ...byRank(['大', '小'], ['daxiao_daxiao_diyiming', 'daxiao_daxiao_dierming', 'daxiao_daxiao_disanming']),
  ...byRank(
    ['单', '双'],
    ['danshuang_danshuang_diyiming', 'danshuang_danshuang_dierming', 'danshuang_danshuang_disanming'],
  ),
};

/** 牛牛: the players who may beat the bank. */
export const bullPlays = (name: string): Record<string, LayoutEntry> =>
  picked(rows([''], ['闲一', '闲二', '闲三', '闲四', '闲五'], false), name);

/**
 * Combined as texts below. For 念 each number is paired with the three others in both orders, so
 * 1念2 and 2念1 are separate items and there are 4 × 3 = 12.
 */
const FANS = numbers(1, 4);

/** 番摊 */
export function fantanPlays(prefix: string): Record<string, LayoutEntry> {
  // One untitled row for one play. The prefix keeps the two games apart: "pkft" and "fan" give
  // `pkft_fan`, "ssft" gives `ssft_fan`.
  const single = (content: string[], play: string) => picked(rows([''], content, false), `${prefix}_${play}`);
  return {
    ...single(
      FANS.map((fan) => `${fan}番`),
      'fan',
    ),
    ...single(
      FANS.map((fan) => `${fan}正`),
      'zheng',
    ),
    ...single(
      FANS.flatMap((fan) => FANS.filter((other) => other !== fan).map((other) => `${fan}念${other}`)),
      'nian',
    ),
    ...single(['12角', '23角', '34角', '14角'], 'jiao'),
    ...single(['单', '双'], 'danshuang'),
  };
}
