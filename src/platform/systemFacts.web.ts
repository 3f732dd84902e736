import type { SystemFacts } from './systemFacts';

/** A browser tells little of the phone, and nothing reliable. */
export const systemFacts: SystemFacts = {
  bundleId: 'web',
  deviceId: 'browser',
  deviceName: 'browser',
  systemName: 'web',
  systemVersion: '',
};

export const systemId = async (): Promise<string | null> => null;
