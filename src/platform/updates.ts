import * as Updates from 'expo-updates';

export type UpdateStatus = 'checking' | 'downloading' | 'installing' | 'upToDate' | 'installed';

interface SyncHandlers {
  onStatus(status: UpdateStatus): void;
  onProgress(receivedBytes: number, totalBytes: number): void;
}

/** What whoever publishes an update writes into its manifest. */
interface UpdateNotes {
  /** Its name. */
  description?: string;
  /** "true" when players are given no choice. */
  mandatory?: string;
}

export interface WaitingUpdate {
  description: string;
  isMandatory: boolean;
}

const notesOf = (manifest: unknown) => (manifest as { metadata?: UpdateNotes }).metadata ?? {};

/** The name of the running over-the-air update; empty when the client runs as it was installed. */
export async function installedVersion(): Promise<string> {
  if (!Updates.isEnabled || Updates.isEmbeddedLaunch) return '';
  return notesOf(Updates.manifest).description ?? '';
}

/**
 * The update that waits, if any. A build without an update address has none; the address comes only together with the
 * certificate that updates are checked against (app.config.js), so nothing unsigned is ever installed.
 */
export async function checkForUpdate(): Promise<WaitingUpdate | undefined> {
  if (!Updates.isEnabled) return undefined;
  const { isAvailable, manifest } = await Updates.checkForUpdateAsync();
  if (!isAvailable) return undefined;
  const { description = '', mandatory } = notesOf(manifest);
  return { description, isMandatory: mandatory === 'true' };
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
