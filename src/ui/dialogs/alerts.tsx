import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { onCardClosed } from '@/app/navigation/navigation';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { type CardButton, CardButtons, cancelButton, DialogCard } from './DialogCard';
import { openDialog } from './dialogStack';

type AlertButton = CardButton;

interface AlertOptions {
  title: string;
  message?: string;
  buttons?: AlertButton[];
}

interface ConfirmOptions {
  title: string;
  message?: string;
  text4ok?: string;
  text4cancel?: string;
}

/**
 * A title, a message and a row of buttons, each of which closes it. Settles when it has closed. With a button that leads
 * on it is about its screen, and goes with it.
 */
export function showAlert({ title, message, buttons = defaultButtons }: AlertOptions): Promise<void> {
  return openDialog<void>({
    slot: 'card',
    label: title || message,
    otherwise: undefined,
    render: (answer) => (
      <AlertCard
        title={title}
        message={message}
        onScreenClosed={buttons.some(({ onPress }) => onPress) ? () => answer() : undefined}
        // Closed first: an alert that the button itself opens stays.
        buttons={buttons.map((button) => ({ ...button, onPress: () => answer() && button.onPress?.() }))}
      />
    ),
  });
}

/**
 * Asks; true for the button on the right, false for the one on the left and for every other way of closing. The question
 * goes with its screen, which a browser's back button closes from below it.
 */
export function showConfirm(options: ConfirmOptions): Promise<boolean> {
  const { title, message, text4ok = '确定', text4cancel = '取消' } = options;
  return openDialog<boolean>({
    slot: 'card',
    label: title || message,
    otherwise: false,
    render: (answer) => (
      <AlertCard
        title={title}
        message={message}
        onScreenClosed={() => answer(false)}
        buttons={[cancelButton(() => answer(false), text4cancel), { text: text4ok, onPress: () => answer(true) }]}
      />
    ),
  });
}

interface AlertCardProps extends AlertOptions {
  buttons: AlertButton[];
  onScreenClosed?: () => void;
}

function AlertCard({ title, message, buttons, onScreenClosed }: AlertCardProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the screen is the one that showed first
  useEffect(() => (onScreenClosed ? onCardClosed(onScreenClosed) : undefined), []);
  return (
    <DialogCard contentStyle={styles.texts} footer={<CardButtons buttons={buttons} />}>
      {title ? (
        <Txt size={17} bold center style={styles.title}>
          {title}
        </Txt>
      ) : null}
      {message ? (
        <Txt tone="muted" center>
          {message}
        </Txt>
      ) : null}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  texts: { gap: space.small, paddingVertical: 25, paddingHorizontal: space.medium },
  title: { color: '#000' },
  cancel: { color: tones.cancel },
});

const defaultButtons: AlertButton[] = [{ text: 'Cancel' }, { text: 'Ok', style: styles.cancel }];
