import { offerUpdate } from '@/account/settings/updateOffer';
import * as updates from '@/platform/updates';
import { showConfirm } from '@/ui/dialogs/alerts';

jest.mock('@/platform/updates');
jest.mock('@/ui/dialogs/alerts');
const service = jest.mocked(updates);

test('an update is offered, tells how far it is, and is never fetched twice at once', async () => {
  const lines: string[] = [];
  const tell = (line: string) => lines.push(line);
  service.checkForUpdate.mockResolvedValueOnce(false);
  expect(await offerUpdate(tell)).toBe('upToDate');

  service.checkForUpdate.mockResolvedValue(true);
  jest.mocked(showConfirm).mockResolvedValueOnce(false).mockResolvedValue(true);
  expect(await offerUpdate(tell)).toBe('declined');

  service.syncUpdate.mockImplementationOnce(async ({ onStatus, onProgress }) => {
    onStatus('downloading');
    onProgress(425, 1000);
    onStatus('installed');
  });
  const first = offerUpdate(tell);
  expect(await offerUpdate(tell)).toBe('running');
  expect(await first).toBe('installed');
  expect(lines.slice(-2)).toEqual(['正在下载更新包', '正在下载新配置42.50%']);

  service.syncUpdate.mockRejectedValueOnce(new Error('offline'));
  expect(await offerUpdate(tell)).toBe('failed');
});
