import { StyleSheet } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { Illustration } from '@/ui/pictures/illustrations';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

interface Props {
  /** Why the hall is closed to him; each comma begins a new line. */
  msg?: string;
  onIknowPress: () => unknown;
}

/** Tells somebody that a chat hall asks for more than he has. */
export function HallThresholdCard({ msg, onIknowPress }: Props) {
  const lines = (msg || '您未达互动大厅进入门槛').split(',');
  return (
    <DialogCard width={useViewport().width - 80} style={styles.card} contentStyle={styles.content}>
      <Illustration name="guest" />
      <Txt size={18} bold center style={styles.text}>
        {lines.join('\n')}
      </Txt>
      <PrimaryButton text="知道了" style={styles.button} textStyle={styles.buttonText} onPress={onIknowPress} />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  content: { paddingVertical: space.medium, paddingHorizontal: space.regular, alignItems: 'center' },
  text: { marginVertical: space.regular },
  button: { width: '80%', height: 32 },
  buttonText: { fontSize: 16, fontWeight: '600' },
});
