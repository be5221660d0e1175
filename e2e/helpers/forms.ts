import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { button, expect, screensOf } from '../app';

/** Presses the header's check button. */
export const save = (page: Page) => button(page, 'Save').click();

export async function saveAndSee(page: Page, message: string) {
  await save(page);
  await expect(page.getByText(message)).toBeVisible();
}

export const lastBody = (backend: SampleBackend, endpoint: string) =>
  backend.callsOf(endpoint).at(-1)?.body as Record<string, unknown>;

export const lastScreen = async (page: Page) => (await screensOf(page)).at(-1);
