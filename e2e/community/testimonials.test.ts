/*
 * Browser tests of the testimonial screens: paging through the list, writing and sending a
 * testimonial, uploading media, and moderating submissions. Each test signs in through enter,
 * opens a screen by its route name and works through roles and labels. Replies are scripted before
 * the action that uses them: next sets the coming replies, while hold keeps one back until the
 * function it returns is called. The checks then compare the page with the request bodies the
 * backend recorded, so scripting and clicking must keep their order.
 */
import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { bodiesOf, button, dialogOf, enter, expect, members, open, pickFile, radio, tab, test } from '../app';

const card = (page: Page, id: string) => page.getByTestId(`testimonial:${id}`);
/**
 * A string name matches as a case-insensitive part of the label, so it must not also occur in
 * another checkbox's label.
 */
const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name });
const send = (page: Page) => button(page, 'Create & share testimonial');

/** A real picture, padded to this size. */
const png = (name: string, bytes = 200_000) => ({
  name,
  mimeType: 'image/png',
  buffer: Buffer.concat([readFileSync('brands/sample/notification-icon.png')], bytes),
});

/**
 * One wheel step may not reach a card that a later page brings, so wheel and check are repeated
 * together until the card is in view. The pointer is moved first because wheel events go to
 * whatever lies under it.
 */
async function scrollTo(page: Page, id: string) {
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    // The short timeout makes a miss lead quickly to the next wheel step instead of using up the
    // default wait.
    await expect(card(page, id)).toBeInViewport({ timeout: 250 });
  }).toPass({ intervals: [0] });
}

async function fillAuthor(page: Page) {
  await page.getByPlaceholder('Enter Name').fill('Kabir S');
  // The spaces around the title are deliberate: the sent designation is expected as 'Tester'.
  await page.getByPlaceholder('Enter Title').fill(' Tester ');
  await radio(page, '4 stars').click();
}

test('a member pages through the list, and cannot reach moderation', async ({ page, backend }) => {
  await enter(page, members.reader);
  // Signing in already leads to a request for testimonials. Waiting for it keeps the scripted 500
  // below for the request of the screen under test.
  await expect.poll(() => backend.callsOf('fetchTestimonials').length).toBeGreaterThan(0);
  backend.next('fetchTestimonials', { status: 500, body: { message: 'Not now' } });
  await open(page, 'TestimonialSubmissions', { fromNotification: true });
  await expect(page.getByText('Not now')).toBeVisible();
  // A failed request must not look like an empty list.
  await expect(page.getByText('No testimonials')).toBeHidden();
  await button(page, 'Try again').click();

  await expect(card(page, 'live-1')).toContainText(/Added on: \d\d [a-z]{3} \d{4}/);
  // This comes after a card has been seen; on a list still loading, a count of zero would prove
  // nothing.
  await expect(button(page, /Approve|Reject/)).toHaveCount(0);
  await scrollTo(page, 'live-14');
  await expect(page.getByText('Would you like to share your feedback?')).toBeInViewport();
  // With pages of 12, live-14 can only come with the second request, whose offset is 12. Both
  // numbers travel as strings.
  expect(bodiesOf(backend, 'fetchTestimonials').at(-1)).toEqual({
    space_id: 'space-markets',
    limit: '12',
    offset: '12',
  });

  await button(page, 'Back').click();
  await button(page, /switch feed/).click();
  await button(page, 'Learning').click();
  await open(page, 'TestimonialsList');
  await expect(page.getByText('You have not added any testimonials yet.')).toBeVisible();
  await expect(page.getByText('Would you like to share your feedback?')).toBeHidden();
  expect(bodiesOf(backend, 'fetchTestimonials').at(-1)).toEqual({
    space_id: 'space-learning',
    limit: '12',
    offset: '0',
  });
  await button(page, 'Create Testimonial').click();
  await expect(radio(page, 'Text')).toBeChecked();
});

