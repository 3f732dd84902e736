import { isOn } from '@/app/lib/records';
import { beginJump, navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { showPictureQuestion } from '@/ui/dialogs/pictureQuestion';

/** True when the user wants to set his fund password now. */
const showFundPasswordFirst = () =>
  showPictureQuestion({
    picture: 'cards',
    text: '为了保证您用卡的安全',
    note: '请在绑卡前设置您的资金密码',
    text4ok: '立即设置',
  });

/**
 * The one road to a form that binds a payout account: `openForm` runs for a user with a fund password, any other is
 * offered to set one. Back from there ends on the screen that shows now, or with `closing` on the one below it.
 */
export async function toBindingForm(openForm: () => void, { closing = false } = {}): Promise<void> {
  const hasPassword = isOn(auth.user.isSetFundPassword);
  if (!hasPassword && !(await showFundPasswordFirst())) return;
  beginJump({ closing });
  if (hasPassword) openForm();
  else navigate('SetPasscode');
}
