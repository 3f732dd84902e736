import { useState } from 'react';
import { type LayoutChangeEvent, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '@/platform/Image';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { openAddress } from '@/ui/outside/openAddress';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { surfaces } from '@/ui/tokens/look';

interface Size {
  width: number;
  height: number;
}

/** The largest size of a picture's own shape that fits into a box. */
export function fitInto(box: Size, picture: Size): Size {
  const scale = Math.min(box.width / picture.width, box.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

const hasSize = (size: Size | undefined): size is Size => Boolean(size && size.width > 0 && size.height > 0);

interface ProgressImageProps {
  imageUrl?: string;
  /** Fills its place and is cropped, in place of being seen whole. */
  cropped?: boolean;
  onSize?: (natural: Size) => void;
  onFail?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A picture that says how far it has loaded, or that it couldn't be. */
export function ProgressImage({ imageUrl, cropped, onSize, onFail, style }: ProgressImageProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [progress, setProgress] = useState(0);
  const isFailed = !imageUrl || state === 'failed';
  return (
    <View style={style}>
      {isFailed ? null : (
        <Image
          source={imageUrl}
          contentFit={cropped ? 'cover' : 'contain'}
          style={StyleSheet.absoluteFill}
          onProgress={({ loaded, total }) => setProgress(total > 0 ? Math.round((100 * loaded) / total) : 0)}
          onLoad={({ source }) => {
            setState('loaded');
            onSize?.(source);
          }}
          onError={() => {
            setState('failed');
            onFail?.();
          }}
        />
      )}
      {isFailed || state === 'loading' ? (
        <View style={[styles.indicator, isFailed && styles.failed]}>
          {isFailed ? <Txt tone="muted">图片加载失败</Txt> : <Spinner word={`${progress}%`} />}
        </View>
      ) : null}
    </View>
  );
}

const sizeOf = ({ nativeEvent }: LayoutChangeEvent): Size => nativeEvent.layout;

/** A picture fitted into its box; a tap opens its link, where it has one. */
export function TouchableImageWithProgress({ imageUrl, linkingUrl }: { imageUrl?: string; linkingUrl?: string }) {
  const [box, setBox] = useState<Size>();
  const [natural, setNatural] = useState<Size>();
  const fitted = hasSize(box) && hasSize(natural) ? fitInto(box, natural) : undefined;
  return (
    <View style={styles.box} onLayout={(event) => setBox(sizeOf(event))}>
      <Press
        label="图片"
        feedback={linkingUrl ? 'fade' : 'none'}
        style={[styles.touchable, fitted ?? styles.whole]}
        onPress={() => (linkingUrl ? openAddress(linkingUrl) : undefined)}
      >
        <ProgressImage key={imageUrl} imageUrl={imageUrl} onSize={setNatural} style={styles.whole} />
      </Press>
    </View>
  );
}

/** A picture over the whole width; it scrolls where it is higher than its place. */
export function AutoHeightImageWithProgress({ imageUrl }: { imageUrl?: string }) {
  const [box, setBox] = useState<Size>();
  const [natural, setNatural] = useState<Size>();
  const size =
    hasSize(box) && hasSize(natural)
      ? { width: box.width, height: Math.round((box.width * natural.height) / natural.width) }
      : { width: (box?.width ?? 0) * 0.95, height: (box?.height ?? 0) * 0.95 };
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.middle} onLayout={(event) => setBox(sizeOf(event))}>
      <ProgressImage key={imageUrl} imageUrl={imageUrl} onSize={setNatural} style={size} />
    </ScrollView>
  );
}

interface RichTextViewProps {
  sourceHtml?: string;
  title?: string;
  /** Its width; 0.8 of the window's when missing. */
  cWidth?: number;
}

/** A text of the server whose links open outside the client, marked as coming from it. */
export function RichTextView({ sourceHtml, title, cWidth }: RichTextViewProps) {
  const { width } = useViewport();
  return (
    <HtmlFrame
      html={sourceHtml}
      title={title}
      label={title ?? '公告'}
      fill
      onLink={openMarked}
      style={{ flex: 1, width: cWidth ?? width * 0.8 }}
    />
  );
}

const webAddress = /^\s*(https?|ftp):\/\/[\w-]+(\.[\w-]+)+([/?:#]|$)/i;

async function openMarked(address: string) {
  if (!webAddress.test(address)) return;
  const opening = await openAddress(`${address}${address.includes('?') ? '&' : '?'}from=app`);
  if (!opening.ok) showToast(opening.cannotOpen ? address : opening.error.message);
}

const styles = StyleSheet.create({
  box: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  touchable: { overflow: 'hidden', borderRadius: 8, backgroundColor: 'rgba(255, 255, 255, .1)' },
  whole: { width: '100%', height: '100%' },
  scroll: { flex: 1, alignSelf: 'stretch' },
  middle: { alignItems: 'center' },
  indicator: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // Its words can't be read on the dimmed screen behind a popup.
  failed: { backgroundColor: surfaces.page },
});
