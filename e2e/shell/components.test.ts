import type { Page } from '@playwright/test';

import { expect, test } from '../app';

test.use({ showsDeveloperButton: true });

async function openSamples(page: Page, group: string) {
  await page.goto('/');
  await page.getByRole('button', { name: 'Developer' }).click();
  await page.getByRole('button', { name: 'Components' }).click();
  await page.getByRole('button', { name: group }).click();
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().click();
const seconds = (page: Page) => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

test("texts use the community's wording, by exact match and immediately", async ({ page }) => {
  await openSamples(page, 'Texts');
  const words = page.getByText(/^(Leave ?|Exit|Cancel)$/);
  await press(page, 'Reword');
  await expect(words).toHaveText(['Exit', 'Leave ', 'Cancel']);
  await expect(page.getByPlaceholder('Your address')).toBeVisible();
  await press(page, 'Empty the wording');
  await expect(words).toHaveText(['Leave', 'Leave ', 'Cancel']);
});

test('the backdrop and the back button each call the close handler once', async ({ page }) => {
  await openSamples(page, 'Dialogs');
  const heard: string[] = [];
  for (const [dialog, inside] of [
    ['Question', 'Discard'],
    ['Deletion', 'Delete'],
    ['Membership', 'Join'],
    ['Message', 'DONE'],
    ['Open the sheet', 'Ask first'],
  ] as const) {
    // A trial waits until the button has stopped moving.
    const settled = () => page.getByRole('button', { name: inside, exact: true }).click({ trial: true });
    await press(page, dialog);
    await expect(page.getByText('Heard:')).toBeVisible();
    await settled();
    await page.keyboard.press('Escape');
    heard.push('closed');
    await expect(page.getByText('Heard:')).toHaveText(`Heard: ${heard.join(', ')}`);

    await press(page, dialog);
    await settled();
    await page.mouse.click(195, 20);
    heard.push('closed');
    await expect(page.getByText('Heard:')).toHaveText(`Heard: ${heard.join(', ')}`);
  }
});

test('the back button closes a sheet, and its page right after', async ({ page }) => {
  await openSamples(page, 'Dialogs');
  await press(page, 'Open the sheet');
  await expect(page.getByText('A sheet')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Open the sheet' })).toBeHidden();
});

test('a confirmation opened from a sheet stays until it is answered', async ({ page }) => {
  await openSamples(page, 'Dialogs');
  await press(page, 'Open the sheet');
  await press(page, 'Ask first');
  await expect(page.getByText('A sheet')).toHaveCount(0);
  await press(page, 'Discard');
  await expect(page.getByText('Heard:')).toHaveText('Heard: right');
});

test('a long title leaves room for every action', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await openSamples(page, 'Headers');
  for (const action of ['Filter', 'Add']) {
    await press(page, action);
    await expect(page.getByText(`Pressed: ${action}`)).toBeVisible();
  }
  await press(page, 'More');
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect(page.getByText('Pressed: Delete')).toBeVisible();
  await expect(page.getByRole('menuitem')).toHaveCount(0);
});

test('a missing video plays once it becomes available', async ({ page, backend }) => {
  await openSamples(page, 'Videos');
  await page.getByRole('button', { name: 'Play', exact: true }).last().click();
  await expect(page.getByText('Video unavailable')).toBeVisible();
  backend.hasLateMedia = true;
  await press(page, 'Try again');
  await expect.poll(() => seconds(page)).toBeGreaterThan(0.3);
  await expect(page.getByText('Video unavailable')).toHaveCount(0);
});

test('the full-screen player shares its position with the inline one', async ({ page }) => {
  await openSamples(page, 'Videos');
  await press(page, 'Play');
  await press(page, 'Forward 10 seconds');
  await expect.poll(() => seconds(page)).toBeGreaterThan(10);
  await press(page, 'Full screen');
  const fullScreen = page.locator('video').last();
  await expect.poll(() => fullScreen.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(10);

  await page.getByRole('button', { name: 'Playback speed' }).click();
  await page.getByRole('radio', { name: '2 x' }).click();
  await expect.poll(() => fullScreen.evaluate((video: HTMLVideoElement) => video.playbackRate)).toBe(2);
  await page.getByRole('button', { name: 'Forward 10 seconds' }).last().click();
  await page.getByRole('button', { name: 'Leave full screen' }).click();
  await expect(page.locator('video')).toHaveCount(1);
  await expect(page.getByText(/^Kept: [2-9]\d s/)).toBeVisible();

  await press(page, 'Show controls');
  await press(page, 'Play');
  await expect.poll(() => seconds(page)).toBeGreaterThan(20);
});

test('plays streams in a browser without native support for them', async ({ page }) => {
  await page.addInitScript(() => {
    HTMLMediaElement.prototype.canPlayType = () => '';
  });
  await openSamples(page, 'Videos');
  await page.getByRole('button', { name: 'Play', exact: true }).nth(1).click();
  await expect.poll(() => seconds(page)).toBeGreaterThan(0.3);
});

test('a wide window shows the app at phone width', async ({ page }) => {
  await page.setViewportSize({ width: 1400, height: 800 });
  await page.goto('/');
  const app = page.frameLocator('iframe');
  await app.getByRole('button', { name: 'Developer' }).click();
  await app.getByRole('button', { name: 'Components' }).click();
  await app.getByRole('button', { name: 'Videos' }).click();
  await app.getByRole('button', { name: 'Play', exact: true }).first().click();
  await app.getByRole('button', { name: 'Full screen' }).click();
  const box = await app.locator('video').last().boundingBox();
  expect(box).toMatchObject({ x: 485, width: 430, height: 800 });
});

test('a confirmation resolves to true only for its confirm button', async ({ page }) => {
  await openSamples(page, 'Dialogs');
  await press(page, 'useConfirm');
  await press(page, 'Cancel');
  await press(page, 'useConfirm');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await press(page, 'useConfirm');
  await press(page, 'Leave');
  await expect(page.getByText('Heard:')).toHaveText('Heard: false, false, true');
});

test('a long dropdown can be searched and reopens at its choice; date fields keep to the earliest value', async ({
  page,
}) => {
  await openSamples(page, 'Search and pickers');
  await press(page, 'Country');
  const dialog = page.getByRole('dialog');
  await dialog.getByPlaceholder('Search').fill('nowhere');
  await expect(dialog.getByText('Nothing found')).toBeVisible();
  await press(page, 'Close');
  await press(page, 'Country');
  await dialog.getByPlaceholder('Search').fill(' PORTU');
  await dialog.getByRole('radio', { name: 'Portugal' }).click();
  await press(page, 'Country: Portugal');
  await expect(dialog.getByRole('radio', { checked: true })).toBeInViewport();
  await press(page, 'Close');

  await page.getByLabel('Start date').fill('2090-05-04');
  await page.getByLabel('Start date').fill('0020-05-04');
  await page.getByLabel('Start time').fill('18:30');
  await page.getByLabel('End', { exact: true }).fill('2090-05-04T09:00');
  await expect(page.getByText('4 May 2090, 6:30 PM')).toBeVisible();
});
