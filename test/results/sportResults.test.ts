/*
 * Checks how sport results are listed, paged, opened and searched. One sandbox server serves the
 * whole file, and the shared stores result and sportDetail keep what they loaded last, so each
 * test that reads them loads its own list first. After a test the server's faults and holds are
 * reset and the client forgets the clock it has learned, so that a shifted time does not reach the
 * next test.
 */
import { serverDate } from '@/app/lib/serverTime';
import { forgetClock, serverDaysAgo } from '@/app/net/clock';
import { result } from '@/results/resultStore';
import type { Scores } from '@/results/sports/records';
import { detailCell, scoreCell, scoreColumns, statusLine } from '@/results/sports/scores';
import { searchResults } from '@/results/sports/search';
import { sportDetail } from '@/results/sports/sportDetailStore';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';

const LIST = 'api/Results/getList';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
afterEach(() => {
  sandbox.control.reset();
  forgetClock();
});
afterAll(() => sandbox.close());

/**
 * Groups without a schedule, such as those of outright markets, count as empty.
 */
const matches = () => result.sportMatchList.flatMap(({ schedule = [] }) => schedule);

// The expected text is the cells of the sport's columns and then the status line, joined by
// spaces, so a text that ends in a space has an empty status line. Type matters in overtime: a
// number 0 reads '/', while the text '0' reads 0. A word in place of a score, such as '腰斩', moves
// from its cell to the status line.
test.each<[string, Scores, string]>([
  ['football', { homeScore: 0, homeScore1h: 0 }, '0 0 '],
  ['football', { homeScore: '3', homeScore1h: null, homeScoreOt: '1' }, '3 / '],
  ['basketball', { homeScore: '98', homeScore1h: '50', homeScoreOt: 0 }, '98 / '],
  ['basketball', { homeScore: '98', homeScore1h: '50', homeScoreOt: '0' }, '98 0 '],
  ['tennis', { homeScore: 2, homeScoreHandicap: '', homeScoreOt: '4' }, '2 / '],
  ['football', { homeScore: '腰斩', homeScore1h: '取消' }, '/ / 腰斩'],
  ['snooker', { homeScore: '腰斩' }, '/ / 腰斩'],
  ['football', { homeScore: '腰斩', homeScore1h: '1' }, '/ 1 全场:腰斩'],
  ['football', { homeScore: '2', homeScore1h: '取消' }, '2 / 上半场: 取消'],
])('a row of %s with %j reads "%s"', (sport, scores, expected) => {
  const cells = scoreColumns(sport).map(({ period }) => scoreCell(scores, 'home', period));
  expect([...cells, statusLine(scores)].join(' ')).toBe(expected);
});

test.each(['football', 'basketball', 'tennis', 'snooker'])('rows and details of %s agree', async (sport) => {
  await result.getMatchList(sport, 'match', serverDaysAgo(3));
  expect(matches().length).toBeGreaterThan(3);
  for (const match of matches()) {
    await sportDetail.getMatchDetail({ sport, type: 'match', gameId: match.gameId });
    const detail = sportDetail.dataDetail;
    expect([detail?.homeName, detail?.beginTime]).toEqual([match.homeName, match.beginTime]);
    for (const { period } of scoreColumns(sport)) {
      const inDetail = detailCell(detail?.result, 'guest', period);
      // The detail may show words where the row has no room for them: a detail cell that is not
      // purely digits has to match '/' in the row.
      expect(scoreCell(match, 'guest', period)).toBe(/^\d+$/.test(inDetail) ? inDetail : '/');
    }
  }
});

test('a match that was running stands among the results once it has ended', async () => {
  const { fixtures } = sandbox.features.sports;
  const [running] = fixtures.listed('tennis', 'in_play_now', fixtures.startedAt);
  // The list is asked for the server's date on which the match began, which need not be the date
  // of today.
  const day = serverDate(running?.beginsAt ?? 0);
  const isListed = async () => {
    await result.getMatchList('tennis', 'match', day);
    return matches().some(({ gameId }) => gameId === running?.scheduleId);
  };
  expect(await isListed()).toBe(false);
  sandbox.control.clock({ ahead: 600_000 });
  // The client has to drop the clock it learned before the server's was moved ahead, or it would
  // go on with the old time.
  forgetClock();
  expect(await isListed()).toBe(true);
});

test('pages follow one another without end; a slow reply of another day changes nothing', async () => {
  const held = sandbox.control.hold({ path: LIST });
  const slow = result.getMatchList('football', 'match', serverDaysAgo(1));
  // The hold must have caught the request for yesterday before the next list is asked, otherwise
  // it might catch the wrong one.
  await held.arrived;
  await result.getMatchList('football', 'match', serverDaysAgo(3));
  held.answer();
  await slow;
  for (let page = 2; page <= 5; page += 1) await result.loadMoreMatchList();
  // Page 1 appears twice, once for the held list and once for the list that replaced it; the four
  // further loads then ask for pages 2 to 5.
  expect(sandbox.control.requests({ path: LIST }).map(({ body }) => body.page)).toEqual([1, 1, 2, 3, 4, 5]);
  expect(result.sportMatchList).toHaveLength(7);
  // A single date shows that the late reply has added no match of its own day.
  expect(new Set(matches().map(({ beginTime }) => beginTime?.slice(0, 10)))).toEqual(new Set([serverDaysAgo(3)]));
});

test('no other match stands in the detail while one loads or after it has failed', async () => {
  await result.getMatchList('football', 'match', serverDaysAgo(3));
  const open = (place: number) =>
    sportDetail.getMatchDetail({ sport: 'football', type: 'match', gameId: matches()[place]?.gameId ?? 0 });
  await open(0);
  sandbox.control.fault({ path: 'api/Results/getInfo', errorcode: 100009 });
  const second = open(1);
  // This is checked before the request is awaited: the first match has to be cleared at once, not
  // when the reply comes.
  expect(sportDetail.dataDetail).toBeUndefined();
  await second;
  expect([sportDetail.loading, sportDetail.dataDetail]).toEqual([false, undefined]);
});

test('a match is found by a part of a name, a market by a whole line of its result', () => {
  const groups = [
    { schedule: [{ gameId: 1, homeName: '海港', guestName: '海港二队' }, { gameId: 2 }] },
    {
      games: [{ gameId: 3, gameType: '冠军', endTime: '2030-01-02 03:04:05', result: ['极光', '海港'] }, { gameId: 4 }],
    },
  ];
  // The search text is trimmed. Match 1 fits by both of its names yet is found once, and match 2,
  // which has no names, must not break the search.
  expect(searchResults(groups, 'match', ' 海 ').map(({ gameId }) => gameId)).toEqual([1]);
  expect(searchResults(groups, 'outright', '海')).toEqual([]);
  // An outright market needs a whole line, so '海' finds nothing above, while '海港 ' without its
  // space does. The lines returned are the market's type and the line that fits.
  expect(searchResults(groups, 'outright', '海港 ')).toEqual([
    { gameId: 3, time: '2030-01-02 03:04:05', lines: ['冠军', '海港'] },
  ]);
});
