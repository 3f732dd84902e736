/*
 * Turns the picks of a call into offers at present prices, takes the stake for them and later pays
 * out what has won. `offerOf` is the one place that looks up a price: `presentTerms` reports what
 * it finds, and `place` goes through `accepted`, which also compares it with what the player saw.
 * `place` remembers the offers of each bet, and `settle` needs them to decide its legs. Money is
 * in thousandths of a yuan, while the call's amount and a coupon's are in yuan.
 */
import { usableCoupon } from '../account/coupons';
import { type Account, move, played } from '../accounts';
import type { World } from '../feature';
import { type Call, Refusal, signedIn } from '../handler';
import type { SportsBet, SportsLeg } from './book';
import type { Fixtures, Match } from './fixtures';
import type { SportName } from './leagues';
import { eventTypeOf, PARLAY_BOUNDS, sportOf } from './lists';
import { isNet, lineKeyOf, marketName, pickOf, resultOf } from './markets';
import { gamesOf, outrightsOf, scheduleIdOf } from './prices';
import { type Score, type Stage, scoreOf, timerOf } from './scores';

type Wire = Record<string, unknown>;

/** In yuan. */
export const STAKE_LIMITS = { least: 2, most: 20_000 };

/** A pick at its present terms, with what decides it. */
interface Offer {
  /**
   * The same object as in the bet's `legs`, so a result written here shows in the bet.
   */
  leg: SportsLeg;
  endsAt: number;
  /**
   * Missing for an outright, as is `stage`.
   */
  match?: Match;
  stage?: Stage;
}

const camel = (playType: string) => playType.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase());
const named = ([home, guest]: Score) => ({ home, guest });
const termsOf = ({ gameId, odds, line, strong }: SportsLeg) => ({ gameId, odds: odds.toFixed(2), ratio: line, strong });

/**
 * JSON that is no array fails at `map`, still inside the `try`, and so ends in the same refusal as
 * broken text.
 */
function listIn(text: unknown): Wire[] {
  try {
    return (JSON.parse(String(text)) as Wire[]).map((leg) => ({ ...leg }));
  } catch {
    throw new Refusal(103028, '投注内容有误');
  }
}

/** What a stake comes back as when these legs have won. */
function paidFor(stake: number, legs: SportsLeg[], eventType: string): number {
  // Net odds leave out the stake, so a single adds 1 to them; a parlay multiplies its odds as they
  // stand. A stake of 10000 at net 0.95 gives 19500, and a parlay of 1.85 and 1.9 gives 35150. The
  // result is rounded to a hundredth of a yuan.
  const withStake = ({ odds, playType }: SportsLeg) => odds + Number(eventType !== 'parlay' && isNet(playType));
  return Math.round(legs.reduce((sum, leg) => sum * withStake(leg), stake) / 10) * 10;
}

/** Takes sports bets at the prices of the moment, and pays them when their matches have ended. */
export class Bookmaker {
  /**
   * Holds the match and end time that a leg doesn't carry. Bets that others add to the book have
   * no entry here, and `settle` passes over them.
   */
  private readonly offers = new WeakMap<SportsBet, Offer[]>();

  constructor(
    private readonly fixtures: Fixtures,
    private readonly world: World,
  ) {}

