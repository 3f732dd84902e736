import { act, screen, waitFor } from '@testing-library/react-native/pure';
import { Linking } from 'react-native';
import { fromServerText } from '@/app/lib/serverTime';
import { currentRouteName } from '@/app/navigation/navigation';
import { REQUEST_KEYS } from '@/app/net/requestKeys';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { QrPicture } from '@/ui/pictures/QrPicture';
import { ombrix } from '@/wallet/payout/ombrixStore';
import { move } from '../../sandbox/accounts';
import { payoutsOf } from '../../sandbox/security/payouts';
import { stopClockAt } from '../support/clock';
import { startWalletPhone, type WalletPhone } from './walletPhone';
import { pastCashier, toCashier } from './ways';

const UNKNOWN = '网络异常，充值结果未知，请先查看充值记录';
const QUESTION = '返回将清空信息，是否确认？';
const opened = jest.spyOn(Linking, 'openURL');
let phone: WalletPhone;

beforeAll(async () => {
  phone = await startWalletPhone();
});
beforeEach(() => {
  opened
    .mockReset()
    .mockImplementation(async (address) => /^http/.test(address) || Promise.reject(new Error('no app')));
});
afterEach(() => {
  jest.spyOn(Date, 'now').mockRestore();
  expect(phone.takeTroubles()).toEqual([]);
});
afterAll(() => phone.close());

const merchant = (id: number) => phone.sandbox.features.wallet.merchants.find((one) => one.id === id) ?? {};
const online = { amount: '200', terminal: 'android', decimalPlaces: '', couponId: '' };
/** Within two minutes of the server's present time. */
const isNow = (text: unknown) => Math.abs(fromServerText(String(text)) - phone.sandbox.control.now()) < 120_000;

/** What the server has told of its merchants is old then. */
const passMinute = () => void stopClockAt(Date.now() + 60_000);

async function chooseCoupon() {
  await phone.press('优惠券');
  await phone.press('新人通用券');
  await phone.press('确定');
  expect(phone.shows('优惠18元')).toBe(true);
}

test.each([
  ['快捷支付', 'ONLINERECHARGE', { ...online, merchantId: 11 }, 'RechargeResult'],
  ['微信扫码', 'ONLINERECHARGE', { ...online, merchantId: 12 }, 'RechargeViaQrcode'],
  ['Ombrix', 'ONLINERECHARGE', { ...online, merchantId: 51, shortName: 'om' }, 'RechargeCashier'],
  [
    '支付宝转卡',
    'FRIENDTOBANK',
    { amount: '200', rechargeAccountId: 31, shortName: 'alipay_to_bank' },
    'OneKeyTransfer',
  ],
] as const)('%s takes one order, and its coupon with it', async (name, key, body, route) => {
  await phone.enter();
  await toCashier(phone, name, '200');
  await chooseCoupon();
  await phone.press('确认');
  expect(phone.sent(key)).toEqual([{ ...body, couponId: 2 }]);
  expect([currentRouteName(), chosenCoupon.couponId]).toEqual([route, '']);
  expect(opened).toHaveBeenCalledTimes(route === 'RechargeResult' ? 1 : 0);
});

test('an order at a bank goes out only with a bank, and "完成" leads back to the merchants', async () => {
  await phone.enter();
  await pastCashier(phone, '网银支付', '200');
  await phone.press('关闭');
  await phone.press('确认');
  await phone.press('华岳银行');
  expect(phone.sent('ONLINERECHARGE')).toEqual([{ ...online, merchantId: 13, bankCode: 'B2' }]);
  await phone.press('完成');
  expect(currentRouteName()).toBe('MerchantList');
});

test.each(['快捷支付', '银行', '支付宝好友'] as const)('a special agent is credited at once by %s', async (name) => {
  const agent = await phone.enter();
  agent.identity = 'special';
  await act(async () => auth.editUser({ identity: 'special' }));
  await pastCashier(phone, name, '500');
  expect(phone.sent('ONLINERECHARGE_AGENT')).toMatchObject([{ payTypeId: '???', amount: '500' }]);
  expect([phone.toast(), currentRouteName(), agent.balance]).toEqual(['充值成功', 'RechargeCashier', 1_500_000]);
});

