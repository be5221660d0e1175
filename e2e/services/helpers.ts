import type { Page } from '@playwright/test';

import { buttonWith, expect, radio } from '../app';

export const sees = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true }).filter({ visible: true }).first()).toBeVisible();

/** Picks an option of the dropdown with this label. */
export async function pick(page: Page, label: string, option: string) {
  await buttonWith(page, new RegExp(`^${label}: `)).click();
  await radio(page, option).click();
}

export const refusal = (message: string) => ({ status: 400, body: { message } });
