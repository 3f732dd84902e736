import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { paintedAlone } from '@/platform/paintedAlone';

/** A long list of rows at hand, of which only those near the screen are drawn. A tap on one counts over a keyboard too. */
export function RecycledList<Row>(props: FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> }) {
  return <FlashList CellRendererComponent={Cell} keyboardShouldPersistTaps="handled" {...props} />;
}

/**
 * A row's size may be told when the list has become shorter. FlashList throws then, which may end the app on a phone: a
 * row that has gone needs no size.
 */
function Cell({ style, onLayout, ...cell }: ViewProps) {
  function tellSize(event: LayoutChangeEvent) {
    try {
      onLayout?.(event);
    } catch {}
  }
  return <View {...cell} onLayout={tellSize} style={[styles.cell, style]} />;
}

const styles = StyleSheet.create({ cell: { ...paintedAlone } });
