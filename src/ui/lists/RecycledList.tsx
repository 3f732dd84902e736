import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { paintedAlone } from '@/platform/paintedAlone';

/** A long list of rows at hand, of which only those near the screen are drawn. A tap on one counts over a keyboard too. */
export function RecycledList<Row>(props: FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> }) {
  return <FlashList CellRendererComponent={Cell} keyboardShouldPersistTaps="handled" {...props} />;
}

const Cell = ({ style, ...cell }: ViewProps) => <View {...cell} style={[styles.cell, style]} />;

const styles = StyleSheet.create({ cell: { ...paintedAlone } });
