import type { UpdateStatus } from './updates';

/** A browser always loads the newest client, so there is nothing to install. */
export const installedVersion = async () => '';
export const checkForUpdate = async () => undefined;
export const syncUpdate = async (handlers: { onStatus(status: UpdateStatus): void }) => handlers.onStatus('upToDate');
export const restartClient = async () => window.location.reload();
