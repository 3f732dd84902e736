import { when } from 'mobx';
import type { Sport } from '@/app/lib/records';
import type { MatchList } from '@/sports/classic/list/matchList';
import { SportVisit } from '@/sports/classic/main/sportVisit';
import { entryOf, type MarketOutcome } from '@/sports/classic/markets/outcomes';
import type { ScheduleGame, SportSchedule, SportSlipEntry } from '@/sports/classic/records';
import { bookmakerForTests, FOOTBALL } from './support';

/** The classic section without its screens. */
export function sectionForTests() {
  const section = Object.assign(bookmakerForTests({ switches: { sportSwitch: 0 } }), {
    visit: undefined as unknown as SportVisit,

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
  });

  function leave() {
    for (const { list } of section.visit?.routes ?? []) list.close();
    section.visit?.close();
  }

  afterEach(leave);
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
