import type { Account } from '../../sandbox/accounts';
import { teamOf } from '../../sandbox/agent/team';
import { DEMO_AGENT } from '../../sandbox/demoAccounts';
import type { SportsBet, SportsLeg } from '../../sandbox/sports/book';
import { writtenTime } from '../../sandbox/time';
import { WHOLE_SITE } from '../../sandbox/wholeSite';
import { openPhone, type Phone } from './support/phone';
import * as steps from './support/steps';

const HOUR = 3_600_000;
const NEWCOMER = { userName: 'newman01', password: 'Abcdef12' };
const FUND_PASSWORD = '135790';

let phone: Phone;
beforeAll(async () => {
  const draw = ({ id }: { id: number }) => (id === 1 ? ['1', '2', '3', '4', '5'] : undefined);
  phone = await openPhone({ ...WHOLE_SITE, lottery: { period: 3600, draw } });
});
afterAll(() => phone.close());

const agent = () => phone.sandbox.accounts.get(DEMO_AGENT.userName) as Account;
const newcomer = () => phone.sandbox.accounts.get(NEWCOMER.userName) as Account;
const bottomTab = (name: string) => phone.tab(name).tap();
const rows = (text: string | RegExp) => phone.page.getByRole('tabpanel').getByRole('button').filter({ hasText: text });
const firstButton = (name: string | RegExp) => phone.page.getByRole('button', { name }).first();

/** Until its message has gone: the next bet has the same one. */
async function betWith(name: string | RegExp) {
  await phone.tap(name);
  await phone.see(/^下注成功/).waitFor();
  await phone.see(/^下注成功/).waitFor({ state: 'hidden' });
}

async function arrive() {
  const { tap, see, sandbox } = phone;
  await phone.start();
  await tap('知道了！不用再次提醒', '关闭', '2条未读', '关闭', '登录');
  const { code } = sandbox.invitations.personal(agent());
  await steps.register(phone, NEWCOMER, code);
  await tap('去设置');
  await steps.setFundPassword(phone, '李四', FUND_PASSWORD);
  await steps.trustThisDevice(phone, FUND_PASSWORD);
  await tap('返回');
  await bottomTab('我的');
  await steps.closeMemberGuide(phone);
  await see('新人大礼包').waitFor();
  await tap('关闭');
}

async function bindCardAndDeposit() {
  const { tap, see } = phone;
  await tap(/^安全中心/);
  await steps.fillBankCard(phone);
  await steps.typeCaptcha(phone);
  await tap('确认');
  await steps.fillDeposit(phone, '2000', '新人通用券');
  await steps.payOnPage(phone, '确认', '2000');
  await tap('完成');
  await see('网银支付').waitFor();
  await tap('返回');
  await see('2018').waitFor();
  await tap('返回');
}

async function betEverywhere() {
  const { tap, see } = phone;
  await bottomTab('首页');
  await tap(/^一分时时彩/, '机选', '单注金额2元', '退格');
  await steps.keyIn(phone, '1000');
  await betWith('一键下注');
  await tap('返回');

  await phone.tab('体育').tap();
  await tap(/^足球/, '今日');
  await firstButton(/VS .* \d+\.\d\d$/).tap();
  await tap('200');
  await betWith(/^投注 可赢/);
  await phone.page.goBack();

  await tap(/^网球/);
  await see('我知道了').tap();
  await firstButton(/^独赢 .* @/).tap();
  await betWith('下注');
  await phone.page.goBack();
}

async function shareAndFollow() {
  const { tap, see, field } = phone;
  await tap('互动大厅');
  await steps.enterHall(phone);
  // The hall's bot has shared a bet before anybody came.
  await tap('跟投', '确定');
  await see('跟投成功!').waitFor();
  await steps.fromPanel(phone, '分享注单');
  await tap('立即分享');
  await field('说点什么').waitFor();
  await phone.page.getByText('发起一个数字彩跟投').nth(1).waitFor();
  await tap('返回');
  await phone.button('进入综合大厅').waitFor();
  await tap('返回');
  await see('最近在玩').waitFor();
}

/** Draw and matches are over. He meets the guide of the hall, and the window that he has merely closed. */
async function comeBackAnHourLater() {
  await phone.passTime(HOUR);
  await phone.start();
  await phone.tap('我知道了', '关闭');
}

