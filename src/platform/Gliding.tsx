import { type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { InSight } from './motion';

export interface GlidingProps {
  axis: 'x' | 'y';
  from: number;
  to: number;
  /** One way, in ms. */
  duration: number;
  /** With it there is one pass alone. */
  onEnd?: () => void;
  children: ReactNode;
}

/** Moves what it holds from here to there, over and over, without keeping the JavaScript thread busy. */
export function Gliding({ axis, from, to, duration, onEnd, children }: GlidingProps) {
  const [way] = useState(() => new Animated.Value(0));
  const isInSight = use(InSight);
  const end = useRef(onEnd);
  end.current = onEnd;

  useEffect(() => {
    if (!isInSight) return;
    way.setValue(0);
    const pass = Animated.timing(way, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true });
    const run = end.current ? pass : Animated.loop(pass);
    run.start(({ finished }) => finished && end.current?.());
    return () => run.stop();
  }, [way, duration, isInSight]);

  const offset = way.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const transform = axis === 'x' ? [{ translateX: offset }] : [{ translateY: offset }];
  return <Animated.View style={{ transform }}>{children}</Animated.View>;
}
