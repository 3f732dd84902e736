/*
 * Plays the chat halls with one or two phones on one sandbox: talk, envelopes, shared bets,
 * moderation, scrolling and lost connections. The player waits in the list of halls when a test
 * starts; bothEnter adds a host on the same sandbox, so what one does can be awaited on the
 * other's screen. The sandbox's bot and socket feed or disturb a hall directly, and its books,
 * balances and recorded requests show what really reached the server.
 */
import type { Account } from '../../sandbox/accounts';
import type { Hall } from '../../sandbox/chat/halls';
import type { Call } from '../../sandbox/handler';
import type { Match } from '../../sandbox/sports/fixtures';
import { gamesOf } from '../../sandbox/sports/prices';
import { openPhone, type Phone } from './support/phone';
import { enterHall, fromPanel, logIn, startLoggedIn } from './support/steps';

const HOUR = 3_600_000;

let player: Phone;
/**
 * Set only by bothEnter. afterEach closes it and clears it, so that a test with one phone doesn't
 * close an old one again.
 */
let host: Phone | undefined;
/**
 * Looked up at each call, since every test has a new player with a new sandbox.
 */
const chat = () => player.sandbox.features.chat;
const hall = () => chat().halls[0] as Hall;
/** In yuan. */
const balance = (userName: string) => Number(player.sandbox.accounts.get(userName)?.balance) / 1000;

async function toHalls(phone: Phone, userName: string, password: string) {
  await startLoggedIn(phone, { userName, password });
  await phone.see('互动大厅').tap();
}

/**
 * The player must already be in the list of halls, where beforeEach leaves him; the host still has
 * to log in.
 */
async function bothEnter(): Promise<Phone> {
  host = await openPhone({ beside: player.sandbox });
  await toHalls(host, 'host01', 'Host2024');
  await enterHall(player);
  await enterHall(host);
  return host;
}

async function say(phone: Phone, text: string) {
  await phone.field('说点什么').fill(text);
  await phone.button('发送').tap();
}

beforeEach(async () => {
  const draw = () => ['1', '2', '3', '4', '5'];
  player = await openPhone({
    switches: { interactivehallStatus: 1 },
    lottery: { period: 3600, draw: ({ id }) => (id === 1 ? draw() : undefined) },
  });
  // Puts the clock at half past the next hour, the middle of an issue of 3600 s, so none ends
  // during a test. At 10:20 UTC it is set 90 - 20 = 70 minutes ahead, to 11:30.
  player.sandbox.control.clock({ ahead: 1.5 * HOUR - (Date.now() % HOUR) });
  // Lines of its own would upset the order and position checks. It still speaks when a test tells
  // it to.
  chat().bot.isSilent = true;
  await toHalls(player, 'talvix01', 'Talvix2024');
});
afterEach(async () => {
  const troubles = [...player.troubles, ...(host?.troubles ?? [])];
  await host?.close();
  host = undefined;
  await player.close();
  expect(troubles).toEqual([]);
});

