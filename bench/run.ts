/**
 * How fast the client is on a cheap phone. Runs every file of `figures/`, or those named: `npm run bench -- start tap`.
 * A file there exports `measure(bench)`; one that needs a site of its own also exports `site`, the options of its
 * stand-in server. Only the ratios mean the same on every machine, and no figure fails anything.
 */
import { readdirSync } from 'node:fs';
import { join, parse } from 'node:path';
import type { SandboxOptions } from '../sandbox/sandbox';
import { type Bench, openBench, SLOWER } from './support/bench';
import { buildClient } from './support/builds';

interface Figure {
  measure: (bench: Bench) => Promise<void>;
  site?: SandboxOptions;
}

async function main() {
  const folder = join(__dirname, 'figures');
  const named = process.argv.slice(2);
  const names = named.length ? named : readdirSync(folder).map((file) => parse(file).name);
  process.env.CLIENT_BUILD = buildClient();
  console.log(`\nProcessor slowed down ${SLOWER} times\n`);

  for (const name of names) {
    const { measure, site }: Figure = require(join(folder, name));
    const bench = await openBench(site);
    try {
      await measure(bench);
    } catch (error) {
      console.error(`${name} could not be measured:`, error);
      process.exitCode = 1;
    } finally {
      await bench.close();
    }
  }
}

void main();
