import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { auth } from '@/app/session/auth';
import type { MatchList } from '@/sports/classic/list/matchList';
import { ListContext } from '@/sports/classic/markets/grid';
import { SPORT_TEMPLATES } from '@/sports/classic/markets/templates';
import type { SportLeague, SportSchedule, SportSlipEntry } from '@/sports/classic/records';
import { toBet } from '@/sports/classic/slip/placeBet';
import { sportBet } from '@/sports/classic/slip/sportBetStore';
import type { Account } from '../../sandbox/accounts';
import type { SportsBet } from '../../sandbox/sports/book';
import { sharedOrder } from '../../sandbox/sports/sharedOrder';
import { matchesOf, sectionForTests } from './section';

const section = sectionForTests();
beforeAll(() => jest.spyOn(auth, 'refreshBalance').mockImplementation());

/** The first match or outright of a league, as its tab draws it. */
function Drawn({ list, league }: { list: MatchList; league: SportLeague | undefined }) {
  const { MatchRow, OutrightRow } = SPORT_TEMPLATES[section.visit.routes[list.place.index]?.template ?? ''] ?? {};
  const [schedule, game] = [league?.schedules?.[0], league?.games?.[0]];
  return (
    <ListContext value={list}>
      {MatchRow && schedule ? <MatchRow schedule={schedule} /> : null}
      {OutrightRow && game ? <OutrightRow game={game} /> : null}
    </ListContext>
  );
}

const cells = () => screen.queryAllByRole('button', { name: / @/ });
const labels = () => cells().map((cell) => cell.props.accessibilityLabel as string);

/** The platform knows a pick by its keys and words it by itself: both must mean what the cell says. */
async function betOnEveryCell({ place }: MatchList) {
  for (const cell of cells()) {
    fireEvent.press(cell);
    const leg = sportBet.betInfo[0] as SportSlipEntry;
    await act(() => toBet({ slip: sportBet, sportId: place.sport.id, eventType: place.eventType }));
    const account = section.sandbox.accounts.get('talvix01') as Account;
    const [booked] = sharedOrder(section.sandbox.sportsBook.of(account)[0] as SportsBet).betInfo;
    expect(booked).toMatchObject({ oddsKey: leg.oddsKey, odds: leg.odds, selectedName: leg.selectedName });
  }
  return cells().length;
}

test.each([
  ['football', 1, [9, 26, 17, 9, 8, 5]],
  ['basketball', 2, [10, 5]],
  ['tennis', 7, [10, 4, 3]],
  ['snooker', 4, [6, 3]],
])(
  'every price of %s can be bet on, before the match and in it',
  async (engName, id, counts) => {
    for (const eventType of ['today', 'in_play_now']) {
      await section.open(eventType, { id, engName });
      const found = [];
      for (const index of counts.keys()) {
        const list = await section.show(index);
        const { unmount } = render(<Drawn list={list} league={list.leagues.rows[0]} />);
        found.push(await betOnEveryCell(list));
        unmount();
      }
      // What a score has made impossible has no price.
      if (eventType === 'today') expect(found).toEqual(counts);
      else expect(found).not.toContain(0);
    }
  },
  120_000,
);

test('the half that is switched on stays with its match, and has keys and lines of its own', async () => {
  const list = await section.open();
  const [first, second] = matchesOf(list) as [SportSchedule, SportSchedule];
  const { rerender } = render(<Drawn list={list} league={{ schedules: [first] }} />);
  fireEvent.press(screen.getByRole('switch'));
  fireEvent.press(screen.getByText('其余盘口'));
  expect(await betOnEveryCell(list)).toBe(7 + 2 * 4);

  // A recycled row, and a refresh that has moved the match.
  rerender(<Drawn list={list} league={{ schedules: [second] }} />);
  expect(cells()).toHaveLength(9);
  rerender(<Drawn list={list} league={{ schedules: [{ ...first }] }} />);
  expect(cells()).toHaveLength(15);
});

test('the chosen game is kept by its id, the first shows when it has gone, and only real prices take a tap', async () => {
  const list = await section.open('today', { id: 2, engName: 'basketball' });
  const game = (gameId: number, iorMh: string | number, iorMc: string | number) => ({
    gameId,
    gameType: `第${gameId}节`,
    odds: { '1x2': { iorMh, iorMc } },
  });
  const [one, two, three] = [game(1, '0.00', 1.1), game(2, '2.20', 'x'), game(3, '', -3)];
  const drawn = (...games: (typeof one)[]) => (
    <Drawn list={list} league={{ schedules: [{ scheduleId: 9, homeName: '甲', guestName: '乙', games }] }} />
  );
  const { rerender } = render(drawn(one, two, three));
  fireEvent.press(screen.getByText('第2节'));
  rerender(drawn(two, three));
  expect(labels()).toEqual(['独赢 甲 @2.20']);
  rerender(drawn(one, three));
  expect(labels()).toEqual(['独赢 乙 @1.1']);
  expect(screen.getByRole('button', { name: '第1节', selected: true })).toBeTruthy();
  fireEvent.press(screen.getByText('第3节'));
  expect(labels()).toEqual([]);
});
