// The real client as Android: login, a bet, and every route of the route table.
//
// A route that needs params, another account or a way there gets a line in its feature's file in `openings/`.
// A few routes only: npx jest test/app/routes -t 'opens (Notice|Games)$'
import './nativeParts';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { screen } from '@testing-library/react-native/pure';
import { currentRouteName } from '@/app/navigation/navigation';
import type { RouteName } from '@/app/navigation/routes';
import { screens } from '@/app/root/screens';
import { auth } from '@/app/session/auth';
import { localStore } from '@/platform/localStore';
import { DEMO_ACCOUNTS } from '../../../sandbox/demoAccounts';
import { type Openings, type Phone, startPhone } from './phone';
import { allStores, contentsOf, leftIn } from './traces';

const folder = join(__dirname, 'openings');
const openings: Openings = Object.assign(
  {},
  ...readdirSync(folder).map((file) => require(join(folder, file)).openings),
);

let phone: Phone;
let stores: ReturnType<typeof allStores>;
let untouched: ReturnType<typeof contentsOf>;
beforeAll(async () => {
  phone = await startPhone();
  stores = allStores();
  untouched = contentsOf(stores);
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
test('after a logout every store is as it began, and nothing shown or kept tells of those who were there', async () => {
  await phone.goHome();
  await phone.signIn();
  for (const tab of ['Order', 'Member'] as const) await phone.open(tab);
  // These hold nothing of him after the routes above.
  await phone.open('OrderShare', { hallId: 1 });
  await phone.open('Attendance');
  await phone.press('立即签到');
  await openings.Games?.(phone);
  const accounts = [...phone.sandbox.accounts.values()];
  const marks = accounts.flatMap(({ userName, realName, coupons, devices }) => [
    userName,
    realName,
    ...coupons.map(({ name }) => name),
    ...devices.map(({ deviceName }) => deviceName),
  ]);
  async function traces() {
    const kept = await Promise.all((await localStore.keys()).map((key) => localStore.read(key)));
    const shown = screen.queryAllByText(/./, { includeHiddenElements: true }).flatMap(({ children }) => children);
    const told = (held: unknown) => marks.filter((mark) => mark && JSON.stringify([held]).includes(mark));
    // What counts as nobody's is searched too, but for where the login form remembers a name.
    const remembers = /^(signIn.lastLoginUsername|rememberedLogin.usetting|storage.memory)$/;
    const fields = Object.entries(contentsOf(stores)).filter(([name]) => !remembers.test(name));
    return [
      ...leftIn(stores, untouched),
      ...told([kept, shown.filter((child) => typeof child === 'string')]),
      ...fields.flatMap(([name, held]) => told(held).map((mark) => `${name}: ${mark}`)),
    ];
  }
  expect(await traces()).toEqual(expect.arrayContaining(['currentUser.user', DEMO_ACCOUNTS[0].userName]));

  await auth.logout();
  await phone.settle();
  expect(await traces()).toEqual([]);
});
