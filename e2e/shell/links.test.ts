import type { Locator } from '@playwright/test';

import { enter, expect, members, namesOf, open, screensOf, signIn, test } from '../app';
import { comeBack } from '../helpers/checkout';
import { begin, topRow } from '../helpers/composing';
import { bubbles } from '../helpers/conversation';
import { fill } from '../helpers/messages';

test.use({ showsDeveloperButton: true });

/** Allows time to load the home and then the linked screen's code. */
const A_START = { timeout: 20_000 };

test('a deep link opens its screen above the home, also after sign-in', async ({ page }) => {
  await page.goto('/jgp/abc?ref=xy');
  await expect(page).toHaveURL('/');
  await signIn(page, members.reader);
  await expect
    .poll(() => screensOf(page))
    .toEqual([{ name: 'Home' }, { name: 'GroupChat', params: { refID: 'abc', channelType: 'GroupsPaid', ref: 'xy' } }]);
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();

  const asked: string[] = [];
  await page.route('https://community.example/**', (route) => {
    asked.push(route.request().url());
    return route.fulfill({ contentType: 'text/html', body: 'A web page' });
  });
  const withoutScreen = ['/lm/x?ref=xy&sub1=a%20b', '/ishaan', '/ishaan/service/7'];
  for (const path of withoutScreen) {
    await page.goto(path);
    await expect(page.frameLocator('iframe').getByText('A web page')).toBeVisible(A_START);
  }
  expect(asked).toEqual(withoutScreen.map((path) => `https://community.example${path}`));

  // A wide window shows the app in a frame.
  await page.setViewportSize({ width: 1200, height: 844 });
  await page.goto('/leaderboard');
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Leaderboard' })).toBeVisible(A_START);
  await expect(page).toHaveURL('/');
});

test('loading routes leave only the home and their target screens on the stack', async ({ page }) => {
  const routes = {
    CommonLoadingScreen: ['EventsList'],
    CommonLoadingScreenTwoProps: ['SingleEvent'],
    LoadingChannelScreen: ['ChannelChat'],
    LoadingChannelPaidScreen: ['ChannelChat'],
    LoadingGroupScreen: ['GroupChat'],
    LoadingGroupPaidScreen: ['GroupChat'],
    LoadingProfileScreen: ['Profile'],
    LoadingLockedMessageScreen: ['SingleLockedMessage'],
    LoadingAutomationGroupScreen: ['AutomationGroupSingleDetailedPage'],
    LoadingAutomationChatScreen: ['AutomationGroupSingleDetailedPage'],
    LoadingCourseScreen: ['CoursePreview'],
    LoadingWebinarScreen: ['WebinarSingleDetailedPage'],
    LoadingNotificationSettingsScreen: ['NotificationSettings'],
    LoadingSupportScreen: ['GroupChat'],
    LoadingReferScreen: ['Refer'],
    LoadingOfferScreen: [],
    LoadingExploreViewScreen: [],
    LoadingBookingsScreen: ['CheckUpcomingAndPreviousCallsAndQueries'],
    LoadingFormResponseScreen: ['CheckUpcomingAndPreviousCallsAndQueries', 'FormResponse'],
    LoadingOneVOneScreen: ['AddNewPersonalInteraction'],
  };
  await enter(page, members.reader);
  for (const [route, targets] of Object.entries(routes)) {
    await open(page, 'SingleActivity');
    await open(page, route, { type: 'events', id: '7', refID: 'abc', refCode: 'abc' });
    await expect.poll(() => namesOf(page), { message: route, intervals: [50] }).toEqual(['Home', ...targets]);
    await open(page, route);
    await expect.poll(() => namesOf(page), { message: route, intervals: [50] }).not.toContain(route);
  }
  await open(page, 'LoadingChannelPaidScreen', { refID: 'abc', ref: 'xy' });
  await expect
    .poll(() => screensOf(page))
    .toEqual([
      { name: 'Home' },
      { name: 'ChannelChat', params: { refID: 'abc', channelType: 'BroadcastChannelPaid', ref: 'xy' } },
    ]);
});

test("the browser's Back closes an open overlay, then goes back a screen", async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Developer' }).click();
  await page.getByRole('button', { name: 'Components' }).click();
  await page.getByRole('button', { name: 'Dialogs and messages' }).click();
  for (const [name, content] of [
    ['Question', 'You are exiting the page.'],
    ['Open the sheet', 'As high as what it holds.'],
  ] as const) {
    await page.getByRole('button', { name }).click();
    await expect(page.getByText(content)).toBeVisible();
    await page.goBack();
    await expect(page.getByText(content)).toBeHidden();
  }
  await expect(page.getByRole('heading', { name: 'Dialogs and messages' })).toBeVisible();
  for (const name of ['Dialogs and messages', 'Components', 'Developer']) {
    await page.goBack();
    await expect(page.getByRole('button', { name })).toBeVisible();
  }

  await signIn(page, members.reader);
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
  for (const route of ['Profile', 'Refer', 'Invoice', 'LoadingCourseScreen', 'Affiliate']) await open(page, route);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CoursePreview', 'Affiliate']);
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CoursePreview']);
  // The browser history updates shortly after the screens do.
  const stepsAhead = () => page.evaluate<number>('navigation.entries().length - 1 - navigation.currentEntry.index');
  await expect.poll(stepsAhead).toBe(1);
  await page.goBack();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  await expect.poll(stepsAhead).toBe(2);
  await page.goForward();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CoursePreview']);
});

test("the community's invitation opens the home, also after sign-in", async ({ page, backend }) => {
  const answer = backend.hold('getCommunityDetailsRolesV2');
  await page.goto('/join');
  await signIn(page, members.reader);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CommonLoadingScreen']);
  answer();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('links that members write open screens in the app, and checkouts in the browser', async ({ page, backend }) => {
  const site = 'https://community.example';
  await page.context().route(`${site}/**`, (route) => route.fulfill({ contentType: 'text/html', body: 'A web page' }));
  const text = `${site}/jg/group-open or ${site}/courses/stock-picking?ref=me or ${site}/pick-package/all`;
  const press = async (within: Locator) => {
    await within.getByRole('link', { name: '/jg/' }).click();
    await expect.poll(async () => (await screensOf(page)).at(-1)?.params).toMatchObject({ refID: 'group-open' });
    await page.goBack();
    await within.getByRole('link', { name: '/courses/' }).click();
    const course = { name: 'CoursePreview', params: { refCode: 'stock-picking', ref: 'me' } };
    await expect.poll(async () => (await screensOf(page)).at(-1)).toEqual(course);
    await page.goBack();
    const opened = page.waitForEvent('popup');
    await within.getByRole('link', { name: '/pick-package/' }).click();
    await expect(await opened).toHaveURL(`${site}/pick-package/all`);
    await (await opened).close();
    await comeBack(page);
  };
  begin(backend, { activity_id: 'a-links', caption: text });
  fill(backend, 'group-free', { text });
  await enter(page, members.reader);
  await press(topRow(page));
  await open(page, 'GroupChat', { channelID: 'group-free' });
  await press(bubbles(page));
});
