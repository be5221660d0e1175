import { expect, type FileChooser, type Locator, type Page, test as base } from '@playwright/test';

import { CODE } from '../sample-backend/account/signIn';
import { SampleBackend } from '../sample-backend/server';

type Served = { backend: SampleBackend; address: string };

/** Without a GPU, infinite animations keep a CPU core busy. */
function holdEndlessAnimations() {
  addEventListener('animationstart', ({ target }) => {
    for (const animation of (target as Element).getAnimations()) {
      if (animation.effect?.getTiming().iterations === Infinity) animation.pause();
    }
  });
}

/** It floats above every screen, where it would intercept clicks. */
function hideDeveloperButton() {
  const sheet = new CSSStyleSheet();
  sheet.insertRule('[aria-label=Developer] { display: none !important }');
  document.adoptedStyleSheets.push(sheet);
}

/** Each worker serves the app from its own backend, which is reset before each test. */
export const test = base.extend<{ backend: SampleBackend; showsDeveloperButton: boolean }, { served: Served }>({
  showsDeveloperButton: [false, { option: true }],
  served: [
    async ({}, use) => {
      const backend = new SampleBackend(process.env.APP_FOLDER || 'dist/web');
      const address = await backend.start();
      await use({ backend, address });
      backend.stop();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ served }, use) => use(served.address),
  context: async ({ context, showsDeveloperButton }, use) => {
    await context.addInitScript(holdEndlessAnimations);
    if (!showsDeveloperButton) await context.addInitScript(hideDeveloperButton);
    await use(context);
    // A test may end while a routed request is being answered.
    await context.unrouteAll({ behavior: 'ignoreErrors' });
    // A page can close itself meanwhile, as a tab does that was opened for a checkout and isn't needed.
    await Promise.allSettled(context.pages().map((page) => page.unrouteAll({ behavior: 'ignoreErrors' })));
  },
  backend: [
    async ({ served: { backend } }, use) => {
      backend.reset();
      await use(backend);
      expect(backend.unknown, 'requests that the sample backend has no answer for').toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
export { members } from './members';

/** Opens a screen by its route, as a link within the app would. */
export const open = (page: Page, route: string, params?: object) =>
  page.evaluate(([name, values]) => (window as never as Shell).navigate(name, values), [route, params] as const);

type Shell = {
  navigate: (route: string, params?: object) => void;
  navigationRef: { getRootState(): { routes: { name: string; params?: object }[] } | undefined };
};

/** The navigation stack, bottom first. */
export const screensOf = (page: Page) =>
  page.evaluate(() => {
    const { routes = [] } = (window as never as Shell).navigationRef.getRootState() ?? {};
    return routes.map(({ name, params }) => ({ name, params }));
  });

export const namesOf = async (page: Page) => (await screensOf(page)).map(({ name }) => name);

export async function signOut(page: Page) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await page.getByRole('button', { name: 'SIGN OUT', exact: true }).click();
}

export async function signIn(page: Page, number: string) {
  await page.getByPlaceholder('Enter number').fill(number);
  await page.getByPlaceholder('Enter OTP').fill(CODE);
}

export type Files = Parameters<FileChooser['setFiles']>[0];

/** Presses a button that opens a picker, and picks a file. */
export async function pickFile(page: Page, name: string, file: Files = 'sample-backend/media/picture.jpg') {
  const chooser = page.waitForEvent('filechooser');
  await button(page, name).click();
  await (await chooser).setFiles(file);
}

/** Like `pickFile`, then confirms the crop. */
export async function pickPicture(page: Page, name: string) {
  await pickFile(page, name);
  await page.getByRole('button', { name: 'Use picture' }).click();
}

const seesHome = (page: Page) => expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();

/** Signs in and waits for the home. */
export async function enter(page: Page, number: string) {
  await page.goto('/');
  await signIn(page, number);
  await seesHome(page);
}

/** Ends the app and opens it again. */
export async function restart(page: Page) {
  await page.reload();
  await seesHome(page);
}

export async function pullDown(page: Page) {
  // It would take the touch while it closes.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const client = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });
  await touch('touchStart', 200);
  for (let y = 220; y <= 400; y += 20) await touch('touchMove', y);
  await touch('touchEnd');
}

export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });

/** The open dialog, ignoring a sheet that may still be closing behind it. */
export const dialogOf = (page: Page) => page.getByRole('dialog').and(page.locator(':not([data-testid=sheet])'));

/** Finds a button by part of its name. */
export const buttonWith = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
export const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
export const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
export const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** Ignores the hidden screens lower in the stack. */
export const visibleText = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
export const exactText = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

export const bodiesOf = (backend: SampleBackend, name: string) => backend.callsOf(name).map(({ body }) => body);

const rowsOfChats = (page: Page) => page.getByTestId(/^chat:/).filter({ visible: true });

/** A row of the open list of chats, by the start of its title. */
export const chatRow = (page: Page, title: string) =>
  rowsOfChats(page).and(page.getByTestId(new RegExp(`^chat:${title}`)));

/** The chat titles from top to bottom. Rows are recycled, so DOM order differs. */
export const chatRows = (page: Page) =>
  rowsOfChats(page).evaluateAll((rows) =>
    rows
      .map((row) => ({ title: row.getAttribute('data-testid')!.slice(5), top: row.getBoundingClientRect().top }))
      .filter(({ top }) => top > -100_000)
      .sort((a, b) => a.top - b.top)
      .map(({ title }) => title),
  );
