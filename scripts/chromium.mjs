// Finds a Chromium for the browser tests. On Debian, as root, it installs one.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const onPath = () =>
  names.map((name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout.trim()).find((path) => path);

const hasChinese = () => {
  const list = spawnSync('fc-list', [':lang=zh'], { encoding: 'utf8' });
  return list.error || list.stdout.trim() !== '';
};

export function chromium() {
  const given = process.env.CHROMIUM ?? onPath();
  if (given && hasChinese()) return given;
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit', env });
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], { stdio: 'inherit', env });
    return process.env.CHROMIUM ?? onPath();
  }
  if (given) return given;
  throw new Error('Please install Chromium and a Chinese font, or name the browser in CHROMIUM.');
}
