import { createHash } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import settings from '../src/platform/development.json';
import { Refusal } from './handler';

type Body = Record<string, unknown>;

/** How far a request's time may lie from the server's. */
const TOLERANCE_SECONDS = 600;

/** Scrambles and unscrambles: the second time gives the text back. */
export function scramble(text: string, key: string): string {
  let out = '';
  for (let i = 0; i < text.length; i++) {
    out += String.fromCharCode(text.charCodeAt(i) ^ key.charCodeAt(i % key.length));
  }
  return out;
}

const inner = (value: unknown): string =>
  value !== null && typeof value === 'object' && !Array.isArray(value)
    ? `{${Object.entries(value).map(([name, member]) => `"${name}":${inner(member)}`)}}`
    : JSON.stringify(value);

function signature(body: Body): string {
  const members = Object.keys(body)
    .sort()
    .filter((name) => body[name] !== undefined && body[name] !== null && body[name] !== '')
    .map((name) => `${name}=${typeof body[name] === 'object' ? inner(body[name]) : body[name]}`);
  return createHash('md5')
    .update(members.join('&') + settings.signKey)
    .digest('hex');
}

/** The token tells when the request left, which server its sender means, and so which key he scrambles with. */
function readToken(header: string): { key: string; seconds: number } {
  const token = decodeURIComponent(header);
  const keyOf = { talvix: settings.scramblingKeyTalvix, others: settings.scramblingKeyOthers };
  for (const [name, key] of Object.entries(keyOf)) {
    const [, seconds, server] = /^(\d+)@(.+)$/.exec(scramble(token, key)) ?? [];
    if (server && (server === 'talvix') === (name === 'talvix')) return { key, seconds: Number(seconds) };
  }
  throw new Refusal(100001, '请求校验失败：verification-token');
}

/** The sealed parts of one request: what it says, and the key that its sender reads replies with. */
interface Opened {
  body: Body;
  key: string;
}

/** Refuses whatever a client of the platform would not send. `nonces` holds the ones seen so far. */
export function open(path: string, headers: IncomingHttpHeaders, sent: Body, now: number, nonces: Set<string>): Opened {
  const refuse = (what: string): never => {
    throw new Refusal(100001, `请求校验失败：${what}`);
  };
  const { key, seconds } = readToken(String(headers['verification-token'] ?? ''));
  const scrambled = path === 'api/User/signUp';
  const plain = scrambled && scramble(String(sent.data), key);
  if (scrambled && (Object.keys(sent).join() !== 'data' || !String(plain).startsWith('{'))) refuse('data');
  const body = plain ? (JSON.parse(plain) as Body) : sent;

  if (headers.sign !== signature(body)) refuse('Sign');
  if (!headers['device-id']) refuse('Device-Id');
  if (headers['x-encrypt-type'] !== '1') refuse('X-Encrypt-Type');
  if (decodeURIComponent(String(headers['x-channel-name'] ?? '')) !== settings.channel) refuse('X-Channel-Name');
  if (!scrambled) {
    if (body.timestamp !== seconds) refuse('timestamp');
    const nonce = String(body.nonce);
    if (!/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i.test(nonce)) refuse('nonce');
    if (nonces.has(nonce)) refuse('nonce');
    nonces.add(nonce);
  }
  // Asking for the time is how a client with a wrong clock finds out.
  const late = Math.abs(seconds - now / 1000) > TOLERANCE_SECONDS;
  if (late && path !== 'api/General/getTimestamp') refuse('timestamp');
  return { body, key };
}
