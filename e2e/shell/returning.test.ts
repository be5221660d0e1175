import type { Page } from '@playwright/test';

import { post } from '../../sample-backend/posts/store';
import {
  bodiesOf,
  button,
  chatRow,
  enter,
  exactText,
  expect,
  field,
  members,
  open,
  tab,
  test,
  visibleText,
} from '../app';
import { feedIsCached, wheel } from '../helpers/measure';
import { leaveApp, loseNetwork } from '../helpers/network';

const refused = { status: 500 };
const tabsOf = (page: Page) => page.getByRole('tab').allTextContents();

const forget = (page: Page, ...entries: string[]) =>
  page.evaluate((names) => {
    const isNamed = (key: string) => names.some((name) => key.endsWith(`/${name}`));
    Object.keys(localStorage)
      .filter(isNamed)
      .forEach((key) => localStorage.removeItem(key));
  }, entries);

test('after a start without a network, everything loads once it is back', async ({ page, backend }) => {
  await enter(page, members.creator);
  await feedIsCached(page);
  const tabs = await tabsOf(page);
  // A cached role would hide that it isn't loaded.
  await forget(page, 'community');
  backend.state.posts.unshift(post({ caption: 'Written overnight' }));

  const restore = await loseNetwork(page);
  await page.reload();
  await tab(page, 'Chats').click();
  await expect(visibleText(page, 'Unable to load your conversations!')).toBeVisible();
  await restore();
  await expect(chatRow(page, '').first()).toBeVisible();

  await tab(page, 'Feed').click();
  await expect(exactText(page, 'Written overnight')).toBeVisible();
  await expect(button(page, 'Create')).toBeVisible();
  expect(await tabsOf(page)).toEqual(tabs);
  await exactText(page, 'Written overnight').click();
  await expect(field(page, 'Write a comment')).toBeVisible();
});

test('the same with an empty cache', async ({ page }) => {
  await enter(page, members.creator);
  await feedIsCached(page);
  const tabs = await tabsOf(page);
  await forget(page, 'user', 'community', 'activities', 'eventsList', 'v2banners');

  const restore = await loseNetwork(page);
  await page.reload();
  await expect(button(page, 'Try again')).toBeVisible();
  await restore();
  await expect(button(page, 'Create')).toBeVisible();
  await expect(page.getByTestId('feed-row').first()).toBeVisible();
  expect(await tabsOf(page)).toEqual(tabs);
});

test("a failed request for the member's role or chats counts only until the next return", async ({ page, backend }) => {
  backend.next('getCommunityDetailsRolesV2', refused);
  backend.next('fetchIsPartOfChat', refused, { edit: ({ data }) => (data.isPartOfChat = false) });
  await enter(page, members.creator);
  await tab(page, 'Chats').click();
  await expect(chatRow(page, '').first()).toBeVisible();
  const comeBack = await leaveApp(page);
  await comeBack(1);
  await expect(visibleText(page, 'You have not joined any channels yet.')).toBeVisible();
  await tab(page, 'Feed').click();
  await expect(button(page, 'Create')).toBeVisible();
});

test('a return costs requests only for what is old and on the screen', async ({ page, backend, context }) => {
  await enter(page, members.reader);
  await tab(page, 'Store').click();
  await expect.poll(() => backend.callsOf('offerings')).toHaveLength(1);
  await tab(page, 'Feed').click();
  await expect(page.getByTestId('feed-row').first()).toBeVisible();
  await page.waitForLoadState('networkidle');

  backend.calls = [];
  await context.setOffline(true);
  await context.setOffline(false);
  await (
    await leaveApp(page)
  )(10);
  await (
    await leaveApp(page)
  )(60);
  const sections = ['fetchFeedBanners', 'fetchFeedEventsUser', 'fetchTestimonials'];
  const rights = ['fetchBottomTabs', 'fetchUserSettings', 'getCommunityDetailsRolesV2'];
  const names = () => backend.calls.map(({ name }) => name).sort();
  const expected = [...rights, ...sections, 'fetchFeedPageDataV2'].sort();
  await expect.poll(names).toEqual(expected);
  await page.waitForLoadState('networkidle');
  expect(names()).toEqual(expected);
});

test('a further page that failed loads on return', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'ListOppurtunities');
  await expect(exactText(page, 'Equity research analyst')).toBeVisible();
  const refuse = backend.hold('jobsFetchV2', refused);
  const pages = () => backend.callsOf('jobsFetchV2').length;
  await expect.poll(() => wheel(page, 2000).then(pages), { intervals: [100] }).toBe(2);
  // Scrolling on would repeat it too.
  refuse();
  await expect(button(page, 'Try again')).toBeInViewport();
  await (
    await leaveApp(page)
  )(1);
  await expect(exactText(page, 'Member support, weekends')).toBeVisible();
  expect(bodiesOf(backend, 'jobsFetchV2')).toMatchObject([0, 10, 10].map((offset) => ({ offset })));
});
