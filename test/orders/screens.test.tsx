/*
 * Walks through the order screens of the whole app against a sandbox server: lists, details,
 * filters, taking bets back, betting again and sharing. A test places bets directly in the
 * sandbox, moves about by pressing texts and going back, and then compares the screen with the
 * requests sent and with the stores. Faults set on a path decide how the next requests to it are
 * answered. App and server are shared by all tests, so each begins from home with the first
 * product selected.
 */
import '../app/routes/nativeParts';
import { fireEvent, screen } from '@testing-library/react-native/pure';
import { currentRouteName, navigator, openCard, resetNavigationTo } from '@/app/navigation/navigation';
import { REQUEST_KEYS } from '@/app/net/requestKeys';
import { TransportFailure } from '@/app/net/transport';
import { moneyOrder } from '@/app/session/moneyOrder';
import { orderList } from '@/app/session/orderList';
import { lotteryBets } from '@/lottery/engine/lotteryBets';
import { lottery } from '@/lottery/engine/openLottery';
import { orderDetail } from '@/orders/details/orderDetailStore';
import { anyChoice, orderScreen } from '@/orders/filters/orderScreenStore';
import { hallIdOf } from '../../sandbox/orders/orders';
import { type Phone, startPhone } from '../app/routes/phone';
import { placeBet } from './support';

const {
  GETDIGITALODERDETAIL: DETAIL,
  GETDIGITALORDERS: LIST,
  REFUNDORDER,
  GETLOBBYTAB,
  GETSPORTSORDERS,
} = REQUEST_KEYS;

let phone: Phone;
beforeAll(async () => {
  phone = await startPhone();
  await phone.skipSplash();
  await phone.signIn();
});
afterAll(() => phone.close());
beforeEach(async () => {
  await phone.goHome();
  orderList.changeLotteryIndex(0);
});

const cards = () => navigator.getRootState()?.routes.map(({ name }) => name);
/**
 * The body of the latest request to this path, or undefined if there was none.
 */
const lastBody = (path: string) => phone.sandbox.control.requests({ path }).at(-1)?.body;
const openRecords = () => phone.open('MyOrder', { isGoback: true });

describe('taking a bet back', () => {
  const unknown = '网络异常，撤单结果未知，请先查看注单';
  // In the first two rows the server does cancel the bet, though the answer is lost or an error.
  // The message can only call the result unknown, but the detail must show the order as cancelled.
  test.each([
    { yuan: 11, when: 'the answer is lost', fault: { booked: true, drop: true }, told: unknown, isBack: true },
    {
      yuan: 12,
      when: 'its repeat is refused',
      fault: { booked: true, errorcode: 100001 },
      told: unknown,
      isBack: true,
    },
    {
      yuan: 13,
      when: 'it is refused quietly',
      fault: { errorcode: 100009, message: '已截止' },
      told: '已截止',
      isBack: false,
    },
  ])('when $when, detail and list show what the server says', async ({ yuan, fault, told, isBack }) => {
    // Each row uses its own stake, because the bet is found on the list by that text.
    placeBet(phone.sandbox, yuan);
    await openRecords();
    await phone.run(() => fireEvent.press(screen.getByRole('tab', { name: '待开奖' })));
    await phone.press(`投注：${yuan}元`);
    phone.sandbox.control.fault({ path: REFUNDORDER, ...fault });
    await phone.press('撤单');
    await phone.press('确定');
    expect(phone.toast()).toBe(told);
    expect([phone.shows('该订单已撤销'), phone.shows('撤单')]).toEqual([isBack, !isBack]);
    await phone.back();
    // The list shows the bets still waiting for a draw, so a cancelled one has to be gone from it.
    expect(phone.shows(`投注：${yuan}元`)).toBe(!isBack);
  });

  test('a detail that shows again takes back its own order, and the list says so even if it cannot be loaded', async () => {
    const [own, other] = [placeBet(phone.sandbox, 21), placeBet(phone.sandbox, 22)];
    await openRecords();
    await phone.press('投注：21元');
    await phone.open('Notice');
    // This leaves the other order's detail above the own one, with a notice between them, so it
    // takes two steps back to return.
    await phone.run(() => openCard('DigitalOrderDetail', { id: other.id }));
    await phone.back();
    // Set only now, so that it hits the load the own detail makes when it shows again.
    phone.sandbox.control.fault({ path: DETAIL, errorcode: 100009 });
    await phone.back();
    // While its order cannot be loaded, the detail must show neither the other order nor buttons
    // that could act on it.
    expect(['1注 22元', '撤单', '再来一注'].filter(phone.shows)).toEqual([]);
    await phone.press('重新加载');
    // The list lies hidden under the detail, so hidden elements are counted to get the number
    // before the cancellation.
    const cancelled = screen.queryAllByText('已撤单', { includeHiddenElements: true }).length;
    // The list cannot reload after the cancellation, so the one extra 已撤单 has to come from what
    // the client already knows.
    phone.sandbox.control.fault({ path: LIST, errorcode: 100009, times: 2 });
    await phone.press('撤单');
    await phone.press('确定');
    // After a plain success the app is back on the list by itself, and only the own order is
    // cancelled.
    expect([own.status, other.status, currentRouteName()]).toEqual(['cancel', 'wait', 'MyOrder']);
    expect(screen.queryAllByText('已撤单')).toHaveLength(cancelled + 1);
    phone.sandbox.control.take(LIST.slice(1), true);
  });
});

