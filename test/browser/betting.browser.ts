/*
 * Bets on two lotteries whose draws are fixed, so that a test can pick what will win. closeIssue
 * moves the clock to the end of the open issue; winInThisIssue builds on it, waits for the draw
 * and answers what the balance gained. Amounts are read from the sandbox, and the screen has to
 * show the same.
 */
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';
import { startLoggedIn } from './support/steps';

const [{ userName }] = DEMO_ACCOUNTS;
/** Of an issue, in ms: none ends unless the test says so. */
const PERIOD = 600_000;
/**
 * By lottery id. For any other id the lookup gives undefined, so no numbers are fixed.
 */
const draws: Record<number, string[]> = {
  1: ['1', '2', '3', '4', '5'],
  71: ['11', '12', '13', '14', '15', '16', '07'],
};

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone({ width: 360, lottery: { period: PERIOD / 1000, draw: ({ id }) => draws[id] } });
  await startLoggedIn(phone);
  await phone.see('最近在玩').waitFor();
});
afterEach(async () => {
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

/** In yuan. */
const balance = () => Number(phone.sandbox.accounts.get(userName)?.balance) / 1000;
const bets = () => phone.sandbox.control.requests({ path: 'api_digital/Bet/bet' }).length;

/** To the end of the open issue. */
const closeIssue = () => phone.passTime(PERIOD - (phone.sandbox.control.now() % PERIOD));

/** From the picks over the slip to the accepted bet. */
async function betOverSlip() {
  await phone.button('添加注单').tap();
  await phone.see('待投注').tap();
  await phone.button('投注').tap();
  await phone.see('下注成功').waitFor();
  await phone.see('待投注').waitFor();
}

/** Has the open issue drawn, and answers what that pays. */
async function winInThisIssue() {
  // Taken after the stake has been paid, so the difference is the whole payout and not the profit.
  const before = balance();
  // Has to be read before the issue closes, since the label then goes on to the next one.
  const issue = /\d{4}/.exec(await phone.see(/^距\d{4}期截止时间$/).innerText())?.[0];
  await closeIssue();
  await phone.see(`第${issue}期`).waitFor({ timeout: 30_000 });
  // A refresh during the draw could still fetch the old balance.
  await phone.see('正在开奖...').waitFor({ state: 'hidden', timeout: 30_000 });
  await phone.button('刷新余额').tap();
  await phone.see(before.toFixed(3)).waitFor({ state: 'hidden' });
  await phone.see(balance().toFixed(3)).waitFor();
  return balance() - before;
}

test('digits picked before an issue closed are bet on the next one only with a yes; the draw pays', async () => {
  const { see, button, page } = phone;
  await see('一分时时彩').tap();
  await see('万位').waitFor();
  const pick = async () => {
    for (const [row, digit] of draws[1]?.entries() ?? []) {
      // Each row of the board has its own button for a digit, so the third digit, '3', is the
      // third visible '3'.
      await page.getByRole('button', { name: digit, exact: true }).filter({ visible: true }).nth(row).tap();
    }
    await see('195000.000').waitFor();
  };
  await pick();
  // The picks stay on the board while their issue ends, which is what brings up the question.
  await closeIssue();
  await see(/^期次已变化，当前是\d{4}期$/).waitFor({ timeout: 30_000 });
  const question = see(/^期次已变化，当前是\d{12}期，是否继续投注？$/);
  await button('一键下注').tap();
  await question.waitFor();
  await button('取消').tap();
  await question.waitFor({ state: 'hidden' });
  expect(bets()).toBe(0);
  await button('一键下注').tap();
  await button('确定').tap();
  await see('下注成功').waitFor();
  await pick();
  await betOverSlip();
  // Two bets on the same digits are in this issue, one placed directly and one over the slip, and
  // each pays 195,000.
  expect(await winInThisIssue()).toBe(2 * 195_000);
});

test('an option is bet over the slip and pays; a filled slip is given up only with a yes', async () => {
  const { see, button, page } = phone;
  await see('一分六合彩').tap();
  await button(/^07 /).tap();
  await betOverSlip();
  // Compared loosely, as the difference of two fractional balances needn't be exact in floating
  // point.
  expect(await winInThisIssue()).toBeCloseTo(95.55);

  await button('机选').tap();
  await button('添加注单').tap();
  // The browser's back button closes what lies over the screen, and only then asks about the slip.
  await button('玩法提示').tap();
  await see('玩法规则').waitFor();
  await page.goBack();
  await see('玩法规则').waitFor({ state: 'detached' });
  await button('更多').tap();
  await see('近期开奖').waitFor();
  await page.goBack();
  await see('近期开奖').waitFor({ state: 'detached' });
  // With nothing left over the screen, going back now raises the question; the refusal has to
  // leave the slip as it was.
  await page.goBack();
  await button('取消').tap();
  await button('投注单').waitFor();
  await button('返回').tap();
  await button('确定').tap();
  await see('一分六合彩').tap();
  await button('机选').waitFor();
  // Waiting for '机选' first makes sure the screen is drawn, so the missing slip means it was given
  // up.
  expect(await button('投注单').count()).toBe(0);
});

test('a ball is grey while it is held, and picked by a tap or a key but not by a finger that scrolls', async () => {
  const { see, page } = phone;
  await see('一分时时彩').tap();
  const ball = page.getByRole('button', { name: '7', exact: true }).nth(1);
  const [WHITE, GREY, RED] = ['rgb(255, 255, 255)', 'rgb(243, 243, 243)', 'rgb(204, 0, 0)'];
  async function turns(colour: string) {
    const face = await ball.locator('div').first().elementHandle();
    // Polls the colour on the ball's first inner element, since the change needn't be drawn when
    // the input call returns.
    await page.waitForFunction((to) => to.face && getComputedStyle(to.face).backgroundColor === to.colour, {
      face,
      colour,
    });
    // A second press within a frame does nothing.
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }

  await ball.tap();
  await turns(RED);
  await ball.press('Space');
  await turns(WHITE);
  await ball.press('Enter');
  await turns(RED);
  await ball.tap();
  await turns(WHITE);

  const { x = 0, y = 0 } = (await ball.boundingBox()) ?? {};
  // A tap presses and lifts in one go. Holding and dragging a finger needs single touch events,
  // sent over the DevTools protocol.
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 20, y: y + 20 }] });
  await turns(GREY);
  // The finger went down at y + 20, so it is 40 px and then 80 px above that point: a scroll, no
  // longer a tap.
  for (const up of [20, 60]) {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: x + 20, y: y - up }] });
  }
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await turns(WHITE);
  // White alone would only show that the grey has gone; this shows that no pick was made.
  expect(await ball.getAttribute('aria-pressed')).toBe('false');
});
