/*
 * Plays the sandbox's lottery through its route handlers, called directly and without a network.
 * platform gives each test its own player, balance and clock; a test places bets, moves at.now
 * past the draw and reads the balance, which settles what is due before it answers. Tables of bets
 * cover what wins and what is refused, and the tests after them cover refunds, chases and the
 * timing of issues, draws and files.
 */
import { newAccount } from '../../../sandbox/accounts';
import { type Call, Refusal } from '../../../sandbox/handler';
import { findPlay, oddsOf, typesOf } from '../../../sandbox/lottery/catalogue';
import { lotteries } from '../../../sandbox/lottery/lotteries';
import { type LotteryOptions, startLotteries } from '../../../sandbox/lottery/lottery';

const NOON = Date.parse('2024-05-20T12:00:00+08:00');
const MINUTE = 60_000;

/** A platform with one player who has 10,000 yuan, and a clock that the test moves on. */
function platform(options?: LotteryOptions) {
  const { routes, files, settle } = startLotteries(options);
  const player = newAccount('player', 'secret', 'normal', NOON);
  // The balance is kept in thousandths of a yuan, so balance() divides by 1000.
  player.balance = 10_000_000;
  // The clock sits in an object so that a change made by a test is seen by the functions below,
  // which read it anew at each call.
  const at = { now: NOON };
  const ask = (path: string, body: object) =>
    // biome-ignore lint/suspicious/noExplicitAny: replies are as loose as the wire.
    routes[`api_digital/${path}`]?.({ body, account: player, now: at.now } as unknown as Call) as any;
  const bet = (lotteryId: number, orders: object[], more?: object) =>
    ask('Bet/bet', {
      lotteryId,
      issueNo: ask('LotteryIssue/getCurrentIssue', { lotteryId }).issueNo,
      orderList: orders,
      ...more,
    });
  const balance = () => {
    // Draws that are due by now are paid here; without this the balance would still be the one
    // from before the draw.
    settle(player, at.now);
    return player.balance / 1000;
  };
  return { player, at, ask, bet, balance, file: (path: string) => files(`talvix/${path}`, at.now) };
}

const playOf = (categoryId: number, alias: string) => {
  const plays = typesOf(categoryId).flatMap((type) => type.groups.flatMap((group) => group.plays));
  // An alias that is not found gives the first play of the category. Orders with an empty alias
  // lean on this, so a misspelt one shows up as a bet on another play, not as an error.
  return plays.find((play) => play.alias === alias) ?? plays[0];
};
/**
 * Prices follow from the stakes at 2 yuan each. The fields of more come last and can replace any
 * of them, to make an order wrong on purpose.
 */
const order = (lotteryId: number, alias: string, content: string, stakeCount: number, more?: object) => {
  const categoryId = lotteries.find(({ id }) => id === lotteryId)?.categoryId ?? 0;
  const playId = playOf(categoryId, alias)?.id;
  return { lotteryId, playId, unitPrice: '2', stakeCount, totalPrice: stakeCount * 2, content, ...more };
};

const DIGITS = '1,2,3,4,4';
const DICE = '2,2,5';
const RACE = '03,10,01,02,04,05,06,07,08,09';
/**
 * The last of the seven counts apart from the others: below, tema_08 wins while tema_05 loses,
 * although 05 is among the numbers.
 */
const MARK_SIX = '05,12,23,31,44,49,08';

/** What is won is named by the places of the prices among the odds of the play. */
type Paid = [
  lottery: number,
  draw: string,
  play: string,
  content: string,
  stakes: number,
  won: number[],
  position?: string,
];
/**
 * A place may occur twice when two stakes win the same price, as in '1,5|_|3|_|_', where 1 and 3
 * both hit. For '2|9|4|4' the bet is four stakes on the last four, three, two and one digits;
 * 2,3,4,4 was drawn, so the 9 spoils the longer two and places 2 and 3 win. Sum 11 takes 69 stakes
 * because 69 ordered triples of digits add up to it. '14' on three positions makes three pairs,
 * and just the first with the last is 1 and 4.
 */