test('who has read on keeps his place, unless he has bet since or may have', async () => {
  placeBet(phone.sandbox, 51);
  await openRecords();
  const asked = () => phone.sandbox.control.requests({ path: LIST }).length;
  const lists = screen.UNSAFE_getAllByProps({ onEndReachedThreshold: 0.5 });
  // Several lists are mounted. The one with entries is told that its end was reached, which loads
  // a further page.
  await phone.run(() => lists.find(({ props }) => props.data.length > 0)?.props.onEndReached());
  expect(lastBody(LIST)?.page).toBeGreaterThan(1);
  const before = asked();
  await phone.open('Notice');
  await phone.back();
  // No bet was placed in between, so coming back sends no new request and the pages already read
  // stay.
  expect(asked()).toBe(before);

  await phone.open('Notice');
  // The bet is placed and then the reply fails, so the client cannot know whether it was booked
  // and has to load the list anew.
  const lostReply = async () => {
    placeBet(phone.sandbox, 52);
    throw new TransportFailure('Network Error');
  };
  await phone.run(() => moneyOrder(lotteryBets, lostReply));
  expect(phone.toast()).toBe('网络异常，投注结果未知，请先查看注单');
  await phone.back();
  expect(phone.shows('投注：52元')).toBe(true);

  // The answer to the next one comes when he is on the list again.
  await phone.run(() => void moneyOrder(lotteryBets, async () => void placeBet(phone.sandbox, 53)));
  await phone.press('确定');
  expect(phone.shows('投注：53元')).toBe(true);
});

test('betting again opens the lottery over the tab; over a filled slip it asks, and begins anew', async () => {
  placeBet(phone.sandbox, 31);
  await phone.open('Order');
  await phone.press('投注：31元');
  await phone.press('再来一注');
  await phone.press('机选');
  await phone.press('添加注单');
  await openRecords();
  await phone.press('一分六合彩');
  await phone.press('再来一注');
  await phone.press('取消');
  // Cancelling leaves all the cards where they were, and the slip keeps its one bet.
  expect(cards()).toEqual(['Main', 'DigitalOrderDetail', 'DeepLottery', 'MyOrder', 'DigitalOrderDetail']);
  expect(lottery.betting.list).toHaveLength(1);
  await phone.press('再来一注');
  await phone.press('确定');
  // Agreeing replaces the whole stack, so the former lottery is no longer underneath, and the slip
  // starts empty.
  expect(cards()).toEqual(['LobbyMain', 'FlatLottery']);
  expect([lottery.betting.list, lottery.current]).toEqual([[], lottery.flat]);
  await phone.run(() => resetNavigationTo('Main'));
});

test('a hall is handed the summary of a lottery order, and its own record of a sports order', async () => {
  const shareOrder = jest.fn();
  const item = { orderNo: 'S1' };
  const { id } = placeBet(phone.sandbox);
  orderDetail.setSharing({ shareOrder, item });
  await phone.open('DigitalOrderDetail', { id, fromInteractionLobby: true });
  await phone.press('立即分享');
  await phone.open('SportOrderDetail', { rowId: hallIdOf({ id: 500_000 }), fromInteractionLobby: true });
  await phone.press('立即分享');
  // The lottery order is passed on as a summary built from its detail, the sports order as the
  // very item set for sharing beforehand.
  expect(shareOrder.mock.calls).toEqual([[expect.objectContaining({ id, betContent: '1|2|3|4|5' })], [item]]);
});