/** His own bet, which he has shared, and the one that he has followed. */
async function findLotteryBets() {
  const { tap, see } = phone;
  const issues = [];
  await bottomTab('注单');
  for (const bet of [/投注：1000元.*中奖/, /投注：10元.*中奖/]) {
    await rows(bet).tap();
    issues.push(/\d{8,}/.exec(await see(/第\s?\d{8,}\s?期/).innerText())?.[0]);
    await tap('返回');
  }
  await bottomTab('开奖');
  await see('一分时时彩').tap();
  for (const issue of issues) {
    await phone.page
      .getByText(new RegExp(`^第 ${issue} 期[\\d\\s:-]*12345$`))
      .last()
      .waitFor();
  }
  await tap('返回');
}

/** The match of this bet stands with the same score in the records and in the results. */
async function findMatch(sport: string, { stake, bonus, legs }: SportsBet) {
  const { tap, see, page } = phone;
  const [{ homeName, guestName, beginsAt, finalScore }] = legs as [SportsLeg];
  await bottomTab('注单');
  await phone.tab('体育').tap();
  await rows(`${homeName} VS ${guestName}`)
    .filter({ hasText: `投注:${stake / 1000}元` })
    .tap();
  await see(bonus ? `+${(bonus / 1000).toFixed(2)}` : '0').waitFor();
  await see(`${finalScore?.home}:${finalScore?.guest}`).waitFor();
  await tap('返回');

  await bottomTab('开奖');
  await see('体育彩票').tap();
  await tap('筛选');
  await page.getByRole('dialog').getByText(sport).tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const begin = writtenTime(beginsAt);
  const result = rows(new RegExp(`^${begin.slice(5, 10)}${begin.slice(11, 16)}${homeName}\\d+${guestName}`));
  for (let turns = 0; turns < 300 && !(await result.count()); turns += 1) {
    await rows(/全\s部$/)
      .first()
      .waitFor();
    await page.mouse.move(195, 500);
    await page.mouse.wheel(0, 300);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await result.tap();
  await page.getByRole('row', { name: new RegExp(`^(全场|完赛) ${finalScore?.home} ${finalScore?.guest}$`) }).waitFor();
  await tap('返回');
}

async function claimAndWithdraw() {
  const { tap, see } = phone;
  await bottomTab('我的');
  await tap('VIP1');
  await firstButton(/^可领取$/).tap();
  await see('领取奖励成功').waitFor();
  await tap('返回', '提现', '提现金额');
  await steps.keyIn(phone, '300');
  await see('¥ 300.00').waitFor();
  await steps.keyIn(phone, FUND_PASSWORD);
  await see('提款成功').waitFor();
  // The keypad slides away; its digits would pass for sums.
  await see('9').waitFor({ state: 'hidden' });
}

test('a newcomer goes the whole road, and his balance is what his account details add up to', async () => {
  const { tap, see, page, sandbox } = phone;
  await arrive();
  await bindCardAndDeposit();
  await betEverywhere();
  await shareAndFollow();
  await comeBackAnHourLater();
  await findLotteryBets();
  const [tennis, football] = sandbox.sportsBook.of(newcomer()) as [SportsBet, SportsBet];
  await findMatch('足球', football);
  await findMatch('网球', tennis);
  await claimAndWithdraw();

  const account = newcomer();
  const balance = await see((account.balance / 1000).toFixed(3)).innerText();
  await tap(/^账户明细/);
  await see('2018').waitFor();
  const sums = await page
    .getByText(/^-?\d+(\.\d+)?$/)
    .filter({ visible: true })
    .allInnerTexts();
  const sportsWins = [football, tennis].flatMap(({ bonus }) => (bonus ? [String(bonus / 1000)] : []));
  expect(sums).toEqual(expect.arrayContaining(['2018', '-1000', '-200', '-10', '19.5', ...sportsWins, '8', '-300']));
  expect(sums.reduce((total, sum) => total + Number(sum), 0).toFixed(3)).toBe(balance);
  expect(teamOf(agent())).toContain(account);
  expect(phone.troubles).toEqual([]);
}, 300_000);
