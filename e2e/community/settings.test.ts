import type { Page } from '@playwright/test';

import { button, enter, expect, members, namesOf, open, pickFile, screensOf, signIn, signOut, test } from '../app';

const toggle = (page: Page, name: string) => page.getByRole('switch', { name });

test('community settings are saved, and shown again without a restart', async ({ page, backend }) => {
  const sent = () => backend.callsOf('updateCommunityPermissions').map(({ body }) => body);
  await enter(page, members.creator);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Community Settings').click();
  await expect(page.getByRole('switch').first()).toHaveAccessibleName('Enable user chat support.');

  await toggle(page, 'Enable Top/Recent').click();
  await expect(toggle(page, 'Show recent posts first')).toBeHidden();
  await toggle(page, 'Hide members count').click();
  await toggle(page, 'Hide the feed').click();
  await page.evaluate(() => localStorage.setItem('app/sortType', 'untouched'));
  backend.next('updateCommunityPermissions', { status: 500, body: {} });
  await button(page, 'Save').click();
  await expect(page.getByText('Unable to update settings,Please try again!')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('app/sortType'))).toBe('untouched');

  await button(page, 'Save').click();
  await expect(page.getByText('Please restart the app to apply the latest changes.')).toBeVisible();
  await button(page, 'Okay').click();
  expect(sent()[1]).toEqual({
    community_permissions: expect.objectContaining({ available_feed_type: [], hide_feed: true }),
    permissions: {
      can_user_dm_creator: true,
      can_user_access_member_list: false,
      can_user_dm_user: true,
      hide_members_count: true,
    },
    space_id: 'space-markets',
  });

  await button(page, 'Back').click();
  await button(page, 'Community Settings').click();
  await expect(toggle(page, 'Hide the feed')).toBeChecked();
  await toggle(page, 'Enable user chat support.').click();
  await toggle(page, 'Allow user to view all members list').click();
  await button(page, 'Save').click();
  await expect
    .poll(() => sent()[2])
    .toMatchObject({
      community_permissions: { hide_feed: true },
      permissions: { can_user_dm_creator: false, hide_members_count: true },
    });
  await expect(page.getByText('Settings updated successfully')).toBeVisible();

  await button(page, 'Back').click();
  await signOut(page);
  await signIn(page, members.reader);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(button(page, 'Member List')).toBeVisible();
});

test('settings that failed to load at start-up cannot be saved', async ({ page, backend }) => {
  backend.state.communityRules.send_pn_to_creator_on_post = true;
  backend.next('getCommunityDetails', { status: 500 }, { status: 500 });
  await enter(page, members.creator);
  await expect.poll(() => backend.callsOf('getCommunityDetails')).toHaveLength(1);
  await open(page, 'CommunitySettings');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(toggle(page, 'Send push notifications to admin')).toBeChecked();
});

test("the owner sets both roles' rights; a failure loses nothing", async ({ page, backend }) => {
  await enter(page, members.creator);
  for (const [route, read, save, stored] of [
    ['ModeratorSettings', 'getModeratorRoles', 'saveModeratorRoles', 'moderatorRights'],
    ['AsstModeratorSettings', 'getAsstModeratorRoles', 'saveAsstModeratorRoles', 'assistantRights'],
  ] as const) {
    backend.next(read, { status: 500, body: { message: 'No list today' } });
    await open(page, route);
    await expect(page.getByText('No list today')).toBeVisible();
    await expect(button(page, 'Save')).toBeHidden();
    await button(page, 'Try again').click();
    await toggle(page, 'Allow everything').click();

    backend.next(save, { status: 400, body: { message: `Refused in ${route}` } });
    await button(page, 'Save').click();
    await expect(page.getByText(`Refused in ${route}`)).toBeVisible();
    await button(page, 'Save').click();
    await button(page, 'DONE').click();
    await expect.poll(() => namesOf(page)).toEqual(['Home']);
    expect(backend.state[stored].every(({ value }) => value)).toBe(true);
    expect(backend.callsOf(save)[1]?.body).toMatchObject({ space_id: 'space-markets' });
  }
});

