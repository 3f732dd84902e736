import { StyleSheet } from 'react-native';
import { space, surfaces } from '@/ui/tokens/look';

/** What the rows of all products have in common. */
export const rowStyles = StyleSheet.create({
  list: { paddingBottom: 60 },
  row: {
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
    backgroundColor: surfaces.card,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  fill: { flex: 1 },
});
