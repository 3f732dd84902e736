import { useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { uuid } from '@/app/lib/uuid';
import { TextFrame } from '@/platform/webFrame';
import { openAddress } from '../openAddress';
import { htmlDocument, readReport } from './htmlDocument';

interface HtmlFrameProps {
  /** A fragment of the server; nothing is drawn without one. */
  html?: string | null;
  /** What a screen reader calls it. */
  label: string;
  /** A bold line above the fragment. */
  title?: string;
  /** As high as its content up to here, where it begins to scroll. */
  maxHeight?: number;
  /** Takes the height that `style` gives it instead of its content's. */
  fill?: boolean;
  /** A link was pressed. Opens outside the client when missing. */
  onLink?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** HTML given as text, in a frame of its own: it has no origin, runs no script, and leads nowhere by itself. */
export function HtmlFrame(props: HtmlFrameProps) {
  const { html, label, title, maxHeight = Number.POSITIVE_INFINITY, fill = false, onLink = openAddress, style } = props;
  const [key] = useState(uuid);
  const [contentHeight, setContentHeight] = useState(0);
  const page = useMemo(() => htmlDocument(html ?? '', key, title), [html, key, title]);
  if (!html) return null;

  function receive(message: string) {
    const report = readReport(message, key);
    if (report?.height !== undefined) setContentHeight(report.height);
    if (report?.link) onLink(report.link);
  }

  return (
    <TextFrame
      label={label}
      document={page}
      scrolls={fill || contentHeight > maxHeight}
      onMessage={receive}
      style={[!fill && { height: Math.min(contentHeight, maxHeight), flexGrow: 0 }, style]}
    />
  );
}
