/*
 * Builds the accounts that exist from the start and gives some of them a past. The list of logins
 * comes first; `demoAccounts` turns it into accounts in the same order, then adds money, coupons,
 * profile data and recently played games to the first two, and a pending password reset to the
 * third. Times are counted back from `now`.
 */
import { demoCoupons, signUpCoupons } from './account/coupons';
import { type Account, move, newAccount, played } from './accounts';
import { avatars } from './site/pictures';
import { DAY } from './time';

export const DEMO_AGENT = {
  userName: 'leader01',
  password: 'Leader2024',
  identity: 'normal',
  note: '代理，有三级团队',
} as const;

/** Who can log in from the start. `main.ts` prints this list. */
export const DEMO_ACCOUNTS = [
  { userName: 'talvix01', password: 'Talvix2024', identity: 'normal', note: '普通会员，有余额，资金密码 123456' },
  { userName: 'agent01', password: 'Agent2024', identity: 'special', note: '特殊代理，用“特殊代理登录”' },
  { userName: 'newbie01', password: 'Newbie2024', identity: 'normal', note: '首次登录须重设密码' },
  { userName: 'host01', password: 'Host2024', identity: 'normal', note: '互动大厅管理员；贵宾厅邀请序号 888888' },
  DEMO_AGENT,
] as const;

export function demoAccounts(now: number): Account[] {
  const accounts = DEMO_ACCOUNTS.map(({ userName, password, identity }) =>
    newAccount(userName, password, identity, now),
  );
  // Taken by position, so the first three entries of `DEMO_ACCOUNTS` must keep their order, or the
  // history lands on another account.
  const [player, agent, newcomer] = accounts as [Account, Account, Account];

  // Oldest first; the amounts add up to 28,888.5 yuan.
  const past: [daysAgo: number, reason: string, yuan: number][] = [
    [9, '充值', 30_000],
    [8, '投注', -8_600],
    [8, '派奖', 9_114.5],
    [3, '投注', -3_200],
    [3, '派奖', 1_960],
    [1, '提现', -1_000],
    [1, '投注', -386],
    [0.2, '充值', 1_000],
  ];
  for (const [daysAgo, reason, yuan] of past) move(player, yuan * 1000, reason, now - daysAgo * DAY);
  player.fundPassword = '123456';
  player.realName = '陈小明';
  player.coupons = [...signUpCoupons(now), ...demoCoupons(now)];
  Object.assign(player.profile, { nickname: '小满', userPic: avatars[1] });
  for (const id of [301, 901, 1001]) played(player, 'game', id);
  for (const id of [51, 41, 11, 2]) played(player, 'digital', id);

  // Already in thousandths, unlike the table above: 5,000 yuan.
  move(agent, 5_000_000, '充值', now - DAY);
  agent.fundPassword = '123456';
  Object.assign(agent.profile, { nickname: '远山', isAgent: 1 });

  newcomer.firstLogin = 'reset';
  return accounts;
}
