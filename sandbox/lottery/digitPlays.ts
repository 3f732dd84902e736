/*
 * Builds the plays that can be bet on five drawn digits and on three, each joining a label and an
 * alias to its fair price or prices and to a reader that turns the written content into stakes.
 * Many also get a win function, which answers with the index of the price that a stake has hit, or
 * with undefined for a loss. The builders run while the module loads and feed the two exported
 * lists. catalogue.ts numbers the plays in list order, and bets.ts counts their stakes and settles
 * them.
 */
import { sum } from './draws';
import { play, type } from './plays';
import {
  atPositions,
  digits,
  digitsWith,
  groups,
  groupsHolding,
  PLACES,
  pairs,
  rowsAt,
  single,
  typed,
  withTails,
} from './stakes';
import { anyOrder, duel, fromPlace, halves, inOrder, isA } from './wins';

// The plays on drawn digits: 时时彩 with five of them, and 3D with three.

const HALVES = ['大', '小', '单', '双'];
/**
 * Indexes into a draw, where 0 is wan and 4 is ge.
 */
const FIVE = [0, 1, 2, 3, 4];

/** What a row gives to a group: so many different numbers, each of them so many times. */
const row = (picks: number, times = 1) => ({ picks, times });
/**
 * The digits come as texts, hence the conversion. 5, 2 and 9 give 7, and equal digits give 0.
 */
const span = (numbers: readonly string[]) => Math.max(...numbers.map(Number)) - Math.min(...numbers.map(Number));

/**
 * A stake is one ordered result, so its fair price is 10 to the number of places: 1000 for three.
 * The sum play, left out from four places up, is priced in the same way by result and not by sum:
 * over two places, sum 1 can fall as 01 or as 10.
 */
const straight = (key: string, places: number[]) => [
  play('直选复式', `${key}_fushi`, 10 ** places.length, rowsAt(places, digits), inOrder),
  play('直选单式', `${key}_danshi`, 10 ** places.length, typed(places, digits), inOrder),
  ...(places.length < 4
    ? [play('直选和值', `${key}_zhixuanhezhi`, 10 ** places.length, digitsWith(places, sum), inOrder)]
    : []),
];
/**
 * One price for each length of tail, the longest first: four places give 10000, 1000, 100 and 10.
 * bonusOf in bets.ts looks the price up by the index that the win function returns, so this order
 * and fromPlace have to agree. places must not be empty, since its first entry is passed on.
 */
const withEnds = (key: string, places: number[]) => {
  const prices = places.map((_, index) => 10 ** (places.length - index));
  return play('直选组合', `${key}_zuhe`, prices, withTails(places), fromPlace(places[0] as number));
};
/**
 * The price is that of one ordered result, however common its span is.
 */
const spans = (key: string, places: number[]) =>
  play('直选跨度', `kuadu_kuadu_${key}kuadu`, 10 ** places.length, digitsWith(places, span), inOrder);
/**
 * Wins when the digits at these places add up to a number that ends in the picked digit: 7, 8 and
 * 9 make 24, so 4 wins. The 0 returned is the index of the only price, and means a win; callers
 * must compare with undefined instead of testing for truth.
 */
const lastDigit = (key: string, places: number[]) =>
  play('和值尾数', `${key}_hezhiweishu`, 10, single(digits), ([tail], draw) =>
    sum(places.map((place) => draw[place] as string)) % 10 === Number(tail) ? 0 : undefined,
  );
/**
 * Picks multiplied by times, added over the rows, must equal the number of places: one digit twice
 * and two digits once fill four. The fair price is the number of all results divided by the orders
 * such a group can fall in, here 10000 / 12 = 833.3.
 */
const grouped = (label: string, alias: string, fair: number, places: number[], ...rows: ReturnType<typeof row>[]) =>
  play(label, alias, fair, groups(places, digits, ...rows), anyOrder);
/** 不定位: so many numbers that are drawn anywhere in a window. */
const anywhere = (label: string, alias: string, fair: number, numbers: number) =>
  play(label, alias, fair, groups([0, 1, 2, 3, 4], digits, row(numbers)));

/**
 * A group with a pair, such as 1 1 2, falls in three orders and is worth 1000 / 3 = 333.3; three
 * different digits fall in six, which makes 166.7. Plays that take both kinds list the price of
 * the pair first, and the index from the win function chooses.
 */
