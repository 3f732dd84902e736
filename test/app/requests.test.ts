import { when } from 'mobx';
import { serverDate } from '@/app/lib/serverTime';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { forgetClock, serverToday } from '@/app/net/clock';
import { fastestAddress, getFastestDomain } from '@/app/net/domains';
import { type FailureReport, onError } from '@/app/net/failures';
import { forgetReplies, get, LateReply, measureClockAgain, post } from '@/app/net/httpClient';
import { currentSession } from '@/app/net/session';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { buildSettings } from '@/platform/buildSettings';
import type { Sandbox } from '../../sandbox/sandbox';
import { stopClockAt } from '../support/clock';
import { restartClient, startServer } from '../support/server';
import { signIn } from '../support/signIn';

let sandbox: Sandbox;
let reports: FailureReport[];

beforeAll(async () => {
  sandbox = await startServer();
  onError((report) => reports.push(report));
});
beforeEach(async () => {
  reports = [];
  sandbox.control.reset();
  restartClient();
  authHolder.end();
});
afterAll(() => sandbox.close());

const settle = () => new Promise((done) => setTimeout(done, 20));
const sent = (path: string) => sandbox.control.requests({ path }).length;

test('a session begins with a login, outlives a restart and ends with a logout', async () => {
  await signIn(sandbox);
  expect(auth.user).toMatchObject({ userName: 'talvix01', identity: 'normal' });

  restartClient();
  await auth.init();
  expect(auth.isLogin).toBe(true);

  expect(await auth.logout()).toMatchObject({ ok: true });
  restartClient();
  await auth.init();
  expect(auth.isLogin).toBe(false);
  expect(sent('api/User/signout')).toBe(1);
});

test('whoever has come in is known, though the first answer about him gets lost', async () => {
  sandbox.control.fault({ path: 'api/Account/getUserInfo', status: 500 });
  expect(await auth.freeTry()).toMatchObject({ ok: true });
  expect(auth.isGuest).toBe(true);

  sandbox.control.fault({ path: 'api/Account/getUserInfo', status: 500 });
  await auth.getInvitationCode();
  await auth.login('talvix01', 'Talvix2024', sandbox.control.captcha(), 'android');
  await when(() => auth.isNormalUser, { timeout: 20_000 });
});

test('a token renewed in passing is the one that the next start finds', async () => {
  await signIn(sandbox);
  const later = (minutes: number) => {
    sandbox.control.clock({ ahead: minutes * 60_000 });
    forgetClock();
  };
  later(40);
  expect(await auth.refreshBalance()).toMatchObject({ ok: true });
  await settle();
  later(50);
  restartClient();
  await auth.init();
  expect(auth.isLogin).toBe(true);
});

test('a failed first user fetch leaves the client logged out, a failed logout keeps the user', async () => {
  await signIn(sandbox);
  sandbox.control.fault({ path: 'api/User/signout', status: 500 });
  expect(await auth.logout()).toMatchObject({ ok: false });
  expect(auth.isLogin).toBe(true);

  sandbox.control.fault({ path: 'api/Account/getUserInfo', status: 500 });
  restartClient();
  await auth.init();
  expect(auth).toMatchObject({ isLogin: false, initialization: true });
  restartClient();
  await auth.init();
  expect(auth.isLogin).toBe(false);
});

test('logging out with a session that the server no longer knows succeeds', async () => {
  await signIn(sandbox);
  sandbox.control.endSessions();
  expect(await auth.logout()).toMatchObject({ ok: true });
  await settle();
  expect(reports).toEqual([]);
  expect(currentSession()?.token).toBeFalsy();
});

test('scrambled replies are read, and the sign-up body travels scrambled', async () => {
  sandbox.control.fault({ path: 'api/General/getSiteConfig', scrambled: true });
  expect(await post('SITECONFIG', { terminal: 'android', siteType: 'talvix', channelName: 'talvix' })).toHaveProperty(
    'siteName',
  );
  // The server reads the form only when both sides scramble and sign it alike.
  await auth.getInvitationCode();
  const result = await auth.regist({ userName: '' });
  expect(result).toMatchObject({ ok: false, error: { errorcode: expect.any(Number) } });
});

test('what changes something goes out once; what reads is asked for again', async () => {
  await signIn(sandbox);
  sandbox.control.fault({ path: 'api/Account/editNickname', status: 502, booked: true });
  expect(await auth.updateUserNickname({ nickname: '小满二' })).toMatchObject({ ok: false });
  expect(sent('api/Account/editNickname')).toBe(1);
  expect(reports).toHaveLength(1);

  sandbox.control.fault({ path: 'api/Account/getBalance', status: 502 });
  expect(await auth.refreshBalance()).toMatchObject({ ok: true });
  expect(sent('api/Account/getBalance')).toBe(2);
  expect(reports).toHaveLength(1);
});

