/*
 * Opens a web page under a titled header, then drops the header once the page has loaded. The load
 * flag drives the header, the background and the top margin together.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closeCard } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { buildSettings } from '@/platform/buildSettings';
import { WebPage } from '@/ui/outside/WebPage';
import { Screen } from '@/ui/screen/Screen';
import { space, surfaces, tones } from '@/ui/tokens/look';

/** A page of the platform. Once loaded it has the whole screen, and any message of its own closes it. */
export function WebViewScreen() {
  const { uri, title = '' } = useParams('WebView');
  const { key } = useRoute();
  // Counts only after loading, when no header keeps the page below the status bar.
  const { top } = useSafeAreaInsets();
  const [onLoad, setLoaded] = useState(false);

  return (
    <Screen
      title={title}
      header={onLoad ? null : undefined}
      scroll={false}
      aboveEdge
      backgroundColor={onLoad ? tones.primary : undefined}
    >
      <WebPage
        address={/https?:\/\/\w/.test(uri) ? uri : `${buildSettings.apiServer}/${uri}`}
        label={title || '网页'}
        referer={buildSettings.webViewReferer}
        style={[styles.page, { marginTop: Math.max(onLoad ? top : 0, space.medium) }]}
        onLoad={() => setLoaded(true)}
        onMessage={() => closeCard(key)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: surfaces.page } });
