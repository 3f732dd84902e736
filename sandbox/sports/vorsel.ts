// The same matches, prices and bets in the forms that the Vorsel section reads.
import type { Account } from '../accounts';
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { STAKE_LIMITS } from './bets';
import type { EventType, Fixtures } from './fixtures';
import type { SportName } from './leagues';
import { eventTypeOf, leaguesFor, PARLAY_BOUNDS, pageOf, sportOf, writtenMatch } from './lists';
import { marketOf } from './markets';
import { gamesOf, type OddsGroup } from './prices';

const SPORTS: SportName[] = ['football', 'basketball'];
/** In the order of the tabs. */
const EVENT_TYPES: Record<string, EventType | 'outright'> = {
  inPlayNow: 'in_play_now',
  today: 'today',
  early: 'early',
  parlay: 'parlay',
  outright: 'outright',
};
const MATCH_PLAY_TYPES = '1x2-handicap-ou-oe';

const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

function matchCount(fixtures: Fixtures, { now }: Call) {
  const counts = Object.entries(EVENT_TYPES).map(([name, eventType]) => {
    const countOf = (sport: SportName) =>
      eventType === 'outright'
        ? fixtures.leagues.filter((league) => league.sport === sport).length
        : fixtures.listed(sport, eventType, now).length;
    const all = SPORTS.reduce((sum, sport) => sum + countOf(sport), 0);
    return [name, { all, ...Object.fromEntries(SPORTS.map((sport) => [sport, countOf(sport)])) }];
  });
  return Object.fromEntries(counts);
}

/** By their first letters, on pages that count from 0. */
function outrightPage(fixtures: Fixtures, call: Call) {
  const leagues = leaguesFor(fixtures, { ...call, body: { ...call.body, order: 'match_asc' } });
  const { result, totalPage } = pageOf(leagues, { ...call, body: { page: Number(call.body.page) + 1 } });
  const byLetter: Record<string, object[]> = {};
  for (const league of result) {
    const letter = fixtures.leagues.find(({ id }) => id === league.matchId)?.letter ?? '';
    byLetter[letter] = [...(byLetter[letter] ?? []), league];
  }
  return { result: byLetter, totalPage: Math.max(0, totalPage - 1) };
}

/** Here the first half names its keys as the whole match does: `iorHrh` is `iorRh`, `hratio` is `ratio`. */
const asOfWholeMatch = (group: OddsGroup): OddsGroup =>
  Object.fromEntries(
    Object.entries(group).map(([key, value]) => [
      key.startsWith('iorH') ? `ior${upperFirst(key.slice(4))}` : key.slice(1),
      value,
    ]),
  );

function matchData(fixtures: Fixtures, call: Call) {
  const { body, now } = call;
  const eventType = eventTypeOf(fixtures, call);
  const match = fixtures.find(Number(body.scheduleId));
  if (match?.league.sport !== sportOf(call)) throw new Refusal(103034, '没有这场赛事');
  const inParlay = eventType === 'parlay';
  const isOffered = fixtures.isOffered(match, now) && now >= match.beginsAt === (eventType === 'in_play_now');

  const games: Record<string, Record<string, object[]>> = {};
  for (const game of isOffered ? gamesOf(fixtures, match, now, inParlay) : []) {
    for (const [playType, group] of Object.entries(game.odds)) {
      const isHalf = playType.startsWith('1h');
      const market = marketOf(playType);
      const prices = isHalf && market !== 'correctScore' ? asOfWholeMatch(group) : group;
      const stage = isHalf ? '1h' : game.stage;
      const key = inParlay ? `parlay${upperFirst(market)}` : market;
      const records = [...(games[stage]?.[key] ?? []), { gameId: String(game.gameId), ...prices }];
      games[stage] = { ...games[stage], [key]: records };
    }
  }
  const { id: matchId, name: matchName } = match.league;
  return { timer: ' - ', ...writtenMatch(match, now), ...(inParlay && PARLAY_BOUNDS), matchId, matchName, games };
}

/** Correct scores take less than the rest; on outrights the league's upper limit doesn't count. */
function userLimits(call: Call) {
  signedIn(call);
  const markets = ['handicap', '1x2', 'ou', 'oe', 'ouTeam', 'correctScore', 'totalGoals'];
  const stages = ['ft', '1h'].flatMap((stage) => markets.map((market) => stage + upperFirst(market)));
  const playTypes = [...(sportOf(call) === 'football' ? [...stages, 'htFt'] : markets), 'parlay', 'outright'];
  const limitOf = (playType: string) => ({
    singleBetLimitMin: String(STAKE_LIMITS.least),
    singleBetLimitMax: String(/correctScore/i.test(playType) ? 1000 : STAKE_LIMITS.most),
    danger: String(playType === 'outright'),
  });
  return Object.fromEntries(playTypes.map((playType) => [playType, limitOf(playType)]));
}

export function vorselRoutes(fixtures: Fixtures): Routes {
  /** What a player has searched for, by sport, the latest first. */
  const histories = new WeakMap<Account, Record<string, string[]>>();
  const leaguesOf = (sport: unknown) => fixtures.leagues.filter((league) => league.sport === sport);
  const searchItem = (name: string) => ({ name, playTypeGroup: MATCH_PLAY_TYPES, eventType: 'today' });

  function remember({ account, body }: Call) {
    if (!account || !body.teamName) return;
    const [sport, history] = [String(body.sportType), histories.get(account)];
    const names = new Set([String(body.teamName), ...(history?.[sport] ?? [])]);
    histories.set(account, { ...history, [sport]: [...names].slice(0, 10) });
  }

  return {
    'api/Events/getMatchCount': (call) => matchCount(fixtures, call),
    // The classic section always sends `matches`, and wants its outrights as a list.
    'api/Events/index': (call) => {
      const isClassic = 'matches' in call.body;
      if (!isClassic && call.body.eventType === 'outright') return outrightPage(fixtures, call);
      if (!isClassic) remember(call);
      return pageOf(leaguesFor(fixtures, call), call);
    },
    'api/Events/getMatchData': (call) => matchData(fixtures, call),
    'api/Events/leagueLimit': (call) =>
      Object.fromEntries(leaguesOf(sportOf(call)).map(({ id, isHot }) => [id, [10, isHot ? 10_000 : 2000]])),
    'api/Account/bettingLimitSetting': userLimits,
    'api/SportsIndex/searchList': ({ account, body }) => ({
      history: ((account && histories.get(account)?.[String(body.type)]) ?? []).map(searchItem),
      hot: leaguesOf(body.type).flatMap(({ name, isHot }) => (isHot ? searchItem(name) : [])),
    }),
    'api/SportsIndex/search': ({ body }) => ({
      list: leaguesOf(body.type)
        .flatMap(({ name, teams }) => [name, ...teams])
        .filter((name) => name.includes(String(body.keyword).trim()))
        .map((name) => ({ name, playTypeGroup: MATCH_PLAY_TYPES })),
    }),
  };
}
