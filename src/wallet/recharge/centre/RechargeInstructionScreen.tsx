import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { succeeded } from '@/app/lib/outcome';
import { useLoad } from '@/app/lib/useLoad';
import { auth } from '@/app/session/auth';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { Screen } from '@/ui/screen/Screen';
import { space, surfaces } from '@/ui/tokens/look';

const loadOnce = async () => (auth.rechargeIntroduction ? succeeded() : auth.getRechargeIntroduction());

export const RechargeInstructionScreen = observer(function RechargeInstructionScreen() {
  const { state, retry } = useLoad(loadOnce);
  const html = auth.rechargeIntroduction;
  return (
    <Screen
      title="充值说明"
      scroll={false}
      aboveEdge
      backgroundColor={surfaces.card}
      state={html ? undefined : (state ?? 'empty')}
      onRetry={retry}
    >
      <HtmlFrame fill html={html} label="充值说明" style={styles.frame} />
    </Screen>
  );
});

const styles = StyleSheet.create({ frame: { flex: 1, margin: space.regular } });
