import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface Answer {
  status?: number;
  type?: string;
  text: string | Buffer;
  headers?: Record<string, string>;
}

export const json = (value: unknown, status = 200): Answer => ({
  status,
  type: 'application/json; charset=utf-8',
  text: JSON.stringify(value),
});

/** Listens on this machine alone. Port 0 takes any free one. */
export async function listen(port: number, answer: (request: IncomingMessage, response: ServerResponse) => void) {
  const server = createServer(answer);
  // Idle connections are the client's to close: a request that crossed the closing would be lost.
  server.keepAliveTimeout = 0;
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return { server, origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}` };
}

export const close = (server: Server) =>
  new Promise<void>((resolve) => {
    server.close(() => resolve());
    server.closeAllConnections();
  });

export async function bodyOf(request: IncomingMessage): Promise<string> {
  const pieces: Buffer[] = [];
  for await (const piece of request) pieces.push(piece as Buffer);
  return Buffer.concat(pieces).toString('utf8');
}

const READABLE = 'auth-token, auth-identity';
const SENDABLE =
  'Content-Type, Sign, X-Channel-Name, X-Encrypt-Type, Device-Id, verification-token, auth-token, auth-identity';

/** Lets pages of this machine read the answers. */
export function allowPages(request: IncomingMessage, response: ServerResponse) {
  const { origin } = request.headers;
  if (!origin || !/^https?:\/\/([\w-]+\.)*(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin)) return;
  response.setHeader('Access-Control-Allow-Origin', origin);
  response.setHeader('Access-Control-Allow-Headers', SENDABLE);
  response.setHeader('Access-Control-Expose-Headers', READABLE);
  response.setHeader('Access-Control-Max-Age', '600');
  response.setHeader('Vary', 'Origin');
}

export function send(
  response: ServerResponse,
  { status = 200, type = 'text/plain; charset=utf-8', text, headers }: Answer,
) {
  response.writeHead(status, { 'Content-Type': type, ...headers });
  response.end(text);
}
