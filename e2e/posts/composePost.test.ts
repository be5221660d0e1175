import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { pictures } from '../../sample-backend/posts/everyKind';
import type { SampleBackend } from '../../sample-backend/server';
import { button, enter, expect, field, members, namesOf, open, pickFile, restart, test } from '../app';
import {
  begin,
  choose,
  compose,
  createFeed,
  enterAndCompose,
  enterAndEdit,
  flipFeeds,
  refuseTwice,
  sent,
  topRow,
  watchMicrophone,
} from '../helpers/composing';
import { feedIsCached } from '../helpers/measure';

const buffer = readFileSync('sample-backend/media/picture.jpg');
const photos = (...names: string[]) => names.map((name) => ({ name, mimeType: 'image/jpeg', buffer }));
const text = (page: Page) => field(page, 'Text of the post');
const fileNames = (backend: SampleBackend, call: string) =>
  sent(backend, call).activity.media.map(({ url }) => url?.split('/').pop());

test.beforeEach(({ backend }) => begin(backend, { caption: 'An older post' }));

test('without a feed, the creator is led to a new one, and the draft is posted there', async ({ page, backend }) => {
  backend.reset('newCommunity');
  Object.assign(backend.state, { metadata: { has_spaces: true } });
  backend.state.members[0]!.firstName = 'Ishaan';
  await enterAndCompose(page, 'Post');
  await text(page).fill('The first of many');
  await button(page, 'Post').click();
  // Beside the button that creates one, and in the message.
  await expect(page.getByText('There is no feed yet.')).toHaveCount(2);
  await button(page, 'Add New Feed').click();
  await createFeed(page, 'Town square');
  await button(page, 'Confirm Settings').click();
  await button(page, 'OK').click();
  await expect(button(page, 'Posting to : Town square')).toBeVisible();
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully in Town square space')).toBeVisible();
  await expect(topRow(page)).toContainText('The first of many');
});

test('an admin chooses the feeds, and only a post to the active feed appears in it', async ({ page, backend }) => {
  await enterAndCompose(page, 'Post');
  await text(page).fill('For the others');
  await flipFeeds(page, 'General');
  await button(page, 'Post').click();
  await expect(page.getByText('Please select at least one Feed.')).toBeVisible();
  expect(backend.callsOf('createPostV2')).toEqual([]);

  await flipFeeds(page, 'Jobs', 'News');
  await expect(button(page, 'Posting to : 2 Feeds')).toBeVisible();
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully in 2 spaces')).toBeVisible();
  expect(sent(backend, 'createPostV2')).toMatchObject({
    space_id: 'space-markets',
    spaces: ['space-news', 'space-jobs'],
  });
  await expect(topRow(page)).toContainText('An older post');

  await compose(page, 'Post');
  await text(page).fill(' #a here #b #a ');
  await button(page, 'Post').dblclick();
  await expect(page.getByText('Post added successfully in General space')).toBeVisible();
  await expect(page.getByText('#a here #b #a')).toBeInViewport();
  expect(backend.callsOf('createPostV2')).toHaveLength(2);
  expect(sent(backend, 'createPostV2').activity).toEqual({
    activity_type: 'POST',
    attachment_type: 'text',
    caption: '#a here #b #a',
    hashtags: ['#a', '#b', '#a'],
    tags: [],
    media: [{ text: '', url: '', media_type: '', thumbnail_url: '' }],
  });
});

for (const [role, member, author, seesPremium] of [
  ['a moderator', members.moderator, 'Ishaan Dravenholt', true],
  ['an assistant', members.assistant, 'Tara Menon', true],
  ['a member', members.reader, 'Kabir Sethi', false],
] as const) {
  test(`${role} posts as ${author} to the active feed`, async ({ page, backend }) => {
    begin(backend);
    await enter(page, member);
    await button(page, 'Filter').click();
    await expect(page.getByRole('radio').first()).toHaveAccessibleName('Admin Posts');
    await expect(page.getByRole('radio', { name: 'Premium' })).toBeVisible();
    await page.keyboard.press('Escape');

    await compose(page, 'Post');
    await expect(page.getByText(author)).toBeVisible();
    await expect(page.getByText('Posting to')).toBeHidden();
    await button(page, 'Add Tag').click();
    await expect(page.getByRole('radio')).toHaveCount(seesPremium ? 4 : 3);
    await expect(page.getByRole('radio', { name: 'Premium' })).toHaveCount(Number(seesPremium));
  });
}

