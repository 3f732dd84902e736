import type { ReactElement } from 'react';
// @ts-expect-error: only the browser's React Native has it
import { unstable_createElement } from 'react-native';

/** One of the browser's own elements that takes the styles of a `View`. */
export const styledElement: (tag: string, props: object) => ReactElement = unstable_createElement;
