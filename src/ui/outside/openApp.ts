import { showToast } from '@/ui/dialogs/toast';
import { openAddress } from './openAddress';

const appNames = new Map([
  ['alipay://', '支付宝'],
  ['alipays://', '支付宝'],
  ['mqq://', 'QQ'],
  ['weixin://', '微信'],
  ['chsp://', '云闪付'],
  ['baiduwallet://', '百度钱包'],
]);

/** Name of the app behind a payment scheme; the whole text counts. */
export const schemaToName = (scheme: string) => appNames.get(scheme) ?? 'App';

/** Opens another app. When it can't, a toast says why, and `done` runs once that has gone. */
export async function openApp(address?: string | null, done?: (error?: unknown) => void): Promise<void> {
  if (!address) return;
  const opening = await openAddress(address);
  if (opening.ok) return;
  const name = schemaToName(address);
  if (!opening.cannotOpen) {
    showToast(`无法唤起 ${name}，错误：${opening.error.message}`, { onHidden: () => done?.(opening.error) });
  } else {
    const text = appNames.has(address)
      ? `无法唤起${name}，请按照下方提示完成操作`
      : `无法唤起 ${name}，scheme(${address})不支持唤醒`;
    showToast(text, { onHidden: () => done?.() });
  }
}
