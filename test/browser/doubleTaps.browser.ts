import type { Locator } from 'playwright-core';
import { openPhone, type Phone } from './support/phone';
import { closeMemberGuide, enterHall, startLoggedIn } from './support/steps';
import { doubleTap } from './support/taps';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({
    height: 664,
    switches: { sportSwitch: 0, interactivehallStatus: 1 },
    lottery: { period: 3600 },
  });
  await startLoggedIn(phone);
});
afterEach(async () => {
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

const sent = (path: string) => phone.sandbox.control.requests({ path }).length;

type Box = NonNullable<Awaited<ReturnType<Locator['boundingBox']>>>;
/** Of something that has come to rest. */
async function boxOf(target: Locator): Promise<Box> {
  await target.tap({ trial: true });
  return (await target.boundingBox()) as Box;
}
/** The middle of what two controls share, one of which comes up in the other's place. */
function shared(one: Box, other: Box) {
  const [left, right] = [Math.max(one.x, other.x), Math.min(one.x + one.width, other.x + other.width)];
  const [top, bottom] = [Math.max(one.y, other.y), Math.min(one.y + one.height, other.y + other.height)];
  return right - left > 8 && bottom - top > 8 ? { x: (left + right) / 2, y: (top + bottom) / 2 } : undefined;
}

test('a parlay’s 确定, then 下注 of the review that comes up under it', async () => {
  const { button, see, tap, page } = phone;
  await see('体育').tap();
  await page.getByText('足球', { exact: true }).first().tap();
  await see('我知道了').tap();
  await tap('盘口 今日赛事', /^综合过关/);
  const prices = page.getByRole('button', { name: /^独赢 .* @/ });
  await prices.nth(0).tap();
  await prices.nth(3).tap();
  const ok = await boxOf(button('确定'));
  await doubleTap(phone.page, shared(ok, ok), () => button('下注').waitFor());
  await tap('下注');
  await see('下注成功!').waitFor();
  expect(sent('api/Order/bet')).toBe(1);
});

test('跟投 in the hall, then 确定 of its form', async () => {
  const { button, see, tap, sandbox } = phone;
  const { bot, halls } = sandbox.features.chat;
  const hall = halls[0];
  if (!hall) throw new Error('no hall');
  bot.isSilent = true;
  await see('互动大厅').tap();
  await enterHall(phone);
  for (let line = 0; line < 8; line++) bot.say(hall, '来了');
  bot.shareBet(hall);
  await tap('跟投');
  const ok = await boxOf(button('确定'));
  await tap('取消');
  let spot = shared(await boxOf(button('跟投')), ok);
  for (let line = 0; !spot && line < 8; line++) {
    bot.say(hall, '好单');
    await see('好单').nth(0).waitFor();
    spot = shared(await boxOf(button('跟投')), ok);
  }
  await doubleTap(phone.page, spot, () => button('确定').waitFor());
  await tap('确定');
  await see('跟投成功!').waitFor();
  expect(sent('api_talvix/interactiveHall/lotteryFollowBet')).toBe(1);
});

test('立即提单, then 确定 of the question about the transfer whose result is unknown', async () => {
  const { button, see, tap, fill, sandbox } = phone;
  const path = 'api/Index/friendRecharge';
  await phone.tab('我的').tap();
  await closeMemberGuide(phone);
  await tap('充值');
  await see('好友代付').tap();
  await see('微信好友').tap();
  await fill({ 请输入充值金额: '100' });
  await tap('确认', '已支付,立即提单');
  await fill({ 请输入付款账号的昵称: 'nick' });
  sandbox.control.fault({ path, booked: true, status: 502 });
  await tap('立即提单');
  await see(/结果未知/).waitFor();
  const send = await boxOf(button('立即提单'));
  await tap('立即提单');
  const ok = await boxOf(button('确定'));
  await tap('取消');
  await doubleTap(phone.page, shared(send, ok), () => button('确定').waitFor());
  await button('取消').tap();
  expect(sent(path)).toBe(1);
});
