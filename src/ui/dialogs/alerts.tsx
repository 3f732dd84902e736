import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { corners, space, surfaces, tones } from '../look';
import { Press } from '../Press';
import { Txt } from '../Txt';
import { openDialog } from './dialogStack';

export interface AlertButton {
  text: string;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
}

export interface AlertOptions {
  title: string;
  message?: string;
  buttons?: AlertButton[];
}

export interface ConfirmOptions {
  title: string;
  message?: string;
  text4ok?: string;
  text4cancel?: string;
}

/** A title, a message and a row of buttons, each of which closes it. Settles when it has closed. */
export function showAlert({ title, message, buttons = defaultButtons }: AlertOptions): Promise<void> {
  return openDialog<void>({
    slot: 'card',
    label: title,
    otherwise: undefined,
    render: (answer) => (
      <AlertCard
        title={title}
        message={message}
        buttons={buttons}
        // Closed first: an alert that the button itself opens stays.
        onButton={(button) => answer() && button.onPress?.()}
      />
    ),
  });
}

/** Asks; true for the button on the right, false for the one on the left and for every other way of closing. */
export function showConfirm(options: ConfirmOptions): Promise<boolean> {
  const { title, message, text4ok = '确定', text4cancel = '取消' } = options;
  const cancel = { text: text4cancel, style: styles.cancel };
  const ok = { text: text4ok };
  return openDialog<boolean>({
    slot: 'card',
    label: title,
    otherwise: false,
    render: (answer) => (
      <AlertCard title={title} message={message} buttons={[cancel, ok]} onButton={(button) => answer(button === ok)} />
    ),
  });
}

interface AlertCardProps {
  title: string;
  message?: string;
  buttons: AlertButton[];
  onButton: (button: AlertButton) => void;
}

function AlertCard({ title, message, buttons, onButton }: AlertCardProps) {
  return (
    <View style={styles.card}>
      <ScrollView style={styles.texts} contentContainerStyle={styles.textsInside}>
        <Txt size={17} bold center style={styles.title}>
          {title}
        </Txt>
        {message ? (
          <Txt tone="muted" center>
            {message}
          </Txt>
        ) : null}
      </ScrollView>
      <View style={styles.buttons}>
        {buttons.map((button, position) => (
          <Press
            key={button.text}
            feedback="tint"
            style={[styles.button, position > 0 && styles.divided]}
            onPress={() => onButton(button)}
          >
            <Txt tone="primary" center style={button.style}>
              {button.text}
            </Txt>
          </Press>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cancel: { color: tones.cancel },
  card: {
    width: 280,
    maxHeight: '85%',
    overflow: 'hidden',
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  textsInside: { gap: space.small, paddingVertical: 25, paddingHorizontal: space.medium },
  title: { color: '#000' },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#d9d9d9' },
  button: { flex: 1, minHeight: 48, padding: space.small, justifyContent: 'center' },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: '#d9d9d9' },
});

const defaultButtons: AlertButton[] = [{ text: 'Cancel' }, { text: 'Ok', style: styles.cancel }];
