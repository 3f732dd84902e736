import { use, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { GlidingProps } from './Gliding';
import { InSight } from './motion';

/** The browser's own animations run beside the script, but cost it a look at every frame even where nothing shows. */
export function Gliding({ axis, from, to, duration, children }: GlidingProps) {
  const view = useRef<View>(null);
  const isInSight = use(InSight);
  const stoppedAt = useRef<CSSNumberish | null>(0);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const at = (offset: number) => ({ transform: `translate${axis.toUpperCase()}(${offset}px)` });
    const run = element.animate([at(from), at(to)], { duration, iterations: Number.POSITIVE_INFINITY });
    run.currentTime = stoppedAt.current;
    if (!isInSight) run.pause();
    return () => {
      stoppedAt.current = run.currentTime;
      run.cancel();
    };
  }, [axis, from, to, duration, isInSight]);

  return <View ref={view}>{children}</View>;
}