test('two people talk, share an envelope and follow a bet', async () => {
  const host = await bothEnter();
  await player.field('说点什么').fill('你好');
  await player.button('表情').tap();
  await player.button('[微笑]').tap();
  await player.button('发送').tap();
  await host.page.getByRole('log').getByRole('img', { name: '[微笑]' }).first().waitFor();
  // The hall shows names masked: talvix01 is 't***1' and host01 is 'h***1'.
  await host.button('@t***1').tap();
  await host.button('发送').tap();
  await player.button('h***1@你').tap();

  // The wait has to begin before the tap that opens the chooser, or the event could be missed.
  const chosen = player.page.waitForEvent('filechooser');
  await fromPanel(player, '图片');
  await (await chosen).setFiles('src/assets/icon.png');
  await host.page.locator('img[src$="uploads/1.png"]').waitFor();

  const before = { player: balance('talvix01'), host: balance('host01') };
  await player.button('发红包').tap();
  await player.field('请输入金额').fill('18.88');
  await player.field('请输入个数').fill('1');
  await player.button('塞钱进红包').tap();
  await host.button(/^领取红包/).tap();
  // He looks at the others' shares before his own is told.
  const grab = player.sandbox.control.hold({ path: 'api_talvix/interactiveHall/getEnvelope' });
  await host.button('拆红包').tap();
  // The request has reached the server but stays unanswered until grab.answer(), so the list of
  // shares opens in between.
  await grab.arrived;
  await host.see('看看大家的手气>').tap();
  await host.see('手氣最佳').waitFor();
  grab.answer();
  await host.see('已到账金额').waitFor();
  await host.button('返回').tap();
  await player.see('h***1领取了你的红包').waitFor();
  // What leaves one account has to arrive in the other; the comparison is loose because the yuan
  // amounts are fractions.
  expect(before.player - balance('talvix01')).toBeCloseTo(18.88);
  expect(balance('host01') - before.host).toBeCloseTo(18.88);

  // The player follows the bot, and shares that bet in turn.
  chat().bot.shareBet(hall());
  await player.see('机器人').waitFor();
  await player.button('跟投').tap();
  await player.button('确定').tap();
  await host.see('我已跟投').waitFor();
  await fromPanel(player, '分享注单');
  await player.page.getByRole('button', { name: '立即分享' }).first().tap();
  await player.field('说点什么').waitFor();
  await host.see('发起一个数字彩跟投').first().waitFor();
  // Two bets can be followed by now, the bot's and the player's. The log has the newest first, so
  // once the second button is there, the first belongs to the player's share.
  const cards = host.page.getByRole('button', { name: '跟投', exact: true });
  await cards.nth(1).waitFor();
  await cards.first().tap();
  await host.see(`可用余额 ${balance('host01').toFixed(2)}元`).waitFor();
  await host.button('确定').tap();
  await host.see('跟投成功!').waitFor();

  const { accounts, lotteryBook, control } = player.sandbox;
  const account = accounts.get('host01');
  // Settles as of an hour later. The open issue has half an hour to go, so it is drawn by then,
  // and no clock has to move.
  if (account) lotteryBook.settle(account, control.now() + HOUR);
  expect(account && lotteryBook.of(account)).toMatchObject([{ paid: 10_000, status: 'win' }]);
});

test('a shared sports bet is followed on the parlay screen', async () => {
  const { accounts, control, features, sportsBook } = player.sandbox;
  const { fixtures, bookmaker } = features.sports;
  const now = control.now();
  const match = fixtures.listed('football', 'early', now)[0] as Match;
  const [game] = gamesOf(fixtures, match, now, false);
  // Built from a game on offer, with its current price, so that the bookmaker has a real bet to
  // take.
  const leg = { gameId: game?.gameId, playType: 'ft1x2', oddsKey: 'iorMh', odds: game?.odds.ft1x2?.iorMh };
  const body = { betAmount: '100', sportId: 1, eventType: 'early', betInfo: JSON.stringify([leg]) };
  // Places the bet without the screens. The cast is needed because only these three fields of a
  // Call are filled in; the order number then ties the shared card to the request checked below.
  const { orderNo } = bookmaker.place({ account: accounts.get('talvix01'), now, body } as unknown as Call);

  const host = await bothEnter();
  await fromPanel(player, '分享注单');
  await player.see('体彩').tap();
  await player.button('注单详情').tap();
  await player.see(orderNo, false).waitFor();
  await player.button('立即分享').tap();
  await player.field('说点什么').waitFor();
  await host.button('跟投').tap();
  await host.see('跟单详情').waitFor();
  await host.button('下注').tap();
  await host.field('说点什么').waitFor();
  expect(control.requests({ path: 'api_talvix/interactiveHall/sportsFollowBet' })).toMatchObject([
    { body: { orderNo, hallId: 1 } },
  ]);
  // The request alone doesn't prove a bet: the host's own account has to hold one on the same
  // game.
  expect(sportsBook.of(accounts.get('host01') as Account)).toMatchObject([{ legs: [{ gameId: game?.gameId }] }]);
});

