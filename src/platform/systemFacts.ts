import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { isIOS } from './platformName';

export interface SystemFacts {
  bundleId: string;
  deviceId: string;
  deviceName: string;
  systemName: string;
  systemVersion: string;
}

export const systemFacts: SystemFacts = {
  bundleId: Application.applicationId ?? '',
  deviceId: String(Device.modelId ?? Device.modelName ?? ''),
  deviceName: Device.modelName ?? '',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
};

/** The system's own name for this installation, where it gives one. */
export const systemId = async (): Promise<string | null> =>
  isIOS ? Application.getIosIdForVendorAsync() : Application.getAndroidId();
