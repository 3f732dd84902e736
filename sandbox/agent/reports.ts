/*
 * Answers an agent's report requests from the bets and movements of his members. A request is
 * first turned into a list of accounts and a test for days; betsOf then joins the invented past
 * with the bets placed since, and the small sums above the routes work on that list. Deposits and
 * withdrawals come from the movements instead. Amounts stay in thousandths until yuan converts
 * them for the reply.
 */
import type { Account } from '../accounts';
import type { World } from '../feature';
import { type Call, pageOf, type Routes } from '../handler';
import { DAY, dateOf, writtenTime } from '../time';
import { monthPage } from '../wallet/monthPage';
import { agentOf, chainTo, directlyBelow, isAgent, memberNamed, teamOf } from './team';
import { type Product, placedBets, type TeamBet } from './teamBets';
import { runningWage } from './wages';

/**
 * The type number is the place plus one, and the last entry takes the reasons that aren't listed,
 * so the order matters.
 */
const TYPES = ['充值', '提现', '投注', '派奖', '其他'];
/** Of the stakes: what the agent earns, and what his members get back. */
const AGENT_SHARE = 0.005;
const MEMBER_SHARE = 0.002;

type Within = (at: number) => boolean;

/**
 * Rounds to whole thousandths first, as the shares give fractions: 0.005 of 12,340 is 61.7, which
 * becomes 0.062. The result is a number, unlike the text that accounts' function of the same name
 * gives.
 */
const yuan = (thousandths: number) => Math.round(thousandths) / 1000;
const sum = <T>(list: T[], of: (one: T) => number) => list.reduce((total, one) => total + of(one), 0);
/**
 * A waiting bet counts with its full stake; a cancelled one counts as nothing, since its stake
 * goes back.
 */
const stakes = (bets: TeamBet[]) => sum(bets, ({ stake, status }) => (status === 'cancel' ? 0 : stake));
const bonuses = (bets: TeamBet[]) => sum(bets, ({ bonus }) => bonus);
const earned = (bets: TeamBet[]) => stakes(bets) * AGENT_SHARE;

/** The days that a request asks for. A missing end is `otherwise`, or open. */
function daysOf({ body }: Call, otherwise?: string): Within {
  // Days are compared as text, both ends included. "0" sorts before and "9" after a date that
  // starts with its year, which leaves that end open.
  const from = String(body.startDate || otherwise || '0');
  const to = String(body.endDate || otherwise || '9');
  return (at) => dateOf(at) >= from && dateOf(at) <= to;
}
const daysOrYesterday = (call: Call) => daysOf(call, dateOf(call.now - DAY));

/**
 * Withdrawals and stakes are stored as negative amounts, so the sign is dropped: two withdrawals
 * of -100,000 give 200,000.
 */
const moved = (members: Account[], reason: string, within: Within) =>
  sum(
    members.flatMap(({ movements }) => movements).filter((one) => one.reason === reason && within(one.at)),
    ({ amount }) => Math.abs(amount),
  );

const byProduct = (bets: TeamBet[], total: (bets: TeamBet[]) => number) =>
  Object.fromEntries(
    ['digital', 'sport', 'game'].map((product) => [
      product,
      yuan(total(bets.filter((bet) => bet.product === product))),
    ]),
  );

