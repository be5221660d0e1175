// Opens every visit and checks it with axe-core, then again as on an iPhone, but only for contrast.
// `-g "walk chat"` runs one area.
// With SCREENSHOTS=<folder> it also saves each visit at 390 and 320 points.
import { join } from 'node:path';

import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { button, expect, members, open, signIn, test } from '../app';
import { type Stop, stops } from '../visits/all';
import { resolve } from '../visits/visit';
import { findings } from './findings';

const folder = process.env.SCREENSHOTS;
const REGULAR = { width: 390, height: 844 };
const SMALL = { width: 320, height: 568 };

type Navigation = {
  getRootState(): { routeNames: string[]; routes: object[] } | undefined;
  navigate(route: string, params: object): void;
  reset(state: object): void;
};
type Shell = { navigationRef?: Navigation };

/** The browser's build has only these navigators, and the target of a redirect has a visit of its own. */
const isWalked = ({ navigator, route, endsOn = route }: Stop) =>
  ['signIn', 'main', 'tabs'].includes(navigator) && endsOn === route;

/** The visits of a group share one test and one sign-in. */
const groupOf = ({ area, navigator, as = 'creator', state }: Stop) =>
  `${area} ${navigator === 'signIn' ? 'signed out' : `as ${as}`}${state ? ` in ${state}` : ''}`;

async function start(page: Page, { navigator, as = 'creator' }: Stop) {
  await page.goto('/');
  if (navigator === 'signIn') return expect(page.getByPlaceholder('Enter number')).toBeVisible();
  await signIn(page, members[as]);
  await page.waitForFunction(() => (window as Shell).navigationRef?.getRootState()?.routeNames.includes('Home'));
}

/** The visible text, with the labels, placeholders and values of visible elements. */
function readScreen() {
  const names = [...document.querySelectorAll<HTMLInputElement>('[aria-label], [alt], input, textarea')]
    .filter((element) => element.checkVisibility())
    .flatMap(({ ariaLabel, alt, placeholder, value }) => [ariaLabel, alt, placeholder, value]);
  return [document.body.innerText, ...names].filter(Boolean).join(' | ');
}

/** Text that is still fading in would fail the contrast check. */
async function untilStill(page: Page) {
  await expect(page.getByRole('progressbar', { name: /^(Loading|Fetching)/ })).toHaveCount(0);
  await page.waitForFunction(() =>
    document
      .getAnimations()
      .every(({ playState, effect }) => playState !== 'running' || effect?.getTiming().iterations === Infinity),
  );
}

async function visit(page: Page, { state }: SampleBackend, stop: Stop) {
  const { origin } = new URL(page.url());
  await page.evaluate(() => {
    const navigation = (window as Shell).navigationRef!;
    navigation.reset({ index: 0, routes: navigation.getRootState()!.routes.slice(0, 1) });
  });
  const via = resolve(stop.via, state, origin);
  const params = resolve(stop.params, state, origin);
  if (via) {
    await open(page, via.route, via.params);
    for (const name of via.press)
      await button(page, name)
        .or(page.getByRole('tab', { name, exact: true }))
        .first()
        .click();
  } else if (stop.navigator === 'tabs' || stop.route === 'Home') {
    // An earlier visit may have left another tab open.
    const tab = { screen: stop.route === 'Home' ? 'Feed' : stop.route, params };
    await page.evaluate((target) => (window as Shell).navigationRef!.navigate('Home', target), tab);
  } else {
    await open(page, stop.route, params);
  }
  const text = stop.showsInBrowser ?? resolve(stop.shows, state, origin);
  if (text !== undefined) await expect.poll(() => page.evaluate(readScreen), stop.title).toContain(text);
  await untilStill(page);
  // A message that is fading out has no contrast.
  await expect(page.getByTestId('snackbar')).toBeHidden();
}

async function saveScreenshot(page: Page, path: string) {
  await page.waitForFunction(() => [...document.images].every((image) => image.complete || image.loading === 'lazy'));
  await page.evaluate(() => document.fonts.ready.then(() => {}));
  await page.screenshot({ path, animations: 'disabled' });
}

const walked = stops.filter(isWalked);
const phones: { name: string; viewport: typeof REGULAR; isIphone?: boolean }[] = [
  { name: 'at 390', viewport: REGULAR },
  folder ? { name: 'at 320', viewport: SMALL } : { name: 'on an iPhone', viewport: REGULAR, isIphone: true },
];

for (const { name: phone, viewport, isIphone } of phones) {
  for (const name of new Set(walked.map(groupOf))) {
    const group = walked.filter((stop) => groupOf(stop) === name);

    test(`walk ${name} ${phone}`, async ({ page, backend }) => {
      test.setTimeout(60_000 + group.length * 20_000);
      backend.reset(group[0]!.state);
      await page.setViewportSize(viewport);
      await page.emulateMedia({ reducedMotion: 'reduce' });
      if (isIphone) await page.addInitScript(() => localStorage.setItem('developer.os', 'ios'));
      await start(page, group[0]!);
      for (const stop of group) {
        await test.step(stop.title, async () => {
          await visit(page, backend, stop);
          if (folder)
            await saveScreenshot(page, join(folder, `${stop.title.replace(/\W+/g, '-')}-${viewport.width}.png`));
          const rules = isIphone ? ['color-contrast'] : undefined;
          if (viewport === REGULAR) expect.soft(await findings(page, stop.area, rules), stop.title).toEqual([]);
        });
      }
    });
  }
}