test('a text is checked, previewed, kept after a failure, and sent', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'TestimonialForm');
  await expect(button(page, 'Preview')).toBeDisabled();
  await fillAuthor(page);
  const text = page.getByPlaceholder('Enter Text');
  // 149 characters are one short of the minimum. The preview opens all the same; only sending is
  // refused.
  await text.fill('a'.repeat(149));
  await button(page, 'Preview').click();
  await expect(dialogOf(page)).toContainText('Kabir S');
  await button(page, 'Close').click();
  await send(page).click();
  await expect(page.getByText('Please enter a minimum of 150 characters in testimonial text.')).toBeVisible();

  await text.fill('a'.repeat(150));
  // An input of 251 characters is dropped as a whole, not cut to fit: the loop below still finds
  // the 150 characters filled before it.
  await text.fill('a'.repeat(251));
  // Two replies are queued for three sends. The 400 shows its own message, the 200 with an empty
  // body counts as a failure with a general message, and the third send gets the backend's normal
  // reply.
  backend.next('createTestimonial', { status: 400, body: { message: 'One a day' } }, { status: 200, body: {} });
  for (const message of ['One a day', 'Failed to create testimonial', 'Testimonial sent for review.']) {
    // Checked before each send, so the second and third rounds prove that the failure before them
    // left the text in place.
    await expect(text).toHaveValue('a'.repeat(150));
    await send(page).click();
    await expect(page.getByText(message)).toBeVisible();
  }
  await expect(text).toBeHidden();
  expect(bodiesOf(backend, 'createTestimonial').at(-1)).toEqual({
    space_id: 'space-markets',
    spaces: [],
    media: [],
    text: 'a'.repeat(150),
    rating: 4,
    user: { name: 'Kabir S', designation: 'Tester', profile_pic: '' },
  });
});

test('uploads: the size limit, a changed format, a failure and its retry', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'TestimonialForm');
  await fillAuthor(page);
  await radio(page, 'Text + Image').click();
  // Handing over five megabytes can take longer than the toast stays.
  const refusal = page.getByText('Image max size can be 5MB').waitFor();
  // The limit is 5 × 1024 × 1024 = 5242880 bytes, and this file has one byte more.
  await pickFile(page, 'Upload Image', png('huge.png', 5242881));
  await refusal;

  const answerLate = backend.hold('uploadFiles');
  await pickFile(page, 'Upload Image', png('late.png'));
  // The request must be under way before the format changes. The count of 1 also shows that
  // huge.png was never sent.
  await expect.poll(() => backend.callsOf('uploadFiles').length).toBe(1);
  // The answer for late.png now arrives after its format was left. The picture found below must be
  // first.png, not the late one.
  await radio(page, 'Image').click();
  answerLate();
  // Exactly 5242880 bytes is still accepted, so the limit is inclusive.
  await pickFile(page, 'Upload Image', png('first.png', 5242880));
  const picture = page.getByAltText('Uploaded image').last();
  await expect(picture).toHaveAttribute('src', /first\.png/);

  const fail = backend.hold('uploadFiles', { status: 500 });
  await pickFile(page, 'Replace image', png('removebg.png'));
  // While the replacement is uploading the form cannot be sent, or it could go out with the old
  // picture.
  await expect(send(page)).toBeDisabled();
  fail();
  await expect(page.getByText('Media Upload Failed.')).toBeVisible();
  // A failed replacement leaves the earlier picture in place until the retry succeeds.
  await expect(picture).toHaveAttribute('src', /first\.png/);
  // The retry uploads removebg.png again without a new pick.
  await button(page, 'Try again').click();
  await expect(picture).toHaveAttribute('src', /removebg\.png/);

  await send(page).click();
  await expect(page.getByText('Testimonial sent for review.')).toBeVisible();
  // An array given to toMatchObject must also match in length, so this proves a single send. The
  // size is the padded length from png.
  expect(bodiesOf(backend, 'createTestimonial')).toMatchObject([
    { text: '', media: [{ name: 'removebg.png', media_type: 'image/png', size: 200_000, thumbnail_url: '' }] },
  ]);
});

test('a video plays in the preview, and a profile picture is removed again', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'TestimonialForm');
  await fillAuthor(page);
  await pickFile(page, 'Edit profile picture');
  await expect(page.getByText('Profile Image Updated')).toBeVisible();
  await button(page, 'Edit profile picture').click();
  await button(page, 'Remove picture').click();
  await button(dialogOf(page), 'Remove').click();
  // The uploaded picture must be gone from every image on the page, not just from the form's own
  // button.
  await expect(page.locator('img[src*=uploads]')).toHaveCount(0);

  await radio(page, 'Video').click();
  await pickFile(page, 'Upload Video', 'sample-backend/media/video.mp4');
  await button(page, 'Preview').click();
  await button(dialogOf(page), 'Play').click();
  await button(dialogOf(page), 'Full screen').click();
  // Going full screen closes the preview, and the player has to outlive it.
  await expect(dialogOf(page)).toBeHidden();
  await expect(page.getByLabel('Leave full screen')).toBeAttached();
});

