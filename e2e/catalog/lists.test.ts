import type { Page } from '@playwright/test';

import { bodiesOf, button, enter, expect, members, namesOf, open, pullDown, signIn, signOut, test } from '../app';
import { comeBack } from '../helpers/checkout';
import { wheel } from '../helpers/measure';
import { expectOpens } from '../helpers/offerings';
import { REFUSED } from '../helpers/posts';

const searchBar = (page: Page) => page.getByPlaceholder(/^Search/).filter({ visible: true });

test('the search goes from list to list, shows only its latest response and stays cleared', async ({
  page,
  backend,
}) => {
  await enter(page, members.reader);
  await open(page, 'ChatsPurchases');
  await searchBar(page).fill('second');
  await expect(page.getByText('No results found')).toBeVisible();

  const release = backend.hold('searchAllPurchases');
  await open(page, 'OneVOnePurchases');
  await expect
    .poll(() => bodiesOf(backend, 'searchAllPurchases'))
    .toMatchObject([
      { offering_types: ['groups_channels'] },
      {
        offering_types: ['one_v_one'],
        offering_search_input: { one_v_one: { limit: 10, offset: 0 } },
        query: 'second',
      },
    ]);
  await expect(searchBar(page)).toHaveValue('second');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await searchBar(page).fill(' nothing ');
  await expect(page.getByText('No results found').filter({ visible: true })).toBeVisible();
  const late = page.waitForResponse(/search\/purchased/);
  release();
  await late;
  const service = button(page, 'A second look at your portfolio');
  await expect(service).toBeHidden();

  await button(page, 'Clear').click();
  await expect(service).toBeVisible();
  expect(backend.callsOf('OneVOnePurchases')).toHaveLength(1);
  backend.next('OneVOnePurchases', REFUSED);
  await pullDown(page);
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(service).toBeVisible();
  await pullDown(page);
  await expect.poll(() => backend.callsOf('OneVOnePurchases').length).toBe(3);
  await expect(searchBar(page)).toHaveValue('');
  expect(backend.callsOf('searchAllPurchases')).toHaveLength(3);

  await searchBar(page).fill('second');
  await page.evaluate('navigationRef.goBack(); navigationRef.goBack()');
  await signOut(page);
  await signIn(page, members.silent);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await open(page, 'OneVOnePurchases');
  await expect(page.getByText('Nothing Bought yet')).toBeVisible();
  await expect(searchBar(page)).toHaveValue('');
});

test('a list retries its first page and a later one', async ({ page, backend }) => {
  backend.reset('manyPurchases');
  await enter(page, members.reader);
  backend.next('whatsAppTelegramPurchases', REFUSED, {}, {}, REFUSED);
  await open(page, 'WhatsappAndTelegramPurchases');
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(page.getByText('Nothing Bought yet')).toBeHidden();
  await button(page, 'Try again').click();
  await expectOpens(page, 'Study circle 1', 'AutomationGroupSingleDetailedPage', { refCode: 'circle-1' });

  const scrollTo = (name: string) =>
    expect.poll(() => wheel(page, 3000).then(() => button(page, name).count()), { intervals: [100] }).toBe(1);
  await scrollTo('Try again');
  await scrollTo('Study circle 40');
  await button(page, 'Try again').click();
  await scrollTo('Study circle 45');
  expect(bodiesOf(backend, 'whatsAppTelegramPurchases')).toMatchObject(
    [0, 0, 20, 40, 40].map((offset) => ({ offset })),
  );
});

test('the package sheet filters or sells, as its opener says', async ({ page, context, backend }) => {
  await context.route('https://community.example/**', (route) => route.fulfill({ body: 'Packages' }));
  await enter(page, members.paying);
  await open(page, 'CoursePurchases', { selectedTab: 4 });
  await expect(page.getByRole('tab', { name: /^Completed \(\d/, selected: true })).toBeVisible();
  await page.getByRole('tab', { name: /^All \(\d/ }).click();
  await button(page, 'Filter by package').click();
  await button(page, 'Close').click();
  await expect(page.getByText('Packages list')).toBeHidden();

  await button(page, 'Part of package/s').first().click();
  const opened = context.waitForEvent('page');
  await button(page, 'Everything for a year').click();
  const buyPage = await opened;
  await buyPage.waitForURL(/pick-package\/year\?authToken=/);
  await buyPage.close();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await namesOf(page)).toEqual(['Home', 'CoursePurchases']);

  await button(page, 'Filter by package').click();
  await page.getByRole('checkbox', { name: 'Everything for a year' }).click();
  await expect
    .poll(() => bodiesOf(backend, 'searchAllPurchases'))
    .toMatchObject([{ query: '', ship_ids: ['ship-year'] }]);

  await open(page, 'WhatsappAndTelegramOfferings', { filterName: 'whatsapp' });
  await expect(button(page, 'Results season, live')).toBeVisible();
  await button(page, 'Remove Package filter').click();
  await expect(button(page, 'Swing traders, daily setups')).toBeVisible();
  expect(bodiesOf(backend, 'offerings')).toMatchObject([
    { offering_types: 'automation_group', filter: 'whatsapp', limit: 20 },
  ]);
  const [search] = bodiesOf(backend, 'searchAllOfferings');
  expect(search).toMatchObject({ offering_types: ['automation_groups'] });
  expect(search).not.toHaveProperty('filter');
});

test('the master subscription can be extended only once it has loaded', async ({ page, context, backend }) => {
  await context.route('https://community.example/**', (route) => route.fulfill({ body: 'Packages' }));
  backend.reset('masterSubscription');
  await enter(page, members.paying);
  backend.next('fetchPackage', REFUSED);
  await open(page, 'MasterSubscription');
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(button(page, 'Extend Subscription')).toBeHidden();
  await button(page, 'Try again').click();
  const opened = context.waitForEvent('page');
  await button(page, 'Extend Subscription').click();
  await (await opened).close();
  backend.next('fetchPackage', { edit: ({ data }) => (data.period_type = 'one time') });
  await comeBack(page);
  await expect(page.getByText('Congrats! You have Lifetime Access.')).toBeVisible();
  await expect(button(page, 'Extend Subscription')).toBeHidden();
});
