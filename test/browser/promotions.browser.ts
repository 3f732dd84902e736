import { demoCoupons } from '../../sandbox/account/coupons';
import { move, newAccount } from '../../sandbox/accounts';
import { openPhone, type Phone } from './support/phone';
import { closeMemberGuide, logIn } from './support/steps';

let phone: Phone;
beforeAll(async () => {
  phone = await openPhone({ lottery: { period: 3600 } });
});
afterAll(() => phone.close());

test('a player signs in, bets with the coupon that he wins, and claims what the bet has earned', async () => {
  const { sandbox, see, button, tap, page } = phone;
  const player = newAccount('claimer01', 'Abcdef12', 'normal', Date.now());
  move(player, 2_000_000, '充值', Date.now());
  sandbox.accounts.set(player.userName, player);
  await phone.start();
  await see('我的').tap();
  await tap('登录 / 注册');
  await logIn(phone, player);
  await closeMemberGuide(phone);

  await tap(/^每日签到/, '立即签到');
  await see('恭喜您获得满4减2的红包').waitFor();
  await tap('立即查看', /签到彩票券/, '立即使用');
  await see('一分时时彩').tap();
  await tap('机选', '单注金额2元', '退格', '1', '2', '0', '2', '确认', '添加注单');
  sandbox.control.fault({ path: 'api_coupon/Coupon/getCouponList', errorcode: 100009 });
  await see('待投注').tap();
  await see('加载失败，点击重试').tap();
  await see('1张可用').tap();
  await page.getByRole('checkbox', { name: /签到彩票券/ }).tap();
  await tap('确定');
  await see('1200.00').waitFor();
  await tap('投注');
  await see('下注成功').waitFor();
  await see('800.000').waitFor();
  await see('待投注').waitFor();
  await tap('返回');
  await see('我的').tap();

  await tap('VIP1');
  await page.getByRole('button', { name: '可领取', exact: true }).first().dblclick();
  await see('领取奖励成功').waitFor();
  await button('已领取').waitFor();
  await tap('返回');
  await see('808.000').waitFor();

  await tap('自助返水', '一键返水', '确定');
  await see('3元已存入余额').waitFor();
  await tap('确定', '手动返水', '确定');
  await see('返水总额还差1元才可返水').waitFor();
  await tap('取消', '返回');
  await see('811.000').waitFor();

  await tap(/^我的任务/);
  const missionButton = (name: string) => page.getByRole('article', { name }).getByRole('button', { name: /領取/ });
  // His session ends under the open page. Closing the login doesn't bring it up again; logging in brings the rows back.
  sandbox.control.fault({ path: 'api/Mission/getReward', errorcode: 101028 });
  await missionButton('每日投注').tap();
  await tap('关闭', '登录/注册');
  await logIn(phone, player);
  await missionButton('限时救援金').tap();
  await tap('刷新');
  await missionButton('每日投注').tap();
  await see(/任务已完成，获得3元/).waitFor();
  expect(await missionButton('每日投注').textContent()).toBe('已領取');
  expect(await missionButton('限时救援金').textContent()).toBe('可領取');
  await tap('返回');
  await see('814.000').waitFor();
  expect(player.balance).toBe(814_000);

  // Figures that didn't come aren't shown as zeros.
  sandbox.control.fault({ path: 'api_talvix/interest/information', errorcode: 100009 });
  await tap('余额生金', '重新加载');
  await see('预计万份年收益(元)').waitFor();
  await tap('返回');

  // The page of coupons is still open below the tab bar that it led to.
  player.coupons = demoCoupons(sandbox.control.now());
  await tap(/^我的优惠券/, /体育投注券/, '立即使用');
  await page.getByRole('tab', { name: '体育', selected: true }).filter({ visible: true }).waitFor();
  expect(phone.troubles).toEqual([]);
});
