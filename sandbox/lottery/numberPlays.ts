/*
 * Lays out the bets of the dice, five-number, car, bull and fan-tan games as tables of types,
 * groups and plays. A play joins a label and a key to its fair price, a reader for the content of
 * an order and, in some games, a function that judges the stake against the draw. Such a function
 * returns the index of the price that was won, or undefined for a loss, so price lists and win
 * functions must keep the same order.
 */
import { sum } from './draws';
import { two } from './markSix';
import { type NewType, play, type } from './plays';
import { groups, rowsAt, rowsOf, type Stake, single, typed, upTo, wholeRow } from './stakes';
import { duel, halves, inOrder } from './wins';

// The plays on dice and on numbers that are drawn once each, and those of the card and fan-tan games.

const twoDigits = (last: number) => upTo(last).map((number) => two(Number(number)));
const HALVES = ['大', '小', '单', '双'];
const dice = upTo(6);
/**
 * Doubles and triples are strings of repeated faces, such as "11" and "111", which onTheDice takes
 * apart again.
 */
const doubles = dice.map((face) => face + face);
const triples = dice.map((face) => face.repeat(3));
const runs = ['123', '234', '345', '456'];

/** All faces that the stake names ("11*" and "2") lie on the table. */
const onTheDice = (stake: Stake, draw: readonly string[]) => {
  // The stars only stand for a free die and are dropped. The faces are counted, so their order
  // does not matter: "11*" needs two ones and also wins on 1, 1, 1. That makes 16 of the 216
  // throws, hence the price of 13.5 for that play.
  const faces = [...stake.join('').replaceAll('*', '')];
  const times = (face: string, list: readonly string[]) => list.filter((one) => one === face).length;
  return faces.every((face) => times(face, draw) >= times(face, faces)) ? 0 : undefined;
};
/**
 * For stakes that hold a whole row. The items are tried one at a time, because joined together
 * they would ask for more faces than three dice can show.
 */
const anyOnTheDice = (items: Stake, draw: readonly string[]) =>
  items.some((item) => onTheDice([item], draw) === 0) ? 0 : undefined;

/**
 * The prices are 216 throws divided by the winning ones. Three given different faces come in 6
 * orders and pay 36, two given different faces lie in 30 throws and pay 7.2, and the four runs
 * together have 24 throws and pay 9.
 */
export const diceTypes = [
  type('和值', 'hezhi', {
    和值: [
      play(
        '和值',
        'hezhi_hezhi_hezhi',
        [216, 72, 36, 21.6, 14.4, 10.29, 8.64, 8],
        single(upTo(18, 3)),
        ([pick], draw) => {
          // Sums at the same distance from either end are equally likely, so eight prices serve
          // sixteen sums. A total of 5 gives min(2, 13) = 2 and pays 36; 10 and 11 both give 7 and
          // pay 8.
          const total = sum(draw);
          return total === Number(pick) ? Math.min(total - 3, 18 - total) : undefined;
        },
      ),
      play('大小单双', 'daxiaodanshuang_hezhi', 2, single(HALVES), halves(11, 0, 1, 2)),
    ],
  }),
  type('三同号', 'santonghao', {
    三同号: [
      play('单选', 'santonghao_santonghaodanxuan_santonghaodanxuan', 216, single(triples), onTheDice),
      play('通选', 'santonghao_santonghaotongxuan_santonghaotongxuan', 36, wholeRow(triples), anyOnTheDice),
    ],
  }),
  type('二同号', 'ertonghao', {
    二同号: [
      play(
        '单选标准',
        'ertonghao_ertonghaodanxuan_biaozhunxuanhao',
        72,
        rowsOf([0, 1], [doubles, dice], 2, true),
        onTheDice,
      ),
      play(
        '单选手动',
        'ertonghao_ertonghaodanxuan_shoudongxuanhao',
        72,
        typed([0, 1, 2], dice, { sorted: true, different: [2] }),
        onTheDice,
      ),
      play(
        '复选',
        'ertonghao_ertonghaofuxuan_ertonghaofuxuan',
        13.5,
        single(doubles.map((pair) => `${pair}*`)),
        onTheDice,
      ),
    ],
  }),
  type('三不同号', 'sanbutonghao', {
    三不同号: [
      play(
        '标准',
        'sanbutonghao_sanbutonghao_biaozhunxuanhao',
        36,
        groups([0, 1, 2], dice, { picks: 3, times: 1 }),
        onTheDice,
      ),
      play(
        '手动',
        'sanbutonghao_sanbutonghao_shoudongxuanhao',
        36,
        typed([0, 1, 2], dice, { different: [3] }),
        onTheDice,
      ),
    ],
  }),
  type('二不同号', 'erbutonghao', {
    二不同号: [
      play(
        '标准',
        'erbutonghao_erbutonghao_biaozhunxuanhao',
        7.2,
        groups([0, 1], dice, { picks: 2, times: 1 }),
        onTheDice,
      ),
      play(
        '手动',
        'erbutonghao_erbutonghao_shoudongxuanhao',
        7.2,
        typed([0, 1], dice, { sorted: true, different: [2] }),
        onTheDice,
      ),
      play('胆拖', 'erbutonghao_erbutonghao_dantuoxuanhao', 7.2, rowsAt([0, 1], dice, 2, true), onTheDice),
    ],
  }),
  type('三连号', 'sanlianhao', {
    三连号: [play('通选', 'sanlianhao_sanlianhaotongxuan_sanlianhaotongxuan', 9, wholeRow(runs), anyOnTheDice)],
  }),
];

