import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { closeCard, navigate, onCardClosed } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { AlertLayout, TwoBtnAlert } from '@/ui/dialogs/AlertLayout';
import { closeModal, showModal } from '@/ui/dialogs/modal';
import { corners, space, tones } from '@/ui/tokens/look';
import { SPORTS_PALETTE } from './palette';

const TITLE = '温馨提示';
const SPORTS_WITHDRAWN = 2;

/** For a visitor who has come to something that needs an account. */
export function showAuthAlert(content = '您还没有登录，登录后可正式进入游戏！'): Promise<void> {
  return showModal(() => <AuthAlertView content={content} />);
}

function AuthAlertView({ content }: { content: string }) {
  const goTo = (route: 'Login' | 'NormalRegist') => {
    closeModal();
    navigate(route);
  };
  return (
    <TwoBtnAlert
      title={TITLE}
      content={content}
      contentStyle={styles.muted}
      closeButtnPress={closeModal}
      leftBtnText="去登录"
      btnLeftTextStyle={styles.muted}
      leftButtnPress={() => goTo('Login')}
      rightBtnText="去注册"
      rightButtonPress={() => goTo('NormalRegist')}
    />
  );
}

interface BanProps {
  styleType: 'talvix' | 'vorsel';
  /** The key of the section's card. */
  card: string;
}

/** Tells a player who may no longer bet on sports; the one way on is out of the section. */
export function alertBanInfo(props: BanProps) {
  if (Number(auth.user.sportStatus) === SPORTS_WITHDRAWN) void showModal(() => <BanAlertView {...props} />);
}

function BanAlertView({ styleType, card }: BanProps) {
  useEffect(() => onCardClosed(closeModal), []);
  const isGreen = styleType === 'vorsel';
  const leave = () => {
    closeCard(card);
    closeModal();
  };
  return (
    <AlertLayout
      title={TITLE}
      content="权限变更了！如有问题，请您联系客服人员"
      disableClose
      alertStyle={isGreen ? green : undefined}
      btns={{
        text: '返回',
        btnOnPress: leave,
        style: isGreen && green.button,
        textStyle: isGreen ? green.buttonText : styles.primary,
      }}
    />
  );
}

const styles = StyleSheet.create({ muted: { color: tones.muted }, primary: { color: tones.primary } });

const { deepGreen } = SPORTS_PALETTE.Colors;
const green = StyleSheet.create({
  container: { borderRadius: corners.card },
  header: { backgroundColor: deepGreen },
  btnContainer: { alignItems: 'flex-start', borderTopWidth: 0, paddingHorizontal: space.large },
  button: { height: 35, borderRadius: corners.card, backgroundColor: deepGreen },
  buttonText: { fontSize: 16, fontWeight: '600', color: tones.white },
});
