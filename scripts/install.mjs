// Uses only Node built-ins, because it runs before the dependencies are installed.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const lockOf = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

/** Compares npm's record of installed packages with the lock file. Packages for other platforms may be missing. */
function isInstalled() {
  const installedList = 'node_modules/.package-lock.json';
  if (!existsSync(installedList)) return false;
  const installed = lockOf(installedList);
  return Object.entries(lockOf('package-lock.json')).every(
    ([path, { version, optional }]) => !path || installed[path]?.version === version || (optional && !installed[path]),
  );
}

export function install() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  // With Node 20.19 the packages only warn.
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`This project needs Node 22.13 or newer; this is ${process.version}.`);
    process.exit(1);
  }
  if (isInstalled()) return;
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    // The Sentry CLI only uploads source maps; no check needs it.
    env: { ...process.env, SENTRYCLI_SKIP_DOWNLOAD: '1' },
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}
