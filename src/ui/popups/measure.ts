import type { RefObject } from 'react';
import type { LayoutRectangle, View } from 'react-native';

/** Where a view lies in the window, for a guide that points at it. */
export const measure = (view: RefObject<View | null>) =>
  new Promise<LayoutRectangle>((resolve) => {
    if (view.current) view.current.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
    else resolve({ x: 0, y: 0, width: 0, height: 0 });
  });
