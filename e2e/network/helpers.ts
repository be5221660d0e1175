import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { enter, screensOf } from '../app';

export const refused = { status: 500, body: { message: 'Not now' } };

export const tab = (page: Page, name: string) => page.getByRole('tab', { name });
export const paidFeature = (page: Page) => page.getByRole('dialog', { name: 'Paid Feature' });
export const topScreen = async (page: Page) => (await screensOf(page)).at(-1);
export const bodiesOf = (backend: SampleBackend, name: string) => backend.callsOf(name).map(({ body }) => body);

/** A card of the people grid in front. */
export const person = (page: Page, id: string) => page.getByTestId(`person:${id}`).filter({ visible: true });

export async function enterPeople(page: Page, number: string) {
  await enter(page, number);
  await tab(page, 'Network').click();
  await tab(page, 'People').click();
}
