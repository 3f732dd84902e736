import { type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { passedByTab } from '@/platform/focus';
import { useReducedMotion } from '@/platform/motion';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { RowArrow } from '@/ui/lists/Row';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { useSpoken } from '@/ui/text/useSpoken';
import { surfaces, tones } from '@/ui/tokens/look';
import { slide, useShown } from '../screen/useShown';
import { Entry } from './Entry';

interface FrameProps {
  /** In a column of its own before the text. */
  label?: string;
  /** Of that column, where four characters aren't enough. */
  labelWidth?: number;
  /** In place of a label, on the forms that lead into the client. */
  icon?: IconName;
  /** Puts a red star on the icon. */
  required?: boolean;
  /** What is wrong, on a line below. */
  error?: string;
  /** What is expected, on a line below, while nothing is wrong. */
  hint?: string;
  style?: StyleProp<ViewStyle>;
}

export interface TextFieldProps
  extends FrameProps,
    Omit<TextInputProps, 'style' | 'value' | 'onChange' | 'onChangeText'> {
  value: string;
  onChange: (text: string) => void;
  /** Runs when the mark has emptied it. */
  onClear?: () => void;
  /** After the clear mark: a unit, a button. */
  end?: ReactNode;
  /** Before the clear mark. */
  beforeClear?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
}

/** Placeholders with more characters are written smaller, or narrow phones cut them off. */
const LONG_HINT = 14;

/** A line to type on. While it holds text a mark empties it. */
export function TextField({
  value,
  onChange,
  onClear,
  end,
  beforeClear,
  textStyle,
  label,
  labelWidth,
  icon,
  required,
  error,
  hint,
  style,
  editable = true,
  placeholder,
  onFocus,
  onBlur,
  ...input
}: TextFieldProps) {
  const [focused, setFocused] = useState(false);
  const entry = useRef<TextInput>(null);
  const isLongHint = value === '' && (placeholder ?? '').length > LONG_HINT;

  const clear = () => {
    onChange('');
    onClear?.();
    entry.current?.focus();
  };

  return (
    <Frame
      label={label}
      labelWidth={labelWidth}
      icon={icon}
      required={required}
      error={error}
      hint={hint}
      focused={focused}
      style={style}
    >
      <Entry
        ref={entry}
        aria-label={label ?? placeholder}
        placeholder={placeholder}
        {...input}
        editable={editable}
        value={value}
        onChangeText={onChange}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.entry, !editable && styles.fixed, isLongHint && styles.longHint, textStyle]}
      />
      {beforeClear}
      {editable && value !== '' ? (
        <Press
          {...passedByTab}
          label="清除"
          hitSlop={{ top: 13, bottom: 13, left: 4, right: 13 }}
          style={styles.mark}
          onPress={clear}
        >
          <Icon name="circle-x" size={18} color={surfaces.fieldMark} />
        </Press>
      ) : null}
      {end}
    </Frame>
  );
}

interface PickFieldProps extends FrameProps {
  /** What has been chosen, if anything. */
  value?: string;
  placeholder?: string;
  onPress: () => unknown;
  disabled?: boolean;
}

/** A line of a form whose value is chosen elsewhere: in a sheet, on another screen. */
export function PickField({ value, placeholder, onPress, disabled, ...frame }: PickFieldProps) {
  return (
    <Press disabled={disabled} onPress={onPress}>
      <Frame {...frame}>
        <Txt size={15} tone={value ? 'main' : 'faint'} lines={1} style={styles.picked}>
          {value || placeholder}
        </Txt>
        <RowArrow />
      </Frame>
    </Press>
  );
}

function Frame({
  label,
  labelWidth = 72,
  icon,
  required,
  error,
  hint,
  focused,
  style,
  children,
}: FrameProps & { focused?: boolean; children: ReactNode }) {
  useSpoken(error);
  return (
    <View style={style}>
      <View style={[styles.field, icon ? styles.withIcon : focused && styles.focused]}>
        {icon ? (
          <View style={styles.icon}>
            <Icon name={icon} size={22} color={focused ? tones.main : tones.quiet} />
            {required ? (
              <Txt size={12} tone="primary" style={styles.star}>
                ＊
              </Txt>
            ) : null}
          </View>
        ) : label ? (
          <Txt size={15} style={{ width: labelWidth }}>
            {label}
          </Txt>
        ) : null}
        {children}
        {icon ? <FocusLine shown={focused} /> : null}
      </View>
      {error ? (
        <Txt role="alert" size={13} tone="primary" style={styles.below}>
          {error}
        </Txt>
      ) : hint ? (
        <Txt size={13} tone="muted" style={styles.below}>
          {hint}
        </Txt>
      ) : null}
    </View>
  );
}

/** Slides in from the left below the field in use. */
function FocusLine({ shown = false }: { shown?: boolean }) {
  const { width } = useViewport();
  const isReduced = useReducedMotion();
  const translateX = slide(useShown(shown, isReduced ? 0 : 300), -width);
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.focusLine, { transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: surfaces.line,
  },
  focused: { borderBottomColor: tones.cancel },
  withIcon: { borderBottomColor: surfaces.fieldLine },
  track: { position: 'absolute', left: 0, right: 0, bottom: -1, height: 1, overflow: 'hidden', pointerEvents: 'none' },
  focusLine: { flex: 1, backgroundColor: tones.cancel },
  icon: { marginLeft: 10, marginRight: 15 },
  entry: { flex: 1, minWidth: 0, height: '100%' },
  fixed: { color: tones.muted },
  longHint: { fontSize: 13 },
  mark: { marginLeft: 10 },
  picked: { flex: 1 },
  star: { position: 'absolute', top: -8, left: -8 },
  below: { marginTop: 8 },
});
