/*
 * Answers a signed-in player's calls about lottery bets from the bet book. Each call starts from
 * the records of the caller's own account, so the id of somebody else's bet counts as unknown. The
 * detail is built on the list row, so both show the same amounts.
 */
import { type Call, pageOf, Refusal, type Routes, signedIn } from '../handler';
import { epochSeconds, writtenTime } from '../time';
import { type Bet, type BetBook, orderNoOf } from './bets';
import { lotteryIcon, userRebate } from './lotteries';

const PAGE_SIZE = 20;

/**
 * The book counts in thousandths of a yuan. `total` is for a single multiple: 2000 at multiple 3
 * is shown as 6 yuan, while `bonus` is only converted.
 */
const row = ({ id, lottery, issue, order, multiple, status, bonus }: Bet) => ({
  id,
  lotteryIcon: lotteryIcon(lottery),
  lotteryName: lottery.name,
  issueNo: issue.no,
  playName: order.playName,
  betNumber: order.betNumber,
  betAmount: (order.total * multiple) / 1000,
  status,
  bonus: bonus / 1000,
});

/** A player's lottery bets: listed, in detail, and taken back. */
export function recordRoutes(book: BetBook): Routes {
  function asked(call: Call): Bet {
    // An id sent as text matches too. A missing one becomes NaN, which equals nothing, and ends in
    // the refusal.
    const bet = book.recordsOf(signedIn(call)).find(({ id }) => id === Number(call.body.id));
    if (!bet) throw new Refusal(103033, '该注单不存在');
    return bet;
  }

  return {
    'api_digital/Order/getList': (call) => {
      const { lotteryId, type } = call.body;
      const found = book
        .recordsOf(signedIn(call))
        .filter((bet) => !lotteryId || bet.lottery.id === Number(lotteryId))
        .filter((bet) => !type || type === 'all' || bet.status === type);
      // The body is spread last, so a count of the client's replaces the default.
      return pageOf(found, { count: PAGE_SIZE, ...call.body }).map(row);
    },

    'api_digital/Order/getDetail': (call) => {
      const bet = asked(call);
      const { lottery, issue, order } = bet;
      // The discount is what the bet cost less what was paid: a total of 4000 at multiple 2, paid
      // with 7000, gives 1 yuan. The numbers stay hidden until the time of the draw.
      return {
        ...row(bet),
        orderNo: orderNoOf(bet),
        lotteryId: lottery.id,
        categoryId: lottery.categoryId,
        betTime: writtenTime(bet.placedAt),
        stakeCount: order.total / order.price,
        couponDiscount: (order.total * bet.multiple - bet.paid) / 1000,
        betRebate: `${userRebate}%`,
        betOdds: order.odds.join(','),
        prizeNumber: issue.drawnAt <= call.now ? book.drawOf(bet).join(',') : '未开奖',
        endTime: epochSeconds(issue.end),
      };
    },

    'api_digital/Order/retract': (call) => book.takeBack(signedIn(call), asked(call), call.now),
  };
}
