import { waitFor } from '@testing-library/react-native';
import { onError } from '@/app/net/failures';
import { post } from '@/app/net/httpClient';
import { storage } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { moneyOrder, OrderKind } from '@/app/session/moneyOrder';
import { localStore } from '@/platform/localStore';
import { showConfirm } from '@/ui/dialogs/alerts';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

jest.mock('@/ui/dialogs/alerts');
const asked = jest.mocked(showConfirm);

const PATH = 'api/Account/editHead';
const send = () => post('UPDATEUSERPICTURE', { head: 1 });
const sent = () => sandbox.control.requests({ path: PATH }).length;
const kindOf = (name: string, more = {}) => new OrderKind(name, { action: '提款', records: '提现记录', ...more });

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
beforeEach(async () => {
  jest.restoreAllMocks();
  asked.mockReset();
  sandbox.control.reset();
  await signIn(sandbox);
});
afterAll(() => {
  toastHolder.end();
  return sandbox.close();
});

test('whoever kills the client while an order is out is asked before his next one; his name lies nowhere', async () => {
  void moneyOrder(kindOf('killed'), () => new Promise(() => undefined));
  const marks = async () => (await localStore.keys()).filter((key) => key.includes('killed'));
  await waitFor(async () => expect(await marks()).toHaveLength(1));
  expect((await marks())[0]).not.toContain('talvix01');

  storage.forgetMemory();
  const kind = kindOf('killed');
  asked.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  expect(await moneyOrder(kind, send)).toEqual({ status: 'busy' });
  expect(asked).toHaveBeenCalledWith({ title: '上次提款结果未知，请先查看提现记录。是否继续提款？' });
  expect(sent()).toBe(0);
  expect(await moneyOrder(kind, send)).toMatchObject({ status: 'sent' });
  expect(await moneyOrder(kind, send)).toMatchObject({ status: 'sent' });
  expect(asked).toHaveBeenCalledTimes(2);
});

test('what is booked once at most is tried again without a question', async () => {
  const kind = kindOf('once', { booksOnce: true, unknownText: '网络异常，领取结果未知' });
  sandbox.control.fault({ path: PATH, drop: true });
  expect(await moneyOrder(kind, send)).toEqual({ status: 'unknown' });
  expect(toastHolder.toast?.text).toBe('网络异常，领取结果未知');
  expect(await moneyOrder(kind, send)).toMatchObject({ status: 'sent' });
  expect(asked).not.toHaveBeenCalled();
});

test.each([undefined, 400])('a refusal with status %s reaches its caller with code and data', async (status) => {
  const handler = jest.fn();
  onError(handler);
  sandbox.control.fault({ path: PATH, status, errorcode: 103012, message: '赔率已变化', data: { odds: 2 } });
  const result = await moneyOrder(kindOf('refused'), send);
  expect(result).toMatchObject({ error: { errorcode: 103012, message: '赔率已变化', data: { odds: 2 } } });
  // He can still keep the global handler quiet.
  if (!status) expect(handler).not.toHaveBeenCalled();
});

test('a refusal brings up to date what the client judges by', async () => {
  sandbox.control.fault({ path: PATH, errorcode: 103001 });
  sandbox.control.fault({ path: 'api/Account/getBalance', data: { accountBalance: 5, allowWithdrawAmount: 3 } });
  await moneyOrder(kindOf('poor'), send);
  await waitFor(() => expect(auth.user).toMatchObject({ accountBalance: 5, allowWithdrawAmount: 3 }));
});

test.each([
  [{ status: 400, errorcode: 100001, scrambled: true }, 'unknown', '网络异常，提款结果未知，请先查看提现记录'],
  [{ status: 408 }, 'unknown', '网络异常，提款结果未知，请先查看提现记录'],
  [{ status: 403, errorcode: 103001, message: '余额不足', scrambled: true }, 'failed', '余额不足'],
  [{ status: 404, errorcode: 103001, message: '通道已关闭' }, 'failed', '通道已关闭'],
])('%j ends as %s, and is told', async (fault, status, text) => {
  sandbox.control.fault({ path: PATH, ...fault });
  expect(await moneyOrder(kindOf(`status${fault.status}`), send)).toMatchObject({ status });
  expect(toastHolder.toast?.text).toBe(text);
});

test('a balance that can’t be refreshed doesn’t drown what is said about the order', async () => {
  const handler = jest.fn();
  onError(handler);
  sandbox.control.fault({ path: 'api/Account/getBalance', drop: true, times: 9 });
  await moneyOrder(kindOf('offline'), send);
  await waitFor(() => expect(handler).toHaveBeenCalledWith(expect.objectContaining({ quiet: true })));
});

test('a storage that fails stops no order', async () => {
  for (const act of ['read', 'write', 'remove'] as const) jest.spyOn(localStore, act).mockRejectedValue(new Error());
  expect(await moneyOrder(kindOf('full'), send)).toMatchObject({ status: 'sent' });
});

test('an order never goes out in the name of somebody who has come meanwhile', async () => {
  const ready = async () => (await auth.freeTry()).ok;
  expect(await moneyOrder(kindOf('other'), send, { ready })).toEqual({ status: 'busy' });
  expect(sent()).toBe(0);
});
