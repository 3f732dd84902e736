import { waitFor } from '@testing-library/react-native';
import { DAY_MS } from '@/app/lib/serverTime';
import { LeagueChoice } from '@/sports/shared/leagueChoice';
import { vorselFetch } from '@/sports/vorsel/fetchStore';
import { type DateChoice, dateChoices } from '@/sports/vorsel/list/dateChoices';
import type { OutrightList } from '@/sports/vorsel/list/outrightList';
import { singleLeague } from '@/sports/vorsel/match/singleLeagueStore';
import type { MatchQuery } from '@/sports/vorsel/odds/records';
import { vorselBet } from '@/sports/vorsel/slip/betStore';
import { stopClockAt } from '../../support/clock';
import { BASKETBALL, FOOTBALL } from '../support';
import { matchesOf, sectionForTests, tap } from './section';

const LIST = 'api/Events/index';
const MATCH = 'api/Events/getMatchData';
const HOURS = { startTime: '09:00', endTime: '23:00' };
const section = sectionForTests();

const leagueIds = () => section.visit.list?.parsedResult.map(({ matchId }) => matchId);
const lastAsked = () => section.sent(LIST).at(-1);

test('a renewal is silent, keeps pages, folds and slip, and survives a failure', async () => {
  const list = await section.open('inPlayNow');
  await list.pages.loadMore();
  list.folds.setOpen(102, false);
  tap(list, 0);
  const rows = list.list.map(({ key }) => key);

  const renewing = Promise.all([section.visit.renew(), section.visit.renew()]);
  expect(list.pages.isLoading).toBe(false);
  await renewing;
  expect(section.sent(LIST).filter(({ pageAll }) => pageAll)).toMatchObject([{ pageAll: 2 }]);
  section.fault(LIST, { errorcode: 5 });
  await section.visit.renew();
  expect([list.list.map(({ key }) => key), leagueIds()?.length, vorselBet.bettingInfoArray.length]).toEqual([
    rows,
    6,
    1,
  ]);
});

test('another sport empties list, slip and league choice at once, and the late reply of the one before is dropped', async () => {
  const list = await section.open();
  vorselFetch.changeMatches('101');
  await section.visit.renew();
  expect(leagueIds()).toEqual([101]);
  tap(list, 0);
  const held = section.hold(LIST);
  const late = section.visit.renew();
  await held.arrived;
  expect(lastAsked()).toMatchObject({ pageAll: 1 });

  section.visit.chooseSport('basketball');
  expect([list.list, vorselBet.bettingInfoArray]).toEqual([[], []]);
  held.answer();
  await Promise.all([late, section.loaded()]);
  expect([leagueIds(), lastAsked()?.matches]).toEqual([[201, 202], '']);

  // An old order brings its sport to the open screen.
  section.visit.show(FOOTBALL);
  await section.loaded();
  expect(lastAsked()).toMatchObject({ sportType: 'football', eventType: 'today' });
});

test('a closed period empties the list and shows its hours until a load succeeds', async () => {
  const list = await section.open();
  section.fixtures.close('today');
  await section.visit.renew();
  expect([list.list, list.pages.failure]).toEqual([[], { closed: { loadText: '该盘口暂未开放', period: HOURS } }]);
  section.fixtures.reset();
  await section.visit.renew();
  expect([leagueIds()?.length, list.pages.failure]).toEqual([3, undefined]);
});

test('a chosen day narrows the list, and rests under the event types that have no days', async () => {
  const list = await section.open('early');
  const day = dateChoices()[3] as DateChoice;
  section.visit.chooseDate(day);
  await section.loaded();
  const days = matchesOf(list).map(({ schedule }) => schedule.beginTime?.slice(0, 10).replaceAll('-0', '-'));
  expect(new Set(days)).toEqual(new Set([day.date]));
  await section.open('today');
  expect(lastAsked()).toMatchObject({ date: '', dateEnd: '' });
  await section.open('parlay');
  expect(lastAsked()).toMatchObject({ date: day.date, dateEnd: day.date });
});

test('the next morning a day that was chosen for the matches to come no longer empties the list', async () => {
  const list = await section.open('early');
  const [, tomorrow] = dateChoices() as [DateChoice, DateChoice];
  section.visit.chooseDate(tomorrow);
  await section.loaded();
  expect(lastAsked()).toMatchObject({ date: tomorrow.date });
  const clock = stopClockAt(Date.now() + DAY_MS);
  await section.visit.renew();
  clock.mockRestore();
  expect([vorselFetch.updatedDate.name, lastAsked()?.date, list.isOutdated]).toEqual(['全部', '', false]);
});

