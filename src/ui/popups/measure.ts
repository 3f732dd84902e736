import type { RefObject } from 'react';
import type { LayoutRectangle, View } from 'react-native';
import { isWeb } from '@/platform/platformName';

/** Where a view lies in the client's window, for a guide that points at it. */
export const measure = ({ current: view }: RefObject<View | null>) =>
  new Promise<LayoutRectangle>((resolve) => {
    if (!view) resolve({ x: 0, y: 0, width: 0, height: 0 });
    else if (isWeb) view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
    // Android begins `measureInWindow` below the status bar, which the client reaches under.
    else view.measure((_left, _top, width, height, x, y) => resolve({ x, y, width, height }));
  });
