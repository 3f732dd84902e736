/*
 * Builds the client and the bench's pages for the web into a temporary folder that goes when the
 * process ends. The client must be built first, since each page borrows its index.html.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const folder = mkdtempSync(join(tmpdir(), 'talvix-bench-'));
// Exit handlers can't wait for anything, hence the synchronous removal.
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
const client = join(folder, 'client');

const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', TALVIX_SERVER: 'stand-in' };
/**
 * Only errors are printed, and a failed build throws.
 */
const expo = (...args: string[]) =>
  execFileSync('npx', ['expo', ...args, '--platform', 'web'], { env, stdio: ['ignore', 'ignore', 'inherit'] });

/** Answers with the folder of the build. */
export function buildClient(): string {
  expo('export', '--output-dir', client);
  return client;
}

/** A file of `pages/`, built as the client is and in the client's own HTML. */
export function buildPage(name: string): string {
  const build = join(folder, name);
  // Several figures open the same page, so it is built once a run.
  if (existsSync(build)) return build;
  mkdirSync(build);
  const script = join(build, 'page.js');
  expo('export:embed', '--dev', 'false', '--entry-file', `bench/pages/${name}.tsx`, '--bundle-output', script);
  const html = readFileSync(join(client, 'index.html'), 'utf8');
  // Points the client's HTML at the page's script in place of the client's.
  writeFileSync(join(build, 'index.html'), html.replace(/<script src="[^"]+"/, '<script src="/page.js"'));
  return build;
}
