import { type Account, move, played, yuan } from '../accounts';
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { type Game, games, KINDS, platforms, shelvesOf } from './catalogue';
import type { Tables } from './tables';

/** Stands for the main account wherever a platform is named. */
const MAIN = 999;

const entry = ({ kind, shelf, ...game }: Game) => game;

const pageOf = <T>(list: T[], { page = 1, count = 30 }: Call['body']) =>
  list.slice((Number(page) - 1) * Number(count), Number(page) * Number(count));

const ofPlatform = (call: Call) => (game: Game) =>
  !call.body.platformId || game.platformId === Number(call.body.platformId);

/** Brings what he has at all platforms back to the main account. */
function collect(account: Account, now: number) {
  for (const [platformId, amount] of account.platformBalances) {
    if (amount > 0) move(account, amount, '额度转换', now);
    account.platformBalances.set(platformId, 0);
  }
}

function asked(call: Call): Game {
  const game = games.find(({ id }) => id === Number(call.body.gameId));
  if (!game) throw new Refusal(100301, '游戏不存在');
  return game;
}

export const gameRoutes = (tables: Tables): Routes => ({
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
    if (account.identity === 'guest') throw new Refusal(100302, '试玩帐号请使用试玩模式');
    collect(account, call.now);
    // The whole sum goes along; what he doesn't lose comes back with him.
    const purse = account.balance;
    if (purse > 0) move(account, -purse, '额度转换', call.now);
    account.platformBalances.set(game.platformId, purse);
    played(account, 'game', game.id);
    return { gameUrl: tables.open(game.name, account, game.platformId) };
  },
  'api_entertainment/Game/getFreeGameUrl': (call) => ({ gameUrl: tables.openTrial(asked(call).name) }),
  'api/General/getBrokenBundleId': () => [],

  'api_entertainment/GameUser/autoSwitchAmount': (call) => collect(signedIn(call), call.now),
  'api_entertainment/GameUser/switchAllAmount': (call) => collect(signedIn(call), call.now),
  'api_entertainment/GameUser/refreshBalance': (call) => {
    const { balance, platformBalances } = signedIn(call);
    const { platformId } = call.body;
    return [{ id: MAIN, name: '主账户' }, ...platforms]
      .filter(({ id }) => !platformId || id === Number(platformId))
      .map(({ id, name }) => ({
        platformId: id,
        platformName: name,
        balance: yuan(id === MAIN ? balance : (platformBalances.get(id) ?? 0)),
      }));
  },
});
