import type { Page } from '@playwright/test';

import { enter, expect, members, open, test } from '../app';

const webPage = (page: Page) => page.frameLocator('iframe[title="Web page"]');

async function begin(page: Page) {
  await enter(page, members.reader);
}

for (const secret of ['tools-secret', '']) {
  test(`a partner's page gets the ${secret ? 'secret' : 'token'} under its key, and closes itself`, async ({
    page,
    backend,
    baseURL,
  }) => {
    const external_url = `${baseURL}/pages/address?lang=en`;
    const shop = { value: 'external', label: 'Shop', external_url, type: 'partner', user_auth_param: 'member' };
    backend.state.tabs = [shop, { value: 'profile', label: 'Profile' }];
    backend.state.metadata = { tools_secret_key: secret };
    await begin(page);
    await page.getByRole('tab', { name: 'Shop' }).click();

    const identity = secret || backend.callsOf('fetchUserSettings')[0]!.headers.authorization;
    await expect(webPage(page).getByRole('status')).toHaveText(`${external_url}&member=${identity}`);

    await webPage(page).getByRole('link', { name: 'Next page' }).click();
    await expect(webPage(page).getByRole('status')).toHaveText(`${baseURL}/pages/next`);

    await webPage(page).getByRole('link', { name: 'Back to the first' }).click();
    await webPage(page).getByRole('button', { name: 'Close' }).click();
    await expect(page.getByRole('tab', { name: 'Shop' })).toBeVisible();
  });
}

test('other pages get no credentials, and only web URLs open', async ({ page, baseURL }) => {
  await begin(page);
  await open(page, 'CustomWebView', { uri: `${baseURL}/pages/address`, auth: true, secret: 'tools-secret' });
  await expect(webPage(page).getByRole('status')).toHaveText(`${baseURL}/pages/address`);

  await open(page, 'CustomWebView', { uri: "javascript:document.write('Run')" });
  await expect(page.getByText('There is nothing here.')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a page that refuses to be framed opens in a new tab', async ({ page, baseURL }) => {
  await begin(page);
  await open(page, 'CustomWebView', { uri: `${baseURL}/pages/unframed` });
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Open in a new tab' }).click();
  await expect((await opened).getByRole('heading', { name: 'By itself' })).toBeVisible();
});

test('a document shows under its name and can be downloaded', async ({ page, baseURL }) => {
  await begin(page);
  const uri = `${baseURL}/media/document.pdf`;
  await open(page, 'PDFPreview', { uri, canDownload: true, title: 'Reading a balance sheet, the basics' });
  await expect(page.getByText('Reading a balance sheet, the b...', { exact: true })).toBeVisible();
  await expect(page.getByTitle('Document')).toHaveAttribute('src', uri);
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Download' }).click();
  await expect(await opened).toHaveURL(uri);
});
