import { watchTop } from '@/app/navigation/navigation';
import { isIOS } from '@/platform/platformName';
import { showToast } from '@/ui/dialogs/toast';
import { openApp } from '@/ui/outside/openApp';
import { saveQrPicture } from '@/ui/pictures/QrPicture';

/** The app that a merchant names, as this phone knows it; empty for none. */
export function paymentScheme(scheme: string | undefined): string {
  const named = String(scheme ?? '').trim();
  if (!named.startsWith('alipay')) return named;
  return isIOS ? 'alipay://' : 'alipays://';
}

interface Saving {
  uri: string | undefined;
  scheme: string;
  saved: string;
  failure?: string;
}

/** Saves a QR code, says so, and then opens the app that is to scan it. */
export async function saveAndOpen({ uri, scheme, saved, failure }: Saving) {
  const isOnTop = watchTop();
  if (await saveQrPicture(uri, failure)) showToast(saved, { onHidden: () => isOnTop() && openApp(scheme) });
}
