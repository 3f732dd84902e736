/*
 * Runs the client's order stores against a sandbox server and checks both what they show and which
 * requests they send. A test books bets directly at the server or sets a fault for one path, calls
 * a store method, then compares the store's fields with the recorded request bodies. The stores
 * are shared module objects, while the server and the sign-in are new for each test. A fault has
 * to be set just before the call it is meant for, since the next request to its path uses it up
 * unless it says otherwise.
 */
import { when } from 'mobx';
import { REQUEST_KEYS } from '@/app/net/requestKeys';
import { auth } from '@/app/session/auth';
import { orderDetail } from '@/orders/details/orderDetailStore';
import { anyChoice, anyTime, orderScreen } from '@/orders/filters/orderScreenStore';
import { digitalOrders, SportOrders } from '@/orders/lists/orderLists';
import { order } from '@/orders/lists/orderStore';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';
import { placeBet, playerOf } from './support';

const { GETDIGITALODERDETAIL: DETAIL, REFUNDORDER, GETSPORTSORDERS, GET_NEW_SPORT_LIST, GETSPORTLIST } = REQUEST_KEYS;

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startServer({ lottery: { period: 3600 } });
  await signIn(sandbox);
});
afterEach(async () => {
  toastHolder.end();
  await sandbox.close();
});

/**
 * The nonce and the timestamp are taken out, as they belong to the single request and would defeat
 * an exact comparison. What remains is what the store itself chose to send.
 */
const bodies = (path: string) =>
  sandbox.control.requests({ path }).map(({ body: { nonce: _nonce, timestamp: _time, ...body } }) => body);

describe('a lottery order', () => {
  test('is asked for at each opening while it waits, and stored once it has ended', async () => {
    const bet = placeBet(sandbox);
    await orderDetail.getDigitalDetail(bet.id);
    expect(orderDetail.digitalData[0]).toEqual({ title: '开奖号码', detail: ['未开奖'] });
    // The order is taken back at the server, behind the client's back, so the store can learn of
    // it only by asking again.
    sandbox.lotteryBook.takeBack(playerOf(sandbox), bet, sandbox.control.now());
    await orderDetail.getDigitalDetail(bet.id);
    await orderDetail.getDigitalDetail(bet.id);
    expect(orderDetail.topData?.status).toBe('cancel');
    // Three openings make two requests: the first found the order waiting, the second fetched it
    // as cancelled, and the third was served from what was stored.
    expect(bodies(DETAIL)).toHaveLength(2);
  });

  test('never stands in for another: not after a failure, a foreign reply or a late one', async () => {
    const [first, second] = [placeBet(sandbox), placeBet(sandbox)];
    // Three ways to get no usable order: an error code, empty data, and a well-formed reply that
    // carries the id of the first order although the second was asked for.
    for (const fault of [{ errorcode: 100009 }, { data: null }, { data: { id: first.id, prizeNumber: '1' } }]) {
      // The first order is loaded before the fault is set. Otherwise this load would use up the
      // fault, and topData would hold nothing that could wrongly remain.
      await orderDetail.getDigitalDetail(first.id);
      sandbox.control.fault({ path: DETAIL, ...fault });
      expect(await orderDetail.getDigitalDetail(second.id)).toMatchObject({ ok: false });
      expect(orderDetail).toMatchObject({ topData: undefined, loading: false });
    }
    // Both loads are under way at once and the one asked for last must win. Its id goes in as a
    // string, yet orderId must strictly equal the bet's own id.
    await Promise.all([orderDetail.getDigitalDetail(first.id), orderDetail.getDigitalDetail(`${second.id}`)]);
    expect(orderDetail.orderId).toBe(second.id);
  });

  test('is taken back once, however often it is pressed, and the balance follows', async () => {
    const before = playerOf(sandbox).balance;
    const { id } = placeBet(sandbox);
    // The bet was booked without the client, so its balance is refreshed here to the sum after the
    // stake. Without that the last line could be met by a figure from before the bet.
    await Promise.all([auth.refreshBalance(), orderDetail.getDigitalDetail(id)]);
    // The second press comes while the first is still under way, so it returns 'busy' and sends
    // nothing.
    expect(await Promise.all([orderDetail.refundOrder(id), orderDetail.refundOrder(id)])).toEqual(['sent', 'busy']);
    expect(bodies(REFUNDORDER)).toEqual([{ id }]);
    expect(orderDetail.topData?.status).toBe('cancel');
    // The sandbox counts in thousandths of a yuan, the client in yuan. A stake of 2 yuan takes
    // 2,000 units, and the wait ends once they are back. If they never come, Jest's time limit
    // fails the test.
    await when(() => Number(auth.user.accountBalance) === before / 1000);
  });
});

