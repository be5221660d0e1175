import type { Page } from '@playwright/test';

import { packageByCode, shipIdsOf } from '../../sample-backend/offerings/packageRecords';
import { bodiesOf, button, checkbox, enter, expect, members, namesOf, open, test } from '../app';
import { lastBody, save } from '../helpers/forms';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const refused = (message: string) => ({ status: 400, body: { message } });

async function editChannel(page: Page) {
  await open(page, 'EditPaidChannel', { channelID: 'channel-bought' });
  await save(page);
  await expect(page.getByText('Channel Edited Successfully')).toBeVisible();
}

test('package details: a failed load, unsafe HTML, plans and links', async ({ page, backend }) => {
  const year = packageByCode(backend.state, 'year');
  year.description.rich_text =
    '<p>Before <script>window.ran = 1</script><a href="javascript:window.ran = 1">this link</a> and after</p>';
  year.payment_options[1]!.plans![1]!.price = 150000;
  await enter(page, members.creator);
  backend.next('fetchShipsByRefCode', refused('Not now'));
  await open(page, 'PackageDetails', { refCode: 'year' });
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByText('sold out')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(page.getByText('Before this link and after')).toBeVisible();
  await page.getByText('this link', { exact: true }).click();
  expect(await page.evaluate('window.ran')).toBeUndefined();

  await button(page, 'Payment Link - 1').click();
  await expect(page.getByText('monthly plan (30 days)')).toBeVisible();
  await button(page, 'Payment Link - 2').click();
  await expect(page.getByText('$1,50,000')).toBeVisible();
  await expect(page.getByText('monthly plan (30 days)')).toBeHidden();
  await button(page, 'Copy detail page link').click({ delay: 700 });
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe(
    'https://community.example/pick-package/year-abroad',
  );
});

test("without the community's domain only the payment link is offered", async ({ page, backend }) => {
  const edit = (reply: { data: { domain?: string } }) => delete reply.data.domain;
  backend.next('getCommunityDetails', { edit }, { edit }, { edit });
  await enter(page, members.creator);
  await open(page, 'PackageDetails', { refCode: 'launch' });
  await expect(page.getByText('This package is sold out')).toBeVisible();
  await button(page, 'Payment Link - 1').click();
  await button(page, 'Copy direct payment link').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  await expect(page.getByText('Detail page link')).toBeHidden();
});

test('an edited channel changes packages despite failures, and both screens close', async ({ page, backend }) => {
  packageByCode(backend.state, 'dividends').offeringIds.push('channel-bought');
  await enter(page, members.creator);
  backend.next('fetchPackages', refused('No list'));
  await editChannel(page);
  await expect(page.getByText('No list')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByRole('checkbox')).toHaveCount(16);
  await page.keyboard.press('Escape');
  await checkbox(page, 'First steps').click();
  await checkbox(page, 'Tax season').click();
  await button(page, 'Show more').click();
  await expect(checkbox(page, 'Dividend diary')).toBeChecked();
  expect(lastBody(backend, 'fetchPackages')).toMatchObject({ limit: 15, offset: 15 });

  backend.next('addToPackages', refused('Not now'));
  await button(page, 'Add to packages').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Successfully added packages')).toBeVisible();
  await button(page.getByTestId('modal-surface'), 'OK').click();
  const sent = {
    offering_id: 'channel-bought',
    offering_type: 'ZoveChannelChat',
    community_id: backend.state.community.id,
    ship_ids_to_add: ['ship-year', 'ship-dividends', 'ship-tax'],
    ship_ids_to_remove: ['ship-starter'],
    is_all_packages_added: false,
    is_part_of_package: true,
  };
  expect(bodiesOf(backend, 'addToPackages')).toEqual([sent, sent]);
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  expect(shipIdsOf(backend.state, 'channel-bought')).toEqual(['ship-year', 'ship-tax', 'ship-dividends']);
});

test('"All Packages" needs the whole list; the switch removes all; "Leave" closes the editor', async ({
  page,
  backend,
}) => {
  async function sendRefused(name: string) {
    const count = backend.callsOf('addToPackages').length;
    backend.next('addToPackages', refused(`Refusal ${count}`));
    await button(page, name).click();
    await expect(page.getByText(`Refusal ${count}`)).toBeVisible();
    return lastBody(backend, 'addToPackages');
  }
  await enter(page, members.creator);
  await editChannel(page);
  for (const { name } of backend.state.packages.slice(2, 15)) await checkbox(page, name).click();
  await expect(checkbox(page, 'All Packages')).not.toBeChecked();
  expect(await sendRefused('Add to packages')).toMatchObject({ is_all_packages_added: false });

  await checkbox(page, 'All Packages').click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(41);
  expect(await sendRefused('Add to packages')).toMatchObject({ is_all_packages_added: true });

  await page.getByRole('switch').click();
  expect(await sendRefused('Confirm Settings')).toMatchObject({
    ship_ids_to_add: [],
    ship_ids_to_remove: ['ship-year', 'ship-starter'],
    is_all_packages_added: false,
    is_part_of_package: false,
  });
  await button(page, 'Leave').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('a new offering without a package is told what is missing, and is sold on its own', async ({ page, backend }) => {
  const missing = page.getByText('Select a package, or turn the switch off to sell this offering on its own.');
  await enter(page, members.creator);
  await open(page, 'AddToPackage', { offeringId: 'channel-new', offeringType: 'ZoveGroupChat' });
  await expect(missing).toBeVisible();
  await expect(button(page, 'Add to packages')).toBeDisabled();
  await checkbox(page, 'First steps').click();
  await expect(missing).toBeHidden();
  await checkbox(page, 'First steps').click();

  await page.getByRole('switch').click();
  await expect(missing).toBeHidden();
  await button(page, 'Confirm Settings').click();
  await expect(page.getByText('This offering is available individually')).toBeVisible();
  expect(lastBody(backend, 'addToPackages')).toMatchObject({ ship_ids_to_add: [], is_part_of_package: false });
});

test('an offering leaves a package that an unanswered request has put it into', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AddToPackage', { offeringId: 'channel-new', offeringType: 'ZoveChannelChat' });
  await checkbox(page, 'First steps').click();
  backend.next('addToPackages', { isDone: true, status: 504, body: { message: 'No answer' } });
  await button(page, 'Add to packages').click();
  await expect(page.getByText('No answer')).toBeVisible();
  expect(shipIdsOf(backend.state, 'channel-new')).toHaveLength(1);

  await checkbox(page, 'First steps').click();
  await button(page, 'Add to packages').click();
  await expect(page.getByText('Successfully removed packages')).toBeVisible();
  expect(shipIdsOf(backend.state, 'channel-new')).toEqual([]);
});