test("products follow the site's tabs, which outlive a failed query; the list on show loads", async () => {
  const { control } = phone.sandbox;
  control.fault({ path: GETLOBBYTAB, errorcode: 100009 });
  // The two prev values are the choice to restore when the screen is left, as the last check
  // shows.
  await phone.open('MyOrder', { isGoback: true, prevLotteryIndex: 3, prevOrderTypeIndex: 1 });
  const data = ['other', 'sports', 'game'].map((type) => ({ name: type, type, url: [1] }));
  control.fault({ path: GETLOBBYTAB, data });
  // This choice does not survive the reload: the site's tabs have no lottery, so the product moves
  // to sports, index 1, and the type returns to 0.
  orderList.changeOrderTypeIndex(2);
  await phone.press('重新加载');
  expect([phone.shows('数字'), phone.shows('3串一'), orderList.lotteryIndex, orderList.orderTypeIndex]).toEqual([
    false,
    true,
    1,
    0,
  ]);
  // The tabs are asked for again and fail, but those loaded before stay, so 电子 still shows.
  control.fault({ path: GETLOBBYTAB, errorcode: 100009 });
  await phone.press('筛选');
  await phone.press('返回');
  expect(phone.shows('电子')).toBe(true);
  await phone.press('返回');
  expect(orderList).toMatchObject({ lotteryIndex: 3, orderTypeIndex: 1 });
});

test('the filter of the games holds from the first load, and never for e-sports', async () => {
  const { GETBETRECORD } = REQUEST_KEYS;
  const video = { id: 2, platformId: 3, newId: '3-2', name: '电子 - 经典' };
  // Set before the screen opens, so the very first request has to carry it.
  orderScreen.setVfScreen({ video, times: { startTime: '2024-01-01', endTime: '' } });
  await phone.open('MyOrder', { isGoback: true, targetOrderTypeIndex: 3 });
  expect(lastBody(GETBETRECORD)).toMatchObject({ categoryId: 2, platformId: 3, startTime: '2024-01-01' });
  await phone.press('电竞');
  expect(lastBody(GETBETRECORD)).toMatchObject({ platformId: '11' });
  // The stored filter still has a start time, but e-sports must not send it, and the filter button
  // is missing there too.
  expect(lastBody(GETBETRECORD)).not.toHaveProperty('startTime');
  expect([phone.shows('未結算'), screen.queryByLabelText('筛选')]).toEqual([true, null]);
});

test('a filter is stored only when it has changed and keeps to the limit of days', async () => {
  const stored = { sport: anyChoice(), times: { startTime: '2024-01-01', endTime: '' } };
  orderScreen.setScreenSport(stored);
  await phone.open('MyOrder', { isGoback: true, targetOrderTypeIndex: 1 });
  await phone.press('筛选');
  // This is a check in itself: getByRole throws unless the button is there and disabled, which it
  // is while nothing has changed.
  screen.getByRole('button', { name: '确定', disabled: true });
  // The wheels start on today.
  await phone.press('结束时间');
  // The first 确定 takes today from the wheel and the second applies the filter. From 2024-01-01
  // until today is over the limit, so the stored filter stays as it was.
  await phone.press('确定');
  await phone.press('确定');
  expect([phone.toast(), orderScreen.screenSports]).toEqual(['超過可搜尋時間\n請重新輸入', stored]);
  // Resetting clears the dates, so the filter is accepted and the next request carries no start
  // date.
  await phone.press('重置');
  await phone.press('确定');
  expect(currentRouteName()).toBe('MyOrder');
  expect(lastBody(GETSPORTSORDERS)).not.toHaveProperty('startDate');
});

// The codes come as numbers or strings and must read alike. A bonus of 0 gets no plus sign, an
// unknown isWin gives no result text, and an unsettled order shows what it could win but no score.
test.each([
  { order: { orderStatus: 2, orderIsWin: 2, orderWinningBonus: '23.75' }, isWin: 2, texts: ['+23.75', '赢', '0:2'] },
  { order: { orderStatus: '2', orderIsWin: 1, orderWinningBonus: 0 }, isWin: 77, texts: ['0', '0:2'] },
  { order: { orderStatus: -1, orderBetBonus: 11.25 }, isWin: '0', texts: ['未结算', '可赢 11.25', '待开奖'] },
])('a sports order reads $texts', async ({ order, isWin, texts }) => {
  // 1395 seconds are 23 minutes and 15 seconds, shown as 23:15 after the name of the half.
  const betMatch = { time: 1395, period: { ch: '上半场' }, score: { home: 0, guest: 1 } };
  const leg = { isWin, betMatch, currentMatch: { score: { home: 0, guest: 2 } } };
  const result = [{ ...order, orderId: 500_000, orderTotalAmount: 12.5, detail: [leg] }];
  phone.sandbox.control.fault({ path: GETSPORTSORDERS, data: { result } });
  await phone.open('NewSportDetail', { orderId: 500_000 });
  const all = ['+23.75', '0', '未结算', '可赢 11.25', '赢', '待开奖', '0:2', '12.5', '上半场 23:15'];
  // Filtering the whole list also proves that the texts of the other rows are absent.
  expect(all.filter(phone.shows)).toEqual([...texts, '12.5', '上半场 23:15']);
});
