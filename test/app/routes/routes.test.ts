// The real client as Android: login, a bet, and every route of the route table.
//
// A route that needs params, another account or a way there gets a line in its feature's file in `openings/`.
// A few routes only: npx jest test/app/routes -t 'opens (Notice|Games)$'
import './nativeParts';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { addStores } from '@/app/lib/stores';
import { currentRouteName } from '@/app/navigation/navigation';
import type { RouteName } from '@/app/navigation/routes';
import { screens } from '@/app/root/screens';
import { auth } from '@/app/session/auth';
import { localStore } from '@/platform/localStore';
import { DEMO_ACCOUNTS } from '../../../sandbox/demoAccounts';
import { type Openings, type Phone, startPhone } from './phone';
import { tracesIn } from './traces';

const folder = join(__dirname, 'openings');
const openings: Openings = Object.assign(
  {},
  ...readdirSync(folder).map((file) => require(join(folder, file)).openings),
);

let phone: Phone;
beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone.close());

test('a player starts the client, logs in by the form and bets', async () => {
  const { press, fill, sandbox } = phone;
  const [{ userName, password }] = DEMO_ACCOUNTS;
  await phone.skipSplash();
  await press('登录');
  await fill('请输入会员帐号', userName);
  await fill('请输入密码', password);
  await fill('请输入验证码', sandbox.control.captcha());
  await press('登录');

  const balance = () => Number(sandbox.accounts.get(userName)?.balance);
  const before = balance();
  await press(/^一分时时彩/);
  await press('机选');
  await press('一键下注');
  expect(before - balance()).toBe(2000);
  expect(phone.takeTroubles()).toEqual([]);
});

test.each(Object.keys(screens) as RouteName[])('opens %s', async (route) => {
  await phone.goHome();
  await phone.signIn();
  await (openings[route]?.(phone) ?? phone.open(route));
  await phone.until(() => currentRouteName() === route);
  expect({ route: currentRouteName(), troubles: phone.takeTroubles() }).toEqual({ route, troubles: [] });
});

// Last of all: a store that doesn't forget its user still holds what the routes above have loaded into it.
test('after a logout no store and nothing kept on the phone tells of those who were there', async () => {
  await phone.goHome();
  await phone.signIn();
  const { accounts } = phone.sandbox;
  const marks = [...accounts.values()].flatMap(({ userName, realName, coupons, devices }) => [
    userName,
    realName,
    ...coupons.map(({ name }) => name),
    ...devices.map(({ deviceName }) => deviceName),
  ]);
  const balance = `^${Number(accounts.get(DEMO_ACCOUNTS[0].userName)?.balance) / 1000}0*$`;
  const orderOrCardNumber = /^[A-Z]*\d{16,}$/.source;
  const personal = new RegExp([...marks.filter(Boolean), balance, orderOrCardNumber].join('|'));
  async function traces() {
    const kept = await Promise.all((await localStore.keys()).map(async (key) => [key, await localStore.read(key)]));
    return tracesIn({ ...addStores({}), kept: Object.fromEntries(kept) }, personal);
  }
  expect(await traces()).toContain('.auth.user.userName');

  await auth.logout();
  await phone.settle();
  // The login form remembers a name for whoever asks it to.
  expect((await traces()).filter((path) => !/usetting|lastLoginUsername/.test(path))).toEqual([]);
});
