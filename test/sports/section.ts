import { when } from 'mobx';
import type { Sport } from '@/app/lib/records';
import { forgetClock } from '@/app/net/clock';
import { auth } from '@/app/session/auth';
import type { MatchList } from '@/sports/classic/list/matchList';
import { SportVisit } from '@/sports/classic/main/sportVisit';
import { entryOf, type MarketOutcome } from '@/sports/classic/markets/outcomes';
import type { ScheduleGame, SportSchedule, SportSlipEntry } from '@/sports/classic/records';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

export const FOOTBALL = { id: 1, engName: 'football', name: '足球' };

/** The classic section without its screens, the demo player logged in. The server's clock stands still in each test. */
export function sectionForTests() {
  const section = {
    sandbox: undefined as unknown as Sandbox,
    visit: undefined as unknown as SportVisit,

    get fixtures() {
      return section.sandbox.features.sports.fixtures;
    },

    /** Opens a sport, and answers the list of its first tab. */
    async open(eventType = 'today', sport: Sport = FOOTBALL) {
      leave();
      section.visit = new SportVisit(sport);
      section.visit.open();
      await when(() => section.visit.state !== 'loading');
      section.visit.chooseEventType({ typeEngName: eventType });
      return section.show(0);
    },

    /** What the first sight of a tab does. */
    async show(index: number) {
      const list = section.visit.routes[index]?.list as MatchList;
      section.visit.goToTab(index);
      list.open();
      await loaded(list);
      return list;
    },

    sent: (path: string) => section.sandbox.control.requests({ path }).map(({ body }) => body),
  };

  function leave() {
    for (const { list } of section.visit?.routes ?? []) list.close();
    section.visit?.close();
  }

  beforeAll(async () => {
    section.sandbox = await startServer({ switches: { sportSwitch: 0 } });
    jest.spyOn(section.sandbox.control, 'now').mockReturnValue(section.fixtures.startedAt);
  });
  beforeEach(async () => {
    section.sandbox.control.reset();
    section.fixtures.reset();
    forgetClock();
    if (!auth.isLogin) await signIn(section.sandbox);
    toastHolder.end();
  });
  afterEach(leave);
  afterAll(() => {
    return section.sandbox.close();
  });
  return section;
}

export const loaded = (list: MatchList) => when(() => list.leagues.state !== 'loading');

export const matchesOf = (list: MatchList) => list.leagues.rows.flatMap(({ schedules = [] }) => schedules);

/** Taps a price of the main game of a list's match. */
export function tap(list: MatchList, place: number, outcome: MarketOutcome) {
  const schedule = matchesOf(list)[place] as SportSchedule;
  const entry = entryOf(outcome, { schedule, game: schedule.games?.[0] as ScheduleGame }) as SportSlipEntry;
  list.onTouchOdds(entry);
  return { ...entry, scheduleId: Number(entry.scheduleId) };
}

export const toast = () => toastHolder.toast?.text;
