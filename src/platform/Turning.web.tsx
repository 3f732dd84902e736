import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

export function Turning({ children }: { children: ReactNode }) {
  return <View style={styles.turning}>{children}</View>;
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
