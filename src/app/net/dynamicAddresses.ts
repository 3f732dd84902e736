import { buildSettings } from '@/platform/buildSettings';
import { addressFrom } from './assets';
import { get } from './httpClient';

/** An address that the operator may move at any time, such as the page that plays live streams; empty on any failure. */
export async function queryDynamicUriWithKey(
  key: 'streamPlayer' | 'vorselBgVideo' | (string & {}) = '',
): Promise<string> {
  try {
    return addressFrom(await get(buildSettings.dynamicAddressTable, { quiet: true }), key);
  } catch {
    return '';
  }
}
