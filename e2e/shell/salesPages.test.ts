import type { Page } from '@playwright/test';

import { courseById } from '../../sample-backend/learning/courseRecords';
import { MASTER_PACKAGE } from '../../sample-backend/network/membership';
import { bought, packageByCode } from '../../sample-backend/offerings/packageRecords';
import { webinarById } from '../../sample-backend/offerings/webinarRecords';
import type { SampleBackend } from '../../sample-backend/server';
import { HOUR, MINUTE } from '../../src/lib/units';
import {
  button,
  buttonWith,
  chatRow,
  dialogOf,
  enter,
  exactText,
  expect,
  members,
  namesOf,
  open,
  tab,
  test,
} from '../app';
import { checkOut, comeBack, pay, payInBrowser, payOn, servePaymentHost, serveSite } from '../helpers/checkout';
import { withCard } from '../helpers/posts';

const COURSE = 'Options from the ground up';
const OMAR = 'member-silent';
const PACKAGE = 'https://community.example/pick-package/year';

test.beforeEach(servePaymentHost);
test.beforeEach(serveSite);

const settled = (page: Page) =>
  page.waitForFunction(() =>
    Object.values(localStorage).some((value) => value.includes('"user_has_any_paid_subscription":true')),
  );

const fromStore = (name: string) => async (page: Page) => {
  await tab(page, 'Store').click();
  await page.getByPlaceholder('Search offerings').fill(name);
  await button(page, name).click();
};

type Door = {
  state?: (backend: SampleBackend) => void;
  press: (page: Page) => Promise<void>;
  /** What to press after the purchase, if not the same. */
  pressAgain?: (page: Page) => Promise<void>;
  opens: string;
};

const doors: Record<string, Door> = {
  'a course card': { press: fromStore(COURSE), opens: 'CoursePreview' },
  'a webinar card': { press: fromStore('The budget and your money'), opens: 'WebinarSingleDetailedPage' },
  'a banner': { press: (page) => button(page, 'Banner 1 of 2').click(), opens: 'CoursePreview' },
  'a course between the posts': {
    state: (backend) => withCard(backend, 'course-options'),
    press: (page) => button(page, `Know More: ${COURSE}`).click(),
    opens: 'CoursePreview',
  },
  'a webinar between the posts': {
    state: (backend) => withCard(backend, 'webinar-budget'),
    press: (page) => button(page, 'Know More: The budget and your money').click(),
    opens: 'WebinarSingleDetailedPage',
  },
  'a group of the network': {
    async press(page) {
      await tab(page, 'Network').click();
      await chatRow(page, 'Rent or buy').click();
      await button(dialogOf(page), 'Become a Member').click();
    },
    pressAgain: (page) => chatRow(page, 'Rent or buy').click(),
    opens: 'GroupChat',
  },
  'a tool': {
    state: (backend) => backend.reset('club'),
    async press(page) {
      await tab(page, 'Tools').click();
      await buttonWith(page, 'Davozuv').click();
    },
    opens: 'CustomWebView',
  },
  'the Money tab': {
    state: (backend) => backend.reset('club'),
    press: (page) => buttonWith(page, 'Save').click(),
    opens: 'HubbleWebView',
  },
  'the way in with a broker': {
    async press(page) {
      await open(page, 'BrokerDetails');
      await button(page, 'Purchase Now').click();
      await page.evaluate('navigationRef.goBack()');
    },
    pressAgain: fromStore(COURSE),
    opens: 'CoursePreview',
  },
  'the disclaimer': {
    state(backend) {
      backend.reset('masterSubscription');
      backend.state.tabs = [{ value: 'premium', label: 'Store' }];
    },
    async press(page) {
      await fromStore(COURSE)(page);
      await button(dialogOf(page), 'Ok').click();
    },
    pressAgain: (page) => button(page, COURSE).click(),
    opens: 'CoursePreview',
  },
};

for (const [door, { state, press, pressAgain = press, opens }] of Object.entries(doors)) {
  test(`after a purchase ${door} opens what was bought`, async ({ page, backend }) => {
    state?.(backend);
    await page.setViewportSize({ width: 390, height: 3000 });
    await enter(page, members.silent);
    await payInBrowser(page, press);
    await settled(page);
    await pressAgain(page);
    await expect.poll(async () => (await namesOf(page)).at(-1)).toBe(opens);
    expect(page.context().pages()).toHaveLength(1);
  });
}

test('after a purchase the Chats tab shows the chats, also if only its press finds the payment', async ({
  page,
  backend,
}) => {
  const redirect_url = '/checkout/jcp/channel-paid?planID=p1&authToken=member-silent.site';
  backend.state.tabs = [
    { value: 'feed', label: 'Feed' },
    { value: 'messages', label: 'Chats', redirect_url },
  ];
  await enter(page, members.silent);
  const opened = page.waitForEvent('popup');
  await tab(page, 'Chats').click();
  const shop = await opened;
  await payOn(shop);
  await shop.close();
  await page.clock.setFixedTime(Date.now() + MINUTE);
  await tab(page, 'Chats').click();
  await expect(chatRow(page, 'Morning calls')).toBeVisible();
  expect(page.context().pages()).toHaveLength(1);
});