test('while a press lasts nothing else is sent or typed, though the overlay is gone', async () => {
  await phone.enter();
  await toCashier(phone, 'USDT扫码', '100');
  const answerRate = phone.hold('CURRENTVIRTUALCURRENCYRATE');
  await phone.tap('锁定汇率并下单');
  await phone.tap('处理中');
  await phone.tap('锁定汇率并下单');
  expect(screen.getByPlaceholderText('请手动输入').props.editable).toBe(false);
  await answerRate();
  expect(phone.sent('CURRENTVIRTUALCURRENCYRATE')).toHaveLength(1);
  expect(phone.ledger().deposits).toHaveLength(1);
});

test('who leaves during the check orders nothing, and who leaves during the order isn’t led on', async () => {
  await phone.enter();
  for (const key of ['CURRENTVIRTUALCURRENCYRATE', 'ONLINERECHARGE'] as const) {
    await toCashier(phone, 'USDT扫码', '100');
    const answer = phone.hold(key);
    await phone.tap('锁定汇率并下单');
    await phone.settle();
    await phone.tap('处理中');
    await phone.tap('返回');
    await answer();
    expect(currentRouteName()).toBe('MerchantList');
  }
  expect(phone.ledger().deposits).toHaveLength(1);
});

test.each([{ status: 502 }, { drop: true }, { errorcode: 100001 }])(
  'an order that ends in %j is neither a success nor a refusal, and the next one asks first',
  async (fault) => {
    await phone.enter();
    await toCashier(phone, '快捷支付', '200');
    await chooseCoupon();
    phone.fault('ONLINERECHARGE', { booked: true, ...fault });
    await phone.press('确认');
    expect([phone.toast(), currentRouteName(), chosenCoupon.couponId]).toEqual([UNKNOWN, 'RechargeCashier', '']);
    await phone.press('确认');
    expect(phone.shows('上次充值结果未知，请先查看充值记录。是否继续充值？')).toBe(true);
    await phone.press('取消');
    expect(phone.ledger().deposits).toHaveLength(1);
  },
);

test.each([
  ['快捷支付', 'ONLINERECHARGE'],
  ['银行', 'CHECKBANKACCOUNT'],
  ['微信好友', 'FRIENDRECHARGE'],
  ['USDT扫码', 'CURRENTVIRTUALCURRENCYRATE'],
] as const)('%s tells even a refusal that the global handler passes over', async (name, key) => {
  await phone.enter();
  phone.fault(key, { errorcode: 100009, message: '太频繁' });
  await pastCashier(phone, name, '500');
  expect([phone.toast(), currentRouteName()]).toEqual(['太频繁', 'RechargeCashier']);
});

test('a bet’s coupon doesn’t enter the cashier, and a deposit’s doesn’t leave it', async () => {
  await phone.enter();
  await act(async () => chosenCoupon.setCouponId(2, 18, 200));
  await toCashier(phone, '快捷支付', '200');
  expect(chosenCoupon.couponId).toBe('');
  await chooseCoupon();
  await phone.back();
  expect(chosenCoupon.couponId).toBe('');
});

test('only an amount is taken', async () => {
  await phone.enter();
  await toCashier(phone, '快捷支付', '12.5');
  for (const text of ['-5', '1e3', '1,000', ' 7', '1.2.3', '12.345']) {
    await phone.endToast();
    await phone.fill('请输入充值金额', text);
    expect(screen.getByPlaceholderText('请输入充值金额').props.value).toBe('12.5');
    expect(phone.toast()).toBe(text === '12.345' ? undefined : '请输入正确金额！');
  }
  await phone.endToast();
  for (const [text, taken] of Object.entries({ '100。': '100.', '100。5': '100.5', '.': '0.', '.5': '0.5' })) {
    await phone.fill('请输入充值金额', text);
    expect([screen.getByPlaceholderText('请输入充值金额').props.value, phone.toast()]).toEqual([taken, undefined]);
  }
});

