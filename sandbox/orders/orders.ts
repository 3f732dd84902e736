/*
 * Serves the list of sports and the records of sports bets, and gives the demo player a past when
 * it starts. The past lottery bets go into the lottery book, while the past sports bets stay in an
 * array here and are joined to the book's bets on each request. A request without an order id is
 * filtered, summed and paged; one with an id gets that single bet.
 */
import type { Account } from '../accounts';
import type { Feature, World } from '../feature';
import { type Call, pageOf, Refusal, signedIn } from '../handler';
import { sports } from '../site/sports';
import type { SportsBet } from '../sports/book';
import { dateOf } from '../time';
import { addPastLotteryBets } from './pastLotteryBets';
import { pastSportsBets } from './pastSportsBets';
import { cents, flatForm, listForm, ORDER_STATUS, sportNameOf } from './sportsForms';

const PAGE_SIZE = 10;

/** The id under which a chat hall lists a sports bet to share. Asked for by that one, it comes in the flat form. */
export const hallIdOf = ({ id }: Pick<SportsBet, 'id'>) => 1_000_000 + id;

/** Both days count. */
const isAskedFor =
  ({ sportId, status, startDate, endDate }: Call['body']) =>
  (bet: SportsBet) => {
    // Days are compared as text, so the client has to write them the way `dateOf` does.
    const day = dateOf(bet.placedAt);
    // A status may come as its code or as its word: 2 and 'settled' find the same bets.
    return (
      (!sportId || bet.sportId === Number(sportId)) &&
      (!status || ORDER_STATUS[bet.status] === Number(status) || bet.status === status) &&
      (!startDate || day >= String(startDate)) &&
      (!endDate || day <= String(endDate))
    );
  };

function listPage(found: SportsBet[], body: Call['body']) {
  // A count that is missing, zero or not a number becomes 10, which keeps the division for
  // `totalPage` off zero.
  const count = Number(body.count) || PAGE_SIZE;
  const sum = (part: (bet: SportsBet) => number) => cents(found.reduce((total, bet) => total + part(bet), 0));
  // The sums cover every bet found, not just the page that is returned.
  const totalStatistics = {
    betAmount: sum(({ stake }) => stake),
    betValidAmount: sum(({ status, stake }) => (status === 'settled' ? stake : 0)),
    winningBonus: sum(({ bonus }) => bonus),
    betBonus: sum(({ toWin }) => toWin),
  };
  return {
    result: pageOf(found, { ...body, count }).map(listForm),
    total: found.length,
    totalPage: Math.ceil(found.length / count),
    totalStatistics,
  };
}

/** The records of sports bets, and the demo player's past. That stands in no book: nothing settles or follows it. */
export function startOrders({ accounts, control, lotteryBook, sportsBook }: World): Feature {
  // The cast drops the undefined case, so this account must exist before the orders start.
  const demoPlayer = accounts.get('talvix01') as Account;
  addPastLotteryBets(lotteryBook, demoPlayer, control.now());
  const past = pastSportsBets(control.now());

  return {
    routes: {
      'api_sport/Common/getSportList': () =>
        sports.map((sport) => ({ sportName: sportNameOf(sport), icon: sport.icon })),

      'api_sport/Order/getList': (call) => {
        const account = signedIn(call);
        const bets = [...sportsBook.of(account), ...(account === demoPlayer ? past : [])];
        if (call.body.orderId === undefined) return listPage(bets.filter(isAskedFor(call.body)), call.body);
        const id = Number(call.body.orderId);
        // The id picks the form as well: bet 500003 comes as a list under 500003 and flat under
        // 1500003.
        const bet = bets.find((one) => one.id === id || hallIdOf(one) === id);
        if (!bet) throw new Refusal(103033, '该注单不存在');
        return bet.id === id ? listPage([bet], {}) : flatForm(bet);
      },
    },
  };
}
