/*
 * Runs one update check from question to download and reduces it to a single ending that the
 * screens turn into text. `offerUpdate` guards the run, and `offer` does the steps in order:
 * check, ask, download.
 */
import { fixed } from '@/app/lib/money';
import { checkForUpdate, syncUpdate, type WaitingUpdate } from '@/platform/updates';
import { showAlert, showConfirm } from '@/ui/dialogs/alerts';

type Ending = 'upToDate' | 'declined' | 'installed' | 'running' | 'failed';

/**
 * Shared by all callers, so a check begun on the about page makes one from the settings page end
 * as 'running'.
 */
let isRunning = false;

/** Looks for an update, offers it and downloads it; `tell` hears how far it is. It takes effect at the next start. */
export async function offerUpdate(tell: (line: string) => void = () => undefined): Promise<Ending> {
  if (isRunning) return 'running';
  isRunning = true;
  try {
    // The `await` matters: without it a rejection would bypass the `catch`, and `finally` would
    // release the flag while the download still runs.
    return await offer(tell);
  } catch {
    return 'failed';
  } finally {
    isRunning = false;
  }
}

async function offer(tell: (line: string) => void): Promise<Ending> {
  tell('正在检查更新');
  const update = await checkForUpdate();
  if (!update) return 'upToDate';
  tell('请选择更新操作');
  if (!(await isWanted(update))) return 'declined';

  let ending: Ending = 'upToDate';
  await syncUpdate({
    onStatus: (status) => {
      if (status === 'downloading') tell('正在下载更新包');
      if (status === 'installing') tell('正在安装');
      if (status === 'installed') ending = status;
    },
    // With 512 of 2048 received, `fixed` gets 25.
    onProgress: (received, total) => tell(`正在下载新配置${fixed((100 * received) / total)}%`),
  });
  return ending;
}

async function isWanted({ description, isMandatory }: WaitingUpdate): Promise<boolean> {
  const title = '更新提示';
  const hint = description && `\n提示: ${description}`;
  if (!isMandatory) {
    return showConfirm({ title, message: `有新版本了，是否更新？${hint}`, text4ok: '后台更新', text4cancel: '稍后' });
  }
  await showAlert({ title, message: `有可用更新，必须安装${hint}`, buttons: [{ text: '确定' }] });
  return true;
}
