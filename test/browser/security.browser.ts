/*
 * Takes accounts through the security centre with device binding switched on. Before each test a
 * new phone is brought to the login form, so both tests begin with logIn. The first puts an
 * account without any bindings into the sandbox and fills it step by step; the second changes what
 * a demo account already has. Outcomes are checked on the screen, in the requests the sandbox
 * received and in its accounts.
 */
import { newAccount } from '../../sandbox/accounts';
import { openPhone, type Phone } from './support/phone';
import { closeMemberGuide, fillBankCard, logIn, setFundPassword, trustThisDevice, typeCaptcha } from './support/steps';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ switches: { deviceBind: 1 } });
  await phone.start();
  await phone.see('我的').tap();
  await phone.button('登录 / 注册').tap();
});
afterEach(async () => {
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

test('a new player is led to a fund password and a trusted device, and binds every kind of payout account', async () => {
  const { tap, fill } = phone;
  const account = newAccount('newman01', 'Abcdef12', 'normal', Date.now());
  // The server must know the account before the login form is sent.
  phone.sandbox.accounts.set(account.userName, account);
  await logIn(phone, account);
  await phone.see('请火速设置信任装置').waitFor();
  await tap('确定');
  // The digits begin with a zero, which is lost if they are ever handled as a number. The next
  // step needs the same digits.
  await setFundPassword(phone, '李四', '012345');
  await trustThisDevice(phone, '012345');
  await phone.page.goBack();
  await closeMemberGuide(phone);

  /** Sends the form with a double tap, and ends in the security centre again. */
  async function bind(send: string, path: string) {
    await typeCaptcha(phone);
    await phone.button(send).dblclick();
    // Reaching the security centre again shows that sending is over, so the count below is final.
    await tap(/^安全中心/);
    // The double tap must lead to a single request, or the account would be bound twice.
    expect(phone.sandbox.control.requests({ path })).toHaveLength(1);
  }
  await tap(/^安全中心/);
  await fillBankCard(phone);
  await bind('确认', 'api/UserConfig/bindCard');
  await tap(/未绑定支付宝/, '添加支付宝');
  // The blank at the end is deliberate: the number must still be accepted, and shows below as
  // 139****5678.
  await fill({ 请输入支付宝帐号: '13912345678 ' });
  await bind('确认', 'api/UserConfig/bindAlipay');
  await tap(/未绑定Ombrix/, '添加Ombrix');
  await fill({ 请输入Ombrix手机号: '13912345678', 请输入Ombrix密码: 'secret' });
  await bind('绑定Ombrix', 'api_talvix/OMBRIXDeepBind/bind');
  await tap('我的地址', '添加地址', /请选择地址类别/, 'USDT-TRC20');
  await fill({ 请输入地址: 'T9yD14Nj9j7xAB4dbGeiX9h8unkKHxuWwb' });
  await bind('确认', 'api/User/addBindAddress');

  // Each row now says that it is bound, and the card 6217000010000472 shows only its first and
  // last four digits.
  for (const [row, shown] of [
    [/已绑定银行卡/, '6217 **** **** 0472'],
    [/已绑定支付宝/, '139****5678'],
    [/已绑定Ombrix/, /^om/],
    [/我的地址/, 'USDT-TRC20'],
  ] as const) {
    await tap(row);
    await phone.see(shown).waitFor();
    await tap('返回');
  }
}, 120_000);

test('both passwords are changed, and a device is removed with the new six digits', async () => {
  const { tap, fill } = phone;
  await logIn(phone);
  // With binding switched on, this login goes on to ask for the fund password, with a captcha of
  // its own.
  await fill({ 请输入资金密码: '123456' });
  await typeCaptcha(phone);
  await tap('登录');
  await closeMemberGuide(phone);
  await tap(/^安全中心/, '登录密码');
  await fill({ 请输入旧密码: 'Talvix2024', 请输入新密码: 'Changed2025', 请再次确认密码: 'Changed2025' });
  await tap('确定', /修改资金密码/);
  await fill({ 请输入旧资金密码: '123456', 请设置新资金密码: '012345', 请再次确认新资金密码: '012345' });
  // Spreading the string taps one key of the keypad for each digit. They are the new ones, so the
  // change must already hold.
  await tap('确定', '信任装置', '移除家里的平板', ...'012345', '确认');
  await phone.see('您还没有绑定信任装置!').waitFor();
  // An empty array matches only an empty one here, so no device may be left.
  expect(phone.sandbox.accounts.get('talvix01')).toMatchObject({ password: 'Changed2025', devices: [] });
});
