import type { Page } from '@playwright/test';

import type { LandingPage } from '../../src/api/account/profile';
import { button, enter, expect, members, namesOf, open, pickPicture, test } from '../app';
import { save } from '../helpers/forms';

async function openEditor(page: Page, number: string) {
  await enter(page, number);
  // It has a landing page of its own.
  await open(page, 'Communities');
  await open(page, 'UserBioSettings');
}

test('a mention requires a picture; input survives every failure and is sent in full', async ({ page, backend }) => {
  backend.next('fetchUserSettings', {}, { status: 500, body: { message: 'Not now' } });
  await openEditor(page, members.reader);
  await expect(page.getByText('Not now')).toBeVisible();
  await button(page, 'Try again').click();

  await page.getByLabel('Facebook Link').fill('HTTPS://Facebook.com/Asha.Rao');
  await page.getByLabel('Feature in URL').fill('example.org/asha');
  await save(page);
  await expect(page.getByText('Please upload image in Featured In 1.')).toBeVisible();
  expect(backend.callsOf('updateUserProfileDetails')).toEqual([]);

  backend.next('uploadUserProfilePic', { status: 500 });
  await pickPicture(page, 'Picture of Featured In 1');
  await expect(page.getByText('Unable to upload image. Please try again later')).toBeVisible();
  await pickPicture(page, 'Picture of Featured In 1');
  await expect(page.getByRole('group', { name: 'Featured In 1' }).getByRole('img')).toBeVisible();

  backend.next('updateUserProfileDetails', { status: 500, body: { message: 'Too busy' } });
  await save(page);
  await expect(page.getByText('Too busy')).toBeVisible();
  await save(page);
  await button(page, 'OK').click();
  expect(await namesOf(page)).toContain('UserBioSettings');

  const sent = () => (backend.callsOf('updateUserProfileDetails').at(-1)!.body as LandingPage).bio_obj;
  expect(sent()).toMatchObject({
    user_facebook: 'https://www.facebook.com/Asha.Rao',
    user_featured_in: [{ url: 'example.org/asha', image: expect.stringMatching(/\/media\/.+\.jpg\?[a-z\d]+$/) }],
  });

  await page.getByLabel('Facebook Link').fill('');
  await save(page);
  await button(page, 'OK').click();
  expect(sent()?.user_facebook || undefined).toBeUndefined();
});

test('ignores a stale response for an earlier user name', async ({ page, backend }) => {
  backend.state.members[2]!.userName = '';
  await openEditor(page, members.reader);
  const name = page.getByLabel('User name');
  const answer = backend.hold('checkUserNameAvailability');
  await name.fill('free_name');
  await expect.poll(() => backend.callsOf('checkUserNameAvailability')).toHaveLength(1);
  await name.fill('meera');
  await expect(page.getByText('Username not available')).toBeVisible();
  answer();
  await page.getByLabel('First name').fill('Asha');
  await save(page);
  await expect(page.getByText('Username not available. Please select a different username!')).toBeVisible();

  await name.fill('asha_rao');
  await expect(page.getByText('Username available')).toBeVisible();
  await save(page);
  await button(page, 'OK').click();
  await expect(name).not.toBeEditable();
});

test('gallery pictures open full screen and change on swipe', async ({ page, backend }) => {
  const picture = (imgid: number) => ({ uri: '/media/picture.jpg', imgid });
  backend.state.members[2]!.landingPage = { user_gallery: [0, 1, 2].map(picture) };
  await openEditor(page, members.reader);
  await button(page, 'Remove picture 1').click();
  await pickPicture(page, 'Add a picture');
  await page.getByLabel('Picture 2', { exact: true }).click();
  await expect(page.getByText('2 / 3')).toBeVisible();

  await page.mouse.move(300, 300);
  await page.mouse.down();
  await page.mouse.move(60, 300, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('3 / 3')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('3 / 3')).toBeHidden();

  await save(page);
  await expect(page.getByText('Successfully updated your profile!')).toBeVisible();
  const { bio_obj } = backend.callsOf('updateUserProfileDetails')[0]!.body as LandingPage;
  expect(bio_obj.user_gallery!.map(({ imgid }) => imgid)).toEqual([1, 2, 2]);
});
