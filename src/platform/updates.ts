import * as Updates from 'expo-updates';

export type UpdateStatus = 'checking' | 'downloading' | 'installing' | 'upToDate' | 'installed';

interface SyncHandlers {
  onStatus(status: UpdateStatus): void;
  onProgress(receivedBytes: number, totalBytes: number): void;
}

/** The name of the running over-the-air update; empty when the client runs as it was installed. */
export async function installedVersion(): Promise<string> {
  if (!Updates.isEnabled || Updates.isEmbeddedLaunch) return '';
  const manifest = Updates.manifest as { metadata?: { description?: string } };
  return manifest.metadata?.description ?? '';
}

/**
 * Whether an update waits. A build without an update address has none; the address comes only together with the
 * certificate that updates are checked against (app.config.js), so nothing unsigned is ever installed.
 */
export async function checkForUpdate(): Promise<boolean> {
  if (!Updates.isEnabled) return false;
  return (await Updates.checkForUpdateAsync()).isAvailable;
}

/** Downloads an update; it takes effect at the next start. */
export async function syncUpdate({ onStatus, onProgress }: SyncHandlers): Promise<void> {
  const subscription = Updates.addUpdatesStateChangeListener(({ context }) => {
    const progress = (context as { downloadProgress?: number }).downloadProgress;
    if (progress !== undefined && context.isDownloading) onProgress(progress, 1);
  });
  try {
    onStatus('downloading');
    const result = await Updates.fetchUpdateAsync();
    onStatus(result.isNew || result.isRollBackToEmbedded ? 'installed' : 'upToDate');
  } finally {
    subscription.remove();
  }
}

export const restartClient = () => Updates.reloadAsync();