test('over a cut connection what reads goes out once more, signed anew, and what changes doesn’t', async () => {
  await signIn(sandbox);
  sandbox.control.fault({ path: 'api/Account/editNickname', drop: true, booked: true });
  expect(await auth.updateUserNickname({ nickname: '小满三' })).toMatchObject({ ok: false });
  expect(sent('api/Account/editNickname')).toBe(1);
  expect(reports).toHaveLength(1);

  const path = 'api/Account/getBalance';
  sandbox.control.reset();
  sandbox.control.fault({ path, drop: true });
  expect(await auth.refreshBalance()).toMatchObject({ ok: true });
  const [first, second] = sandbox.control.requests({ path });
  expect(second?.headers.sign).not.toBe(first?.headers.sign);
  expect(reports).toHaveLength(1);

  sandbox.control.fault({ path, drop: true, times: 2 });
  expect(await auth.refreshBalance()).toMatchObject({ ok: false, error: { message: 'Network Error' } });
  expect(sent(path)).toBe(4);
  expect(reports).toHaveLength(2);
});

test('after a change of user late replies, cached replies and stores of the old one are gone', async () => {
  const emptied = jest.fn();
  const stopWatching = userBound(emptied);
  await signIn(sandbox);
  await post('GETUSERPICTURE', {}, cacheConfig.GET_USER_PICTURES);
  await post('GETUSERPICTURE', {}, cacheConfig.GET_USER_PICTURES);
  expect(sent('api/Account/getHead')).toBe(1);
  emptied.mockClear();

  const held = sandbox.control.hold({ path: 'api/Account/getBalance', errorcode: 10010 });
  const late = expect(post('GETBALANCE')).rejects.toBeInstanceOf(LateReply);
  await held.arrived;
  await auth.logout();
  held.answer();
  await late;
  await settle();
  expect(reports).toEqual([]);
  expect(emptied).toHaveBeenCalledTimes(1);
  expect(auth.user).toEqual({});

  await signIn(sandbox);
  await post('GETUSERPICTURE', {}, cacheConfig.GET_USER_PICTURES);
  expect(sent('api/Account/getHead')).toBe(2);
  stopWatching();
});

test('what is the same for everybody outlives a change of user, and is asked for once by all who want it', async () => {
  const path = 'api_talvix/Lottery/getIndexTab';
  const held = sandbox.control.hold({ path });
  const ask = () => post<unknown[]>('GETINDEXTABS', undefined, cacheConfig.GET_INDEX_TABS);
  const both = Promise.all([ask(), ask()]);
  await held.arrived;
  expect(sent(path)).toBe(1);
  authHolder.end();
  held.answer();
  const [one, other] = await both;
  expect(one?.length).toBeGreaterThan(0);
  expect(other).toBe(one);
  expect(sent(path)).toBe(2);
});

test('replies declared out of date answer no later request, be they stored or on their way', async () => {
  await signIn(sandbox);
  const path = 'api/Account/getHead';
  const ask = (page: number) => post('GETUSERPICTURE', { page }, cacheConfig.GET_USER_PICTURES);
  await ask(1);
  const held = sandbox.control.hold({ path, data: ['old'] });
  const slow = ask(2);
  await held.arrived;
  await forgetReplies('GETUSERPICTURE');
  const fresh = await ask(2);
  held.answer();
  await slow;
  expect([fresh, await ask(2)]).not.toContainEqual(['old']);
  await ask(1);
  expect(sent(path)).toBe(4);
});

test('the session goes to the API server alone', async () => {
  await signIn(sandbox);
  await get(`${sandbox.productionAddress}/files/any.json`).catch(() => undefined);
  expect(sandbox.control.requests({ path: 'files/any.json' })[0]?.headers).not.toHaveProperty('auth-token');
});

test('a refusal reaches the global handler unless its caller has dealt with it', async () => {
  await signIn(sandbox);
  const refusal = { path: 'api/Account/getBalance', errorcode: 4242, message: '不行' };
  sandbox.control.fault(refusal);
  const loud = await auth.refreshBalance();
  await settle();
  expect(loud).toMatchObject({ ok: false, error: { errorcode: 4242, message: '不行' } });
  expect(reports).toMatchObject([{ reply: { errorcode: 4242 } }]);

  sandbox.control.fault(refusal);
  const handled = await auth.refreshBalance();
  if (!handled.ok) handled.error.propagate = false;
  await settle();
  expect(reports).toHaveLength(1);
});

