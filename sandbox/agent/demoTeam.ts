/*
 * Fills the agent's team with members who already have a past. addLevel creates them, calling
 * itself for those who are agents, and liveThrough writes each one's movements and answers the
 * matching bets. That makes 22 + 2 × 3 + 4 × 2 = 36 members. The running number past.size decides
 * how long a member has been here, his time of day and his turns in the lists.
 */
import { type Account, move, newAccount } from '../accounts';
import type { World } from '../feature';
import { type Lottery, lotteries, takesBets } from '../lottery/lotteries';
import { DAY, dateOf, MINUTE, startOfDate } from '../time';
import { join, ownRebates } from './team';
import { lotteryRow, type Product, type TeamBet } from './teamBets';

/** How many stand directly below the agent, and below each of the first two of every level. */
const LEVELS = [22, 3, 2];

const PRODUCTS: Product[] = ['digital', 'digital', 'sport', 'digital', 'game'];
/**
 * Eleven statuses against five products: the lengths share no factor, so each product meets each
 * status within 55 turns.
 */
const STATUSES: TeamBet['status'][] = [
  'lose',
  'win',
  'lose',
  'win',
  'lose',
  'cancel',
  'win',
  'lose',
  'tie',
  'lose',
  'win',
];
/**
 * Multiples of the stake. A cancelled bet pays 0 because its stake goes back as a movement of its
 * own.
 */
const PAYS = { wait: 0, lose: 0, cancel: 0, tie: 1, win: 1.96 };

const match = { betNum: 1, gameType: '足球', homeName: '海港联', guestName: '山城竞技', odds: 1.96, dangerous: 'not' };
const SPORTS_ROWS = [
  { ...match, playType: 'handicap', playTypeName: '让球', inPlayNow: 'no', betInfoString: '海港联 -0.5' },
  { ...match, playType: 'total', playTypeName: '大小', inPlayNow: 'yes', betInfoString: '大 2.5', dangerous: 'yes' },
  { ...match, playType: 'outright', matchName: '城市超级联赛', gameType: '冠军', betInfoString: '山城竞技' },
  { betNum: 3, haveResult: 3 },
];

const inTurn = <T>(list: T[], turn: number) => list[turn % list.length] as T;

/** Gives the agent his team. Answers the bets that its members made before this server began. */
export function addDemoTeam(world: World, agent: Account): Map<Account, TeamBet[]> {
  const today = startOfDate(dateOf(world.control.now()));
  const past = new Map<Account, TeamBet[]>();

  function addLevel(above: Account, prefix: string, level: number) {
    // Counts down because join puts the newest first, which leaves place 1 at the top.
    for (let place = LEVELS[level] ?? 0; place > 0; place -= 1) {
      const name = level === 0 ? `${prefix}${String(place).padStart(2, '0')}` : `${prefix}_${place}`;
      const daysHere = 1 + ((past.size * 7) % 40);
      const member = newAccount(name, agent.password, 'normal', today - daysHere * DAY);
      const isAgent = place <= 2 && level + 1 < LEVELS.length;
      const rebates = new Map([...ownRebates(above)].map(([category, point]) => [category, point - 0.5]));
      world.accounts.set(name, member);
      // Has to come before the deeper level, whose ownRebates(above) reads the points stored here;
      // each step down loses half a point.
      join(above, member, { isAgent, rebates });
      past.set(member, liveThrough(world, member, past.size, Math.min(daysHere, 30), today));
      if (isAgent) addLevel(member, name, level + 1);
    }
  }
  addLevel(agent, 'member', 0);
  return past;
}

/** The one rule: a bet a day, a deposit at first and on every fifth day, a withdrawal on every ninth. */
function liveThrough({ lotteryBook }: World, member: Account, number: number, days: number, today: number) {
  const open = lotteries.filter(takesBets);
  const lotteryAt = (lottery: Lottery, at: number) => lotteryRow(lottery, lotteryBook.openIssue(lottery, at).no);

  return Array.from({ length: days }, (_, day): TeamBet => {
    const turn = number * 3 + day;
    // The last day is yesterday. Bets start at 10:00, 17 minutes later for each member, so number
    // 35 bets at 19:55 and a withdrawal still falls on the same day.
    const at = today - (days - day) * DAY + (600 + number * 17) * MINUTE;
    const product = inTurn(PRODUCTS, turn);
    const status = inTurn(STATUSES, turn);
    const stake = (1 + (turn % 8)) * 10_000;
    const bonus = Math.round(stake * PAYS[status]);

    // move puts each entry on top and records the balance after it, so these calls have to run in
    // order of time.
    if (day === 0 || turn % 5 === 0) move(member, 500_000, '充值', at - MINUTE);
    move(member, -stake, '投注', at);
    if (status === 'cancel') move(member, stake, '撤单退款', at + MINUTE);
    if (bonus > 0) move(member, bonus, '派奖', at + 5 * MINUTE);
    if (turn % 9 === 8) move(member, -100_000, '提现', at + 10 * MINUTE);

    const row = product === 'sport' ? inTurn(SPORTS_ROWS, turn) : lotteryAt(inTurn(open, turn), at);
    return { product, at, stake, bonus, status, row };
  });
}
