import { bodiesOf, button, chatRow, enter, expect, members, open, pullDown, tab, test } from '../app';
import { payOn } from '../helpers/checkout';
import { lastScreen } from '../helpers/forms';
import { paidFeature, refused } from './helpers';

test('groups are locked until the member comes back from buying the package', async ({ page, context }) => {
  await enter(page, members.silent);
  await tab(page, 'Network').click();
  await chatRow(page, 'Rent or buy').click();
  const opened = context.waitForEvent('page');
  await button(paidFeature(page), 'Become a Member').click();
  const checkout = await opened;
  await payOn(checkout);
  await expect(paidFeature(page)).toBeVisible();

  await page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));
  await expect(paidFeature(page)).toBeHidden();
  await chatRow(page, 'Crypto, calmly').click();
  expect(await lastScreen(page)).toEqual({
    name: 'ChannelChat',
    params: { channelID: 'channel-crypto', channelType: 'BroadcastChannel', isInterestBased: true },
  });
});

test('groups show without events, filter by interest, and reload on a pull', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next('offerings', refused);
  await tab(page, 'Network').click();
  await chatRow(page, 'Walk and talk').click();
  await button(paidFeature(page), 'Cancel').click();
  await expect(page.getByText('Events:', { exact: true })).toBeHidden();
  await expect(button(page, /^Messages, \d+ unread/)).toBeVisible();

  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'Taxes' }).click();
  await page.getByRole('checkbox', { name: 'Crypto' }).click();
  await page.getByRole('checkbox', { name: 'Taxes' }).click();
  await button(page, 'Apply').click();
  await expect(page.getByTestId('sheet')).toBeHidden();
  await expect(chatRow(page, 'Rent or buy')).toBeHidden();
  await expect(button(page, 'Filter, 1 applied')).toBeVisible();

  await pullDown(page);
  await expect(chatRow(page, 'Rent or buy')).toBeVisible();
  await expect(page.getByText('Events:', { exact: true })).toBeVisible();
});

test('groups wait three seconds for the events above them, which would move them under a finger', async ({
  page,
  backend,
}) => {
  await enter(page, members.reader);
  const answer = backend.hold('offerings');
  const start = Date.now();
  await tab(page, 'Network').click();
  await expect(chatRow(page, 'Walk and talk').first()).toBeVisible();
  expect(Date.now() - start).toBeGreaterThan(3000);
  answer();
  await expect(page.getByText('Events:', { exact: true })).toBeVisible();
});

test('the owner opens groups and pages through the events', async ({ page, backend }) => {
  await enter(page, members.creator);
  backend.next('getNetworkDetails', refused);
  await open(page, 'Network');
  await button(page, 'Try again').click();
  await chatRow(page, 'Rent or buy').click();
  expect(await lastScreen(page)).toEqual({
    name: 'GroupChat',
    params: { channelID: 'group-property', channelType: 'Groups', isInterestBased: true },
  });
  await button(page, 'Back').click();
  await expect(page.getByText('Discover New Groups')).toBeHidden();

  await button(page, 'The budget and your money').last().hover();
  const last = button(page, 'Credit cards, explained');
  await expect.poll(() => page.mouse.wheel(2000, 0).then(() => last.count())).toBe(1);
  await last.click();
  expect(await lastScreen(page)).toEqual({ name: 'SingleEvent', params: { itemId: 'event-cards' } });
  const asked = { limit: 15, offering_types: 'events', status: 'upcoming' };
  // "Try again" refetched the first page too.
  expect(bodiesOf(backend, 'offerings')).toMatchObject([0, 0, 15].map((offset) => ({ ...asked, offset })));
});
