import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import type { Sandbox } from '../../../sandbox/sandbox';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
};

/**
 * Serves the built client on a free port. The addresses of the stand-in server that the build carries become those of
 * the given one. With CLIENT_DEV_SERVER (an `expo start` address) files come fresh from there.
 */
export async function serveClient(
  sandbox: Sandbox,
  build = process.env.CLIENT_BUILD ?? 'dist/web',
): Promise<{ address: string; close: () => Promise<void> }> {
  const dev = process.env.CLIENT_DEV_SERVER;
  const hosts: Record<string, string> = {
    4100: new URL(sandbox.address).host,
    4101: new URL(sandbox.gameAddress).host,
  };
  // In one go: a port that begins like the other's would be replaced again.
  const pointed = (text: string) => text.replace(/\/\/127\.0\.0\.1:(410[01])\b/g, (_, port) => `//${hosts[port]}`);

  async function find(path: string): Promise<{ type: string; body: string | Buffer }> {
    if (dev) {
      const reply = await fetch(dev + path, { headers: { accept: '*/*' } });
      return { type: reply.headers.get('content-type') ?? '', body: pointed(await reply.text()) };
    }
    const name = normalize(decodeURIComponent(new URL(path, 'http://x').pathname)).replace(/^\/+/, '');
    // Whatever is no file is an address inside the client.
    const file = extname(name) ? name : 'index.html';
    const body = await readFile(join(build, file));
    const type = types[extname(file)] ?? 'application/octet-stream';
    return { type, body: extname(file) === '.js' ? pointed(body.toString('utf8')) : body };
  }

  const server: Server = createServer(async (request, response) => {
    try {
      const { type, body } = await find(request.url ?? '/');
      response.writeHead(200, { 'Content-Type': type, 'Cache-Control': 'no-store' }).end(body);
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}
