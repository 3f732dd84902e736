import { wait } from '@/app/lib/wait';
import { endSignIn, navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { settings } from '@/app/session/settings';
import { trustDevice } from '@/app/session/trustDevice';
import { login } from './loginStore';
import { showSignInPopup } from './signInPopup';

/** The popup is optional: one that takes longer holds nobody up. */
const POPUP_WITHIN = 2000;

/**
 * What follows a login that the server has accepted. Ends on the screen where somebody wanted to log in, or on the form
 * when it isn't found out who he is.
 */
export async function finishLogin(mustResetPassword: boolean): Promise<void> {
  void settings.reportDeviceInfoForUmengJpush(true);
  if (mustResetPassword) {
    navigate('ResetPassword');
    return;
  }
  const greeting = login.getSignInPopup();
  const patience = wait(POPUP_WITHIN);
  await auth.arrival;
  if (!auth.isLogin) return auth.getInvitationCode();
  const popup = await Promise.race([greeting, patience]);
  if (popup) await showSignInPopup(popup);
  endSignIn();
  // Last, so that its question isn't closed together with the forms.
  void trustDevice.showModalOrTo('LOGIN');
}
