import { StyleSheet } from 'react-native';
import { space, surfaces } from '@/ui/tokens/look';

/** What the screens of a deposit are laid out with. */
export const rechargeFormStyles = StyleSheet.create({
  /** White, from edge to edge. */
  block: { paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  /** A block with no heading above it. */
  apart: { marginTop: space.small },
  /** The grey words above a block. */
  heading: { margin: space.regular, marginBottom: space.small },
  picture: { gap: space.small, paddingVertical: space.medium, alignItems: 'center' },
  buttons: { flexDirection: 'row', gap: space.small, marginTop: space.medium, marginHorizontal: space.regular },
  button: { flex: 1, paddingHorizontal: 0 },
  /** On a red button that stands beside one with a line. */
  pairedText: { fontSize: 16 },
});
