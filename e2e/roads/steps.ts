// A road crosses several areas as people do: only by pressing and typing, in the sample community or an empty one.
import type { Page } from '@playwright/test';

import { button, expect as baseExpect, field, signIn, signOut, tab, test as baseTest } from '../app';
import { servePaymentHost } from '../helpers/checkout';
import { save } from '../helpers/forms';

export const expect = baseExpect.configure({ timeout: 45_000 });

export const test = baseTest.extend({
  context: async ({ context, baseURL }, use, testInfo) => {
    testInfo.setTimeout(360_000);
    // A missing button fails at its step, long before the whole road times out.
    context.setDefaultTimeout(60_000);
    await servePaymentHost({ context, baseURL });
    await use(context);
  },
});

export async function switchTo(page: Page, number: string) {
  await signOut(page);
  await signIn(page, number);
  await expect(tab(page, 'Profile')).toBeVisible();
}

/** Presses the back arrow of the screen in front, and waits for that screen to close. */
export async function goBack(page: Page) {
  const arrow = await button(page, 'Back').last().elementHandle();
  await arrow!.click();
  await arrow!.waitForElementState('hidden');
}

export async function startOffering(page: Page, tile: string) {
  await tab(page, 'Products').click();
  await button(page, 'Create').click();
  await button(page, tile).click();
}

/** Posts a locked message to the feed. */
export async function postLocked(page: Page, message: { teaser: string; price: string; secret: string }) {
  await button(page, 'Create').click();
  await button(page, 'Locked message').click();
  await field(page, 'Teaser text').fill(message.teaser);
  await field(page, 'Unlock price').fill(message.price);
  await field(page, 'Add locked content').fill(message.secret);
  await save(page);
  await expect(page.getByTestId('feed-row').filter({ hasText: message.teaser })).toBeVisible();
}

/** Searches one side of the store and opens the result. */
export async function openFromStore(page: Page, side: 'Offerings' | 'Purchases', name: string) {
  await tab(page, 'Store').click();
  await tab(page, side).click();
  await page.getByPlaceholder(`Search ${side.toLowerCase()}`).fill(name);
  await button(page, name).click();
}
