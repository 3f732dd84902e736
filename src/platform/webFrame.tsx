import { useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

interface FrameProps {
  /** What a screen reader calls it. */
  label: string;
  scrolls: boolean;
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

export interface TextFrameProps extends FrameProps {
  /** A whole HTML document. */
  document: string;
}

/** A document given as text. It has no origin: neither storage nor cookies, and no other page's data. */
export function TextFrame({ label, document, scrolls, onMessage, style }: TextFrameProps) {
  return (
    <WebView
      aria-label={label}
      source={{ html: document }}
      // Without this, the view itself would hand addresses of other schemes to the system.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || /^(about|data):/.test(url)}
      domStorageEnabled={false}
      scrollEnabled={scrolls}
      nestedScrollEnabled={scrolls}
      allowsInlineMediaPlayback
      onMessage={(event) => onMessage?.(event.nativeEvent.data)}
      containerStyle={[styles.box, style]}
      style={styles.clear}
    />
  );
}

export interface PageFrameProps extends FrameProps {
  address: string;
  /** Loads no other address. */
  bound?: boolean;
  /** Goes with the request for the page. A browser names the client's own address instead. */
  referer?: string;
  /** Runs in the page once it has loaded, and may start its media. A browser lets nobody into another origin's page. */
  script?: string;
  onLoad: () => void;
  onFail: () => void;
  /** The page leads to something that is no web page: a payment app, a phone number. */
  onOtherScheme: (address: string) => void;
}

/** A page that keeps its own origin, scripts and storage. Only its own origin's messages arrive. */
export function PageFrame(props: PageFrameProps) {
  const { label, address, bound, script, referer, scrolls, onMessage, onLoad, onFail, onOtherScheme, style } = props;
  const view = useRef<WebView>(null);

  function mayLoad({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) {
    if (isTopFrame === false || url === 'about:blank') return true;
    if (bound) return withoutMark(url) === withoutMark(address);
    if (isWebAddress(url)) return true;
    onOtherScheme(url);
    return false;
  }

  /** A new window takes the page's place. Left to itself, Android would load it in a view that nobody sees. */
  function openWindow(url: string) {
    if (url !== 'about:blank' && mayLoad({ url }))
      view.current?.injectJavaScript(`location.href = ${JSON.stringify(url)};`);
  }

  return (
    <WebView
      ref={view}
      aria-label={label}
      source={{ uri: address, headers: referer ? { Referer: referer } : undefined }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      scrollEnabled={scrolls}
      bounces={false}
      overScrollMode="never"
      allowsInlineMediaPlayback
      onMessage={({ nativeEvent }) => {
        if (originOf(nativeEvent.url) === originOf(address)) onMessage?.(nativeEvent.data);
      }}
      injectedJavaScript={script}
      mediaPlaybackRequiresUserAction={!script}
      onLoad={onLoad}
      onOpenWindow={({ nativeEvent }) => openWindow(nativeEvent.targetUrl)}
      onError={onFail}
      // The system ends a page's process when memory runs short; only a new view helps then.
      onRenderProcessGone={onFail}
      onContentProcessDidTerminate={onFail}
      containerStyle={[styles.box, style]}
    />
  );
}

export const isWebAddress = (address: string) => /^https?:\/\/[^/]/i.test(address);

/** On a phone the client is no page, so no page has its origin. */
export const isOwnAddress = (_address: string) => false;

const originOf = (address: string) => /^[a-z]+:\/\/[^/?#\\]+/i.exec(address)?.[0].toLowerCase();
const withoutMark = (address: string) => address.replace(/#.*$/, '').replace(/\/$/, '');

const styles = StyleSheet.create({
  // A web view's own box is `flex: 1`, which beats any height.
  box: { flex: 0 },
  clear: { backgroundColor: 'transparent' },
});
