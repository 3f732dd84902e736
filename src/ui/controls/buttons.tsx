import { StyleSheet } from 'react-native';
import { Spinner } from '@/ui/screen/Spinner';
import { type TextSize, Txt } from '@/ui/text/Txt';
import { corners, surfaces, tones } from '@/ui/tokens/look';
import { Press, type PressProps } from './Press';

interface ButtonProps extends Omit<PressProps, 'children'> {
  text: string;
  loading?: boolean;
}

interface OutlineButtonProps extends ButtonProps {
  quiet?: boolean;
  size?: TextSize;
}

/** The second action of a view: red line on white, 40 high. `quiet` has a grey line and dark text. */
export function OutlineButton({ text, loading, quiet, size = 16, style, ...press }: OutlineButtonProps) {
  return (
    <Press label={text} {...press} busy={loading || press.busy} style={[styles.outline, quiet && styles.quiet, style]}>
      {loading ? (
        <Spinner />
      ) : (
        <Txt size={size} tone={quiet ? 'main' : 'primary'} lines={1}>
          {text}
        </Txt>
      )}
    </Press>
  );
}

/** A button in a bar or a row, 30 high: filled, or with a red line. */
export function SmallButton({ text, loading, outline, style, ...press }: ButtonProps & { outline?: boolean }) {
  return (
    <Press
      label={text}
      disabledStyle={outline ? undefined : styles.smallDisabled}
      {...press}
      busy={loading || press.busy}
      style={[styles.small, outline && styles.smallOutline, style]}
    >
      {loading ? (
        <Spinner size={16} tone={outline ? 'grey' : 'white'} />
      ) : (
        <Txt tone={outline ? 'primary' : 'white'} lines={1}>
          {text}
        </Txt>
      )}
    </Press>
  );
}

/** Words that can be pressed. */
export function TextButton({
  text,
  size = 14,
  tone = 'primary',
  ...press
}: Omit<ButtonProps, 'loading'> & { size?: TextSize; tone?: keyof typeof tones }) {
  return (
    <Press label={text} hitSlop={{ top: 12, bottom: 12, left: 5, right: 5 }} {...press}>
      <Txt size={size} tone={tone} lines={1}>
        {text}
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  outline: {
    height: 40,
    paddingHorizontal: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: tones.primary,
    borderRadius: corners.field,
    backgroundColor: surfaces.card,
  },
  quiet: { borderColor: surfaces.fieldLine },
  small: {
    height: 30,
    minWidth: 70,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.small,
    backgroundColor: tones.primary,
  },
  smallOutline: { borderWidth: 1, borderColor: tones.primary, backgroundColor: surfaces.card },
  smallDisabled: { backgroundColor: surfaces.betDisabled },
});
