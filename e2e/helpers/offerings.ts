import type { Page } from '@playwright/test';

import { button, dialogOf, expect, screensOf } from '../app';

/** Presses an owner's button and confirms. */
export async function confirm(page: Page, name: string, confirmName = name) {
  await button(page, name).click();
  await button(dialogOf(page), confirmName).click();
  await expect(dialogOf(page)).toBeHidden();
}

/** Presses a button, checks the screen that it opens, and goes back. */
export async function expectOpens(page: Page, name: string, route: string, params: object) {
  await button(page, name).click();
  await expect.poll(async () => (await screensOf(page)).at(-1)).toMatchObject({ name: route, params });
  await expect(button(page, name)).toBeHidden();
  await page.evaluate('navigationRef.goBack()');
}
