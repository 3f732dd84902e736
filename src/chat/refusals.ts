/**
 * Tells a user that he lacks the right for something.
 */
export const NO_RIGHT = '没有权限,请联系管理员!';
