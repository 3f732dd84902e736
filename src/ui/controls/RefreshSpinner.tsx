import { useEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { singleFlight } from '@/app/lib/singleFlight';
import { TurningOnce } from '@/platform/Turning';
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
  /** What a screen reader says. */
  label?: string;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Turns once, then refreshes. What is asked of it until the refresh has ended is dropped. */
export function RefreshSpinner({
  onSpin,
  initSpin = false,
  spin = false,
  label = '刷新余额',
  size = 18,
  color = tones.muted,
  style,
}: Props) {
  const newest = useRef(onSpin);
  newest.current = onSpin;
  const turnOnce = useRef<() => Promise<boolean>>(null);
  const [turn] = useState(() =>
    singleFlight(async (reason?: 'Press') => {
      if (await turnOnce.current?.()) await newest.current(reason);
    }),
  );

  useEffect(() => {
    if (initSpin) void turn();
  }, [initSpin, turn]);
  useEffect(() => {
    if (spin) void turn();
  }, [spin, turn]);

  return (
    <Press label={label} hitSlop={(TOUCH_TARGET - size) / 2} style={style} onPress={() => turn('Press')}>
      <TurningOnce ref={turnOnce}>
        <Icon name="rotate-cw" size={size} color={color} />
      </TurningOnce>
    </Press>
  );
}
