/*
 * Composes locked messages, which hide paid content behind a teaser, for community feeds and for a
 * single chat. From the feed, one save makes two requests: the message is created first, then a
 * post that refers to it is published to the ticked feeds. The tests fail either request,
 * interrupt uploads and recordings, and try to leave with and without changes. The bodies and the
 * screen stack show what was sent and where the creator ends up.
 */
import type { Page } from '@playwright/test';

import { button, dialogOf, enter, expect, field, members, namesOf, open, pickFile, test } from '../app';
import { begin, flipFeeds, sent, topRow, watchMicrophone } from '../helpers/composing';
import { lastBody, save, saveAndSee } from '../helpers/forms';
import { hold } from '../helpers/messages';

const GIF = 'R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

test.use({ permissions: ['microphone'] });

async function fillIn(page: Page, lockedText = 'The secret') {
  await field(page, 'Teaser text').fill('A teaser');
  // The price is typed with Indian digit grouping, so 1,00,000 must reach the backend as the
  // number 100000.
  await field(page, 'Unlock price').fill('1,00,000');
  await field(page, 'Add locked content').fill(lockedText);
}

async function openFromFeed(page: Page) {
  await button(page, 'Create').click();
  await button(page, 'Locked message').click();
}

async function composeInFeed(page: Page) {
  await openFromFeed(page);
  await fillIn(page);
}

test('a message goes to the ticked feeds without its locked text', async ({ page, backend }) => {
  begin(backend, { caption: 'An older post' });
  await enter(page, members.creator);
  await composeInFeed(page);
  // General is ticked when the form opens. Flipping it leaves no feed, which is refused; flipping
  // General and News next ticks both, hence the 2 spaces in the success text.
  await flipFeeds(page, 'General');
  await saveAndSee(page, 'Please select at least one Feed.');
  await flipFeeds(page, 'General', 'News');
  await pickFile(page, 'Add file', 'sample-backend/media/document.pdf');
  await expect(button(page, 'Remove file 1 document.pdf')).toBeVisible();
  backend.next('sendLockedMessageDirect', { status: 400, body: { message: 'Not today' } });
  await saveAndSee(page, 'Not today');
  await saveAndSee(page, 'Locked message added successfully in 2 spaces');
  await expect(topRow(page)).toContainText('Unlock @ ₹1,00,000');

  const [refused, accepted] = backend.callsOf('sendLockedMessageDirect').map(({ body }) => body);
  // The retry must send the same body as the refused attempt, including the file, so nothing typed
  // or uploaded is lost in between.
  expect(accepted).toEqual(refused);
  expect(accepted).toMatchObject({ messagePrice: 100000, fileArray: [{ fileName: 'document.pdf' }], videoArray: null });
  const { id, locked_message_refcode } = backend.state.lockedMessages[0]!;
  // The post carries just the message's code and id. Feed readers receive it before paying, so the
  // locked text must not appear anywhere in the stored posts.
  expect(sent(backend, 'createLockedMessageV2').activity.media).toEqual([
    { text: '', url: locked_message_refcode, media_type: '', thumbnail_url: id },
  ]);
  expect(JSON.stringify(backend.state.posts)).not.toContain('The secret');

  await composeInFeed(page);
  // Starting from General alone, Select All ticks the three feeds and Jobs is then flipped off,
  // leaving General and News. The second round adds Jobs again and flips the other two off, so
  // Jobs alone remains.
  await flipFeeds(page, 'Select All', 'Jobs');
  // The sheet opens with "Select All" off, so that pressing it selects the missing feed.
  await flipFeeds(page, 'Select All', 'General', 'News');
  await saveAndSee(page, 'Locked message added successfully in Jobs space');
  await expect(page.getByText('Unlock @')).toHaveCount(1);

  await composeInFeed(page);
  // Here the message is created but its post is refused. The creator lands on the new message with
  // the error shown, and the form is gone from the stack, so saving again cannot create a
  // duplicate.
  backend.next('createLockedMessageV2', { status: 400, body: { message: 'The feed is closed' } });
  await save(page);
  await expect(page.getByText('ADMIN PANEL')).toBeVisible();
  await expect(page.getByText('The feed is closed')).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home', 'SingleLockedMessage']);
});

