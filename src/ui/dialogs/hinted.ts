import { watchTop } from '@/app/navigation/navigation';
import { dialogStack } from './dialogStack';
import { showToast, type Toast, toastHolder } from './toast';

/** For what the server has to say before a press leads on: on a slow line the tap would seem lost. */
export async function hinted<T>(task: Promise<T>): Promise<T> {
  const stillShows = watchTop();
  let said: Toast | undefined;
  const hint = setInterval(() => {
    if (!stillShows() || dialogStack.top || toastHolder.toast) return;
    showToast('加载中...', { givesWay: true });
    said = toastHolder.toast;
  }, 500);
  try {
    return await task;
  } finally {
    clearInterval(hint);
    if (said && toastHolder.toast === said) toastHolder.end();
  }
}
