import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StoresProvider } from '@/app/lib/stores';
import { rootStores } from '@/app/root/stores';
import { auth } from '@/app/session/auth';
import { offerEnvelope } from '@/chat/envelopes/envelopeSteps';
import { asAmount, bestShare, countLine, shareTime, warningOf } from '@/chat/envelopes/envelopes';
import { interactiveMsg as store } from '@/chat/interactiveMsgStore';
import { followLotteryOrder, followSportOrder } from '@/chat/orders/followSteps';
import type { LotteryOrder } from '@/chat/records';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { dialogStack } from '@/ui/dialogs/dialogStack';
import type { Account } from '../../sandbox/accounts';
import { signIn } from '../support/signIn';
import { API, HOST, setUpHall, toast } from './hall';

const world = setUpHall();
const account = () => world.sandbox.accounts.get(String(auth.user.userName)) as Account;
const bodies = (name: string) =>
  world.sandbox.control
    .requests({ path: `${API}/${name}` })
    .map(({ body: { nonce: _nonce, timestamp: _time, ...body } }) => body);
const balanceFits = () => waitFor(() => expect(auth.accountBalance).toBe(account().balance / 1000));
const press = async (name: string) => fireEvent.press((await screen.findAllByLabelText(name)).at(-1));

// Replies and toasts change the dialogs whenever they like.
beforeEach(async () => {
  render(
    <StoresProvider value={rootStores}>
      <DialogHost>{null}</DialogHost>
    </StoresProvider>,
  );
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  await store.initLoad(1);
});

describe('envelopes', () => {
  async function fillIn(amount: string, count: string, message = '') {
    fireEvent.changeText(await screen.findByPlaceholderText('请输入金额'), amount);
    fireEvent.changeText(screen.getByPlaceholderText('请输入个数'), count);
    fireEvent.changeText(screen.getByLabelText('留言'), message);
    await press('塞钱进红包');
  }
  const send = (totalNum: string) => store.sendEnvelope({ totalAmount: '10.01', totalNum, message: 'x', hallId: 1 });

  test('a refused one has failed; after a lost reply nothing says so, and the next one is asked about', async () => {
    await Promise.all([offerEnvelope(1), fillIn('0', '1', '  ')]);
    expect(toast()).toBe('发送失败！');
    expect(bodies('sendEnvelope')).toEqual([
      { totalAmount: '0', totalNum: '1', message: '大吉大利，恭喜中奖', hallId: 1 },
    ]);

    const before = account().balance;
    world.sandbox.control.fault({ path: `${API}/sendEnvelope`, booked: true, status: 502 });
    await waitFor(() => expect(dialogStack.dialogs).toEqual([]));
    await Promise.all([offerEnvelope(1), fillIn('8.88', '2', ' 好 运 ')]);
    expect(toast()).toBe('网络异常，发红包结果未知，请先查看聊天室');
    expect([before - account().balance, bodies('sendEnvelope')[1]?.message]).toEqual([8880, '好 运']);
    await balanceFits();

    const again = send('1');
    await screen.findByText('上次发红包结果未知，请先查看聊天室。是否继续发红包？');
    await press('确定');
    expect(await again).toMatchObject({ status: 'sent' });
  });

  test('shares add up to the cent; a grab whose reply is lost still shows its share', async () => {
    await send('2');
    const id = Number(store.envelopeId);
    world.sandbox.control.fault({ path: `${API}/getEnvelope`, booked: true, status: 500 });
    expect(await store.getEnvelope(id, 1)).toEqual({ status: 'unknown' });
    const first = store.walletStatus;
    expect(first).toMatchObject({ status: 2, nickname: '小满' });
    await balanceFits();

    await signIn(world.sandbox, HOST);
    expect(store.walletStatus).toEqual({});
    await store.initLoad(1);
    await store.getEnvelope(id, 1);
    expect(Math.round(100 * (Number(first.amount) + Number(store.walletStatus.amount)))).toBe(1001);
    await balanceFits();
  });

  test('who is too late gets nothing, and a slow grab never shows in the next envelope', async () => {
    await send('1');
    await send('1');
    world.sandbox.control.fault({ path: `${API}/getEnvelope`, delay: 100 });
    const slow = store.getEnvelope(1, 1);
    await store.envelopeStatus(2);
    await slow;
    expect(store.walletStatus.status).toBe(0);

    await signIn(world.sandbox, HOST);
    await store.initLoad(1);
    await store.getEnvelope(1, 1);
    expect(store.walletStatus.status).toBe(1);
  });

  test('what is typed, and what the record says', () => {
    expect(['12.345', '..5', '1..2.3', 'a1b', '1。5'].map(asAmount)).toEqual(['12.34', '5', '1.23', '1', '1.5']);
    const warning = (totalAmount: string, totalNum: string) => warningOf({ totalAmount, totalNum, message: '' });
    expect([warning('50000', '6000'), warning('60000', '7000'), warning('1', '6001')]).toEqual([
      undefined,
      '单次支付总额不可超过50000元',
      '一次最多发6000个红包',
    ]);

    const envelopeList = [{ amount: '10' }, { amount: '9' }, { amount: 10 }];
    const times = { createTime: '2024-05-20 15:04:05', endTime: Date.parse('2024-05-20T15:05:35+08:00') };
    const emptied = { envelopeList, totalNum: '3', ...times };
    expect([countLine(emptied), countLine({ ...emptied, totalNum: 5 })]).toEqual(['3个红包,1分钟被抢光', '5个红包']);
    expect(bestShare(emptied)).toBe(envelopeList[2]);
    expect(bestShare({ ...emptied, totalNum: 5 })).toBeUndefined();
    expect([shareTime(times.createTime), shareTime(times.endTime)]).toEqual([
      '2024-05-20 15:04:05',
      '2024-05-20 15:05:35',
    ]);
  });
});

