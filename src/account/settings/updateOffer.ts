import { fixed } from '@/app/lib/money';
import { checkForUpdate, syncUpdate } from '@/platform/updates';
import { showConfirm } from '@/ui/dialogs/alerts';

type Ending = 'upToDate' | 'declined' | 'installed' | 'running' | 'failed';

let isRunning = false;

/** Looks for an update, offers it and downloads it; `tell` hears how far it is. It takes effect at the next start. */
export async function offerUpdate(tell: (line: string) => void = () => undefined): Promise<Ending> {
  if (isRunning) return 'running';
  isRunning = true;
  try {
    return await offer(tell);
  } catch {
    return 'failed';
  } finally {
    isRunning = false;
  }
}

async function offer(tell: (line: string) => void): Promise<Ending> {
  tell('正在检查更新');
  if (!(await checkForUpdate())) return 'upToDate';
  tell('请选择更新操作');
  const isWanted = await showConfirm({
    title: '更新提示',
    message: '有新版本了，是否更新？',
    text4ok: '后台更新',
    text4cancel: '稍后',
  });
  if (!isWanted) return 'declined';

  let ending: Ending = 'upToDate';
  await syncUpdate({
    onStatus: (status) => {
      if (status === 'downloading') tell('正在下载更新包');
      if (status === 'installing') tell('正在安装');
      if (status === 'installed') ending = status;
    },
    onProgress: (received, total) => tell(`正在下载新配置${fixed((100 * received) / total)}%`),
  });
  return ending;
}
