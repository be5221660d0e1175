import type { Page } from '@playwright/test';

import { enter, expect, members, namesOf, open, pickFile, pickPicture, test } from '../app';

async function openEditor(page: Page) {
  await enter(page, members.reader);
  await open(page, 'UserProfileSettings');
  await expect(page.getByLabel('First name')).toHaveValue('Kabir');
}

const save = (page: Page) => page.getByRole('button', { name: 'Save' });

test('a member edits the profile', async ({ page, backend }) => {
  // Use a home with nothing that the second click of a double click could open.
  backend.state.tabs = [{ value: 'offerings', label: 'Store' }];
  backend.state.members[2]!.picture = '';
  await openEditor(page);
  await page.getByLabel('First name').fill('Asha');
  await page.getByLabel('About me').fill('');
  await page.getByRole('button', { name: 'Remove the CV' }).click();
  await page.getByRole('button', { name: 'Remove Budgeting' }).click();
  await page.getByRole('button', { name: 'Add More', exact: true }).click();
  await page.getByPlaceholder('Search for topics or add your own').fill('Pottery');
  await page.getByRole('button', { name: 'Add', exact: true }).last().click();
  await page.getByRole('button', { name: 'Add More Links' }).click();
  await save(page).click();
  await expect(page.getByText('Please add correct address in Link 2')).toBeVisible();
  await page.getByLabel('Link to any website').last().fill('example.org');
  await save(page).dblclick();

  await page.getByRole('button', { name: 'DONE' }).dblclick();
  await expect.poll(() => namesOf(page)).toHaveLength(1);
  const saves = backend.callsOf('updateUserProfileDetails');
  expect(saves).toHaveLength(1);
  expect(saves[0]!.body).toMatchObject({
    profile_obj: {
      profile_pic_url: false,
      first_name: 'Asha',
      description: null,
      user_cv: '',
      interests: ['Investing', 'Long walks', 'Pottery'],
    },
  });

  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Hi, Asha')).toBeVisible();
  await open(page, 'Profile');
  await expect(page.getByRole('button', { name: 'WhatsApp' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Website' })).toHaveCount(2);
});

test('a save keeps what another phone has saved since the form opened', async ({ page, backend }) => {
  await openEditor(page);
  const self = backend.state.members.find(({ firstName }) => firstName === 'Kabir')!;
  self.lastName = 'Rao';
  await page.getByLabel('First name').fill('Asha');
  await save(page).click();
  await page.getByRole('button', { name: 'DONE' }).click();
  expect(self).toMatchObject({ firstName: 'Asha', lastName: 'Rao' });
});

test('input survives a failed upload and a failed save, and leaving asks for confirmation', async ({
  page,
  backend,
}) => {
  await openEditor(page);
  await page.getByLabel('Last name').fill('Rao');
  await pickPicture(page, 'Change the picture');
  await expect(page.getByText('Unable')).toHaveCount(0);
  await expect(save(page)).toBeVisible();
  const picture = page.getByRole('button', { name: 'Change the picture' }).locator('img');
  const address = await picture.getAttribute('src');
  expect(address).toContain('?');

  backend.next('uploadUserProfilePic', { status: 500, delay: 500 });
  await pickPicture(page, 'Change the picture');
  await expect(save(page)).toHaveCount(0);
  await expect(page.getByText('Unable to upload image. Please try again later')).toBeVisible();
  expect(await picture.getAttribute('src')).toBe(address);

  await pickFile(page, 'Replace the CV', 'sample-backend/media/document.pdf');
  await expect(page.getByText('CV Uploaded successfully!.')).toBeVisible();

  backend.next('updateUserProfileDetails', { status: 500, body: { message: 'Names are being counted.' } });
  await save(page).click();
  await expect(page.getByText('Names are being counted.')).toBeVisible();
  await expect(page.getByLabel('Last name')).toHaveValue('Rao');

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByLabel('Last name')).toHaveValue('Rao');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'Discard' }).click();
  await expect(page.getByLabel('Last name')).toHaveCount(0);
});

test('a new email address applies once its code is verified', async ({ page, backend }) => {
  await openEditor(page);
  await page.getByRole('button', { name: 'Edit' }).click();
  const send = page.getByRole('button', { name: 'Send OTP' });
  await expect(send).toBeDisabled();
  const field = page.getByLabel('Enter your email').last();
  await field.fill('');
  await send.click();
  await expect(page.getByText('Please add correct email address')).toBeVisible();
  await field.fill('Asha@Example.org');
  await send.dblclick();

  await page.getByLabel('Code').fill('000000');
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  await expect(page.getByLabel('Code')).toHaveValue('');
  await expect(page.getByRole('button', { name: /Resend OTP \(\d+s\)/ })).toBeDisabled();
  await page.getByLabel('Code').fill('123 456');
  await expect(page.getByText('Email verified')).toBeVisible();
  await expect(page.getByLabel('Enter your email')).toHaveValue('asha@example.org');
  expect(backend.callsOf('verifyEmail').map(({ body }) => body)).toEqual([
    expect.objectContaining({ email: 'asha@example.org' }),
  ]);

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByLabel('First name')).toHaveCount(0);
});

test('a first email address is verified from its field', async ({ page, backend }) => {
  backend.state.members.find(({ phone }) => phone.endsWith(members.reader))!.email = '';
  await openEditor(page);
  await page.getByLabel('Enter your email').fill('Asha@Example.org');
  backend.next('verifyEmail', { status: 400, body: { message: 'Error', error: 'Try later' } });
  await page.getByRole('button', { name: 'Verify' }).click();
  await expect(page.getByText('Try later')).toBeVisible();
  await page.getByRole('button', { name: 'Verify' }).click();
  await page.getByLabel('Code').fill('000000');
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  await page.getByRole('button', { name: 'Resend OTP' }).click();
  await expect(page.getByText('Invalid OTP')).toHaveCount(0);
  await expect(page.getByLabel('Code')).toHaveValue('');
  await expect(page.getByLabel('Loading')).toHaveCount(0);
  await page.getByLabel('Code').fill('123456');
  await expect(page.getByLabel('Code')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Edit' })).toBeVisible();
  await expect(page.getByLabel('Enter your email')).toHaveValue('asha@example.org');
});
