import { expect, members, pickPicture, signIn, test } from '../app';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page, members.nameless);
  await expect(page.getByLabel('Enter First name')).toBeFocused();
});

test('a new member enters a name with only the keyboard, and is never asked again', async ({ page, backend }) => {
  await expect(page.getByRole('button', { name: 'Back' })).toHaveCount(0);
  await page.keyboard.type('Noor ');
  await page.keyboard.press('Enter');
  await page.keyboard.type('  ');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Please set last name')).toBeVisible();

  const body = { message: 'Error', data: { message: 'Names are closed today' } };
  backend.next('addUserDetails', { status: 500, body });
  await page.getByLabel('Enter Last name').fill('Rahman');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Names are closed today')).toBeVisible();
  await page.getByRole('button', { name: 'Save' }).click();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Hi, Noor')).toBeVisible();
  expect(backend.callsOf('addUserDetails').map(({ body }) => body)).toEqual(
    Array(2).fill({ f_n: 'Noor ', l_n: 'Rahman', p_pic: null }),
  );

  await page.goBack();
  await expect(page.getByLabel('Enter First name')).toHaveCount(0);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Hi, Noor')).toBeVisible();
});

test('saving waits for the picture upload; a failed upload keeps the old picture', async ({ page, backend }) => {
  await page.getByLabel('Enter First name').fill('Noor');
  await page.getByLabel('Enter Last name').fill('Rahman');

  const answer = backend.hold('uploadUserProfilePic');
  await pickPicture(page, 'Change the picture');
  await expect(page.getByRole('button', { name: 'Save' })).toHaveCount(0);
  await page.getByLabel('Enter Last name').press('Enter');
  answer();
  await expect(page.getByRole('button', { name: 'Save' })).toBeVisible();

  backend.next('uploadUserProfilePic', { status: 500 });
  await pickPicture(page, 'Change the picture');
  await expect(page.getByText('Unable to upload image. Please try again later')).toBeVisible();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  const calls = backend.callsOf('addUserDetails');
  expect(calls).toHaveLength(1);
  expect(calls[0]!.body).toMatchObject({ p_pic: expect.stringMatching(/picture\.jpg$/) });
});

test('ignores a response that arrives after the member has left', async ({ page, backend }) => {
  await page.getByLabel('Enter First name').fill('Noor');
  await page.getByLabel('Enter Last name').fill('Rahman');
  const answer = backend.hold('addUserDetails');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect.poll(() => backend.callsOf('addUserDetails')).toHaveLength(1);

  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
  const answered = page.waitForResponse(/update_firstname/);
  answer();
  await answered;
  await page.waitForTimeout(200);
  expect(await page.evaluate(() => localStorage.getItem('app/userFirstName'))).toBeNull();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
});
