/*
 * Offers the game catalogue, starts games and serves the tables they are played at. A request for
 * a game's address moves the player's money to the platform, opens a table and answers an address
 * with its ticket; the page and the throws that follow find the table by that ticket. Wallet and
 * bet routes are joined in here, and one demo player gets a past in both.
 */
import { type Account, played } from '../accounts';
import type { Feature, World } from '../feature';
import { type Call, pageOf, Refusal, type Routes, signedIn } from '../handler';
import { bodyOf, json } from '../server';
import { addPastGameBets, gameBetRoutes } from './bets';
import { type Game, games, KINDS, platforms, shelvesOf } from './catalogue';
import { Tables } from './tables';
import { addPastTransfers, takeAlong, walletRoutes } from './wallets';

const TABLE = 'table/';

/**
 * Leaves out the two fields that serve only for filtering here.
 */
const entry = ({ kind, shelf, ...game }: Game) => game;

/**
 * A missing or zero platform id lets the games of all platforms through.
 */
const ofPlatform = (call: Call) => (game: Game) =>
  !call.body.platformId || game.platformId === Number(call.body.platformId);

/**
 * The id may come as a number or as text, since it is converted before the comparison.
 */
function asked(call: Call): Game {
  const game = games.find(({ id }) => id === Number(call.body.gameId));
  if (!game) throw new Refusal(100301, '游戏不存在');
  return game;
}

const gameRoutes = (tables: Tables): Routes => ({
  'api_entertainment/GamePlatform/getListByShowCategory': () => platforms,
  'api_entertainment/GamePlatform/getList': () => platforms,
  'api_entertainment/GameCategory/getList': (call) => shelvesOf(Number(call.body.platformId)),

  // By the platform's own categories …
  'api_entertainment/Game/getList': (call) => {
    const { categoryId } = call.body;
    const found = games.filter(ofPlatform(call)).filter(({ shelf }) => !categoryId || shelf === Number(categoryId));
    return pageOf(found, call.body).map(entry);
  },
  // … and by the home screen's. There the live tables are offered platform by platform.
  'api_entertainment/Game/getListByShowCategory': (call) => {
    // Slots are the default only when the field is absaltogether absent; a null category matches
    // no kind.
    const { platformId, categoryId = KINDS.slots } = call.body;
    if (!platformId && Number(categoryId) === KINDS.live) {
      return platforms.filter((platform) => platform.categoryId === KINDS.live);
    }
    const found = games.filter(ofPlatform(call)).filter(({ kind }) => kind === Number(categoryId));
    return pageOf(found, call.body).map(entry);
  },

  'api_entertainment/GameUser/getGameUrl': (call) => {
    const account = signedIn(call);
    const game = asked(call);
    // Guests and unknown games are refused before any money moves.
    if (account.identity === 'guest') throw new Refusal(100302, '试玩帐号请使用试玩模式');
    // Has to precede play, because a table takes its stakes from the balance held at the game's
    // platform.
    takeAlong(account, game.platformId, call.now);
    played(account, 'game', game.id);
    return { gameUrl: `${call.pages}/${TABLE}${tables.open(game, account)}` };
  },
  'api_entertainment/Game/getFreeGameUrl': (call) => ({
    gameUrl: `${call.pages}/${TABLE}${tables.openTrial(asked(call))}`,
  }),
  'api/General/getBrokenBundleId': () => [],
});

export function startGames({ accounts, control }: World): Feature {
  // Shared by the routes, which hand out tickets, and by `page`, which looks them up; two
  // instances would not know each other's tickets.
  const tables = new Tables();
  const demoPlayer = accounts.get('talvix01') as Account;
  addPastTransfers(demoPlayer, control.now());
  addPastGameBets(demoPlayer, control.now());

  return {
    routes: { ...gameRoutes(tables), ...walletRoutes, ...gameBetRoutes },
    async page(path, request) {
      if (!path.startsWith(TABLE)) return undefined;
      const ticket = path.slice(TABLE.length);
      if (request.method === 'POST') {
        return json(tables.throwDie(ticket, JSON.parse(await bodyOf(request)), control.now()));
      }
      // An unknown ticket gives no page, just like a path outside `table/`.
      const text = tables.page(ticket);
      return text ? { type: 'text/html; charset=utf-8', text } : undefined;
    },
  };
}
