import { buildSettings } from '@/platform/buildSettings';
import { REQUEST_KEYS } from './requestKeys';
import { exchange, joinAddress, type Reply } from './transport';

/** A bare GET of a key or an address: nothing signed, cached, sent again or reported. */
export async function pollingGet(keyOrAddress: string): Promise<Reply> {
  const path = (REQUEST_KEYS as Record<string, string>)[keyOrAddress] ?? keyOrAddress;
  const reply = await exchange({ method: 'GET', address: joinAddress(buildSettings.apiServer, path), isFresh: true });
  const isGood = path.includes('info.php') ? reply.data === 200 : reply.status === 200;
  if (!isGood) throw new Error(`no useful answer from ${path}`);
  return reply;
}

/** The first success; when all fail, the list of their failures. Never fails itself. */
export function raceToSuccess<T>(tasks: Promise<T>[]): Promise<T | unknown[]> {
  const failures: unknown[] = [];
  return new Promise((resolve) => {
    if (tasks.length === 0) resolve(failures);
    for (const task of tasks) {
      task.then(resolve, (failure) => {
        if (failures.push(failure) === tasks.length) resolve(failures);
      });
    }
  });
}
