/*
 * Exercises a group's page as a visitor who buys and extends, as a member who meets failed reads,
 * and as the owner who manages it. The group is read by id or by referral code, and the two
 * backend calls are named once because the tests both make them fail and count them. Payment runs
 * in a separate checkout page, so the tests move between it and the app and look at what is read
 * again on return.
 */
import { bodiesOf, button, buttonWith, enter, expect, members, namesOf, open, pullDown, test } from '../app';
import { applyCoupon, checkOut, comeBack, pay, servePaymentHost } from '../helpers/checkout';
import { save } from '../helpers/forms';
import { confirm, expectOpens } from '../helpers/offerings';

const PAGE = 'AutomationGroupSingleDetailedPage';
const BY_ID = 'fetchSingleAutomatedGroupDetail';
const BY_CODE = 'fetchSingleAutomatedGroupDetailFromRefCode';

// Copied links are checked by reading the clipboard back, which the browser refuses without these
// permissions.
test.use({ permissions: ['clipboard-read', 'clipboard-write'] });
test.beforeEach(servePaymentHost);

test('a visitor applies a coupon, pays, finds how to join and extends', async ({ page, backend }) => {
  await enter(page, members.reader);
  // The referral value contains an ampersand and an equals sign on purpose. Put into the checkout
  // address unescaped, it would add an authToken parameter of its own.
  await open(page, PAGE, { refCode: 'swing', ref: 'x&authToken=y' });
  await button(page, 'Have a coupon code?').click();
  await applyCoupon(page, '');
  await expect(page.getByText('Please enter a valid coupon code')).toBeVisible();
  backend.next('verifyAutomationoffer', { status: 502 });
  await applyCoupon(page, 'save100');
  await expect(page.getByText('Something went wrong. Please try again later')).toBeVisible();
  await button(page, 'Have a coupon code?').click();
  // Holding the answer keeps the first request pending during the double click, so the second
  // press comes while the code is still being checked.
  const answer = backend.hold('verifyAutomationoffer');
  await page.getByPlaceholder('Enter coupon').fill('save100');
  await button(page, 'APPLY').dblclick();
  answer();
  await expect(page.getByText('SAVE100 - FLAT ₹100 OFF!')).toBeVisible();
  const body = { channelID: 'group-swing', offer: 'save100' };
  // One body belongs to the 502 and one to the double click. The empty code sent nothing, and the
  // second press made no further request.
  expect(bodiesOf(backend, 'verifyAutomationoffer')).toEqual([body, body]);

  // A rejected code must not remove the coupon already applied: the button below still asks 699,
  // which is 799 less 100, and the checkout address still carries SAVE100.
  await button(page, 'Have a coupon code?').click();
  await applyCoupon(page, 'NONE');
  await expect(page.getByText('Please enter a valid coupon code')).toBeVisible();
  await page.getByTestId('backdrop').click({ position: { x: 5, y: 5 } });

  const checkout = await checkOut(page, 'BUY NOW, ₹699 for 1 month');
  expect(checkout.url()).toMatch(
    /\/g\/swing\?planID=plan-799&code=SAVE100&ref=x%26authToken%3Dy&authToken=member-reader[^&]+&autopay=1$/,
  );
  // The changed category makes the refetch on return visible. Once it shows, the coupon must still
  // be there, so fresh group data may not reset it.
  backend.state.automationGroups[0]!.category = 'Read again';
  await comeBack(page);
  await expect(page.getByText('Read again')).toBeVisible();
  await expect(page.getByText('SAVE100 - FLAT ₹100 OFF!')).toBeVisible();
  await pay(page, checkout);
  await expect(page.getByText('✅ You have been added to Whatsapp group')).toBeVisible();

  // After the payment has been noticed, coming back must not read the group again. The count taken
  // here is compared after the next checkout has opened.
  const reads = backend.callsOf(BY_CODE).length;
  await comeBack(page);
  const extension = await checkOut(page, 'EXTEND, ₹1,399 for 60 days');
  const query = new URL(extension.url()).searchParams;
  expect(query.get('ref')).toBe('x&authToken=y');
  // Reading the parameter with getAll would reveal a second token smuggled in by the referral
  // value; one entry proves it was escaped.
  expect(query.getAll('authToken')).toEqual([expect.stringMatching(/^member-reader/)]);
  expect(backend.callsOf(BY_CODE)).toHaveLength(reads);
  expect(bodiesOf(backend, BY_CODE)[0]).toEqual({ channelID: 'swing', shared_by_ref_code: 'x&authToken=y' });

  // The old expiry text is kept because the extension must change it; the assertion retries until
  // the page has caught up with the payment.
  const expiry = await page.getByText('Expires on').innerText();
  await pay(page, extension);
  await expect(page.getByText('Expires on')).not.toHaveText(expiry);
});