const pages: Record<string, (page: Page) => Promise<void>> = {
  'a push about a package': (page) => open(page, 'CustomWebView', { auth: true, sells: true, uri: PACKAGE }),
  'a package link': (page) => open(page, 'CommonLoadingScreenTwoProps', { type: 'pick-package', id: 'year' }),
  'an offering sold in a package': (page) =>
    open(page, 'CoursePreview', {
      refCode: 'options',
      is_part_of_ship: 'true',
      url_prefix: 'community.example/pick-package/',
      slug: 'year',
    }),
};

for (const [door, press] of Object.entries(pages)) {
  test(`a purchase on the page of ${door} counts once the page has closed`, async ({ page }) => {
    await enter(page, members.silent);
    await press(page);
    await payOn(page.frameLocator('iframe'));
    await button(page, 'Back').last().click();
    await settled(page);
    await fromStore(COURSE)(page);
    await expect.poll(() => namesOf(page)).toEqual(['Home', 'CoursePreview']);
  });
}

for (const [route, params, label] of [
  ['CoursePreview', { refCode: 'first-portfolio' }, 'BUY NOW'],
  ['WebinarSingleDetailedPage', { refCode: 'budget' }, 'BUY NOW'],
  ['Cohort', { refCode: 'retire-early' }, 'BUY NOW'],
  ['AutomationGroupSingleDetailedPage', { refCode: 'swing' }, 'BUY NOW, ₹799 for 1 month'],
  ['SingleLockedMessage', { refCode: 'picks' }, /^UNLOCK FOR/],
  ['ChannelChat', { refID: 'channel-paid', channelType: 'BroadcastChannelPaid' }, '₹499 for 1 month'],
] as const) {
  test(`a payment that is booked after the return still opens ${route}`, async ({ page }) => {
    await enter(page, members.reader);
    await open(page, route, params);
    const checkout = await checkOut(page, label);
    const readAgain = page.waitForResponse(/profilesettings|fetchusersettings/i);
    await comeBack(page);
    await readAgain;
    await buttonWith(checkout, 'Pay').click();
    await expect(buttonWith(page, label).first()).toBeHidden();
  });
}

test('a slow answer from before the payment changes nothing', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'CoursePreview', { refCode: 'first-portfolio' });
  const checkout = await checkOut(page, 'BUY NOW');
  const answer = backend.hold('getCourseFromRefcodev2', { isDone: true });
  await comeBack(page);
  await expect.poll(() => backend.callsOf('getCourseFromRefcodev2')).toHaveLength(2);
  await pay(page, checkout);
  await expect(button(page, 'BUY NOW')).toBeHidden();
  const answered = page.waitForResponse(/fetch_course\/ref/);
  answer();
  await answered;
  await page.evaluate(() => new Promise(requestAnimationFrame));
  await expect(button(page, 'BUY NOW')).toBeHidden();
});

type Buyer = {
  prepare?: (backend: SampleBackend) => void;
  name: string;
  /** Opens the page that a card doesn't lead to before the purchase. */
  page?: [route: string, refCode: string];
  buys: string | RegExp;
  /** Proves on the page that it is bought. */
  shows: string;
};

/** In a community that sells its offerings as one membership. */
const buyers: Record<string, Buyer> = {
  'a visitor': {
    name: 'Your first portfolio in five steps',
    page: ['CoursePreview', 'first-portfolio'],
    buys: 'SUBSCRIBE',
    shows: 'Lessons',
  },
  "a holder of a membership that doesn't include the course": {
    prepare: ({ state }) => (packageByCode(state, MASTER_PACKAGE).buyers[OMAR] = bought('yearly', 0, 365)),
    name: 'Rent or buy',
    buys: 'BUY NOW',
    shows: 'Lessons',
  },
  'anybody, if the course is free': {
    prepare: ({ state }) => (courseById(state, 'course-rent-or-buy').price = 0),
    name: 'Rent or buy',
    buys: 'BUY NOW',
    shows: 'Lessons',
  },
  'a visitor of a webinar for premium members': {
    prepare({ state }) {
      const access = { free_for_premium_users: false, available_for_all_users: false };
      webinarById(state, 'webinar-balance-sheets').state = { ...access, only_for_premium_members: true, is_free: true };
    },
    name: 'Reading a balance sheet in twenty minutes',
    buys: 'SUBSCRIBE',
    shows: 'Your joining link',
  },
};

/** Counts the checkouts that open. A tab that closes without a page doesn't count. */
function countCheckouts(page: Page) {
  const opened: string[] = [];
  page.context().on('request', (request) => {
    if (request.isNavigationRequest() && /^https:/.test(request.url())) opened.push(request.url());
  });
  return opened;
}

