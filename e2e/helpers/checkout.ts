import type { BrowserContext, FrameLocator, Page } from '@playwright/test';

import { buttonWith } from '../app';

type Served = { context: BrowserContext; baseURL?: string };

/** For `test.beforeEach`: the sample backend serves the payment host's pages. */
export const servePaymentHost = ({ context, baseURL }: Served) =>
  context.route('https://pay.example/**', async (route) => {
    const url = route.request().url().replace('https://pay.example', `${baseURL}/checkout`);
    await route.fulfill({ response: await route.fetch({ url }) });
  });

/** The same for the community's website. Addresses that don't name the visitor are signed in as `members.silent`. */
export const serveSite = ({ context, baseURL }: Served) =>
  context.route('https://community.example/**', async (route) => {
    const url = new URL(route.request().url().replace('https://community.example', `${baseURL}/site`));
    if (!url.search) url.search = 'authToken=member-silent.site';
    await route.fulfill({ response: await route.fetch({ url: url.href }) });
  });

/** Returns the app to the foreground. */
export const comeBack = (page: Page) => page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));

/** Presses a button and returns the checkout page that it opens. */
export async function checkOut(page: Page, name: string | RegExp) {
  const opened = page.context().waitForEvent('page');
  await buttonWith(page, name).click({ position: { x: 8, y: 8 } });
  const checkout = await opened;
  await checkout.waitForURL('https://pay.example/**');
  return checkout;
}

/** Completes the sale and returns to the app. */
export async function pay(page: Page, checkout: Page) {
  await buttonWith(checkout, 'Pay').click();
  await checkout.getByText('Thank you').waitFor();
  await checkout.close();
  await comeBack(page);
}

/** Buys what the page sells, or its first plan. */
export async function payOn(shop: Page | FrameLocator) {
  const pay = shop.getByRole('button', { name: /^Pay/ });
  const plan = shop.getByRole('link').first();
  await pay.or(plan).waitFor();
  if (await plan.isVisible()) await plan.click();
  await pay.click();
  await shop.getByText('Thank you').waitFor();
}

/** Buys on the page that `press` opens, and returns to the app. */
export async function payInBrowser(page: Page, press: (page: Page) => Promise<void>) {
  const opened = page.context().waitForEvent('page');
  await press(page);
  const shop = await opened;
  await payOn(shop);
  await shop.close();
  await comeBack(page);
}

/** The next request to a path with this ending gets no response. */
export const loseConnection = (page: Page, ending: string) =>
  page.route(`**/${ending}`, (route) => route.abort(), { times: 1 });

/** In the open coupon dialog. */
export async function applyCoupon(page: Page, code: string) {
  await page.getByPlaceholder('Enter coupon').fill(code);
  await buttonWith(page, 'APPLY').click();
}
