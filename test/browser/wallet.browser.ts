import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { ledgerOf } from '../../sandbox/wallet/ledger';
import { openPhone, type Phone } from './support/phone';
import { closeMemberGuide, fillDeposit, keyIn, pageOpenedBy, payOnPage, startLoggedIn } from './support/steps';

const [{ userName }] = DEMO_ACCOUNTS;
let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await startLoggedIn(phone);
  await phone.tab('我的').tap();
  await closeMemberGuide(phone);
});
afterEach(() => phone.close());

test('a deposit with a coupon is paid on its page, and found in the records', async () => {
  const { see, button } = phone;
  await fillDeposit(phone, '500', '充值加赠券');
  await see('优惠20元').waitFor();
  await (await pageOpenedBy(phone, '确认')).close();
  await payOnPage(phone, '去支付', '500');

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
  await keyIn(phone, '120');
  await see('¥ 120.00').waitFor();
  await keyIn(phone, '12345');
  await see(/资金密码错误/).waitFor();

  // The browser sends it again by itself, and hears that the server has had it before.
  sandbox.control.fault({ path: 'api/Withdraw/applyWithdraw', booked: true, drop: true });
  await keyIn(phone, '6');
  await see('网络异常，提款结果未知，请先查看提现记录').waitFor();
  await see('28768.5').waitFor();
  await button('下一步').tap();
  await keyIn(phone, '123456');
  await see('上次提款结果未知，请先查看提现记录。是否继续提款？').waitFor();
  await button('取消').tap();

  await button('返回').tap();
  await see('提现记录').tap();
  await see('120 元').waitFor();
  const account = sandbox.accounts.get(userName);
  expect(account && ledgerOf(account).withdrawals.map(({ amount }) => amount)).toEqual([120_000, 1_000_000]);
  expect(phone.troubles).toEqual([]);
});
