import { StyleSheet, View, type ViewProps } from 'react-native';
import { corners, space, surfaces } from '@/ui/tokens/look';

/** A white block with round corners and room inside, 15 from the screen's edge. */
export function Card({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.card, style]} />;
}

/** A hairline between things; `inset` is where it starts. */
export function Divider({ inset = 0 }: { inset?: number }) {
  return <View style={[styles.divider, { marginLeft: inset }]} />;
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.regular,
    padding: space.regular,
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: surfaces.line },
});