const threeOf = (title: string, key: string, places: number[]) =>
  type(title, key, {
    [`${title}直选`]: [...straight(`${key}_${key}zhixuan`, places), spans(key, places)],
    [`${title}组选`]: [
      play('组三', `${key}_${key}zuxuan_zusan`, 333.3, pairs(places), anyOrder),
      grouped('组六', `${key}_${key}zuxuan_zuliu`, 166.7, places, row(3)),
      play(
        '混合组选',
        `${key}_${key}zuxuan_hunhezuxuan`,
        [333.3, 166.7],
        typed(places, digits, { sorted: true, different: [2, 3] }),
        anyOrder,
      ),
      play('组选包胆', `${key}_zuxuanbaodan`, [333.3, 166.7], groupsHolding(places), anyOrder),
    ],
    [`${title}和值`]: [lastDigit(key, places)],
  });

/**
 * Gives groups and not a whole type, so that two windows can be spread into one. The title in each
 * key keeps the second window from overwriting the first. The 组选 prices are 10000 divided by 24,
 * 12, 6 and 4 orders.
 */
const fourOf = (title: string, key: string, places: number[]) => ({
  [`${title}直选`]: [...straight(`${key}_${key}zhixuan`, places), withEnds(`${key}_${key}zhixuan`, places)],
  [`${title}组选`]: [
    grouped('组选24', `${key}_${key}zuxuan_zuxuan24`, 416.7, places, row(4)),
    grouped('组选12', `${key}_${key}zuxuan_zuxuan12`, 833.3, places, row(1, 2), row(2)),
    grouped('组选6', `${key}_${key}zuxuan_zuxuan6`, 1666.7, places, row(2, 2)),
    grouped('组选4', `${key}_${key}zuxuan_zuxuan4`, 2500, places, row(1, 3), row(1)),
  ],
});

/**
 * Two different digits can fall in two orders, which makes the fair price 100 / 2 = 50 in the 组选
 * plays.
 */
const twoOf = (title: string, key: string, places: number[]) => ({
  [`${title}直选`]: [...straight(`erxing_${key}zhixuan`, places), spans(key, places)],
  [`${title}组选`]: [
    grouped('组选复式', `erxing_${key}zuxuan_fushi`, 50, places, row(2)),
    play(
      '组选单式',
      `erxing_${key}zuxuan_danshi`,
      50,
      typed(places, digits, { sorted: true, different: [2] }),
      anyOrder,
    ),
    play('组选包胆', `${key}_zuxuanbaodan`, 50, groupsHolding(places), anyOrder),
  ],
  [`${title}和值`]: [lastDigit(key, places)],
});

/**
 * Must keep the order of the drawn digits, because the index serves as the place in duels and in
 * 定位.
 */
const names = ['wan', 'qian', 'bai', 'shi', 'ge'];
/**
 * Takes each pair of places once, the earlier place first: four pairs start at wan and none at ge.
 * Of 100 digit pairs 10 are equal, and in 45 the first is higher, hence the prices 10 and 2.22.
 */
const duels = names.flatMap((one, first) =>
  names.slice(first + 1).map((other, gap) => {
    // gap counts from the start of the slice: first 1 and gap 2 mean place 4.
    const second = first + 1 + gap;
    const label = `${PLACES[first]?.[0]}${PLACES[second]?.[0]}`;
    return play(label, `longhu_longhu_${one}${other}`, [10, 2.22], single(['龙', '虎', '和']), duel(first, second));
  }),
);
/**
 * These carry no places. The plays made from them are given no win function, and settle in bets.ts
 * cancels bets on such plays after the draw and returns what was paid.
 */
const windows: [title: string, key: string][] = [
  ['后三', 'housan'],
  ['中三', 'zhongsan'],
  ['前三', 'qiansan'],
];
/**
 * The 特殊号 prices follow this order. Of 1000 results 10 are 豹子, 60 顺子, 270 对子, 360 半顺 and 300 杂六,
 * which gives 100, 16.7, 3.7, 2.78 and 3.33.
 */
const special = ['豹子', '顺子', '对子', '半顺', '杂六'];
/**
 * Ten names from 牛牛 down to 牛一, in the order of the 斗牛 prices; 无牛 is added there as the eleventh.
 */
