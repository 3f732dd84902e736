import { StyleSheet, View } from 'react-native';
import { currentSession } from '@/app/net/session';
import { auth } from '@/app/session/auth';
import { buildSettings } from '@/platform/buildSettings';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { closeModal } from '@/ui/dialogs/modal';
import { WebPage } from '@/ui/outside/WebPage';
import { Icon } from '@/ui/pictures/Icon';
import { isNotchDevice } from '@/ui/tokens/deviceMetrics';
import { space, tones } from '@/ui/tokens/look';

interface PageMessage {
  type?: string;
  payload?: { userRealName: string; password: string; rePassword: string };
}

const page = `${buildSettings.webResources}/frontend/password-initializer/index.html`;

/** A browser doesn't tell when the page has failed, so this way out is always there. It leads past no password. */
async function giveUp() {
  closeModal();
  if (currentSession()?.token) await auth.leaveReset();
}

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
    <View>
      <View style={[styles.box, isNotchDevice && { width: width * 0.8, height: width }]}>
        <WebPage address={page} label="设置密码" bound scrolls={false} onMessage={receive} />
      </View>
      <Press label="关闭" style={styles.close} onPress={giveUp}>
        <Icon name="x" size={20} color={tones.white} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 300, height: 380, borderRadius: 5, backgroundColor: '#fff', overflow: 'hidden' },
  close: {
    alignSelf: 'center',
    marginTop: space.regular,
    padding: space.small,
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, .5)',
  },
});
