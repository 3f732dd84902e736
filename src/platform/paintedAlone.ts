import type { ViewStyle } from 'react-native';

/** For a view that scrolls among many. Phones keep each view's picture anyway. */
export const paintedAlone: ViewStyle | undefined = undefined;