/** All of them add up the same bets and movements of the members. */
export function reportRoutes(world: World, past: Map<Account, TeamBet[]>): Routes {
  /** Newest first. */
  function betsOf(members: Account[], within: Within): TeamBet[] {
    // Has to run before placedBets reads the lottery book, so that status and bonus are those
    // after settling at the present time.
    for (const member of members) world.lotteryBook.settle(member, world.control.now());
    return members
      .flatMap((member) => [...(past.get(member) ?? []), ...placedBets(world, member)])
      .filter(({ at }) => within(at))
      .sort((one, other) => other.at - one.at);
  }

  /** The member that a request names, or the whole team. */
  function asked(call: Call): Account[] {
    const agent = agentOf(call);
    // An agent who names himself gets his own bets; with no name he gets his team, which leaves
    // him out.
    const member = memberNamed(agent, call.body.userName);
    return member ? [member] : teamOf(agent);
  }

  const askedBets = (call: Call, product: Product) =>
    betsOf(asked(call), daysOf(call)).filter((bet) => bet.product === product);
  // Cuts out the page before building rows. The common fields come after row, so they win over
  // equal names in it.
  const rowsOf = (bets: TeamBet[], { body }: Call) =>
    pageOf(bets, body).map(({ row, status, stake, bonus }) => ({
      ...row,
      status,
      betAmount: yuan(stake),
      bonus: yuan(bonus),
    }));

  return {
    'api_talvix/Agent/getTeamProfile': (call) => {
      const team = teamOf(agentOf(call));
      const within = daysOrYesterday(call);
      // With a lost stake of 100,000 and a cancelled one of 50,000, bet is 100 yuan and income
      // 0.5.
      const bets = betsOf(team, within);
      return {
        lowerCount: team.length,
        regCount: team.filter(({ createdAt }) => within(createdAt)).length,
        recharge: yuan(moved(team, '充值', within)),
        bet: yuan(stakes(bets)),
        bonus: yuan(bonuses(bets)),
        income: yuan(earned(bets)),
        betDetail: byProduct(bets, stakes),
        bonusDetail: byProduct(bets, bonuses),
        incomeDetail: byProduct(bets, earned),
      };
    },

    'api_talvix/Agent/getAgentReport': (call) => {
      // Without an account the team is empty and its sums are 0, where the other reports refuse.
      const team = call.account ? teamOf(call.account) : [];
      const within = daysOrYesterday(call);
      const bets = betsOf(team, within);
      // The same earnings go into one of two fields: rebateAmount while the switch is on,
      // agentWage while it is off. The other is 0.
      const { wageSwitch } = world.switches;
      return {
        wageSwitch,
        rebateAmount: wageSwitch ? yuan(earned(bets)) : 0,
        agentWage: wageSwitch ? 0 : yuan(earned(bets)),
        wageAmount: runningWage().wageAmount,
        betAmount: yuan(stakes(bets)),
        teamPeople: team.length,
        betPeople: team.filter((member) => stakes(betsOf([member], within)) > 0).length,
        rechargePeople: team.filter((member) => moved([member], '充值', within) > 0).length,
        regPeople: team.filter(({ createdAt }) => within(createdAt)).length,
        teamBalance: yuan(sum(team, ({ balance }) => balance)),
        rechargeAmount: yuan(moved(team, '充值', within)),
        withdrawAmount: yuan(moved(team, '提现', within)),
        bonusAmount: yuan(bonuses(bets)),
        teamIncome: yuan(bonuses(bets) - stakes(bets)),
        teamRebate: yuan(stakes(bets) * MEMBER_SHARE),
        discountAmount: 0,
      };
    },

    'api_talvix/Agent/getSubReport': (call) => {
      const agent = agentOf(call);
      // Naming a member moves the list down to those directly below him, and userLevel is the path
      // from the agent to him.
      const above = memberNamed(agent, call.body.userName) ?? agent;
      const within = daysOrYesterday(call);
      // In each row bet adds up the member and his whole team, while balance, recharge and
      // withdraw are his alone.
      return {
        userLevel: chainTo(agent, above).map(({ userName }) => ({ userName })),
        list: pageOf(directlyBelow(above), call.body).map((member) => ({
          userName: member.userName,
          userType: isAgent(member) ? '代理' : '玩家',
          lowerCount: teamOf(member).length,
          balance: yuan(member.balance),
          recharge: yuan(moved([member], '充值', within)),
          withdraw: yuan(moved([member], '提现', within)),
          bet: yuan(stakes(betsOf([member, ...teamOf(member)], within))),
        })),
      };
    },

    'api_talvix/Agent/getOrderRecords': (call) => rowsOf(askedBets(call, 'digital'), call),
    'api_talvix/Agent/getSportsOrders': (call) => {
      const bets = askedBets(call, 'sport');
      // A waiting bet has a stake but no outcome, and would look like a loss. With 10 yuan staked
      // and 19.6 won, and 20 still waiting, totalBetAmount is 30 and totalActualBonus 9.6. Both
      // cover all the bets found, not just the page.
      const ended = bets.filter(({ status }) => status !== 'wait');
      return {
        result: rowsOf(bets, call),
        totalBetAmount: yuan(stakes(bets)),
        totalActualBonus: yuan(bonuses(ended) - stakes(ended)),
      };
    },

    'api_talvix/Agent/getAccountType': () => TYPES.map((typeName, place) => ({ type: place + 1, typeName })),
    'api_talvix/Agent/getAccountRecords': (call) => {
      // Each member's movements are in order by themselves, but the joined list has to be sorted
      // again. A reason such as 撤单退款 isn't in TYPES: indexOf gives -1, plus one is 0, so it falls
      // to type 5 and keeps its own name.
      const rows = asked(call)
        .flatMap(({ userName, movements }) => movements.map((movement) => ({ ...movement, userName })))
        .sort((one, other) => other.at - one.at)
        .map(({ reason, at, amount, userName }) => ({
          typeId: TYPES.indexOf(reason) + 1 || TYPES.length,
          typeName: reason,
          time: writtenTime(at),
          amount: yuan(amount),
          actionType: amount > 0 ? 1 : 2,
          remark: userName,
        }));
      return monthPage(rows, { page: call.body.page, typeId: call.body.type });
    },
  };
}
