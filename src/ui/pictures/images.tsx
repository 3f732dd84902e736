import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { sitePictureUri } from '@/app/net/assets';
import { onForeground } from '@/platform/appState';
import { Image, type ImageProps } from '@/platform/Image';
import { surfaces } from '@/ui/tokens/look';
import { Icon } from './Icon';

interface Props extends Pick<ImageProps, 'loading' | 'onLoad' | 'onError'> {
  source: { uri?: string };
  /** Needs a size: the room is kept before the picture is there and when it doesn't come. */
  style?: StyleProp<ViewStyle>;
  resizeMode?: ImageProps['contentFit'];
  /** What a screen reader says; a picture without it is an ornament. */
  label?: string;
  /** Drawn when the picture is missing or can't be loaded. */
  fallback?: ReactNode;
}

/** A picture by its full address, kept on the phone once it has been loaded. */
export function CachedImage({ source, style, resizeMode = 'cover', label, fallback, loading, onLoad, onError }: Props) {
  const uri = source.uri ?? '';
  const [loaded, setLoaded] = useState('');
  const [broken, setBroken] = useState('');
  const isMissing = uri === '' || uri === broken;
  // Who comes back to the client may have a better line.
  useEffect(() => (broken ? onForeground(() => setBroken('')) : undefined), [broken]);

  return (
    <View role={label ? 'img' : undefined} aria-label={label} style={[styles.frame, style]}>
      {isMissing ? (
        (fallback ?? (uri ? <NoPicture /> : null))
      ) : (
        <Image
          source={uri}
          recyclingKey={uri}
          contentFit={resizeMode}
          loading={loading}
          style={[styles.fill, loaded !== uri && styles.waiting]}
          onLoad={(event) => {
            setLoaded(uri);
            onLoad?.(event);
          }}
          onError={() => {
            setBroken(uri);
            onError?.();
          }}
        />
      )}
    </View>
  );
}

/** A picture of the site: its address may be a path on the content server. */
export const CachedCdnImage = observer(function CachedCdnImage({ source, ...image }: Props) {
  return <CachedImage {...image} source={{ uri: sitePictureUri(source.uri) }} />;
});

interface ContainedProps extends Omit<Props, 'resizeMode'> {
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A picture that is always seen whole, inside a container, with something over it if need be. No screen has one today. */
export function ContainedImage({ containerStyle, style, children, ...image }: ContainedProps) {
  return (
    <View style={containerStyle}>
      <CachedImage {...image} resizeMode="contain" style={style ?? styles.fill} />
      {children}
    </View>
  );
}

function NoPicture() {
  return (
    <View style={[styles.fill, styles.waiting, styles.center]}>
      <Icon name="image" size={20} color={surfaces.arrow} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  waiting: { backgroundColor: surfaces.coming },
  center: { alignItems: 'center', justifyContent: 'center' },
});
