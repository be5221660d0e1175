import type { Page } from '@playwright/test';

import { findChat } from '../../sample-backend/chat/store';
import { button, dialogOf, enter, expect, members, namesOf, open, test } from '../app';
import { applyCoupon, checkOut, comeBack, pay, servePaymentHost } from '../helpers/checkout';
import { lastBody } from '../helpers/forms';

test.beforeEach(servePaymentHost);

async function openFromChat(page: Page, route: string, chat: object) {
  await open(page, route, chat);
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Subscription' }).click();
}

const confirmStop = (page: Page) => button(dialogOf(page), 'STOP SUBSCRIPTION').click();

test('a paying member extends the subscription, then stops it', async ({ page, backend }) => {
  // The subscription's endpoint shares its path with this one.
  const LOAD = 'fetchChannelDetailsFromRefCode';
  await enter(page, members.reader);
  backend.next(LOAD, { status: 500 });
  await openFromChat(page, 'ChannelChat', { channelID: 'channel-bought', channelType: 'BroadcastChannelPaid' });
  await expect(page.getByText('Unable to load channel. Please try later!')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Active', { exact: true })).toBeVisible();
  await expect(page.getByText('Mar 7, 2030')).toBeVisible();

  await comeBack(page);
  await button(page, 'Have a coupon code?').click();
  await applyCoupon(page, 'save100');
  const checkout = await checkOut(page, 'EXTEND, ₹399 for 1 month');
  expect(checkout.url()).toContain('/jcp/channel-bought?planID=p1&code=SAVE100&ref=&');
  expect(backend.callsOf(LOAD).map(({ body }) => body)).toEqual(Array(2).fill({ refCode: 'channel-bought' }));
  backend.next(LOAD, { status: 500 });
  await comeBack(page);
  await expect(page.getByText('Unable to load channel. Please try later!')).toBeVisible();
  await pay(page, checkout);
  await expect(page.getByText('Apr 7, 2030')).toBeVisible();

  await button(page, 'STOP SUBSCRIPTION').click();
  await expect(page.getByText('from this channel and no further payment will be charged')).toBeVisible();
  await confirmStop(page);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'SubscriptionStop']);
  expect(lastBody(backend, 'stopSubscriptionForChannel')).toEqual({
    channelID: 'channel-bought',
    subscriptionID: 'channel-bought:member-reader',
  });
});

test('a subscription that was stopped without an answer is no longer shown as active', async ({ page }) => {
  await enter(page, members.reader);
  await openFromChat(page, 'ChannelChat', { channelID: 'channel-bought', channelType: 'BroadcastChannelPaid' });
  await page.route('**/stopsubscriptionforchannel', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button(page, 'STOP SUBSCRIPTION').click();
  await confirmStop(page);
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await expect(page.getByText('Active till')).toBeVisible();
  await expect(page.getByText('Active', { exact: true })).toBeHidden();
});

test('a member whom the owner added can only leave', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next('fetchGroupDetailsFromRefCode', {
    edit: (reply) => (reply.currentSubObj = { _id: 'old', status: 'active', end_at: '2030-01-01' }),
  });
  await openFromChat(page, 'GroupChat', { channelID: 'group-bought', channelType: 'GroupsPaid' });
  await expect(page.getByText('You have been added directly by owner of this group.')).toBeVisible();
  await expect(page.getByText('Next bill date')).toHaveCount(0);

  backend.next('stopDirectSubscriptionForGroup', { status: 500 });
  await button(page, 'LEAVE GROUP').click();
  await confirmStop(page);
  await expect(page.getByText('Unable to stop subscription. Please try later!')).toBeVisible();
  await button(page, 'LEAVE GROUP').click();
  await confirmStop(page);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'SubscriptionStop']);
  expect(lastBody(backend, 'stopDirectSubscriptionForGroup')).toEqual({ channelID: 'group-bought' });
  expect(findChat(backend.state, 'group-bought')!.members.has('member-reader')).toBe(false);
});

test('the back key leads from a submitted request to the create menu', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'AddNewMessage');
  await open(page, 'GroupCreationSuccess', { type: 'telegram_channel', channelID: 'group-swing' });
  await expect(page.getByText('Your automated Telegram channel request is submitted')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'AddNewMessage']);

  await open(page, 'GroupCreationSuccess', { type: 'whatsapp_chat', channelID: 'group-swing' });
  await button(page, 'VIEW DETAILS').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'AddNewMessage', 'AutomationGroupSingleDetailedPage']);
});
