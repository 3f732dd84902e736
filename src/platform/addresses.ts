import { Linking } from 'react-native';

/** Asks the system; a browser opens web addresses only. */
export const canOpen = (address: string) => Linking.canOpenURL(address);
export const openInSystem = (address: string) => Linking.openURL(address);