const bulls = [...'牛九八七六五四三二一'].map((points) => `牛${points}`);

/**
 * Order matters: ids count up from 1000 through types, groups and plays, so a play inserted in the
 * middle shifts the id of each one after it.
 */
export const fiveDigitTypes = [
  type('五星', 'wuxing', {
    五星直选: [...straight('wuxing_wuxingzhixuan', FIVE), withEnds('wuxing_wuxingzhixuan', FIVE)],
    五星组选: [
      grouped('组选120', 'wuxing_wuxingzuxuan_zuxuan120', 833.3, FIVE, row(5)),
      grouped('组选60', 'wuxing_wuxingzuxuan_zuxuan60', 1666.7, FIVE, row(1, 2), row(3)),
      grouped('组选30', 'wuxing_wuxingzuxuan_zuxuan30', 3333.3, FIVE, row(2, 2), row(1)),
      grouped('组选20', 'wuxing_wuxingzuxuan_zuxuan20', 5000, FIVE, row(1, 3), row(2)),
      grouped('组选10', 'wuxing_wuxingzuxuan_zuxuan10', 10_000, FIVE, row(1, 3), row(1, 2)),
      grouped('组选5', 'wuxing_wuxingzuxuan_zuxuan5', 20_000, FIVE, row(1, 4), row(1)),
    ],
  }),
  type('四星', 'sixing', { ...fourOf('后四', 'housi', [1, 2, 3, 4]), ...fourOf('前四', 'qiansi', [0, 1, 2, 3]) }),
  threeOf('后三', 'housan', [2, 3, 4]),
  threeOf('中三', 'zhongsan', [1, 2, 3]),
  threeOf('前三', 'qiansan', [0, 1, 2]),
  type('二星', 'erxing', { ...twoOf('后二', 'houer', [3, 4]), ...twoOf('前二', 'qianer', [0, 1]) }),
  type('定位胆', 'dingweidan', {
    定位胆: [play('定位胆', 'dingweidan_dingweidan_dingweidan', 10, rowsAt(FIVE, digits, 1), inOrder)],
  }),
  type('不定位', 'budingwei', {
    三星不定位: windows.flatMap(([title, key]) => [
      anywhere(`${title}一码`, `budingdan_sanxingbudingdanyima_${key}`, 3.69, 1),
      anywhere(`${title}二码`, `budingdan_sanxingbudingdanerma_${key}`, 18.52, 2),
    ]),
    四星不定位: ['qiansi', 'housi'].flatMap((key) => [
      anywhere(key === 'qiansi' ? '前四一码' : '后四一码', `sixingbudingwei_yima_${key}`, 2.91, 1),
      anywhere(key === 'qiansi' ? '前四二码' : '后四二码', `sixingbudingwei_erma_${key}`, 10.27, 2),
      anywhere(key === 'qiansi' ? '前四三码' : '后四三码', `sixingbudingwei_sanma_${key}`, 49.02, 3),
    ]),
    五星不定位: [
      anywhere('五星一码', 'wuxingbudingwei_yima', 2.44, 1),
      anywhere('五星二码', 'wuxingbudingwei_erma', 6.82, 2),
      anywhere('五星三码', 'wuxingbudingwei_sanma', 22.99, 3),
      anywhere('五星四码', 'wuxingbudingwei_sima', 104.2, 4),
    ],
  }),
  type('任选', 'renxuan', {
    任二: [
      play('任二复式', 'renxuan_rener_fushi', 100, rowsAt(FIVE, digits, 2), inOrder),
      play('任二单式', 'renxuan_rener_danshi', 100, atPositions(2, typed([0, 1], digits)), inOrder),
      play('任二组选', 'renxuan_rener_zuxuan', 50, atPositions(2, groups([0, 1], digits, row(2))), anyOrder),
    ],
    任三: [
      play('任三复式', 'renxuan_rensan_fushi', 1000, rowsAt(FIVE, digits, 3), inOrder),
      play('任三单式', 'renxuan_rensan_danshi', 1000, atPositions(3, typed([0, 1, 2], digits)), inOrder),
      play('任三组三', 'renxuan_rensan_zusan', 333.3, atPositions(3, pairs([0, 1, 2])), anyOrder),
      play('任三组六', 'renxuan_rensan_zuliu', 166.7, atPositions(3, groups([0, 1, 2], digits, row(3))), anyOrder),
      play(
        '任三混合组选',
        'renxuan_rensan_hunhezuxuan',
        [333.3, 166.7],
        atPositions(3, typed([0, 1, 2], digits, { sorted: true, different: [2, 3] })),
      ),
    ],
    任四: [
      play('任四复式', 'renxuan_rensi_fushi', 10_000, rowsAt(FIVE, digits, 4), inOrder),
      play('任四单式', 'renxuan_rensi_danshi', 10_000, atPositions(4, typed([0, 1, 2, 3], digits)), inOrder),
    ],
  }),
  type('大小单双', 'daxiaodanshuang', {
    总和: [play('总和', 'daxiaodanshuang_zonghe', 2, single(HALVES), halves(23, ...FIVE))],
    定位: names.map((name, place) =>
      play(PLACES[place] as string, `dingwei_${name}wei`, 2, single(HALVES), halves(5, place)),
    ),
    串关: [
      play('串关', 'daxiaodanshuang_chuanguan', [2, 4, 8, 16, 32], rowsAt(FIVE, HALVES, 'picked'), (stake, draw) => {
        // A place left empty is passed over, while each filled one has to hit.
        const hit = stake.every((word, place) => !word || isA(word, Number(draw[place]), 5));
        // Each filled place doubles the price, so the index is their number less one: three filled
        // places give 2, which is the price 8.
        return hit ? stake.filter(Boolean).length - 1 : undefined;
      }),
    ],
  }),
  type('龙虎', 'longhu', { 龙虎: duels }),
  type('趣味', 'quwei', {
    特殊: [
      play('一帆风顺', 'quwei_teshu_yifanfengshun', 2.44, single(digits)),
      play('好事成双', 'quwei_teshu_haoshichengshuang', 12.28, single(digits)),
      play('三星报喜', 'quwei_teshu_sanxingbaoxi', 116.8, single(digits)),
      play('四季发财', 'quwei_teshu_sijifacai', 2173.9, single(digits)),
    ],
    特殊号: windows.map(([title, key]) =>
      play(title, `teshuhao_${key}`, [100, 16.7, 3.7, 2.78, 3.33], single(special)),
    ),
    斗牛: [play('斗牛', 'douniu', [15.4, ...bulls.slice(1).map(() => 15.7), 2.78], single([...bulls, '无牛']))],
  }),
];

