import { type ReactNode, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { TurningOnceProps } from './Turning';

export function Turning({ children }: { children: ReactNode }) {
  return <View style={styles.turning}>{children}</View>;
}

export function TurningOnce({ ref, children }: TurningOnceProps) {
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => async () => {
    const element = view.current as unknown as HTMLElement;
    await element.animate({ transform: ['rotate(0deg)', 'rotate(360deg)'] }, 1000).finished;
    return view.current !== null;
  });
  return <View ref={view}>{children}</View>;
}

// Keyframes are known to the browser's style sheets only.
const styles = StyleSheet.create({
  turning: {
    animationKeyframes: [{ '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }],
    animationDuration: '1s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
