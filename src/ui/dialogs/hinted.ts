import { watchTop } from '@/app/navigation/navigation';
import { dialogStack } from './dialogStack';
import { showToast, toastHolder } from './toast';

/** For what the server has to say before a press leads on: on a slow line the tap would seem lost. */
export async function hinted<T>(task: Promise<T>): Promise<T> {
  const stillShows = watchTop();
  const hint = setInterval(() => {
    if (stillShows() && !dialogStack.top && !toastHolder.toast) showToast('加载中...', { givesWay: true });
  }, 500);
  try {
    return await task;
  } finally {
    clearInterval(hint);
  }
}
