import type { ViewStyle } from 'react-native';

/** Beyond the column that the client stands in: a phone on its side is wider than that. */
export const wholeWindow = { position: 'fixed', top: 0, right: 0, bottom: 0, left: 0 } as unknown as ViewStyle;
