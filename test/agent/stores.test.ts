import { TeamBets } from '@/agent/bets/teamBets';
import { daysOf } from '@/agent/shared/periods';
import { agentStores } from '@/agent/stores';
import { MemberReport } from '@/agent/team/memberReport';
import { DAY_MS } from '@/app/lib/serverTime';
import type { RequestKey } from '@/app/net/requestKeys';
import { auth } from '@/app/session/auth';
import { buildSettings } from '@/platform/buildSettings';
import { DEMO_AGENT } from '../../sandbox/demoAccounts';
import type { Sandbox } from '../../sandbox/sandbox';
import { stopClockAt } from '../support/clock';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';
import { requestsOf } from './requests';

const { agentCenter, AgentSalaryDetails, codeMgr, shareFriend } = agentStores;

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
beforeEach(async () => {
  await signIn(sandbox, DEMO_AGENT);
  sandbox.control.reset();
});
afterAll(() => sandbox.close());

const { bodies, fault, hold } = requestsOf(() => sandbox);

/** The answer to `first` arrives after that to `second`. */
async function overtaken(key: RequestKey, first: () => Promise<unknown>, second: () => Promise<unknown>) {
  const held = hold(key);
  const slow = first();
  await held.arrived;
  await second();
  held.answer();
  await slow;
}

test('the overview and the wage show nothing but the figures of what was chosen last', async () => {
  await agentCenter.getTeamProfile();
  const yesterday = agentCenter.situation.bet;
  await overtaken('GETTEAMPROFILE', () => agentCenter.getTeamProfile(daysOf(2)), agentCenter.getTeamProfile);
  expect(agentCenter.situation.bet).toBe(yesterday);
  fault('GETTEAMPROFILE', { errorcode: 1 });
  await agentCenter.getTeamProfile(daysOf(1));
  agentCenter.showCategoryDetails('bet');
  expect([agentCenter.situation, agentCenter.detailModalVisible]).toEqual([{}, false]);

  const choose = (type: number) => () => AgentSalaryDetails.setSelectType({ type, typeName: '' });
  await overtaken('GETCURWAGEDETAIL', AgentSalaryDetails.getCurWageDetail, choose(2));
  expect(AgentSalaryDetails.curWageDetail?.betAmount).toBe(23_150);
  fault('GETCURWAGEDETAIL', { errorcode: 1 });
  await choose(3)();
  expect([AgentSalaryDetails.curWageDetail, AgentSalaryDetails.hasFailed]).toEqual([undefined, true]);
});

test('the report for no dates is asked for once, and again after one with dates, also a late one', async () => {
  await Promise.all([agentCenter.getAgentReport(), agentCenter.needUndatedReport(), agentCenter.needReport()]);
  await agentCenter.needUndatedReport();
  expect(bodies('AGENTREPORT')).toEqual([{}]);
  const { betAmount } = agentCenter.report;
  await overtaken('AGENTREPORT', () => agentCenter.getAgentReport(daysOf(2)), agentCenter.needUndatedReport);
  expect([agentCenter.report.betAmount, agentCenter.hasYesterday()]).toEqual([betAmount, true]);

  // On the next day its yesterday is another one.
  const clock = stopClockAt(Date.now() + DAY_MS);
  sandbox.control.reset();
  await agentCenter.needUndatedReport();
  await agentCenter.needUndatedReport();
  clock.mockRestore();
  expect(bodies('AGENTREPORT')).toEqual([{}]);
});

