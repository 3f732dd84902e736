import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { singleFlight } from '@/app/lib/singleFlight';
import { animatesNatively } from '@/platform/motion';
import { Icon } from '@/ui/pictures/Icon';
import { TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { Press } from './Press';

interface Props {
  /** Refreshes what it stands beside. The reason is "Press" after a tap, and missing when it turned by itself. */
  onSpin: (reason?: 'Press') => unknown;
  /** Turns once when it is first shown. */
  initSpin?: boolean;
  /** Turns once whenever this becomes true. */
  spin?: boolean;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Turns once, then refreshes. What is asked of it until the refresh has ended is dropped. */
export function RefreshSpinner({
  onSpin,
  initSpin = false,
  spin = false,
  size = 18,
  color = tones.muted,
  style,
}: Props) {
  const newest = useRef(onSpin);
  newest.current = onSpin;
  const [turned] = useState(() => new Animated.Value(0));
  const [turn] = useState(() =>
    singleFlight(async (reason?: 'Press') => {
      turned.setValue(0);
      if (await turnOnce(turned)) await newest.current(reason);
    }),
  );

  useEffect(() => {
    if (initSpin) void turn();
    return () => turned.stopAnimation();
  }, [initSpin, turn, turned]);
  useEffect(() => {
    if (spin) void turn();
  }, [spin, turn]);

  const rotate = turned.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Press label="刷新余额" hitSlop={(TOUCH_TARGET - size) / 2} style={style} onPress={() => turn('Press')}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <Icon name="rotate-cw" size={size} color={color} />
      </Animated.View>
    </Press>
  );
}

/** False when it was stopped on the way: nobody looks any more. */
const turnOnce = (turned: Animated.Value) =>
  new Promise<boolean>((resolve) => {
    const options = { toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver: animatesNatively };
    Animated.timing(turned, options).start(({ finished }) => resolve(finished));
  });
