// What players do in more than one test. Each step says where it begins.
import { DEMO_ACCOUNTS } from '../../../sandbox/demoAccounts';
import type { Phone } from './phone';

interface Login {
  userName?: string;
  password: string;
}

/** Reads the picture that shows: the server's newest one may be another form's. */
export async function typeCaptcha({ button, field }: Phone) {
  const address = await button('换一张验证码').locator('img').last().getAttribute('src');
  const drawing = atob(address?.split(',')[1] ?? '');
  await field('请输入验证码').fill(drawing.replace(/<[^>]*>/g, ''));
}

/** On the login form. Without a name, the one that the form remembers stays. */
export async function logIn(phone: Phone, { userName, password }: Login = DEMO_ACCOUNTS[0]) {
  if (userName) await phone.fill({ 请输入会员帐号: userName });
  await phone.fill({ 请输入密码: password });
  await typeCaptcha(phone);
  await phone.tap('登录');
}

/** From the start of the client to the home tab of a player. */
export async function startLoggedIn(phone: Phone, login?: Login) {
  await phone.start();
  await phone.tap('登录');
  await logIn(phone, login);
  await phone.button(/^我的，余额/).waitFor();
}

/** On the login form. */
export async function register(phone: Phone, { userName, password }: Required<Login>, invitationCode?: string) {
  await phone.tap('立即注册');
  await phone.fill({ 请输入帐号: userName, 请输入密码: password });
  if (invitationCode) await phone.fill({ 请输入邀请码: invitationCode });
  await typeCaptcha(phone);
  await phone.tap('注册');
}

export async function setFundPassword(phone: Phone, realName: string, digits: string) {
  await phone.fill({ 请输入真实姓名: realName, 请输入6位数字的密码: digits });
  await phone.tap('确认');
}

/** On the list of trusted devices. */
export async function trustThisDevice(phone: Phone, fundPassword: string) {
  await phone.tap('新增信任装置');
  await phone.fill({ '请输入装置名称，例如：我的iPhone': '我的手机', 请输入6位数字的密码: fundPassword });
  await phone.tap('确定');
  await phone.button('移除我的手机').waitFor();
}

/** The member centre greets a newcomer with it. */
export const closeMemberGuide = (phone: Phone) => phone.tap(/每日签到，领取优惠券/, /您的优惠券都在这里/);

/** In the security centre. The form is left to be sent. */
export async function fillBankCard(phone: Phone) {
  await phone.tap(/未绑定银行卡/, '添加银行卡', /选择存款银行/, '华岳银行');
  await phone.fill({ 请输入银行卡号: '6217000010000472', 请输入开户行地址: '城西支行' });
}

/** In the member centre. The order is left to be confirmed. */
export async function fillDeposit(phone: Phone, amount: string, coupon: string) {
  await phone.tap('充值');
  await phone.see('在线支付').tap();
  await phone.see('快捷支付').tap();
  await phone.fill({ 请输入充值金额: amount });
  await phone.see('优惠券').tap();
  await phone.see(coupon).tap();
  await phone.tap('确定');
}

/** The page that this button opens outside the client. */
export async function pageOpenedBy(phone: Phone, name: string) {
  const [opened] = await Promise.all([phone.page.context().waitForEvent('page'), phone.tap(name)]);
  return opened;
}

/** Pays on the page that this button opens, if it asks for this amount. */
export async function payOnPage(phone: Phone, name: string, amount: string) {
  const payment = await pageOpenedBy(phone, name);
  await payment.getByText(`金额 ${amount} 元`).waitFor();
  await payment.getByRole('button', { name: '确认支付' }).tap();
  await payment.getByText(/支付成功/).waitFor();
  await payment.close();
}

/** On the client's own keypad. */
export const keyIn = (phone: Phone, digits: string) => phone.tap(...digits, '确认');

/** On the list of halls. It ends when the client has asked for what was said before. */
export async function enterHall(phone: Phone) {
  const asked = () => phone.sandbox.features.chat.socket.commands.filter(({ act }) => act === '112').length;
  const before = asked();
  await phone.tap('进入综合大厅');
  while (asked() === before) await phone.page.waitForTimeout(50);
}

/** In a hall: an entry of the panel behind the plus. */
export async function fromPanel(phone: Phone, entry: string) {
  if (!(await phone.button(entry).isVisible())) await phone.tap('更多');
  await phone.tap(entry);
}
