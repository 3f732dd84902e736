import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoginPrompt } from '@/app/session/SignedIn';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Rings } from '@/ui/pictures/Rings';
import { Screen } from '@/ui/screen/Screen';
import { space, tones } from '@/ui/tokens/look';
import type { OrderOnShow } from './useOrderOnShow';

export interface DetailAction {
  text: '再来一注' | '立即分享';
  onPress: () => unknown;
  disabled?: boolean;
}

interface Props {
  order: OrderOnShow;
  header: ReactNode;
  action?: DetailAction;
  /** At the right of the button: in reach however long the order is. */
  beside?: ReactNode;
  children: ReactNode;
}

/** The frame of every detail: its cards and its button show only with its own order. */
export function DetailScreen({ order: { state, isLogin, retry }, header, action, beside, children }: Props) {
  if (!isLogin) {
    return (
      <Screen title="投注详情" scroll={false}>
        <LoginPrompt />
      </Screen>
    );
  }
  const footer = action && !state && (
    <View style={styles.footer}>
      <PrimaryButton {...action} style={styles.button} />
      {beside}
    </View>
  );
  return (
    <Screen header={header} state={state} onRetry={retry} footer={footer} style={styles.cards}>
      {children}
    </Screen>
  );
}

/** A header that goes on below its bar. */
export const RedBand = ({ children }: { children: ReactNode }) => (
  <View style={styles.band}>
    <Rings x="92%" y={40} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  cards: { gap: space.small, paddingTop: space.small, paddingBottom: space.regular },
  footer: { flexDirection: 'row', gap: space.small, paddingVertical: space.small, paddingHorizontal: space.regular },
  button: { flex: 1, height: 45 },
  band: { backgroundColor: tones.primary },
});
