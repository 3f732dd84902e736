import { act } from '@testing-library/react-native/pure';
import { currentRouteName, endSignIn, goBack } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { recharge } from '@/wallet/recharge/rechargeStore';
import { withDraw } from '@/wallet/withdraw/withDrawStore';
import type { Account } from '../../sandbox/accounts';
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { startWalletPhone, type WalletPhone } from './walletPhone';
import { toCashier } from './ways';

let phone: WalletPhone;
beforeAll(async () => {
  phone = await startWalletPhone();
});
afterEach(() => expect(phone.takeTroubles()).toEqual([]));
afterAll(() => phone.close());

/** The server has forgotten the player, and the client has sent him to the login. */
async function loseSession() {
  await act(async () => {
    auth.sessionLost();
  });
  await phone.open('Login');
}

async function logIn(player: Pick<Account, 'userName' | 'password'>) {
  await phone.signIn(player);
  await act(async () => endSignIn());
  await phone.settle();
}

async function fillTransferForm() {
  await toCashier(phone, '银行', '500');
  await phone.press('优惠券');
  await phone.press('新人通用券');
  await phone.press('确定');
  await phone.press('确认');
  await phone.fill('请输入存款人姓名', '陈小明');
  await phone.fill('请输入存款金额', '600');
}

test('a transfer is reported as it was filled in before the login, with its coupon', async () => {
  const player = await phone.enter();
  await fillTransferForm();
  await loseSession();
  await logIn(player);
  await phone.press('确认存款');
  expect(phone.sent('COMPANYPARAGRAPH')).toMatchObject([{ userName: '陈小明', amount: '600', couponId: 2 }]);
});

test('another player finds nothing of that form', async () => {
  await phone.enter();
  await fillTransferForm();
  await loseSession();
  await logIn(DEMO_ACCOUNTS[0]);
  expect([currentRouteName(), recharge.companyModeAttrs.userName]).toEqual(['Home', '']);
});

test('an amount that has become too low for the coupon is reported without it, and the form says so', async () => {
  await phone.enter();
  await fillTransferForm();
  expect(phone.shows(/本次不使用优惠券/)).toBe(false);
  await phone.fill('请输入存款金额', '199');
  expect(phone.shows(/本次不使用优惠券/)).toBe(true);
  await phone.press('确认存款');
  expect(phone.sent('COMPANYPARAGRAPH')).toMatchObject([{ amount: '199', couponId: '' }]);
});

test('the amount of a withdrawal waits for its player, and for nobody else', async () => {
  const player = await phone.enter();
  await phone.open('WithDraw');
  await act(async () => withDraw.updateFormData({ amount: '321' }));
  await loseSession();
  await logIn(player);
  expect(phone.shows(/321/)).toBe(true);
  await loseSession();
  await logIn(DEMO_ACCOUNTS[0]);
  expect([currentRouteName(), withDraw.form.amount]).toEqual(['Home', '']);
});

test('the cashier offers coupons and counts coins again', async () => {
  const player = await phone.enter();
  await toCashier(phone, 'Ombrix', '500');
  await loseSession();
  await logIn(player);
  expect([phone.shows('优惠券'), phone.shows('O币数量：5000')]).toEqual([true, true]);
});

test.each([
  ['RechargeRecordList', '暂无记录'],
  ['WithDrawCheckList', /^暂无/],
  ['WithDraw', '华岳银行'],
  ['RechargeInsteadWithdraw', '可提现金额:1000元'],
] as const)('%s asks for a login, and is loaded again after it', async (route, text) => {
  const player = await phone.enter();
  await phone.open(route);
  await loseSession();
  await act(async () => goBack());
  await phone.press('登录/注册');
  await logIn(player);
  expect([currentRouteName(), phone.shows(text), phone.shows('暂未登录')]).toEqual([route, true, false]);
});
