import { Vibration } from 'react-native';

/** One short pulse, where the phone or its browser can. */
export const vibrate = (ms: number) => Vibration.vibrate(ms);
