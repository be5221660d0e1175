import { enter, expect, members, signIn, signOut, test } from '../app';

test('a member signs in, stays signed in, signs out, and leaves no data behind', async ({ page, backend }) => {
  await enter(page, members.reader);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Hi, Kabir')).toBeVisible();

  await page.reload();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Hi, Kabir')).toBeVisible();
  const { authorization } = backend.callsOf('fetchUserSettings')[0]!.headers;

  await signOut(page);
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
  await expect.poll(() => backend.callsOf('logoutUser')).toHaveLength(1);
  const [farewell] = backend.callsOf('logoutUser');
  expect(farewell!.headers.authorization).toBe(authorization);
  expect(farewell!.body).toEqual({ device_id: farewell!.headers.deviceid });
  expect(await page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('app/')))).toEqual([]);

  backend.next('fetchUserSettings', { delay: 1000 });
  await signIn(page, members.moderator);
  await expect(page.getByLabel('Loading')).toBeVisible();
  await expect(page.getByText('Kabir')).toHaveCount(0);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Hi, Meera')).toBeVisible();
});

test('a failed start-up can be retried or abandoned', async ({ page, backend }) => {
  await page.goto('/');
  backend.next('fetchUserSettings', { status: 503 }, { status: 503, body: { message: 'Back in an hour' } });
  await signIn(page, members.reader);
  await expect(page.getByText('Request failed. Please try again!')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Back in an hour')).toBeVisible();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await signIn(page, members.reader);
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
});

test('a rejected token ends the session', async ({ page, backend }) => {
  await enter(page, members.reader);

  backend.refuseTokens();
  await page.reload();
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
  await expect(page.getByText('expired')).toHaveCount(0);
});

test("the sign-in screens keep the community's wording after signing out", async ({ page, backend }) => {
  backend.state.texts = { 'Terms & Conditions': 'House rules' };
  await enter(page, members.reader);
  await signOut(page);
  await expect(page.getByText('House rules')).toBeVisible();
});
