import { makeAutoObservable } from 'mobx';
import { baseAddress } from './domains';

/** Where the site's pictures lie. The session floor writes it as soon as the site configuration is there. */
class Assets {
  cdnUrl = '';

  constructor() {
    makeAutoObservable(this);
  }

  setCdnUrl(address: string) {
    this.cdnUrl = address;
  }
}

export const assets = new Assets();

const isFull = (address: string) => /https?:\/\//.test(address);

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
