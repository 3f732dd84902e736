/*
 * Lays out the Mark Six and PC egg games, where an option is mostly a play in itself and its label
 * is the whole stake. Labels and aliases are generated from parallel lists that are matched by
 * index. Bets on several numbers read them from the content of the order instead. Where several
 * options make up one bet, the type carries a together function that decides whether the chosen
 * plays fit each other.
 */
import type { Draw } from './draws';
import { animals, numbers49 } from './markSix';
import { type NewPlay, type NewType, type Play, play, type } from './plays';
import { type Reader, type Stake, upTo } from './stakes';
import { isA } from './wins';

// Mark Six and PC egg. Their options are plays of their own: an order names one option, or several that make one bet.

const option = (label: string, alias: string, fair: number, wins?: NewPlay['wins']) =>
  play(label, alias, fair, (content) => (content === '' ? [[label]] : undefined), wins);
/**
 * Both lists must have the same order and length, since the cast would hide an alias that is
 * missing.
 */
const options = (labels: readonly string[], aliases: readonly string[], fair: number, wins?: NewPlay['wins']) =>
  labels.map((label, index) => option(label, aliases[index] as string, fair, wins));

/** One bet on so many different numbers. */
const numbersOf =
  (size: number, shown: readonly string[]): Reader =>
  (content) => {
    // The picks together form one stake; they are not split into smaller combinations. "01,02,03"
    // passes for size 3, while "01,01,02" fails on the repeat and "1,02,03" because the numbers
    // shown have two digits.
    const picks = content.split(',');
    const fits = picks.length === size && new Set(picks).size === size && picks.every((pick) => shown.includes(pick));
    return fits ? [picks] : undefined;
  };
const combination = (label: string, alias: string, size: number, fair: number | number[], wins?: NewPlay['wins']) =>
  play(label, alias, fair, numbersOf(size, numbers49), wins);

/**
 * The seventh number drawn is the special one. Both sides are two-digit strings, so they compare
 * directly.
 */
const isSpecial = ([pick]: Stake, draw: Draw) => (pick === draw[6] ? 0 : undefined);
/** At least so many of the numbers are among the first six, and the special number too if it is asked for. */
const drawn =
  (normal: number, special = 0) =>
  (stake: Stake, draw: Draw) =>
    stake.filter((pick) => draw.slice(0, 6).includes(pick)).length >= normal &&
    (!special || stake.includes(draw[6] as string))
      ? 0
      : undefined;
/**
 * The position of the first way that wins is also the index of its price, so the ways must go from
 * best to worst. For 三中二 three hits satisfy drawn(2) as well; with drawn(3) in front they pay 110,
 * and two hits pay 22.
 */
const firstOf =
  (...ways: NonNullable<Play['wins']>[]) =>
  (stake: Stake, draw: Draw) => {
    const price = ways.findIndex((wins) => wins(stake, draw) !== undefined);
    return price < 0 ? undefined : price;
  };

/**
 * In the order of the animals in markSix, since ofAnimals joins the two lists by index.
 */
const animalKeys = ['shu', 'niu', 'hu', 'tu', 'long', 'she', 'ma', 'yang', 'hou', 'ji', 'gou', 'zhu'];
const ofAnimals = (key: string, fair: number) =>
  options(
    animals,
    animalKeys.map((animal) => `${key}_${animal}`),
    fair,
  );
const tails = upTo(9, 0);
const HALVES = ['大', '小', '单', '双'];
const WAVES = ['红波', '蓝波', '绿波'];
/**
 * Green comes before blue here, unlike in WAVES, so aliases written for one list do not fit the
 * other.
 */
const colours: [label: string, key: string][] = [
  ['红', 'hong'],
  ['绿', 'lv'],
  ['蓝', 'lan'],
];
/**
 * Crosses the three colours with the kinds: 红 and 单 under banbo become 红单 with the alias
 * banbo_hongdan.
 */
const coloured = (type: string, kinds: [label: string, key: string][], fair: number) =>
  colours.flatMap(([colour, key]) =>
    kinds.map(([label, kind]) => option(`${colour}${label}`, `${type}_${key}${kind}`, fair)),
  );

const ranks = ['一', '二', '三', '四', '五', '六'];
const rankKeys = ['yi', 'er', 'san', 'si', 'wu', 'liu'];
/**
 * The entry at index n - 1 stands for n, in the keys as in the words. That is why plays on five or
 * more numbers look up index + 4 and ask for index + 5 numbers.
 */
const numberKeys = [...rankKeys, 'qi', 'ba', 'jiu', 'shi', 'shiyi', 'shier'];
const numberWords = [...ranks, '七', '八', '九', '十', '十一', '十二'];
/** What a single normal number can be, 13 things a position. */
const traits = ['单', '双', '大', '小', '合单', '合双', '合大', '合小', '尾大', '尾小', '红波', '绿波', '蓝波'];
/**
 * The alias ends in the position within traits, as in zhengmayi_0 for 单, so a new order of that
 * list would give the aliases other meanings.
 */