const twoNumbers = (title: string, key: string, places: number[]) => ({
  [`${title}直选`]: straight(`erma_${key}zhixuan`, places),
  [`${title}组选`]: [
    grouped('组选复式', `erma_${key}zuxuan_fushi`, 50, places, row(2)),
    play('组选单式', `erma_${key}zuxuan_danshi`, 50, typed(places, digits, { sorted: true, different: [2] })),
  ],
});

/**
 * Category 4 is not among the paid ones in catalogue.ts, so numbered drops the win functions given
 * here, and bets are cancelled and refunded after the draw. The price 3.69 is 1 / 0.271, the
 * chance that a digit turns up among three.
 */
export const threeDigitTypes = [
  type('三码', 'sanma', {
    三码直选: straight('sanma_zhixuan', [0, 1, 2]),
    三码组选: [
      play('组三', 'sanma_zuxuan_zusan', 333.3, pairs([0, 1, 2])),
      grouped('组六', 'sanma_zuxuan_zuliu', 166.7, [0, 1, 2], row(3)),
      play(
        '混合组选',
        'sanma_zuxuan_hunhezuxuan',
        [333.3, 166.7],
        typed([0, 1, 2], digits, { sorted: true, different: [2, 3] }),
      ),
    ],
  }),
  type('二码', 'erma', { ...twoNumbers('后二', 'houerma', [1, 2]), ...twoNumbers('前二', 'qianerma', [0, 1]) }),
  type('定位胆', 'dingweidan', {
    定位胆: [play('定位胆', 'dingweidan_dingweidan_dingweidan', 10, rowsAt([0, 1, 2], digits, 1))],
  }),
  type('不定胆', 'budingdan', {
    不定胆: [play('一码不定胆', 'budingdan_budingdan_yimabudingdan', 3.69, single(digits))],
  }),
];
