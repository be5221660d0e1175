import type { Page } from '@playwright/test';

import { enter, tab } from '../app';

export const refused = { status: 500, body: { message: 'Not now' } };

export const paidFeature = (page: Page) => page.getByRole('dialog', { name: 'Paid Feature' });

/** A card of the people grid in front. */
export const person = (page: Page, id: string) => page.getByTestId(`person:${id}`).filter({ visible: true });

export async function enterPeople(page: Page, number: string) {
  await enter(page, number);
  await tab(page, 'Network').click();
  await tab(page, 'People').click();
}
