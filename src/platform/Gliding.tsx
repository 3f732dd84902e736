import { type ReactNode, use, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { InSight } from './motion';

export interface GlidingProps {
  axis: 'x' | 'y';
  from: number;
  to: number;
  /** One way, in ms. */
  duration: number;
  children: ReactNode;
}

/** Moves what it holds from here to there, over and over, without keeping the JavaScript thread busy. */
export function Gliding({ axis, from, to, duration, children }: GlidingProps) {
  const [way] = useState(() => new Animated.Value(0));
  const isInSight = use(InSight);

  useEffect(() => {
    if (!isInSight) return;
    way.setValue(0);
    const loop = Animated.loop(
      Animated.timing(way, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true }),
    );
    loop.start();
    return () => loop.stop();
  }, [way, duration, isInSight]);

  const offset = way.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const transform = axis === 'x' ? [{ translateX: offset }] : [{ translateY: offset }];
  return <Animated.View style={{ transform }}>{children}</Animated.View>;
}