test('the coins that a deposit has left show at once, also when its answer was lost', async () => {
  await phone.enter();
  await toCashier(phone, 'Ombrix', '200');
  const left = () => phone.shows(`O币数量：${phone.ledger().coins / 1000}`);
  phone.fault('ONLINERECHARGE', { booked: true, drop: true });
  await phone.press('确认');
  expect([phone.ledger().deposits.length, left(), phone.toast()]).toEqual([
    1,
    true,
    '网络异常，充值结果未知，请先查看充值记录',
  ]);
  // The answer to what was asked before the next deposit comes after it.
  const old = phone.sandbox.control.hold({ path: REQUEST_KEYS.GET_OMBRIX_BALANCE });
  const asked = ombrix.getBalance();
  await old.arrived;
  await phone.tap('确认');
  await phone.tap('确定');
  await waitFor(() => expect([phone.ledger().deposits.length, left()]).toEqual([2, true]));
  old.answer();
  await asked;
  await phone.settle();
  expect(left()).toBe(true);
});

test('USDT is ordered at the rate on screen, never at one that has changed', async () => {
  await phone.enter();
  await toCashier(phone, 'USDT扫码', '101');
  Object.assign(merchant(41), { exchangeRate: '7.1' });
  await phone.press('锁定汇率并下单');
  await phone.press('刷新');
  expect([phone.sent('ONLINERECHARGE'), phone.shows('717.10')]).toEqual([[], true]);
  await phone.press('锁定汇率并下单');
  const order = { amount: 717.1, merchantId: 41, terminal: 'android', coin: '101', exchangeRate: '7.1' };
  expect(phone.sent('ONLINERECHARGE')).toEqual([order]);
  expect(phone.shows('101')).toBe(true);

  // The player has been in his wallet app meanwhile.
  const later = Date.now() + 200_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  const hasExpired = await phone.until(() => phone.shows('已过期，请确认充值记录'));
  clock.mockRestore();
  expect(hasExpired).toBe(true);
});

test('a USDT transfer is filed once, for the chain that was chosen', async () => {
  const { userName } = await phone.enter();
  // Coins sent to the merchant's own address would be lost.
  Object.assign(merchant(42), { address: 'TOwnAddress', qrCodeUrl: 'own.png' });
  await toCashier(phone, 'USDT转账', '101');
  await phone.press('ERC20');
  await phone.press('确认');
  const { uri } = screen.UNSAFE_getByType(QrPicture).props;
  expect([phone.shows(/^0xDemo/), uri]).toEqual([true, '/pictures/qr/ERC20.svg']);
  await phone.fill('请输入交易ID', ' abc ');
  await phone.press('已支付我要提单');
  const [{ rechargeDate, ...filing } = {}] = phone.sent('COMPANYPARAGRAPH');
  expect(isNow(rechargeDate)).toBe(true);
  expect(filing).toEqual({
    userName,
    amount: 727.2,
    rechargeAccountId: 42,
    rechargeType: 3,
    rechargeBankId: 0,
    remark: 'ERC20 兑换比例:7.2 兑换数量:101 交易ID:abc',
    virtualCurrencyCoins: 101,
    virtualCurrencyRate: 7.2,
  });
  await phone.back();
  expect(phone.isDisabled('已支付我要提单')).toBe(true);
});

test.each([
  ['USDT转账', 4, { list: [{ cName: 'TRC20', address: 'TNewAddress' }] }, 'TNewAddress'],
  ['支付宝好友', 3, { account: 'new@talvix.example' }, 'new@talvix.example'],
  ['微信好友', 3, {}, 'talvix_pay'],
  ['银行', 2, { showType: 0, account: '9999000011112222' }, '9999 0000 1111 2222'],
] as const)(
  '%s: a cashier that stood open leads to where money is taken now, or nowhere',
  async (name, groupId, change, target) => {
    const group = phone.sandbox.features.wallet.merchants.filter((one) => one.groupId === groupId);
    const alter = (merchantChange: object) => group.forEach((one) => void Object.assign(one, merchantChange));
    await phone.enter();
    await toCashier(phone, name, '500');
    passMinute();
    phone.fault('RECHARGEGROUP', { errorcode: 100009, message: '太频繁' });
    await phone.press('确认');
    expect([phone.toast(), currentRouteName()]).toEqual(['太频繁', 'RechargeCashier']);
    alter({ groupId: 0 });
    await phone.press('确认');
    expect([phone.toast(), currentRouteName()]).toEqual(['请选择其它充值方式！', 'RechargeCashier']);
    alter({ groupId, ...change, minAmount: 4000, maxAmount: 50_000 });
    await phone.press('确认');
    expect([phone.toast(), currentRouteName()]).toEqual(['已超出商户充值限额!', 'RechargeCashier']);
    await phone.fill('请输入充值金额', '5000');
    await phone.press('确认');
    expect(phone.shows(target)).toBe(true);
    alter({ minAmount: 100 });
  },
);

