import { execFile } from 'node:child_process';
import { cpSync, mkdirSync, realpathSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';

import { testBuild } from '../scripts/testBuild.mjs';

const modules = realpathSync('node_modules');

async function exportWeb(project: string, folder: string) {
  const env = { ...process.env, ...testBuild, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const command = [join(modules, 'expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', 'dist/bench'];
  await promisify(execFile)(process.execPath, command, { cwd: project, env });
  cpSync(join(project, 'dist/bench'), folder, { recursive: true });
}

/** Set APP_FOLDER to use an existing export instead of building. */
export async function buildApp(folder: string) {
  if (process.env.APP_FOLDER) cpSync(process.env.APP_FOLDER, folder, { recursive: true });
  else await exportWeb('.', folder);
}

/** Builds the baseline as a separate project with the app's packages and Expo's defaults. Served at "/bare". */
export async function buildBareShell(project: string, folder: string) {
  mkdirSync(project);
  cpSync(join(__dirname, 'bareShell'), project, { recursive: true });
  symlinkSync(modules, join(project, 'node_modules'), 'junction');
  const files = {
    'package.json': JSON.stringify({ main: 'index.js', dependencies: { expo: '*' } }),
    'app.json': JSON.stringify({ name: 'bare', slug: 'bare', experiments: { baseUrl: '/bare', reactCompiler: true } }),
    'metro.config.js': `module.exports = {
      ...require('expo/metro-config').getDefaultConfig(__dirname),
      watchFolders: [${JSON.stringify(modules)}],
    };`,
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(project, name), text);
  await exportWeb(project, folder);
}
