/** A flag of a result, such as `win`: it may come as a truth value, a number or a text. */
export const isSet = (flag: unknown) => Boolean(flag) && flag !== '0';
