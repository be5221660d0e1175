// Measures the app in a browser and prints one table. `npm run bench -- feed` runs one subject alone.
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, parse } from 'node:path';

import { chromium } from '@playwright/test';

import config from '../playwright.config';
import { SampleBackend } from '../sample-backend/server';
import { buildApp, buildBareShell } from './builds';
import { type Bench, type Measure, type Subject, tableOf } from './frame';

const known = readdirSync(join(__dirname, 'subjects')).map((file) => parse(file).name);
const asked = process.argv.slice(2);

async function measure(scratch: string) {
  const site = join(scratch, 'site');
  console.error('Building the app …');
  await buildApp(site);

  const { launchOptions, viewport, deviceScaleFactor, hasTouch } = config.use!;
  // Unlike the tests, with optimised code. The last of equal options counts.
  const browser = await chromium.launch({ ...launchOptions, args: [...launchOptions!.args!, '--js-flags='] });
  const backend = new SampleBackend(site);
  const baseURL = await backend.start();
  let bare: Promise<void> | undefined;

  const bench: Bench = {
    backend,
    async newPage() {
      const page = await browser.newPage({ baseURL, viewport, deviceScaleFactor, hasTouch });
      // The compiler inserts calls to this helper into functions that are evaluated in the page.
      await page.addInitScript('window.__name = (named) => named');
      return page;
    },
    async bareShell() {
      await (bare ??= buildBareShell(join(scratch, 'bare'), join(site, 'bare')));
      return '/bare/index.html';
    },
  };

  const measures: Measure[] = [];
  try {
    for (const name of asked.length ? asked : known) {
      console.error(`Measuring the ${name} …`);
      backend.reset();
      const subject: Subject = (await import(`./subjects/${name}`)).default;
      measures.push(...(await subject(bench)));
      await Promise.all(browser.contexts().map((context) => context.close()));
    }
  } finally {
    await browser.close();
    backend.stop();
  }
  console.log(tableOf(measures));
}

if (asked.every((name) => known.includes(name))) {
  const scratch = mkdtempSync(join(tmpdir(), 'bench-'));
  void measure(scratch).finally(() => rmSync(scratch, { recursive: true, force: true }));
} else {
  console.error(`The subjects are: ${known.join(', ')}`);
  process.exitCode = 1;
}
