// Builds the gallery and serves it on a port of your choice (0: any), or takes pictures of its pages (390 × 844, double density):
//   node test/gallery/show.mjs 4120
//   node test/gallery/show.mjs 4120 /tmp/pictures buttons icons      (WIDTH=320 for another width)
import { execFileSync } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';

const [port = '4120', folder, ...pages] = process.argv.slice(2);
const bundle = join(tmpdir(), `gallery-${process.pid}.js`);
execFileSync(
  'npx',
  `expo export:embed --platform web --dev ${!folder} --entry-file test/gallery/index.tsx --bundle-output ${bundle}`.split(
    ' ',
  ),
  {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', TALVIX_SERVER: 'stand-in' },
  },
);
const script = readFileSync(bundle);
rmSync(bundle);

const page = `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>html,body,#root{height:100%;margin:0}body{overflow:hidden}#root{display:flex}</style>
<div id="root"></div><script src="/gallery.js"></script></html>`;
const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="260">
<rect width="200" height="260" fill="#cc0000"/><circle cx="100" cy="130" r="60" fill="#fff"/></svg>`;
const files = { '/gallery.js': ['text/javascript', script], '/picture.svg': ['image/svg+xml', picture] };
const server = createServer((request, response) => {
  const [type, body] = files[request.url] ?? ['text/html', page];
  response.setHeader('content-type', type);
  response.end(body);
}).listen(Number(port), '127.0.0.1');
await once(server, 'listening');
const address = `http://127.0.0.1:${server.address().port}/`;

if (folder) {
  const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
  const context = await browser.newContext({
    viewport: { width: Number(process.env.WIDTH ?? 390), height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  for (const name of pages) {
    const tab = await context.newPage();
    tab.on('console', (line) => ['error', 'warning'].includes(line.type()) && console.log(name, line.text()));
    tab.on('pageerror', (error) => console.log(name, error.message));
    await tab.goto(`${address}#${name}`);
    await tab.waitForTimeout(1000);
    await tab.screenshot({ path: join(folder, `${name}.png`) });
    await tab.close();
  }
  await browser.close();
  server.close();
} else console.log(address);
