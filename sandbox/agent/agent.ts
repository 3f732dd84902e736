/*
 * Sets up the agent side of the platform: marks the demo account as an agent, builds its team and
 * merges the route tables into one feature. The team's past bets come out of addDemoTeam and go
 * into reportRoutes, so the team has to be built first. The statistics routes answer with fixed
 * amounts and take only the members, their number and their balances from the team.
 */
import type { Account } from '../accounts';
import { DEMO_AGENT } from '../demoAccounts';
import type { Feature, World } from '../feature';
import { pageOf, type Routes } from '../handler';
import { poster } from '../site/pictures';
import { addDemoTeam } from './demoTeam';
import { invitationRoutes } from './invitations';
import { reportRoutes } from './reports';
import { agentOf, teamOf } from './team';
import { wageRoutes } from './wages';

const program = {
  title: '代理合作说明',
  image: poster('agents', 'card'),
  content:
    '<h3>什么是代理</h3><p>代理可以为下级开户或生成邀请码，并查看团队的投注与交易。</p>' +
    '<h3>佣金如何计算</h3><p>佣金来自自身返点与下级返点的差值，按下级的有效投注结算。</p>' +
    '<h3>如何申请</h3><p>登录后在代理中心提交申请，工作人员会与您联系。</p>',
};

/** Fixed figures. */
const statisticsRoutes: Routes = {
  'api_talvix/Agent/getAgentStatisticsInfo': (call) => ({
    recharge: 26_500,
    withdraw: 2_700,
    balance: 88_412.6,
    firstRecharge: 6,
    registerUserCount: teamOf(agentOf(call)).length,
    teamProfit: -1_918.7,
    agentRebate: 32.1,
    betStatisticsInfo: {
      digital: { bet: 6_420, bonus: 5_233.2, profit: -1_186.8 },
      sports: { bet: 2_150, bonus: 1_764.1, profit: -385.9 },
      entertainment: { bet: 2_110, bonus: 1_764, profit: -346 },
    },
  }),
  'api_talvix/Agent/getTeamStatisticsList': (call) => {
    // userId is just the place in the team list, so it shifts when somebody joins further up.
    const team = teamOf(agentOf(call)).map(({ userName, balance }, userId) => ({ userId, userName, balance }));
    // count comes after the request's body, so it wins over a count sent there.
    const page = pageOf(team, { ...call.body, count: 20 });
    const other = page.map(({ userId }) => ({ userId, bet: 50, profit: 39.2, betRebate: 0.1 }));
    const figures = { recharge: 500, withdraw: 100, bet: 180, profit: 156.8, agentRebate: 0.9 };
    return {
      digital: { list: page.map((member) => ({ ...member, balance: member.balance / 1000, ...figures })) },
      sports: { list: other.filter(({ userId }) => userId % 2 === 0) },
      entertainment: { list: other },
    };
  },
};

export function startAgent(world: World): Feature {
  // The account has to be in world.accounts by now: the cast hides a missing one, and the next
  // line would throw.
  const agent = world.accounts.get(DEMO_AGENT.userName) as Account;
  // isAgent looks at agentStatus; without the 1, agentOf would refuse this account.
  Object.assign(agent.profile, { nickname: '长风', isAgent: 1, agentStatus: 1 });
  const pastBets = addDemoTeam(world, agent);

  return {
    routes: {
      'api/Agent/getAgreement': () => ({ program }),
      'api_talvix/Agent/getAgentOrWageTotal': () => ({ agentTotal: 1286, agentWage: 360 }),
      ...invitationRoutes(world.accounts, world.invitations),
      ...reportRoutes(world, pastBets),
      ...wageRoutes,
      ...statisticsRoutes,
    },
  };
}
