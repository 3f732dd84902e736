import type { ComponentType, Ref } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  type PressableProps,
  type View,
  type ViewProps,
} from 'react-native';

export interface TouchableProps
  extends Omit<ViewProps, 'hitSlop'>,
    Pick<PressableProps, 'onLongPress' | 'pressRetentionOffset'> {
  ref?: Ref<View>;
  disabled: boolean;
  hitSlop?: number | Insets;
  onPress: (event: GestureResponderEvent) => void;
  onPressIn: () => void;
  onPressOut: () => void;
}

/** A view that takes presses, without a look: what `Press` is made of. */
export const Touchable: ComponentType<TouchableProps> = Pressable;
