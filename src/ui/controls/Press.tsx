import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { singleFlight } from '@/app/lib/singleFlight';
import { nextFrame } from '@/app/lib/wait';
import { isWeb } from '@/platform/platformName';
import { Touchable, type TouchableProps } from '@/platform/Touchable';
import { type Control, takeTap } from '@/ui/controls/doubleTap';
import { surfaces, TOUCH_TARGET } from '@/ui/tokens/look';

type Own = 'onPress' | 'onPressIn' | 'onPressOut';

export interface PressProps extends Omit<TouchableProps, Own | 'disabled' | 'children'> {
  children?: ReactNode | ((state: { pressed: boolean }) => ReactNode);
  /** While the promise that it returns runs, further presses do nothing: whatever sends something returns it. */
  onPress?: (event: GestureResponderEvent) => unknown;
  /** What a screen reader says; needed where there is no text inside. */
  label?: string;
  disabled?: boolean;
  /** Of things to choose from: whether this one is chosen, for screen readers. */
  chosen?: boolean;
  /** Its work is under way elsewhere: takes no press, but keeps its look. */
  busy?: boolean;
  /** How it shows that it can't be pressed; 0.4 opacity when missing. */
  disabledStyle?: StyleProp<ViewStyle>;
  /** While pressed: `fade` for filled buttons, pictures and icons, `tint` for rows, `none` where the child shows it. */
  feedback?: 'fade' | 'tint' | 'none';
  /** Takes the rest of a double tap as well: for a back arrow, whose place the next one takes. */
  takesEveryTap?: boolean;
  /** Each press changes what the next one does, as where rows move up: two in haste are one, steady ones all count. */
  unhurried?: boolean;
  /** Given to several that are one to the finger, as the rows of a wheel are, or to one that comes and goes. */
  control?: Control;
  /** Reach beyond its edges. When missing, a width or height of its own style is filled up to 44. */
  hitSlop?: number | Insets;
}

/**
 * The one thing that is pressed: every button, row, icon and picture is made of it. A second press within a frame, or
 * while the first one's work is under way, does nothing; nor does the rest of a double tap that was meant for what lay
 * there before (`doubleTap.ts`).
 */
export function Press({
  onPress,
  label,
  style,
  disabled = false,
  chosen,
  busy = false,
  disabledStyle = styles.dimmed,
  feedback = 'fade',
  takesEveryTap = false,
  unhurried,
  control: shared,
  hitSlop,
  children,
  ...rest
}: PressProps) {
  const [own] = useState<Control>(() => ({ shownAt: performance.now(), unhurried }));
  const control = shared ?? own;
  // Drawing it may have taken a cheap phone long.
  useLayoutEffect(() => {
    own.shownAt = performance.now();
  }, [own]);
  const newest = useRef(onPress);
  newest.current = onPress;
  const [press] = useState(() =>
    singleFlight((event: GestureResponderEvent) => {
      const work = newest.current?.(event);
      control.isAsync = work instanceof Promise;
      if (!control.isAsync && !control.unhurried) return nextFrame();
      return Promise.all([work, nextFrame()]).finally(() => {
        control.shownAt = performance.now();
      });
    }),
  );
  const [pressed, setPressed] = useState(false);
  const reach = hitSlop === undefined ? missingReach(style) : hitSlop;

  return (
    <Touchable
      role="button"
      aria-label={label}
      {...(chosen === undefined ? undefined : { [CHOSEN]: chosen })}
      {...rest}
      disabled={disabled || busy}
      // Android would go on saying it of a view without a label.
      aria-busy={isWeb || label ? busy : undefined}
      onPress={(event) => (takeTap(control, event) || takesEveryTap ? press(event) : undefined)}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      hitSlop={reach}
      style={[styles.press, style, pressed && styles[feedback], disabled && disabledStyle]}
    >
      {isWeb && reach ? <View style={[styles.reach, outward(reach, StyleSheet.flatten(style)?.borderWidth)]} /> : null}
      {typeof children === 'function' ? children({ pressed }) : children}
    </Touchable>
  );
}

/** Of a layer that takes taps behind what it surrounds: no control for a screen reader or the Tab key. */
export const UNSEEN = { role: undefined, accessible: false, tabIndex: -1 } as const;

/** Phones know no pressed buttons, browsers no selected ones. */
const CHOSEN = isWeb ? 'aria-pressed' : 'aria-selected';

function missingReach(style: StyleProp<ViewStyle>): Insets | undefined {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  const missing = (side: unknown) => (typeof side === 'number' ? Math.max(0, (TOUCH_TARGET - side) / 2) : 0);
  const x = missing(width);
  const y = missing(height);
  return x || y ? { top: y, bottom: y, left: x, right: x } : undefined;
}

/** What lies in a box is placed from within its border. */
function outward(reach: number | Insets, border = 0) {
  const sides = typeof reach === 'number' ? { top: reach, right: reach, bottom: reach, left: reach } : reach;
  const { top = 0, right = 0, bottom = 0, left = 0 } = sides;
  return { top: -top - border, right: -right - border, bottom: -bottom - border, left: -left - border };
}

const styles = StyleSheet.create({
  press: { userSelect: 'none' },
  dimmed: { opacity: 0.4 },
  fade: { opacity: 0.7 },
  tint: { backgroundColor: surfaces.pressed },
  none: {},
  // Browsers know no hit slop: an unseen layer behind the content reaches out instead.
  reach: { position: 'absolute' },
});