test('a merchant that may have changed is asked for, also by a tap before its renewal has come, and no other', async () => {
  const moveTo = (address: string) => void Object.assign(merchant(42), { list: [{ cName: 'TRC20', address }] });
  async function payEarly(address: string, toForm: () => Promise<void>) {
    moveTo(address);
    const answer = phone.hold('RECHARGEGROUP');
    await toForm();
    await phone.fill('请输入充值金额', '100');
    await phone.tap('确认');
    await answer();
    expect(phone.shows(address)).toBe(true);
  }
  moveTo('TFirst');
  await phone.enter();
  await pastCashier(phone, 'USDT转账', '100');
  expect([phone.shows('TFirst'), phone.sent('RECHARGEGROUP').length]).toEqual([true, 1]);
  await payEarly('TSecond', phone.back);

  // The cashier has been told anew, the list below it not yet.
  await phone.back();
  await payEarly('TThird', async () => {
    await phone.back();
    await phone.press('USDT转账');
  });
});

test('whoever closes the login after his session has ended isn’t led back to it', async () => {
  const player = await phone.enter();
  await toCashier(phone, 'USDT扫码', '100');
  phone.sandbox.control.endSessions(player);
  await phone.press('锁定汇率并下单');
  await phone.until(() => currentRouteName() === 'Login');
  const asked = phone.sent('RECHARGEGROUP').length;
  for (const below of ['RechargeCashier', 'MerchantList']) {
    await phone.back();
    expect([currentRouteName(), phone.sent('RECHARGEGROUP').length]).toEqual([below, asked]);
  }
});

test('the chain that was chosen is paid on, or none', async () => {
  const chains = [
    { cName: 'TRC20', address: 'TOnly' },
    { cName: 'ERC20', address: '0xFirst' },
    { cName: 'ERC20', address: '0xSecond' },
  ];
  Object.assign(merchant(42), { list: chains });
  await phone.enter();
  await toCashier(phone, 'USDT转账', '100');
  // The last one of this name.
  await phone.press('ERC20');
  passMinute();
  const answer = phone.hold('RECHARGEGROUP');
  await phone.tap('确认');
  await phone.press('TRC20');
  await answer();
  expect(phone.shows('0xSecond')).toBe(true);

  Object.assign(merchant(42), { list: chains.slice(0, 1) });
  await phone.back();
  await phone.fill('请输入充值金额', '100');
  await phone.press('确认');
  expect([phone.toast(), currentRouteName()]).toEqual(['请选择其它充值方式！', 'RechargeCashier']);
});

test('a USDT merchant without chains keeps its own address; without a rate it opens nothing', async () => {
  await phone.enter();
  Object.assign(merchant(42), { list: undefined, address: 'TOwnAddress' });
  await pastCashier(phone, 'USDT转账', '100');
  expect(phone.shows('TOwnAddress')).toBe(true);
  // Nor does it lend that address to a chain that has come without one.
  Object.assign(merchant(42), { list: [{ cName: 'ERC20' }] });
  await pastCashier(phone, 'USDT转账', '100');
  expect(phone.shows('TOwnAddress')).toBe(false);
  Object.assign(merchant(42), { exchangeRate: '0' });
  await pastCashier(phone, 'USDT转账', '100');
  expect([phone.toast(), currentRouteName()]).toEqual(['暂无汇率，请选择其它充值方式！', 'RechargeCashier']);
});

