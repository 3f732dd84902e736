import { beginJump, navigate } from './navigation';

/** To the login, and afterwards back to what shows now. */
export function jumpToLogin() {
  beginJump();
  navigate('Login');
}