describe('sports orders', () => {
  const filter = { sport: anyChoice(), times: anyTime() };

  test('come page by page with their totals, also without the pictures of the sports', async () => {
    // Only the first request for the pictures is refused, so the first page has to do without
    // them.
    sandbox.control.fault({ path: GET_NEW_SPORT_LIST, errorcode: 100009 });
    const all = new SportOrders('');
    await all.list.open(filter);
    // Page 1 comes from open, and four more calls lead to just two further requests, because the
    // list knows its end after page 3.
    for (let more = 0; more < 4; more++) await all.list.loadMore();
    expect(bodies(GETSPORTSORDERS)).toEqual([1, 2, 3].map((page) => ({ sportId: '', page })));
    // The ten rows of the first page stay without a displayType, while the rows from index 10 on
    // came after the pictures could be loaded.
    expect(all.list.rows.map(({ displayType }) => Boolean(displayType))).toEqual(
      all.list.rows.map((_, at) => at >= 10),
    );

    const totalStatistics = { betAmount: '100.1', winningBonus: 150.3, betBonus: 7 };
    // The status picks the figure to display: 2 gives winnings less stakes, 150.3 - 100.1 = 50.20,
    // -1 gives the bonus of 7.00, and 3 gives 0.00. Strings and numbers are mixed in the totals on
    // purpose of the check, as both must be counted.
    for (const [status, displayAmount] of [
      [2, '50.20'],
      [-1, '7.00'],
      [3, '0.00'],
    ] as const) {
      sandbox.control.fault({ path: GETSPORTSORDERS, data: { total: '4', totalStatistics } });
      const orders = new SportOrders(status);
      await orders.list.open({ sport: { id: 2, name: '篮球' }, times: { startTime: '2024-01-01', endTime: '' } });
      // The empty end time is left out of the request, not sent as an empty string.
      expect(bodies(GETSPORTSORDERS).at(-1)).toEqual({ sportId: 2, startDate: '2024-01-01', status, page: 1 });
      // The total arrives as the string '4' and must become a number; betValidAmount is absent
      // from the reply and must read as 0.
      expect(orders.summary).toMatchObject({ total: 4, betValidAmount: 0, displayAmount });
    }
  });

  test('a detail is the order with its id, whether or not the sports are known', async () => {
    const sportOrder = (orderId: string, en: string) => ({ orderId, detail: [{ sportName: { en } }] });
    const data = { result: [sportOrder('500007', 'Tennis'), sportOrder('500008', 'Curling')] };
    // Five lookups follow, four through shown and one through getSportRecord, and each is given
    // this same page of two orders.
    sandbox.control.fault({ path: GETSPORTSORDERS, data, times: 5 });
    // This fault serves once: the first lookup finds no sports and shows the order without
    // gameInfo, and the second lookup of the same order has it.
    sandbox.control.fault({ path: GETSPORTLIST, errorcode: 100009 });
    const shown = async (orderId: number) => {
      await orderDetail.getNewSportDetail({ orderId });
      return orderDetail.displayData;
    };
    expect(await shown(500_007)).toMatchObject({ detail: { orderId: '500007' }, gameInfo: undefined });
    expect(await shown(500_007)).toMatchObject({
      gameInfo: { engName: 'tennis' },
      firstGameType: { sportName: { en: 'Tennis' } },
    });
    // A sport that the list does not know still gets a gameInfo, the one with id 801, but no
    // firstGameType.
    expect(await shown(500_008)).toMatchObject({ gameInfo: { id: 801 }, firstGameType: undefined });
    // An id that is not on the page yields nothing, where taking the first row would show somebody
    // a different order.
    expect(await shown(500_009)).toBeUndefined();
    // A page where the flat form was wanted would read as a bet of 0.
    expect(await orderDetail.getSportRecord(500_007)).toMatchObject({ ok: false });
  });
});

test('a lottery list ends at an empty page, and shows no row twice when a new bet has shifted the pages', async () => {
  const list = digitalOrders('all', () => true);
  await list.open({ digital: anyChoice() });
  // Booked after page 1 was loaded, this bet pushes the older ones down by one, so the last row of
  // page 1 comes again at the top of page 2.
  placeBet(sandbox);
  // Pages 2, 3 and 4 are asked for, the last of them is empty, and the two remaining calls must
  // send nothing.
  for (let more = 0; more < 5; more++) await list.loadMore();
  expect(bodies(REQUEST_KEYS.GETDIGITALORDERS)).toEqual(
    [1, 2, 3, 4].map((page) => ({ lotteryId: '', type: 'all', page })),
  );
  expect(list.rows).toHaveLength(45);
});

test('the next user finds neither filters nor orders of the last', async () => {
  orderScreen.setScreenDigital({ digital: { id: 1, name: '一分时时彩' } });
  // The spread keeps the other fields of the filter and changes the times alone.
  orderScreen.setVfScreen({ ...orderScreen.screenVideoFilter, times: { startTime: '2024-01-01', endTime: '' } });
  await Promise.all([order.switchCategory('digital'), orderDetail.getDigitalDetail(placeBet(sandbox).id)]);
  expect(order.dataList.digital.all.rows).toHaveLength(10);
  await auth.logout();
  await signIn(sandbox);
  expect(orderScreen).toMatchObject({
    screenDigital: { digital: { id: 'all' } },
    screenVideoFilter: { times: anyTime() },
  });
  expect([order.dataList.digital.all.rows, orderDetail.topData]).toEqual([[], undefined]);
});
