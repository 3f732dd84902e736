import { showBecomeVip } from '@/account/member/becomeVip';
import { goToPage, type MemberPage } from '@/account/member/goToPage';
import { memberTiles } from '@/account/member/memberTiles';
import { rightsOf } from '@/account/member/rights';
import { failed, succeeded } from '@/app/lib/outcome';
import type { SiteConfig, UserRecord } from '@/app/lib/records';
import { wait } from '@/app/lib/wait';
import { navigate } from '@/app/navigation/navigation';
import { ServerError } from '@/app/net/failures';
import { auth } from '@/app/session/auth';
import { trustDevice } from '@/app/session/trustDevice';
import { cashback } from '@/promotions/vip/cashbackStore';
import { CanNotWithDraw } from '@/ui/dialogs/guestRestriction';
import { showToast, toastHolder } from '@/ui/dialogs/toast';
import { recharge } from '@/wallet/recharge/rechargeStore';
import { withDraw } from '@/wallet/withdraw/withDrawStore';

jest.mock('@/app/navigation/navigation', () => ({
  navigate: jest.fn(),
  beginJump: jest.fn(),
  currentRouteName: () => 'Member',
  watchTop: () => () => true,
}));
jest.mock('@/app/session/trustDevice', () => ({ trustDevice: { showModalOrTo: jest.fn() } }));
jest.mock('@/account/member/becomeVip');
jest.mock('@/ui/dialogs/guestRestriction');
jest.mock('@/app/net/httpClient', () => ({ ...jest.requireActual('@/app/net/httpClient'), post: jest.fn() }));
const post = jest.mocked(jest.requireMock('@/app/net/httpClient').post);
const gate = jest.mocked(trustDevice.showModalOrTo);

const player = { userName: 'somebody', identity: 'normal' };
const guest = { userName: 'guest1', identity: 'guest' };
const agent = { userName: 'agent1', identity: 'special', isAgent: 1 };
const open = { withdrawType: [{ id: 1, name: '银行卡', status: 1 }], showWithdrawType: [] };

beforeEach(() => {
  jest.mocked(navigate).mockClear();
  jest.mocked(showBecomeVip).mockClear();
  post.mockReset();
  gate.mockImplementation(async (_path, proceed) => succeeded(proceed?.()));
  toastHolder.end();
  jest.mocked(CanNotWithDraw).mockResolvedValue(true);
  withDraw.config = open;
  withDraw.hasConfig = true;
  cashback.vipLevelList = [{ uvcId: 1, gradeName: 'VIP1', trafficAmount: 1000 }];
  cashback.vipInfo = { info: { uvcId: 1, betAmount: 0, week: 0, month: 0 } };
});

test.each<[string, UserRecord, MemberPage, unknown[] | string]>([
  ['nobody', {}, 'AccountDetails', '请先登录'],
  ['nobody', {}, 'HelpFeedBack', ['HelpFeedBack', { title: '标题' }]],
  ['a guest', guest, 'BonusDetail', ['BonusDetail', { title: '标题' }]],
  ['a guest', guest, 'WithDraw', ['Login']],
  ['a guest', guest, 'ChatLobby', ['ChatLobby', { title: '标题' }]],
  ['an agent', agent, 'Exchange', '代理账号不能进行额度转换！'],
  ['an agent', agent, 'AgentCenter', ['AgentCenter', { title: '标题' }]],
  ['a player', player, 'Exchange', ['Exchange']],
  ['a player', player, 'WithDraw', ['WithDraw']],
  ['a player', player, 'CashbackRecord', ['CashbackRecord', { headerTitle: '返水记录' }]],
  ['a player', player, 'Recharge', ['Recharge', { title: '标题' }]],
  ['a player with a mission account', { ...player, isMission: 1 }, 'Recharge', '任务号不能使用充值功能!'],
])('%s %j going to %s', async (_who, user, page, expected) => {
  auth.user = user;
  await goToPage(page, '标题');
  if (typeof expected === 'string') expect(toastHolder.toast?.text).toBe(expected);
  else expect(navigate).toHaveBeenCalledWith(...expected);
  expect(navigate).toHaveBeenCalledTimes(typeof expected === 'string' ? 0 : 1);
});

