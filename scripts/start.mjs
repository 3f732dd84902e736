// Opens the client in the browser against the stand-in server; Ctrl+C ends both.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';

for (const port of [4100, 4101]) {
  const probe = createServer().listen(port, '127.0.0.1');
  try {
    await once(probe, 'listening');
  } catch {
    console.error(`Port ${port} is taken: another "npm start" or stand-in server is running. End it first.`);
    process.exit(1);
  }
  probe.close();
}

const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
if (process.platform === 'linux' && !env.WSL_DISTRO_NAME && env.BROWSER !== 'none') {
  // Expo ends when the browser can't be opened, as without a display. The shell starts it and reports no failure.
  env.BROWSER_ARGS = ['-c', '"$@"&', 'sh', env.BROWSER || 'xdg-open', env.BROWSER_ARGS].filter(Boolean).join(' ');
  env.BROWSER = 'sh';
}
const run = (...args) => spawn(process.execPath, args, { stdio: 'inherit', env });

const running = [
  run('--import', 'tsx', 'sandbox/main.ts'),
  run('node_modules/expo/bin/cli', 'start', '--web', ...process.argv.slice(2)),
];
let isStopping = false;
const stop = () => {
  isStopping = true;
  for (const child of running) child.kill();
};
for (const child of running) {
  child.on('exit', (code) => {
    if (!isStopping && code !== 0) process.exitCode = 1;
    stop();
  });
}
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
