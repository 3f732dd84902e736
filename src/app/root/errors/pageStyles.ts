import { StyleSheet } from 'react-native';
import { surfaces } from '@/ui/tokens/look';

/** Notices that take the whole screen. */
export const pageStyles = StyleSheet.create({
  page: {
    alignSelf: 'stretch',
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    paddingHorizontal: 15,
    backgroundColor: surfaces.card,
  },
  message: { fontSize: 22, lineHeight: 30 },
  link: { color: '#18A1F5', textDecorationLine: 'underline' },
});
