import type { Page } from '@playwright/test';

import { cast } from '../../sample-backend/account/cast';
import type { SampleBackend } from '../../sample-backend/server';
import { button, buttonWith, enter, expect, members, namesOf, open, pullDown, restart, test } from '../app';
import { lastBody, lastScreen } from '../helpers/forms';

const sent = (backend: SampleBackend, endpoint: string, field: string) =>
  backend.callsOf(endpoint).map(({ body }) => (body as Record<string, unknown>)[field]);

/** Presses a list's paging button and waits for its response. */
async function loadMore(page: Page, path: string, label = 'LOAD MORE') {
  const response = page.waitForResponse(new RegExp(path));
  await button(page, label).click();
  await response;
}

test('a member pages through shared offerings and the rewards of one', async ({ page, backend }) => {
  await page.setViewportSize({ width: 390, height: 7000 });
  await enter(page, members.reader);
  await open(page, 'Affiliate');
  const cards = buttonWith(page, /earned$/);
  await expect(cards).toHaveCount(10);
  backend.next('fetchAffiliateData', { status: 500 });
  await button(page, 'LOAD MORE').click();
  await expect(page.getByText('Unable to fetch data')).toBeVisible();
  await button(page, 'LOAD MORE').click();
  await expect(cards).toHaveCount(20);
  await button(page, 'LOAD MORE').click();
  await expect(cards).toHaveCount(24);
  await expect(button(page, 'LOAD MORE')).toBeHidden();
  expect(sent(backend, 'fetchAffiliateData', 'offset')).toEqual([0, 10, 10, 20]);

  backend.next('fetchAffiliateLedgerData', { status: 500 });
  await buttonWith(page, /^Options from the ground/).click();
  await button(page, 'Try again').click();
  await button(page, 'LOAD MORE').click();
  await expect(buttonWith(page, /[+-] ₹1250$/)).toHaveCount(13);
  expect(lastBody(backend, 'fetchAffiliateLedgerData')).toEqual({
    offering_type: 'courses',
    offering_id: 'course-options',
    offset: 10,
    limit: 10,
  });
  await button(page, 'View Profile').click();
  expect(await lastScreen(page)).toEqual({ name: 'Profile', params: { userID: cast.ishaan } });
});

test('the wallet pages by fifteen, and a failure shows no balance', async ({ page, backend }) => {
  await page.setViewportSize({ width: 390, height: 3400 });
  await enter(page, members.reader);
  backend.next('getTransactions', { status: 500, body: { message: 'The wallet is away.' } });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Coins Ledger').click();
  await expect(page.getByText('The wallet is away.')).toBeVisible();
  await expect(page.getByText(/Available balance|No Coins/)).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(page.getByText('1.50k')).toBeVisible();
  await expect(page.getByLabel(/^Finish a lesson.*\+ 20 XP/).first()).toBeVisible();
  await expect(page.getByText('- 5', { exact: true }).first()).toHaveCSS('color', 'rgb(225, 101, 87)');

  const rows = page.getByRole('group', { name: / (XP|coins)$/ });
  await button(page, 'Load More').click();
  await expect(rows).toHaveCount(30);
  await button(page, 'Load More').click();
  await expect(rows).toHaveCount(40);
  await expect(page.getByRole('heading', { name: /^[A-Z]{3} \d{4}$/ })).toHaveCount(4);
  await expect(button(page, 'Load More')).toBeHidden();
  expect(sent(backend, 'getTransactions', 'skip')).toEqual([0, 0, 15, 30]);
  await button(page, 'Help').click();
  await expect(page.getByRole('dialog', { name: 'Rewards Criteria' })).toContainText('Attend a webinar+ 100');
});

