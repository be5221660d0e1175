import { MASTER_PACKAGE, PACKAGE_PAGE } from '../../sample-backend/network/membership';
import { packageByCode } from '../../sample-backend/offerings/packageRecords';
import { button, buttonWith, enter, exactText, expect, members, open, pullDown, tab, test } from '../app';
import { comeBack, payInBrowser } from '../helpers/checkout';

test('the forum filters by tag and opens a thread; the calculator keeps its last plan', async ({ page, backend }) => {
  const tags = () => backend.callsOf('fetchForumV2').map(({ body }) => (body as { tag?: string }).tag);
  await enter(page, members.reader);
  await button(page, 'Forum').click();
  await expect(page.getByText('more than one index fund')).toBeVisible();
  backend.next('fetchForumV2', { status: 500 });
  await button(page, 'Filter').last().click();
  await page.getByRole('radio', { name: 'Admin Posts' }).click();
  await button(page, 'Try again').click();
  await expect(page.getByText('Which line of a cash flow')).toBeVisible();
  await pullDown(page);
  await expect.poll(tags).toEqual([undefined, 'admin', 'admin', 'admin']);
  await button(page, 'Remove Admin Posts').click();
  await expect(page.getByText('more than one index fund')).toBeVisible();
  expect(tags()).toHaveLength(4);
  await page.getByText('more than one index fund').click();
  await expect(page.getByText('Stop the two dearer ones')).toBeVisible();
  await button(page, 'Back').last().click();
  await button(page, 'Back').click();

  await button(page, 'Calculator').click();
  await page.getByPlaceholder('Enter value').pressSequentially('5a00');
  await expect(page.getByPlaceholder('Enter value')).toHaveValue('500');
  await expect(exactText(page, '26')).toBeVisible();
  await expect(exactText(page, 'These figures belong to the entry value 50.')).toBeVisible();
});

test('an owner without the package gets the featured tool, but must buy it for Money', async ({
  page,
  backend,
  baseURL,
}) => {
  async function tabOpenedBy(name: string, path: string) {
    const opened = page.context().waitForEvent('page');
    await buttonWith(page, name).click();
    const partner = await opened;
    await partner.waitForURL(({ pathname }) => pathname === path);
    return partner;
  }
  backend.reset('club');
  await enter(page, members.creator);
  await tab(page, 'Money').click();
  await (await tabOpenedBy('Save', PACKAGE_PAGE)).close();
  await comeBack(page);
  await payInBrowser(page, () => buttonWith(page, 'Global shares').click());
  await expect(buttonWith(page, 'Global shares')).toBeDisabled();
  const partner = await tabOpenedBy('Digital gold', '/pages/address');
  expect(partner.url()).toBe(`${baseURL}/pages/address?partner=gold&scrt_tkn=tools-secret`);
  await partner.close();

  packageByCode(backend.state, MASTER_PACKAGE).buyers = {};
  await page.reload();
  await expect(buttonWith(page, 'Global shares')).toBeEnabled();
  await page.getByRole('tab', { name: 'Tools' }).click();
  await button(page, 'Davozuv').click();
  await expect(page.frameLocator('iframe').getByRole('status')).toHaveText(
    `${baseURL}/pages/address?qzttoken=tools-secret`,
  );
});

test('coaching signs the member in, after a failure too, but only on its own host', async ({
  page,
  backend,
  baseURL,
}) => {
  await page.route('https://coach.localhost/**', async (route) =>
    route.fulfill({ response: await route.fetch({ url: `${baseURL}/pages/address` }) }),
  );
  backend.reset('coaching');
  await enter(page, members.reader);
  backend.next('getDevaDaveUserSecret', { status: 500 });
  await page.getByRole('tab', { name: 'Coach' }).click();
  await expect(exactText(page, 'Failed to authenticate user').first()).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.frameLocator('iframe').getByRole('status')).toHaveText(
    'https://coach.localhost/auto-login/secret-member-reader',
  );

  const pushed = page.locator('iframe[src*=redirectPath]');
  await open(page, 'DevaDaveWebView', { domain: 'other.localhost', redirection_path: 'plans' });
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(pushed).toHaveCount(0);
  await open(page, 'DevaDaveWebView', { domain: 'coach.localhost', redirection_path: 'plans' });
  await expect(pushed).toHaveAttribute('src', /^https:\/\/coach\.localhost\/.*\?redirectPath=plans$/);
});
