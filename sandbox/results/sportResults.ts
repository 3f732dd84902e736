/*
 * Lists results by day and league, and looks up a single one by its id. Matches since the server's
 * start come from the fixtures, while earlier ones and all outright markets are worked out from
 * the day and the names through `chance`. Nothing made up is stored: `getInfo` builds the day
 * again and searches it for the id, so the same day must always produce the same results and ids.
 */
import { Refusal, type Routes } from '../handler';
import { type Fixtures, MATCH_LENGTH, type Match } from '../sports/fixtures';
import { chance, type League, type SportName } from '../sports/leagues';
import { isInSets, pointsOf, type Score, SETS, type Stage, scoreOf } from '../sports/scores';
import { DAY, dateOf, startOfDate, writtenTime } from '../time';

const LEAGUES_A_PAGE = 3;
/** The id of a result before the server's start holds its day above this. */
const DAY_IN_ID = 1e8;

/** The matches that have ended on the server's clock, and made-up ones for the time before its start. */
export function sportResultRoutes(fixtures: Fixtures): Routes {
  // Where a date begins before midnight UTC, its start is a fraction short of a whole day.
  // Rounding up gives the day of the date itself, which `midnightOf` can turn back into that date.
  const dayOf = (date: string) => Math.ceil(startOfDate(date) / DAY);
  const midnightOf = (day: number) => startOfDate(new Date(day * DAY).toISOString().slice(0, 10));

  /** The day of the start is a full one, the day before it has only the hot leagues, the one before that none. */
  function leaguesOn(sport: unknown, day: number): League[] {
    // The pattern repeats every four days: three and four days before the start are full again.
    // Later days have a negative `daysAgo` and no leagues here.
    const daysAgo = dayOf(dateOf(fixtures.startedAt)) - day;
    const plays = (league: League) => daysAgo >= 0 && [true, league.isHot, false, true][daysAgo % 4];
    return fixtures.leagues.filter((league) => league.sport === sport && plays(league));
  }

  /** One round of the fixture list, moved to that day. */
  function earlierMatches(sport: SportName, day: number): Finished[] {
    const midnight = midnightOf(day);
    // The stretch, in milliseconds, in which a match may begin. It leaves room for a match to end
    // within the day and, on the day of the start, before the server started.
    const hours = Math.max(0, Math.min(DAY, fixtures.startedAt - midnight) - MATCH_LENGTH);
    const leagues = leaguesOn(sport, day);
    return fixtures.round(sport, 1 + (Math.abs(day) % 9000)).flatMap((match) => {
      // Kick-offs are rounded down to five minutes.
      const beginsAt = midnight + Math.floor((chance(day, match.homeName) * hours) / 300_000) * 300_000;
      const moved = { ...match, beginsAt, endsAt: beginsAt + MATCH_LENGTH };
      // Day 20,000 and schedule 1234 give 2,000,000,001,234. Dividing by `DAY_IN_ID` recovers the
      // day as long as schedule ids stay below it.
      return leagues.includes(match.league) ? { ...moved, gameId: day * DAY_IN_ID + match.scheduleId } : [];
    });
  }

  function matchesOn(sport: SportName, day: number, now: number): Finished[] {
    // Both bounds lie a match's length after midnight, so a match that runs past midnight stays
    // with the day it began on. Before the start, `earlierMatches` takes over.
    const from = Math.max(fixtures.startedAt, midnightOf(day) + MATCH_LENGTH);
    const played = fixtures.finished(sport, from, Math.min(now, midnightOf(day + 1) + MATCH_LENGTH));
    return [...played.map((match) => ({ ...match, gameId: match.scheduleId })), ...earlierMatches(sport, day)];
  }

  const outrightsOn = (sport: unknown, day: number) =>
    leaguesOn(sport, day).flatMap((league) =>
      ['冠军', '前两名'].map((gameType, place) => {
        // The order depends on the day and the team alone, so both markets rank alike and the
        // winner is also among the first two.
        const ranked = [...league.teams].sort((one, other) => chance(day, one) - chance(day, other));
        // The last digit holds the market, 0 or 1, and the digits before it the league.
        const gameId = day * DAY_IN_ID + league.id * 10 + place;
        return { gameId, league, gameType, endTime: writtenTime(midnightOf(day)), result: ranked.slice(0, place + 1) };
      }),
    );

  return {
    'api/Results/getList': ({ body, now }) => {
      const day = dayOf(String(body.date));
      if (Number.isNaN(day)) throw new Refusal(100001, '参数错误');
      const leagues =
        body.type === 'match'
          ? byLeague(matchesOn(body.sport as SportName, day, now), 'schedule', listed)
          : byLeague(outrightsOn(body.sport, day), 'games', ({ league: _, ...market }) => market);
      // Pages count from 1 and hold leagues, not matches: page 2 takes the fourth to the sixth.
      const result = leagues.slice((Number(body.page) - 1) * LEAGUES_A_PAGE, Number(body.page) * LEAGUES_A_PAGE);
      return result.length > 0 ? { result } : {};
    },
    'api/Results/getInfo': ({ body, now }) => {
      const gameId = Number(body.gameId);
      // 0 for a match from the fixtures, whose id is its plain schedule id.
      const day = Math.floor(gameId / DAY_IN_ID);
      if (body.type === 'match') {
        const played = fixtures.find(gameId);
        const match = day
          ? earlierMatches(body.sport as SportName, day).find((one) => one.gameId === gameId)
          : played && { ...played, gameId };
        // A match from the fixtures shows its result only once it is over. Otherwise the code runs
        // on to the refusal below, as it does for an unknown id.
        if (match && (day || match.endsAt <= now)) return { ...namesOf(match), result: scoresOf(match) };
      } else {
        const market = outrightsOn(body.sport, day).find((one) => one.gameId === gameId);
        if (market) {
          const { league, gameType, endTime, result } = market;
          const resultWhole = league.teams.map((team) => ({ team, win: result.includes(team) }));
          return { matchName: league.name, gameType, endTime, resultWhole };
        }
      }
      throw new Refusal(103030, '没有该赛事的赛果');
    },
  };
}

