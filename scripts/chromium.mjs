import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome'];

/** Where macOS and Windows install Chrome and Edge, which aren't on the PATH there. */
function installed() {
  const { env, platform } = process;
  if (platform === 'darwin') {
    return ['Google Chrome', 'Microsoft Edge'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);
  }
  if (platform !== 'win32') return [];
  const folders = [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA];
  return ['Google\\Chrome\\Application\\chrome.exe', 'Microsoft\\Edge\\Application\\msedge.exe'].flatMap((program) =>
    folders.map((folder) => `${folder}\\${program}`),
  );
}

/** Returns the path of the browser for the tests. Without one, Playwright uses the browser that it has downloaded. */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = folders.flatMap((folder) => COMMANDS.map((name) => join(folder, name)));
  return process.env.CHROMIUM || [...onPath, ...installed()].find((file) => existsSync(file));
}

/** Installs a browser if there is none: Debian's own as root, otherwise Playwright's. */
export function installChromium() {
  if (findChromium()) return;
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    for (const call of [['update'], ['install', '-y', 'chromium']]) {
      spawnSync('apt-get', call, {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    }
    if (findChromium()) return;
  }
  // Downloads nothing if Playwright has its browser already.
  const download = ['node_modules/@playwright/test/cli.js', 'install', '--no-shell', 'chromium'];
  if (spawnSync(process.execPath, download, { stdio: 'inherit' }).status === 0) return;
  console.error('The browser tests need Chrome, Edge or Chromium: install one, or set CHROMIUM to its path.');
  process.exit(1);
}
