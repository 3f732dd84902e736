/*
 * Plays `steps` once as keyframes of the Web Animations API on the view's DOM element.
 */
import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FlashingProps } from './Flashing';

/** The browser's own animations run beside the script. */
export function Flashing({ steps, duration, style, children }: FlashingProps) {
  const view = useRef<View>(null);
  // A layout effect starts the run before the browser paints, so the content doesn't flash up at
  // its plain opacity first. A new `steps` array starts it over, even with equal values.
  useLayoutEffect(() => {
    const frames = steps.map(([offset, opacity]) => ({ offset, opacity }));
    // `forwards` holds the last opacity after the end; without it the view would fall back to its
    // own style.
    const run = (view.current as unknown as HTMLElement).animate(frames, { duration, fill: 'forwards' });
    return () => run.cancel();
  }, [steps, duration]);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