type Finished = Match & { gameId: number };

/**
 * Leagues appear in the order of their first entry and are compared as objects, so entries must
 * share the same league object.
 */
const byLeague = <One extends { league: League }>(all: One[], member: string, row: (one: One) => object) =>
  [...new Set(all.map(({ league }) => league))].map((league) => ({
    matchName: league.name,
    [member]: all.filter((one) => one.league === league).map(row),
  }));

const namesOf = ({ homeName, guestName, beginsAt }: Match) => ({
  homeName,
  guestName,
  beginTime: writtenTime(beginsAt),
});

function listed(match: Finished) {
  // The list keeps the final, first-half, overtime and handicap scores; quarters, sets and the
  // rest are left to `getInfo`.
  const scores = Object.entries(scoresOf(match)).filter(([name]) => /Score(1h|Ot|Handicap)?$/.test(name));
  return { gameId: match.gameId, gameType: match.gameType, ...namesOf(match), ...Object.fromEntries(scores) };
}

/** A nil comes as a number, every other score as text. Some matches that nobody could bet on were broken off. */
function scoresOf(match: Finished) {
  // A luck of 1 keeps matches from the fixtures clear of both cases below.
  const luck = match.gameId > DAY_IN_ID ? chance(match.gameId, 'word') : 1;
  const quarters: Stage[] = match.league.sport === 'basketball' ? ['1q', '2q', '3q', '4q', '2h'] : [];
  const stages: Stage[] = isInSets(match) ? [...SETS] : [...quarters, '1h'];
  const scores: Record<string, Score | [string, string]> = { '': scoreOf(match) };
  for (const stage of stages) {
    const score = pointsOf(match, stage);
    // A set at 0:0 was not played and is left out, whereas a scoreless quarter or half is kept.
    if (!isInSets(match) || score[0] + score[1] > 0) scores[stage] = score;
  }
  if (isInSets(match)) scores.Handicap = scores.Ou = pointsOf(match, 'ft');
  else scores.Ot = [0, 0];
  if (luck < 0.08) scores[''] = ['腰斩', '腰斩'];
  // Up to 0.04 only the final score is broken off, between 0.04 and 0.08 the first half is
  // cancelled too, and from there to 0.12 only the first half is.
  if (luck > 0.04 && luck < 0.12 && scores['1h']) scores['1h'] = ['取消', '取消'];

  return Object.fromEntries(
    Object.entries(scores).flatMap(([stage, [home, guest]]) => [
      [`homeScore${stage}`, home && String(home)],
      [`guestScore${stage}`, guest && String(guest)],
    ]),
  );
}
