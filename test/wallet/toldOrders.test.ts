import '../app/routes/nativeParts';
import { forgetClock } from '@/app/net/clock';
import { REQUEST_KEYS, type RequestKey } from '@/app/net/requestKeys';
import { startWalletPhone, type WalletPhone } from './walletPhone';
import { toCashier } from './ways';

let phone: WalletPhone;

beforeAll(async () => {
  phone = await startWalletPhone();
});
afterAll(() => phone.close());

/** Books the next order of this key, and cuts every request after it. */
const loseLineBehind = (key: RequestKey) =>
  phone.sandbox.control.fault({
    path: REQUEST_KEYS[key],
    pause: async () => phone.sandbox.control.fault({ path: '*', drop: true, times: 1000 }),
  });

/** The way to each order, up to the press that sends it. */
const orders: [RequestKey, string, string, () => Promise<void>][] = [
  [
    'WITHDRAWALS',
    '确认',
    '提款成功',
    async () => {
      await phone.open('WithDraw');
      await phone.press('提现金额');
      await phone.type('120');
      await phone.press('确认');
      await phone.type('123456');
    },
  ],
  ['ONLINERECHARGE', '确认', '充值成功，已从Ombrix钱包扣款', () => toCashier(phone, 'Ombrix', '200')],
  [
    'FINAL_BET',
    '一键下注',
    '下注成功',
    async () => {
      await phone.press(/^一分时时彩/);
      await phone.press('机选');
    },
  ],
];

test.each(orders)('%s: after "%s" the line breaks, and "%s" can be read first', async (key, send, text, fill) => {
  await phone.enter();
  await fill();
  loseLineBehind(key);
  await phone.press(send);
  expect(phone.toast()).toBe(text);
  await phone.endToast();
  expect(phone.toast()).toBe('网络异常,请检查网络!');
  phone.sandbox.control.reset();
  // Its clock has been set back too.
  forgetClock();
  await phone.endToast();
});
