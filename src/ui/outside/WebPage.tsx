import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isOwnAddress, isWebAddress, PageFrame } from '@/platform/webFrame';
import { FailedView } from '@/ui/screen/EmptyView';
import { SpinnerOver } from '@/ui/screen/Spinner';
import { openAddress } from './openAddress';

interface WebPageProps {
  address: string;
  /** What a screen reader calls it. */
  label: string;
  /** Texts that the page itself posts; those of pages that it leads to don't arrive. */
  onMessage?: (text: string) => void;
  /** Its first load has finished. */
  onLoad?: () => void;
  /** On phones it loads no other address. */
  bound?: boolean;
  /** On phones, the header of this name. */
  referer?: string;
  /** On phones it runs in the page once that has loaded. */
  script?: string;
  scrolls?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A page of somebody else, such as a game: it keeps its own origin, scripts and storage. Never one of the client's. */
export function WebPage(props: WebPageProps) {
  return <Page key={props.address} {...props} />;
}

function Page({ address, label, onMessage, onLoad, bound, script, referer, scrolls = true, style }: WebPageProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);
  const isRefused = !isWebAddress(address) || isOwnAddress(address);

  function retry() {
    setState('loading');
    setAttempt(attempt + 1);
  }

  if (isRefused || state === 'failed') {
    return (
      <View style={[styles.fill, style]}>
        <FailedView onRetry={retry} />
      </View>
    );
  }
  return (
    <View style={[styles.fill, style]}>
      <PageFrame
        key={attempt}
        address={address}
        label={label}
        bound={bound}
        referer={referer}
        script={script}
        scrolls={scrolls}
        onMessage={onMessage}
        onLoad={() => {
          if (state === 'loading') onLoad?.();
          setState('loaded');
        }}
        onFail={() => setState('failed')}
        onOtherScheme={openAddress}
        style={styles.fill}
      />
      {state === 'loading' ? <SpinnerOver size={24} word="加载中..." /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
