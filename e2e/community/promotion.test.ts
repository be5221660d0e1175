import type { FeedBanner } from '../../src/api/community/banners';
import {
  bodiesOf,
  button,
  checkbox,
  dialogOf,
  enter,
  expect,
  members,
  namesOf,
  open,
  pickFile,
  radio,
  restart,
  test,
} from '../app';
import { lastBody } from '../helpers/forms';
import { fromTop, holding, openPost, REFUSED } from '../helpers/posts';

test('a broadcast goes out only as the screen shows it', async ({ page, backend }) => {
  const send = () => button(page, 'Broadcast Message').click();
  async function write() {
    await page.getByPlaceholder('Add a title').fill(' Live at six ');
    await page.getByPlaceholder('Add description').fill('Bring your questions');
  }
  await enter(page, members.moderator);
  backend.next('fetchPackages', REFUSED);
  await open(page, 'CommNotificationSettings');
  await expect(page.getByText("The packages couldn't be loaded.")).toBeVisible();
  await button(page, 'Try again').click();
  await expect(radio(page, 'Specific package members')).not.toBeChecked();
  await button(page, 'Back').click();
  await open(page, 'CommNotificationSettings');
  await expect(radio(page, 'Specific package members')).toBeChecked();
  await write();
  await send();
  await expect(page.getByText('Please select at least one package.')).toBeVisible();
  await page.getByRole('checkbox', { name: 'First steps' }).click();

  const finish = backend.hold('uploadFiles');
  await pickFile(page, 'ADD MEDIA');
  await expect(page.getByLabel('Uploading image')).toBeVisible();
  await send();
  await expect(page.getByText('Please wait till image upload finish')).toBeVisible();
  finish();
  await expect(page.getByLabel('Uploading image')).toBeHidden();
  await button(page, 'Preview').click();
  await expect(page.getByRole('status').filter({ hasText: 'Live at six' })).toBeVisible();

  backend.next('sendNotificationForPackages', REFUSED, { edit: (reply) => (reply.data.total_users = 125000) });
  await send();
  await expect(page.getByText('Something went wrong, please try again')).toBeVisible();
  await send();
  await expect(dialogOf(page)).toContainText('1,25,000');
  const sent = { title: 'Live at six', ship_ids: ['ship-starter'], image_url: expect.stringContaining('http') };
  expect(bodiesOf(backend, 'sendNotificationForPackages')).toMatchObject([sent, sent]);

  await button(dialogOf(page), 'Close').click();
  await expect(button(page, 'Broadcast Message')).toBeDisabled();
  await write();
  // The app ends, and both the texts and the former recipients come back.
  await restart(page);
  await open(page, 'CommNotificationSettings');
  await expect(page.getByPlaceholder('Add description')).toHaveValue('Bring your questions');
  await expect(page.getByRole('checkbox', { name: 'First steps' })).toBeChecked();
  await radio(page, 'All community members').click();
  backend.next('sendNotification', { edit: (reply) => (reply.data.total_users = 0) });
  await send();
  await expect(dialogOf(page)).toContainText('There are no active members');
  expect(lastBody(backend, 'sendNotification')).not.toHaveProperty('ship_ids');
  await button(page, 'GO TO FEED').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('the outcome of a broadcast shows wherever the creator is by then', async ({ page, backend }) => {
  await enter(page, members.creator);
  const sendAndLeave = async (title: string, exception?: typeof REFUSED) => {
    await open(page, 'CommNotificationSettings');
    await radio(page, 'All community members').click();
    await page.getByPlaceholder('Add a title').fill(title);
    await page.getByPlaceholder('Add description').fill('Bring your questions');
    const answer = backend.hold('sendNotification', exception);
    await button(page, 'Broadcast Message').click();
    await expect.poll(() => lastBody(backend, 'sendNotification')).toMatchObject({ title });
    await button(page, 'Back').click();
    await button(page, 'Leave').click();
    await expect.poll(() => namesOf(page)).toEqual(['Home']);
    answer();
  };
  await sendAndLeave('Live at six');
  await expect(page.getByText('Message Broadcasted successfully')).toBeVisible();
  await sendAndLeave('Live at seven', REFUSED);
  await expect(page.getByText('Broadcast: Something went wrong, please try again')).toBeVisible();
});

test('a banner is added despite failures, shows in the feed, and is reordered', async ({ page, backend }) => {
  await enter(page, members.creator);
  await page.getByRole('tab', { name: 'Profile' }).click();
  backend.next('offerings', REFUSED);
  backend.next('uploadFiles', { status: 500 });
  await open(page, 'AddNewBanner');
  await pickFile(page, 'Upload banner image');
  await page.getByRole('checkbox', { name: 'Markets' }).click();
  await button(page, 'Select product type').click();
  await radio(page, 'Packages').click();
  await expect(button(page, 'Upload banner')).toBeDisabled();
  await button(page, 'Retry banner image').click();
  await button(page, 'Upload banner').click();
  await expect(page.getByText('Please select a product')).toBeVisible();
  await button(page, 'Select product').click();
  await button(page, 'Try again').click();
  await radio(page, 'First steps').click();
  await button(page, 'Upload banner').click();
  await button(page, 'GO TO FEED').click();
  expect(bodiesOf(backend, 'addFeedBannersV2')).toMatchObject([
    { feed_banner: [{ offering_type: 'ships', offering: { id: 'ship-starter' }, spaces: ['space-markets'] }] },
  ]);
  await expect(page.locator(`img[src="${backend.state.feed.banners[0]!.image}"]`).first()).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Feed' })).toHaveAttribute('aria-selected', 'true');

  const ids = backend.state.feed.banners.map(({ id }) => id);
  const rows = page.getByTestId('banner-row');
  const saves = async (order: number[]) => {
    await button(page, 'Save Changes').click();
    const offering_data = order.map((index, place) => ({ _id: ids[index], sort_order: place + 1 }));
    await expect.poll(() => lastBody(backend, 'updateSortedBanners')).toMatchObject({ offering_data });
  };
  await open(page, 'AddNewBanner', { data: backend.state.feed.banners });
  await button(page, 'Re-order').click();
  backend.next('fetchBannersToSort', REFUSED);
  await button(page, 'Continue').click();
  await button(page, 'Try again').click();
  await button(rows.filter({ hasText: 'Course' }), 'Move up').click();
  await saves([1, 0, 2]);
  await expect(page.getByText('Your changes have been saved successfully')).toBeVisible();
  await expect.poll(() => fromTop(rows)).toEqual(holding('Course', 'Package', 'Guidelines'));
  await rows.filter({ hasText: 'Guidelines' }).hover();
  await page.mouse.down();
  await expect(button(page, 'Save Changes')).toBeDisabled();
  await page.mouse.move(195, 130, { steps: 30 });
  await expect.poll(() => fromTop(rows)).toEqual(holding('Guidelines', 'Course', 'Package'));
  await page.mouse.up();
  await saves([2, 1, 0]);
});

test('without feed spaces, editing one new banner leaves the other alone', async ({ page, backend }) => {
  backend.reset('noSpaces');
  const sent = () => (lastBody(backend, 'editFeedBanners') as { feed_banner: FeedBanner[] }).feed_banner;
  await enter(page, members.creator);
  await open(page, 'AddNewBanner');
  await radio(page, 'Outside app link').click();
  for (const url of ['first.org', 'second.org']) {
    await pickFile(page, 'Upload banner image');
    await page.getByPlaceholder('Enter the URL').fill(url);
    await button(page, 'Upload banner').click();
    await button(dialogOf(page), 'Close').click();
    await expect(page.getByRole('img', { name: url })).toBeVisible();
  }
  const [second, ...others] = sent();
  await button(page, 'Back').click();
  await open(page, 'AddNewBanner', { editBanner: second });
  await page.getByPlaceholder('Enter the URL').fill('third.org');
  await button(page, 'Update banner').click();
  await expect(dialogOf(page)).toContainText('updated successfully');
  expect(sent()).toEqual([{ ...second, offering: 'third.org' }, ...others]);
  expect(backend.state.feed.banners).toHaveLength(4);
});

test('a notification from another feed leaves an open banner in its own', async ({ page, backend }) => {
  await enter(page, members.creator);
  const [course, guidelines] = backend.state.feed.banners;
  await open(page, 'AddNewBanner', { editBanner: guidelines });
  await radio(page, 'Outside app link').click();
  await page.getByPlaceholder('Enter the URL').fill('first.org');
  await openPost(page, 'a2', { notifSpaceId: 'space-crypto' });
  await expect.poll(() => Object.values(backend.state.pinnedSpaces)).toEqual(['space-crypto']);
  await button(page, 'Back').click();
  await button(page, 'Update banner').click();
  await expect(dialogOf(page)).toContainText('updated successfully');
  expect(lastBody(backend, 'editFeedBannersV2')).toMatchObject({
    space_id: 'space-markets',
    feed_banner: [{ id: course!.id }, { id: guidelines!.id, offering: 'first.org', spaces: ['space-markets'] }],
  });
  await button(page, 'GO TO FEED').click();
  await expect(page.getByRole('img', { name: 'first.org' })).toHaveCount(0);
});

test('a banner leaves a feed that an unanswered save has put it into', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AddNewBanner', { editBanner: backend.state.feed.banners[0] });
  await checkbox(page, 'Learning').click();
  backend.next('editFeedBannersV2', { isDone: true, status: 504, body: { message: 'No answer' } });
  await button(page, 'Update banner').click();
  await expect(page.getByText('No answer')).toBeVisible();

  await checkbox(page, 'Learning').click();
  await button(page, 'Update banner').click();
  await expect(page.getByText('Your Banner has been updated successfully')).toBeVisible();
  expect(lastBody(backend, 'editFeedBannersV2')).toMatchObject({
    feed_banner: [{ spaces: ['space-markets'], removed_spaces: ['space-learning'] }, {}],
  });
});