const paid: Paid[] = [
  [1, DIGITS, 'wuxing_wuxingzhixuan_fushi', '1,9|2|3|4|4', 2, [0]],
  [1, DIGITS, 'wuxing_wuxingzhixuan_danshi', '12344,44321', 2, [0]],
  [1, DIGITS, 'housi_housizhixuan_zuhe', '2|9|4|4', 4, [2, 3]],
  [1, DIGITS, 'housan_housanzhixuan_zhixuanhezhi', '11', 69, [0]],
  [1, DIGITS, 'wuxing_wuxingzuxuan_zuxuan60', '4|1,2,3', 1, [0]],
  [1, DIGITS, 'housan_housanzuxuan_zusan', '3,4', 2, [0]],
  [1, DIGITS, 'qiansan_qiansanzuxuan_zuliu', '1,2,3,4', 4, [0]],
  [1, DIGITS, 'housan_zuxuanbaodan', '3', 54, [0]],
  [1, DIGITS, 'qiansan_zuxuanbaodan', '3', 54, [1]],
  [1, DIGITS, 'dingweidan_dingweidan_dingweidan', '1,5|_|3|_|_', 3, [0, 0]],
  [1, DIGITS, 'longhu_longhu_wanqian', '龙,虎,和', 3, [1]],
  [1, DIGITS, 'longhu_longhu_shige', '龙,虎,和', 3, [0]],
  [1, DIGITS, 'daxiaodanshuang_zonghe', '小,单', 2, [0]],
  [1, DIGITS, 'daxiaodanshuang_chuanguan', '小|_|单,双|_|_', 2, [1]],
  [1, DIGITS, 'renxuan_rener_danshi', '14', 3, [0], '万位,千位,个位'],
  [11, DICE, 'hezhi_hezhi_hezhi', '9,12', 2, [6]],
  [11, DICE, 'daxiaodanshuang_hezhi', '大,单', 2, [0]],
  [11, DICE, 'ertonghao_ertonghaodanxuan_biaozhunxuanhao', '22|5,6', 2, [0]],
  [11, DICE, 'erbutonghao_erbutonghao_biaozhunxuanhao', '2,5,6', 3, [0]],
  [11, DICE, 'santonghao_santonghaotongxuan_santonghaotongxuan', '111,222,333,444,555,666', 1, []],
  [41, RACE, 'qianer_qianer_qianerfushi', '03|10,01', 2, [0]],
  [41, RACE, 'dingweidan_dingweidan_di1_10ming', '_|10|_|_|_|_|_|_|_|_', 1, [0]],
  [41, RACE, 'gy_sum', '13', 1, [10]],
  [41, RACE, 'gy_dxds', '大,单', 2, [0, 1]],
  [41, RACE, 'longhu_guanjun', '龙,虎', 2, [0]],
  [71, MARK_SIX, 'tema_08', '', 1, [0]],
  [71, MARK_SIX, 'tema_05', '', 1, []],
  [71, MARK_SIX, 'lianma_sanquanzhong', '05,12,49', 1, [0]],
  [71, MARK_SIX, 'lianma_sanzhonger', '05,12,33', 1, [1]],
  [71, MARK_SIX, 'lianma_erzhongte', '05,08', 1, [1]],
  [71, MARK_SIX, 'lianma_techuang', '05,12', 1, []],
];
for (const [lotteryId, draw, alias, content, stakes, won, position] of paid) {
  test(`${draw} pays ${alias} on ${content || 'itself'}`, () => {
    const { at, ask, bet, balance } = platform({ draw: () => draw.split(',') });
    const written = order(lotteryId, alias, content, stakes, { position });
    // Placing the bet takes the stakes from the balance at once, before anything is drawn.
    bet(lotteryId, [written]);
    expect(balance()).toBe(10_000 - stakes * 2);

    // Two minutes take the clock past the end of the issue and past its draw, which comes some
    // seconds later.
    at.now += 2 * MINUTE;
    const { categoryId = 0 } = lotteries.find(({ id }) => id === lotteryId) ?? {};
    const odds = oddsOf(findPlay(categoryId, Number(written.playId))?.play as never, 7.5);
    // Each winning stake pays 2 yuan times its price. A place without a price of its own takes the
    // first one, and an empty list pays nothing.
    const bonus = won.reduce((sum, place) => sum + 2 * (odds[place] ?? odds[0] ?? 0), 0);
    expect(balance()).toBeCloseTo(10_000 - stakes * 2 + bonus, 3);
    expect(ask('Order/getList', { type: '' })).toMatchObject([{ status: won.length ? 'win' : 'lose' }]);
  });
}