  place = (call: Call): SportsBet => {
    const { body, now } = call;
    const account = signedIn(call);
    if (account.profile.sportStatus === 2) throw new Refusal(103032, '您没有体育投注权限');
    const eventType = eventTypeOf(this.fixtures, call);
    const offers = this.accepted(call, eventType);
    const stake = Math.round(Number(body.betAmount) * 1000);
    const { least, most } = STAKE_LIMITS;
    // The text itself is tested, since `Number` would also take "1e3", and an amount that is no
    // number would pass both comparisons as NaN.
    if (!/^\d+(\.\d{0,2})?$/.test(String(body.betAmount)) || stake < least * 1000 || stake > most * 1000) {
      throw new Refusal(103002, `单注金额须在${least}至${most}元之间`);
    }
    const coupon = usableCoupon(account, call, 'sportsBet', stake);
    // Capped at the stake, so that a coupon of 8 yuan on a bet of 5 takes off 5 and pays nothing
    // out.
    const discount = Math.min(stake, (coupon?.amount ?? 0) * 1000);
    if (stake - discount > account.balance) throw new Refusal(103001, '余额不足，请先充值');

    // State changes from here on. The refusals above must stay ahead of it, or a refused bet could
    // use up a coupon or money.
    if (coupon) coupon.used = true;
    const sportId = Number(body.sportId);
    move(account, discount - stake, '投注', now);
    played(account, 'sports', sportId);
    const legs = offers.map(({ leg }) => leg);
    const toWin = paidFor(stake, legs, eventType) - stake;
    const terms = { sportId, eventType, placedAt: now, stake, discount, toWin, legs };
    const bet = this.world.sportsBook.add(account, { ...terms, status: 'wait', bonus: 0 });
    // The key has to be the object that `add` returned, because `settle` meets that same one in
    // the book.
    this.offers.set(bet, offers);
    return bet;
  };

  /** The same bet as somebody else has placed, at the prices of the moment. */
  follow = (call: Call): SportsBet => {
    const { accounts, sportsBook } = this.world;
    const orders = [...accounts.values()].flatMap((account) => sportsBook.of(account));
    // The order only has to exist; picks and stake are read from this call's own body by `place`.
    if (!orders.some(({ orderNo }) => orderNo === call.body.orderNo)) throw new Refusal(103033, '该注单不存在');
    return this.place(call);
  };

  /** The present terms of picks; those that are no longer offered are left out. */
  presentTerms = (call: Call) =>
    listIn(call.body.gameInfo).flatMap((pick) => {
      const offer = this.offerOf(pick, sportOf(call), String(pick.eventType), call.now);
      return offer ? [termsOf(offer.leg)] : [];
    });

  settle = (account: Account, now: number) => {
    for (const bet of this.world.sportsBook.of(account).filter(({ status }) => status === 'wait')) {
      const offers = this.offers.get(bet);
      // Each leg is decided once its own match has ended, so a parlay can hold results for some
      // legs while it still waits for others.
      for (const offer of offers ?? []) if (offer.leg.result === 'wait' && offer.endsAt <= now) decide(offer);
      if (!offers || bet.legs.some(({ result }) => result === 'wait')) continue;
      const won = bet.legs.filter(({ result }) => result === 'win');
      // Set before the payout and for lost bets too, whose bonus stays 0; a later run then skips
      // the bet and can't pay it twice.
      bet.status = 'settled';
      if (bet.legs.some(({ result }) => result === 'lose')) continue;
      // A leg that came back drops out of the product: a stake of 10000 with one win at 1.85 and
      // one leg back pays 18500. If nothing won or lost, the player gets back what was paid,
      // without the coupon's part.
      bet.bonus = won.length > 0 ? paidFor(bet.stake, won, bet.eventType) : bet.stake - bet.discount;
      move(account, bet.bonus, won.length > 0 ? '派奖' : '撤单退款', now);
    }
  };

  /** The legs of a bet, when all of them are to be had as it says. With `autoOdds` a better price is taken. */
  private accepted(call: Call, eventType: string): Offer[] {
    const picks = listIn(call.body.betInfo);
    const offers = picks.map((pick) => {
      const offer = this.offerOf(pick, sportOf(call), eventType, call.now);
      if (!offer) throw new Refusal(103009, '该盘口已关闭');
      return offer;
    });
    const { parlayMin, parlayMax } = eventType === 'parlay' ? PARLAY_BOUNDS : { parlayMin: 1, parlayMax: 1 };
    const events = new Set(offers.map(({ match, leg }) => match?.scheduleId ?? leg.gameId));
    // Two picks from one match make fewer events than legs and are refused. An empty list fails
    // here too, as the minimum is at least 1.
    if (events.size < Math.max(parlayMin, offers.length) || events.size > parlayMax) {
      throw new Refusal(103028, '投注内容有误');
    }

    const moved = offers.filter(({ leg }, place) => {
      const pick = picks[place] ?? {};
      // The Vorsel section, whose legs name their odds type, sends no line with the total of a team.
      const { odds, ratio = pick.oddsType === 'ouTeam' ? leg.line : undefined, strong } = pick;
      const takesRise = call.body.autoOdds === 'yes' && !this.fixtures.refusesRises;
      // With `autoOdds`, 1.95 is taken when 1.90 was sent, and 1.85 is not. The bet gets the
      // present price either way, and a changed line is refused regardless.
      const isPriceFine = takesRise ? leg.odds >= Number(odds) : leg.odds === Number(odds);
      return !isPriceFine || (leg.line && leg.line !== String(ratio)) || (leg.strong && leg.strong !== strong);
    });
    const news = moved.map(({ leg }) => termsOf(leg));
    if (news.length > 0) throw new Refusal(103012, '赔率已变化', eventType === 'parlay' ? news : news[0]);
    return offers;
  }

