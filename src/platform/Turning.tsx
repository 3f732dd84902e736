import { type ReactNode, type Ref, use, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { InSight } from './motion';

const oneTurn = (turned: Animated.Value) =>
  Animated.timing(turned, { toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver: true });

function Turned({ by, children }: { by: Animated.Value; children: ReactNode }) {
  const rotate = by.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}

/** Turns what it holds around, once a second, without keeping the JavaScript thread busy. */
export function Turning({ children }: { children: ReactNode }) {
  const [turned] = useState(() => new Animated.Value(0));
  const isInSight = use(InSight);

  useEffect(() => {
    if (!isInSight) return;
    turned.setValue(0);
    const loop = Animated.loop(oneTurn(turned));
    loop.start();
    return () => loop.stop();
  }, [turned, isInSight]);

  return <Turned by={turned}>{children}</Turned>;
}

export interface TurningOnceProps {
  /** Gets the function that turns it. That answers after the turn; with false when it has gone on the way. */
  ref: Ref<() => Promise<boolean>>;
  children: ReactNode;
}

/** The same for one turn, whenever its owner asks. */
export function TurningOnce({ ref, children }: TurningOnceProps) {
  const [turned] = useState(() => new Animated.Value(0));
  useEffect(() => () => turned.stopAnimation(), [turned]);
  useImperativeHandle(ref, () => () => {
    turned.setValue(0);
    return new Promise((resolve) => oneTurn(turned).start(({ finished }) => resolve(finished)));
  });
  return <Turned by={turned}>{children}</Turned>;
}
