import { brand } from '../../sample-backend/brand';
import { button, enter, expect, field, members, namesOf, open, screensOf, signIn, tab, test } from '../app';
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
