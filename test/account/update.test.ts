import { offerUpdate } from '@/account/settings/updateOffer';
import * as updates from '@/platform/updates';
import { showAlert, showConfirm } from '@/ui/dialogs/alerts';

jest.mock('@/platform/updates');
jest.mock('@/ui/dialogs/alerts');
const service = jest.mocked(updates);

test('an update is offered, tells how far it is, and is never fetched twice at once', async () => {
  const lines: string[] = [];
  const tell = (line: string) => lines.push(line);
  service.checkForUpdate.mockResolvedValueOnce(undefined);
  expect(await offerUpdate(tell)).toBe('upToDate');

  const update = { description: 'v2.1', isMandatory: false };
  service.checkForUpdate.mockResolvedValue(update);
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

  service.checkForUpdate.mockResolvedValueOnce({ ...update, isMandatory: true });
  service.syncUpdate.mockRejectedValueOnce(new Error('offline'));
  expect(await offerUpdate(tell)).toBe('failed');
  const buttons = [{ text: '确定' }];
  expect(showAlert).toHaveBeenCalledWith({ title: '更新提示', message: '有可用更新，必须安装\n提示: v2.1', buttons });
});
