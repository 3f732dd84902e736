// Opens the client in the browser against the stand-in server; Ctrl+C ends both.
import { spawn } from 'node:child_process';

const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
const run = (...args) => spawn(process.execPath, args, { stdio: 'inherit', env });

const running = [
  run('--import', 'tsx', 'sandbox/main.ts'),
  run('node_modules/expo/bin/cli', 'start', '--web', ...process.argv.slice(2)),
];
const stop = () => {
  for (const child of running) child.kill();
};
for (const child of running) child.on('exit', stop);
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
