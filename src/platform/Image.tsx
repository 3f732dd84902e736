import { Image as NativeImage } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export interface ImageProps {
  /** Its full address, or a data address. */
  source: string;
  /** Needs a size. */
  style: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain' | 'fill';
  /** When this changes, as in a recycled row, the old picture goes at once and doesn't wait for the new one. */
  recyclingKey?: string;
  /** A browser fetches a lazy one only when it comes near the screen, and after what stands beside it is painted. */
  loading?: 'lazy';
  /** Only phones tell it. */
  onProgress?: (bytes: { loaded: number; total: number }) => void;
  onLoad?: (event: { source: { width: number; height: number } }) => void;
  onError?: () => void;
}

/** A bare picture, kept on the phone once it has been loaded. Screens take `CachedImage`, which knows how to fail. */
export const Image = (props: ImageProps) => <NativeImage {...props} />;