test('the owner shares submissions to chosen feeds', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'TestimonialSubmissions', { fromNotification: true });
  await expect(tab(page, 'Submissions(13)')).toHaveAttribute('aria-selected', 'true');
  await button(card(page, 'waiting-1'), 'Approve').click();
  await expect(page.getByRole('checkbox')).toHaveCount(5);
  await expect(checkbox(page, 'Markets')).toBeChecked();
  // All feeds also ticks the feeds still hidden behind Show more. Clearing Crypto then clears All
  // feeds as well, which leaves the five spaces sent below.
  await checkbox(page, 'All feeds').click();
  await checkbox(page, 'Crypto').click();
  await button(page, 'Show more').click();
  await expect(checkbox(page, 'All feeds')).not.toBeChecked();

  backend.next('approveTestimonials', { status: 500, body: { message: 'Not now' } });
  await button(page, 'Share').click();
  await expect(page.getByText('Not now')).toBeVisible();
  // The refused share keeps the sheet open with the same five feeds ticked, so the second click
  // needs no new choice.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(5);
  await button(page, 'Share').click();
  await expect(page.getByText('Testimonial is live')).toBeVisible();
  await expect(tab(page, 'Live(15)')).toBeVisible();
  await expect(card(page, 'waiting-1')).toHaveCount(0);
  expect(bodiesOf(backend, 'approveTestimonials').at(-1)).toEqual({
    testimonial_id: 'waiting-1',
    space_id: 'space-markets',
    spaces: ['space-markets', 'space-learning', 'space-property', 'space-careers', 'space-coffee'],
  });
  // The approval moves later submissions up by one. A next page counted from the old positions
  // could skip waiting-13.
  await scrollTo(page, 'waiting-13');

  await tab(page, 'Live').click();
  await expect(card(page, 'waiting-1')).toContainText('Approved on');
});

test('without feed spaces approving needs no sheet; a refused deletion restores the card', async ({
  page,
  backend,
}) => {
  // The backend's state is replaced before signing in, so that the app never loads the feeds of
  // the default state.
  backend.reset('noSpaces');
  await enter(page, members.moderator);
  await open(page, 'TestimonialSubmissions', { fromNotification: true });

  // The second approval's refetch still lists the first submission.
  const finishFirst = backend.hold('approveTestimonials');
  await button(card(page, 'waiting-1'), 'Approve').click();
  await button(card(page, 'waiting-2'), 'Approve').click();
  await expect(tab(page, 'Submissions(12)')).toBeVisible();
  // The count of 12 still includes waiting-1, whose approval is unanswered, yet its card must not
  // come back with the refetched list.
  await expect(card(page, 'waiting-1')).toHaveCount(0);
  finishFirst();
  await expect(tab(page, 'Submissions(11)')).toBeVisible();

  // The Live list fails on its own: its error must not keep the moderator from returning to
  // Submissions.
  backend.next('fetchTestimonials', { status: 500 });
  await tab(page, 'Live').click();
  await expect(button(page, 'Try again')).toBeVisible();
  await tab(page, 'Submissions').click();

  // The held 403 serves the first rejection only. The second one gets the normal reply, and the
  // count falls from 11 to 10.
  const refuse = backend.hold('removeTestimonials', { status: 403, body: { message: 'Not yours' } });
  const reject = async () => {
    await button(card(page, 'waiting-3'), 'Reject').click();
    await button(dialogOf(page), 'Delete').click();
    // In the first round the reply is still held here, so the card has to disappear before the
    // backend answers.
    await expect(card(page, 'waiting-3')).toHaveCount(0);
  };
  await reject();
  refuse();
  await expect(page.getByText('Not yours')).toBeVisible();
  // The restored card must be back in sight, not merely somewhere in the list.
  await expect(card(page, 'waiting-3')).toBeInViewport();
  await reject();
  await expect(tab(page, 'Submissions(10)')).toBeVisible();
  expect(bodiesOf(backend, 'removeTestimonials').at(-1)).toEqual({
    community_id: backend.state.community.id,
    space_id: 'space-markets',
    testimonial_id: 'waiting-3',
    foreign_id: 'testimonial:waiting-3',
  });
});
