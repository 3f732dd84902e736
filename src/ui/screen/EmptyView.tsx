/*
 * Fills the place of content with a centred picture and a line of text, either because there is
 * nothing to show or because loading failed. Both views share the same frame and differ in what
 * may follow: any children in the first, a hint and a retry button in the second. The caller
 * decides which one applies.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OutlineButton } from '@/ui/controls/buttons';
import { Illustration, type IllustrationName } from '@/ui/pictures/illustrations';
import { Txt } from '@/ui/text/Txt';

interface Props {
  text?: string;
  picture?: IllustrationName;
  /** The next step, as a button. */
  children?: ReactNode;
}

/** There is nothing here. What failed to load says so with `FailedView`. */
export function EmptyView({ text = '暂无数据', picture = 'empty', children }: Props) {
  // Without children the wrapper is left out too, so its top margin leaves no gap.
  return (
    <View style={styles.view}>
      <Illustration name={picture} />
      <Txt size={15} tone="muted" center style={styles.text}>
        {text}
      </Txt>
      {children ? <View style={[styles.action, styles.next]}>{children}</View> : null}
    </View>
  );
}

interface FailedProps {
  text?: string;
  hint?: string;
  onRetry?: () => unknown;
}

/** It couldn't be loaded; the button tries again. */
export function FailedView({ text = '加载失败', hint = '请检查网络后重试', onRetry }: FailedProps) {
  // The picture is the same whatever the cause; only the texts can be changed. Without `onRetry`
  // no button is drawn.
  return (
    <View style={styles.view}>
      <Illustration name="offline" />
      <Txt size={15} tone="muted" center style={styles.text}>
        {text}
      </Txt>
      <Txt size={13} tone="muted" center style={styles.hint}>
        {hint}
      </Txt>
      {onRetry ? <OutlineButton text="重新加载" onPress={onRetry} style={[styles.action, styles.retry]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', paddingTop: 80, paddingBottom: 30, paddingHorizontal: 30 },
  text: { marginTop: 10 },
  hint: { marginTop: 5 },
  action: { marginTop: 20, alignSelf: 'center' },
  next: { width: 200 },
  retry: { width: 140 },
});