test('what is not paid out comes back after the draw', () => {
  const { at, ask, bet, balance } = platform();
  // The stakes are 3, 1 and 1, so 5 × 2 = 10 yuan are gone until the draw.
  bet(1, [order(1, 'wuxingbudingwei_yima', '1,2,3', 3)]);
  bet(21, [order(21, 'renxuan_renxuanfushi_yizhongyi', '01', 1)]);
  // One bet of several options: 二连肖 takes two of them.
  const [rat = 0, ox = 0] = ['erlianxiao_shu', 'erlianxiao_niu'].map((alias) => playOf(8, alias)?.id);
  // The play of the order is replaced by the two options joined with a comma, which together make
  // one stake.
  bet(71, [{ ...order(71, '', '', 1), playId: `${rat},${ox}` }]);
  expect(balance()).toBe(9990);
  at.now += 2 * MINUTE;
  expect(balance()).toBe(10_000);
  // The three bets end as cancelled, not as lost, and their money is back.
  expect(ask('Order/getList', { type: 'cancel' })).toHaveLength(3);
});

type Refused = [why: string, lotteryId: number, orders: object[], more?: object];
/**
 * '1,2|3|4' makes exactly 2 stakes, so both 1 and 3 are refused. Three dice add up to at least 3,
 * so a sum of 2 does not exist. Seven digits in five rows make 7^5 = 16,807 stakes, or 33,614
 * yuan, against the 10,000 at hand. At noon issue 0721 is open, so 0719 has closed.
 */
const refused: Refused[] = [
  ['a stake fewer than the numbers make', 1, [order(1, 'housan_housanzhixuan_fushi', '1,2|3|4', 1)]],
  ['a stake more', 1, [order(1, 'housan_housanzhixuan_fushi', '1,2|3|4', 3)]],
  ['a price that is not stakes times amount', 1, [order(1, 'douniu', '牛牛', 1, { totalPrice: '1' })]],
  ['a group that has one number in both rows', 1, [order(1, 'wuxing_wuxingzuxuan_zuxuan5', '1|1', 1)]],
  ['numbers that the play does not have', 11, [order(11, 'hezhi_hezhi_hezhi', '2', 1)]],
  ['no content', 1, [order(1, 'housan_housanzhixuan_fushi', '', 1)]],
  ['one option where two make a bet', 71, [order(71, 'erlianxiao_shu', '', 1)]],
  ['one good order among bad ones', 1, [order(1, 'douniu', '牛牛', 1), order(1, 'douniu', '牛牛', 2)]],
  ['no order', 1, []],
  [
    'more than the player has',
    1,
    [order(1, 'wuxing_wuxingzhixuan_fushi', Array(5).fill('0,1,2,3,4,5,6').join('|'), 16_807)],
  ],
  ['an issue that has closed', 1, [order(1, 'douniu', '牛牛', 1)], { issueNo: '202405200719' }],
  ['a lottery with draws only', 61, [order(61, '', '', 1)]],
  [
    'a chase in a closed issue',
    1,
    [order(1, 'douniu', '牛牛', 1)],
    { planList: [{ issueNo: '202405200001', multiple: 1 }] },
  ],
];
for (const [why, lotteryId, orders, more] of refused) {
  test(`refused, and nothing is taken: ${why}`, () => {
    const { bet, ask, balance } = platform();
    // A refusal must come before any change: one bad order refuses the good one beside it, and
    // neither balance nor order list may show a trace.
    expect(() => bet(lotteryId, orders, more)).toThrow(Refusal);
    expect(balance()).toBe(10_000);
    expect(ask('Order/getList', {})).toEqual([]);
  });
}

