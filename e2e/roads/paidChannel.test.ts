import type { Page } from '@playwright/test';

import { button, buttonWith, chatRow, enter, field, members, radio, tab, visibleText } from '../app';
import { applyCoupon, checkOut, pay } from '../helpers/checkout';
import { bubble, write } from '../helpers/conversation';
import { save } from '../helpers/forms';
import { expect, goBack, openFromStore, startOffering, switchTo, test } from './steps';

const CHANNEL = 'Closing bell';
const MESSAGE = 'The market closed flat, and so should your evening.';

async function createChannel(page: Page) {
  await startOffering(page, 'Channel');
  await field(page, 'Channel name').fill(CHANNEL);
  await page.getByRole('switch', { name: 'Launch paid Channel' }).click();
  await field(page, 'Access price').fill('600');
  await save(page);
  await radio(page, 'Public Channel').click();
  await save(page);
  // Adds no first subscribers.
  await expect(radio(page, 'Public Channel')).toBeHidden();
  await save(page);
  await page.getByRole('switch', { name: 'Add this offering to package/s' }).click();
  await buttonWith(page, 'Confirm Settings').click();
  await button(page, 'OK').click();
  await expect(button(page, 'Channel')).toBeVisible();
  await goBack(page);
}

test('a paid channel is created, bought with its coupon and read; its dashboard lists the buyer', async ({ page }) => {
  await enter(page, members.creator);
  await createChannel(page);
  await radio(page, 'Groups and Channels').click();
  await button(page, CHANNEL).click();
  await write(page, MESSAGE);
  await expect(bubble(page, MESSAGE)).toBeVisible();
  await button(page, 'Channel details').click();
  await button(page, 'OFFER DASHBOARD').click();
  await button(page, 'Add Offer').click();
  await field(page, 'Coupon code').fill('BELL25');
  await field(page, 'Discount value').fill('25');
  await save(page);
  await expect(page.getByTestId('offer')).toContainText('BELL25');
  for (let screens = 3; screens > 0; screens--) await goBack(page);

  await switchTo(page, members.reader);
  await openFromStore(page, 'Offerings', CHANNEL);
  await button(page, 'Have a coupon code?').click();
  await applyCoupon(page, 'BELL25');
  await expect(page.getByText('BELL25 - 25% OFF!')).toBeVisible();
  await expect(bubble(page, MESSAGE)).toBeHidden();
  const checkout = await checkOut(page, '₹450 for 1 month');
  await expect(buttonWith(checkout, 'Pay ₹450')).toBeVisible();
  await pay(page, checkout);
  await expect(bubble(page, MESSAGE)).toBeVisible();
  await goBack(page);

  await switchTo(page, members.creator);
  await tab(page, 'Chats').click();
  await chatRow(page, CHANNEL).click();
  await button(page, 'Channel details').click();
  await button(page, 'MEMBER DASHBOARD').click();
  await expect(visibleText(page, members.reader)).toBeVisible();
  for (const count of ['active subscriptions1', 'expiring in next 7 days0', 'Total expired subscriptions0'])
    await expect(page.locator('body')).toContainText(count);
});
