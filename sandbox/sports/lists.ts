/*
 * Answers the list requests of the sports pages from the fixtures, whose prices and scores are
 * worked out anew for the moment of each call. A request is first narrowed to a sport and an event
 * type, and a bad or closed one is refused by throwing. Then the leagues are filtered and ordered,
 * and each is filled either with its matches and their games or with its outright markets. Paging
 * comes last, so totals count what was found and not what is shown. The emblem table stands apart
 * and depends on league and team names alone.
 */
import { type Call, Refusal, type Routes } from '../handler';
import { disc } from '../site/pictures';
import { sports } from '../site/sports';
import { dateOf, writtenTime } from '../time';
import type { EventType, Fixtures, Match } from './fixtures';
import { chance, type League, type SportName } from './leagues';
import { gamesOf, outrightsOf } from './prices';
import { isInSets, pointsOf, SETS, scoreOf, setsToWin, shareGone, timerOf } from './scores';

const LEAGUES_A_PAGE = 3;
export const PARLAY_BOUNDS = { parlayMin: 2, parlayMax: 8 };

/**
 * Also the order in which the event types are answered. Outright isn't among them, so
 * `eventTypeOf` has to let it through by name.
 */
const EVENT_TYPES: Record<EventType, string> = {
  in_play_now: '滚球',
  today: '今日赛事',
  early: '早盘',
  parlay: '综合过关',
};

/** The tabs of each sport: its group, its title, and the play types that it lists. */
const MENUS: Record<SportName, [group: string, title: string, playTypes?: RegExp][]> = {
  football: [
    ['1x2-handicap-ou-oe', '独赢/让球/大小', /(1x2|Handicap|Ou|Oe)$/],
    ['ft_correct_score', '波胆(全场)', /^ftCorrectScore$/],
    ['1h_correct_score', '波胆(半场)', /^1hCorrectScore$/],
    ['ht_ft', '半场/全场', /^htFt$/],
    ['total_goals', '总入球', /TotalGoals$/],
    ['outright', '冠军'],
  ],
  basketball: [
    ['1x2-handicap-ou-oe', '独赢/让球/大小', /./],
    ['outright', '冠军'],
  ],
  tennis: [
    ['events', '赛事', /^(?!correctScore)/],
    ['correct_score', '波胆', /^correctScore$/],
    ['outright', '冠军'],
  ],
  snooker: [
    ['events', '赛事', /./],
    ['outright', '冠军'],
  ],
};

/** The sport that a request names, by its id or by its name. */
export function sportOf({ body }: Call): SportName {
  const name = body.sportType ?? sports.find(({ id }) => id === Number(body.sportId))?.engName;
  // `hasOwn` refuses inherited names such as "toString", which a plain lookup in the menus would
  // find.
  if (typeof name !== 'string' || !Object.hasOwn(MENUS, name)) throw new Refusal(103030, '没有这个球类');
  return name as SportName;
}

/** The event type that a request names, in either of its spellings, unless it is closed. */
export function eventTypeOf(fixtures: Fixtures, { body }: Call): EventType | 'outright' {
  // A request without an event type becomes the text "undefined" here and is refused by the next
  // check.
  const name = body.eventType === 'inPlayNow' ? 'in_play_now' : String(body.eventType);
  if (name !== 'outright' && !Object.hasOwn(EVENT_TYPES, name)) throw new Refusal(103031, '没有这个盘口');
  if (fixtures.isClosed(name)) throw new Refusal(100009, '该盘口暂未开放', { startTime: '09:00', endTime: '23:00' });
  return name as EventType | 'outright';
}

/** Sets, games and points of tennis and snooker. */
function setsInPlay(match: Match, now: number) {
  const sets = SETS.map((set) => pointsOf(match, set, now));
  // The latest set with a game in it. Just after a set ends 6-4 this stays 6-4 until the next set
  // has its first game.
  const games = sets.findLast((set) => set[0] + set[1] > 0) ?? [0, 0];
  // Points change every ten seconds, and all requests within those ten seconds see the same ones.
  // A chance of 0.6 picks place 2, which is 30.
  const rally = Math.floor(now / 10_000);
  const sides = (['home', 'guest'] as const).flatMap((side, place) => [
    ...SETS.map((set, number) => [`${side}Score${set}`, sets[number]?.[place]]),
    [`${side}PointScore`, [0, 15, 30, 40][Math.floor(chance(match.scheduleId, rally, side) * 4)]],
    [`${side}SetScore`, games[place]],
    [`${side}GameScore`, scoreOf(match, 'ft', now)[place]],
  ]);
  // The serve changes with each game: at 3-2 five games are over, an odd number, so the guest
  // serves.
  return { ...Object.fromEntries(sides), nowServer: (games[0] + games[1]) % 2 === 0 ? 'h' : 'c' };
}