  private offerOf(pick: Wire, sport: SportName, eventType: string, now: number): Offer | undefined {
    const { fixtures } = this;
    const gameId = Number(pick.gameId);
    const playType = camel(String(pick.playType));
    const oddsKey = String(pick.oddsKey);
    const asked = { gameId, playType, oddsKey, result: 'wait' } as const;

    if (playType === 'outright') {
      const markets = fixtures.leagues.flatMap((league) =>
        league.sport === sport ? outrightsOf(fixtures, league) : [],
      );
      const market = markets.find((one) => one.gameId === gameId);
      const entry = market?.odds[oddsKey];
      if (!market || !entry || !(Number(entry.odds) > 0)) return undefined;
      const { league, gameType, endsAt } = market;
      const event = { leagueName: league.name, homeName: '', guestName: '', beginsAt: endsAt, gameType };
      return { leg: { ...asked, ...event, playTypeName: '冠军', pick: entry.team, odds: Number(entry.odds) }, endsAt };
    }

    const match = fixtures.find(scheduleIdOf(gameId));
    // A match that isn't found has no sport and is turned away by the same comparison.
    if (match?.league.sport !== sport || !fixtures.isOffered(match, now)) return undefined;
    const isInPlay = now >= match.beginsAt;
    const game = gamesOf(fixtures, match, now, eventType === 'parlay').find((one) => one.gameId === gameId);
    const group = game?.odds[playType];
    // The group also holds lines and the side giving the handicap, so only keys beginning with
    // "ior" count as prices.
    const odds = oddsKey.startsWith('ior') ? Number(group?.[oddsKey]) : 0;
    // A pick from a list of coming matches lapses once its match has begun, and an in-play pick is
    // no good before that.
    if (!game || !group || !(odds > 0) || isInPlay !== (eventType === 'in_play_now')) return undefined;
    const leg: SportsLeg = {
      ...asked,
      leagueName: match.league.name,
      homeName: match.homeName,
      guestName: match.guestName,
      beginsAt: match.beginsAt,
      gameType: game.stage === 'ft' ? match.gameType : game.gameType,
      playTypeName: marketName(playType),
      pick: pickOf(playType, oddsKey, match),
      line: group[lineKeyOf(playType, oddsKey) ?? ''],
      strong: group.strong ?? group.hstrong,
      odds,
    };
    if (isInPlay) {
      const [period = '', minute = ''] = timerOf(match, now).split(' ');
      const score = named(scoreOf(match, 'ft', now));
      leg.inPlay = { seconds: (Number.parseInt(minute, 10) || 0) * 60, period, score };
    }
    // A first-half market is decided on the first half, but it still waits for the end of the
    // whole match.
    return { leg, match, stage: playType.startsWith('1h') ? '1h' : game.stage, endsAt: match.endsAt };
  }
}

function decide({ leg, match, stage }: Offer) {
  // An outright has no match to be decided by, so its leg comes back and `settle` refunds the bet.
  leg.result = match && stage ? resultOf(leg, match, stage) : 'back';
  if (!match) return;
  leg.finalScore = named(scoreOf(match));
  if (match.league.sport === 'football') leg.halfScore = named(scoreOf(match, '1h'));
}