test('a bank transfer is reported in the server’s time, and there is no way back to its form', async () => {
  await phone.enter();
  await pastCashier(phone, '银行', '500');
  await phone.fill('请输入存款人姓名', '陈小明');
  await phone.fill('请输入存款金额', '0');
  await phone.press('确认存款');
  expect(phone.toast()).toBe('请输入正确金额！');
  await phone.fill('请输入存款金额', '600.5');
  await phone.press('确认存款');
  const [filing, ...more] = phone.sent('COMPANYPARAGRAPH');
  const [check] = phone.sent('CHECKBANKACCOUNT');
  expect(filing).toMatchObject({ ...check, userName: '陈小明', amount: '600.5', remark: '', rechargeType: 1 });
  expect([isNow(filing?.rechargeDate), more, phone.toast()]).toEqual([true, [], '提单成功']);
  await phone.endToast();
  await phone.settle();
  expect(currentRouteName()).toBe('RechargeRecordList');
  await phone.back();
  expect(currentRouteName()).toBe('Member');
});

test('an account that is disabled meanwhile takes no report', async () => {
  await phone.enter();
  await pastCashier(phone, '银行', '500');
  await phone.fill('请输入存款人姓名', '陈小明');
  phone.fault('CHECKBANKACCOUNT', { data: { validate: 0 } });
  await phone.press('确认存款');
  await phone.press('我知道了');
  expect([phone.sent('COMPANYPARAGRAPH'), currentRouteName()]).toEqual([[], 'Recharge']);
});

test('a friend pay files the amount that was shown; a reply with data is a refusal', async () => {
  await phone.enter();
  await pastCashier(phone, '微信好友', '100');
  const shown = String(screen.getByText(/^100\.\d+元$/).props.children);
  await phone.back();
  expect(phone.shows(QUESTION)).toBe(true);
  await phone.press('取消');

  await phone.press('已支付,立即提单');
  await phone.fill('请输入付款账号的昵称', ' ');
  await phone.press('立即提单');
  expect([phone.toast(), phone.ledger().deposits]).toEqual(['验证信息有误', []]);
  await phone.fill('请输入付款账号的昵称', '小满');
  await phone.press('立即提单');
  const filing = phone.sent('GOFRIENDRECHARGE')[1];
  expect(filing).toMatchObject({ amount: Number.parseFloat(shown), remark: '小满', rechargeAccountId: 33 });
  expect([isNow(filing?.rechargeDate), phone.toast()]).toEqual([true, '提单成功']);

  // Back before the records have opened.
  await phone.back();
  expect(phone.isDisabled('已支付,立即提单')).toBe(true);
});

test('an Ombrix merchant waits for the binding; the wallet opens with its token encoded', async () => {
  const player = await phone.enter();
  const answerBinding = phone.hold('GET_OMBRIX');
  await toCashier(phone, 'Ombrix');
  expect([currentRouteName(), phone.shows('请先完成Ombrix绑定')]).toEqual(['MerchantList', false]);
  await answerBinding();
  await phone.fill('请输入充值金额', '100');
  await phone.press('立即购买O币');
  await phone.type('123456');
  await phone.press('确认');
  expect(opened).toHaveBeenLastCalledWith(expect.stringMatching(/\/ombrix\?token=[\w-]+%2B%2F%3D$/));
  expect(phone.sent('GET_OMBRIX_BALANCE')).toHaveLength(1);

  const wallet = payoutsOf(player).ombrix;
  payoutsOf(player).ombrix = undefined;
  await toCashier(phone, 'Ombrix');
  expect(phone.shows('请先完成Ombrix绑定')).toBe(true);
  // He binds one on another phone, and the list can't ask for it when it opens.
  payoutsOf(player).ombrix = wallet;
  await phone.goHome();
  phone.fault('GET_OMBRIX', { errorcode: 100009 });
  await toCashier(phone, 'Ombrix');
  expect(currentRouteName()).toBe('RechargeCashier');
});

