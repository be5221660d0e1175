import type { Page } from '@playwright/test';

import {
  bodiesOf,
  button,
  buttonWith,
  dialogOf,
  enter,
  expect,
  field,
  members,
  open,
  signIn,
  signOut,
  test,
} from '../app';
import { applyCoupon, checkOut, servePaymentHost } from '../helpers/checkout';
import { lastBody, saveAndSee } from '../helpers/forms';
import { confirm } from '../helpers/offerings';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });
test.beforeEach(servePaymentHost);

const rowOf = (page: Page, code: string) => page.getByTestId('offer').filter({ hasText: code, visible: true });

async function pick(page: Page, label: string, option: string) {
  await buttonWith(page, `${label}: `).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
  await expect(button(page, `${label}: ${option}`)).toBeVisible();
}

async function startOffer(page: Page, code: string, discount: string) {
  await button(page, 'Add Offer').click();
  await field(page, 'Coupon code').fill(code);
  await field(page, 'Discount value').fill(discount);
}

test("a channel's coupon survives a refusal, is edited, and lowers a member's price", async ({ page, backend }) => {
  test.slow();
  const channelID = 'channel-paid';
  await enter(page, members.creator);
  await open(page, 'ChannelChatSettings', { channelID, source: 'BroadcastChannelPaid' });
  await expect(button(page, 'OFFER DASHBOARD')).toBeVisible();
  backend.next('fetchChannelDetailsFromIDV2', { status: 500, body: { message: 'Not now' } });
  await button(page, 'OFFER DASHBOARD').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByText('No offers launched yet!')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(rowOf(page, 'DIWALI')).toContainText('This offer is expired');
  await expect(buttonWith(page, 'Share MORNING20')).toBeHidden();

  await startOffer(page, 'morning20', '100');
  await expect(buttonWith(page, 'Discount Type')).toBeHidden();
  await saveAndSee(page, 'Discount percentage should be between 0% and 99%');
  await field(page, 'Discount value').fill('50');
  await pick(page, 'End time', '1 hour');
  await saveAndSee(page, 'This coupon code exists already.');
  await field(page, 'Coupon code').fill('Half');
  await saveAndSee(page, 'Added successfully!');
  expect(lastBody(backend, 'submitSubscriptionChannelOffer')).toEqual({
    codeName: 'Half',
    startDate: 0,
    endDate: 3600000,
    discountByPrice: null,
    discountValue: 50,
    view: 'Private',
    channelID,
  });

  await button(page, 'Edit Half').click();
  await expect(button(page, 'End time: 1 hour')).toBeVisible();
  await pick(page, 'End time', 'Never');
  backend.next('submitEditedSubscriptionChannelOffer', { status: 400, body: { message: 'No' } });
  await saveAndSee(page, 'Unable to edit offer. Please try again later');
  await saveAndSee(page, 'Edited successfully!');
  await expect(rowOf(page, 'Half')).toContainText('Never');
  expect(lastBody(backend, 'submitEditedSubscriptionChannelOffer')).toMatchObject({ view: 'Private', endDate: null });

  await open(page, 'Home');
  await signOut(page);
  await signIn(page, members.reader);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await open(page, 'ChannelChat', { channelID, channelType: 'BroadcastChannelPaid' });
  await buttonWith(page, /coupon/i).click();
  await applyCoupon(page, 'Half');
  await expect(page.getByText('Half - 50% OFF!')).toBeVisible();
  await expect(buttonWith(await checkOut(page, '₹249'), 'Pay ₹249')).toBeVisible();
});

test('coupons of the other kinds are created, apply at checkout and expire', async ({ page, backend, request }) => {
  test.slow();
  await enter(page, members.creator);
  const kinds = [
    ['ZovePaidGroup', 'group-paid', 'jgp/group-paid?planID=p1&'],
    ['ZovePay', 'group-swing', 'g/swing?planID=plan-799&'],
    ['ZoveCourse', 'course-options', 'courses/options?'],
    ['ZoveCourse', 'cohort-stock-picking', 'cohort/stock-picking?'],
    ['ZoveWebinar', 'webinar-budget', 'webinar/budget?'],
    ['1v1Service', '1v1-review', 'ishaan/service/review?again=true&'],
  ];
  for (const [channelType, channelID, checkout] of kinds) {
    const pageWith = async (code: string) =>
      (await request.get(`/checkout/${checkout}code=${code}&authToken=member-reader.test`)).text();
    const fullPrice = await pageWith('');
    await open(page, 'OfferDashboard', { channelID, channelType, offeringPrice: 200 });
    await startOffer(page, 'TEN', '10');
    expect(await pageWith('TEN'), channelType).toBe(fullPrice);
    await saveAndSee(page, 'Added successfully!');
    expect(await pageWith('TEN'), channelType).not.toBe(fullPrice);
    await confirm(page, 'Expire TEN', 'Yes');
    await expect(page.getByText('Offer expired successfully!')).toBeVisible();
    expect(await pageWith('TEN'), channelType).toBe(fullPrice);
    await button(page, 'Back').click();
  }
  expect(lastBody(backend, 'addOfferService')).toMatchObject({ serviceType: 'onevonesync', id: '1v1-review' });
});

