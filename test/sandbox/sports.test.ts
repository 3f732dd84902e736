import { forgetClock } from '@/app/net/clock';
import { post } from '@/app/net/httpClient';
import type { Account } from '../../sandbox/accounts';
import type { Sandbox } from '../../sandbox/sandbox';
import type { SportsLeg } from '../../sandbox/sports/book';
import type { EventType, Match } from '../../sandbox/sports/fixtures';
import { lineKeyOf, resultOf } from '../../sandbox/sports/markets';
import { gamesOf } from '../../sandbox/sports/prices';
import { pointsOf } from '../../sandbox/sports/scores';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

let sandbox: Sandbox;
const fixtures = () => sandbox.features.sports.fixtures;
const account = () => sandbox.accounts.get('talvix01') as Account;
const matches = (eventType: EventType) => fixtures().listed('football', eventType, sandbox.control.now());

function legOf(match: Match, playType: string, oddsKey: string, inParlay = false) {
  const [game] = gamesOf(fixtures(), match, sandbox.control.now(), inParlay);
  const group = game?.odds[playType] ?? {};
  const ratio = group[lineKeyOf(playType, oddsKey) ?? ''];
  return { gameId: game?.gameId, playType, oddsKey, odds: Number(group[oddsKey]), ratio, strong: group.strong };
}

const bet = (legs: object[], more = {}) =>
  post('TOBET', {
    betAmount: '100',
    sportId: 1,
    eventType: 'today',
    autoOdds: 'no',
    betInfo: JSON.stringify(legs),
    ...more,
  });

beforeAll(async () => {
  sandbox = await startServer();
  await signIn(sandbox);
});
afterAll(() => sandbox.close());

test('a bet is held against the price and the line of the moment', async () => {
  const [match, other] = matches('today') as [Match, Match];
  const leg = legOf(match, 'ftHandicap', 'iorRh');
  const moved = { errorcode: 103012, data: { gameId: leg.gameId, odds: leg.odds.toFixed(2), ratio: leg.ratio } };

  await expect(bet([{ ...leg, odds: leg.odds - 0.1 }])).rejects.toMatchObject(moved);
  await expect(bet([{ ...leg, odds: leg.odds + 0.1 }], { autoOdds: 'yes' })).rejects.toMatchObject(moved);
  await expect(bet([{ ...leg, ratio: '9' }], { autoOdds: 'yes' })).rejects.toMatchObject(moved);
  await expect(bet([leg], { eventType: 'in_play_now' })).rejects.toMatchObject({ errorcode: 103009 });
  await expect(bet([leg, legOf(other, 'ft1x2', 'iorMh')])).rejects.toMatchObject({ errorcode: 103028 });
  await expect(bet([leg, leg], { eventType: 'parlay' })).rejects.toMatchObject({ errorcode: 103028 });
  await expect(bet([leg], { betAmount: '' })).rejects.toMatchObject({ errorcode: 103002 });

  await bet([{ ...leg, odds: leg.odds - 0.1 }], { autoOdds: 'yes' });
  expect(sandbox.sportsBook.of(account())).toMatchObject([{ stake: 100_000, legs: [{ odds: leg.odds }] }]);
});

test('lines are decided from the side that gives them, and a level result gives the stake back', () => {
  const [match] = matches('today') as [Match];
  const [home, guest] = pointsOf(match, 'ft');
  const results = (playType: string, keys: string[], line: number | string, strong?: string) =>
    keys.map((oddsKey) => resultOf({ playType, oddsKey, line: String(line), strong } as SportsLeg, match, 'ft'));

  expect(results('ftHandicap', ['iorRh', 'iorRc'], home - guest + 0.5, 'H')).toEqual(['lose', 'win']);
  expect(results('ftHandicap', ['iorRh', 'iorRc'], guest - home + 0.5, 'C')).toEqual(['win', 'lose']);
  expect(results('ftOu', ['iorOuc', 'iorOuh'], home + guest - 0.5)).toEqual(['win', 'lose']);
  expect(results('ftOu', ['iorOuc'], home + guest)).toEqual(['back']);
  expect(results('ftOu', ['iorOuc'], '2/2.5')).toEqual(['back']);
});

test('when the matches have ended, singles and parlays are paid', async () => {
  const [first, second, third] = matches('today') as [Match, Match, Match];
  const winner = (match: Match, inParlay = false) => {
    const [home, guest] = pointsOf(match, 'ft');
    return legOf(match, 'ft1x2', home === guest ? 'iorMn' : home > guest ? 'iorMh' : 'iorMc', inParlay);
  };
  const parlay = [winner(first, true), winner(second, true), legOf(third, 'ftOe', 'iorEoo', true)] as const;
  await bet([winner(first)]);
  await bet([...parlay], { eventType: 'parlay' });
  const paid = [parlay[0].odds * parlay[1].odds, winner(first).odds].map((odds) => Math.round(odds * 10_000) * 10);

  sandbox.control.clock({ ahead: 30 * 60_000 });
  forgetClock();
  await post('GETBALANCE');
  expect(sandbox.sportsBook.of(account()).slice(0, 2)).toMatchObject(
    paid.map((bonus) => ({ status: 'settled', bonus })),
  );
  expect(account().movements.map(({ amount }) => amount)).toEqual(expect.arrayContaining(paid));
});

test('a bet on a part of a match, or on its cards, says so in the records', async () => {
  const now = sandbox.control.now();
  const cards = matches('today').find(({ gameType }) => gameType === '罚牌数') as Match;
  const [game] = fixtures().listed('basketball', 'today', now) as [Match];
  const quarter = gamesOf(fixtures(), game, now, false).find(({ stage }) => stage === '4q');
  await bet([legOf(cards, '1hOu', 'iorHouc')]);
  await bet(
    [{ gameId: quarter?.gameId, playType: '1x2', oddsKey: 'iorMh', odds: Number(quarter?.odds['1x2']?.iorMh) }],
    { sportId: 2 },
  );
  const { result } = (await post<{ result: { detail: { marketName: { ch: string } }[] }[] }>('GETSPORTSORDERS', {
    page: 1,
  })) ?? { result: [] };
  expect(result.slice(0, 2).map(({ detail }) => detail[0]?.marketName.ch)).toEqual([
    '第四节 独赢',
    '罚牌数 上半场大小',
  ]);
});