test('missing tabs are asked for again; an event type without the sport chooses its first', async () => {
  section.fault('api/Events/playType', { errorcode: 5, times: 9 });
  section.fault('api/Events/getMatchCount', { errorcode: 5 });
  section.visit.show(BASKETBALL);
  await waitFor(() => expect(section.visit.tabsState).toBe('failed'));
  section.fault('api/Events/getMatchCount', { data: { early: { all: 9, tennis: 4, football: 5 } } });
  await section.visit.renew();
  await section.loaded();
  expect(vorselFetch.updatedEventType?.data).toEqual([{ engName: 'football', name: '足球', eventNum: 5 }]);
  expect(leagueIds()).toEqual([101, 102, 103]);
});

test('outrights come from page 0 on, by letter, and renew from their first page', async () => {
  const list = await section.open<OutrightList>('outright');
  for (let end = 0; end < 4; end += 1) await list.pages.loadMore();
  expect([list.letters.join(''), leagueIds()?.length]).toEqual(['BCGHQS', 7]);
  await section.visit.renew();
  const asked = section.sent(LIST).filter(({ eventType }) => eventType === 'outright');
  expect([asked.map(({ page }) => page), list.letters.join('')]).toEqual([[0, 1, 2, 0], 'BCG']);
});

test('groups of leagues add up, and leagues that are no longer listed don’t make "全部"', async () => {
  const query = { eventType: 'today', playTypeGroup: '1x2-handicap-ou-oe', sportType: 'football' };
  const choice = new LeagueChoice(query, '101,1,2,3,4,5,6', true);
  await choice.fetchData();
  expect(choice.matches).not.toBe('');
  choice.selectCheckbox('hot', true);
  expect(choice.matches).toBe('101,102,103');
  choice.selectCheckbox('other', true);
  expect([choice.matches, choice.isGroup('hot')]).toEqual(['', true]);
  choice.selectCheckbox('hot', false);
  expect(choice.matches).toBe('104,105,106,107');
});

describe('one match', () => {
  const cards = () => singleLeague.selectedOddList.map(({ oddsType, stage }) => `${oddsType} ${stage}`);
  const queries = async () =>
    matchesOf(await section.open()).map(({ schedule }) => vorselFetch.matchQuery(schedule.scheduleId));

  test('markets are grouped by odds type and stage; what the next match lacks gives way to the first', async () => {
    const all = await queries();
    await singleLeague.open(all[0] as MatchQuery);
    expect(singleLeague.filterTopData).toEqual(['handicap-1x2-ou', 'correctScore', 'totalGoals', 'htFt']);
    expect(cards().slice(0, 4)).toEqual(['handicap ft', 'handicap 1h', 'ou ft', 'ou 1h']);
    singleLeague.setOddTypeKey('correctScore');
    singleLeague.setStageKey('1h');
    await singleLeague.renew();
    expect(cards()).toEqual(['correctScore 1h']);

    const corners = all.find(({ scheduleId }) => section.fixtures.find(scheduleId)?.gameType);
    await singleLeague.open(corners as MatchQuery);
    expect(cards()).toEqual(['handicap 1h', 'ou 1h']);
  });

  test('the chosen stage stays when it ends, and gives way only in another match', async () => {
    const matches = matchesOf(await section.open('inPlayNow'));
    const [first, second] = matches.map(({ schedule }) => vorselFetch.matchQuery(schedule.scheduleId));
    await singleLeague.open(first as MatchQuery);
    singleLeague.setStageKey('1h');
    expect(cards()).toEqual(['handicap 1h', 'ou 1h', '1x2 1h']);

    const clock = jest.spyOn(section.sandbox.control, 'now');
    clock.mockReturnValue(section.fixtures.startedAt + 5 * 60_000);
    await singleLeague.renew();
    const afterHalf = [cards(), singleLeague.selectedStageKey, singleLeague.filterBottomData];
    await singleLeague.open(second as MatchQuery);
    clock.mockReturnValue(section.fixtures.startedAt);
    expect(afterHalf).toEqual([[], '1h', ['all', 'ft', '1h']]);
    expect(singleLeague.selectedStageKey).toBe('all');
  });

  test('another match takes the place of the one before at once, and of its load; closed ones offer nothing', async () => {
    const [first, second] = (await queries()) as [MatchQuery, MatchQuery];
    await singleLeague.open(first);
    const held = section.hold(MATCH);
    const late = singleLeague.renew();
    await held.arrived;
    const next = singleLeague.open(second);
    expect([singleLeague.isLoading, cards()]).toEqual([true, []]);
    held.answer();
    await Promise.all([late, next]);
    expect(singleLeague.matchData?.scheduleId).toBe(second.scheduleId);

    section.fixtures.close('today');
    await singleLeague.renew();
    expect([cards(), singleLeague.failure?.closed?.period]).toEqual([[], HOURS]);
    section.fixtures.reset();
    section.fault(MATCH, { data: null });
    await singleLeague.open(first);
    expect([singleLeague.isLoading, singleLeague.failure]).toEqual([false, {}]);
  });
});