function inPlay(match: Match, now: number) {
  const [homeScore, guestScore] = scoreOf(match, 'ft', now);
  const gone = shareGone(match, now);
  // A side has at most one red card, and only if its chance is below a third. With a chance of 0.2
  // the card shows once 0.6 of the match is gone, and it stays.
  const reds = (side: string) => Number(match.league.sport === 'football' && chance(match.scheduleId, side) * 3 < gone);
  return {
    timer: timerOf(match, now),
    homeScore,
    guestScore,
    homeRed: reds('home'),
    guestRed: reds('guest'),
    ...(match.league.sport === 'basketball' && { quarter: Math.floor(gone * 4) + 1 }),
    ...(isInSets(match) && setsInPlay(match, now)),
  };
}

/** A match as every list writes it, without its games. */
export function writtenMatch(match: Match, now: number) {
  const { scheduleId, homeName, guestName, gameType, league } = match;
  const isNeutral = league.name.endsWith('杯') || league.name.endsWith('大师赛');
  // The length of the match follows from the sets that win it: 2 gives "3盘2胜" and 3 gives "5盘3胜".
  const sets = setsToWin(match);
  return {
    scheduleId,
    homeName,
    guestName,
    gameType,
    beginTime: writtenTime(match.beginsAt),
    inPlayNow: now >= match.beginsAt ? 'yes' : 'no',
    neutral: isInSets(match) ? Number(isNeutral) : isNeutral ? 'yes' : 'no',
    ...(isInSets(match) && { best: `${sets * 2 - 1}${league.sport === 'tennis' ? '盘' : '局'}${sets}胜` }),
    ...(now >= match.beginsAt && inPlay(match, now)),
  };
}

/** A league of a list: with its matches, or with its outright markets. */
interface ListedLeague {
  matchId: number;
  matchName: string;
  schedules?: object[];
  endTime?: string;
  games?: object[];
}

/** "2027-1-5" or "2027-01-05" as a number that rises with the days. */
const dayNumber = (date: unknown) =>
  String(date)
    .split('-')
    .reduce((number, part) => number * 100 + Number(part), 0);

function isInDays({ beginsAt }: Match, { body }: Call): boolean {
  // Both spellings of a day give the same number: 2027, 1 and 5 become 20270105, with or without
  // the zeros.
  const day = dayNumber(dateOf(beginsAt));
  // Both ends count. A start without an end means that one day, and a date that can't be read as
  // numbers finds nothing.
  return !body.date || (dayNumber(body.date) <= day && day <= dayNumber(body.dateEnd || body.date));
}

/** All leagues that a request for a list finds, before they are cut into pages. */
export function leaguesFor(fixtures: Fixtures, call: Call): ListedLeague[] {
  const { body, now } = call;
  const sport = sportOf(call);
  const eventType = eventTypeOf(fixtures, call);
  const bounds = eventType === 'parlay' ? PARLAY_BOUNDS : undefined;
  // League ids parted by commas: "101,103" keeps these two leagues.
  const chosen = body.matches ? String(body.matches).split(',').map(Number) : undefined;
  const isSought = (...teams: string[]) => teams.some((team) => team.includes(String(body.teamName ?? '')));
  const head = (league: League) => ({ matchId: league.id, matchName: league.name });
  // The filter makes a new array, so the reversing and sorting below leave the order of the
  // fixtures' own leagues alone.
  const leagues = fixtures.leagues.filter((league) => league.sport === sport && (chosen?.includes(league.id) ?? true));
  if (body.order === 'match_desc') leagues.reverse();
  if (body.order === 'match_asc') leagues.sort((one, other) => one.letter.localeCompare(other.letter));

  // The outright tab has no pattern, and an unknown group finds no tab. Both leave `playTypes`
  // undefined and lead to the outright markets.
  const [, , playTypes] = MENUS[sport].find(([group]) => group === body.playTypeGroup) ?? [];
  if (!playTypes || eventType === 'outright') {
    return leagues
      .filter((league) => isSought(...league.teams))
      .map((league) => {
        const markets = outrightsOf(fixtures, league);
        const games = markets.map(({ gameId, gameType, odds }) => ({ gameId, gameType, ...bounds, odds }));
        return { ...head(league), endTime: writtenTime(markets[0]?.endsAt ?? now), games };
      });
  }

  // Leaves out the games that have nothing for the chosen tab. The further games of a hot football
  // league hold only handicap and over/under, so under correct score just the first one stays.
  const gamesOfTab = (match: Match) =>
    gamesOf(fixtures, match, now, eventType === 'parlay').flatMap(({ gameId, gameType, isMaster, odds }) => {
      const groups = Object.entries(odds).filter(([playType]) => playTypes.test(playType));
      const game = { gameId, gameType, isMaster: isMaster ? 'yes' : 'no', ...bounds };
      return groups.length > 0 ? [{ ...game, odds: Object.fromEntries(groups) }] : [];
    });
  // Sorted once for all leagues; the filter by league below keeps this order within each of them.
  const matches = fixtures
    .listed(sport, eventType, now)
    .filter((match) => isSought(match.homeName, match.guestName, match.league.name) && isInDays(match, call))
    .sort((one, other) => (one.beginsAt - other.beginsAt) * (body.order === 'time_desc' ? -1 : 1));
  return leagues
    .map((league) => {
      // Leagues are compared as objects, so a match must hold the very object that the fixtures
      // list.
      const schedules = matches
        .filter((match) => match.league === league)
        .map((match) => ({ ...writtenMatch(match, now), ...bounds, games: gamesOfTab(match) }))
        .filter(({ games }) => games.length > 0);
      return { ...head(league), schedules };
    })
    .filter(({ schedules }) => schedules.length > 0);
}

