/*
 * Runs both installers, then the benchmark with the given arguments, and exits with its status, or
 * 1 if it has none.
 */
import { spawnSync } from 'node:child_process';

import { installChromium } from './chromium.mjs';
import { install } from './install.mjs';

install();
installChromium();
const command = ['--import', 'tsx', 'bench/main.ts', ...process.argv.slice(2)];
process.exit(spawnSync(process.execPath, command, { stdio: 'inherit' }).status ?? 1);