test('leaving asks about other feeds, but not once they are the same again', async ({ page, backend }) => {
  begin(backend, { caption: 'An older post' });
  await enter(page, members.creator);
  await openFromFeed(page);
  await flipFeeds(page, 'News');
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  // The second flip restores the feeds the form opened with. Changes are judged against that
  // starting state, not by whether something was touched.
  await flipFeeds(page, 'News');
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('refused, failed and cancelled uploads add nothing; leaving asks only after a change', async ({
  page,
  backend,
}) => {
  await enter(page, members.creator);
  await open(page, 'SendLockedMessage');
  await pickFile(page, 'Add image', { name: 'a.gif', mimeType: 'image/gif', buffer: Buffer.from(GIF, 'base64') });
  await expect(page.getByText('Only PNG, JPEG, JPG allowed')).toBeVisible();
  // The file type is refused before an upload starts, so no upload dialog may appear.
  await expect(dialogOf(page)).toHaveCount(0);

  // A success without an address for the image has to be treated as a failed upload.
  backend.next('uploadLockedMessageImage', { status: 200, body: {} });
  await pickFile(page, 'Add image');
  await expect(page.getByText('Unable to upload image. Please try again later').first()).toBeVisible();
  // Going back from script works although the upload dialog covers the page. Two dialogs are then
  // open, which is why the question is picked out by its text.
  await page.evaluate('navigationRef.goBack()');
  const question = dialogOf(page).filter({ hasText: 'Information you’ve entered will be discarded' });
  await button(question, 'Cancel').click();
  await expect(question).toBeHidden();
  await button(page, 'Cancel').click();

  const answer = backend.hold('uploadLockedMessageFile');
  await pickFile(page, 'Add file', 'sample-backend/media/document.pdf');
  await expect.poll(() => backend.callsOf('uploadLockedMessageFile')).toHaveLength(1);
  await button(page, 'Cancel').click();
  // The upload's answer is released after the creator has cancelled it, and must no longer add the
  // file.
  answer();

  await field(page, 'Teaser text').fill('A');
  await button(page, 'Back').click();
  await expect(dialogOf(page)).toContainText('Information you’ve entered will be discarded');
  await button(page, 'Cancel').click();
  // With the teaser empty again the form equals its starting state. Leaving without a question
  // therefore also shows that no image or file stayed behind from the earlier uploads.
  await field(page, 'Teaser text').fill('');
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('a recording survives another screen and a failed upload, and reaches a nameless chat', async ({
  page,
  backend,
}) => {
  const isListening = await watchMicrophone(page);
  await enter(page, members.creator);
  await open(page, 'SendLockedMessage', { channelID: 'group-free', channelType: 'Groups' });
  await expect(page.getByText('Someone', { exact: true })).toBeVisible();
  // The locked text is left empty, so the recording alone has to satisfy the rule that there is
  // some locked content.
  await fillIn(page, '');
  await button(page, 'Record voice message').click();
  await expect(page.getByText('Keep holding mic button to record voice message')).toBeVisible();

  backend.next('uploadLockedMessageAudio', { status: 500 });
  await hold(button(page, 'Record voice message'), button(page, 'STOP RECORDING'));
  await expect(page.getByRole('timer')).not.toHaveText('00:00');
  // Opening another screen ends the recording and uploads it. The microphone must be released, and
  // the failure must wait for the form instead of appearing over the settings.
  await open(page, 'AccountSettings');
  await expect.poll(() => backend.callsOf('uploadLockedMessageAudio')).toHaveLength(1);
  expect(await isListening()).toBe(false);
  await expect(dialogOf(page)).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(dialogOf(page)).toContainText('Unable to upload audio. Please try again later');
  // The retry uploads the recording already made; the creator does not have to speak again, and
  // exactly one audio is attached.
  await button(page, 'Try again').click();
  await expect(button(page, /^Remove audio/)).toHaveCount(1);

  await saveAndSee(page, 'Locked message sent!');
  expect(lastBody(backend, 'sendLockedMessage')).toMatchObject({
    channelID: 'group-free',
    messageText: '',
    audioArray: [{ audioid: 1, duration: expect.any(Number) }],
  });
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});
