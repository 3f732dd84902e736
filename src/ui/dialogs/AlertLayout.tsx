import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { corners, space, tones } from '@/ui/tokens/look';
import { CardTitle, DialogCard } from './DialogCard';

export interface AlertLayoutButton {
  text?: string;
  btnOnPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

interface AlertLayoutProps {
  title?: string;
  content?: string;
  contentStyle?: StyleProp<TextStyle>;
  btns?: AlertLayoutButton | AlertLayoutButton[];
  isGameView?: boolean;
  disableClose?: boolean;
  closeButtnPress?: () => unknown;
  alertStyle?: {
    container?: StyleProp<ViewStyle>;
    header?: StyleProp<ViewStyle>;
    content?: StyleProp<TextStyle>;
    btnContainer?: StyleProp<ViewStyle>;
  };
}

/** The standard card for `showModal`: a red bar with a cross, a text and a row of buttons. */
export function AlertLayout(props: AlertLayoutProps) {
  const { title = '', content = '', contentStyle, btns = {}, isGameView, disableClose, alertStyle } = props;
  const { closeButtnPress = () => undefined } = props;
  return (
    <DialogCard
      width={300}
      style={[styles.card, alertStyle?.container]}
      header={
        <CardTitle
          text={title}
          onClose={isGameView || disableClose ? undefined : closeButtnPress}
          style={alertStyle?.header}
        />
      }
      contentStyle={styles.content}
      footer={
        <View style={[styles.buttons, alertStyle?.btnContainer]}>
          {[btns].flat().map(({ text, btnOnPress, style, textStyle }) => (
            <Press key={text ?? ''} style={[styles.button, style]} onPress={btnOnPress}>
              <Txt size={18} tone="muted" lines={1} style={textStyle}>
                {text}
              </Txt>
            </Press>
          ))}
        </View>
      }
    >
      <Txt size={15} center style={[styles.text, alertStyle?.content, contentStyle]}>
        {content}
      </Txt>
    </DialogCard>
  );
}

interface TwoBtnProps {
  leftBtnText?: string;
  leftButtnPress?: () => unknown;
  btnLeftTextStyle?: StyleProp<TextStyle>;
  rightBtnText?: string;
  rightButtonPress?: () => unknown;
  btnRightStyle?: StyleProp<TextStyle>;
  isGameView?: boolean;
}

/** Builds the two buttons of a layout from plain props. */
function TwoBtnLayout<Props extends { btns?: AlertLayoutButton[] }>(Layout: ComponentType<Props>) {
  return function WithTwoButtons(props: Omit<Props, 'btns'> & TwoBtnProps) {
    const btns: AlertLayoutButton[] = [
      {
        text: props.leftBtnText,
        btnOnPress: props.leftButtnPress,
        style: styles.left,
        textStyle: [styles.primary, props.btnLeftTextStyle],
      },
      {
        text: props.rightBtnText,
        btnOnPress: props.rightButtonPress,
        textStyle: [props.btnRightStyle, !props.isGameView && styles.primary],
      },
    ];
    return <Layout {...(props as unknown as Props)} btns={btns} />;
  };
}

/** Lets the cross and every button of a layout close it first. */
function AutoCloseAble<Props extends Pick<AlertLayoutProps, 'btns' | 'closeButtnPress'>>(Layout: ComponentType<Props>) {
  return function ClosingLayout({ closeModal, ...props }: Props & { closeModal?: () => void }) {
    const given = props as unknown as Props;
    if (!closeModal) return <Layout {...given} />;
    const closing = (button: AlertLayoutButton): AlertLayoutButton => ({
      ...button,
      btnOnPress: () => {
        closeModal();
        return button.btnOnPress?.();
      },
    });
    const btns = Array.isArray(given.btns) ? given.btns.map(closing) : given.btns;
    return <Layout {...given} btns={btns} closeButtnPress={closeModal} />;
  };
}

export const TwoBtnAlert = TwoBtnLayout<AlertLayoutProps & { btns?: AlertLayoutButton[] }>(AlertLayout);
export const AutoCloseAbleAlert = AutoCloseAble(AlertLayout);

const styles = StyleSheet.create({
  card: { borderRadius: corners.small },
  content: { padding: space.medium },
  text: { lineHeight: 25 },
  buttons: { height: 50, flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, borderTopColor: '#ccc' },
  button: { flex: 1, height: 32, alignItems: 'center', justifyContent: 'center' },
  left: { borderRightWidth: 1, borderRightColor: '#ccc' },
  primary: { color: tones.primary },
});
