import { createHash, randomUUID } from 'node:crypto';
import { request } from 'node:http';
import settings from '@/platform/development.json';

type Body = Record<string, unknown>;
type Headers = Record<string, string>;

/** XOR with the key that goes with addresses without a name of their own. */
const scramble = (text: string) =>
  String.fromCharCode(
    ...[...text].map((sign, i) => sign.charCodeAt(0) ^ settings.scramblingKeyOthers.charCodeAt(i % 32)),
  );

/** A client that seals its requests by hand, for bodies of plain members. Every header can be spoilt. */
export class SignedClient {
  session: Headers = {};

  constructor(
    private address: string,
    private device = randomUUID(),
  ) {}

  async post(path: string, body: Body = {}, { headers = {}, nonce = randomUUID(), now = Date.now() } = {}) {
    const timestamp = Math.round(now / 1000);
    const scrambled = path === 'api/User/signUp';
    const full: Body = scrambled ? body : { ...body, nonce, timestamp };
    const signed = Object.keys(full)
      .sort()
      .filter((name) => full[name] !== '')
      .map((name) => `${name}=${full[name]}`);
    const reply = await send(`${this.address}/${path}`, scrambled ? { data: scramble(JSON.stringify(full)) } : full, {
      Sign: createHash('md5')
        .update(signed.join('&') + settings.signKey)
        .digest('hex'),
      'X-Channel-Name': settings.channel,
      'X-Encrypt-Type': '1',
      'Device-Id': this.device,
      'verification-token': encodeURIComponent(scramble(`${timestamp}@127`)),
      ...this.session,
      ...headers,
    });
    const { 'auth-token': token, 'auth-identity': identity } = reply.headers;
    if (token && identity) this.session = { 'auth-token': token, 'auth-identity': identity };
    const text = reply.text.startsWith('{') ? reply.text : scramble(reply.text);
    return { status: reply.status, ...(JSON.parse(text) as { errorcode: number; message: string; data: Body }) };
  }
}

function send(address: string, body: Body, headers: Headers) {
  return new Promise<{ status?: number; headers: Headers; text: string }>((resolve, reject) => {
    const sent = request(address, { method: 'POST', headers }, (reply) => {
      let text = '';
      reply.setEncoding('utf8').on('data', (piece) => {
        text += piece;
      });
      reply.on('end', () => resolve({ status: reply.statusCode, headers: reply.headers as Headers, text }));
    });
    sent.on('error', reject).end(JSON.stringify(body));
  });
}
