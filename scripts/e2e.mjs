// Exports the app for the browser if its sources have changed, then runs Playwright with the given arguments.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { installChromium } from './chromium.mjs';
import { install } from './install.mjs';
import { testBuild } from './testBuild.mjs';

const FOLDERS = ['src', 'brands', 'plugins'];
const FILES = ['index.ts', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'];
const STAMP = 'dist/web/.sources';

function hashSources() {
  const inFolders = FOLDERS.flatMap((folder) =>
    readdirSync(folder, { recursive: true }).map((file) => join(folder, file)),
  );
  const hash = createHash('sha1').update(JSON.stringify(testBuild));
  for (const file of [...FILES, ...inFolders].sort()) {
    if (!/\.test\.tsx?$/.test(file) && statSync(file).isFile()) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

function run(script, args, env, output = 'inherit') {
  const { status } = spawnSync(process.execPath, [script, ...args], {
    stdio: ['inherit', output, 'inherit'],
    env: { ...process.env, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

install();
installChromium();
const sources = hashSources();
if (!existsSync(STAMP) || readFileSync(STAMP, 'utf8') !== sources) {
  console.log('Exporting the app …');
  const env = { ...testBuild, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  run('node_modules/expo/bin/cli', ['export', '--platform', 'web', '--output-dir', 'dist/web'], env, 'ignore');
  writeFileSync(STAMP, sources);
}
run('node_modules/@playwright/test/cli.js', ['test', ...process.argv.slice(2)]);
