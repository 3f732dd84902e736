import { type Account, move, newAccount } from './accounts';

/** Who can log in from the start. `main.ts` prints this list. */
export const DEMO_ACCOUNTS = [
  { userName: 'talvix01', password: 'Talvix2024', identity: 'normal', note: '普通会员，有余额，资金密码 123456' },
  { userName: 'agent01', password: 'Agent2024', identity: 'special', note: '特殊代理，用“特殊代理登录”' },
  { userName: 'newbie01', password: 'Newbie2024', identity: 'normal', note: '首次登录须重设密码' },
] as const;

export function demoAccounts(now: number): Account[] {
  const accounts = DEMO_ACCOUNTS.map(({ userName, password, identity }) =>
    newAccount(userName, password, identity, now),
  );
  const [player, agent, newcomer] = accounts as [Account, Account, Account];

  move(player, 28_888_500, '充值', now - 3_600_000);
  player.fundPassword = '123456';
  player.realName = '陈小明';
  Object.assign(player.profile, { nickname: '小满', isBindBank: 1 });

  move(agent, 5_000_000, '充值', now - 3_600_000);
  agent.fundPassword = '123456';
  Object.assign(agent.profile, { nickname: '远山', isAgent: 1 });

  newcomer.firstLogin = 'reset';
  return accounts;
}
