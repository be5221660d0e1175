import type { Page } from '@playwright/test';

import { bodiesOf, button, dialogOf, enter, expect, members, radio, tab, test } from '../app';
import { comeBack, pay, serveSite } from '../helpers/checkout';
import { lastScreen } from '../helpers/forms';
import { wheel } from '../helpers/measure';
import { expectOpens } from '../helpers/offerings';
import { REFUSED } from '../helpers/posts';

const OPTIONS = 'Options from the ground up';

async function scrollTo(page: Page, name: string) {
  await expect.poll(() => wheel(page, 300).then(() => button(page, name).count()), { intervals: [100] }).toBe(1);
  return button(page, name);
}

test('the store searches each side, and a failed kind leaves the others', async ({ page, backend }) => {
  backend.state.packages[0]!.description = { rich_text: '<script>ran = 1</script><img src=x onerror="ran = 1">Safe' };
  await enter(page, members.reader);
  await tab(page, 'Store').click();
  await expect(page.getByText('Safe', { exact: true })).toBeVisible();
  expect(await page.evaluate('window.ran')).toBeUndefined();
  await page.getByPlaceholder('Search offerings').fill('options');
  await expect(button(page, OPTIONS)).toBeVisible();
  expect(bodiesOf(backend, 'searchAllOfferings')).toMatchObject([
    { offering_search_input: { ships: { limit: 3 }, free_products: { limit: 0 } } },
  ]);

  backend.next('coursesPurchases', REFUSED);
  await tab(page, 'Purchases').click();
  await expect(button(page, OPTIONS)).toBeVisible();
  await page.getByPlaceholder('Search purchases').fill('  ');
  await expect(page.getByText('Subscription Expiring Soon')).toBeVisible();
  await (await scrollTo(page, 'Try again')).click();
  await tab(page, 'In Progress').click();
  expect(await lastScreen(page)).toEqual({ name: 'CoursePurchases', params: { selectedTab: 3 } });
  expect(bodiesOf(backend, 'searchAllPurchases')).toMatchObject([
    { offering_search_input: { ships: { limit: 0 }, external_offerings: { limit: 0 }, free_products: { limit: 3 } } },
  ]);
});

test('without the master package a bought course opens, and another shows the disclaimer', async ({
  page,
  backend,
}) => {
  backend.reset('masterSubscription');
  backend.state.courses.length = 2;
  backend.state.cohorts.length = 0;
  backend.state.packages.length = 0;
  backend.state.tabs = [
    { value: 'purchases', label: 'Mine' },
    { value: 'premium', label: 'Academy', show_purchases_offerings: true },
  ];
  await enter(page, members.reader);
  await expectOpens(page, OPTIONS, 'CoursePreview', { refCode: 'options' });

  await tab(page, 'Academy').click();
  await (await scrollTo(page, backend.state.courses[1]!.title)).click();
  await expect(dialogOf(page)).toContainText('no investment advice');
  await button(dialogOf(page), 'Close').click();
  // The course is listed twice: first as bought, then as offered.
  await wheel(page, -2000);
  await button(page, OPTIONS).first().click();
  await expect.poll(() => lastScreen(page)).toMatchObject({ name: 'CoursePreview' });
});

test('a package that is paid after a first return shows among the purchases and unlocks the courses', async ({
  page,
  context,
  baseURL,
  backend,
}) => {
  await serveSite({ context, baseURL });
  backend.reset('masterSubscription');
  await enter(page, members.reader);
  await tab(page, 'Store').click();
  const opened = context.waitForEvent('page');
  await button(page, 'Everything for a year').click();
  const buyPage = await opened;
  await buyPage.getByRole('link', { name: '₹11,999 yearly' }).click();
  const refetched = page.waitForResponse(/creator-offerings/);
  await comeBack(page);
  await refetched;
  await pay(page, buyPage);
  await page.waitForFunction(() =>
    Object.values(localStorage).some((value) => value.includes('"user_purchased_master_package":true')),
  );
  await expect(button(page, 'Everything for a year')).toContainText('Access unlocked');

  await (await scrollTo(page, OPTIONS)).click();
  await expect.poll(() => lastScreen(page)).toMatchObject({ name: 'CoursePreview' });
  await button(page, 'Back').first().click();
  await tab(page, 'Purchases').click();
  await expect(button(page, 'Everything for a year')).toContainText('Access unlocked');
});

test("the creator's products open their pages, with prices and a search for each section", async ({
  page,
  backend,
}) => {
  const chat = [...backend.state.chat.chats.values()].find(({ data }) => data.type === 'BroadcastChannelPaid')!.data;
  backend.state.chatRecords[chat.id] = {
    c_plan_array: [{ planID: 'p', channelPrice: 150000, channelPeriod: 'yearly' }],
  };
  await enter(page, members.creator);
  await tab(page, 'Products').click();
  await button(page, 'Create').click();
  expect(await lastScreen(page)).toMatchObject({ name: 'AddNewMessageScreen' });
  await button(page, 'Back').first().click();
  await (await scrollTo(page, 'Fund picker')).click();
  expect(JSON.stringify(await lastScreen(page))).toMatch(/PackageDetails.*funds.*package2/);
  await button(page, 'Back').first().click();

  await radio(page, 'Groups and Channels').click();
  await expect(page.getByText('Base Plan at ₹1,50,000')).toBeVisible();
  await expectOpens(page, chat.name!, 'ChannelChat', { channelID: chat.id, channelType: 'BroadcastChannelPaid' });
  await page.getByPlaceholder('Search Groups and Channels').fill('zzz');
  await expect(page.getByText('No results found')).toBeVisible();

  await radio(page, '1 on 1').click();
  await expect(page.getByPlaceholder('Search 1 on 1')).toHaveValue('');
  await expectOpens(page, 'A second look at your portfolio', 'SingleDetailedService', { id: '1v1-review' });
  await radio(page, 'Feeds').click();
  await expectOpens(page, 'Markets', 'AddFeed', { item: { id: 'space-markets' } });
  await radio(page, 'Events & Webinars').click();
  await tab(page, 'Past events').click();
  await expectOpens(page, 'Budget night watch party', 'SingleEvent', { itemId: 'event-budget-night' });
  expect(bodiesOf(backend, 'eventsPlusWebinarProducts')).toEqual([
    { limit: 15, offset: 0, status: '' },
    { limit: 15, offset: 0, status: 'past' },
  ]);
});

test('a creator with nothing for sale sees two chips and no search', async ({ page, backend }) => {
  backend.reset('nothingForSale');
  await enter(page, members.creator);
  const release = backend.hold('fetchPackages');
  await tab(page, 'Products').click();
  const firstPages = () => backend.calls.filter(({ name }) => /Products(Fetch)?$|^fetchPackages$/.test(name));
  await expect.poll(() => firstPages().length).toBe(10);
  release();
  await expect(page.getByText('No Packages')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveText(['Packages', 'Events & Webinars']);
  await expect(page.getByPlaceholder(/^Search/)).toBeHidden();
});