test('members, chain and totals belong to the member who was asked for last', async () => {
  const report = new MemberReport();
  const team = (userName: string) => () => report.open({ userName, ...daysOf(0) });
  await overtaken('GETSUBREPORT', team('member02'), team('member01_1'));
  expect(report.chain).toEqual(['leader01', 'member01', 'member01_1']);
  expect(report.members.rows.map((row) => row.userName)).toEqual(['member01_1_1', 'member01_1_2']);
  await team('talvix01')();
  expect([report.members.rows, report.message]).toEqual([[], '该用户不在您的团队中']);

  const bets = new TeamBets();
  const sports = (userName: string) => () => bets.open('sports', { userName, ...daysOf(2) });
  await overtaken('GETAGENTSPORTSORDERS', sports(''), sports('member03'));
  const staked = bets.sports.rows.filter((row) => row.status !== 'cancel').map((row) => Number(row.betAmount));
  expect(bets.totals.totalBetAmount).toBe(staked.reduce((sum, amount) => sum + amount));
  await bets.sports.loadMore();
  expect(bets.sports.isComplete).toBe(true);
  const asked = { userName: 'member03', count: 20, ...daysOf(2) };
  expect(bodies('GETAGENTSPORTSORDERS').slice(1)).toEqual([
    { ...asked, page: 1 },
    { ...asked, page: 2, type: 'sports' },
  ]);
});

test('the message of failed transactions goes with the next query', async () => {
  await agentCenter.getRecordList({ userName: 'nobody' });
  expect(agentCenter.message).toBe('该用户不在您的团队中');
  await agentCenter.getRecordList({ userName: '', type: 1 });
  await agentCenter.loadMore();
  expect(agentCenter.message).toBe('');
  expect(agentCenter.recordList.rows.flatMap((month) => month.records)).toHaveLength(30);
});

test('only the first page of transactions says how many pages there are', async () => {
  await agentCenter.getRecordList({ userName: '' });
  fault('GETACCOUNTRECORDS', { data: { result: [] } });
  await agentCenter.loadMore();
  await agentCenter.loadMore();
  expect(bodies('GETACCOUNTRECORDS').map(({ page }) => page)).toEqual([1, 2, 3]);
});

test('a second edit of a code builds on the first one, though the list could not be loaded in between', async () => {
  const rebate = [1, 2].map((categoryId) => ({ categoryId, userRebate: '7' }));
  await agentCenter.generateInvitationCode({ type: 1, rebate });
  await codeMgr.getInvitationCodeList();
  const { id = '', rebateConfig = [] } = codeMgr.list.rows[0] ?? {};
  fault('GETINVITATIONCODELIST', { errorcode: 1 });
  await codeMgr.editInvitationCode({ id, status: 2, rebate: [{ categoryId: 1, userRebate: '6' }] });
  expect(codeMgr.list.rows[0]).toMatchObject({
    status: 2,
    rebateConfig: rebateConfig.map((one) => (one.categoryId === 1 ? { ...one, rebate: '6' } : one)),
  });
});

test('a new account gets its rebates, logs in with the initial password, and finds nothing of its agent', async () => {
  const form = (userName: string, userRebate: string) => ({
    userName,
    type: 1,
    rebate: [{ categoryId: 1, userRebate }],
  });
  expect((await agentCenter.createSubordinate(form('talvix01', '7'))).ok).toBe(false);
  expect((await agentCenter.createSubordinate(form('fresh', '7.6'))).ok).toBe(false);
  expect((await agentCenter.createSubordinate(form('fresh', '7'))).ok).toBe(true);
  await agentCenter.generateInvitationCode({ type: 1, rebate: [] });
  await Promise.all([
    agentCenter.getAgentReport(),
    agentCenter.getCurWageDetail(),
    agentCenter.getTeamProfile(),
    agentCenter.getRecordList({ userName: '' }),
    codeMgr.getInvitationCodeList(),
    shareFriend.getShareData(),
    AgentSalaryDetails.getWageType().then(AgentSalaryDetails.getCurWageDetail),
  ]);

  await signIn(sandbox, { userName: 'fresh', password: buildSettings.initialPassword });
  expect(auth.loginRes.isResetPwd).toBe(true);
  expect(auth.user.userRebateConfig?.[0]).toMatchObject({ categoryId: 1, rebatePoint: 7 });
  const { report, situation, invitationCode, recordList, wageAmount } = agentCenter;
  expect({ ...report, ...situation, ...invitationCode, ...shareFriend.data, wageAmount }).toEqual({});
  expect([...recordList.rows, ...codeMgr.list.rows, ...AgentSalaryDetails.wageType]).toEqual([]);
  expect(AgentSalaryDetails.curWageDetail).toBeUndefined();
});
