import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { GlidingProps } from './Gliding';

/** The browser's own animations run beside the script. */
export function Gliding({ axis, from, to, duration, children }: GlidingProps) {
  const view = useRef<View>(null);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const at = (offset: number) => ({ transform: `translate${axis.toUpperCase()}(${offset}px)` });
    const run = element.animate([at(from), at(to)], { duration, iterations: Number.POSITIVE_INFINITY });
    return () => run.cancel();
  }, [axis, from, to, duration]);

  return <View ref={view}>{children}</View>;
}
