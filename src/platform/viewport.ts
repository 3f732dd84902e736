import { Dimensions, useWindowDimensions } from 'react-native';
import { isWeb } from './platformName';

/** In a wide browser window the client stands in a centred column, and every width is that column's. */
export const MAX_WIDTH = isWeb ? 430 : undefined;

const columnOf = (width: number) => Math.min(width, MAX_WIDTH ?? width);

export function viewport() {
  const { width, height } = Dimensions.get('window');
  return { width: columnOf(width), height };
}

export function useViewport() {
  const { width, height } = useWindowDimensions();
  return { width: columnOf(width), height };
}

/**
 * Apple's phone browsers magnify the whole page as soon as somebody types in letters below 16 points, and leave it so.
 * Fingers can still zoom there.
 */
export function keepPageSize() {
  if (!isWeb || !/Apple/.test(navigator.vendor)) return;
  const tag = document.querySelector<HTMLMetaElement>('meta[name=viewport]');
  if (tag) tag.content += ', maximum-scale=1';
}
