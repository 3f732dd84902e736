import { NativeModules } from 'react-native';

interface JPush {
  init(): void;
  getRegistrationID(done: (id: string) => void): void;
}
interface Umeng {
  getDeviceToken(done: (token: string) => void): void;
}

/** The shell's two push services. Without them the phone has no tokens to report. */
export async function pushTokens(): Promise<{ registrationId: string; deviceToken: string } | undefined> {
  const jpush = NativeModules.JPushModule as JPush | undefined;
  const umeng = NativeModules.UMPushModule as Umeng | undefined;
  if (!jpush?.getRegistrationID || !umeng?.getDeviceToken) return undefined;
  jpush.init();
  const registrationId = await new Promise<string>((done) => jpush.getRegistrationID(done));
  const deviceToken = await new Promise<string>((done) => umeng.getDeviceToken(done));
  return { registrationId, deviceToken };
}
