/*
 * Checks the filterable list of groups for a creator and for a member. Filters, sorting and paging
 * end in the same backend call, so the tests compare its recorded bodies and number with what the
 * list shows. Requests are also held back or made to fail, to pin down which choice wins. The last
 * test follows a purchase back to the list.
 */
import { bodiesOf, button, buttonWith, checkbox, enter, expect, members, open, test } from '../app';
import { checkOut, pay, servePaymentHost } from '../helpers/checkout';

const LOAD = 'loadFilteredGroups';

test('the creator pages, filters and sorts the groups', async ({ page, backend }) => {
  await enter(page, members.creator);
  // A successful status with an empty body must count as a failed load, not as an empty list.
  backend.next(LOAD, { status: 200, body: {} });
  await open(page, 'GroupsFilters', { type: 'created' });
  await expect(page.getByText('Unable to fetch data')).toBeVisible();
  // The wait is started before the click and awaited after it, so a fast request cannot slip past.
  const first = page.waitForRequest(/load_and_filter_data\?limit=10&offset=0/);
  await button(page, 'Try again').click();
  expect((await first).postDataJSON()).toEqual([
    { apply_default_filter: true, filter_name: 'group_filter', filter_type: 'created' },
  ]);
  await button(page, 'Load More').click();
  await expect(buttonWith(page, 'Investing abroad')).toBeVisible();
  await expect(button(page, 'Load More')).toBeHidden();

  await button(page, 'Filters').click();
  await page.getByRole('tab', { name: 'Status' }).click();
  await button(page, 'Clear All').click();
  await button(page, 'Apply').click();
  await expect(page.getByText('Please select at least one option in Status.')).toBeVisible();
  await checkbox(page, 'Sold out').click();
  await button(page, 'Apply').click();
  await expect(buttonWith(page, 'Selling')).toHaveCount(0);
  await expect(buttonWith(page, 'Sold out')).toHaveCount(2);

  await button(page, 'Sort by').click();
  await page.getByRole('radio', { name: 'Oldest first' }).click();
  // The empty object accepts whatever the first filter holds, but the array must still have
  // exactly two entries.
  await expect
    .poll(() => bodiesOf(backend, LOAD).at(-1))
    .toMatchObject([{ applied_filter: [{}, { f_name: 'status', f_value: ['Completed'] }], sort_by: 'old_to_new' }]);
  await buttonWith(page, 'Budget day war room').click();
  await expect(page.getByText('Your group is marked completed by Zove')).toBeVisible();
});

test('chips keep the latest choice that the server accepted', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'GroupsFilters', { type: 'purchase' });
  await expect(buttonWith(page, /The dividend screener.*Lifetime, Active/)).toBeVisible();

  // The answer to the WhatsApp choice is held until the later Active choice has been shown.
  // Released afterwards, it is out of date and must not replace the newer list.
  const answerLate = backend.hold(LOAD);
  await checkbox(page, 'WhatsApp').click();
  // The held call has to be the one for WhatsApp, so the next chip waits until the backend has
  // seen it.
  await expect.poll(() => backend.callsOf(LOAD)).toHaveLength(2);
  await checkbox(page, 'Active').click();
  await expect(buttonWith(page, 'First home club')).toBeHidden();
  const late = page.waitForResponse(/load_and_filter_data/);
  answerLate();
  await late;

  // WhatsApp is already off, so switching Telegram off would leave no platform. The chip stays
  // checked and no request is sent.
  await checkbox(page, 'Telegram').click();
  await expect(page.getByText('Please select at least one option in Platform.')).toBeVisible();
  await expect(checkbox(page, 'Telegram')).toBeChecked();
  await page.evaluate(() => dispatchEvent(new Event('online')));

  backend.next(LOAD, { status: 500 });
  await checkbox(page, 'WhatsApp').click();
  await expect(page.getByText('Unable to fetch data')).toBeVisible();
  await expect(checkbox(page, 'WhatsApp')).not.toBeChecked();
  await expect(buttonWith(page, /Gold and silver watch.*Expired/)).toBeVisible();
  await expect(buttonWith(page, 'First home club')).toBeHidden();
  // The four calls are the first load, WhatsApp, Active and the WhatsApp choice that failed.
  // Neither the refused Telegram choice nor the online event adds one.
  expect(backend.callsOf(LOAD)).toHaveLength(4);
});

test('an expired group that is bought again is listed as active', async ({ page, context, baseURL }) => {
  await servePaymentHost({ context, baseURL });
  await enter(page, members.reader);
  await open(page, 'GroupsFilters', { type: 'purchase' });
  await buttonWith(page, /Gold and silver watch.*Expired/).click();
  await pay(page, await checkOut(page, 'BUY NOW'));
  await expect(page.getByText('Your subscribed plan')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(buttonWith(page, /Gold and silver watch.*Active/)).toBeVisible();
});
