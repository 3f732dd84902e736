import { when } from 'mobx';
import { auth } from '@/app/session/auth';
import { vorselFetch } from '@/sports/vorsel/fetchStore';
import { AllLeagueVisit } from '@/sports/vorsel/list/allLeagueVisit';
import { ALL_DAYS } from '@/sports/vorsel/list/dateChoices';
import type { MatchList } from '@/sports/vorsel/list/matchList';
import { singleLeague } from '@/sports/vorsel/match/singleLeagueStore';
import type { BettingInfo, EventType } from '@/sports/vorsel/odds/records';
import { vorselBet } from '@/sports/vorsel/slip/betStore';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Fault } from '../../../sandbox/control';
import type { Sandbox } from '../../../sandbox/sandbox';
import { startServer } from '../../support/server';
import { signIn } from '../../support/signIn';

export const FOOTBALL = { id: 1, engName: 'football', name: '足球' };
export const BASKETBALL = { id: 2, engName: 'basketball', name: '篮球' };

/** The section without its screens, the demo player logged in. The server's clock stands still. */
export function sectionForTests() {
  const section = {
    sandbox: undefined as unknown as Sandbox,
    visit: undefined as unknown as AllLeagueVisit,

    get fixtures() {
      return section.sandbox.features.sports.fixtures;
    },

    /** Answers the list of an event type, once it has loaded. */
    async open<List = MatchList>(eventType = 'today', sport = FOOTBALL) {
      const { visit } = section;
      visit.show(sport);
      await when(() => Boolean(visit.list));
      visit.tabOnPress(visit.matchCount.find(({ typeEngName }) => typeEngName === eventType) as EventType);
      await section.loaded();
      return visit.list as List;
    },

    loaded: () => when(() => !section.visit.list?.pages.isLoading),
    sent: (path: string) => section.sandbox.control.requests({ path }).map(({ body }) => body),
    fault: (path: string, terms: Omit<Fault, 'path'>) => section.sandbox.control.fault({ path, ...terms }),
  };

  beforeAll(async () => {
    section.sandbox = await startServer();
    jest.spyOn(section.sandbox.control, 'now').mockReturnValue(section.fixtures.startedAt);
  });
  beforeEach(async () => {
    section.sandbox.control.reset();
    section.fixtures.reset();
    if (!auth.isLogin) await signIn(section.sandbox);
    section.visit = new AllLeagueVisit();
  });
  afterEach(() => {
    singleLeague.close();
    section.visit.close();
    vorselBet.clearParlayBetting();
    vorselBet.setIsAutoOdds(true);
    vorselFetch.updateParamDate(ALL_DAYS);
    toastHolder.end();
  });
  afterAll(() => section.sandbox.close());
  return section;
}

export const matchesOf = (list: MatchList) => list.parsedResult.flatMap(({ schedules }) => schedules);

/** Taps a price of a list's match. */
export function tap(list: MatchList, place: number, oddsKey = 'iorRh') {
  const entry = matchesOf(list)[place]?.games.find((one) => one.oddsKey === oddsKey) as BettingInfo;
  list.pick(entry.gameId);
  return { ...entry, scheduleId: Number(entry.scheduleId), wireId: entry.gameId.split('-')[0] };
}

export const toast = () => toastHolder.toast?.text;
