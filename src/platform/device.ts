import { uuid } from '@/app/lib/uuid';
import { localStore } from './localStore';
import { shellValues } from './shell';
import { type SystemFacts, systemFacts, systemId } from './systemFacts';

interface DeviceFacts extends SystemFacts {
  /** Names this installation to the server; every request carries it. */
  uniqueId: string;
}

let facts: Promise<DeviceFacts> | undefined;

/** The native shell's module where there is one, else what the system tells. */
export function deviceFacts(): Promise<DeviceFacts> {
  facts ??= gatherFacts();
  return facts;
}

async function gatherFacts(): Promise<DeviceFacts> {
  const shell = shellValues('DeviceInfoModule', [
    'uniqueId',
    'bundleId',
    'deviceId',
    'deviceName',
    'systemName',
    'systemVersion',
  ]);
  const uniqueId = shell.uniqueId ?? (await installationId());
  return { ...systemFacts, ...shell, uniqueId };
}

async function installationId(): Promise<string> {
  const id = await systemId();
  if (id) return id;
  const stored = await localStore.read('@DeviceId').catch(() => null);
  if (stored) return stored;
  const fresh = uuid();
  await localStore.write('@DeviceId', fresh).catch(() => undefined);
  return fresh;
}
