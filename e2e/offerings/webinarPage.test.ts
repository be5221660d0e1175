import { MASTER_PACKAGE } from '../../sample-backend/network/membership';
import { bought, packageByCode } from '../../sample-backend/offerings/packageRecords';
import { webinarById } from '../../sample-backend/offerings/webinarRecords';
import { bodiesOf, button, enter, expect, members, open, pullDown, test } from '../app';
import { applyCoupon, checkOut, comeBack, pay, servePaymentHost } from '../helpers/checkout';
import { confirm, expectOpens } from '../helpers/offerings';

const PAGE = 'WebinarSingleDetailedPage';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });
test.beforeEach(servePaymentHost);

test('a visitor buys a webinar; another one opens without its recordings and coupon', async ({ page, backend }) => {
  const budget = webinarById(backend.state, 'webinar-budget');
  budget.recording_obj = webinarById(backend.state, 'webinar-index-funds').recording_obj;
  const { recording_obj, automation_data } = budget;
  await enter(page, members.reader);
  backend.next(
    'getWebinarFromRefcode',
    { status: 500 },
    { edit: (reply) => Object.assign(reply.webinarData, { recording_obj, automation_data }) },
  );
  await open(page, PAGE, { refCode: 'budget' });
  await expect(page.getByText('Unable to get webinar details!')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText(/^(Have a coupon code\?|FAQs)$/)).toHaveText(['Have a coupon code?', 'FAQs']);
  await button(page, 'Have a coupon code?').click();
  await expect(page.getByText(/Recordings|meet\.example/)).toHaveCount(0);
  await applyCoupon(page, 'THIRD');
  await expect(page.getByText('₹200', { exact: true })).toBeVisible();
  expect(bodiesOf(backend, 'verifyWebinaroffer')).toEqual([{ channelID: 'webinar-budget', offer: 'THIRD' }]);

  const checkout = await checkOut(page, 'BUY NOW');
  expect(checkout.url()).toMatch(/\/webinar\/budget\?code=THIRD&authToken=/);
  await pay(page, checkout);
  await expect(page.getByRole('link', { name: 'https://meet.example/j/budget' })).toBeVisible();
  await expect(button(page, 'BUY NOW')).toBeHidden();
  const reads = backend.callsOf('getWebinarFromRefcode').length;
  await comeBack(page);
  await button(page, 'COPY').first().click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(backend.callsOf('getWebinarFromRefcode')).toHaveLength(reads);

  const answerLate = backend.hold('getWebinarFromRefcode');
  await button(page, 'Play preview').evaluate((cover) => cover.scrollIntoView());
  await pullDown(page);
  await expect.poll(() => backend.callsOf('getWebinarFromRefcode')).toHaveLength(reads + 1);
  await open(page, PAGE, { id: 'webinar-balance-sheets' });
  await expect(page.getByText('₹199', { exact: true })).toBeVisible();
  const late = page.waitForResponse(/fetchwebinardetailsfromcode/);
  answerLate();
  await late;
  await expect(button(page, 'BUY NOW')).toBeVisible();
  await expect(page.getByText(/Recordings|THIRD|meet\.example/)).toHaveCount(0);

  await open(page, PAGE, { refCode: 'index-funds' });
  await expectOpens(page, 'Play recording 2', 'VideoPlayerScreen', { videos: [{ title: 'Webinar 2' }] });
});

test('under a master subscription the owner keeps only the selling button', async ({ page, backend }) => {
  backend.reset('masterSubscription');
  await enter(page, members.creator);
  await open(page, PAGE, { id: 'webinar-budget' });
  await confirm(page, 'STOP SELLING');
  await expect(page.getByText('Stopped selling for this webinar!')).toBeVisible();
  await expect(page.getByText(/DASHBOARD|Manage Affiliate|Share and Earn/)).toHaveCount(0);
  await confirm(page, 'RESUME SELLING');
  await expect(page.getByText('Started selling for this webinar!')).toBeVisible();
  expect(bodiesOf(backend, 'resumeSellingWebinar')).toEqual([{ webinarID: 'webinar-budget' }]);

  const channelID = 'webinar-balance-sheets';
  await open(page, PAGE, { id: channelID });
  await expectOpens(page, 'MEMBER DASHBOARD', 'WebinarDashboard', { channelID, channelType: 'ZoveWebinar' });
  await expectOpens(page, 'Edit webinar', 'EditWhatsAppGroup', { type: 'webinar', channelData: { _id: channelID } });

  // One that the platform ended before it was published.
  Object.assign(webinarById(backend.state, 'webinar-index-funds'), {
    c_status: 'CompletedByZove',
    c_published_flag: false,
  });
  await open(page, PAGE, { id: 'webinar-index-funds' });
  await expect(page.getByText(/^Your webinar is marked completed by Zove/)).toBeVisible();
  await expect(button(page, /Contact Team Zove to know more$/)).toBeVisible();
});

test('under a master subscription a visitor subscribes, and then registers for free', async ({
  page,
  context,
  backend,
}) => {
  backend.reset('masterSubscription');
  await context.route('https://community.example/**', (route) => route.fulfill({ body: 'A package' }));
  await enter(page, members.reader);
  await open(page, PAGE, { refCode: 'budget' });
  const opened = context.waitForEvent('page');
  await button(page, 'SUBSCRIBE').click();
  await (await opened).waitForURL('https://community.example/pick-package/year?phone=*');
  await expect(page.getByText(/^₹299$|Have a coupon code|Share and Earn/).filter({ visible: true })).toHaveCount(0);

  packageByCode(backend.state, MASTER_PACKAGE).buyers['member-reader'] = bought('yearly', 0, 365);
  await comeBack(page);
  await expect(page.getByText('₹0', { exact: true })).toBeVisible();
  await expect(button(page, 'SUBSCRIBE')).toBeHidden();
  await pay(page, await checkOut(page, 'BUY NOW'));
  await expect(page.getByRole('link', { name: 'https://meet.example/j/budget' })).toBeVisible();
  await expect(button(page, 'Contact Team Zove to know more')).toBeVisible();
});
