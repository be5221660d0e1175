import type { Page } from '@playwright/test';

import type { BottomTab } from '../../src/api/records';
import { enter, expect, members, signIn, test } from '../app';

const tab = (value: string, label: string, more: Partial<BottomTab> = {}) => ({ value, label, ...more });
/** The tab labels, without the icon font's glyphs. */
const barOf = async (page: Page) =>
  (await page.getByRole('tab').allTextContents()).map((text) => text.replace(/[^ -~]/g, ''));

test('the tab bar has a fixed order and is never empty', async ({ page, backend }) => {
  const cases: [BottomTab[], string[]][] = [
    [
      [tab('profile', 'Profile'), tab('messages', 'Chats'), tab('feed', 'Feed')],
      ['Feed', 'Chats', 'Profile'],
    ],
    [[], ['Profile']],
    [[tab('feed', 'Feed'), tab('profile', 'Me', { hide_for_user: true })], ['Feed']],
    [[tab('profile', 'Me', { hide_for_user: true })], ['Profile']],
    [
      [tab('ziredaTools', 'x'), tab('tools', 'My tools'), tab('profile', 'Me')],
      ['My tools', 'Me'],
    ],
  ];
  await enter(page, members.reader);
  for (const [tabs, bar] of cases) {
    backend.state.tabs = tabs;
    await page.evaluate(() =>
      Object.keys(localStorage)
        .filter((key) => key.endsWith('/user'))
        .forEach((key) => localStorage.removeItem(key)),
    );
    await page.reload();
    await expect.poll(() => barOf(page)).toEqual(bar);
  }
});

test("the community's own wording shows until a member has signed in", async ({ page, backend }) => {
  backend.state.texts = { 'ENTER PHONE NUMBER': 'Welcome', 'Sign Out': 'Exit' };
  await page.goto('/');
  await expect(page.getByText('Welcome')).toBeVisible();
  await signIn(page, members.reader);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Sign Out')).toBeVisible();
});

test('conditions that block the home', async ({ page, backend }) => {
  backend.reset('gone');
  await page.goto('/');
  await page.evaluate(() => localStorage.setItem('developer.storeUpdate', 'true'));
  await signIn(page, members.reader);
  await expect(page.getByText('Oh Snap!')).toBeVisible();
  await expect(page.getByText('This community is no longer available.')).toBeVisible();

  backend.reset('update');
  await page.reload();
  await expect(page.getByText('Update App')).toBeVisible();

  backend.reset('onboarding');
  await page.reload();
  await expect(page.getByText('Hey Kabir')).toBeVisible();
  await page.getByRole('button', { name: 'Start now' }).click();
  await expect(page.getByText('Interests').first()).toBeVisible();
});

test('the device limit shows immediately on first launch, and after the home on later ones', async ({
  page,
  backend,
}) => {
  await enter(page, members.reader);

  backend.state.logins = { active: 3, limit: 2 };
  const answer = backend.hold('fetchSessionsCheck');
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
  answer();
  await expect(page.getByText("You're logged into 3 devices!")).toBeVisible();
  await page.getByRole('button', { name: 'Logout from this device' }).click();

  await signIn(page, members.reader);
  await expect(page.getByText("You're logged into 3 devices!")).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('the next launch shows the tabs of the last feed at once', async ({ page, backend }) => {
  await enter(page, members.reader);
  await page.getByRole('button', { name: 'switch feed' }).click();
  await page.getByRole('button', { name: 'Learning' }).click();
  const own = page.getByRole('tab', { name: 'My courses' });
  await expect(own).toBeVisible();
  const answer = backend.hold('fetchUserSettings');
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
  await expect(own).toBeVisible({ timeout: 1 });
  answer();
});

test('the last selected feed space wins, regardless of response order', async ({ page, backend }) => {
  await enter(page, members.reader);
  await page.getByRole('tab', { name: 'Profile' }).click();
  const names = ['fetchFeedBanners', 'fetchBottomTabs', 'getCommunityDetailsRolesV2'];
  const answers = names.map((name) => backend.hold(name));

  for (const space of ['Learning', 'Crypto']) {
    await page.getByRole('button', { name: 'Open the menu' }).click();
    await page.getByRole('button', { name: space }).click();
  }
  await expect.poll(() => backend.state.pinnedSpaces).toEqual({ 'member-reader': 'space-crypto' });
  answers.forEach((answer) => answer());
  await page.waitForTimeout(300);
  expect(backend.callsOf('updatePinnedSpace')).toHaveLength(1);
  await expect(page.getByRole('tab', { name: 'My courses' })).toHaveCount(0);
});
