import '../app/routes/nativeParts';
import { act, screen } from '@testing-library/react-native/pure';
import { runInAction } from 'mobx';
import { currentRouteName } from '@/app/navigation/navigation';
import { currentSession, setSession } from '@/app/net/session';
import { auth } from '@/app/session/auth';
import { payoutsOf } from '../../sandbox/security/payouts';
import { ADDRESSES, startWalletPhone, type WalletPhone } from './walletPhone';

const RATE_NOTE = /汇率为 1:1/;
let phone: WalletPhone;

beforeAll(async () => {
  phone = await startWalletPhone();
});
afterAll(() => phone.close());

/** Types the amount under the chosen type and confirms it on the keypad. */
async function ask(amount: string, ...choices: (string | RegExp)[]) {
  await phone.open('WithDraw');
  for (const choice of choices) await phone.press(choice);
  await phone.press('提现金额');
  await phone.type(amount);
  await phone.press('确认');
}

async function givePassword(password = '123456') {
  await phone.type(password);
  await phone.press('确认');
}

const asksPassword = () => phone.shows('请输入资金密码');

test.each([
  [['华岳银行'], { withdrawType: 1, userBankId: 2 }],
  [['支付宝'], { withdrawType: 2, userBankId: 7 }],
  [['數字貨幣'], { withdrawType: 3, usdtType: 21, usdtAddress: ADDRESSES.usdt }],
  [['数字钱包'], { withdrawType: 5, userBankId: 11, usdtAddress: ADDRESSES.wallet }],
  [['Ombrix', '地址:om123'], { withdrawType: 6, userBankId: 8 }],
  [['加密货币'], { withdrawType: 9, userBankId: null }],
])('a withdrawal to %j goes where the screen says', async (choices, target) => {
  await phone.enter();
  await ask('1000', ...choices);
  if ('usdtAddress' in target) {
    expect([phone.shows(String(target.usdtAddress)), phone.shows(RATE_NOTE)]).toEqual([
      true,
      target.withdrawType === 5,
    ]);
    await phone.press('确定');
  }
  await givePassword();
  expect(phone.sent('WITHDRAWALS')).toEqual([{ amount: '1000', fundsPassword: '123456', ...target }]);
  expect([phone.toast(), currentRouteName(), auth.accountBalance]).toEqual(['提款成功', 'Home', 0]);
  expect(phone.takeTroubles()).toEqual([]);
});

test.each([
  ['0', [], '请输入提现金额'],
  ['120.5', [], '请输入整数'],
  ['1001', [], '可提取金额为1000'],
  ['120', ['Ombrix'], '请选择提款账户'],
])('%s to %j is refused before the password', async (amount, choices, toast) => {
  await phone.enter();
  await ask(amount, ...choices);
  expect([phone.toast(), asksPassword()]).toEqual([toast, false]);
});

test('a wrong password can be put right; after no answer the box closes and the form stays', async () => {
  await phone.enter();
  await ask('120');
  await givePassword('12345');
  expect([phone.toast(), asksPassword()]).toEqual([expect.stringContaining('资金密码错误'), true]);
  phone.fault('WITHDRAWALS', { booked: true, status: 502 });
  await givePassword('6');
  expect(phone.toast()).toBe('网络异常，提款结果未知，请先查看提现记录');
  await phone.until(() => !asksPassword());
  expect(screen.getByLabelText('提现金额 120')).toBeTruthy();

  await phone.press('下一步');
  expect(screen.getByLabelText('密码，已输入0位')).toBeTruthy();
  await givePassword();
  await phone.press('取消');
  expect([phone.ledger().withdrawals.length, auth.accountBalance]).toEqual([1, 880]);
});

test('a special agent has an address of his own to withdraw by', async () => {
  (await phone.enter()).identity = 'special';
  setSession({ ...currentSession(), identity: 'special' });
  await act(() => auth.refresh());
  await ask('120');
  await givePassword();
  expect([phone.sent('WITHDRAWALS_AGENT').length, phone.toast()]).toEqual([1, '提款成功']);
});

test('a list that fails or is late holds up only the types that need it', async () => {
  await phone.enter();
  phone.fault('GET_DIGITAL_WALLET_LIST', { errorcode: 100009 });
  phone.fault('GETALIPAY', { errorcode: 100009 });
  const answerAddresses = phone.hold('GET_BIND_ADDR_LIST');
  await phone.open('WithDraw');
  expect(phone.shows('江南商业银行')).toBe(true);
  await answerAddresses();
  await phone.press('數字貨幣');
  expect(phone.shows(ADDRESSES.usdt)).toBe(true);
  await phone.press('支付宝');
  expect([phone.shows('加载失败，请重试'), phone.shows(/您还没有绑定/)]).toEqual([true, false]);
  await phone.press('重新加载');
  expect(phone.shows(/帳號： 138/)).toBe(true);
});

test('an address of an unknown category is lent to nobody, and Alipay shows without a card', async () => {
  const player = await phone.enter();
  const stray = { id: 12, bankId: 99, address: 'OfAnotherCurrency00001' };
  payoutsOf(player).addresses.push(stray);
  await phone.open('WithDraw');
  await phone.press('数字钱包');
  await phone.press('星桥钱包');
  expect([phone.shows(stray.address), phone.shows('您还没有绑定的地址！')]).toEqual([false, true]);

  await act(async () => auth.editUser({ isBindBank: 0 }));
  await phone.press('支付宝');
  expect(phone.shows(/帳號： 138/)).toBe(true);
});

