import type { Locator, Page } from '@playwright/test';

/** Presses something that opens a page of this host in the browser. Returns that page's URL. */
export async function urlOpenedBy(page: Page, target: Locator, host: string) {
  await page.context().route(`*://${host}/**`, (route) => route.fulfill({ body: 'Outside' }));
  const opened = page.context().waitForEvent('page');
  await target.click();
  const tab = await opened;
  await tab.waitForURL(({ hostname }) => hostname === host);
  await tab.close();
  return tab.url();
}