describe('following', () => {
  function sharedOrder(): LotteryOrder {
    world.sandbox.features.chat.bot.shareBet(world.hall);
    return world.hall.batchFor('', '')[0]?.data as LotteryOrder;
  }

  test('an order of an earlier issue is bet on the open one, with the amount that the form shows', async () => {
    const order = sharedOrder();
    const following = followLotteryOrder({ ...order, issueNo: '1' }, 1);
    await screen.findByText('彩期已变化, 是否继续投注?');
    await press('确定');
    const amount = await screen.findByLabelText('金额');
    expect(amount.props.value).toBe('10.0');
    fireEvent.changeText(amount, '.');
    expect(screen.getAllByLabelText('确定').at(-1)).toBeDisabled();
    fireEvent.changeText(amount, '1,5');
    expect(amount.props.value).toBe('1');
    fireEvent.changeText(amount, '5。55');
    await press('确定');
    await following;

    expect(bodies('lotteryFollowBet')).toEqual([
      { orderNo: order.orderNo, betAmount: 5.5, issueNo: order.issueNo, hallId: 1 },
    ]);
    expect(world.sandbox.lotteryBook.of(account()).at(-1)).toMatchObject({ paid: 5500, status: 'wait' });
    expect(toast()).toBe('跟投成功!');
    await balanceFits();
  });

  test.each([
    ['a quiet refusal', { errorcode: 100009, message: '暂停销售' }, '暂停销售'],
    ['a lost reply', { booked: true, status: 504 }, '网络异常，投注结果未知，请先查看注单'],
  ])('%s is no success', async (_what, fault, said) => {
    world.sandbox.control.fault({ path: `${API}/lotteryFollowBet`, ...fault });
    await Promise.all([followLotteryOrder(sharedOrder(), 1), press('确定')]);
    expect(toast()).toBe(said);
  });

  test('without the open issue there is no form, and without the right no bet', async () => {
    world.sandbox.control.fault({ path: 'api_digital/LotteryIssue/getCurrentIssue', data: {} });
    await followLotteryOrder(sharedOrder(), 1);
    expect([toast(), dialogStack.dialogs]).toEqual(['获取彩期失败，请稍后再试', []]);

    act(() => store.updateRoleInfo({ follow: 0 }));
    followSportOrder({ orderNo: 'S1' }, 1);
    expect(toast()).toBe('没有权限,请联系管理员!');
    await Promise.all([followLotteryOrder(sharedOrder(), 1), press('确定')]);
    expect(bodies('lotteryFollowBet')).toEqual([]);
  });

  test('the form goes with its user', async () => {
    const following = followLotteryOrder(sharedOrder(), 1);
    await screen.findByLabelText('金额');
    await act(async () => undefined);
    auth.sessionLost();
    await following;
    expect(dialogStack.top).toBeUndefined();
  });
});
