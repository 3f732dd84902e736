import { when } from 'mobx';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { listRows } from '@/sports/classic/list/listRows';
import { SportVisit } from '@/sports/classic/main/sportVisit';
import { FULL_TIME, outrightEntries } from '@/sports/classic/markets/outcomes';
import type { OutrightGame, SportSlipEntry } from '@/sports/classic/records';
import { sportBet } from '@/sports/classic/slip/sportBetStore';
import { LeagueChoice } from '@/sports/shared/leagueChoice';
import { sports } from '@/sports/shared/sportsStore';
import { loaded, matchesOf, sectionForTests, tap } from './section';
import { toast } from './support';

const LIST = 'api/Events/index';
const section = sectionForTests();

test('pages come one by one and are reloaded in one request; a failed reload keeps them and the slip', async () => {
  const list = await section.open();
  for (let end = 0; end < 4; end += 1) await list.leagues.loadMore();
  const pick = tap(list, matchesOf(list).length - 1, FULL_TIME.over);
  const leagues = list.leagues.rows.map(({ matchId }) => matchId);
  await list.onRefresh();
  section.sandbox.control.fault({ path: LIST, errorcode: 100500 });
  await list.onRefresh();

  const asked = section.sent(LIST).map(({ page, pageAll }) => `${page}/${pageAll}`);
  expect(asked).toEqual(['1/0', '2/0', '3/0', '3/3', '3/3']);
  expect(list.leagues.rows.map(({ matchId }) => matchId)).toEqual(leagues);
  expect(sportBet.betInfo).toEqual([pick]);
});

test('another event type has new lists at once, and a late reply of the old one touches nothing', async () => {
  const today = await section.open();
  const held = section.hold(LIST, { data: { result: [] } });
  const late = today.onRefresh();
  await held.arrived;
  section.visit.chooseEventType({ typeEngName: 'parlay' });
  expect([today.rows, section.visit.routes[0]?.list.rows]).toEqual([[], []]);

  const pick = tap(await section.show(0), 0, FULL_TIME.over);
  held.answer();
  await late;
  expect(sportBet.betInfo).toEqual([pick]);
});

test('a match that closes empties the slip and says so; a closed market tells its hours until it opens', async () => {
  const list = await section.open();
  section.fixtures.suspend(tap(list, 0, FULL_TIME.over).scheduleId);
  await list.onRefresh();
  expect([sportBet.betInfo, toast()]).toEqual([[], '盘口已变化，请重新选择']);

  tap(list, 0, FULL_TIME.over);
  section.fixtures.close('today');
  await list.leagues.loadMore();
  const closed = { loadText: '该盘口暂未开放', period: { startTime: '09:00', endTime: '23:00' } };
  expect([list.rows, list.closed, sportBet.betInfo]).toEqual([[], closed, []]);
  section.fixtures.reset();
  await list.onRefresh();
  expect([list.closed, list.rows.length > 0]).toEqual([undefined, true]);
});

test('only the tab that shows checks the slip; a search that hides a pick drops it without a word', async () => {
  const first = await section.open();
  const outrights = await section.show(5);
  const [entry] = outrightEntries('', outrights.leagues.rows[0]?.games?.[0] as OutrightGame);
  outrights.onTouchOdds(entry as SportSlipEntry);
  await first.onRefresh();
  expect(sportBet.betInfo).toEqual([entry]);

  outrights.search('海港');
  await loaded(outrights);
  expect([sportBet.betInfo, toast(), outrights.leagues.rows.length]).toEqual([[], undefined, 1]);
});

test('a visit begins clean although its menu fails, finds its sport by the id, and takes its coupon with it', async () => {
  tap(await section.open(), 0, FULL_TIME.over);
  sportBet.setBetAmount('77');
  sports.changeMatches('101');
  section.sandbox.control.fault({ path: 'api/Events/playType', errorcode: 100500 });
  const visit = new SportVisit({ id: 7 });
  visit.open();
  expect([sportBet.betInfo, sportBet.betAmount, sports.matchesAcitve, sports.playType]).toEqual([[], '10', '', {}]);
  await when(() => visit.state === 'failed');

  await visit.load();
  expect(visit.routes.map(({ title, template }) => `${title} ${template}`)).toEqual([
    '赛事 TennisMatch',
    '波胆 TennisCorrect',
    '冠军 TennisChampion',
  ]);
  chosenCoupon.setCouponId(2, 18, 200);
  visit.close();
  expect([sports.selectedSportEngName, chosenCoupon.couponId]).toEqual(['tennis', '']);
});

test('a league that pages cut in two is one card, and a match that comes twice one row', () => {
  const page = (...ids: number[]) => ({ matchId: 1, schedules: ids.map((scheduleId) => ({ scheduleId })) });
  const rows = listRows([page(1, 2), { matchId: 2 }, page(2, 3)], (leagueId) => leagueId === '1');
  expect(rows.map(({ key }) => key)).toEqual(['1/head', '1/match 1', '1/match 2', '1/match 3', '1/foot', '2/head']);
});

test('a group of leagues counts as chosen by its members, not by their number', async () => {
  const query = { eventType: 'today', playTypeGroup: '1x2-handicap-ou-oe', sportType: 'football' };
  // As many as there are, but one of them is of another list.
  const choice = new LeagueChoice(query, '101,102,103,104,105,106,999');
  await choice.fetchData();
  expect(choice.matches).toBe('101,102,103,104,105,106,999');

  choice.selectCheckbox('other', true);
  choice.togglerSelectItem(107, false);
  expect([choice.isGroup('hot'), choice.matches]).toEqual([false, '104,105,106']);
  for (const id of [107, 101, 102, 103]) choice.togglerSelectItem(id, true);
  expect([choice.isGroup('all'), choice.matches]).toEqual([true, '']);
});
