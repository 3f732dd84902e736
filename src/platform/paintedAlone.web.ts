import type { ViewStyle } from 'react-native';

/**
 * Chromium paints a row with an icon or a cut-off text anew at every step of a scroll, unless the row promises to stay
 * within its box. The margin is for shadows and badges; a browser that knows none would cut them, and gets no promise.
 */
export const paintedAlone = CSS.supports('overflow-clip-margin', '20px')
  ? ({ contain: 'layout paint', overflowClipMargin: '20px' } as ViewStyle)
  : undefined;
