import { Linking } from 'react-native';

/** For whoever must know beforehand. Phones say no to every scheme that app.config.js doesn't declare. */
export const canOpen = (address: string) => Linking.canOpenURL(address);

/** False when no app takes the address. It doesn't ask first: Android would deny even "http://" and "tel:". */
export const openInSystem = (address: string): Promise<boolean> =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  );