test('the bank account that he may have paid to is shown at every visit, until it is disabled', async () => {
  await phone.enter();
  const drawn = () => screen.getByText(/银行 - /).props.children;
  await phone.open('Recharge');
  await phone.press('银行卡转账');
  const first = drawn();
  for (let visit = 0; visit < 6; visit += 1) {
    await phone.back();
    await phone.press('银行卡转账');
    expect(drawn()).toBe(first);
  }
  const account = phone.sandbox.features.wallet.merchants.find(({ userName }) => first.endsWith(String(userName)));
  Object.assign(account ?? {}, { disabled: true });
  await phone.press(first);
  await phone.fill('请输入充值金额', '500');
  await phone.press('确认');
  await phone.press('我知道了');
  for (let visit = 0; visit < 6; visit += 1) {
    await phone.back();
    await phone.press('银行卡转账');
    expect(drawn()).not.toBe(first);
  }
  Object.assign(account ?? {}, { disabled: false });
});

test('who is told to order again finds the new rate and the new address', async () => {
  await phone.enter();
  Object.assign(merchant(42), { exchangeRate: '7.2' });
  await pastCashier(phone, 'USDT转账', '100');
  Object.assign(merchant(42), {
    exchangeRate: '6.9',
    list: [
      { cName: 'ERC20', address: 'TNewOnErc' },
      { cName: 'TRC20', address: 'TNewOnTrc' },
    ],
  });
  await phone.press('已支付我要提单');
  expect(phone.toast()).toMatch('汇率已变动，请重新下单');
  await phone.back();
  expect(phone.shows('6.9')).toBe(true);
  await phone.fill('请输入充值金额', '100');
  await phone.press('TRC20');
  await phone.press('确认');
  expect(phone.shows('TNewOnTrc')).toBe(true);
  await phone.press('已支付我要提单');
  expect([phone.toast(), currentRouteName()]).toEqual(['提单成功', 'RechargeRecordList']);

  Object.assign(merchant(42), { minAmount: 6900 });
  await phone.back();
  await phone.back();
  await phone.back();
  expect([currentRouteName(), phone.shows(/1000 - /)]).toEqual(['MerchantList', true]);
});

test('a coupon that was used elsewhere stops one deposit, not every one', async () => {
  const player = await phone.enter();
  await toCashier(phone, '快捷支付', '500');
  await chooseCoupon();
  Object.assign(player.coupons[1] ?? {}, { used: true });
  await phone.press('确认');
  expect(phone.toast()).toMatch('优惠券不可用');
  await phone.press('确认');
  expect(phone.ledger().deposits).toHaveLength(1);

  Object.assign(player.coupons[1] ?? {}, { used: false });
  await toCashier(phone, '银行', '500');
  await chooseCoupon();
  await phone.press('确认');
  await phone.fill('请输入存款人姓名', '陈小明');
  Object.assign(player.coupons[1] ?? {}, { used: true });
  await phone.press('确认存款');
  expect(phone.toast()).toMatch('优惠券不可用');
  expect(phone.shows(/^优惠券已不可用/)).toBe(true);
  await phone.press('确认存款');
  expect(phone.ledger().deposits).toHaveLength(2);
});

test('coupons that couldn’t be loaded don’t pass for none', async () => {
  await phone.enter();
  phone.fault('GETCOUPONLIST', { errorcode: 100009, times: 2 });
  await toCashier(phone, '快捷支付', '500');
  await phone.press('优惠券');
  expect(phone.shows('加载失败')).toBe(true);
  await phone.press('优惠券');
  await chooseCoupon();
});

test('a transfer that is filed isn’t asked about any more', async () => {
  await phone.enter();
  await pastCashier(phone, '银行', '500');
  await phone.fill('请输入存款人姓名', '陈小明');
  const answer = phone.hold('COMPANYPARAGRAPH');
  await phone.tap('确认存款');
  await phone.tap('返回');
  expect(phone.shows(QUESTION)).toBe(true);
  await answer();
  expect([phone.toast(), phone.shows(QUESTION)]).toEqual(['提单成功', false]);
  await phone.press('返回');
  expect([phone.shows(QUESTION), currentRouteName()]).toEqual([false, 'Recharge']);
});

test('“我的VIP” counts the recharge that it has sent him to make', async () => {
  const player = await phone.enter();
  move(player, -2_000_000, '投注', Date.now());
  player.balance = 1_000_000;
  await phone.open('Member');
  await phone.press('VIP1');
  await phone.press('去充值');
  move(player, 500_000, '充值', Date.now());
  await phone.back();
  expect([currentRouteName(), phone.shows('去充值')]).toEqual(['MyVIP', false]);
});
