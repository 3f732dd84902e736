// All checks: types, linter, unit tests, browser tests. Closes with their count.
import { spawn, spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', TALVIX_SERVER: 'stand-in' };
const count = { passed: 0, failed: 0 };

const run = (args, more = {}) =>
  new Promise((resolve) => {
    console.log(`\n> ${args.join(' ')}`);
    spawn('npx', args, { stdio: 'inherit', env: { ...env, ...more } }).on('exit', (code) => resolve(code === 0));
  });

/** A check that passes or fails as a whole. */
async function check(...args) {
  count[(await run(args)) ? 'passed' : 'failed'] += 1;
}

/** A test run, counted test by test. */
async function tests(...args) {
  const report = join(tmpdir(), `talvix-${process.pid}-${count.passed}.json`);
  const isGood = await run(['jest', ...args, '--json', `--outputFile=${report}`]);
  try {
    const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
    count.passed += numPassedTests;
    // A suite that doesn't even load has no tests to fail.
    count.failed += Math.max(numFailedTests, numFailedTestSuites, isGood ? 0 : 1);
  } catch {
    count.failed += 1;
  }
  rmSync(report, { force: true });
}

await check('tsc', '--noEmit');
await check('biome', 'check', '--error-on-warnings', '.');
await tests();
await check('expo', 'export', '--platform', 'web', '--output-dir', 'dist/web');
await tests('--config', 'jest.browser.config.js');
for (const platform of process.argv.includes('--bundles') ? ['android', 'ios'] : []) {
  await check('expo', 'export', '--platform', platform, '--output-dir', `dist/${platform}`);
}

const left = spawnSync('git', ['status', '--porcelain'], { encoding: 'utf8' }).stdout;
if (process.env.CI && left) console.log(`\nThe checks changed files:\n${left}`);
console.log(`\n${count.passed} passed, ${count.failed} failed`);
process.exit(count.failed ? 1 : 0);
