import { makeAutoObservable } from 'mobx';
import { baseAddress } from './domains';

/** Where the site's pictures lie. The session floor writes it as soon as the site configuration is there. */
class Assets {
  cdnUrl = '';
  /** A start is asking for it. A picture that didn't wait would be fetched twice, first from the API host. */
  isAwaited = false;

  constructor() {
    makeAutoObservable(this);
  }

  setCdnUrl(address: string) {
    this.cdnUrl = address;
  }

  setAwaited(isAwaited: boolean) {
    this.isAwaited = isAwaited;
  }
}

export const assets = new Assets();

const isFull = (address: string) => /https?:\/\/|^data:/.test(address);

/** Where a picture of the site lies; empty as long as that isn't known. */
export const sitePictureUri = (path?: string): string =>
  assets.isAwaited && !assets.cdnUrl && !isFull(path ?? '') ? '' : makeAssetsProxyUri(assets.cdnUrl, path);

/** The full address of a picture or file; a full address stays as it is. */
export function makeAssetsProxyUri(base = '', path?: string): string {
  if (!path || isFull(path)) return path ?? '';
  return `${isFull(base) ? base : baseAddress()}${path}`.replace('talvix-oss', '');
}

interface AddressTable {
  baseURL?: { common?: { protocal?: string; domain?: string } };
  filePath?: Record<string, { path?: string } | undefined>;
}

/** Turns a table and a key into an address; what is missing counts as empty. */
export function addressFrom(table: AddressTable | undefined, key: string): string {
  const common = table?.baseURL?.common;
  const file = table?.filePath?.[key];
  return file ? `${common?.protocal ?? ''}${common?.domain ?? ''}${file.path ?? ''}` : '';
}
