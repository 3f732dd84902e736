import { act, fireEvent, screen } from '@testing-library/react-native/pure';
import * as Clipboard from 'expo-clipboard';
import { AppState, Linking } from 'react-native';
import { showEditInviteCode } from '@/agent/accounts/codeDialogs';
import { codeMgr } from '@/agent/accounts/codeMgrStore';
import { agentCenter } from '@/agent/agentCenterStore';
import { daysOf } from '@/agent/shared/periods';
import { DAY_MS } from '@/app/lib/serverTime';
import { currentRouteName } from '@/app/navigation/navigation';
import { dialogStack } from '@/ui/dialogs/dialogStack';
import { DEMO_AGENT } from '../../sandbox/demoAccounts';
import { type Phone, startPhone } from '../app/routes/phone';
import { stopClockAt } from '../support/clock';
import { requestsOf } from './requests';

let phone: Phone;
beforeAll(async () => {
  phone = await startPhone();
  await phone.skipSplash();
});
beforeEach(() => phone.goHome());
afterAll(() => phone.close());

const { bodies, fault } = requestsOf(() => phone.sandbox);
const type = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text));

async function enter() {
  await phone.signIn(DEMO_AGENT);
  await phone.open('AgentCenter');
}

test('a visitor reads the programme and asks for no report; a player applies', async () => {
  await phone.open('AgentCenter');
  expect([phone.shows('目前已有1286人成为代理，每天赚取约360财富'), phone.shows('代理专员')]).toEqual([true, false]);
  await phone.press('立即申请');
  expect(phone.toast()).toBe('请先登录后进行代理申请');
  await phone.press('下级开户');
  expect(currentRouteName()).toBe('AboutAgent');
  await phone.back();

  await phone.signIn();
  await phone.press('立即申请');
  expect(phone.shows(/^申请成功/)).toBe(true);
  expect([bodies('APPLYAGENT').length, bodies('AGENTREPORT').length]).toEqual([1, 0]);
});

test('no account is opened before the mode is known; what the form shows goes out, once', async () => {
  fault('AGENTREPORT', { errorcode: 1, times: 2 });
  await enter();
  await phone.press('下级开户');
  expect([phone.shows('加载失败，请重试'), phone.shows('立即开户')]).toEqual([true, false]);
  await phone.press('重新加载');

  await type('用户名', ' ab-_1 ');
  await type('时时彩返点', '6。5');
  await type('时时彩返点', 'abc');
  expect(phone.toast()).toBe('可分配范围:(0~7.5)');
  await type('快3返点', '.');
  await phone.press('玩家');
  fault('CREATESUBORDINARE', { booked: true, data: { userId: 7 } });
  const button = screen.getByLabelText('立即开户');
  await act(async () => [fireEvent.press(button), fireEvent.press(button)]);
  await phone.until(() => phone.toast() === '开户成功！');

  expect(phone.toast()).toBe('开户成功！');
  const [body, second] = bodies('CREATESUBORDINARE');
  expect(second).toBeUndefined();
  expect(body).toMatchObject({ userName: 'ab-_1', type: 2 });
  expect(body?.rebate).toEqual(
    expect.arrayContaining([
      { categoryId: 1, userRebate: '6.5' },
      { categoryId: 2, userRebate: '0' },
      { categoryId: 3, userRebate: '7.5' },
    ]),
  );
});

test.each([
  ['下级开户', '立即开户', 'CREATESUBORDINARE', '下级报表'],
  ['生成邀请码', '生成邀请码', 'GENERATEINVIYATIONCODE', '邀请码管理'],
] as const)('%s: a lost answer is no refusal, and the list that tells is named', async (tab, button, key, list) => {
  await enter();
  await phone.press('下级开户');
  if (tab === '下级开户') await type('用户名', 'fresh_01');
  else await act(async () => fireEvent.press(screen.getByRole('tab', { name: tab })));
  for (const what of [{ drop: true }, { errorcode: 100001, message: '请求校验失败：nonce' }]) {
    fault(key, { booked: true, ...what });
    await act(async () => fireEvent.press(screen.getByRole('button', { name: button })));
    await phone.until(() => phone.toast()?.includes('结果'));
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(phone.toast()).toBe(`网络异常，结果未知，请先查看${list}`);
    await phone.endToast();
  }
});