test('half a post is published in the feed where it is finished, unless others were chosen', async ({
  page,
  backend,
}) => {
  const goTo = (space_id: string) => {
    backend.state.pinnedSpaces = Object.fromEntries(backend.state.members.map(({ id }) => [id, space_id]));
    return restart(page);
  };
  await enterAndCompose(page, 'Post', members.reader);
  await text(page).fill('Half a post');
  await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain('Half');
  await goTo('space-news');
  await compose(page, 'Post');
  await expect(text(page)).toHaveValue('Half a post');
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully in News space')).toBeVisible();
});

test('a rejected post keeps its text, tag, files and feeds', async ({ page, backend }) => {
  await enterAndCompose(page, 'Post');
  await pickFile(page, 'Documents', 'sample-backend/media/document.pdf');
  await text(page).fill('The worksheet');
  await choose(page, 'Add Tag', 'Learning');
  await flipFeeds(page, 'News');
  await refuseTwice(page, backend, 'createPostV2', 'Post');
  await button(page, 'Post').click();
  await expect(topRow(page)).toContainText('document.pdf');
  expect(sent(backend, 'createPostV2')).toMatchObject({
    spaces: ['space-markets', 'space-news'],
    activity: {
      attachment_type: 'document',
      caption: 'The worksheet',
      tags: [{ label: 'Learning', value: 'learning' }],
      media: [{ name: 'document.pdf', media_type: 'application/pdf', size: expect.any(Number) }],
    },
  });
});

test('a half-written post is there with its photo, tag and feeds after the app has ended', async ({
  page,
  backend,
}) => {
  await enterAndCompose(page, 'Post');
  await pickFile(page, 'Photos', photos('kept.jpg'));
  await expect(page.getByText('media upload successful!')).toBeVisible();
  await choose(page, 'Add Tag', 'Learning');
  await flipFeeds(page, 'News');
  await text(page).fill('Half a post');
  await expect.poll(() => page.evaluate(() => localStorage.getItem('app/keptTexts'))).toContain('Half a post');
  await page.reload();
  await compose(page, 'Post');
  await expect(text(page)).toHaveValue('Half a post');
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully in 2 spaces')).toBeVisible();
  expect(fileNames(backend, 'createPostV2')).toEqual(['kept.jpg']);
  expect(sent(backend, 'createPostV2').activity.tags).toMatchObject([{ label: 'Learning' }]);
});

test('posting waits for uploads, and sends what the preview shows', async ({ page, backend }) => {
  await enterAndCompose(page, 'Post');
  const answerFirst = backend.hold('uploadFiles');
  await pickFile(page, 'Photos', photos('late.jpg'));
  await expect.poll(() => backend.callsOf('uploadFiles')).toHaveLength(1);
  backend.next('uploadFiles', { status: 500 });
  await pickFile(page, 'Add photos', photos('retried.jpg'));
  await expect(page.getByText('Media upload failed, Please try again.')).toBeVisible();
  await pickFile(page, 'Add photos', photos('quick.jpg'));
  await expect(page.getByText('media upload successful!')).toBeVisible();
  await expect(button(page, 'Post')).toBeDisabled();

  await button(page, 'Retry photo 2').click();
  await expect.poll(() => backend.callsOf('uploadFiles')).toHaveLength(4);
  backend.hold('uploadFiles');
  await pickFile(page, 'Add photos', photos('removed.jpg'));
  await button(page, 'Remove photo 4').click();
  await expect.poll(() => backend.callsOf('uploadFiles')).toHaveLength(5);
  backend.next('uploadFiles', { status: 400 });
  await pickFile(page, 'Add photos', photos('failed.jpg'));
  await expect(button(page, 'Retry photo 4')).toBeVisible();
  answerFirst();
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully')).toBeVisible();
  expect(fileNames(backend, 'createPostV2')).toEqual(['late.jpg', 'retried.jpg', 'quick.jpg']);
});