const prepareMembership = (backend: SampleBackend) => {
  backend.reset('masterSubscription');
  backend.state.metadata.disclaimer_text = undefined;
};

for (const [who, { prepare, name, page: own, buys, shows }] of Object.entries(buyers)) {
  test(`${who} pays once`, async ({ page, backend }) => {
    prepareMembership(backend);
    prepare?.(backend);
    await enter(page, members.silent);
    if (own) await open(page, own[0], { refCode: own[1] });
    else await fromStore(name)(page);
    await payInBrowser(page, () => button(page, buys).click());
    await expect(button(page, buys)).toBeHidden();
    await expect(exactText(page, shows).first()).toBeVisible();

    const checkouts = countCheckouts(page);
    await page.evaluate('navigationRef.goBack()');
    await (own ? fromStore(name)(page) : button(page, name).click());
    await expect(exactText(page, shows).first()).toBeVisible();
    await expect(button(page, buys)).toBeHidden();
    expect(checkouts).toEqual([]);
  });
}

test('a card leads to the package that sells the course until it is bought', async ({ page, backend }) => {
  prepareMembership(backend);
  courseById(backend.state, 'course-options').packagePage = 'https://community.example/pick-package/trader';
  await enter(page, members.silent);
  await payInBrowser(page, fromStore(COURSE));
  const checkouts = countCheckouts(page);
  await button(page, COURSE).click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CoursePreview']);
  await expect(page.getByText('SUBSCRIBE')).toHaveCount(0);
  expect(checkouts).toEqual([]);
});

test('a press right after the return waits for the purchase, also on a slow line', async ({ page, backend }) => {
  await enter(page, members.silent);
  let answer = () => {};
  await payInBrowser(page, async () => {
    await fromStore(COURSE)(page);
    answer = backend.hold('fetchUserSettings');
  });
  const checkouts = countCheckouts(page);
  await button(page, COURSE).click();
  answer();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CoursePreview']);
  expect(checkouts).toEqual([]);
});

test('a press finds a payment that was booked since the last look', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'CoursePreview', { refCode: 'first-portfolio' });
  const checkout = await checkOut(page, 'BUY NOW');
  await payOn(checkout);
  await checkout.close();
  const checkouts = countCheckouts(page);
  await page.clock.setFixedTime(Date.now() + HOUR);
  await button(page, 'BUY NOW').click();
  await expect(page.getByText(/^Course valid till/)).toBeVisible();
  await expect(button(page, 'BUY NOW')).toBeHidden();
  expect(checkouts).toEqual([]);
});

test('a press that finds the membership paid opens what was locked', async ({ page, backend }) => {
  backend.reset('club');
  await enter(page, members.silent);
  await tab(page, 'Money').click();
  const partner = buttonWith(page, 'Buy gold');
  const opened = page.waitForEvent('popup');
  await partner.click();
  const shop = await opened;
  await payOn(shop);
  await shop.close();
  await page.clock.setFixedTime(Date.now() + MINUTE);
  const partners = page.context().waitForEvent('request', (request) => request.url().includes('partner=gold'));
  await partner.click();
  await partners;
});

test('a purchase is still looked for after the phone has ended the app', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'CoursePreview', { refCode: 'first-portfolio' });
  const checkout = await checkOut(page, 'BUY NOW');
  await page.reload();
  await expect(tab(page, 'Profile')).toBeVisible();
  await open(page, 'CoursePreview', { refCode: 'first-portfolio' });
  await expect(button(page, 'BUY NOW')).toBeVisible();
  await payOn(checkout);
  await expect(button(page, 'BUY NOW')).toBeHidden();
});

test('a double press opens one checkout, and an unpaid one opens again, however slow the line', async ({
  page,
  backend,
}) => {
  await enter(page, members.reader);
  await open(page, 'CoursePreview', { refCode: 'first-portfolio' });
  const checkouts = countCheckouts(page);
  await button(page, 'BUY NOW').dblclick();
  await expect.poll(() => checkouts).toHaveLength(1);
  backend.next('getCourseFromRefcodev2', ...Array(3).fill({ delay: 20_000 }));
  await comeBack(page);
  await checkOut(page, 'BUY NOW');
  expect(checkouts).toHaveLength(2);
});

test('the checkout gets the name and the e-mail that the member has just changed', async ({ page }) => {
  await enter(page, members.silent);
  await open(page, 'UserProfileSettings');
  await button(page, 'Edit').click();
  await page.getByRole('dialog', { name: 'Verification' }).getByLabel('Enter your email').fill('omar@new.example');
  await button(page, 'Send OTP').click();
  await page.getByLabel('Code').fill('123456');
  await expect(page.getByText('Email verified')).toBeVisible();
  await page.getByLabel('First name').fill('Umar');
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  const opened = page.waitForEvent('popup');
  await button(page, 'Banner 1 of 2').click();
  await expect(await opened).toHaveURL(/&email=omar%40new.example&name=Umar%20/);
});
