/*
 * Plays an agent and a friend on two phones that share one sandbox. The code read from the agent's
 * screen links them: the friend registers with it and bets, and the agent then finds him and the
 * bet in his reports. In between, the agent looks up, changes and deletes the code, which must not
 * cost him the member it brought.
 */
import { move } from '../../sandbox/accounts';
import { DEMO_AGENT } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';
import { closeMemberGuide, register, startLoggedIn } from './support/steps';

let agent: Phone;
let friend: Phone;
beforeEach(async () => {
  // An issue lasts a day, 86,400 s, so the friend's bet is unlikely to run into the end of one.
  agent = await openPhone({ lottery: { period: 86_400 } });
  friend = await openPhone({ beside: agent.sandbox });
});
afterEach(async () => {
  // Collected before closing and checked after it, so trouble on either phone leaves neither open.
  const troubles = [...agent.troubles, ...friend.troubles];
  await friend.close();
  await agent.close();
  expect(troubles).toEqual([]);
});

test('an agent makes a code, a friend registers with it and bets, and the agent finds him and his bet', async () => {
  const { see, button, page, sandbox } = agent;
  await startLoggedIn(agent, DEMO_AGENT);
  await see('我的').tap();
  await closeMemberGuide(agent);
  await see('我的团队（代理中心）').tap();
  await button('下级开户').tap();
  await page.getByRole('tab', { name: '生成邀请码' }).tap();
  await page.getByRole('radio', { name: '玩家' }).tap();
  await button('减少时时彩返点').tap();
  // The server answers between the two taps.
  await button('生成邀请码').dblclick({ delay: 80 });
  const code = await see(/^[1-9]\d{5}$/).innerText();
  await button('复制邀请码').tap();
  // The second tap must not make a second code.
  expect(sandbox.control.requests({ path: 'api/Agent/generateInvitationCode' })).toHaveLength(1);

  await friend.start();
  await friend.see('登录').tap();
  await register(friend, { userName: 'friend_01', password: 'Abcdef12' }, code);
  await friend.button('去设置').waitFor();
  const account = sandbox.accounts.get('friend_01');
  // Balances are kept in thousandths of a yuan, so this pays in 100 yuan.
  if (account) move(account, 100_000, '充值', sandbox.control.now());
  await friend.start();
  await friend.see('一分时时彩').tap();
  await friend.button('机选').tap();
  await friend.button('一键下注').tap();
  await friend.see('下注成功').waitFor();

  await page.getByRole('tab', { name: '邀请码管理' }).tap();
  await button(`查看${code}的返点`).tap();
  await see('时时彩:7.4').waitFor();
  await button(`修改${code}`).tap();
  await page.getByRole('dialog').getByLabel('时时彩', { exact: true }).fill('6');
  await button('确定').tap();
  await see('时时彩:6').waitFor();
  await button(`删除${code}`).tap();
  await see('暂无数据').waitFor();

  await button('返回').tap();
  await button('下级报表').tap();
  await see('member01').tap();
  await button('查看团队').tap();
  await see('member01_2').waitFor();
  await button('leader01的团队').tap();
  await see('friend_01').tap();
  await see('类型: 玩家').waitFor();
  await button('投注明细').tap();
  await see('一分时时彩').waitFor();
  // The same bet has to turn up twice: as a stake of 2 yuan here, and as -2 among the
  // transactions.
  await see('投注：2元').waitFor();
  await button('返回').tap();
  await button('交易明细').tap();
  await see('-2').waitFor();
});