test('a slow gate says so for as long as it takes, and a refusal that nobody else tells is told', async () => {
  jest.useFakeTimers();
  auth.user = player;
  const refusal = new ServerError({ errorcode: 100009, message: '请稍候', data: null });
  gate.mockImplementation(() => wait(9000).then(() => failed(refusal)));
  const going = goToPage('Exchange', '额度转换');
  const said = async (ms: number) => {
    await jest.advanceTimersByTimeAsync(ms);
    return toastHolder.toast?.text;
  };
  expect(await said(400)).toBeUndefined();
  showToast('充值成功');
  expect(await said(1900)).toBe('充值成功');
  expect(await said(600)).toBe('加载中...');
  expect(await said(5000)).toBe('加载中...');
  expect(await said(1100)).toBe('请稍候');
  await going;
  expect(await said(3000)).toBeUndefined();
  jest.useRealTimers();
});

test('cashback is for those who have a VIP level', async () => {
  auth.user = player;
  cashback.vipInfo = { info: { uvcId: 0, betAmount: 20, week: 0, month: 0 } };
  await goToPage('Cashback', '自助返水');
  expect(showBecomeVip).toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['has arrived and offers a way', async () => open, undefined],
  [
    'has arrived and offers none',
    async () => ({ ...open, withdrawType: [{ id: 1, name: '银行卡', status: 0 }] }),
    '无可提现方式',
  ],
  ['can’t be loaded', () => Promise.reject(new Error('Network Error')), '加载失败，请重试'],
])('a withdrawal waits for its configuration, which %s', async (_case, answer, toast) => {
  auth.user = player;
  withDraw.config = { withdrawType: [], showWithdrawType: [] };
  withDraw.hasConfig = false;
  post.mockImplementation(answer);
  void withDraw.getWithdrawConfig();
  await goToPage('WithDraw', '提现');
  expect(post).toHaveBeenCalledTimes(1);
  expect(toastHolder.toast?.text).toBe(toast);
  expect(navigate).toHaveBeenCalledTimes(toast ? 0 : 1);
});

test('a player for whom the platform has nothing is offered nothing', async () => {
  post.mockResolvedValue(null);
  await Promise.all([withDraw.getWithdrawConfig(), recharge.getRechargeInsteadWithdrawConfig()]);
  expect(withDraw.hasWithdrawType).toBe(false);
  expect(recharge.rechargeInsteadWithdrawConfig).toEqual({});
});

test('what the grid offers follows switches and what the user may not have', () => {
  const site: SiteConfig = { missionSystemStatus: '1' };
  const user = { ...player, vipSwitch: 1, cleanBetSwitch: '1', interestStatus: 1, missionNotify: 1 };
  const labels = (record: UserRecord, config: SiteConfig) =>
    memberTiles(record, rightsOf(record, config)).map(({ label, dot }) => (dot ? `${label}*` : label));
  const always = ['账户明细', '充值记录', '提现记录', '额度转换'];
  expect(labels(user, site)).toEqual([...always, '自助返水', '自助返水记录', '余额生金', '我的任务*']);
  expect(labels({ ...user, blockList: { vipRebate: 1, interest: 1, mission: 1 } }, site)).toEqual(always);
});

test('a VIP whose level can’t be loaded isn’t told how to become one', async () => {
  auth.user = player;
  cashback.vipInfo = {};
  post.mockRejectedValue(new Error('Network Error'));
  await goToPage('Cashback', '自助返水');
  expect(toastHolder.toast?.text).toBe('加载失败，请重试');
  expect(showBecomeVip).not.toHaveBeenCalled();
});
