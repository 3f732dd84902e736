/** Checks of what people type about themselves. Pure, so that other forms can use them too. */
interface Validity {
  isValid: boolean;
  /** Empty when the text passes. */
  errorMessage: string;
}

const validity = (isValid: boolean, message: string): Validity => ({ isValid, errorMessage: isValid ? '' : message });

/** Chinese characters and the ideographic space. */
const CHINESE = '\\u3000\\u3400-\\u4dbf\\u4e00-\\u9fff';

const nickname = new RegExp(`^[A-Za-z0-9${CHINESE}]{1,8}$`);

export const NICKNAME = {
  validateNickname: (text: string) => validity(nickname.test(text), '请输入1-8个字元'),
};

const REAL_NAME_MAX_LENGTH = 20;
/** With the middle dot of transliterated names. */
const realName = new RegExp(`^[A-Za-z\\u00b7${CHINESE}]{1,${REAL_NAME_MAX_LENGTH}}$`);

/** The name on somebody's bank card. */
export const REALNAME = {
  REAL_NAME_MAX_LENGTH,
  validateRealName: (text: string) =>
    validity(realName.test(text), `请输入正确姓名，最多${REAL_NAME_MAX_LENGTH}个字，仅支持中文、英文`),
};

export const isMobile = (text: string) => /^1\d{10}$/.test(text);

/** A place to answer to: a mobile number or an e-mail address. */
export const isContact = (text: string) =>
  isMobile(text) || /^[a-z\d]+([-_.][a-z\d]+)*@([a-z\d]+[-.])+[a-z\d]{2,4}$/i.test(text);

/** A password chosen at the first login: letters and digits, both of them. */
export const isResetPassword = (text: string) => /^(?!\d+$)(?![A-Za-z]+$)[A-Za-z\d]{8,16}$/.test(text);
