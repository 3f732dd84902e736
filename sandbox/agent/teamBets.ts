/*
 * Brings bets from the lottery book, the sports book and the games into one shape, so that reports
 * can add them up without knowing their source. placedBets reads the three for one member and
 * leaves them grouped by product, not by time; betsOf in the reports sorts them. The demo team's
 * invented past uses the same shape and lotteryRow.
 */
import type { Account } from '../accounts';
import type { World } from '../feature';
import { gameBetsOf } from '../games/bets';
import { type Lottery, lotteryIcon } from '../lottery/lotteries';
import type { SportsBet } from '../sports/book';

export type Product = 'digital' | 'sport' | 'game';

/** A bet on any product, as an agent's reports count it. Money is in thousandths. */
export interface TeamBet {
  product: Product;
  at: number;
  stake: number;
  /**
   * What is paid back in total, the stake included, so the player's profit is bonus minus stake.
   */
  bonus: number;
  status: 'wait' | 'win' | 'tie' | 'lose' | 'cancel';
  /** What its row in the lists says beside that. */
  row?: object;
}

export const lotteryRow = (lottery: Lottery, issueNo: string) => ({
  lotteryIcon: lotteryIcon(lottery),
  lotteryName: lottery.name,
  issueNo,
});

/**
 * Getting back part of the stake still counts as lost: on 10,000, a bonus of 5,000 is lose, 10,000
 * is tie and 19,600 is win.
 */
const resultOf = (stake: number, bonus: number) => (bonus > stake ? 'win' : bonus === stake ? 'tie' : 'lose');

function sportsBet({ placedAt, stake, bonus, status, comment, legs }: SportsBet): TeamBet {
  // The row describes the first leg, while betNum and haveResult count them all. A bet without
  // legs gets no row.
  const [leg] = legs;
  const row = leg && {
    betNum: legs.length,
    haveResult: legs.filter(({ result }) => result !== 'wait').length,
    playType: leg.playType,
    playTypeName: leg.playTypeName,
    matchName: leg.leagueName,
    gameType: leg.gameType ?? '',
    inPlayNow: leg.inPlay ? 'yes' : 'no',
    homeName: leg.homeName,
    guestName: leg.guestName,
    betInfoString: `${leg.pick} ${leg.line ?? ''}`.trim(),
    odds: leg.odds,
    dangerous: 'not',
    remark: comment ?? '',
  };
  // Only a settled bet needs its amounts to tell the outcome; other statuses pass through as they
  // are.
  const outcome = status === 'settled' ? resultOf(stake, bonus) : status;
  return { product: 'sport', at: placedAt, stake, bonus, status: outcome, row };
}

/** What a member has bet since this server began. */
export const placedBets = ({ lotteryBook, sportsBook }: World, member: Account): TeamBet[] => [
  ...lotteryBook.of(member).map(
    ({ placedAt, lottery, issue, order, multiple, bonus, status }): TeamBet => ({
      product: 'digital',
      at: placedAt,
      stake: order.total * multiple,
      bonus,
      status,
      row: lotteryRow(lottery, issue.no),
    }),
  ),
  ...sportsBook.of(member).map(sportsBet),
  ...gameBetsOf(member).map(
    ({ at, stake, bonus, isSettled }): TeamBet => ({
      product: 'game',
      at,
      stake,
      bonus,
      status: isSettled ? resultOf(stake, bonus) : 'wait',
    }),
  ),
];
