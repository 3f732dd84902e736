import { move } from '../../sandbox/accounts';
import { DEMO_AGENT } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';

let agent: Phone;
let friend: Phone;
beforeEach(async () => {
  agent = await openPhone({ lottery: { period: 86_400 } });
  friend = await openPhone({ beside: agent.sandbox });
});
afterEach(async () => {
  const troubles = [...agent.troubles, ...friend.troubles];
  await friend.close();
  await agent.close();
  expect(troubles).toEqual([]);
});

/** Once the form's picture has come. */
async function fillCaptcha({ sandbox, button, field, page }: Phone) {
  const old = sandbox.control.captcha();
  await button('换一张验证码').tap();
  while (sandbox.control.captcha() === old) await page.waitForTimeout(20);
  await field('请输入验证码').fill(sandbox.control.captcha());
}

test('an agent makes a code, a friend registers with it and bets, and the agent finds him and his bet', async () => {
  const { see, button, field, page, sandbox } = agent;
  await agent.start();
  await see('登录').tap();
  await field('请输入会员帐号').fill(DEMO_AGENT.userName);
  await field('请输入密码').fill(DEMO_AGENT.password);
  await fillCaptcha(agent);
  await button('登录').tap();
  await see('我的').tap();
  await button(/每日签到，领取优惠券/).tap();
  await button(/您的优惠券都在这里/).tap();
  await see('我的团队（代理中心）').tap();
  await button('下级开户').tap();
  await page.getByRole('tab', { name: '生成邀请码' }).tap();
  await page.getByRole('radio', { name: '玩家' }).tap();
  await button('减少时时彩返点').tap();
  // The server answers between the two taps.
  await button('生成邀请码').dblclick({ delay: 80 });
  const code = await see(/^[1-9]\d{5}$/).innerText();
  await button('复制邀请码').tap();
  expect(sandbox.control.requests({ path: 'api/Agent/generateInvitationCode' })).toHaveLength(1);

  await friend.start();
  await friend.see('登录').tap();
  await friend.button('立即注册').tap();
  await friend.field('请输入帐号').fill('friend_01');
  await friend.field('请输入密码').fill('Abcdef12');
  await friend.field('请输入邀请码').fill(code);
  await fillCaptcha(friend);
  await friend.button('注册').tap();
  await friend.button('去设置').waitFor();
  const account = sandbox.accounts.get('friend_01');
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
  await see('投注：2元').waitFor();
  await button('返回').tap();
  await button('交易明细').tap();
  await see('-2').waitFor();
});
