import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Stores, StoresProvider } from '@/app/lib/stores';
import { storage } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { TransferTab } from '@/home/exchange/TransferTab';
import { homeStores } from '@/home/stores';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Account } from '../../sandbox/accounts';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const { change, exchangeHistory, betHistory, games } = homeStores;
const TRANSFER = 'api_entertainment/GameUser/switchAmount';
const BALANCES = 'api_entertainment/GameUser/refreshBalance';
const BETS = 'api_entertainment/GameUser/getBetRecord';
const SETTING = 'api/User/changeAutoSwitchAmount';

let sandbox: Sandbox;
let player: Account;
beforeEach(async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  await AsyncStorage.clear();
  storage.forgetMemory();
  sandbox = await startServer();
  player = sandbox.accounts.get('talvix01') as Account;
  await signIn(sandbox);
  await Promise.all([change.load(), change.getPlatformData()]);
  change.setPlatform('from', 999);
  change.setPlatform('to', '3');
});
afterEach(() => {
  toastHolder.end();
  return sandbox.close();
});

const sent = (path: string) => sandbox.control.requests({ path }).map(({ body }) => body);
const labelOf = (id: number) => change.inputObjs.find((platform) => platform.id === id)?.label;

async function transferByForm(amount: string) {
  render(
    <StoresProvider value={Object.assign(homeStores, { auth }) as unknown as Stores}>
      <DialogHost>
        <TransferTab />
      </DialogHost>
    </StoresProvider>,
  );
  fireEvent.changeText(screen.getByPlaceholderText('0'), amount);
  fireEvent.press(screen.getByLabelText('确定转换'));
  const confirm = await screen.findByLabelText('确定');
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  await waitFor(() => expect(screen.getByPlaceholderText('0').props.value).toBe(''));
}

test.each([
  ['100.50', '请输入整数金额！'],
  ['-100', '请输入正确金额！'],
  ['1e3', '请输入正确金额！'],
  ['00.', '请输入正确金额！'],
])('%s is no amount: nothing goes out, and the platforms stay chosen', async (amount, words) => {
  await transferByForm(amount);
  expect([toastHolder.toast?.text, sent(TRANSFER), change.toPlatform?.id]).toEqual([words, [], 3]);
});

test.each([
  [{}, '转换成功', 100],
  [{ data: null }, '转换成功', 100],
  [{ errorcode: 100009, message: '平台维护中' }, '平台维护中', 0],
  [{ errorcode: 100001, booked: true }, '网络异常，转换结果未知，请先查看转换记录', 100],
])('answered with %j, a transfer goes out once, says %s and shows the server’s sums', async (fault, words, moved) => {
  // Balances from before the transfer, which arrive after it.
  const held = sandbox.control.hold({ path: BALANCES });
  const late = change.load();
  await held.arrived;
  sandbox.control.fault({ path: TRANSFER, ...fault });
  await transferByForm(' 100. ');
  expect(toastHolder.toast?.text).toBe(words);
  expect(sent(TRANSFER)).toMatchObject([{ fromPlatformId: 999, toPlatformId: 3, amount: '100.' }]);
  expect(change.fromPlatform).toBeUndefined();

  held.answer();
  await late;
  await waitFor(() => expect([change.balanceState, exchangeHistory.list.state]).toEqual(['success', 'success']));
  expect([labelOf(999), labelOf(3)]).toEqual([`主账户    ${28888.5 - moved}`, `银河电子    ${moved}`]);
  expect(exchangeHistory.list.rows[0]?.amount === '100').toBe(moved > 0);
});

test('a platform without an id can’t be chosen, and one without a name shows no junk', async () => {
  const data = [
    { id: null, name: '坏' },
    { id: 77, name: null, balance: 5 },
  ];
  sandbox.control.fault({ path: 'api_entertainment/GamePlatform/getAll', data });
  await change.getPlatformData();
  change.resetPlatform();
  expect([change.fromPlatform, change.inputObjs.map(({ label }) => label)]).toEqual([undefined, ['    5']]);
});

test('a return leaves fractions behind, and no transfer goes out beside it; the pickers follow', async () => {
  player.platformBalances.set(1, 12_500);
  const both = await Promise.all([change.switchAmountToMain(), change.switchAmount('5')]);
  expect(both.map(({ status }) => status)).toEqual(['sent', 'busy']);
  expect([labelOf(999), labelOf(1)]).toEqual(['主账户    28900.5', '星海真人    0.5']);
});

test('自动转额 is turned only once it is known, one change at a time, and is read again after a failure', async () => {
  await change.updateAutoSwitchAmount();
  expect([sent(SETTING).length, change.autoSwitchAmount.value]).toEqual([0, true]);

  await Promise.all([change.updateAutoSwitchAmount(), change.updateAutoSwitchAmount()]);
  expect([sent(SETTING).length, change.autoSwitchAmount.value]).toEqual([1, false]);
  await games.fetchGameUrl(301, false);
  expect(player.balance).toBe(28_888_500);

  sandbox.control.fault({ path: SETTING, status: 502, booked: true });
  await change.updateAutoSwitchAmount();
  await waitFor(() => expect(change.autoSwitchAmount).toMatchObject({ value: true, loadStatus: 'failed' }));
});

test('a game played and left stands in both records, and only its bet changes the sum', async () => {
  const game = await games.fetchGameUrl(301, false);
  await fetch(game.ok ? game.data : '', { method: 'POST', body: JSON.stringify({ guess: 'big', stake: 10 }) });
  await games.autoSwitch(999);
  await Promise.all([change.load(), exchangeHistory.getSwitchRecord(), betHistory.getSwitchRecord()]);
  const [bet] = betHistory.list.rows;
  expect(bet).toMatchObject({ platformName: '银河电子', betAmount: '10' });
  const sum = `${28878.5 + Number(bet?.bonus)}`;
  expect(exchangeHistory.list.rows.slice(0, 2)).toMatchObject([{ amount: sum }, { amount: '28888.5' }]);
  expect(change.platformData.filter(({ balance }) => balance !== '0')).toMatchObject([{ balance: sum }]);
});

test('records come page by page to their end, and go with their user', async () => {
  await Promise.all([exchangeHistory.getSwitchRecord(), betHistory.getBetInfo({ status: 0, categoryId: 'all' }, true)]);
  for (let more = 0; more < 4; more++) {
    await Promise.all([exchangeHistory.loadMoredigital(), betHistory.loadMoreBetInfo({ status: 0 })]);
  }
  expect([exchangeHistory.list.rows.length, betHistory.records[0].rows.length]).toEqual([33, 65]);
  expect(sent('api_entertainment/GameUser/getSwitchRecord')).toHaveLength(3);
  expect(sent(BETS)).toMatchObject([1, 2, 3].map((page) => ({ page, count: 30, categoryId: '', platformId: '11' })));

  authHolder.end();
  expect([exchangeHistory.list.rows, betHistory.records[0].rows, change.platformData, change.inputObjs].flat()).toEqual(
    [],
  );
});

test('a list by status keeps its rows for the same filter, and none for another section', async () => {
  const list = betHistory.records[1];
  await betHistory.getBetInfo({ status: 1 });
  const again = betHistory.getBetInfo({ status: 1, categoryId: 'all', platformId: 'all', startTime: '', endTime: '' });
  expect(list.rows).not.toEqual([]);
  await again;
  sandbox.control.fault({ path: BETS, errorcode: 5000 });
  await betHistory.getBetInfo({ status: 1 }, true);
  expect([list.rows, list.state]).toEqual([[], 'failed']);
});
