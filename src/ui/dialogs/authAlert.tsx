import { StyleSheet } from 'react-native';
import { navigate } from '@/app/navigation/navigation';
import { tones } from '@/ui/tokens/look';
import { TwoBtnAlert } from './AlertLayout';
import { closeModal, showModal } from './modal';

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
      title="温馨提示"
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

const styles = StyleSheet.create({ muted: { color: tones.muted } });
