import type { Page } from '@playwright/test';

import { button, enter, expect, field, members, open, test } from '../app';

/** Checks the button's width in three windows. The test starts again from the usual one. */
async function follows(page: Page, name: string | RegExp, width: (window: number) => number) {
  for (const window of [700, 320, 390]) {
    await page.setViewportSize({ width: window, height: 844 });
    await expect.poll(async () => (await button(page, name).last().boundingBox())?.width).toBe(width(window));
  }
}

test('the feed, chats, pages and pictures follow the size of the window', async ({ page }) => {
  await enter(page, members.reader);
  await follows(page, /^Banner 1 of/, (window) => window - 40);

  await open(page, 'GroupChat', { channelID: 'group-free', channelType: 'Groups' });
  await follows(page, 'Picture', (window) => Math.round(window * 0.7) - 8);
  await expect(field(page, 'Message')).toHaveAttribute('placeholder', 'Send a message');
  await page.setViewportSize({ width: 320, height: 844 });
  await expect(field(page, 'Message')).toHaveAttribute('placeholder', 'Message');

  await open(page, 'SingleLockedMessage', { refCode: 'portfolio-review' });
  await follows(page, 'View image 1', (window) => window - 30);

  await button(page, 'View image 1').click();
  await page.keyboard.press('ArrowRight');
  await expect(page.getByText('2 / 3')).toBeVisible();
  await page.setViewportSize({ width: 700, height: 844 });
  const picture = page.getByRole('dialog', { name: 'Pictures' }).locator('img').nth(1);
  await expect.poll(() => picture.boundingBox()).toMatchObject({ x: 0, width: 700 });
});

test('the focused field stays in view when the keyboard takes half of a small phone', async ({ page }) => {
  const small = { width: 320, height: 568 };
  async function type(placeholder: string) {
    const focused = page.getByPlaceholder(placeholder).last();
    await focused.fill('1');
    await page.setViewportSize({ ...small, height: 270 });
    await expect(focused).toBeFocused();
    await expect(focused).toBeInViewport({ ratio: 1 });
    await page.setViewportSize(small);
  }

  await page.setViewportSize(small);
  await page.goto('/');
  await page.getByPlaceholder('Enter number').fill(members.reader);
  await type('Enter OTP');
  await enter(page, members.reader);
  await open(page, 'Cohort', { refCode: 'retire-early' });
  await type('Type coupon code here');
  await button(page, 'Pay in Instalment').click();
  await expect(page.getByRole('dialog', { name: 'Payment details' })).toBeVisible();
  await type('Type coupon code here');
  await open(page, 'AutomationGroupSingleDetailedPage', { refCode: 'swing' });
  await button(page, 'Have a coupon code?').click();
  await type('Enter coupon');
});
