import { loginReminders } from '@/account/login/loginForm';
import { isPassword, isUserName, type Registration, registrationReminders } from '@/account/register/registrationForm';
import type { SiteConfig } from '@/app/lib/records';
import { isContact, isResetPassword, NICKNAME, REALNAME } from '@/app/lib/validators';

const nickname = (text: string) => NICKNAME.validateNickname(text).isValid;
const realName = (text: string) => REALNAME.validateRealName(text).isValid;

test.each<[string, (text: string) => boolean, string[], string[]]>([
  [
    'nickname',
    nickname,
    ['小满', 'Ab12', '\u3000\u3000', '春江花月夜的渔舟'],
    ['', 'a b', 'ａ', '😀', '春江花月夜的渔舟子'],
  ],
  ['legal name', realName, ['张三', '阿卜杜·热合曼', 'Smith', '字'.repeat(20)], ['', '张 三', '张3', '字'.repeat(21)]],
  ['user name', isUserName, ['abc_12', 'a-b-c-', 'a'.repeat(16)], ['abc12', 'a'.repeat(17), 'abc 12', '用户名用户名']],
  [
    'password',
    isPassword,
    ['Abcdef12', 'Ab 1~~~~'],
    ['abcdef12', 'ABCDEF12', 'Abcdefgh', 'Abcde12', `Ab1${'x'.repeat(14)}`, 'Abcdef12密'],
  ],
  [
    'password of a first login',
    isResetPassword,
    ['abcdefg1', '1234567A'],
    ['12345678', 'abcdefgh', 'abcdef1', 'abcdef 1', 'abcdef1!'],
  ],
  [
    'contact',
    isContact,
    ['13800138000', 'li.ming-2@mail.example.com'],
    ['1380013800', '23800138000', 'li@example', 'li@mail.online'],
  ],
])('%s', (_name, passes, good, bad) => {
  expect(good.filter((text) => !passes(text))).toEqual([]);
  expect(bad.filter(passes)).toEqual([]);
});

test('the login minds the length of captcha and fund password', () => {
  const form = { userName: 'a', password: 'b', captcha: 'abc' };
  expect(loginReminders(form)).toEqual({ captcha: '请输入验证码' });
  expect(loginReminders({ ...form, captcha: 'abcd', fundPassword: '12345' })).toEqual({
    fundPassword: '请输入資金密碼',
  });
});

describe('what a site asks for at the registration', () => {
  const form: Registration = {
    userName: 'abcdef',
    password: 'Abcdef12',
    captcha: 'ab12',
    mobile: '',
    email: '',
    invitationCode: '',
    qq: '',
  };
  const site = { registerExtendConf: { needMobile: 1, needEmail: '0', needRegCode: 2, needQq: '' } };

  test.each<[string, Partial<Registration>, SiteConfig, object]>([
    ['a field that must be filled', {}, site, { mobile: '请输入手机号码' }],
    [
      'one that may stay empty is judged once it is filled',
      { mobile: '13800138000', email: 'x' },
      site,
      { email: '请输入邮箱号码' },
    ],
    ['one that is hidden counts as empty', { mobile: '13800138000', invitationCode: 'x' }, site, {}],
    ['a short captcha', { captcha: 'ab1' }, {}, { captcha: '请输入验证码' }],
    [
      'QQ and code of the wrong form',
      { qq: '1234', invitationCode: '012345' },
      { registerExtendConf: { needQq: 0, needRegCode: '1' } },
      { qq: 'qq最少5位纯数字号码', invitationCode: '请输入邀请码' },
    ],
  ])('%s', (_case, typed, config, reminders) => {
    expect(registrationReminders({ ...form, ...typed }, config)).toEqual(reminders);
  });
});
