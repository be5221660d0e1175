import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { button, enter, expect, members, namesOf, open, pickFile, screensOf, test, visibleText } from '../app';
import { leaveApp } from '../helpers/network';

const picture = (name: string) => ({
  name,
  mimeType: 'image/jpeg',
  buffer: readFileSync('sample-backend/media/picture.jpg'),
});
const guidelinesField = (page: Page) => page.getByPlaceholder('Enter Community guidelines');

test('the profile is saved with its links and guidelines, and the tags follow', async ({ page, backend }) => {
  const saves = () => backend.callsOf('editCommunityProfileDetails').map(({ body }) => body);
  await enter(page, members.creator);
  await expect.poll(() => backend.callsOf('getCommunityDetails')).toHaveLength(1);
  backend.next('getCommunityDetails', { status: 500 });
  await open(page, 'CommunityProfile');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Save Changes')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(button(page, 'Save Changes')).toBeDisabled();

  const facebook = page.getByRole('textbox', { name: 'facebook link' });
  await facebook.fill('facebook');
  await button(page, 'Save Changes').click();
  await expect(page.getByText('Please add valid URLs')).toBeVisible();
  expect(saves()).toEqual([]);
  const url = 'https://facebook.example.org/savers-club';
  await facebook.clear();
  await facebook.pressSequentially(url);

  await button(page, 'Add More').first().click();
  await page.getByRole('checkbox', { name: 'IPO Analysis' }).click();
  await button(page, 'Add Categories').click();

  await button(page, 'Modify Guidelines').click();
  await guidelinesField(page).fill('No tips.');
  await button(page, 'Done').click();
  await expect(visibleText(page, 'No tips.')).toBeVisible();
  expect(backend.callsOf('editCommunityGuidelines')).toEqual([]);

  backend.next('editCommunityProfileDetails', { status: 400, body: { message: 'Not now' } });
  await button(page, 'Save Changes').click();
  await expect(page.getByText('Not now')).toBeVisible();
  expect(backend.callsOf('addCommunityTags')).toEqual([]);

  await button(page, 'Save Changes').click();
  await button(page, 'DONE').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  expect(saves()[1]).toEqual(saves()[0]);
  expect(saves()[1]).toMatchObject({
    _id: backend.state.community.id,
    social_links: [{ type: 'instagram' }, { type: 'facebook', url }],
    meta_data: { guidelines: 'No tips.', is_company_needed_explicitly: false },
  });
  await expect
    .poll(() => backend.state.communityProfile.addedTags.at(-1))
    .toEqual({
      label: 'IPO Analysis',
      value: 'ipo_analysis',
    });
  await button(page, 'Filter').click();
  await expect(page.getByRole('radio', { name: 'IPO Analysis' })).toBeVisible();
});

test('the newest cover counts, and a failed intro photo holds the save back', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'CommunityProfile');
  const finishA = backend.hold('uploadFiles');
  await pickFile(page, 'Change cover photo', picture('a.jpg'));
  await expect.poll(() => backend.callsOf('uploadFiles')).toHaveLength(1);
  await expect(button(page, 'Save Changes')).toBeDisabled();
  await pickFile(page, 'Change cover photo', picture('b.jpg'));
  await expect(button(page, 'View cover photo').locator('img[src$="b.jpg"]')).toBeVisible();
  finishA();

  backend.next('uploadFiles', { status: 413 });
  await button(page, 'Upload Media').click();
  await pickFile(page, 'Photo Library', picture('c.jpg'));
  await expect(page.getByText('Error occurred while uploading media, please try again')).toBeVisible();
  await expect(button(page, 'Save Changes')).toBeDisabled();
  await button(page, 'Retry photo 1').click();
  await expect(page.getByText('Media Upload Successful')).toBeVisible();

  await button(page, 'Upload Media').click();
  await pickFile(page, 'Photo Library', ['d.jpg', 'e.jpg', 'f.jpg'].map(picture));
  await expect(page.getByText('Max 5 photos are allowed')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).last().click();
  await pickFile(page, 'Photo Library', 'sample-backend/media/video.mp4');
  await button(page, 'Remove photo 5').click();

  await button(page, 'Preview').click();
  await expect
    .poll(async () => (await screensOf(page)).at(-1))
    .toMatchObject({
      name: 'UserLandingPage',
      params: { profileData: { community_banner_pic: expect.stringMatching(/b\.jpg$/) } },
    });
  await button(page, 'Back').filter({ visible: true }).first().click();

  await button(page, 'Save Changes').click();
  await expect(button(page, 'DONE')).toBeVisible();
  const { community_banner_pic, media_object = [] } = backend.state.communityProfile;
  expect(community_banner_pic).toMatch(/b\.jpg$/);
  expect(media_object.map((item) => (item.image_url ?? item.video_url)?.split('/').pop())).toEqual([
    'video.mp4',
    'c.jpg',
    'video.mp4',
    'cover-meetup.webp',
  ]);
});

test('guidelines that are discarded or refused reach no other screen', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'CommunityProfile');
  await button(page, 'Modify Guidelines').click();
  await guidelinesField(page).fill('Discarded');
  await button(page, 'Done').click();
  await button(page, 'Modify Guidelines').click();
  // After a while the app reads the community again.
  const comeBack = await leaveApp(page);
  const reads = backend.callsOf('getCommunityDetailsRolesV2').length;
  await comeBack(16);
  await expect.poll(() => backend.callsOf('getCommunityDetailsRolesV2').length).toBeGreaterThan(reads);
  await expect(guidelinesField(page)).toHaveValue('Discarded');
  await button(page, 'Back').click();
  await expect(guidelinesField(page)).toBeHidden();
  await button(page, 'Back').click();
  await button(page, 'Discard').click();

  await open(page, 'CommunityGuidelines');
  await expect(guidelinesField(page)).toHaveValue(/Be kind/);
  await guidelinesField(page).fill('Refused');
  backend.next('editCommunityGuidelines', { status: 500, body: {} });
  await button(page, 'Done').click();
  await expect(page.getByText('Something went wrong, please try again')).toBeVisible();
  await expect(guidelinesField(page)).toHaveValue('Refused');
  await button(page, 'Back').click();
  await button(page, 'Discard').click();

  await open(page, 'CommunityGuidelines');
  await expect(guidelinesField(page)).toHaveValue(/Be kind/);
  await guidelinesField(page).fill('Accepted');
  const respond = backend.hold('editCommunityGuidelines');
  await button(page, 'Done').click();
  await expect.poll(() => backend.callsOf('editCommunityGuidelines')[1]?.body).toEqual({ guidelines: 'Accepted' });
  expect(await namesOf(page)).toContain('CommunityGuidelines');
  respond();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('guidelines that failed to load at start-up cannot be overwritten', async ({ page, backend }) => {
  backend.next('getCommunityDetailsRolesV2', { status: 500 }, { status: 500 });
  await enter(page, members.creator);
  await expect.poll(() => backend.callsOf('getCommunityDetailsRolesV2')).toHaveLength(1);
  await open(page, 'CommunityGuidelines');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Done')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(guidelinesField(page)).toHaveValue(/Be kind/);
});

test('a moderator edits the profile but only reads the guidelines', async ({ page }) => {
  await enter(page, members.moderator);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Community Profile').click();
  await button(page, 'Modify Guidelines').click();
  await expect(page.getByRole('link', { name: 'https://community.example/rules' })).toBeVisible();
  await expect(button(page, 'Done')).toBeHidden();
});