const traitsOf = (key: string) =>
  options(
    traits,
    traits.map((_, index) => `${key}_${index}`),
    1.95,
  );

/**
 * Makes four groups, for two to five linked animals or tails. Their order matters to the together
 * rule of 连肖连尾, which reads the size from the position of the group.
 */
const chained = (what: '肖' | '尾', key: string) =>
  Object.fromEntries(
    [2, 3, 4, 5].map((size) => {
      const name = `${numberKeys[size - 1]}lian${key}`;
      // The two leading zeros only pad the list so that the size is the index: 2 gives 4.2 and 5
      // gives 110.
      const fair = [0, 0, 4.2, 11, 32, 110][size] as number;
      const plays =
        what === '肖'
          ? ofAnimals(name, fair)
          : options(
              tails.map((tail) => `${tail}尾`),
              tails.map((tail) => `${name}_${tail}`),
              fair,
            );
      return [`${numberWords[size - 1]}连${what}`, plays];
    }),
  );

/**
 * The prices in 连码 follow from counting: a pair among the six normal numbers is 15 of 1176 pairs
 * and pays 78.4, and one normal number with the special one is 6 of 1176 and pays 196. In 七码 the
 * two counts in a label add up to 7, from 单0双7 to 单7双0.
 */
export const markSixTypes: NewType[] = [
  type('特码', 'tm', {
    特码: options(
      numbers49,
      numbers49.map((number) => `tema_${number}`),
      49,
      isSpecial,
    ),
    两面: HALVES.map((label, index) =>
      option(label, `liangmian_${index}`, 2, ([word], draw) =>
        isA(word as string, Number(draw[6]), 25) ? 0 : undefined,
      ),
    ),
    色波: options(WAVES, ['sebo_hong', 'sebo_lan', 'sebo_lv'], 2.95),
  }),
  type('正码', 'zm', {
    正码: options(
      numbers49,
      numbers49.map((number) => `zhengma_${number}`),
      8.17,
    ),
  }),
  type(
    '正码特',
    'zmt',
    Object.fromEntries(
      ranks.map((rank, index) => [
        `正${rank}特`,
        options(
          numbers49,
          numbers49.map((number) => `zheng${rankKeys[index]}te_${number}`),
          49,
        ),
      ]),
    ),
  ),
  type(
    '正码1-6',
    'zm16',
    Object.fromEntries(ranks.map((rank, index) => [`正码${rank}`, traitsOf(`zhengma${rankKeys[index]}`)])),
  ),
  {
    ...type(
      '正码过关',
      'zmgg',
      Object.fromEntries(ranks.map((rank, index) => [`正码${rank}`, traitsOf(`zmgg_${index}`)])),
    ),
    // At least two plays, and no more than one from a position: 单 on the first number goes with 大
    // on the second, but not with 大 on the first.
    together: (plays, groups) =>
      plays.length >= 2 && groups.every((group) => group.plays.filter((one) => plays.includes(one)).length <= 1),
  },
  type('连码', 'lianma', {
    连码: [
      combination('四全中', 'lianma_siquanzhong', 4, 14_125, drawn(4)),
      combination('三全中', 'lianma_sanquanzhong', 3, 921.2, drawn(3)),
      combination('三中二', 'lianma_sanzhonger', 3, [110, 22], firstOf(drawn(3), drawn(2))),
      combination('二全中', 'lianma_erquanzhong', 2, 78.4, drawn(2)),
      combination('二中特', 'lianma_erzhongte', 2, [50, 32], firstOf(drawn(2), drawn(1, 1))),
      combination('特串', 'lianma_techuang', 2, 196, drawn(1, 1)),
    ],
  }),
  {
    ...type('连肖连尾', 'lxlw', { ...chained('肖', 'xiao'), ...chained('尾', 'wei') }),
    // The plays must share one group, and their number must be its size. Groups 0 to 3 are animals
    // and 4 to 7 tails, so group 5 is 三连尾 and needs 2 + 5 % 4 = 3 plays.
    together: (plays, groups) => {
      const place = groups.findIndex((group) => plays.every((one) => group.plays.includes(one)));
      return place >= 0 && plays.length === 2 + (place % 4);
    },
  },
  type('自选不中', 'zxbz', {
    自选不中: [2.24, 2.67, 3.18, 3.82, 4.6, 5.58, 6.8, 8.36].map((fair, index) =>
      combination(`${numberWords[index + 4]}不中`, `zixuanbuzhong_${numberKeys[index + 4]}buzhong`, index + 5, fair),
    ),
  }),
  type('中一', 'zy', {
    中一: [2.43, 2.35, 2.32, 2.33, 2.38, 2.47].map((fair, index) =>
      combination(`${numberWords[index + 4]}中一`, `zhongyi_${numberKeys[index + 4]}zhongyi`, index + 5, fair),
    ),
  }),
  {
    ...type('合肖', 'hx', { 合肖: ofAnimals('hexiao', 12) }),
    // Two to eleven animals; all twelve would cover whatever number is drawn.
    together: (plays) => plays.length >= 2 && plays.length <= 11,
  },
  type('生肖', 'sx', {
    正肖: ofAnimals('zhengxiao', 2),
    特肖: ofAnimals('texiao', 12),
    一肖: ofAnimals('yixiao', 2.1),
    平特一肖: ofAnimals('pingteyixiao', 2.1),
    总肖: options(
      ['234肖', '5肖', '6肖', '7肖', '总肖单', '总肖双'],
      ['234', '5', '6', '7', 'dan', 'shuang'].map((key) => `zongxiao_${key}`),
      3,
    ),
  }),
  type('波色', 'bs', {
    三色波: options(WAVES, ['sansebo_hongbo', 'sansebo_lanbo', 'sansebo_lvbo'], 2.95),
    半波: coloured(
      'banbo',
      [
        ['单', 'dan'],
        ['双', 'shuang'],
        ['大', 'da'],
        ['小', 'xiao'],
      ],
      6,
    ),
    半半波: coloured(
      'banbanbo',
      [
        ['大单', 'dadan'],
        ['大双', 'dashuang'],
        ['小单', 'xiaodan'],
        ['小双', 'xiaoshuang'],
      ],
      12,
    ),
    七色波: options([...WAVES, '和局'], ['qisebo_hongbo', 'qisebo_lanbo', 'qisebo__lvbo', 'qisebo__heju'], 2.9),
  }),
  type('头尾数', 'tws', {
    头尾数: [
      ...options(
        upTo(4, 0).map((head) => `${head}头`),
        upTo(4, 0).map((head) => `touweishu_tou${head}`),
        4.9,
      ),
      ...options(
        tails.map((tail) => `${tail}尾`),
        tails.map((tail) => `touweishu_wei${tail}`),
        9.8,
      ),
    ],
    正特尾数: options(
      tails.map((tail) => `${tail}尾`),
      tails.map((tail) => `zhengteweishu_${tail}`),
      1.9,
    ),
  }),
  type('七码', 'qm', {
    七码: [
      ['单', '双', 'dan', 'shuang'],
      ['大', '小', 'da', 'xiao'],
    ].flatMap(([one, other, oneKey, otherKey]) =>
      upTo(7, 0).map((count) =>
        option(
          `${one}${count}${other}${7 - Number(count)}`,
          `qima_${oneKey}_${count}_${otherKey}_${7 - Number(count)}`,
          8,
        ),
      ),
    ),
  }),
  type('五行', 'wx', {
    五行: options(
      [...'金木水火土'],
      ['jin', 'mu', 'shui', 'huo', 'tu'].map((key) => `wuxing_${key}`),
      5,
    ),
  }),
];

