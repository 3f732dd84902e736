import { waitFor } from '@testing-library/react-native';
import { isOn } from '@/app/lib/records';
import { auth } from '@/app/session/auth';
import { trustDevice } from '@/app/session/trustDevice';
import { bindCard } from '@/security/payout/bindCardStore';
import { securityCenter } from '@/security/securityCenterStore';
import { bankCard } from '@/wallet/payout/bankCardStore';
import { digitalWallet } from '@/wallet/payout/digitalWalletStore';
import { ombrix } from '@/wallet/payout/ombrixStore';
import { type Account, newAccount } from '../../sandbox/accounts';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const name = '李四';
const fundPassword = '012345';
const address = 'T9yD14Nj9j7xAB4dbGeiX9h8unkKHxuWwb';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
  await auth.getSiteConfig();
});
afterAll(() => sandbox.close());
beforeEach(() => newPlayer());

async function newPlayer(known: Partial<Account> = { realName: name, fundPassword }) {
  sandbox.control.reset();
  const account = newAccount(`player${sandbox.accounts.size}`, 'Abcdef12', 'normal', 0);
  sandbox.accounts.set(account.userName, Object.assign(account, known));
  await signIn(sandbox, account);
}

async function newCaptcha() {
  await auth.getInvitationCode();
  return sandbox.control.captcha();
}

const bindAddress = (captcha: string, type = 3, bankId = 21) =>
  digitalWallet.addBindAddress({ type, bankId, address, captcha, captchaType: 1 });

const bindings = [
  {
    path: 'api/UserConfig/bindCard',
    bind: (captcha: string) =>
      bindCard.bindCard({ id: 2, cardNumber: '6217000010000472', address: '城西', captcha, name }),
    isKnown: () => bankCard.cards.length > 0 && isOn(auth.user.isBindBank),
  },
  {
    path: 'api/UserConfig/bindAlipay',
    bind: (captcha: string) => bindCard.bindAlipay({ alipayAccount: '13912345678', captcha, name }),
    isKnown: () => bankCard.alipays.length > 0 && isOn(auth.user.isBindAlipay),
  },
  {
    path: 'api_talvix/OMBRIXDeepBind/bind',
    bind: (captcha: string) => bindCard.bindOmbrix({ userName: '13912345678', password: 'secret', captcha }),
    isKnown: () => ombrix.isBind,
  },
  { path: 'api/User/addBindAddress', bind: bindAddress, isKnown: () => digitalWallet.bindAddrList.length > 0 },
  {
    path: 'api/User/addBindDevice',
    bind: () => trustDevice.addBindDevice({ name: '手机', fundPassword }),
    isKnown: () => trustDevice.bindDevices.length > 0 && isOn(auth.user.isSetBindDevice),
  },
];

describe.each([
  ['a lost answer', { drop: true }],
  ['the refusal of a request that the browser has repeated', { errorcode: 100001 }],
])('%s is no success, but what the server has taken shows', (_what, fault) => {
  test.each(bindings)('$path', async ({ path, bind, isKnown }) => {
    sandbox.control.fault({ path, booked: true, ...fault });
    expect((await bind(await newCaptcha())).ok).toBe(false);
    await waitFor(() => expect(isKnown()).toBe(true));
    expect(sandbox.control.requests({ path })).toHaveLength(1);
  });
});

test('what was accepted is known, although nothing can be loaded behind it', async () => {
  // A legal name belongs to one account.
  sandbox.accounts.clear();
  await newPlayer({});
  sandbox.control.fault({ path: 'api/Account/getUserInfo', status: 500, times: 99 });
  await securityCenter.bindUserConfig({ realName: name, fundsPassword: fundPassword });
  await ombrix.getBindedOmbrixAddrs();
  sandbox.control.fault({ path: 'api_talvix/OMBRIXDeepBind/getOmPay', status: 500, times: 99 });
  for (const { bind } of bindings.slice(0, 3)) await bind(await newCaptcha());
  expect(auth.user).toMatchObject({ isSetFundPassword: 1, realName: name, isBindBank: 1, isBindAlipay: 1 });
  expect(ombrix.hasAnswer).toBe(false);
});

test('a late record from before a change does not undo it', async () => {
  sandbox.accounts.clear();
  await newPlayer({});
  const held = sandbox.control.hold({ path: 'api/Account/getUserInfo' });
  const old = auth.refresh();
  await held.arrived;
  await securityCenter.bindUserConfig({ realName: name, fundsPassword: fundPassword });
  held.answer();
  await old;
  expect(auth.user).toMatchObject({ isSetFundPassword: 1, realName: name });
});

test('the next user finds no account, address or device of the last one', async () => {
  for (const { bind, isKnown } of bindings) {
    expect((await bind(await newCaptcha())).ok).toBe(true);
    await waitFor(() => expect(isKnown()).toBe(true));
  }
  await newPlayer();
  const { cards, alipays } = bankCard;
  expect([...cards, ...alipays, ...digitalWallet.bindAddrList, ...trustDevice.bindDevices]).toEqual([]);
  expect([ombrix.isBind, ombrix.hasAnswer]).toEqual([false, false]);
  await digitalWallet.getBindAddressList();
  expect(digitalWallet.bindAddrList).toEqual([]);
});

test('a binding that ends after its user has left asks for nothing more', async () => {
  const path = 'api/User/addBindDevice';
  const held = sandbox.control.hold({ path });
  const adding = trustDevice.addBindDevice({ name: '手机', fundPassword });
  await held.arrived;
  auth.sessionLost();
  held.answer();
  expect((await adding).ok).toBe(false);
  await newCaptcha();
  expect(sandbox.control.requests({ path: 'api/User/getBindList' })).toEqual([]);
});

test('a new address shows at once with its category, which is no longer offered, whatever was cached', async () => {
  const free = () => digitalWallet.categories.map(({ displayName }) => displayName);
  await bindAddress(await newCaptcha(), 5, 11);
  await digitalWallet.getUnbindAddrCategories();
  expect(free()).toEqual(['星桥钱包', 'USDT-TRC20', 'USDT-ERC20']);
  expect(digitalWallet.hideUsdtList).toBe(true);

  await bindAddress(await newCaptcha());
  expect(free()).toEqual(['星桥钱包', 'USDT-ERC20']);
  expect(digitalWallet.bindAddrList).toMatchObject([
    { id: 11, type: 5, displayName: '云帆钱包' },
    { id: 21, type: 3, name: 'TRC20', address },
  ]);
  expect(digitalWallet.hideUsdtList).toBe(false);

  auth.siteConfig = { ...auth.siteConfig, digitalWalletAddressSwitch: '0' };
  await digitalWallet.getUnbindAddrCategories();
  expect(free()).toEqual(['USDT-ERC20']);
});

test('without the chains the addresses have failed to load: none shows without the name of its own', async () => {
  sandbox.control.fault({ path: 'api/Withdraw/getUsdtList', errorcode: 100009 });
  expect((await digitalWallet.getBindAddressList()).ok).toBe(false);
  expect((await digitalWallet.getBindAddressList()).ok).toBe(true);
});
