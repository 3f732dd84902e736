import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

export function Turning({ children }: { children: ReactNode }) {
  return <View style={turning}>{children}</View>;
}

// Keyframes are known to the browser's style sheets only.
const turning = {
  animationKeyframes: [{ '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }],
  animationDuration: '1s',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as ViewStyle;
