import type { Page } from '@playwright/test';

import { brand } from '../../sample-backend/brand';
import { button, enter, expect, field, members, namesOf, open, screensOf, signIn, tab, test } from '../app';
import { comeBack } from '../helpers/checkout';
import { choose, enterOneOfSeveral, serveSeveral } from '../helpers/severalCommunities';

const MILES = 'Morning Miles';
const POTTERY = 'Clay & Kiln';

test('another community has its own tabs, posts and drafts', async ({ page, backend }) => {
  await enterOneOfSeveral(page, members.creator);
  await open(page, 'AddNewCourse');
  await field(page, 'Course title').fill('Gold');
  await button(page, 'Back').click();
  await button(page, 'I will complete it later').click();

  await button(page, 'Communities').click();
  await choose(page, MILES);
  await expect(page.getByRole('heading', { name: MILES })).toBeVisible();
  await expect(tab(page, 'Store')).toBeVisible();
  await expect(tab(page, 'Dashboard')).toBeHidden();
  expect(backend.callsOf('fetchUserSettings').at(-1)!.headers.communityid).toBe('community-running');

  await button(page, 'Communities').click();
  await choose(page, POTTERY);
  await open(page, 'AddNewCourse');
  await expect(field(page, 'Course title')).toHaveValue('');
  await button(page, 'Back').click();
  await button(page, 'Communities').click();
  await choose(page, brand.app_name);
  await open(page, 'AddNewCourse');
  await expect(field(page, 'Course title')).toHaveValue('Gold');
});

/** Leaves a form that is being sent, and its community. */
async function leaveFor(page: Page, community: string) {
  await button(page, 'Back').click();
  await button(page, 'Leave').click();
  await button(page, 'Communities').click();
  await choose(page, community);
}

test('a save stays in its community when the member opens another one meanwhile', async ({ page, backend }) => {
  await enterOneOfSeveral(page, members.creator);
  await open(page, 'UserProfileSettings');
  await field(page, 'About me').fill('Gardener');
  const answerRead = backend.hold('getUserProfileDetails');
  await button(page, 'Save').click();
  await leaveFor(page, MILES);
  answerRead();
  await expect(page.getByText('Profile: Request failed')).toBeVisible();
  expect(backend.callsOf('updateUserProfileDetails')).toEqual([]);

  await button(page, 'Communities').click();
  await choose(page, brand.app_name);
  await open(page, 'UserProfileSettings');
  await expect(field(page, 'About me')).toHaveValue('Gardener');
  await button(page, 'Back').click();
  await button(page, 'Discard').click();

  await open(page, 'SendLockedMessage', { commID: brand.community_id });
  for (const [name, text] of [
    ['Teaser text', 'A teaser'],
    ['Unlock price', '99'],
    ['Add locked content', 'The secret'],
  ] as const) {
    await field(page, name).fill(text);
  }
  const answerFirst = backend.hold('sendLockedMessageDirect');
  await button(page, 'Save').click();
  await leaveFor(page, MILES);
  answerFirst();
  await expect(page.getByText('Locked message: Sent')).toBeVisible();
  expect(backend.callsOf('createLockedMessageV2')[0]!.headers.communityid).toBe(brand.community_id);
});

test("a press on another community's notification asks before it drops what is unsaved", async ({ page }) => {
  await enterOneOfSeveral(page, members.creator);
  await open(page, 'NetworkLogs');
  await tab(page, 'Pushes').click();
  const data = { is_community: 'true', redirection_type: 'member-list', community_id: 'community-running' };
  for (const title of ['First', 'Second']) {
    await field(page, 'Push').fill(JSON.stringify({ title, data }));
    await button(page, 'Send').click();
  }
  // The form covers them.
  const press = (title: string) => page.getByText(title, { exact: true }).dispatchEvent('click');
  await open(page, 'UserProfileSettings');
  await field(page, 'About me').fill('Gardener');
  await press('First');
  await button(page, 'Cancel').click();
  await press('Second');
  await button(page, 'Discard').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CommMembers']);
  await page.goBack();
  await expect(page.getByRole('heading', { name: MILES })).toBeVisible();
});

test('without a community, a link opens its web page, and the list is read again on the return', async ({
  page,
  context,
  backend,
}) => {
  const all = backend.state.communities;
  backend.reset('noCommunity');
  await context.route('https://community.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'Join here' }),
  );
  await serveSeveral(page);
  await page.goto('/join/club?ref=x');
  const opened = context.waitForEvent('page');
  await signIn(page, members.reader);
  const invitation = await opened;
  await invitation.waitForURL('https://community.example/join/club?ref=x');
  await invitation.close();
  await expect(button(page, 'Sign out')).toBeVisible();
  backend.state.communities = all;
  await comeBack(page);
  await expect(button(page, MILES)).toBeVisible();
  await expect(button(page, 'Sign out')).toBeHidden();
});

test('over the device limit in the only community, the member can sign out', async ({ page, backend }) => {
  backend.reset('oneCommunity');
  backend.state.logins = { active: 3, limit: 2 };
  await serveSeveral(page);
  await page.goto('/');
  await signIn(page, members.reader);
  await button(page, 'Logout from this device').click();
  await button(page, 'Sign out').click();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
});

test('a link that is followed while signed out opens once a community is chosen', async ({ page }) => {
  await serveSeveral(page);
  await page.goto('/jgp/abc');
  await signIn(page, members.reader);
  await button(page, brand.app_name).click();
  await expect
    .poll(() => screensOf(page))
    .toEqual([{ name: 'Home' }, { name: 'GroupChat', params: { refID: 'abc', channelType: 'GroupsPaid' } }]);
});

test('whoever joins a second community can get to both', async ({ page, backend }) => {
  const all = backend.state.communities;
  backend.reset('oneCommunity');
  await serveSeveral(page);
  await page.goto('/');
  await signIn(page, members.reader);
  await expect(button(page, 'Filter')).toBeVisible();
  await expect(button(page, 'Communities')).toBeHidden();
  backend.state.communities = all;
  await page.reload();
  await button(page, 'Communities').click();
  await choose(page, MILES);
});

test('questions before the first visit leave the way to other communities, and out', async ({ page, backend }) => {
  backend.reset('onboarding');
  await serveSeveral(page);
  await page.goto('/');
  await signIn(page, members.reader);
  await button(page, brand.app_name).click();
  await expect(button(page, 'Start now')).toBeVisible();
  await button(page, 'Communities').click();
  await button(page, POTTERY).click();
  await button(page, 'Sign out').click();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
});

test('a list where no community can be entered lets one sign out', async ({ page, backend }) => {
  backend.state.communities = backend.state.communities.filter((entry) => entry.communityDetails.android_redirect_url);
  await serveSeveral(page);
  await page.goto('/');
  await signIn(page, members.reader);
  await expect(page.getByRole('link', { name: 'Play Store' })).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Sign out').click();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
});

for (const [build, start, stack] of [
  ['one community', enter, ['Home']],
  ['several communities', enterOneOfSeveral, ['Home', 'Communities']],
] as const) {
  test(`a menu item that leads to other communities opens ${stack.at(-1)} in a build for ${build}`, async ({
    page,
    backend,
  }) => {
    backend.state.metadata = { side_panel: [{ name: 'Others', key: 'others', redirect: 'Communities', icon: '' }] };
    await start(page, members.creator);
    await tab(page, 'Profile').click();
    await button(page, 'Open the menu').click();
    await button(page, 'Others').click();
    expect(await namesOf(page)).toEqual(stack);
  });
}
