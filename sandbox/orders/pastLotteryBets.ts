import type { Account } from '../accounts';
import type { BetBook } from '../lottery/bets';
import { lotteries } from '../lottery/lotteries';
import { HOUR } from '../time';

/** A lottery, a play, and what is picked on a draw so that it wins or loses. */
const PLAYS: [
  lotteryId: number,
  playName: string,
  odds: number,
  pick: (draw: readonly string[], wins: boolean) => string,
][] = [
  [1, '定位胆(定位胆)', 9.75, ([first], wins) => `${wins ? first : (Number(first) + 1) % 10}||||`],
  [71, '特码', 47.775, (draw, wins) => `${draw[wins ? 6 : 0]}`],
  [41, '前一(前一)', 9.75, (draw, wins) => `${draw[wins ? 0 : 1]}`],
  [3, '大小单双(万位)', 1.95, ([first], wins) => `万位${Number(first) > 4 === wins ? '大' : '小'}`],
  [
    12,
    '和值(单双)',
    1.95,
    (draw, wins) => (draw.reduce((sum, die) => sum + Number(die), 0) % 2 === Number(wins) ? '单' : '双'),
  ],
];

/** 45 of them, four hours apart: every third won, every eleventh taken back, and the latest but one a tie. */
export function addPastLotteryBets(book: BetBook, account: Account, now: number) {
  for (let age = 45; age > 0; age--) {
    const [lotteryId, playName, odds, pick] = PLAYS[age % PLAYS.length] as (typeof PLAYS)[number];
    const lottery = lotteries.find(({ id }) => id === lotteryId) as (typeof lotteries)[number];
    const status = age === 2 ? 'tie' : age % 11 === 0 ? 'cancel' : age % 3 === 0 ? 'win' : 'lose';
    const price = (1 + (age % 4) * 3) * 2000;
    const bonus = status === 'win' ? Math.round(price * odds) : status === 'tie' ? price : 0;
    book.addEnded(account, { lottery, placedAt: now - age * 4 * HOUR, status, bonus }, (draw) => ({
      playName,
      betNumber: pick(draw, status === 'win'),
      price,
      total: price,
      odds: [odds],
    }));
  }
}