/**
 * Runs in step with pickKeys and with the picks argument below: the entry at index i is for a bet
 * on i + 1 numbers. Changing the order of one list alone would give plays the wrong key or price.
 */
const pickNames = ['一中一', '二中二', '三中三', '四中四', '五中五', '六中五', '七中五', '八中五'];
const pickKeys = [
  'yizhongyi',
  'erzhonger',
  'sanzhongsan',
  'sizhongsi',
  'wuzhongwu',
  'liuzhongwu',
  'qizhongwu',
  'bazhongwu',
];

/** Five numbers drawn from `highest`; the names of the larger game have an ending of their own. */
function drawFiveTypes(highest: number, ending: string, straights: [number, number], picks: number[]): NewType[] {
  // Numbers are two-digit strings from "01" on, the form in which orders have to name them.
  const numbers = twoDigits(highest);
  // Builds the ordered and the unordered bets on the leading places. The unordered price is the
  // ordered one divided by the ways to arrange the numbers: with 11 numbers, three in order pay
  // 990, and in whatever order 990 / 6 = 165.
  const front = (title: string, key: string, places: number[], fair: number, orders: number) => ({
    [`${title}直选`]: [
      play('直选复式', `${key}zhixuan_fushi${ending}`, fair, rowsAt(places, numbers, places.length, true)),
      play('直选单式', `${key}zhixuan_danshi${ending}`, fair, typed(places, numbers, { different: [places.length] })),
    ],
    [`${title}组选`]: [
      play(
        '组选复式',
        `${key}zuxuan_fushi${ending}`,
        fair / orders,
        groups(places, numbers, { picks: places.length, times: 1 }),
      ),
      play(
        '组选单式',
        `${key}zuxuan_danshi${ending}`,
        fair / orders,
        typed(places, numbers, { different: [places.length] }),
      ),
    ],
  });
  // Place indexes from zero: places(3) is [0, 1, 2].
  const places = (count: number) => Array.from({ length: count }, (_, place) => place);
  // A number is among the first three with a chance of 3 in highest, which gives the price highest
  // / 3 for 不定位.
  return [
    type('三码', 'sanma', front('前三', 'sanma_qiansan', places(3), straights[0], 6)),
    type('二码', 'erma', front('前二', 'erma_qianer', places(2), straights[1], 2)),
    type('不定位', 'budingdan', {
      不定位: [play('前三位', `budingdan_budingdan_qiansanwei${ending}`, highest / 3, single(numbers))],
    }),
    type('定位胆', 'dingweidan', {
      定位胆: [play('定位胆', `dingweidan_dingweidan_dingweidan${ending}`, highest, rowsAt(places(5), numbers, 1))],
    }),
    type('任选', 'renxuan', {
      任选复式: pickNames.map((label, index) =>
        play(
          label,
          `renxuan_renxuanfushi_${pickKeys[index]}${ending}`,
          picks[index] as number,
          groups(places(index + 1), numbers, { picks: index + 1, times: 1 }),
        ),
      ),
      任选单式: pickNames.map((label, index) =>
        play(
          label,
          `renxuan_renxuandanshi_${pickKeys[index]}${ending}`,
          picks[index] as number,
          typed(places(index + 1), numbers, { different: [index + 1] }),
        ),
      ),
    }),
  ];
}

/**
 * The straights are 11 × 10 × 9 = 990 and 11 × 10 = 110. In the last list, two numbers among the
 * five drawn pay 55 / 10 = 5.5, and six numbers that hold all five pay 462 / 6 = 77. The added 前二
 * type has a key of its own and the same price as the unordered pair above, 110 / 2.
 */
export const elevenTypes = [
  ...drawFiveTypes(11, '', [990, 110], [2.2, 5.5, 16.5, 66, 462, 77, 22, 8.25]),
  type('前二', 'qianer', {
    前二组选: [play('单式', 'sanma_qianerzuxuan_danshi', 55, typed([0, 1], twoDigits(11), { different: [2] }))],
  }),
];
/**
 * The ending keeps these keys apart from those of the game with 11 numbers. The straights are
 * again exact, 39 × 38 × 37 and 39 × 38, while some of the larger picks are rounded.
 */
export const thirtyNineTypes = drawFiveTypes(
  39,
  '39x5',
  [54_834, 1482],
  [7.8, 74.1, 913.9, 16_450, 575_757, 95_959, 27_417, 10_281],
);

const cars = twoDigits(10);
const ranks = ['冠军', '亚军', '季军', '第四名', '第五名'];
/**
 * The key is repeated three times in the alias, as in qianer_qianer_qianerfushi. The prices passed
 * in count the ordered finishes: 10 × 9 = 90 for two cars and 720 for three.
 */
