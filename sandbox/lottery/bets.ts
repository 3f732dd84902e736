import { usableCoupon } from '../account/coupons';
import { type Account, move, played } from '../accounts';
import { type Call, Refusal, signedIn } from '../handler';
import { findPlay, LIMITS, oddsOf } from './catalogue';
import type { Draw } from './draws';
import type { Issue, IssueClock } from './issues';
import { type Lottery, takesBets, userRebate } from './lotteries';
import type { Play } from './plays';
import type { Stake } from './stakes';

/** An order that has been checked. Money is in thousandths. */
interface Order {
  playName: string;
  betNumber: string;
  price: number;
  total: number;
  play: Play;
  odds: number[];
  stakes: () => Iterable<Stake>;
}

/** An order as it stands in one issue. */
export interface Bet {
  id: number;
  placedAt: number;
  lottery: Lottery;
  issue: Issue;
  order: Order;
  multiple: number;
  /** What the player laid out for it: a coupon takes its part off. */
  paid: number;
  status: 'wait' | 'win' | 'tie' | 'lose' | 'cancel';
  bonus: number;
  /** Shared by everything that was placed at once. */
  chase: { endsWithWin: boolean; wonIn?: Issue };
}

export const orderNoOf = ({ id, placedAt }: Bet) => `L${placedAt}${String(id).padStart(4, '0')}`;

interface Following {
  total: number;
  issueNo: string;
  now: number;
}

interface Market {
  lotteryOf: (call: Call) => Lottery;
  clockOf: (lottery: Lottery) => IssueClock;
  drawOf: (lottery: Lottery, issue: Issue) => Draw;
}

type EndedTerms = Pick<Bet, 'lottery' | 'placedAt' | 'status' | 'bonus'>;
const FIRST_ENDED_ID = 500_000;

type Wire = Record<string, unknown>;
const listOf = (value: unknown) => (Array.isArray(value) ? (value as Wire[]) : []);
/** Yuan with at most three decimals, as whole thousandths. */
const money = (value: unknown) => {
  const thousandths = Number(value) * 1000;
  const whole = Math.round(thousandths);
  return Math.abs(thousandths - whole) < 1e-3 ? whole : Number.NaN;
};

export class BetBook {
  private readonly bets = new WeakMap<Account, Bet[]>();
  private readonly ended = new WeakMap<Account, Bet[]>();
  private lastId = 0;

  constructor(private readonly market: Market) {}

  place = (call: Call) => {
    const account = signedIn(call);
    const lottery = this.market.lotteryOf(call);
    const rounds = this.rounds(lottery, call);
    const written = listOf(call.body.orderList);
    if (written.length === 0) throw new Refusal(103021, '请先选择投注内容');
    const multiples = rounds.reduce((sum, { multiple }) => sum + multiple, 0);
    const highest = Math.max(...rounds.map(({ multiple }) => multiple));
    const price = written.reduce((sum, order) => sum + money(order.totalPrice), 0) * multiples;
    if (!(price > 0)) throw new Refusal(103022, '注单金额有误');
    const coupon = usableCoupon(account, call, 'digitalBet', price);
    let discount = money(coupon?.amount ?? 0);
    const due = price - discount;
    // This comes before the counting, which therefore never counts more than somebody could pay.
    if (due > account.balance) throw new Refusal(103001, '余额不足，请先充值');
    const orders = written.map((order) => readOrder(lottery, order, highest));

    if (coupon) coupon.used = true;
    move(account, -due, '投注', call.now);
    played(account, 'digital', lottery.id);
    const chase = { endsWithWin: Number(call.body.winStop) === 1 };
    const bets = rounds.flatMap(({ issue, multiple }) =>
      orders.map((order): Bet => {
        this.lastId += 1;
        const off = Math.min(discount, order.total * multiple);
        discount -= off;
        const paid = order.total * multiple - off;
        return {
          id: this.lastId,
          placedAt: call.now,
          lottery,
          issue,
          order,
          multiple,
          paid,
          status: 'wait',
          bonus: 0,
          chase,
        };
      }),
    );
    this.bets.set(account, [...this.of(account), ...bets]);
  };

  /** Somebody else's order once more, for the open issue. `total` is spread over its stakes. */
  follow({ lottery, order }: Bet, account: Account, { total, issueNo, now }: Following): Bet {
    const issue = this.market.clockOf(lottery).at(now);
    if (issueNo !== issue.no) throw new Refusal(103023, '当前期次已截止投注');
    const price = total / (order.total / order.price);
    if (!(price >= 100)) throw new Refusal(103022, '单注金额不能少于0.1元');
    if (price > LIMITS.stakeBetMax * 1000) throw new Refusal(103026, `单注限额${LIMITS.stakeBetMax}元`);
    if (total > account.balance) throw new Refusal(103001, '余额不足，请先充值');
    move(account, -total, '投注', now);
    this.lastId += 1;
    const bet: Bet = {
      id: this.lastId,
      placedAt: now,
      lottery,
      issue,
      order: { ...order, price, total },
      multiple: 1,
      paid: total,
      status: 'wait',
      bonus: 0,
      chase: { endsWithWin: false },
    };
    this.bets.set(account, [...this.of(account), bet]);
    return bet;
  }

  /** The issue that takes bets now. */
  openIssue = (lottery: Lottery, now: number) => this.market.clockOf(lottery).at(now);

