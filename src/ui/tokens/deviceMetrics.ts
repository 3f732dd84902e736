import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isIOS } from '@/platform/platformName';
import { viewport } from '@/platform/viewport';

/** A phone without a home button keeps room for the home indicator. */
export const isNotchDevice = (initialWindowMetrics?.insets.bottom ?? 0) > 0;
export const isIPhoneX = () => isNotchDevice;

/** Content height of a page header below the status bar. */
export const HEADER_CONTENT = isIOS ? 44 : 54;

const { width, height } = viewport();
const widthFactor = width / 375;
const heightFactor = height / 667;

export const makeFloatingFontStyle = (size: number) => ({
  fontSize: size * heightFactor,
  lineHeight: size * heightFactor + 5,
});
export const makeFloatingRateWidth = (length: number) => (isIOS ? length * widthFactor : length);
export const makeFloatingRateHeight = (length: number) => (isIOS ? length * heightFactor : length);
export const makeFloatingFontSize = (size: number) => (isIOS ? size * heightFactor : size);