const carsInOrder = (title: string, key: string, places: number[], fair: number) =>
  type(title, key, {
    [title]: [
      play('复式', `${key}_${key}_${key}fushi`, fair, rowsAt(places, cars, places.length, true), inOrder),
      play('单式', `${key}_${key}_${key}danshi`, fair, typed(places, cars, { different: [places.length] }), inOrder),
    ],
  });
/**
 * Places as indexes 0 to 9, turned into numbers because upTo gives strings. The slices at 5 below
 * split them into the front and the back half.
 */
const firstTen = upTo(9, 0).map(Number);

/**
 * In 大小单双 on the first two cars, index 0 pays 2.25 for 大 and 双, and index 1 pays 1.8 for 小 and 单:
 * 40 and 50 of the 90 ordered pairs. 龙虎 hands duel a place and its mirror, 0 with 9 up to 4 with
 * 5.
 */
export const raceTypes = [
  type('定位胆', 'dingweidan', {
    定位胆: [
      play('第一至五名', 'dingweidan_dingweidan_di1_5ming', 10, rowsAt(firstTen.slice(0, 5), cars, 1), inOrder),
      play('第六至十名', 'dingweidan_dingweidan_di6_10ming', 10, rowsAt(firstTen.slice(5), cars, 1), inOrder),
      play('第一至十名', 'dingweidan_dingweidan_di1_10ming', 10, rowsAt(firstTen, cars, 1), inOrder),
    ],
  }),
  type('前一', 'qianyi', { 前一: [play('前一', 'qianyi_qianyi_qianyi', 10, single(cars), inOrder)] }),
  carsInOrder('前二', 'qianer', [0, 1], 90),
  carsInOrder('前三', 'qiansan', [0, 1, 2], 720),
  type('冠亚和', 'gyhe', {
    冠亚和: [
      play(
        '和值',
        'gy_sum',
        [45, 45, 22.5, 22.5, 15, 15, 11.25, 11.25, 9, 11.25, 11.25, 15, 15, 22.5, 22.5, 45, 45],
        single(upTo(19, 3)),
        ([pick], draw) => {
          // Only the first two cars count. Of 90 ordered pairs, 2 make a sum of 3, so index 0 pays
          // 45; 10 make 11, so index 8 pays 9.
          const total = sum(draw.slice(0, 2));
          return total === Number(pick) ? total - 3 : undefined;
        },
      ),
      // More pairs of cars make a small or an odd sum than a big or an even one.
      play('大小单双', 'gy_dxds', [2.25, 1.8], single(HALVES), (stake, draw) =>
        halves(12, 0, 1)(stake, draw) === 0 ? Number('小单'.includes(stake[0] as string)) : undefined,
      ),
    ],
  }),
  type('龙虎', 'longhu', {
    龙虎: ['guanjun', 'yajun', 'jijun', 'disiming', 'diwuming'].map((key, place) =>
      play(ranks[place] as string, `longhu_${key}`, 2, single(['龙', '虎']), duel(place, 9 - place)),
    ),
  }),
  type('大小单双', 'daxiaodanshuang', {
    大小: ['diyiming', 'dierming', 'disanming'].map((key, place) =>
      play(ranks[place] as string, `daxiao_daxiao_${key}`, 2, single(['大', '小']), halves(6, place)),
    ),
    单双: ['diyiming', 'dierming', 'disanming'].map((key, place) =>
      play(ranks[place] as string, `danshuang_danshuang_${key}`, 2, single(['单', '双']), halves(6, place)),
    ),
  }),
  type('五行', 'wuxing', {
    五行: ['guanjun', 'yajun', 'jijun'].map((key, place) =>
      play(ranks[place] as string, `wuxing_${key}`, 5, single([...'金木水火土'])),
    ),
  }),
];

const seats = ['闲一', '闲二', '闲三', '闲四', '闲五'];
/**
 * The alias is the caller's, so that more than one game can offer this play under different
 * aliases.
 */
export const bullTypes = (alias: string) => [type('牛牛', 'niuniu', { 牛牛: [play('牛牛', alias, 2, single(seats))] })];

const four = upTo(4);
/**
 * Here the key is just a prefix, and the plays add their own endings. 念 is built from ordered
 * pairs of different numbers, so 1念2 and 2念1 are separate options, twelve in all.
 */
export const fanTypes = (key: string) => [
  type('番摊', 'fantan', {
    番摊: [
      play('番', `${key}_fan`, 4, single(four.map((number) => `${number}番`))),
      play('正', `${key}_zheng`, 2, single(four.map((number) => `${number}正`))),
      play(
        '念',
        `${key}_nian`,
        3,
        single(four.flatMap((one) => four.filter((other) => other !== one).map((other) => `${one}念${other}`))),
      ),
      play('角', `${key}_jiao`, 2, single(['12角', '23角', '34角', '14角'])),
      play('单双', `${key}_danshuang`, 2, single(['单', '双'])),
    ],
  }),
];