const sums = upTo(27, 0);
/** 1,000 draws of three digits; so many of them make each sum. */
const waysTo = (sum: number) => {
  // Two digits fix the third, so it is enough to try 100 pairs and count those that leave a digit
  // from 0 to 9. A sum of 0 has one way and 13 has 75. Sums from 0 to 27 have at least one, which
  // keeps the division in eggTypes away from zero.
  let ways = 0;
  for (let one = 0; one < 10; one++)
    for (let other = 0; other < 10; other++) if (sum - one - other >= 0 && sum - one - other < 10) ways++;
  return ways;
};
const mixes = ['大', '小', '单', '双', '大单', '大双', '小单', '小双', '极大', '极小'];

/**
 * A sum pays 1000 divided by its ways: 1000 for 0 or 27, and 13.33 for 13. 特码包三 is the exception
 * among the options, as it takes three different sums from the content and makes one bet of them.
 */
export const eggTypes: NewType[] = [
  type('混合', 'hh', {
    混合: options(
      mixes,
      mixes.map((_, index) => `hunhe_${index}`),
      2,
    ),
    波色: options(['红波', '绿波', '蓝波'], ['bose_hong', 'bose_lv', 'bose_lan'], 3),
    豹子: [option('豹子', 'baozi_baozi', 100)],
  }),
  type('特码', 'tm', { 特码: sums.map((sum) => option(sum, `tema_${sum}`, 1000 / waysTo(Number(sum)))) }),
  type('特码包三', 'temabaosan', { 特码包三: [play('特码包三', 'temabaosan', 4, numbersOf(3, sums))] }),
];
