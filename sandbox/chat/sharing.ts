/*
 * Lets members show their own bets to a hall and lets others place the same lottery bet. Showing
 * one tells the hall and, for a lottery bet, also notes it in shared; following looks the order up
 * there, so only what was shown in that hall can be followed. The bets themselves stay with the
 * lottery and sports books, and both kinds are put into the shape that the client shows.
 */
import type { Account } from '../accounts';
import type { World } from '../feature';
import { Refusal, type Routes, signedIn } from '../handler';
import { type Bet, orderNoOf } from '../lottery/bets';
import { lotteryIcon } from '../lottery/lotteries';
import { hallIdOf } from '../orders/orders';
import type { SportsBet } from '../sports/book';
import { sharedOrder } from '../sports/sharedOrder';
import { writtenTime } from '../time';
import { HALL_API, visit } from './hallRoutes';
import type { Hall, Member } from './halls';

/**
 * The total is in thousandths of a yuan for a single multiple: a total of 10,000 at multiple 2
 * gives a betAmount of 20.
 */
const lotteryOrder = (bet: Bet) => ({
  id: bet.id,
  orderNo: orderNoOf(bet),
  lotteryId: bet.lottery.id,
  lotteryName: bet.lottery.name,
  lotteryIcon: lotteryIcon(bet.lottery),
  issueNo: bet.issue.no,
  playName: bet.order.playName,
  betContent: bet.order.betNumber,
  betAmount: (bet.order.total * bet.multiple) / 1000,
  betTime: writtenTime(bet.placedAt),
});

/** The list also tells when each match begins. */
function sportsRow(bet: SportsBet) {
  const order = sharedOrder(bet);
  // Relies on betInfo and bet.legs having the same order, as a leg is matched by its place.
  const betInfo = order.betInfo.map((leg, place) => ({
    ...leg,
    beginTime: writtenTime(bet.legs[place]?.beginsAt ?? 0),
  }));
  return { ...order, id: hallIdOf(bet), playType: betInfo[0]?.playType, betInfo };
}

const LISTED = 20;

/** Bets that members show to a hall, and those who follow them. */
export function startSharing(halls: Hall[], { lotteryBook, sportsBook }: World) {
  // Holds the bets themselves along with who showed them, so that following can pass the original
  // to the lottery book and name its owner.
  const shared: { hall: Hall; bet: Bet; by: Member }[] = [];
  const standingBets = (account: Account) => lotteryBook.of(account).filter(({ status }) => status !== 'cancel');

  function shareLotteryBet(hall: Hall, by: Member, bet: Bet) {
    // Noted before the hall is told, so whoever hears of the bet can already follow it.
    shared.push({ hall, bet, by });
    hall.tell(6, lotteryOrder(bet), { from: by });
  }

  const routes: Routes = {
    [`${HALL_API}/betList`]: (call) => {
      const account = signedIn(call);
      if (call.body.type === 'lottery') {
        // The book has the newest last: of 45 bets this gives the 45th down to the 26th.
        return { betList: standingBets(account).slice(-LISTED).reverse().map(lotteryOrder) };
      }
      // Reached for every type but 'lottery'. Only bets still waiting for a result are listed.
      const waiting = sportsBook.of(account).filter(({ status }) => status === 'wait');
      return { result: waiting.slice(0, LISTED).map(sportsRow) };
    },

    [`${HALL_API}/lotteryShareBet`]: (call) => {
      const { account, hall, member } = visit(halls, call, 'share');
      // Searched among the caller's own bets, so nobody can show the order of somebody else, nor
      // one that was cancelled.
      const bet = standingBets(account).find((one) => orderNoOf(one) === call.body.orderNo);
      if (!bet) throw new Refusal(108020, '注单不存在');
      shareLotteryBet(hall, member, bet);
    },

    [`${HALL_API}/sportShareBet`]: (call) => {
      const { account, hall, member } = visit(halls, call, 'share');
      const bet = sportsBook.of(account).find(({ orderNo }) => orderNo === call.body.orderNo);
      if (!bet) throw new Refusal(108020, '注单不存在');
      // Not noted in shared, so lotteryFollowBet does not find it.
      hall.tell(5, sharedOrder(bet), { from: member });
    },

    // The amount is the whole stake, as that of the shared order is.
    [`${HALL_API}/lotteryFollowBet`]: (call) => {
      const { account, hall, member } = visit(halls, call, 'follow');
      // The hall is part of the match: an order shown in hall 1 is refused to somebody who asks in
      // hall 2.
      const original = shared.find((one) => one.hall === hall && orderNoOf(one.bet) === call.body.orderNo);
      if (!original) throw new Refusal(108020, '注单不存在');
      // Yuan to thousandths, rounded to a whole number: 10.5 becomes 10500.
      const total = Math.round(Number(call.body.betAmount) * 1000);
      // The issue is the one the follower names, which need not be that of the original.
      const bet = lotteryBook.follow(original.bet, account, { total, issueNo: `${call.body.issueNo}`, now: call.now });
      const { lotteryIcon, lotteryName, issueNo, betAmount } = lotteryOrder(bet);
      const playerName = original.by.userName;
      // Tells of the follower's bet without adding it to shared; he has to show it himself before
      // others can follow it.
      hall.tell(14, { playerName, lotteryIcon, lotteryName, issueNo, betAmount }, { from: member });
    },
  };

  return { routes, shareLotteryBet };
}
