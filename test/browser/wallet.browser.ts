import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { ledgerOf } from '../../sandbox/wallet/ledger';
import { openPhone, type Phone } from './support/phone';

const [{ userName, password }] = DEMO_ACCOUNTS;
let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  const { page, button, field, sandbox } = phone;
  await phone.start();
  await button('登录').tap();
  await field('请输入会员帐号').fill(userName);
  await field('请输入密码').fill(password);
  await field('请输入验证码').fill(sandbox.control.captcha());
  await button('登录').tap();
  await button(/^我的，余额/).waitFor();
  await page.getByRole('tab', { name: '我的' }).last().tap();
  await button(/每日签到，领取优惠券/).tap();
  await button(/您的优惠券都在这里/).tap();
});
afterEach(() => phone.close());

async function type(keys: string) {
  for (const key of keys) await phone.button(key).tap();
  await phone.button('确认').tap();
}

test('a deposit with a coupon is paid on its page, and found in the records', async () => {
  const { page, see, button, field } = phone;
  await button('充值').tap();
  await see('在线支付').tap();
  await see('快捷支付').tap();
  await field('请输入充值金额').fill('500');
  await see('优惠券').tap();
  await see('充值加赠券').tap();
  await button('确定').tap();
  await see('优惠20元').waitFor();
  const opens = (name: string) => Promise.all([page.context().waitForEvent('page'), button(name).tap()]);
  const [first] = await opens('确认');
  await first.close();

  const [payment] = await opens('去支付');
  await payment.getByText('金额 500 元').waitFor();
  await payment.getByRole('button', { name: '确认支付' }).tap();
  await payment.getByText(/支付成功/).waitFor();
  await payment.close();

  await button('完成').tap();
  await see('网银支付').waitFor();
  await button('返回').tap();
  await see('29408.5').waitFor();
  await button('充值记录').tap();
  await see('520元').tap();
  await see('+520').waitFor();
  expect(phone.troubles).toEqual([]);
});

test('a withdrawal with a wrong password, then one without an answer, is booked once', async () => {
  const { see, button, sandbox } = phone;
  await button('提现').tap();
  await button('提现金额').tap();
  await type('120');
  await see('¥ 120.00').waitFor();
  await type('12345');
  await see(/资金密码错误/).waitFor();

  // The browser sends it again by itself, and hears that the server has had it before.
  sandbox.control.fault({ path: 'api/Withdraw/applyWithdraw', booked: true, drop: true });
  await type('6');
  await see('网络异常，提款结果未知，请先查看提现记录').waitFor();
  await see('28768.5').waitFor();
  await button('下一步').tap();
  await type('123456');
  await see('上次提款结果未知，请先查看提现记录。是否继续提款？').waitFor();
  await button('取消').tap();

  await button('返回').tap();
  await see('提现记录').tap();
  await see('120 元').waitFor();
  const account = sandbox.accounts.get(userName);
  expect(account && ledgerOf(account).withdrawals.map(({ amount }) => amount)).toEqual([120_000, 1_000_000]);
  expect(phone.troubles).toEqual([]);
});
