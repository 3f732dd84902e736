import { isRecord } from '@/app/lib/asRecord';
import { md5 } from '@/app/lib/digests';
import { buildSettings } from '@/platform/buildSettings';

type Members = Record<string, unknown>;

/** Like JSON, but member names stand unescaped: the server writes it the same way. */
const innerForm = (value: unknown): string => (isRecord(value) ? memberText(value) : JSON.stringify(value));

const memberText = (record: Members) =>
  `{${Object.entries(record)
    .map(([name, value]) => `"${name}":${innerForm(value)}`)
    .join(',')}}`;

const outerForm = (value: unknown) => (typeof value === 'object' && value !== null ? innerForm(value) : String(value));

/** The "Sign" header: a digest over the body's sorted members and the signing key. */
export function generateSign(body: Members, key: string): string {
  const signed = Object.keys(body)
    .sort()
    .filter((name) => body[name] !== undefined && body[name] !== null && body[name] !== '')
    .map((name) => `${name}=${outerForm(body[name])}`)
    .join('&');
  return md5(signed + key);
}

const firstPiece = (text: string, separator: string) => text.split(separator).filter(Boolean)[0];

/** The first label of the API server's host, which chooses the scrambling key. */
export function getShortServername(): string {
  const pieces = buildSettings.apiServer.split('//').filter(Boolean);
  if (pieces.length === 0) return 'talvix';
  const host = pieces[1];
  if (host === undefined) throw new Error('the API server address has no "//"');
  const label = firstPiece(host, '.');
  return (label && firstPiece(label, '-fs')) || 'talvix';
}

const getEncryptCode = () =>
  getShortServername() === 'talvix' ? buildSettings.scramblingKeyTalvix : buildSettings.scramblingKeyOthers;

/** Scrambles a text; done twice it gives the text back. It hides nothing from anybody who has the client. */
export function encrypt(text: string): string {
  const key = getEncryptCode();
  const units = new Array<string>(text.length);
  for (let i = 0; i < text.length; i += 1) {
    units[i] = String.fromCharCode(text.charCodeAt(i) ^ key.charCodeAt(i % key.length));
  }
  return units.join('');
}

export const responseDecrypt = (text: string): unknown => JSON.parse(encrypt(text));

export const generateQueryString = (params: Record<string, string | number | boolean>) =>
  `?${Object.entries(params)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&')}`;
