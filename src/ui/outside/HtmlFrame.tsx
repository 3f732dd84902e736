import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { uuid } from '@/app/lib/uuid';
import { TextFrame } from '@/platform/webFrame';
import { SpinnerOver } from '@/ui/screen/Spinner';
import { htmlDocument, readReport } from './htmlDocument';
import { openAddress } from './openAddress';

interface HtmlFrameProps {
  /** A fragment of the server; nothing is drawn without one. */
  html?: string | null;
  /** What a screen reader calls it. */
  label: string;
  /** A bold line above the fragment. */
  title?: string;
  /** As high as its content up to here, where it begins to scroll. */
  maxHeight?: number;
  /** How high it is until its content has been measured. */
  startHeight?: number;
  /** Takes the height that `style` gives it instead of its content's. */
  fill?: boolean;
  /** A link was pressed. Opens outside the client when missing. */
  onLink?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** HTML given as text, in a frame of its own: it has no origin, runs no script, and leads nowhere by itself. */
export function HtmlFrame(props: HtmlFrameProps) {
  const { html, label, title, maxHeight = Number.POSITIVE_INFINITY, startHeight = 0, fill = false } = props;
  const { onLink = openAddress, style } = props;
  const [key] = useState(uuid);
  const [contentHeight, setContentHeight] = useState<number>();
  const page = useMemo(() => htmlDocument(html ?? '', key, title), [html, key, title]);
  if (!html) return null;

  function receive(message: string) {
    const report = readReport(message, key);
    if (report?.height !== undefined) setContentHeight(report.height);
    if (report?.link) onLink(report.link);
  }

  const frame = {
    label,
    document: page,
    scrolls: fill || (contentHeight ?? 0) > maxHeight,
    onMessage: receive,
  };
  if (!fill) {
    // Some phones load nothing into a frame without any height.
    const height = Math.max(1, Math.min(contentHeight ?? startHeight, maxHeight));
    return <TextFrame {...frame} style={[{ height, flexGrow: 0 }, style]} />;
  }
  return (
    <View style={style}>
      <TextFrame {...frame} style={styles.fill} />
      {contentHeight === undefined ? <SpinnerOver /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