test('a chase is paid at once and ends with its first win if it should', () => {
  const { at, ask, bet, balance } = platform({
    // The first digit is 1 in issue 0722 alone among the four that are chased, so the bet on 1
    // wins in the second.
    draw: (_, issueNo) => [...(issueNo.endsWith('22') ? '10000' : '00000')],
  });
  const planList = ask('LotteryIssue/getTodayList', { lotteryId: 1 })
    .slice(0, 4)
    .map(({ issueNo }: { issueNo: string }, index: number) => ({ issueNo, multiple: String(index + 1) }));
  bet(1, [order(1, 'dingweidan_dingweidan_dingweidan', '1|_|_|_|_', 1)], { planList, winStop: 1 });
  // The multiples 1 to 4 cost 2 + 4 + 6 + 8 = 20 yuan, taken in one go.
  expect(balance()).toBe(10_000 - 20);
  // The extra 8 seconds let the draw of 0722 arrive, since it comes after the issue has ended.
  at.now += 2 * MINUTE + 8000;
  // Lost at 1 time, won at 2 times, and what was meant for the two others is back at once.
  const [odds = 0] = oddsOf(playOf(1, 'dingweidan_dingweidan_dingweidan') as never, 7.5);
  // 2 yuan were lost and 4 were staked on the win, which pays 4 × odds; the 6 + 8 yuan of the last
  // two issues are returned.
  expect(balance()).toBeCloseTo(10_000 - 6 + 4 * odds, 3);
  const statuses = ask('Order/getList', {}).map(({ status }: { status: string }) => status);
  // The newest issue stands first, so the list runs from 0724 back to 0721.
  expect(statuses).toEqual(['cancel', 'cancel', 'win', 'lose']);
});

test('one issue follows the other to the millisecond; its draw comes some seconds later, its file later still', () => {
  const { at, ask, file } = platform();
  const issue = () => ask('LotteryIssue/getCurrentIssue', { lotteryId: 1 });
  const newest = () => ask('LotteryIssue/getHistoryList', { lotteryId: 1, count: 20, date: '2024-05-20' })[0].issueNo;
  // By noon 720 issues of one minute have passed, so 0721 runs from 12:00 to 12:01 and is still
  // open in its last millisecond.
  at.now = NOON + MINUTE - 1;
  expect(issue()).toMatchObject({
    issueNo: '202405200721',
    lastIssueNo: '202405200720',
    endTime: (NOON + MINUTE) / 1000,
  });
  at.now = NOON + MINUTE;
  // The issue has ended but its number is not drawn yet, so lastPrizeNumber is empty and the
  // history still begins with 0720.
  expect(issue()).toMatchObject({ issueNo: '202405200722', lastIssueNo: '202405200721', lastPrizeNumber: '' });
  expect(newest()).toBe('202405200720');
  at.now += 8000;
  expect(newest()).toBe('202405200721');
  // The API knows the draw 8 s after the end, the file does not; it is there after 16 s.
  expect(file('LotteryIssue/1_20_202405200721.json')).toBeUndefined();
  at.now += 8000;
  // toMatchObject also compares the length of a list, so the 18 empty objects demand exactly 20
  // draws.
  expect(file('LotteryIssue/1_20_202405200721.json')).toMatchObject([
    { issueNo: '202405200721' },
    { issueNo: '202405200720' },
    ...Array(18).fill({}),
  ]);

  at.now = Date.parse('2024-05-20T23:59:30+08:00');
  // The list of today starts with the open issue, so half a minute before midnight just one is
  // left.
  expect(ask('LotteryIssue/getTodayList', { lotteryId: 1 })).toHaveLength(1);
  at.now += 30_000;
  // The numbers start again at 0001 with the new date, while the last issue still belongs to the
  // day before.
  expect(issue()).toMatchObject({ issueNo: '202405210001', lastIssueNo: '202405201440' });
});
