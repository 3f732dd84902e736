import { StyleSheet } from 'react-native';
import { space, surfaces } from '@/ui/tokens/look';

export const RESULTS_GROUND = '#F7F9FC';

/** What the list of the latest draws and a lottery's history have in common. */
export const drawListStyles = StyleSheet.create({
  list: { flex: 1, backgroundColor: RESULTS_GROUND },
  row: { gap: space.small, padding: space.small, borderBottomWidth: 1, borderBottomColor: surfaces.line },
  apart: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.tiny },
});
