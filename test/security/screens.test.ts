import { act, fireEvent, screen } from '@testing-library/react-native/pure';
import { runInAction } from 'mobx';
import { currentRouteName, goBack, navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { trustDevice } from '@/app/session/trustDevice';
import { newAccount } from '../../sandbox/accounts';
import { UNVERIFIED_OMBRIX_PHONE } from '../../sandbox/security/bindings';
import { type Phone, startPhone } from '../app/routes/phone';

let phone: Phone;
beforeAll(async () => {
  phone = await startPhone();
  await phone.skipSplash();
});
afterAll(() => phone.close());

/** A player of the test's own stands in the security centre. */
async function enter(known: object = { realName: '李四', fundPassword: '012345' }) {
  const { accounts } = phone.sandbox;
  const account = Object.assign(newAccount(`player${accounts.size}`, 'Abcdef12', 'normal', 0), known);
  accounts.set(account.userName, account);
  await phone.goHome();
  await phone.signIn(account);
  await phone.open('Security');
  return account;
}

async function fill(texts: Record<string, string>) {
  for (const [placeholder, text] of Object.entries(texts)) await phone.fill(placeholder, text);
  if (screen.queryByPlaceholderText('请输入验证码')) await phone.fill('请输入验证码', phone.sandbox.control.captcha());
}

const forms = [
  {
    route: 'SetPassword',
    path: 'api/Account/changePassword',
    texts: { 请输入旧密码: 'Abcdef12', 请输入新密码: 'Ghijkl34', 请再次确认密码: 'Ghijkl34' },
    send: '确定',
    success: '修改成功！',
    list: '',
  },
  {
    route: 'ResetPasscode',
    path: 'api/Account/changeFundsPassword',
    texts: { 请输入旧资金密码: '012345', 请设置新资金密码: '543210', 请再次确认新资金密码: '543210' },
    send: '确定',
    success: '修改成功！',
    list: '',
  },
  {
    route: 'BindAlipay',
    path: 'api/UserConfig/bindAlipay',
    texts: { 请输入支付宝帐号: '13912345678' },
    send: '确认',
    success: '绑定成功',
    list: '，请先查看我的支付宝',
  },
  {
    route: 'AddTrustDevice',
    path: 'api/User/addBindDevice',
    texts: { '请输入装置名称，例如：我的iPhone': '手机', 请输入6位数字的密码: '012345' },
    send: '确定',
    success: '新增成功',
    list: '，请先查看信任装置',
  },
] as const;

describe.each(forms)('$route', ({ route, path, texts, send, success, list }) => {
  beforeEach(async () => {
    await enter();
    await phone.open(route);
    await fill(texts);
  });

  test('a lost answer is no refusal; both are told on the form, which keeps what was typed', async () => {
    phone.sandbox.control.fault({ path, drop: true });
    phone.sandbox.control.fault({ path, errorcode: 100001, message: '请求校验失败：nonce' });
    phone.sandbox.control.fault({ path, errorcode: 100009, message: '操作过于频繁' });
    const unknown = `网络异常，结果未知${list}`;
    for (const line of [unknown, unknown, '操作过于频繁']) {
      await phone.press(send);
      if (line === unknown) expect(phone.toast()).toBe(unknown);
      expect([currentRouteName(), phone.shows(line), phone.shows(success)]).toEqual([route, true, false]);
    }
    for (const [name, text] of Object.entries(texts)) expect(screen.getByPlaceholderText(name).props.value).toBe(text);
  });

  test('whoever has gone on since his press is told of the success and stays where he is', async () => {
    await act(async () => {
      fireEvent.press(screen.getByRole('button', { name: send }));
      navigate('Wallet');
    });
    await phone.until(() => phone.toast() === success);
    expect(phone.toast()).toBe(success);
    await phone.endToast();
    expect(currentRouteName()).toBe('Wallet');
    // The finished form sends nothing more.
    await act(async () => goBack());
    expect(screen.queryByRole('button', { name: send, busy: true })).not.toBeNull();
  });
});

test.each([0, 1])('a new device whose list could not be loaded, behind %d others: the page says so', async (others) => {
  const account = await enter();
  const other = { bId: 1, deviceName: '旧手机', deviceId: 'old' };
  account.devices = others ? [other] : [];
  await phone.open('TrustDevice');
  await phone.press('新增信任装置');
  await fill(forms[3].texts);
  phone.sandbox.control.fault({ path: 'api/User/getBindList', errorcode: 1, times: 2 });
  await phone.press('确定');
  await phone.until(() => phone.toast() === '新增成功');
  await phone.until(() => phone.shows('重新加载'));
  expect([currentRouteName(), phone.shows('您还没有绑定信任装置!')]).toEqual(['TrustDevice', false]);
  expect([phone.shows('旧手机'), phone.shows('新增信任装置')]).toEqual([others > 0, false]);
  await phone.press('重新加载');
  expect(phone.shows('手机')).toBe(true);
});

test('a fund password that was set elsewhere is known as soon as the security centre shows', async () => {
  const account = await enter({});
  expect(phone.shows('请设置资金密码')).toBe(true);
  account.fundPassword = '012345';
  await phone.goHome();
  await phone.open('Security');
  await phone.press('资金密码');
  expect(currentRouteName()).toBe('ResetPasscode');
});

test('a wallet that Ombrix has not verified is explained, and the next try has a new picture', async () => {
  await enter();
  await phone.open('BindOmbrix');
  await fill({ 请输入Ombrix手机号: UNVERIFIED_OMBRIX_PHONE, 请输入Ombrix密码: 'secret' });
  const pictures = () => phone.sandbox.control.requests({ path: 'api/General/captcha' }).length;
  const before = pictures();
  await phone.press('绑定Ombrix');
  expect(phone.shows('去验证')).toBe(true);
  expect(pictures()).toBe(before + 1);
});

test.each([
  ['我的银行卡', '添加银行卡', 'api/Account/getBanks'],
  ['我的支付宝', '添加支付宝', 'api/Account/getAlipay'],
  ['我的Ombrix', '添加Ombrix', 'api_talvix/OMBRIXDeepBind/getOmPay'],
  ['我的地址', '添加地址', 'api/User/getBindAddressList'],
])('%s offers a binding only once it has arrived, and the fund password first', async (row, add, path) => {
  await enter({});
  phone.sandbox.control.fault({ path, status: 500 });
  await phone.press(row);
  expect([phone.shows(/您还没有绑定/), phone.shows(add)]).toEqual([false, false]);
  await phone.press('重新加载');
  await phone.press(add);
  await phone.press('立即设置');
  expect(currentRouteName()).toBe('SetPasscode');
  await phone.press('返回');
  expect(currentRouteName()).toBe('Security');
});

test.each([
  ['Security', '未绑定银行卡'],
  ['BankCard', '您还没有绑定的银行卡！'],
  ['TrustDevice', '您还没有绑定信任装置!'],
] as const)(
  '%s says nothing of an account whose session is lost, and loads anew after the login',
  async (route, text) => {
    const account = await enter();
    await phone.open(route);
    phone.sandbox.control.endSessions();
    await act(async () => void (await auth.refresh()));
    await phone.until(() => currentRouteName() === 'Login');
    await phone.press(/^(返回|关闭)$/);
    expect([currentRouteName(), phone.shows('暂未登录'), phone.shows(text)]).toEqual([route, true, false]);
    await phone.signIn(account);
    expect(phone.shows(text)).toBe(true);
  },
);

test('from the gate before a game, over fund password and devices, back ends on the list of games', async () => {
  await enter({});
  await act(async () => runInAction(() => Object.assign(auth.siteConfig, { deviceBind: 1 })));
  await phone.open('Games', { id: 3, title: '银河电子', categoryId: 3, isTrialPlayable: 1 });
  void trustDevice.showModalOrTo('GameView');
  await phone.press('确定');
  await fill({ 请输入真实姓名: '王五', 请输入6位数字的密码: '012345' });
  await phone.press('确认');
  expect(currentRouteName()).toBe('TrustDevice');
  await phone.press('返回');
  expect(currentRouteName()).toBe('Games');
});
