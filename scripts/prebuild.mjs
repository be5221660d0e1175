// Generates the native projects in a temporary copy, as a release build would.
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const copy = mkdtempSync(join(tmpdir(), 'prebuild-'));
try {
  for (const file of [
    'package.json',
    'app.config.ts',
    'tsconfig.json',
    'babel.config.js',
    'index.ts',
    'brands',
    'plugins',
    'src',
  ]) {
    cpSync(file, join(copy, file), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
  execFileSync(process.execPath, [resolve('node_modules/expo/bin/cli'), 'prebuild', '--no-install'], {
    cwd: copy,
    stdio: 'inherit',
  });
  for (const project of ['android/app/build.gradle', 'ios/Podfile']) {
    if (!existsSync(join(copy, project))) throw new Error(`${project} is missing`);
  }
} finally {
  rmSync(copy, { recursive: true, force: true });
}
