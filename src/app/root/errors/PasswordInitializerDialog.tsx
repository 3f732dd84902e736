import { StyleSheet, View } from 'react-native';
import { auth } from '@/app/session/auth';
import { buildSettings } from '@/platform/buildSettings';
import { useViewport } from '@/platform/viewport';
import { closeModal } from '@/ui/dialogs/modal';
import { WebPage } from '@/ui/outside/WebPage';
import { isNotchDevice } from '@/ui/tokens/deviceMetrics';

interface PageMessage {
  type?: string;
  payload?: { userRealName: string; password: string; rePassword: string };
}

const page = `${buildSettings.webResources}/frontend/password-initializer/index.html`;

/** The platform's own page on which an account gets its first password. */
export function PasswordInitializerDialog() {
  const { width } = useViewport();
  function receive(text: string) {
    let message: PageMessage;
    try {
      message = JSON.parse(text);
    } catch {
      return;
    }
    if (message?.type === 'SUBMIT_FORMDATA' && message.payload) {
      const { userRealName, password, rePassword } = message.payload;
      void auth.userVerification({ userRealName, password, rePassword });
      closeModal();
    }
    if (message?.type === 'CLOSE_MODAL') closeModal();
  }
  return (
    <View style={[styles.box, isNotchDevice && { width: width * 0.8, height: width }]}>
      <WebPage address={page} label="设置密码" bound scrolls={false} onMessage={receive} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 300, height: 380, borderRadius: 5, backgroundColor: '#fff', overflow: 'hidden' },
});