test('wallets and chains that are numbered alike keep their addresses apart', async () => {
  await phone.enter();
  const rows = [
    { bankId: '1', type: '3', address: ADDRESSES.usdt },
    { bankId: '1', type: '5', address: ADDRESSES.wallet },
  ];
  phone.fault('GET_DIGITAL_WALLET_LIST', { data: [{ id: 1, name: '云帆钱包' }] });
  phone.fault('GETUSDT', { data: { item: [{ id: 1, name: 'TRC20' }] } });
  phone.fault('GET_BIND_ADDR_LIST', { data: rows });
  await phone.open('WithDraw');
  await phone.press('數字貨幣');
  expect([phone.shows(ADDRESSES.usdt), phone.shows(ADDRESSES.wallet)]).toEqual([true, false]);
  await phone.press('数字钱包');
  expect([phone.shows(ADDRESSES.usdt), phone.shows(ADDRESSES.wallet)]).toEqual([false, true]);
});

test('where addresses are typed, none goes out empty', async () => {
  await phone.enter();
  const { siteConfig } = auth;
  const setSwitch = (cryptoAddressSwitch: number) =>
    act(async () => runInAction(() => Object.assign(siteConfig, { cryptoAddressSwitch })));
  await setSwitch(0);
  await ask('120', '數字貨幣', 'ERC20');
  expect([phone.toast(), phone.shows('提币确认')]).toEqual(['输入提币地址', false]);
  await phone.fill('输入提币地址', '0xForThisChainAlone');
  await phone.press('TRC20');
  expect(screen.getByDisplayValue(ADDRESSES.usdt)).toBeTruthy();
  await phone.press('ERC20');
  await phone.fill('输入提币地址', ' 0xTypedByHand00000001 ');
  await phone.press('确认');
  await phone.press('确定');
  await givePassword();
  expect(phone.sent('WITHDRAWALS')).toMatchObject([{ usdtType: 22, usdtAddress: '0xTypedByHand00000001' }]);
  await setSwitch(1);
});

test('a payout is confirmed from its record, and counts on the page of limits', async () => {
  await phone.enter();
  await ask('120');
  await givePassword();
  for (const withdrawal of phone.ledger().withdrawals) withdrawal.at -= 60_000;
  await phone.open('WithDrawRef');
  expect(phone.shows('您今日已提款次数为1次，已提现金额为120元')).toBe(true);
  await phone.open('WithDrawRecordList');
  await phone.press('待确认收款');
  await phone.press('已收到');
  await phone.press('确认');
  expect(await phone.until(() => phone.shows('已到账') && !phone.shows('已收到'))).toBe(true);
});

test('a receipt that is confirmed is not asked for again, though the list behind it never comes', async () => {
  await phone.enter();
  await ask('120');
  await givePassword();
  for (const withdrawal of phone.ledger().withdrawals) withdrawal.at -= 60_000;
  await phone.open('WithDrawRecordList');
  await phone.press('待确认收款');
  await phone.press('已收到');
  phone.fault('WITHDRAWRECORDS', { status: 500, times: 9 });
  await phone.press('确认');
  expect([phone.shows('已收到'), phone.shows('待确认收款')]).toEqual([false, false]);
});

test.each([
  ['WithDraw', '提现金额'],
  ['RechargeInsteadWithdraw', '輸入充值金額'],
] as const)('%s goes by the balance of now, and a refusal brings that up to date', async (page, sum) => {
  const player = await phone.enter();
  await phone.open('Member');
  player.balance = 5_000_000;
  await phone.open(page);
  await phone.press(sum);
  await phone.type('5000');
  await phone.press('确认');
  expect(asksPassword()).toBe(true);

  await phone.press('关闭');
  player.balance = 60_000_000;
  await phone.press(/^(提现|輸入充值)金[额額] 5000$/);
  await phone.type('0');
  await phone.press('确认');
  expect([phone.toast(), asksPassword()]).toEqual([expect.stringMatching(/可提取金额为5000$/), false]);
  await phone.press('确认');
  expect(asksPassword()).toBe(true);
});

test('the way back from the records of a transfer leads to the balance of now', async () => {
  const player = await phone.enter();
  await phone.open('RechargeRecordList', { preventBack: true });
  player.balance = 5_000_000;
  await phone.press('返回');
  expect([currentRouteName(), phone.shows('5000.000')]).toEqual(['Member', true]);
});

test('a direct recharge goes by the limit of now, and ends in the account details', async () => {
  const player = await phone.enter({ balance: 9_000_000 });
  await phone.open('RechargeInsteadWithdraw');
  await phone.goHome();
  player.balance = 4_000_000;
  await phone.open('RechargeInsteadWithdraw');
  await phone.press('輸入充值金額');
  await phone.type('4000.1');
  await phone.press('确认');
  expect([phone.toast(), phone.shows(/4000\.1 \+ 50 /)]).toEqual(['您可提取金额为4000', true]);
  for (const _key of '0.1') await phone.press('退格');
  expect(phone.shows(/400 \+ 6 /)).toBe(true);
  await phone.press('确认');
  await givePassword();
  expect(phone.sent('APPLY_DIRECT')).toEqual([{ amount: '400', fundsPassword: '123456' }]);
  expect([phone.toast(), currentRouteName(), auth.accountBalance]).toEqual(['操作成功', 'AccountDetails', 4006]);
  expect([phone.shows('406'), phone.shows('-400')]).toEqual([true, true]);

  await phone.press('筛选');
  await phone.press('充值');
  expect(phone.sent('DETAILRECORDS')).toEqual([{ page: 1 }, { typeId: 1, page: 1 }]);
  expect(phone.shows('-400')).toBe(false);
});
