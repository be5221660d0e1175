import { brand } from '../../sample-backend/brand';
import { bodiesOf, button, buttonWith, chatRow, enter, expect, members, namesOf, open, tab, test } from '../app';
import { lastScreen } from '../helpers/forms';
import { enterOneOfSeveral } from '../helpers/severalCommunities';
import { paidFeature, refused } from './helpers';

test('the list opens a free channel and enters another community', async ({ page, backend }) => {
  await enterOneOfSeveral(page, members.reader);
  backend.next('fetchLandingPageData', refused);
  await open(page, 'Communities');
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByText('Start Your Community')).toHaveCount(0);
  await button(page, 'Try again').click();

  await buttonWith(page, /^Market notes/).click();
  expect(await lastScreen(page)).toEqual({
    name: 'ChannelChat',
    params: { channelID: 'channel-public', channelType: 'BroadcastChannel' },
  });
  await expect.poll(() => backend.callsOf('chat.markRead').length).toBeGreaterThan(0);
  await button(page, 'Back').click();

  await button(page, 'My Communities').click();
  await expect(buttonWith(page, 'Clay & Kiln')).toBeHidden();
  await buttonWith(page, 'Morning Miles').click();
  await expect(page.getByRole('heading', { name: 'Morning Miles' })).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home']);
  await expect.poll(() => bodiesOf(backend, 'getUserDetails').at(-1)).toEqual({ community_id: 'community-running' });

  // Back in the first community, its pinned feed space is open again.
  const feeds = () => bodiesOf(backend, 'fetchFeedPageDataV2');
  const [{ space_id }] = feeds() as [{ space_id: string }];
  const before = feeds().length;
  await open(page, 'Communities');
  await buttonWith(page, brand.app_name).first().click();
  await expect.poll(() => feeds().slice(before).at(-1)).toMatchObject({ community_id: brand.community_id, space_id });
});

test("the member's role and tabs follow the community they enter", async ({ page, backend }) => {
  await enterOneOfSeveral(page, members.creator);
  const ownerEvents = () => backend.callsOf('fetchFeedEventsOwner').length;

  await open(page, 'Communities');
  await buttonWith(page, 'Morning Miles').click();
  await expect(page.getByRole('heading', { name: 'Morning Miles' })).toBeVisible();
  await expect(tab(page, 'Store')).toBeVisible();
  await expect(tab(page, 'Dashboard')).toBeHidden();
  await expect(button(page, 'Create')).toHaveCount(0);
  await expect.poll(() => backend.callsOf('fetchFeedEventsUser').length).toBeGreaterThan(0);
  await open(page, 'Network');
  await chatRow(page, 'Rent or buy').click();
  await button(paidFeature(page), 'Cancel').click();

  const before = ownerEvents();
  await open(page, 'Communities');
  await buttonWith(page, 'Clay & Kiln').click();
  await expect(page.getByRole('heading', { name: 'Clay & Kiln' })).toBeVisible();
  await expect(tab(page, 'Dashboard')).toBeVisible();
  await expect(button(page, 'Create')).toBeVisible();
  await expect.poll(ownerEvents).toBeGreaterThan(before);
});

test("a community's page recovers from an error and opens its pictures; without any, one is started", async ({
  page,
  backend,
}) => {
  await enter(page, members.reader);
  await expect.poll(() => backend.callsOf('getCommunityDetails').length).toBe(1);
  backend.next('getCommunityDetails', refused);
  await open(page, 'UserLandingPage');
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(button(page, 'Back')).toBeVisible();
  await button(page, 'Try again').click();
  await button(page, 'Picture 2').click();
  await button(page.getByRole('dialog', { name: 'Pictures' }), 'Close').click();
  await button(page, 'Video 1').click();
  expect(await lastScreen(page)).toMatchObject({ params: { videos: [{ videoUrl: expect.stringContaining('.mp4') }] } });

  backend.state.communities = [];
  await open(page, 'Communities');
  await expect(page.getByText('Welcome Kabir')).toBeVisible();
  await button(page, 'Start Your Community').click();
  expect(await lastScreen(page)).toMatchObject({ name: 'CommunityAddPicture' });
});
