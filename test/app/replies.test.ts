import { when } from 'mobx';
import { post } from '@/app/net/httpClient';
import { REQUEST_KEYS, type RequestKey } from '@/app/net/requestKeys';
import { storage } from '@/app/net/storage';
import { REPLY_SHAPES, tidyReply } from '@/app/net/tidyReply';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { moneyOrder } from '@/app/session/moneyOrder';
import { bankCard } from '@/wallet/payout/bankCardStore';
import { withdrawalOrders } from '@/wallet/shared/orderKinds';
import { withDraw } from '@/wallet/withdraw/withDrawStore';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startServer();
});
beforeEach(() => {
  sandbox.control.reset();
  authHolder.end();
});
afterAll(() => sandbox.close());

const answer = (key: RequestKey, data: unknown, times = 1) =>
  sandbox.control.fault({ path: REQUEST_KEYS[key], data, times });

test.each<[RequestKey, unknown, unknown]>([
  ['ABC', null, undefined],
  ['ABC', { a: null, rows: [null, { b: null }], none: [null] }, { rows: [{}], none: [] }],
  ['ABC', { odds: [1, null, '2'] }, { odds: [1, null, '2'] }],
  [
    'ABC',
    [{ endTime: '1800000000', sportId: '0', platformId: 'all', status: 'wait', issueNo: 611, maxOdds: 1.98 }],
    [{ endTime: 1800000000, sportId: 0, platformId: 'all', status: 'wait', issueNo: '611', maxOdds: '1.98' }],
  ],
  [
    'GETLOTTERYLIST',
    [{ lotteryList: '' }, { lotteryList: [{ status: '1' }] }],
    [{ lotteryList: [] }, { lotteryList: [{ status: 1 }] }],
  ],
  ['GET_WITHDRAW_CONFIG', { withdrawType: {}, showWithdrawType: '' }, { withdrawType: [], showWithdrawType: [] }],
  ...['', '2026-01-01 12:00:00', '007', '12345678901234567890'].map((endTime): [RequestKey, unknown, unknown] => [
    'ABC',
    { endTime },
    { endTime },
  ]),
  // A fixed amount is a text; 0 says that there is none.
  ['RECHARGEGROUP', [{ fixedAmount: 0, bank: {} }], [{ fixedAmount: 0, bank: [] }]],
  ['GETTREND', { rows: [null, { a: null }] }, { rows: [null, {}] }],
  ['CASHBACK_VIPPERCENT', [null, { data: [null, { name: 'VIP2' }] }], [{ data: [null, { name: 'VIP2' }] }]],
  [
    'EVENTSLIST',
    { result: [{ schedules: '' }, { schedules: [{ games: {} }] }, { games: null }] },
    { result: [{ schedules: [] }, { schedules: [{ games: [] }] }, {}] },
  ],
  // Only the text "1" opens one of these switches, and only the number 1 marks a tab or a game.
  ...['1', 1].map((one): [RequestKey, unknown, unknown] => {
    const switches = { bankTransferSwitch: one, missionSystemStatus: one, multiBanksSwitch: one };
    const sent = { ...switches, isPlatform: one, isVertical: one };
    return ['ABC', sent, sent];
  }),
  ['GETWAGETYPE', [{ type: '32' }, { type: 32 }], [{ type: '32' }, { type: 32 }]],
  ['GETMATCHLIST', { result: [{ homeScore1h: null, homeName: null }] }, { result: [{ homeScore1h: null }] }],
])('%s: %j is read as %j', (key, sent, read) => {
  expect(tidyReply(sent, REPLY_SHAPES[key])).toStrictEqual(read);
});

test.each<RequestKey>([
  // They go back to the server.
  ...(['GETALIPAY', 'GET_OMBRIX', 'BANKCARDLIST', 'RECHARGEGROUP', 'FRIENDRECHARGE'] as const),
  ...(['GETDIGITALORDERS', 'GETDIGITALODERDETAIL', 'BETLIST', 'GETINVITATIONCODELIST'] as const),
  // Only a popup with a number can count as read.
  'ADVERTISEMENT',
])('ids in %s keep their form', (key) => {
  const rows = [{ id: '32' }, { id: 32 }];
  expect(tidyReply(rows, REPLY_SHAPES[key])).toEqual(rows);
});

test.each(['32', 32])('a withdrawal names the bank card as the server does: %j', async (id) => {
  await signIn(sandbox);
  answer('GETBANKS', [{ id, name: '华岳银行' }]);
  await bankCard.getBankCards();
  await withDraw.getWithdrawConfig();
  withDraw.preprocess();
  await withDraw.withdrawals({ ...withDraw.request, fundsPassword: '123456' });
  const [sent] = sandbox.control.requests({ path: REQUEST_KEYS.WITHDRAWALS });
  expect(sent?.body).toMatchObject({ withdrawType: 1, userBankId: id });
});

test('the data of a refusal is tidied too', async () => {
  sandbox.control.fault({ path: REQUEST_KEYS.CAPTCHA, errorcode: 4242, data: { style: 'dialog', left: null } });
  await expect(post('CAPTCHA')).rejects.toHaveProperty('data', { style: 'dialog' });
});

test.each([[null], [[]], [{}]])(
  'a hot configuration of %j leaves the site’s values, and the login open',
  async (hot) => {
    const registerExtendConf = { needMobile: 1 };
    await storage.remove('SITECONFIG');
    answer('SITECONFIG', { siteName: 'site', registerExtendConf }, 9);
    answer('GETHOTCONFIG', hot, 9);
    expect(await auth.getSiteConfig()).toMatchObject({ ok: true });
    expect(auth.siteConfig).toMatchObject({ siteName: 'site', registerExtendConf });
    await signIn(sandbox);
    expect(auth.isLogin).toBe(true);
  },
);

test('a null in the hot configuration takes the site’s value away', async () => {
  await storage.remove('SITECONFIG');
  answer('SITECONFIG', { siteName: 'site', service: 'https://service.example' });
  answer('GETHOTCONFIG', { service: null });
  await auth.getSiteConfig();
  expect(auth.siteConfig.siteName).toBe('site');
  expect(auth.siteConfig.service).toBeUndefined();
});

test('a player whose name has digits alone can order, also where the server writes it as a number', async () => {
  await signIn(sandbox);
  answer('GETUSERINFO', { userName: 13800138, nickname: 8 }, 9);
  await auth.refresh();
  expect(auth.user).toMatchObject({ userName: '13800138', nickname: '8' });
  expect(await moneyOrder(withdrawalOrders, async () => 'booked')).toEqual({ status: 'sent', data: 'booked' });
});

test('an empty user record takes nobody’s place, and fails no login', async () => {
  answer('GETUSERINFO', null);
  await auth.getInvitationCode();
  await auth.login('talvix01', 'Talvix2024', sandbox.control.captcha(), 'android');
  await when(() => auth.isLogin, { timeout: 20_000 });
  answer('GETUSERINFO', {}, 2);
  const { userName, accountBalance } = auth.user;
  await auth.refresh();
  await auth.safeUpdateUser(true);
  expect(auth.user).toMatchObject({ userName, accountBalance });
});