test('failed reads, invite links and the package redirect', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next(BY_ID, { status: 500, body: { message: 'Down for a moment' } });
  // With both an id and a referral code given, the id wins, and the lookup by code is never
  // called.
  await open(page, PAGE, { channelID: 'group-results', refCode: 'swing' });
  await expect(page.getByText('Down for a moment')).toBeVisible();
  await expect(button(page, 'Back')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Click on each link to join respective Telegram channel')).toBeVisible();
  expect(backend.callsOf(BY_CODE)).toEqual([]);

  // An empty body on a refresh is reported as an error, yet the group loaded before stays on the
  // page, so its invite links can still be copied.
  backend.next(BY_ID, { status: 200, body: {} });
  await pullDown(page);
  await expect(page.getByText('Request failed. Please try again!')).toBeVisible();
  await expect(page.getByLabel('Refreshing')).toBeHidden();
  await button(page, 'COPY').nth(1).click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe('https://telegram.example/+banks-m4Xe');

  // The same flag leads to two outcomes. Without a prefix and slug the group page stays and offers
  // its plans; with both, the web view takes the page's place, so Back leads to Home.
  await open(page, PAGE, { refCode: 'swing', is_part_of_ship: 'true' });
  await expect(buttonWith(page, 'BUY NOW')).toHaveCount(3);
  await page.route('https://community.example/**', (route) => route.fulfill({ body: 'A package' }));
  await open(page, PAGE, { refCode: 'campus', is_part_of_ship: 'true', url_prefix: 'community.example/', slug: 'p' });
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CustomWebView']);
});

test('the owner opens the dashboards, stops and resumes selling and stops the affiliates', async ({
  page,
  backend,
}) => {
  const channelID = 'group-swing';
  await enter(page, members.creator);
  await open(page, PAGE, { channelID });
  await button(page, 'COPY').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe('https://community.example/g/swing');
  await expectOpens(page, 'Edit group', 'EditWhatsAppGroup', { channelData: { _id: channelID } });
  await expectOpens(page, 'MEMBER DASHBOARD', 'ChannelDashboard', { channelID, automationType: 'whatsapp_group' });
  await expectOpens(page, 'OFFER DASHBOARD', 'OfferDashboard', { channelType: 'ZovePay', offeringPrice: 799 });

  // A refused request must leave the group on sale, with the same button there to be tried again.
  backend.next('stopSellingAutomationGroup', { status: 500 });
  await confirm(page, 'STOP SELLING');
  await expect(page.getByText('Unable to proceed. Please try later!')).toBeVisible();
  await confirm(page, 'STOP SELLING');
  await expect(page.getByText('Stopped selling subscription for this group!')).toBeVisible();
  await confirm(page, 'START SELLING', 'RESUME SELLING');
  await expect(button(page, 'STOP SELLING')).toBeVisible();

  // The programme's new state shows even if the refetch fails.
  backend.next(BY_ID, { status: 500 });
  await confirm(page, 'STOP AFFILIATE');
  await expect(page.getByText('Manage Affiliate')).toBeHidden();
  expect(bodiesOf(backend, 'stopAutomationAffiliate')).toEqual([
    { offeringId: channelID, offeringType: 'automationgroups' },
  ]);
});

test('the editor reopens with the saved values, even if the refetch after the save failed', async ({
  page,
  backend,
}) => {
  await enter(page, members.creator);
  await open(page, PAGE, { refCode: 'swing' });
  await button(page, 'Edit group').click();
  await page.getByPlaceholder('Group name').fill('Swing desk');
  // The save itself succeeds and the read that follows it fails, so the name found in the reopened
  // editor cannot come from that read.
  backend.next(BY_CODE, { status: 500 });
  // Started before the save so the failed response is not missed, and awaited so that the editor
  // reopens after the failure, not before it.
  const refetched = page.waitForResponse((response) => response.status() === 500);
  await save(page);
  await refetched;
  await button(page, 'Back').last().click();
  await button(page, 'Edit group').click();
  await expect(page.getByPlaceholder('Group name')).toHaveValue('Swing desk');
});
