import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Gradient } from '@/ui/pictures/Gradient';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { corners, surfaces, tones } from '@/ui/tokens/look';
import { Colors } from '@/ui/tokens/palette';
import { Press, type PressProps } from './Press';

interface PrimaryButtonProps extends Omit<PressProps, 'children'> {
  text?: string;
  /** The spinner takes the place of the text; the button keeps its size and takes no press. */
  loading?: boolean;
  /** Drawn in place of the text. */
  child?: ReactNode;
  isTransparent?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

/** The filled red button over the whole width. Keep one in a view. */
export function PrimaryButton({
  text = '',
  loading = false,
  disabled = false,
  child,
  isTransparent = false,
  style,
  textStyle,
  ...press
}: PrimaryButtonProps) {
  return (
    <Press
      label={text || undefined}
      {...press}
      disabled={disabled}
      busy={loading || press.busy}
      disabledStyle={isTransparent ? styles.transparent : styles.disabled}
      style={[styles.button, style, isTransparent && styles.transparent]}
    >
      {loading ? (
        <Spinner tone="white" />
      ) : (
        (child ?? (
          <Txt size={18} tone="white" lines={1} style={textStyle}>
            {text}
          </Txt>
        ))
      )}
    </Press>
  );
}

interface LinearRadiusButtonProps extends PrimaryButtonProps {
  btnStyle?: StyleProp<ViewStyle>;
  colorOne?: string;
  colorTwo?: string;
}

/** The same button on a gradient with round ends, for login, registration and missions only. */
export function LinearRadiusButton({
  btnStyle,
  colorOne = Colors.dustyOrange,
  colorTwo = Colors.cherryRed,
  ...button
}: LinearRadiusButtonProps) {
  return (
    <View style={[styles.gradient, btnStyle, button.disabled && styles.halfSeen]}>
      <Gradient from={colorOne} to={colorTwo} />
      <PrimaryButton {...button} isTransparent />
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    width: '100%',
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.field,
    backgroundColor: tones.primary,
  },
  disabled: { backgroundColor: surfaces.primaryDisabled },
  transparent: { backgroundColor: 'transparent' },
  gradient: { width: '100%', alignItems: 'center', paddingHorizontal: 5, borderRadius: 30, overflow: 'hidden' },
  halfSeen: { opacity: 0.5 },
});
