import { navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { TwoBtnAlert } from '@/ui/dialogs/AlertLayout';
import { closeModal } from '@/ui/dialogs/modal';

/** A trial account has run out; the user is logged out already. */
export function GuestTrialExpiredDialog() {
  const closing =
    <T,>(action: () => T) =>
    () => {
      closeModal();
      return action();
    };
  return (
    <TwoBtnAlert
      title="温馨提示"
      disableClose
      content="当前的试玩账号已达到72小时的试玩时间，如需继续游戏，您可以选择"
      leftBtnText="继续试玩"
      btnLeftTextStyle={{ color: '#666' }}
      leftButtnPress={closing(auth.freeTry)}
      rightBtnText="马上注册"
      rightButtonPress={closing(() => navigate('NormalRegist'))}
    />
  );
}
