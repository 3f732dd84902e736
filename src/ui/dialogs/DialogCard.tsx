import type { ReactNode } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Rings } from '@/ui/pictures/Rings';
import { type TextSize, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';

interface DialogCardProps {
  width?: number;
  /** Stays above the text. */
  header?: ReactNode;
  /** Stays below the text: the buttons. */
  footer?: ReactNode;
  /** Scrolls when it is too long for the window. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Of what scrolls. */
  contentStyle?: StyleProp<ViewStyle>;
}

/** The white card of every dialog. */
export function DialogCard({ width = 280, header, footer, children, style, contentStyle }: DialogCardProps) {
  return (
    <View style={[styles.card, { width }, style]}>
      {header}
      <ScrollView style={styles.scroll} contentContainerStyle={contentStyle} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
      {footer}
    </View>
  );
}

/** A card at the foot of the window, for a dialog that slides in from there. */
export function SheetCard({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.sheet, style]} />;
}

interface CardTitleProps {
  text: string;
  onClose?: () => unknown;
  /** Dark on the card's own ground instead of white on red. */
  plain?: boolean;
  size?: TextSize;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The bar at the top of a card or a sheet, with a cross where that closes it. */
export function CardTitle({ text, onClose, plain, size = 17, style, textStyle }: CardTitleProps) {
  return (
    <View style={[styles.title, onClose && styles.besideCross, !plain && styles.red, style]}>
      <Txt size={size} tone={plain ? 'main' : 'white'} lines={1} role="heading" style={textStyle}>
        {text}
      </Txt>
      {onClose ? (
        <Press label="关闭" hitSlop={{ bottom: 4 }} style={styles.cross} onPress={onClose}>
          <Icon name="x" size={20} color={plain ? tones.quiet : tones.white} />
        </Press>
      ) : null}
    </View>
  );
}

interface CardHeadProps {
  icon?: IconName;
  /** In place of an icon. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The red top of a card that brings news. */
export function CardHead({ icon, children, style }: CardHeadProps) {
  return (
    <View style={[styles.head, style]}>
      <Rings x="80%" y={30} />
      {icon ? <Icon name={icon} size={44} color={tones.white} /> : children}
    </View>
  );
}

export interface CardButton {
  text: string;
  style?: StyleProp<TextStyle>;
  onPress?: () => unknown;
}

/** The way out of a question: the button at the left. */
export const cancelButton = (onPress: () => unknown, text = '取消'): CardButton => ({
  text,
  style: styles.cancel,
  onPress,
});

interface CardButtonsProps {
  buttons: readonly CardButton[];
  height?: number;
  size?: TextSize;
  /** Colour of the lines above and between them. */
  line?: string;
  style?: StyleProp<ViewStyle>;
}

/** The buttons of a card side by side, each with an equal share. Their text is red unless its style says otherwise. */
export function CardButtons({ buttons, height = 48, size = 14, line = '#d9d9d9', style }: CardButtonsProps) {
  return (
    <View style={[styles.buttons, { borderTopColor: line }, style]}>
      {buttons.map(({ text, style: textStyle, onPress }, place) => (
        <Press
          key={text}
          label={text}
          feedback="tint"
          style={[styles.button, { minHeight: height }, place > 0 && [styles.divided, { borderLeftColor: line }]]}
          onPress={onPress}
        >
          <Txt size={size} tone="primary" center style={textStyle}>
            {text}
          </Txt>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    maxHeight: '85%',
    maxWidth: '94%',
    overflow: 'hidden',
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: corners.card,
    borderTopRightRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  title: {
    height: 40,
    alignSelf: 'stretch',
    paddingHorizontal: space.regular,
    alignItems: 'center',
    justifyContent: 'center',
  },
  besideCross: { paddingHorizontal: TOUCH_TARGET },
  red: { backgroundColor: tones.primary },
  cross: {
    position: 'absolute',
    right: 0,
    width: TOUCH_TARGET,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  head: {
    alignSelf: 'stretch',
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.primary,
  },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  button: { flex: 1, paddingVertical: space.tiny, paddingHorizontal: space.small, justifyContent: 'center' },
  cancel: { color: tones.cancel },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth },
});
