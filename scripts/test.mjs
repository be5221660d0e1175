// Runs every CI check. Continues after a failed step and lists all failures.
import { spawn } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { cpus } from 'node:os';
import { delimiter, join, resolve as pathOf } from 'node:path';

import { installChromium } from './chromium.mjs';
import { install } from './install.mjs';
import { testBuild } from './testBuild.mjs';

install();
installChromium();

/** Steps side by side take two cores each: with more, they would only hold each other up. */
const CORES = Math.min(2, cpus().length);

// In parts, so that whichever cores are free take the next one.
const PARTS = 24;
const browserTests = Array.from({ length: PARTS }, (_, index) => {
  const results = `test-results/${index + 1}`;
  return {
    name: `browser tests ${index + 1}/${PARTS}`,
    run: `playwright test --workers=${CORES} --shard=${index + 1}/${PARTS} --output=${results}`,
    results,
    after: 'web bundle',
  };
});

const steps = [
  {
    name: 'web bundle',
    run: `expo export --platform web --output-dir dist/web --max-workers ${CORES}`,
    env: testBuild,
  },
  { name: 'unit tests', run: `jest --ci --maxWorkers=${CORES}` },
  { name: 'types on phones', run: 'tsc --project tsconfig.json' },
  { name: 'types in the browser', run: 'tsc --project tsconfig.web.json' },
  { name: 'types of tools', run: 'tsc --project tsconfig.node.json' },
  { name: 'lint', run: 'eslint . --max-warnings 0' },
  {
    name: 'phone bundles',
    run: `expo export --platform android --platform ios --output-dir dist/phones --max-workers ${CORES}`,
    env: testBuild,
  },
  { name: 'screens on phones', run: `jest --ci --config phones/jest.config.js --maxWorkers=${CORES}` },
  ...browserTests,
  { name: 'format', run: 'prettier --check --log-level warn .' },
  { name: 'native projects', run: 'node scripts/prebuild.mjs' },
];

const environment = {
  ...process.env,
  PATH: [pathOf('node_modules/.bin'), process.env.PATH].join(delimiter),
  CI: 'true',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

let passed = 0;
const failures = [];

/** Adds up lines such as "Tests: 1 failed, 20 passed" and "20 passed (3s)". */
function countPassed(output) {
  const lines = output.match(/^\s*(Tests:.*|\d+ passed\b.*)$/gm) ?? [];
  return lines.reduce((sum, line) => sum + Number(/(\d+) passed/.exec(line)?.[1] ?? 0), 0);
}

/** Jest's "● suite › test", and Playwright's "file:1:2 › test ───" at the end. */
function failedIn(output) {
  const lines = output.matchAll(/^(?:  ● (?!Console)(.+)|    (\S+:\d+:\d+ › .+?)[ ─]*)$/gm);
  return [...new Set(Array.from(lines, ([, inJest, inBrowser]) => inJest ?? inBrowser))];
}

/** The texts and buttons that the page had when a browser test failed. Playwright only writes them to a file. */
function pagesIn(results) {
  if (!results || !existsSync(results)) return '';
  const files = readdirSync(results, { recursive: true }).filter((file) => file.endsWith('error-context.md'));
  return files
    .map((file) => readFileSync(join(results, file), 'utf8').match(/^```yaml$.*?^```$/ms)?.[0] ?? '')
    .join('\n');
}

function run({ name, run: command, env, results }) {
  const start = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, { shell: true, env: { ...environment, ...env }, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('close', (code) => {
      passed += countPassed(output) || Number(code === 0);
      if (code !== 0) {
        const names = failedIn(output);
        failures.push(...(names.length ? names.map((test) => `${name}: ${test}`) : [name]));
        console.log(`\n${output.trim()}\n${pagesIn(results)}\n`);
      }
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
      resolve(code === 0);
    });
  });
}

const started = new Map();
const waiting = [...steps];

/** A parallel worker: takes the next step and runs it once its prerequisite has finished. */
async function lane() {
  for (let step = waiting.shift(); step; step = waiting.shift()) {
    const current = step;
    const forerunner = started.get(current.after) ?? Promise.resolve(true);
    const done = forerunner.then((ready) => {
      if (ready) return run(current);
      failures.push(`${current.name}: not run, since "${current.after}" failed`);
      return false;
    });
    started.set(current.name, done);
    await done;
  }
}

console.log(`${steps.length} steps, which take about 20 minutes on 8 cores`);
await Promise.all(Array.from({ length: Math.floor(cpus().length / CORES) }, lane));

for (const failure of failures) console.log(`✗ ${failure}`);
console.log(`${passed} passed, ${failures.length} failed`);
process.exit(failures.length ? 1 : 0);