test('requests and days are the server’s, also when the first look at its clock fails', async () => {
  sandbox.control.clock({ ahead: -10_800_000 });
  sandbox.control.fault({ path: 'api/General/getTimestamp', drop: true, times: 2 });
  expect(await post('CAPTCHA')).toBeTruthy();
  const [, second] = sandbox.control.requests({ path: 'api/General/captcha' });
  expect(Number(second?.body.timestamp) - Date.now() / 1000).toBeCloseTo(-10_800, -1);
  expect(sent('api/General/getTimestamp')).toBe(3);
  // By the phone's clock it is the next day already.
  expect(serverToday()).toBe(serverDate(sandbox.control.now()));

  // As when the phone's own clock has been set: behind the client's back, and before its eyes.
  sandbox.control.clock({ ahead: 0 });
  await measureClockAgain();
  expect(await post('CAPTCHA')).toBeTruthy();
  sandbox.control.clock({ ahead: 7_200_000 });
  const uptime = performance.now();
  const clock = jest.spyOn(performance, 'now').mockReturnValue(uptime + 7_200_000);
  expect(await post('CAPTCHA')).toBeTruthy();
  clock.mockRestore();
});

test('a countdown isn’t late by the time that its reply took, once the server’s clock is known', async () => {
  const start = Math.floor(Date.now() / 1000) * 1000;
  const clock = stopClockAt(start);
  const askSlowly = async () => {
    const held = sandbox.control.hold({
      path: 'api_digital/LotteryIssue/getCurrentIssue',
      data: { serverTime: start / 1000 },
    });
    const reply = post<{ diff: number }>('GETCURRENTINFO', { lotteryId: 1 });
    await held.arrived;
    clock.mockReturnValue(start + 7000);
    held.answer();
    return (await reply)?.diff;
  };
  expect(await askSlowly()).toBe(0);
  sandbox.control.fault({ path: 'api/General/getTimestamp', status: 500 });
  forgetClock();
  clock.mockReturnValue(start);
  expect(await askSlowly()).toBe(7);
  clock.mockRestore();
});

describe('a production address', () => {
  beforeEach(() => {
    buildSettings.apiServer = sandbox.productionAddress;
  });
  afterEach(() => {
    buildSettings.apiServer = sandbox.address;
  });

  test('is served by the fastest domain, found once for waiting requests', async () => {
    await Promise.all([post('CAPTCHA'), post('CAPTCHA')]);
    expect(fastestAddress()).toBe(sandbox.productionAddress);
    expect(sent('info.php')).toBe(1);
  });

  test('that no domain answers for falls back to the first built-in one, and nothing is sent meanwhile', async () => {
    sandbox.control.fault({ path: 'info.php', status: 500 });
    await expect(post('CAPTCHA')).rejects.toThrow('DOMAIN CHECK FAILED');
    expect(sent('api/General/captcha')).toBe(0);
    expect(fastestAddress()).toContain(buildSettings.fallbackDomains[0]);
    expect(reports).toEqual([]);

    // The next request goes there, and has another look beside it.
    await post('CAPTCHA').catch(() => undefined);
    while (fastestAddress() !== sandbox.productionAddress) await settle();
  });

  test('stays where it is when a check hears from nobody, as without a network', async () => {
    await post('CAPTCHA');
    sandbox.control.fault({ path: 'info.php', drop: true });
    await getFastestDomain();
    expect(await post('CAPTCHA')).toBeTruthy();
  });
});

test('nothing more is asked for somebody who logs out while his record is on its way', async () => {
  await signIn(sandbox);
  sandbox.control.reset();
  const held = sandbox.control.hold({ path: 'api/Account/getUserInfo' });
  const late = expect(authHolder.getNewUser()).rejects.toBeInstanceOf(LateReply);
  await held.arrived;
  await auth.logout();
  held.answer();
  await late;
  expect(await auth.refreshBalance()).toMatchObject({ ok: true });
  await settle();
  expect([sent('api/Account/getUserInfo'), sent('api/Account/getBalance')]).toEqual([1, 0]);
  expect(reports).toEqual([]);
});

test('balances of 0 count, and the record stays the same one', async () => {
  await signIn(sandbox);
  const { user } = auth;
  sandbox.control.fault({ path: 'api/Account/getBalance', data: { accountBalance: 0, allowWithdrawAmount: '' } });
  const before = user.allowWithdrawAmount;
  await auth.refreshBalance();
  expect(auth.user).toBe(user);
  expect(user).toMatchObject({ accountBalance: 0, allowWithdrawAmount: before });
});
