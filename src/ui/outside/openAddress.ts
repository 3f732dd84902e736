import { type Failure, failed } from '@/app/lib/outcome';
import { openInSystem } from '@/platform/addresses';

/** These would run something or read something of this device instead of leading elsewhere. */
const refusedSchemes = /^(javascript|data|file|blob|content):/i;

/**
 * Whether it opened. `cannotOpen` tells a refused address and one that no app here knows from an attempt that itself
 * failed.
 */
type Opening = { ok: true; data: undefined } | { ok: false; cannotOpen: boolean; error: Failure };

/** The one way out of the client: a browser, a payment app, a phone call. */
export async function openAddress(address: string | null | undefined): Promise<Opening> {
  const target = asBrowsersReadIt(String(address ?? ''));
  try {
    const hasOpened = target !== '' && !refusedSchemes.test(target) && (await openInSystem(target));
    return hasOpened ? { ok: true, data: undefined } : { ok: false, cannotOpen: true, error: { message: '' } };
  } catch (error) {
    return { cannotOpen: false, ...failed(error) };
  }
}

/** Browsers skip blanks in front and tabs and line breaks anywhere: "java\nscript:" runs. */
function asBrowsersReadIt(address: string): string {
  const printable = [...address].filter((character) => character > '\u001f').join('');
  return printable.trim();
}