test('rejects too many or too large photos, and allows a video only on its own', async ({ page, backend }) => {
  await enterAndCompose(page, 'Post');
  await pickFile(page, 'Photos', photos(...Array.from({ length: 26 }, (_, index) => `${index}.jpg`)));
  await expect(page.getByText('Max 25 photos are allowed to post at a time')).toBeVisible();
  await button(page, 'OK').click();
  await pickFile(page, 'Photos', { name: 'large.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(5 * 1048576) });
  await expect(page.getByText('Max image size is 5 MB')).toBeVisible();
  await button(page, 'OK').click();
  expect(backend.callsOf('uploadFiles')).toEqual([]);

  await pickFile(page, 'Add a video', 'sample-backend/media/video.mp4');
  await expect(button(page, 'Add a video')).toBeDisabled();
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully')).toBeVisible();
  expect(sent(backend, 'createPostV2').activity).toMatchObject({
    attachment_type: 'video',
    media: [{ url: expect.stringMatching(/video\.mp4$/), metadata: { aspect_ratio: '1.78' } }],
  });
});

test('a recording stops at ten minutes, and then nothing else can be added', async ({ page, backend }) => {
  const isListening = await watchMicrophone(page);
  await page.clock.install();
  await enterAndCompose(page, 'Post');
  await button(page, 'Audio').click();
  await expect(button(page, 'STOP RECORDING')).toBeVisible();
  await page.clock.fastForward('10:05');
  await expect(page.getByText('media upload successful!')).toBeVisible();
  expect(await isListening()).toBe(false);
  const file = (backend.callsOf('uploadFiles')[0]!.body as FormData).get('file') as File;
  expect([file.name, file.type]).toEqual(['audio.mp3', 'audio/mp3']);

  const adders = button(
    page,
    /^(Take a photo|Add (photos|a video|documents)|Record a voice note|Photos|Videos|Audio|Documents)$/,
  );
  await expect(adders.and(page.locator('[aria-disabled=true]'))).toHaveCount(9);
  backend.next('createPostV2', { status: 500 });
  await button(page, 'Post').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  expect(sent(backend, 'createPostV2').activity).toMatchObject({
    attachment_type: 'audio',
    media: [{ duration: 600 }],
  });
  await button(page, 'Remove the voice note').click();
  await expect(adders.and(page.locator(':not([aria-disabled=true])'))).toHaveCount(9);
});

for (const [what, interrupt] of [
  ['another screen', (page: Page) => open(page, 'NotificationCenter').then(() => button(page, 'Back').last().click())],
  ['the back key', (page: Page) => page.keyboard.press('Escape')],
  [
    'the background',
    (page: Page) =>
      page.evaluate(() => {
        Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
        document.dispatchEvent(new Event('visibilitychange'));
      }),
  ],
] as const) {
  test(`${what} ends a recording, and the note is kept`, async ({ page, backend }) => {
    const isListening = await watchMicrophone(page);
    await enterAndCompose(page, 'Post');
    await button(page, 'Record a voice note').click();
    await expect(page.getByRole('timer')).not.toHaveText('00:00');
    expect(await isListening()).toBe(true);
    await interrupt(page);
    await expect(button(page, 'Remove the voice note')).toBeVisible();
    expect(await isListening()).toBe(false);
    await expect(button(page, 'Post')).toBeEnabled();
    expect(backend.callsOf('uploadFiles')).toHaveLength(1);
  });
}

test('a late response closes no other screen', async ({ page, backend }) => {
  await enterAndCompose(page, 'Post');
  const answer = backend.hold('createPostV2');
  await text(page).fill('Discarded too late');
  await button(page, 'Post').click();
  await button(page, 'Back').click();
  await button(page, 'Leave').click();
  await compose(page, 'Post');
  await text(page).fill('The next one');
  answer();
  await expect(page.getByText('Post added successfully')).toBeVisible();
  await expect(text(page)).toHaveValue('The next one');

  const answerNext = backend.hold('createPostV2');
  await button(page, 'Post').click();
  await open(page, 'NotificationCenter');
  answerNext();
  await expect(page.getByText('Post added successfully')).toBeVisible();
  expect((await namesOf(page)).at(-1)).toBe('NotificationCenter');
  await button(page, 'Back').last().click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test("editing a post's text leaves its photos and tag unchanged", async ({ page, backend }) => {
  begin(backend, { ...pictures(2, 3, 4), caption: 'Three views', tags: ['Travel'] });
  await enterAndEdit(page);
  await expect(button(page, 'Add a video')).toBeDisabled();
  await button(page, 'Back').click();
  await button(page, 'Post menu').click();
  await button(page, 'Edit Post').click();

  await text(page).fill('Three views of Pune');
  await refuseTwice(page, backend, 'updatePostV2', 'Save');
  await button(page, 'Save').click();
  await expect(page.getByText('Post updated successfully')).toBeVisible();
  await expect(topRow(page)).toContainText('Three views of Pune');
  expect(fileNames(backend, 'updatePostV2')).toEqual(['picture-2.jpg', 'picture-3.jpg', 'picture-4.jpg']);
  expect(sent(backend, 'updatePostV2')).not.toHaveProperty('spaces');
  expect(sent(backend, 'updatePostV2').activity).toMatchObject({
    attachment_type: 'image',
    tags: ['Travel'],
    hashtags: null,
  });
});

test('adds a photo to a text post once it has uploaded', async ({ page, backend }) => {
  await enterAndEdit(page);
  await text(page).clear();
  await button(page, 'Save').click();
  await expect(page.getByText('Please add text or add media')).toBeVisible();
  await button(page, 'OK').click();

  backend.next('uploadFiles', { status: 500 });
  await pickFile(page, 'Add photos', photos('new.jpg'));
  await expect(page.getByText('Media upload failed.')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, 'Retry photo 1').click();
  await button(page, 'Save').click();
  await expect(page.getByText('Post updated successfully')).toBeVisible();
  expect(fileNames(backend, 'updatePostV2')).toEqual(['new.jpg']);
});

test('a premium post is edited as the backend has it, not as the feed shortened it', async ({ page, backend }) => {
  const premium = { tags: [{ label: 'Premium', value: 'premium' }] };
  begin(backend, { ...premium, caption: 'The four funds I would start with today' });
  backend.next('fetchFeedPageDataV2', {
    edit: ({ data }) => (data.feed_data.activities[0].caption = 'The four…'),
  });
  await enter(page, members.creator);
  await expect(topRow(page)).toContainText('The four…');
  backend.next('getSingleActivityV2', { status: 500 });
  await button(page, 'Post menu').click();
  await button(page, 'Edit Post').click();
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(text(page)).toHaveValue('The four funds I would start with today');
});

test('a locked message keeps its price and its link', async ({ page, backend }) => {
  const locked = {
    activity_type: 'LOCKED_MESSAGE' as const,
    attachment_type: 'LOCKED_MESSAGE',
    media: [{ price: 499, c_url_prefix: 'community.example/lm/', c_url_identifier: 'notes' }],
  };
  begin(backend, { ...locked, caption: 'My notes' });
  await enterAndEdit(page);
  await text(page).fill('My notes on the budget');
  await expect(button(page, 'Add photos')).toBeHidden();
  await button(page, 'Save').click();
  await expect(page.getByText('Post updated successfully')).toBeVisible();
  expect(sent(backend, 'updatePostV2').activity).toMatchObject({ ...locked, caption: 'My notes on the budget' });
});

test('after an offline start a post goes out, and the spaces load once the network is back', async ({
  page,
  backend,
  context,
}) => {
  await enter(page, members.creator);
  await feedIsCached(page);
  // Only the API is cut off: unlike a phone, a browser downloads the app's code.
  await page.route('**/api/**', (route) => route.abort());
  const failed = page.waitForEvent('requestfailed', (request) => request.url().endsWith('fetchusersettings'));
  await page.reload();
  await failed;
  await compose(page, 'Post');
  await page.unrouteAll();
  await text(page).fill('Back again');
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully in General space')).toBeVisible();
  expect(sent(backend, 'createPostV2').spaces).toEqual(['space-markets']);

  backend.next('fetchBottomTabs', { status: 500 });
  await context.setOffline(true);
  await context.setOffline(false);
  await expect.poll(() => backend.callsOf('fetchAllSpaces')).toHaveLength(2);
  await button(page, /switch feed/).click();
  // The space, and the feed's shortcut of the same name.
  await expect(page.getByText('Jobs', { exact: true })).toHaveCount(2);
});

test('a new post reloads a feed that failed to load', async ({ page, backend }) => {
  backend.next('fetchFeedPageDataV2', { status: 500 });
  await enter(page, members.creator);
  await expect(button(page, 'Try again')).toBeVisible();
  await compose(page, 'Post');
  await text(page).fill('Hello');
  await button(page, 'Post').click();
  await expect(page.getByTestId('feed-row')).toContainText(['Hello', 'An older post']);
});
