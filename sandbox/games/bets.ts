/*
 * Keeps the bets that accounts have placed in platform games and answers queries about them. New
 * throws and the made-up past both enter through `addGameBet`, which keeps the lists newest first.
 * A query filters the caller's own list, cuts out a page and only then turns amounts and times
 * into what the client gets.
 */
import { type Account, yuan } from '../accounts';
import { type Call, pageOf, type Routes, signedIn } from '../handler';
import { dateOf, epochSeconds, HOUR } from '../time';
import { type Game, games, platforms, shelvesOf } from './catalogue';

/**
 * A platform's id, not to be confused with `KINDS.eSports`, which is 7.
 */
const E_SPORTS = 11;

interface GameBet {
  orderId: string;
  game: Game;
  /** In thousandths, like `bonus`, which holds the stake too. */
  stake: number;
  bonus: number;
  at: number;
  isSettled: boolean;
}

const bets = new WeakMap<Account, GameBet[]>();

/** Newest first. */
export const gameBetsOf = (account: Account) => bets.get(account) ?? [];

/**
 * The id joins the time and the count of earlier bets, so two bets of one account in the same
 * millisecond still differ. The first ends in 000.
 */
export function addGameBet(account: Account, bet: Omit<GameBet, 'orderId'>) {
  const earlier = gameBetsOf(account);
  bets.set(account, [{ orderId: `G${bet.at}${String(earlier.length).padStart(3, '0')}`, ...bet }, ...earlier]);
}

/** 130 of them, five hours apart: every second on e-sports, every third won, and the latest two matches still running. */
export function addPastGameBets(account: Account, now: number) {
  const matches = games.filter(({ platformId }) => platformId === E_SPORTS);
  const others = games.filter(({ platformId }) => platformId !== E_SPORTS);
  // Counts down because `addGameBet` puts each bet in front: the oldest has to go in first.
  for (let age = 130; age > 0; age--) {
    const isMatch = age % 2 === 0;
    const game = (isMatch ? matches[(age / 2) % matches.length] : others[(age * 17) % others.length]) as Game;
    // From 10 to 100 yuan in steps of 15. At age 3 the stake is 55,000 and the bonus 107,250,
    // which is 1.95 times as much.
    const stake = (10 + (age % 7) * 15) * 1000;
    const isSettled = !isMatch || age > 4;
    const bonus = isSettled && age % 3 === 0 ? (stake * 195) / 100 : 0;
    addGameBet(account, { game, stake, bonus, at: now - age * 5 * HOUR, isSettled });
  }
}

/** `status` 1 is won, 2 not won; the category is the platform's own; both days count. */
const isAskedFor =
  ({ status, categoryId, platformId, startTime, endTime }: Call['body']) =>
  ({ game, bonus, at, isSettled }: GameBet) => {
    const day = dateOf(at);
    return (
      (!Number(status) || (isSettled && Number(status) === (bonus > 0 ? 1 : 2))) &&
      (!categoryId || game.shelf === Number(categoryId)) &&
      (!platformId || game.platformId === Number(platformId)) &&
      (!startTime || day >= String(startTime)) &&
      (!endTime || day <= String(endTime))
    );
  };

const row = ({ orderId, game, stake, bonus, at, isSettled }: GameBet) => ({
  orderId,
  gameName: game.name,
  icon: game.icon,
  platformId: game.platformId,
  platformName: platforms.find(({ id }) => id === game.platformId)?.name,
  categoryName: shelvesOf(game.platformId).find(({ id }) => id === game.shelf)?.name,
  betAmount: yuan(stake),
  bonus: yuan(bonus),
  betTime: epochSeconds(at),
  settle: isSettled ? 1 : 0,
});

export const gameBetRoutes: Routes = {
  'api_entertainment/GameUser/getBetRecord': (call) => {
    const found = gameBetsOf(signedIn(call)).filter(isAskedFor(call.body));
    // The total counts all matches, not just those on this page.
    return { list: pageOf(found, call.body).map(row), totalCount: found.length };
  },
};
