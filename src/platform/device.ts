import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { NativeModules } from 'react-native';
import { uuid } from '@/app/lib/uuid';
import { localStore } from './localStore';
import { isIOS, isWeb } from './platformName';

export interface DeviceFacts {
  /** Names this installation to the server; every request carries it. */
  uniqueId: string;
  bundleId: string;
  deviceId: string;
  deviceName: string;
  systemName: string;
  systemVersion: string;
}

let facts: Promise<DeviceFacts> | undefined;

/** The native shell's module where there is one, else what the system tells. */
export function deviceFacts(): Promise<DeviceFacts> {
  facts ??= gatherFacts();
  return facts;
}

async function gatherFacts(): Promise<DeviceFacts> {
  const shell = NativeModules.DeviceInfoModule as Partial<DeviceFacts> | undefined;
  return {
    uniqueId: shell?.uniqueId ?? (await installationId()),
    bundleId: shell?.bundleId ?? Application.applicationId ?? 'web',
    deviceId: shell?.deviceId ?? String(Device.modelId ?? Device.modelName ?? 'browser'),
    deviceName: shell?.deviceName ?? Device.modelName ?? 'browser',
    systemName: shell?.systemName ?? Device.osName ?? 'web',
    systemVersion: shell?.systemVersion ?? Device.osVersion ?? '',
  };
}

async function installationId(): Promise<string> {
  if (!isWeb) {
    const id = isIOS ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
    if (id) return id;
  }
  const stored = await localStore.read('@DeviceId').catch(() => null);
  if (stored) return stored;
  const fresh = uuid();
  await localStore.write('@DeviceId', fresh).catch(() => undefined);
  return fresh;
}
