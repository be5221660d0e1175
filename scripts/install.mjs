// Plain Node without dependencies: it brings the rest.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const lockOf = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

/** npm leaves a list of what it installed; a package for another kind of machine is rightly missing there. */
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
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`This project needs Node 20.19 or newer; this is ${process.version}.`);
    process.exit(1);
  }
  if (isInstalled()) return;
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    // Sentry's program uploads source maps; no check needs it.
    env: { ...process.env, SENTRYCLI_SKIP_DOWNLOAD: '1' },
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}
