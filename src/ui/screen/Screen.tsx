import type { ReactElement, ReactNode, Ref } from 'react';
import { type RefreshControlProps, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { Refreshable } from '@/ui/lists/Refreshable';
import { surfaces } from '@/ui/tokens/look';
import { EmptyView, FailedView } from './EmptyView';
import { endRoom } from './endRoom';
import { PageHeader } from './PageHeader';
import { LoadingView } from './Spinner';

interface Props {
  /** A red header with this title and a back arrow. */
  title?: string;
  /** Another header, or null for none: the screen then leaves room for the status bar itself. */
  header?: ReactNode;
  /** A bar that stays at the bottom, above the keyboard. */
  footer?: ReactNode;
  /** False for a screen whose content scrolls by itself, such as a list. */
  scroll?: boolean;
  /** With `scroll={false}`: ends above the safe edge, for what leaves no room there itself, such as a foreign page. */
  aboveEdge?: boolean;
  scrollRef?: Ref<ScrollView>;
  /** What stands in place of the content. Leave it out while older content can stay. */
  state?: 'loading' | 'failed' | 'empty';
  onRetry?: () => unknown;
  /** Runs when the content is pulled down. */
  onRefresh?: () => unknown;
  /** Drawn in the state `empty`. */
  empty?: ReactNode;
  backgroundColor?: string;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a screen: header, safe edges, scrolling and the keyboard. */
export function Screen({
  title,
  header = <PageHeader headerTitle={title} />,
  footer,
  scroll = true,
  aboveEdge,
  scrollRef,
  state,
  onRetry,
  onRefresh,
  empty = <EmptyView />,
  backgroundColor = surfaces.page,
  style,
  children,
}: Props) {
  const { bottom, left, right } = useSafeAreaInsets();
  const content =
    state === 'loading' ? (
      <LoadingView />
    ) : state === 'failed' ? (
      <FailedView onRetry={onRetry} />
    ) : state === 'empty' ? (
      empty
    ) : (
      children
    );

  const edges = { paddingBottom: bottom, paddingLeft: left, paddingRight: right };

  // Waiting, failed and empty stand at the same height on every screen.
  const contentStyle = state ? undefined : style;
  const scrolled = (refreshControl?: ReactElement<RefreshControlProps>) => (
    <ScrollView
      ref={scrollRef}
      style={styles.fill}
      contentContainerStyle={[contentStyle, endRoom(footer ? 0 : bottom, contentStyle)]}
      keyboardShouldPersistTaps="handled"
      refreshControl={refreshControl}
    >
      {content}
    </ScrollView>
  );

  return (
    <View style={[styles.fill, { backgroundColor }]}>
      {header}
      <AboveKeyboard spare={bottom} style={styles.fill}>
        {!scroll ? (
          <View style={[styles.fill, contentStyle, aboveEdge && edges]}>{content}</View>
        ) : onRefresh ? (
          <Refreshable onRefresh={onRefresh}>{scrolled}</Refreshable>
        ) : (
          scrolled()
        )}
        {footer ? <View style={[styles.footer, { paddingBottom: bottom }]}>{footer}</View> : null}
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  footer: { backgroundColor: surfaces.card, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surfaces.line },
});