/** The page that a request asks for, or with `pageAll` so many pages from the first. */
export function pageOf<Row>(rows: Row[], { body }: Call) {
  // With three leagues a page, `page` 2 takes rows 3 to 5, while `pageAll` 2 takes rows 0 to 5.
  // Seven rows make three pages either way, and a page past the end is empty.
  const all = Number(body.pageAll ?? 0);
  const page = Number(body.page ?? 1);
  const [first, last] = all > 0 ? [1, all] : [page, page];
  return {
    result: rows.slice((first - 1) * LEAGUES_A_PAGE, last * LEAGUES_A_PAGE),
    totalPage: Math.ceil(rows.length / LEAGUES_A_PAGE),
  };
}

export const listRoutes = (fixtures: Fixtures): Routes => ({
  'api/Events/eventsType': (call) =>
    Object.entries(EVENT_TYPES).map(([typeEngName, typeName]) => ({
      typeEngName,
      typeName,
      eventNum: fixtures.listed(sportOf(call), typeEngName as EventType, call.now).length,
    })),
  'api/Events/playType': (call) => {
    const menu = MENUS[sportOf(call)].map(([engName, name]) => ({ engName, name }));
    // The keys are the event types, with `inPlayNow` in the spelling that `eventTypeOf` turns
    // back.
    return { today: menu, early: menu, inPlayNow: menu, parlay: menu };
  },
  'api/Events/index': (call) => pageOf(leaguesFor(fixtures, call), call),
  'api/Events/leagueMatches': (call) => {
    // Counts the matches of a league, or its markets where the list is of outrights. Nothing is
    // cut into pages here.
    const found = leaguesFor(fixtures, call).map(({ matchId, matchName, schedules, games }) => ({
      id: matchId,
      name: matchName,
      eventNum: (schedules ?? games)?.length,
    }));
    // The listed rows no longer carry `isHot`, so it is looked up again by id.
    const isHot = ({ id }: { id: number }) => fixtures.leagues.some((league) => league.id === id && league.isHot);
    return found.length === 0 ? [] : { hot: found.filter(isHot), others: found.filter((league) => !isHot(league)) };
  },
});

const COLOURS = ['2da05a', '5856d6', 'c77700', '0e86e3', 'c0506a', '0f6397'];
const SIGNS = ['shield', 'crown', 'gem', 'sun', 'leaf', 'moon'] as const;

/** Emblems of the hot leagues and their teams; the others have none. */
export function emblemTable({ leagues }: Fixtures) {
  const table: Record<string, Record<string, string>> = {};
  const emblem = (name: string) => {
    // The second word makes sign and colour independent of each other. As a chance is below 1, the
    // place stays inside the list: 0.99 of six gives 5.
    const pick = <T>(from: readonly T[], what: string) => from[Math.floor(chance(name, what) * from.length)] as T;
    return [name, disc(pick(SIGNS, 'sign'), pick(COLOURS, 'colour'))];
  };
  for (const { sport, name, teams } of leagues.filter(({ isHot }) => isHot)) {
    // Several hot leagues share a sport, so each adds to the entries already there instead of
    // replacing them.
    table[`${sport}League`] = { ...table[`${sport}League`], ...Object.fromEntries([emblem(name)]) };
    table[`${sport}Team`] = { ...table[`${sport}Team`], ...Object.fromEntries(teams.map(emblem)) };
  }
  return table;
}
