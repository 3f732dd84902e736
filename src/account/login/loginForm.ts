/** Why the login asks for more than name and password. */
export const LOGIN_ERROR = { NEED_TRUST_DEVICE_OR_FUNDPASSWOD: 101088 };

export interface LoginForm {
  userName: string;
  password: string;
  captcha: string;
  /** Missing until the server asks for it. */
  fundPassword?: string;
}

export const CAPTCHA_LENGTH = 4;
export const FUND_PASSWORD_LENGTH = 6;

/** What is wrong with what has been typed. The fund password is the server's to judge: its message stops nothing. */
export const loginReminders = ({ captcha, fundPassword }: LoginForm) => ({
  captcha: captcha.length === CAPTCHA_LENGTH ? undefined : '请输入验证码',
  fundPassword:
    fundPassword === undefined || fundPassword.length === FUND_PASSWORD_LENGTH ? undefined : '请输入資金密碼',
});
