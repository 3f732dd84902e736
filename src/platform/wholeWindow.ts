import type { ViewStyle } from 'react-native';

/** For what needs the whole window. On a phone every screen has it. */
export const wholeWindow: ViewStyle = { flex: 1 };
