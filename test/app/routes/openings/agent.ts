import type { Account } from '../../../../sandbox/accounts';
import { ownRebates } from '../../../../sandbox/agent/team';
import { DEMO_AGENT } from '../../../../sandbox/demoAccounts';
import type { Openings, Phone } from '../phone';

/** From the centre of an agent who earns by rebates (1) or by a wage (0). */
const fromCentre =
  (wageSwitch: 0 | 1, ...presses: (string | RegExp)[]) =>
  async ({ sandbox, signIn, open, press }: Phone) => {
    sandbox.switches.wageSwitch = wageSwitch;
    await signIn(DEMO_AGENT);
    await open('AgentCenter');
    for (const name of presses) await press(name);
  };

const wages = (...presses: string[]) => fromCentre(0, '查看代理报表', '本期预计工资(数字彩)', ...presses);

const statistics =
  (...presses: string[]) =>
  async ({ signIn, open, press }: Phone) => {
    await signIn(DEMO_AGENT);
    await open('ReportForm');
    for (const name of presses) await press(name);
  };

export const openings: Openings = {
  AgentCenter: fromCentre(1, '7天', /^投注\(元\)/),
  ProxyStatements: fromCentre(1, '查看代理报表', '筛选', '近7天', '确定'),
  TeamManager: fromCentre(1, '下级报表', 'member01', '查看团队'),
  TransactionDetails: fromCentre(1, '交易明细', '筛选', '充值'),
  AgentBetDetail: fromCentre(1, '投注明细', '筛选', '体彩', '近30天', '确定'),
  async Subaccount(phone) {
    const agent = phone.sandbox.accounts.get(DEMO_AGENT.userName) as Account;
    phone.sandbox.invitations.add(agent, { isAgent: false, rebates: ownRebates(agent) });
    await fromCentre(1, '下级开户', '生成邀请码', '邀请码管理', /^查看\d+/, /^修改\d+/, '确定', /的二维码$/)(phone);
  },
  ShareFriends: fromCentre(1, '邀請好友', '微信好友'),
  AgentSalaryDetails: wages('筛选', '体彩'),
  AgencySalaryGrade: wages('本期工资级别'),
  AgentSalaryHistory: wages('查看历史工资', '进行中'),
  ReportForm: statistics(),
  ReportDetails: statistics('详情报表'),
  AgentDatepicker: statistics('日期'),
};
