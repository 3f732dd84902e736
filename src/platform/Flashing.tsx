import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export interface FlashingProps {
  /** Its opacity at moments from 0 to 1. */
  steps: readonly (readonly [moment: number, opacity: number])[];
  duration: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades what it holds in and out once, without keeping the JavaScript thread busy. */
export function Flashing({ steps, duration, style, children }: FlashingProps) {
  const [gone] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.timing(gone, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true });
    run.start();
    return () => run.stop();
  }, [gone, duration]);

  const opacity = gone.interpolate({
    inputRange: steps.map(([moment]) => moment),
    outputRange: steps.map(([, value]) => value),
  });
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