test('an edit that is accepted while the next one is open is not undone by it', async () => {
  await enter();
  const rebate = (first: string) =>
    [1, 2].map((categoryId) => ({ categoryId, userRebate: categoryId === 1 ? first : '7' }));
  await act(() => codeMgr.change(agentCenter.generateInvitationCode({ type: 1, rebate: rebate('7') })));
  const code = (await phone.until(() => codeMgr.list.rows[0])) ?? { id: '', code: '' };
  await act(async () => void showEditInviteCode(code));
  await act(() => codeMgr.editInvitationCode({ id: code.id, status: 1, rebate: rebate('6') }));
  await phone.press('禁用');
  await phone.press('确定');
  const edit = bodies('EDITREBATE').at(-1);
  expect(edit?.status).toBe(2);
  expect(edit?.rebate).toEqual(expect.arrayContaining(rebate('6')));
});

test('the figures of chosen days never come back under yesterday, and a failed query leaves its panel open', async () => {
  await enter();
  const yesterday = `投注金额(元) ${agentCenter.report.betAmount}`;
  await phone.press('查看代理报表');
  fault('AGENTREPORT', { errorcode: 100009, message: '请稍后再试' });
  for (const name of ['筛选', '近30天', '确定']) await phone.press(name);
  expect([phone.toast(), dialogStack.top?.label]).toEqual(['请稍后再试', '筛选']);
  await phone.press('确定');
  expect([bodies('AGENTREPORT').at(-1), dialogStack.top]).toEqual([daysOf(2), undefined]);
  expect(screen.queryByLabelText(yesterday)).toBeNull();

  await phone.back();
  fault('AGENTREPORT', { errorcode: 1 });
  await phone.press('查看代理报表');
  screen.getByLabelText('投注金额(元) -');
  await phone.press('重新加载');
  screen.getByLabelText(yesterday);
});

test.each([
  ['AgentBetDetail', 'GETORDERRECORDS', { count: 20 }, { startDate: '', endDate: '' }],
  ['TransactionDetails', 'GETACCOUNTRECORDS', {}, { type: 0 }],
] as const)('%s of a member stays with him after a failed first load', async (route, key, always, later) => {
  await phone.signIn(DEMO_AGENT);
  fault(key, { errorcode: 1 });
  await phone.open(route, { userName: 'member03' });
  screen.getByDisplayValue('member03');
  await phone.press('搜索');
  const first = { userName: 'member03', page: 1, ...always };
  expect(bodies(key).slice(0, 2)).toEqual([first, { ...first, ...later }]);
});

test('nothing is shared without its link, and an app opens only after the text is copied', async () => {
  const copy = jest.spyOn(Clipboard, 'setStringAsync').mockResolvedValue(true);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'canOpenURL').mockImplementation(async (address) => address.startsWith('weixin'));
  fault('GETSHAREFRIENDSINFO', { errorcode: 1, times: 2 });
  await phone.signIn(DEMO_AGENT);
  await phone.open('ShareFriends');
  await phone.press('复制链接');
  for (const name of ['QQ好友', '复制文字并打开QQ好友']) await phone.press(name);
  expect([phone.toast(), copy.mock.calls]).toEqual(['无法开启对应程式\n检查是否已安装对应程式', []]);

  for (const name of ['微信好友', '复制文字并打开微信好友']) await phone.press(name);
  expect(copy.mock.calls[0]?.[0]).toMatch(/下载链接：http.*code=[1-9]\d{5}$/);
  await phone.until(() => open.mock.calls.length);
  expect(open).toHaveBeenCalledWith('weixin://dl');
});

test('the next morning a report that stayed open is asked for anew: its yesterday is another one', async () => {
  const listeners = jest.spyOn(AppState, 'addEventListener');
  await enter();
  await phone.open('ProxyStatements');
  const wake = () =>
    act(async () => {
      for (const state of ['background', 'active'] as const) listeners.mock.calls.at(-1)?.[1](state);
    });
  async function wakeAfter(days: number) {
    const clock = stopClockAt(Date.now() + days * DAY_MS);
    await wake();
    await phone.settle();
    clock.mockRestore();
  }
  const asked = bodies('AGENTREPORT').length;
  await wake();
  expect(bodies('AGENTREPORT')).toHaveLength(asked);
  await wakeAfter(1);
  expect(bodies('AGENTREPORT')).toHaveLength(asked + 1);

  await phone.press('筛选');
  await phone.press('近7天');
  await phone.press('确定');
  await wakeAfter(2);
  const days = bodies('AGENTREPORT').slice(asked + 1);
  expect([days.length, days[0]?.startDate === days[1]?.startDate]).toEqual([2, false]);
});
