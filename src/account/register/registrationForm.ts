import type { RegisterExtendConf, SiteConfig, Switch } from '@/app/lib/records';
import { isMobile } from '@/app/lib/validators';
import type { IconName } from '@/ui/pictures/Icon';

export const ERROR_CODE = {
  NAME_FORM: '帐号6-16位英、数字符组成',
  PWD_FORM: '密码8-16位字符，须由大写字母+小写字母＋数字组成',
  MOB_PLZ: '请输入手机号码',
  EMA_PLZ: '请输入邮箱号码',
  IVC_PLZ: '请输入邀请码',
  QQ_PLZ: 'qq最少5位纯数字号码',
  CTA: '请输入验证码',
};

export const isUserName = (text: string) => /^[\w-]{6,16}$/.test(text);

/** Printable ASCII with a small letter, a capital and a digit. */
export const isPassword = (text: string) => /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)[ -~]{8,16}$/.test(text);

type ExtraName = 'mobile' | 'email' | 'invitationCode' | 'qq';

interface ExtraField {
  name: ExtraName;
  icon: IconName;
  placeholder: string;
  inputMode: 'numeric' | 'email';
  /** The site's setting that shows it. */
  setting: keyof RegisterExtendConf;
  isValid: (text: string) => boolean;
  reminder: string;
}

const extraFields: ExtraField[] = [
  {
    name: 'mobile',
    icon: 'smartphone',
    placeholder: '请输入手机号',
    inputMode: 'numeric',
    setting: 'needMobile',
    isValid: isMobile,
    reminder: ERROR_CODE.MOB_PLZ,
  },
  {
    name: 'email',
    icon: 'mail',
    placeholder: '请输入邮箱号码',
    inputMode: 'email',
    setting: 'needEmail',
    isValid: (text) => /^[\w.+-]+@([a-z\d-]+\.)+[a-z\d]{2,}$/i.test(text),
    reminder: ERROR_CODE.EMA_PLZ,
  },
  {
    name: 'invitationCode',
    icon: 'ticket',
    placeholder: '请输入邀请码',
    inputMode: 'numeric',
    setting: 'needRegCode',
    isValid: (text) => /^[1-9]\d{5}$/.test(text),
    reminder: ERROR_CODE.IVC_PLZ,
  },
  {
    name: 'qq',
    icon: 'message-circle',
    placeholder: '请输入QQ号码',
    inputMode: 'numeric',
    setting: 'needQq',
    isValid: (text) => /^[1-9]\d{4,}$/.test(text),
    reminder: ERROR_CODE.QQ_PLZ,
  },
];

/** An empty setting or 0 shows a field, 1 asks for it; everything else hides it. */
const isShown = (setting: Switch | undefined) => ['', '0', '1'].includes(String(setting));

/** What this site wants to know beside name and password. */
export const fieldsOf = ({ registerExtendConf = {} }: SiteConfig) =>
  extraFields
    .filter(({ setting }) => isShown(registerExtendConf[setting]))
    .map((field) => ({ ...field, required: String(registerExtendConf[field.setting]) === '1' }));

export type Registration = { userName: string; password: string; captcha: string } & Record<ExtraName, string>;
export type Reminders = Partial<Record<ExtraName | 'captcha', string>>;

/** What is wrong, by field; empty when the form can be sent. Name and password are judged while they are typed. */
export function registrationReminders(form: Registration, site: SiteConfig): Reminders {
  const reminders: Reminders = {};
  for (const { name, required, isValid, reminder } of fieldsOf(site)) {
    if (form[name] === '' ? required : !isValid(form[name])) reminders[name] = reminder;
  }
  if (form.captcha.length !== 4) reminders.captcha = ERROR_CODE.CTA;
  return reminders;
}