test('an administrator deletes, announces, mutes and removes; the other window shows it', async () => {
  const host = await bothEnter();
  await say(player, '广告');
  await host.button('删除消息').tap();
  await host.button('删除').tap();
  await player.see('广告').waitFor({ state: 'hidden' });

  await say(host, '@all 请文明发言');
  await player.button('h***1@你').waitFor();

  await host.button('更多设置').tap();
  await host.see('公告').tap();
  await host.page.getByLabel('公告1', { exact: true }).fill('今晚 八点');
  await host.button('完成').tap();
  await host.see('修改公告成功').waitFor();
  await host.see('今晚 八点').waitFor();

  // An unfinished line that has to survive being muted and allowed to speak again.
  await player.field('说点什么').fill('还没写完');
  await host.page.getByRole('switch').tap();
  await player.see('禁言中').waitFor();
  await host.page.getByRole('switch', { checked: true }).tap();
  expect(await player.field('说点什么').inputValue()).toBe('还没写完');

  // The removal finds him in the lobby, which stays.
  await player.field('说点什么').fill('');
  // The player is moved out of the hall first, so the notice of his removal reaches him elsewhere.
  await fromPanel(player, '下注');
  await host.see('移除设置').tap();
  await host.button('移除 talvix01').tap();
  await player.button('我知道了').tap();
  await player.button('返回').tap();
  await player.button('进入综合大厅').tap();
  // Closing the notice isn't the end of it: the hall has to refuse him when he tries to come back.
  await player.see('暂无权限进入,请咨询客服!').waitFor();
});

test('what is being read stays in its place, whatever comes above or below; a lost line loses nothing', async () => {
  for (let n = 1; n <= 100; n += 1) chat().bot.say(hall(), `第${n}条`);
  await enterHall(player);
  const { page, see } = player;
  await see('第100条').waitFor();

  // Holds back the next batch of older messages, so the position can be measured while they are
  // still loading.
  const release = chat().socket.holdNextBatch();
  // The newest message is at scrollTop 0, so scrolling by a positive amount goes towards the older
  // ones.
  while (!(await see('加载中...').isVisible())) await page.getByRole('log').evaluate((list) => list.scrollBy(0, 200));
  const read = see('第83条');
  await read.scrollIntoViewIfNeeded();
  const place = async () => (await read.boundingBox())?.y;
  const before = await place();
  release();
  await see('第80条').waitFor();
  // Older messages came in beyond the one being read, and it may not move at all.
  expect(await place()).toBe(before);
  chat().bot.say(hall(), '新消息');
  await see('新消息').waitFor();
  // A precision of -1 allows a difference of less than 5 px.
  expect(await place()).toBeCloseTo(Number(before), -1);

  // Coming back from the panel has to find the messages and the place again without another
  // command to the server.
  const asked = chat().socket.commands.length;
  await fromPanel(player, '分享注单');
  await player.button('返回').tap();
  await player.field('说点什么').waitFor();
  await read.waitFor();
  expect(chat().socket.commands).toHaveLength(asked);

  // The bot speaks while the line is down, so the message can't arrive live and has to be fetched
  // after the reconnection.
  chat().socket.drop();
  chat().bot.say(hall(), '错过的');
  await see('连接中…').waitFor();
  await say(player, '断线时写的');
  await see('连接错误请稍后再试').waitFor();
  await see('错过的').waitFor();
  // Sent again without typing: the failed attempt must have left the text in the field.
  await player.button('发送').tap();
  await page.getByRole('log').getByText('断线时写的').waitFor();
  const rows = await page
    .getByRole('log')
    .getByText(/^(断线时写的|错过的|新消息|第100条)$/)
    .allInnerTexts();
  // Newest first, and each line once: nothing may be lost or doubled by the reconnection.
  expect(rows).toEqual(['断线时写的', '错过的', '新消息', '第100条']);
});

test('a hall whose newest entries are hardly messages fills the screen all the same', async () => {
  for (let n = 1; n <= 20; n += 1) chat().bot.say(hall(), `第${n}条`);
  // These 17 entries are newer than the 20 messages and show no text, so a first batch made up
  // mostly of them leaves the screen nearly empty until older ones are fetched.
  for (let n = 1; n <= 17; n += 1) hall().tell(10, { action: { name: 'chat', status: '1' } });
  await enterHall(player);
  await player.see('第10条').waitFor();
});