test('the creator copies the link for gifts and reads what came in', async ({ page, backend, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.setViewportSize({ width: 390, height: 3600 });
  // Higher than the screen, so it must scroll.
  backend.state.tips[0]!.tip_message = 'Closed my home loan. '.repeat(2000);
  await enter(page, members.creator);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Super Thanks').click();
  await button(page, 'Copy link').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('https://community.example/thanks/ishaan');

  await button(page, 'Received Gifts').click();
  const gifts = page.getByTestId('gift');
  await expect(page.getByText('₹1,00,000')).toBeVisible();
  const anonymous = gifts.filter({ hasText: 'Anonymous' });
  await expect(anonymous.getByRole('button')).toHaveText([/View message/]);
  await button(gifts.filter({ hasText: '₹2,100' }), 'View message').click();
  await expect(page.getByText('Closed my home loan')).toBeVisible();
  expect(await namesOf(page)).not.toContain('Profile');
  await button(page, 'OK').last().click();

  // A new gift pushes the last one of this page onto the next, where it must not show again.
  backend.state.tips.unshift({ ...backend.state.tips[5]!, _id: 'new' });
  await loadMore(page, 'receivedtips');
  await expect(gifts).toHaveCount(19);
  await loadMore(page, 'receivedtips');
  await expect(button(page, 'LOAD MORE')).toBeHidden();
  await expect(gifts).toHaveCount(20);
  await pullDown(page);
  await expect(button(page, 'LOAD MORE')).toBeEnabled();
  backend.state.tips.length = 9;
  await pullDown(page);
  await expect(gifts).toHaveCount(9);
  await expect(button(page, 'LOAD MORE')).toBeHidden();
  expect(sent(backend, 'fetchUserReceivedTips', 'currentLength')).toEqual([0, 10, 20, 0, 0]);
  await buttonWith(page, '₹2,100').click();
  expect(await lastScreen(page)).toEqual({ name: 'Profile', params: { userID: cast.leela } });
});

test('a gift is paid once, whatever happens on the way', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'SuperThanks');
  await expect(page.getByText('No link yet')).toBeVisible();
  for (const name of ['SHARE', 'Copy link']) await expect(button(page, name)).toBeDisabled();

  const openGift = () => open(page, 'SendTipScreen', { userData: { u_id: cast.ishaan, f_n: 'Ishaan' } });
  await openGift();
  const send = button(page, 'SEND GIFT');
  await expect(send).toBeDisabled();
  await page.getByPlaceholder('Enter Gift amount').fill('1,000.75');
  await page.getByPlaceholder('Add a personal message').fill('Thank you');
  backend.next('startSendTipPayment', { status: 400, body: { message: 'Gifts are paused.' } });
  await send.click();
  await expect(page.getByText('Gifts are paused.')).toBeVisible();
  // No payment page has opened yet, so nothing is in doubt.
  backend.next('startSendTipPayment', { status: 504 });
  await send.click();
  await expect(page.getByText('Request failed. Please try again!')).toBeVisible();

  await send.evaluate((element) => [1, 2].forEach(() => (element as HTMLElement).click()));
  for (const [choice, message] of [
    ['Cancel', 'Payment cancelled'],
    ['Fail', 'Payment failed'],
  ] as const) {
    await button(page, choice).click();
    await expect(page.getByText(message)).toBeVisible();
    await expect(page.getByPlaceholder('Enter Gift amount')).toHaveValue('1,000.75');
    await expect(page.getByPlaceholder('Add a personal message')).toHaveValue('Thank you');
    await send.click();
  }
  // The app ends during the payment.
  await expect(button(page, 'Pay')).toBeVisible();
  await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain('alike');
  await restart(page);
  await openGift();
  await expect(page.getByText("We don't know if this was sent.")).toBeVisible();
  await expect(page.getByPlaceholder('Enter Gift amount')).toHaveValue('1,000.75');
  await expect(page.getByPlaceholder('Add a personal message')).toHaveValue('Thank you');
  await send.click();
  backend.next('verifySendTipPayment', { status: 504 });
  await button(page, 'Pay').click();
  await expect(page.getByText('Gift sent successfully')).toBeVisible();
  await expect(page.getByText('₹1,000', { exact: true })).toBeVisible();
  await expect.poll(() => backend.callsOf('verifySendTipPayment')).toHaveLength(1);
  expect(backend.state.tips[0]).toMatchObject({ tip_amount: 1000, isPaid: false });
  expect(backend.callsOf('startSendTipPayment')).toHaveLength(3);
  expect(lastBody(backend, 'startSendTipPayment')).toEqual({
    amount: 1000,
    sendingTipTo: cast.ishaan,
    tip_message: 'Thank you',
    is_tip_anonymous: false,
  });
  await button(page, 'CONTINUE').click();
  expect(await namesOf(page)).toEqual(['Home']);
  await expect.poll(() => backend.state.tips[0]!.isPaid).toBe(true);

  await openGift();
  await page.getByPlaceholder('Enter Gift amount').fill('1000');
  await page.getByPlaceholder('Add a personal message').fill('Thank you');
  await send.click();
  await button(page, 'Cancel').click();
  expect(backend.callsOf('startSendTipPayment')).toHaveLength(4);
});
