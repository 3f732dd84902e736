import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** Under what scrolls: the room that its own style leaves, and at least the phone's safe edge. */
export const endRoom = (edge: number, style?: StyleProp<ViewStyle>) => ({
  paddingBottom: Math.max(edge, Number(StyleSheet.flatten(style)?.paddingBottom ?? 0)),
});
