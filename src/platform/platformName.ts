import { Platform } from 'react-native';
import { buildSettings } from './buildSettings';

export const isWeb = Platform.OS === 'web';
export const isIOS = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';

/** The name that requests carry. The platform knows phones only, so a browser goes by a setting. */
export const platformName = (isWeb ? buildSettings.webPlatformName : Platform.OS) as 'android' | 'ios';
