import { randomUUID } from 'node:crypto';
import { type Sandbox, startSandbox } from '../../sandbox/sandbox';
import { SignedClient } from './signedClient';

const HOUR = 3_600_000;

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.control.reset());
afterAll(() => sandbox.close());

const USER = 'api/Account/getUserInfo';

async function visitor() {
  const client = new SignedClient(sandbox.address);
  await client.post('api/General/captcha');
  return { client, captcha: sandbox.control.captcha() };
}

async function player(userName = 'talvix01', password = 'Talvix2024') {
  const { client, captcha } = await visitor();
  const reply = await client.post('api/User/signIn', { userName, password, captcha, fundPassword: '' });
  expect(reply).toMatchObject({ errorcode: 200, data: { userName } });
  return client;
}

test('only requests with a good seal get through', async () => {
  const client = new SignedClient(sandbox.address);
  const nonce = randomUUID();
  expect(await client.post('api/General/aboutUs', { siteType: 'talvix' }, { nonce })).toMatchObject({ errorcode: 200 });
  for (const spoilt of [
    { nonce },
    { now: Date.now() - HOUR },
    { headers: { Sign: '0'.repeat(32) } },
    { headers: { 'verification-token': 'x' } },
    { headers: { 'X-Channel-Name': 'other' } },
  ]) {
    expect(await client.post('api/General/aboutUs', { siteType: 'talvix' }, spoilt)).toMatchObject({
      errorcode: 100001,
    });
  }
  expect(await client.post('api/General/getTimestamp', {}, { now: Date.now() - HOUR })).toMatchObject({
    errorcode: 200,
  });
});

test('a scrambled sign-up opens an account, once and with a good captcha', async () => {
  const { client, captcha } = await visitor();
  const form = { userName: 'new_member', password: 'Secret2024', mobile: '' };
  expect(await client.post('api/User/signUp', { ...form, captcha: 'no' })).toMatchObject({ message: '验证码错误' });
  expect(await client.post('api/User/signUp', { ...form, captcha })).toMatchObject({ message: '验证码错误' });

  const again = await visitor();
  const reply = await again.client.post('api/User/signUp', { ...form, captcha: again.captcha });
  expect(reply.data.couponList).not.toHaveLength(0);
  expect((await again.client.post(USER)).data.userName).toBe('new_member');

  const third = await visitor();
  const taken = await third.client.post('api/User/signUp', { ...form, captcha: third.captcha });
  expect(taken.message).toBe('帐号已存在');
});

test('a session is renewed in passing and ends with silence, with the trial, or on demand', async () => {
  const client = await player();
  const first = client.session;
  sandbox.control.clock({ ahead: HOUR });
  const now = Date.now() + HOUR;
  // A refusal brings no new token, and so costs him nothing.
  expect((await client.post('api/Account/editNickname', { nickname: 'x'.repeat(99) }, { now })).errorcode).not.toBe(
    200,
  );
  await client.post(USER, {}, { now });
  expect(client.session['auth-token']).not.toBe(first['auth-token']);
  // Requests that were under way with the old token still count.
  expect(await client.post(USER, {}, { now, headers: first })).toMatchObject({ errorcode: 200 });
  sandbox.control.clock({ ahead: 26 * HOUR });
  expect(await client.post(USER, {}, { now: Date.now() + 26 * HOUR })).toMatchObject({ errorcode: 10010 });

  sandbox.control.reset();
  const guest = new SignedClient(sandbox.address);
  expect(await guest.post(USER)).toMatchObject({ errorcode: 101021 });
  await guest.post('api/User/guestSignUp');
  for (let hours = 20; hours <= 80; hours += 20) {
    sandbox.control.clock({ ahead: hours * HOUR });
    const expected = hours > 72 ? 101053 : 200;
    expect(await guest.post(USER, {}, { now: Date.now() + hours * HOUR })).toMatchObject({ errorcode: expected });
  }

  sandbox.control.reset();
  const other = await player();
  sandbox.control.endSessions({ userName: 'talvix01' });
  expect(await other.post(USER)).toMatchObject({ errorcode: 10010 });
  expect(await other.post('api/User/signout')).toMatchObject({ errorcode: 200 });
});

test('faults befall the next request alone, before or after it has done its work', async () => {
  const client = await player();
  const rename = (nickname: string) => client.post('api/Account/editNickname', { nickname });
  const name = async () => (await client.post(USER)).data.nickname;
  await rename('甲');

  sandbox.control.fault({ path: '/api/Account/editNickname', status: 502 });
  expect(await rename('乙')).toMatchObject({ status: 502 });
  expect(await name()).toBe('甲');

  sandbox.control.fault({ path: 'api/Account/editNickname', drop: true, booked: true });
  await expect(rename('丙')).rejects.toThrow();
  expect(await name()).toBe('丙');

  sandbox.control.fault({ path: USER, scrambled: true });
  expect(await name()).toBe('丙');
  sandbox.control.fault({ path: '*', errorcode: 888, message: '维护中', data: { startTime: '1', endTime: '2' } });
  expect(await client.post(USER)).toMatchObject({ errorcode: 888, data: { endTime: '2' } });
  expect(sandbox.control.requests({ path: 'api/Account/editNickname' })).toHaveLength(3);
});

test('money goes along into a game and comes back', async () => {
  const client = await player();
  const balance = async () => Number((await client.post('api/Account/getBalance')).data.accountBalance);
  const before = await balance();
  const { gameUrl } = (await client.post('api_entertainment/GameUser/getGameUrl', { gameId: 301 })).data;
  expect(gameUrl).toContain(sandbox.gameAddress);
  expect(await balance()).toBe(0);
  await client.post('api_entertainment/GameUser/autoSwitchAmount', { platformId: 999 });
  expect(await balance()).toBe(before);
});