test('a refused expiry changes the row back; only a dashboard with a link shares', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'OfferDashboard', { channelID: '1v1-review', channelType: '1v1Service' });
  const refuse = backend.hold('expireSubscriptionServiceOffer', { status: 500 });
  await confirm(page, 'Expire FIRSTCALL', 'Yes');
  await expect(rowOf(page, 'FIRSTCALL')).toContainText('This offer is expired');
  refuse();
  await expect(page.getByText('Unable to expire offer. Please try again later')).toBeVisible();
  expect(backend.callsOf('getSingleService')).toHaveLength(1);
  await confirm(page, 'Expire FIRSTCALL', 'Yes');
  await expect(page.getByText('Offer expired successfully!')).toBeVisible();
  await expect(rowOf(page, 'FIRSTCALL')).toContainText('This offer is expired');
  const sent = { serviceId: '1v1-review', serviceType: 'onevonesync', offerIdToExpire: 'offer-firstcall' };
  expect(bodiesOf(backend, 'expireSubscriptionServiceOffer')).toEqual([sent, sent]);
  await expect.poll(() => backend.callsOf('getSingleService').length).toBe(2);

  await open(page, 'AutomationGroupSingleDetailedPage', { channelID: 'group-swing' });
  await button(page, 'OFFER DASHBOARD').click();
  await button(page, 'Share SWING25').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe('https://offers.example/g/swing?code=SWING25');
});

test("a locked message's public flat coupon is offered to members", async ({ page, backend }) => {
  backend.state.lockedMessages.find(({ id }) => id === 'locked-picks')!.price = 1500;
  await enter(page, members.creator);
  await open(page, 'SingleLockedMessage', { refCode: 'picks' });
  await startOffer(page, 'GRAND', '1,000');
  await pick(page, 'Discount Type', 'Flat Discount Off');
  await saveAndSee(page, 'Added successfully!');
  await expect(rowOf(page, 'GRAND')).toContainText('FLAT ₹1,000 OFF!');

  await open(page, 'Home');
  await signOut(page);
  await signIn(page, members.reader);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await open(page, 'SingleLockedMessage', { refCode: 'picks' });
  await buttonWith(page, 'GRAND').click();
  await expect(buttonWith(await checkOut(page, 'UNLOCK FOR ₹500'), 'Pay ₹500')).toBeVisible();
});

test('a coupon that the backend cannot check is not called invalid', async ({ page, backend }) => {
  test.slow();
  await enter(page, members.reader);
  const pages = [
    ['SingleLockedMessage', { refCode: 'picks' }, 'verifyLockedMessageOfferCode'],
    ['AutomationGroupSingleDetailedPage', { channelID: 'group-swing' }, 'verifyAutomationoffer'],
    ['WebinarSingleDetailedPage', { refCode: 'budget' }, 'verifyWebinaroffer'],
    ['CoursePreview', { _id: 'course-first-portfolio' }, 'verifyCourseoffer'],
    ['ChannelChat', { channelID: 'channel-paid', channelType: 'BroadcastChannelPaid' }, 'verifyZoveOffer'],
  ] as const;
  for (const [route, params, endpoint] of pages) {
    await open(page, route, params);
    await buttonWith(page, /^Have a (coupon )?code/).click();
    backend.next(endpoint, { status: 500, body: 'Internal Server Error' });
    await applyCoupon(page, 'GOOD');
    await expect(page.getByText('Something went wrong. Please try again later'), route).toBeVisible();
    await expect(dialogOf(page)).toBeHidden();
    await buttonWith(page, /^Have a (coupon )?code/).click();
    await expect(page.getByPlaceholder('Enter coupon')).toHaveValue('GOOD');
    await page.getByTestId('backdrop').click({ position: { x: 5, y: 5 } });
    await open(page, 'Home');
  }
});