test('rights that were switched on another phone stay as they are there', async ({ page, backend }) => {
  const valueOf = (label: string) => backend.state.moderatorRights.find((right) => right.label === label)!.value;
  await enter(page, members.creator);
  await open(page, 'ModeratorSettings');
  await toggle(page, 'Edit the guidelines').click();
  backend.state.moderatorRights = backend.state.moderatorRights.map((right) => ({
    ...right,
    value: right.label !== 'Manage feed banners' && right.value,
  }));
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  expect([valueOf('Edit the guidelines'), valueOf('Manage feed banners')]).toEqual([true, false]);
});

async function describeFeed(page: Page) {
  await page.getByPlaceholder('Enter Name').fill('Gold');
  await page.getByPlaceholder('Enter Description').fill('Bars and bonds');
}

test('a new feed space needs an uploaded cover, and leads on to the packages', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AddFeed');
  await describeFeed(page);
  await button(page, 'Save').click();
  await expect(page.getByText('Please upload banner.')).toBeVisible();

  const fail = backend.hold('uploadFiles', { status: 500 });
  await pickFile(page, 'Upload cover image');
  await expect(page.getByLabel('Uploading cover image')).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('Please wait till image upload finish')).toBeVisible();
  fail();
  await expect(page.getByText('Media Upload Failed.')).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('Please upload banner.')).toBeVisible();
  await button(page, 'Retry cover image').click();
  await expect(button(page, 'Change cover image').locator('img[src*="/uploads/"]')).toBeVisible();

  await toggle(page, 'Enable Jobs plug-in.').click();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  expect(backend.callsOf('createFeedSpace').map(({ body }) => body)).toEqual([
    {
      name: 'Gold',
      description: 'Bars and bonds',
      space_banner_url: expect.stringContaining('/uploads/'),
      permissions: {
        can_create_post: false,
        can_create_poll: false,
        can_create_qna: false,
        can_create_question: false,
        can_comment_on_post: true,
      },
      enabled_plugins: expect.arrayContaining([{ key: 'jobs', value: 'Jobs', enabled: true }]),
    },
  ]);
  await expect
    .poll(async () => (await screensOf(page)).at(-1))
    .toEqual({
      name: 'AddToPackage',
      params: { offeringType: 'Feed', offeringId: backend.state.spaces.at(-1)!.space_id },
    });
});

test("a community's first feed takes its posts along, and leads back whatever the response asks", async ({
  page,
  backend,
}) => {
  backend.reset('noSpaces');
  await enter(page, members.creator);
  await open(page, 'AddFeed');
  await describeFeed(page);
  await pickFile(page, 'Upload cover image');
  await expect(button(page, 'Change cover image').locator('img[src*="/uploads/"]')).toBeVisible();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  await expect(page.getByRole('heading', { name: backend.state.spaces[0]!.name })).toBeVisible();
  await expect(button(page, 'Post menu').first()).toBeVisible();
  await expect(button(page, 'Banner 1 of 2')).toBeVisible();
});

test('editing the open feed renames its header', async ({ page, backend }) => {
  await enter(page, members.creator);
  backend.next('fetchSpaceDetails', { status: 500 });
  await open(page, 'AddFeed', { item: { id: 'space-markets' } });
  await expect(page.getByText('Fetch space roles failed, please try again.')).toBeVisible();
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Try again').click();

  await page.getByPlaceholder('Enter Name').fill('Market watch');
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await expect(page.getByRole('heading', { name: 'Market watch' })).toBeVisible();
  expect(backend.callsOf('updateFeedSpace')[0]?.body).toMatchObject({
    role_id: 'role-space-markets',
    update_obj: { space_banner_url: expect.stringContaining('cover-markets') },
    updated_role_object: { can_create_post: true },
  });
});