test('a lost session and a refused role pass for no muting: the room offers the way on', async () => {
  const { sandbox, field, button, tap } = player;
  await enterHall(player);
  await field('说点什么').waitFor();
  // The room isn't told; the refused envelope is the first sign of it.
  sandbox.control.endSessions();
  await tap('发红包');
  await player.fill({ 请输入金额: '5', 请输入个数: '1' });
  await tap('塞钱进红包', '关闭');
  await button('登录/注册').waitFor();
  await player.see('禁言中').waitFor({ state: 'hidden' });

  // Takes effect after the coming login. The room must then offer a retry and not treat the
  // missing role as a muting.
  sandbox.control.fault({ path: 'api_talvix/interactiveHall/hallRole', errorcode: 108014, times: 2 });
  await tap('登录/注册');
  await logIn(player, { password: 'Talvix2024' });
  await tap('获取权限失败，点击重试');
  await field('说点什么').waitFor();
});

test('new messages leave what is being read in its place in a browser that sees to nothing itself', async () => {
  for (let n = 1; n <= 100; n += 1) chat().bot.say(hall(), `第${n}条`);
  const { page, see } = player;
  // Switches off the browser's scroll anchoring and has CSS.supports deny everything, so the page
  // must hold the place by itself. Both come before the hall is entered, so that the list finds
  // them from its start.
  await page.addStyleTag({ content: '* { overflow-anchor: none !important }' });
  await page.evaluate(() => Object.assign(CSS, { supports: () => false }));
  await enterHall(player);
  await see('第100条').waitFor();
  const scrollTo = (top: number) =>
    page.getByRole('log').evaluate((list, top) => {
      // Answers only after a scroll event, so the position has to change: setting the present
      // value again would leave the promise open.
      list.scrollTop = top;
      return new Promise((done) => list.addEventListener('scroll', () => done(list.scrollTop), { once: true }));
    }, top);
  await scrollTo(400);
  // The first scroll draws the rest of the batch. Until then the list is at its end, and can't scroll on with a row.
  await see('第81条').waitFor();
  const place = async () => Number((await see('第93条').boundingBox())?.y);
  const before = await place();
  for (const text of ['新一', '新二', '新三']) {
    chat().bot.say(hall(), text);
    await see(text).waitFor();
    // Measured after each message, against the first position, so small shifts can't add up
    // unnoticed.
    expect(Math.abs((await place()) - before)).toBeLessThan(1);
  }
  await scrollTo(0);
  chat().bot.say(hall(), '最新');
  await see('最新').waitFor();
  // Someone at the newest end is reading the latest, so there the list stays at 0 and shows the
  // new message.
  expect(await page.getByRole('log').evaluate((list) => list.scrollTop)).toBe(0);
});

test('on a small phone the banner gives its place to the messages while a panel is open', async () => {
  // Too low a screen for banner, messages and panel together; closing the panel has to bring the
  // banner back.
  await player.page.setViewportSize({ width: 320, height: 460 });
  await enterHall(player);
  await player.button('投注').waitFor();
  await player.tap('表情');
  await player.button('投注').waitFor({ state: 'hidden' });
  await player.tap('表情');
  await player.button('投注').waitFor();
});

test('the doors of the halls, and the ways back from lobby and wallet', async () => {
  const { see, button } = player;
  await button('进入高手厅').tap();
  await button('知道了').tap();
  await button('进入贵宾厅').tap();
  for (const _digit of '888888') {
    await button('8').tap();
    // A second press on the same key within a frame would be lost, and the code would come out
    // short.
    await player.page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await button('确认').tap();
  await fromPanel(player, '下注');
  await see('一分时时彩').tap();
  await see('万位').waitFor();
  await button('返回').tap();
  await player.field('说点什么').waitFor();
  // From here the way leads over whole screens outside the hall, and each time back has to end in
  // the same hall.
  await fromPanel(player, '提现');
  await player.page.waitForURL(/WithDraw/);
  await button('返回').tap();
  await fromPanel(player, '充值');
  await button('充值记录').tap();
  await player.page.waitForURL(/RechargeRecordList/);
  await button('返回').tap();
  await player.field('说点什么').waitFor();
  await see('贵宾厅').waitFor();
  await button('返回').tap();
  await see('最近在玩').waitFor();
  // The list must match in length too: one such command for hall 2, so the trips to lobby and
  // wallet didn't send it again.
  expect(chat().socket.commands.filter(({ act }) => act === '101')).toMatchObject([{ hallId: 2 }]);
});
