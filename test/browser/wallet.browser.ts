import type { Page } from 'playwright-core';
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { payoutsOf } from '../../sandbox/security/payouts';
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

/** As Safari does: a tab opens only within the click itself, and nothing tells that one was refused. */
const OPENS_WITHIN_TAPS = `
  const open = window.open;
  let isTap = false;
  window.addEventListener('click', () => { isTap = true; setTimeout(() => { isTap = false; }); }, true);
  window.open = (...page) => (isTap ? open.apply(window, page) : null);`;

test('where tabs open only within a tap, the payment page and the Ombrix wallet take one more', async () => {
  const { page, see } = phone;
  payoutsOf(phone.sandbox.accounts.get(userName) as never).ombrix = { id: 7, phone: '13800000001', address: 'om1' };
  await page.evaluate(OPENS_WITHIN_TAPS);
  const opened: Page[] = [];
  page.context().on('page', (tab) => opened.push(tab));

  await fillDeposit(phone, '500', '充值加赠券');
  await phone.tap('确认');
  await see('如未打开支付页面，请点击“去支付”').waitFor();
  expect(opened).toEqual([]);
  await payOnPage(phone, '去支付', '500');
  await phone.tap('完成', '返回');

  await see('Ombrix 钱包').tap();
  await see('Ombrix').tap();
  await phone.tap('立即购买O币');
  await keyIn(phone, '123456');
  await see('即将前往Ombrix钱包').waitFor();
  const wallet = await pageOpenedBy(phone, '确定');
  await wallet.getByText('这里是演示钱包').waitFor();
  expect([opened.length, wallet.url()]).toEqual([2, expect.stringMatching(/ombrix\?token=[\w-]+%2B%2F%3D$/)]);
});

test('once a transfer is filed, the browser’s back button leads from the records to the member tab, past its pages', async () => {
  const { page, see } = phone;
  await phone.tap('充值');
  await see('好友代付').tap();
  await see('微信好友').tap();
  await phone.fill({ 请输入充值金额: '100' });
  await phone.tap('确认', '已支付,立即提单');
  await phone.fill({ 请输入付款账号的昵称: '小满' });
  await phone.tap('立即提单');
  await see('待审核').waitFor();
  await page.goBack();
  await page.waitForURL(/Main\/Member$/);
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
