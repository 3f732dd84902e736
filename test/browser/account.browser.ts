/*
 * Walks through registration, login, password change and loss of session in a browser, against a
 * sandbox server. Each test gets a fresh phone on the '我的' tab and goes on as a user would, while
 * the sandbox changes accounts, makes calls fail or ends sessions. The line '帐号: …' shows whose
 * account is on screen, and waiting for it also keeps a later check from running too early.
 */
import { openPhone, type Phone } from './support/phone';
import { closeMemberGuide, logIn, register, setFundPassword } from './support/steps';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone();
  await phone.start();
  await phone.see('我的').tap();
});
afterEach(async () => {
  // Trouble noted on the way fails a test even when its steps went through.
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

const NEWCOMER = { userName: 'newman_01', password: 'Abcdef12' };
const NEWBIE = { userName: 'newbie01', password: 'Newbie2024' };

test('a newcomer registers, sets a fund password, logs out and comes back; nobody else finds anything of him', async () => {
  await phone.button('登录 / 注册').tap();
  await register(phone, NEWCOMER);
  await phone.button('去设置').tap();
  await setFundPassword(phone, '欧阳·修', '135790');

  await closeMemberGuide(phone);
  await phone.see('新人大礼包').waitFor();
  await phone.button('关闭').tap();
  await phone.see('帐号: newman_01').waitFor();
  await phone.button('设置').tap();
  await phone.button('退出').tap();
  await phone.button('免费试玩').tap();
  await phone.button('去试玩').tap();
  await phone.see(/帐号: guest/).waitFor();
  // The guest's name is on screen by now, so a count of 0 isn't just a page that hasn't drawn yet.
  expect(await phone.page.getByText('newman_01').count()).toBe(0);

  await phone.see('提现').tap();
  await phone.button('立即登录/注册').tap();
  // After a logout the name is gone as well, unlike in the next test, where a first login was
  // broken off.
  expect(await phone.field('请输入会员帐号').inputValue()).toBe('');
  await logIn(phone, NEWCOMER);
  await phone.see('帐号: newman_01').waitFor();
  expect(await phone.see('请设置资金密码').count()).toBe(0);
});

test('a first login leads to a password of one’s own, and there is no way around it', async () => {
  await phone.button('登录 / 注册').tap();
  await logIn(phone, NEWBIE);
  await phone.see('首次登录请重置密码').waitFor();
  // Neither going back nor closing may let him in: the login button has to be there again for the
  // step after.
  await phone.page.goBack();
  await phone.button('关闭').tap();
  await phone.button('登录 / 注册').tap();

  // The name is remembered, the password isn't.
  expect(await phone.field('请输入会员帐号').inputValue()).toBe('newbie01');
  // Only the password is given, so the login depends on the remembered name.
  await logIn(phone, { password: NEWBIE.password });
  const typed = (name: string) => phone.page.getByRole('textbox', { name, exact: true });
  await typed('输入密码').fill('Changed2025');
  await typed('确认密码').fill('Changed2025');
  // The sign-out fails on the server, and the app must still lead on to the login with the new
  // password.
  phone.sandbox.control.fault({ path: 'api/User/signout', status: 500 });
  await phone.button('确定').tap();
  await phone.see('欢迎来到Talvix').waitFor();
  await logIn(phone, { password: 'Changed2025' });
  await phone.see('帐号: newbie01').waitFor();
});

test('an account that has to prove its holder gets its password on the platform’s own page', async () => {
  // Set before the login, as this value decides that the password is changed in a page within an
  // iframe instead of the app's own form.
  Object.assign(phone.sandbox.accounts.get('newbie01') ?? {}, { firstLogin: 'verify', realName: '王小二' });
  await phone.button('登录 / 注册').tap();
  await logIn(phone, NEWBIE);
  const page = phone.page.frameLocator('iframe');
  await page.getByLabel('真实姓名').fill('王小二');
  await page.getByLabel('新密码', { exact: true }).fill('Changed2025');
  await page.getByLabel('确认新密码').fill('Changed2025');
  await page.getByText('提交').tap();
  await phone.see('成功').waitFor();
  // So long after an answer the login takes no other try.
  await phone.page.waitForTimeout(2000);
  await logIn(phone, { password: 'Changed2025' });
  await phone.see('帐号: newbie01').waitFor();
});

test('whoever loses his session finds his half-filled form again after the login, and nobody else does', async () => {
  await phone.button('登录 / 注册').tap();
  await logIn(phone);
  await closeMemberGuide(phone);
  await phone.button('设置').tap();
  await phone.see('昵称设置').tap();
  await phone.field('请输入1-8个字元').fill('江上清风');
  // The session ends while the text is still in the form, so the app learns of it only from the
  // confirmation.
  phone.sandbox.control.endSessions();
  await phone.button('确认').tap();

  // A detour over the registration changes nothing.
  await phone.button('立即注册').tap();
  await phone.button('立即登录').tap();
  await logIn(phone);
  await phone.see('给自己取一个喜欢的昵称吧！').waitFor();
  // Nothing is typed again: the nickname that gets saved must be the one from before the login.
  await phone.button('确认').tap();
  await phone.see('帐号: talvix01').waitFor();
  await phone.see('江上清风').waitFor();

  await phone.button('设置').tap();
  await phone.see('昵称设置').tap();
  // The same loss once more, but now a guest goes on. He is someone else, so the form mustn't lie
  // over his account tab.
  phone.sandbox.control.endSessions();
  await phone.button('确认').tap();
  await phone.button('免费试玩').tap();
  await phone.button('去试玩').tap();
  await phone.see('我的').tap();
  await phone.see(/帐号: guest/).waitFor();
});

test('who logs in over another’s live session finds none of his cards, not by the browser’s buttons either', async () => {
  await phone.button('登录 / 注册').tap();
  await logIn(phone);
  await closeMemberGuide(phone);
  await phone.button('设置').tap();
  await phone.see('昵称设置').tap();
  await phone.field('请输入1-8个字元').fill('江上清风');
  // The app is told to log in again while the sandbox's session isn't ended, so the next login
  // comes on top of a live one.
  phone.sandbox.control.fault({ path: '*', errorcode: 101021 });
  await phone.button('确认').tap();
  // Without this, the login would lead to the password reset first.
  Object.assign(phone.sandbox.accounts.get('newbie01') ?? {}, { firstLogin: undefined });
  await logIn(phone, NEWBIE);
  await phone.see('我的').tap();
  await phone.see('帐号: newbie01').waitFor();
  // The browser's history could still bring back the nickname card, hence the check for input
  // fields.
  await phone.page.goForward();
  await phone.see('帐号: newbie01').waitFor();
  expect(await phone.page.locator('input').count()).toBe(0);
});
