import type { SyntheticEvent } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import type { ImageProps } from './Image';
import { styledElement } from './styledElement.web';

export function Image({ source, style, contentFit = 'cover', recyclingKey, loading, onLoad, onError }: ImageProps) {
  return styledElement('img', {
    key: recyclingKey,
    loading,
    src: source,
    alt: '',
    draggable: false,
    style: [styles.image, styles[contentFit], style],
    onLoad: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) =>
      onLoad?.({ source: { width: currentTarget.naturalWidth, height: currentTarget.naturalHeight } }),
    onError: () => onError?.(),
  });
}

const styles = StyleSheet.create({
  // Left to itself it would take the picture's own size, also between four given edges.
  image: { width: '100%', height: '100%', flexShrink: 0, userSelect: 'none' } as ImageStyle,
  cover: { objectFit: 'cover' },
  contain: { objectFit: 'contain' },
  fill: { objectFit: 'fill' },
});
