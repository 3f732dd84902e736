import { when } from 'mobx';
import { endSignIn, navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { settings } from '@/app/session/settings';
import { trustDevice } from '@/app/session/trustDevice';
import { login } from './loginStore';
import { showSignInPopup } from './signInPopup';

/** Whoever comes back from a login should be known there. The record is on its way; a lost one holds nobody up. */
const userArrives = () => when(() => auth.isLogin, { timeout: 5000 }).catch(() => undefined);

/** What follows a login that the server has accepted. Ends on the screen where somebody wanted to log in. */
export async function finishLogin(mustResetPassword: boolean): Promise<void> {
  void settings.reportDeviceInfoForUmengJpush(true);
  if (mustResetPassword) {
    navigate('ResetPassword');
    return;
  }
  const [popup] = await Promise.all([login.getSignInPopup(), userArrives()]);
  if (popup) await showSignInPopup(popup);
  endSignIn();
  // Last, so that its question isn't closed together with the forms.
  void trustDevice.showModalOrTo('LOGIN');
}
