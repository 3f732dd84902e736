import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
// @ts-expect-error: only the browser's React Native has it
import usePressEvents from 'react-native-web/dist/modules/usePressEvents';
import type { TouchableProps } from './Touchable';

/** So many ms after a finger has left, its click has come or there is none. */
const CLICK_FOLLOWS = 50;

/**
 * The browser's `Pressable` without its watch on hover and focus. Nothing of ours shows either, and it draws two buttons
 * anew for each tap and puts listeners on every button of a list.
 */
export function Touchable(props: TouchableProps) {
  const { disabled, onPress, onPressIn, onPressOut, onLongPress, hitSlop, pressRetentionOffset, style, ...rest } =
    props;
  const release = useRef<ReturnType<typeof setTimeout>>(undefined);
  const handlers = usePressEvents(null, {
    disabled,
    delayPressStart: 0,
    onPressStart() {
      clearTimeout(release.current);
      onPressIn();
    },
    // It is let go with the click, so that a tap is drawn once instead of twice.
    onPressEnd() {
      release.current = setTimeout(onPressOut, CLICK_FOLLOWS);
    },
    onPress(event: GestureResponderEvent) {
      clearTimeout(release.current);
      onPressOut();
      onPress(event);
    },
    onLongPress,
  });
  return (
    <View
      tabIndex={disabled ? -1 : 0}
      {...rest}
      {...handlers}
      aria-disabled={disabled}
      style={[disabled ? styles.disabled : styles.enabled, style]}
    />
  );
}

const styles = StyleSheet.create({
  enabled: { cursor: 'pointer', touchAction: 'manipulation' } as ViewStyle,
  disabled: { pointerEvents: 'box-none' },
});