  /** Pays what has been drawn since the account was last looked at. The API does this before every request of his. */
  settle = (account: Account, now: number) => {
    const waiting = this.of(account).filter((bet) => bet.status === 'wait');
    waiting.sort((one, other) => one.issue.drawnAt - other.issue.drawnAt);
    for (const bet of waiting) {
      const { order, chase, issue } = bet;
      const isOver = chase.endsWithWin && chase.wonIn && chase.wonIn.end < issue.end;
      if (!isOver && issue.drawnAt > now) continue;
      if (isOver || !order.play.wins) {
        bet.status = 'cancel';
        move(account, bet.paid, '撤单退款', now);
        continue;
      }
      bet.bonus = bonusOf(order, this.drawOf(bet)) * bet.multiple;
      bet.status = bet.bonus > 0 ? 'win' : 'lose';
      if (bet.bonus === 0) continue;
      chase.wonIn ??= issue;
      move(account, bet.bonus, '派奖', now);
    }
  };

  /** Until its bet end. What was paid for it comes back. */
  takeBack(account: Account, bet: Bet, now: number) {
    if (bet.status === 'cancel') throw new Refusal(103034, '该注单已撤销');
    if (bet.status !== 'wait' || now >= bet.issue.end) throw new Refusal(103035, '该期已截止，无法撤单');
    bet.status = 'cancel';
    move(account, bet.paid, '撤单退款', now);
  }

  /** A bet from before this server began, oldest first. It shows in the records alone, and moves no money. */
  addEnded(account: Account, terms: EndedTerms, orderOn: (draw: Draw) => Omit<Order, 'play' | 'stakes'>) {
    const earlier = this.ended.get(account) ?? [];
    const issue = this.market.clockOf(terms.lottery).at(terms.placedAt);
    const order = orderOn(this.drawOf({ ...terms, issue })) as Order;
    const id = FIRST_ENDED_ID + earlier.length;
    const bet = { ...terms, id, issue, order, multiple: 1, paid: order.total, chase: { endsWithWin: false } };
    this.ended.set(account, [...earlier, bet]);
  }

  /** Newest first. */
  recordsOf = (account: Account): Bet[] => [...(this.ended.get(account) ?? []), ...this.of(account)].reverse();

  drawOf = ({ lottery, issue }: Pick<Bet, 'lottery' | 'issue'>) => this.market.drawOf(lottery, issue);

  /** An account's bets, oldest first. */
  of = (account: Account): Bet[] => this.bets.get(account) ?? [];

  /** The issues that the orders stand in: the open one, or those of a chase. */
  private rounds(lottery: Lottery, { body, now }: Call) {
    if (!takesBets(lottery)) throw new Refusal(103020, '该彩种不接受投注');
    const clock = this.market.clockOf(lottery);
    const open = clock.at(now);
    if (body.issueNo !== open.no) throw new Refusal(103023, '当前期次已截止投注');
    const plan = listOf(body.planList);
    if (plan.length === 0) return [{ issue: open, multiple: 1 }];
    const coming = clock.restOfDay(now);
    const rounds = plan.map((round) => {
      const issue = coming.find(({ no }) => no === round.issueNo);
      const multiple = Number(round.multiple);
      if (!issue) throw new Refusal(103023, '追号计划中有已截止的期次');
      if (!Number.isInteger(multiple) || multiple < 1) throw new Refusal(103024, '追号倍数有误');
      return { issue, multiple };
    });
    if (new Set(rounds.map(({ issue }) => issue)).size < rounds.length) throw new Refusal(103024, '追号期次重复');
    return rounds;
  }
}

/** Counts the stakes of an order from what it says, and refuses it when its price is another. */
function readOrder(lottery: Lottery, written: Wire, multiple: number): Order {
  const price = money(written.unitPrice);
  const total = money(written.totalPrice);
  const stakeCount = Number(written.stakeCount);
  if (!(price >= 100) || price * stakeCount !== total || Number(written.lotteryId) !== lottery.id) {
    throw new Refusal(103022, '注单金额有误');
  }
  if (price > LIMITS.stakeBetMax * 1000 || price * multiple > LIMITS.itemBetMax * 1000) {
    throw new Refusal(103026, `单注限额${LIMITS.stakeBetMax}元，单项限额${LIMITS.itemBetMax}元`);
  }

  const found = String(written.playId)
    .split(',')
    .map((id) => findPlay(lottery.categoryId, Number(id)));
  const [first] = found;
  const plays = found.flatMap((one) => (one && one.type === first?.type ? [one.play] : []));
  if (!first || plays.length < found.length || new Set(plays).size < plays.length)
    throw new Refusal(103027, '玩法不存在');
  const { type, group, play } = first;

  const content = String(written.content ?? '');
  const positions = written.position ? String(written.position).split(',') : [];
  const stakes = () => play.read(content, positions) ?? [];
  const alone = type.together ? type.together(plays, type.groups) : plays.length === 1;
  let counted = 0;
  // One too many is enough to know.
  if (alone) for (const _ of stakes()) if (++counted > stakeCount) break;
  if (counted === 0) throw new Refusal(103028, '投注内容有误');
  if (counted !== stakeCount) throw new Refusal(103022, '注单金额与投注内容不符');

  return {
    playName: type.label === group.label ? type.label : `${type.label}(${group.label})`,
    betNumber: content || plays.map(({ label }) => label).join(','),
    price,
    total,
    play,
    odds: oddsOf(play, userRebate),
    stakes,
  };
}

function bonusOf({ play, stakes, odds, price }: Order, draw: Draw): number {
  let bonus = 0;
  for (const stake of stakes()) {
    const place = play.wins?.(stake, draw);
    if (place === undefined) continue;
    // Whole thousandths times whole thousandths, so that nothing is lost to binary fractions.
    bonus += Math.floor((price * Math.round((odds[place] ?? odds[0] ?? 0) * 1000)) / 1000);
  }
  return bonus;
}
