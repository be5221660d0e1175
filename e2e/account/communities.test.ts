import type { Page } from '@playwright/test';

import { enter, expect, members, namesOf, open, screensOf, signIn, test } from '../app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a member over the device limit logs the others out and goes on', async ({ page, backend }) => {
  backend.reset('loginLimit');
  await page.goto('/');
  await signIn(page, members.reader);
  await expect(page.getByText("You're logged into 3 devices!")).toBeVisible();
  await expect(page.getByRole('button', { name: 'Back' })).toHaveCount(0);
  await page.goBack();

  backend.next('getAllActiveLogins', { status: 500 });
  await press(page, 'View All Devices');
  await press(page, 'Try again');
  await expect(page.getByText('Fairphone')).toBeVisible();
  await expect(page.getByText(/^Since: Nov 2\d, /)).toBeVisible();
  await page.goBack();
  await expect.poll(() => namesOf(page)).toEqual(['LogoutAllInitialScreen']);

  await press(page, 'View All Devices');
  backend.next('logoutFromAllDevices', { status: 500, delay: 1000, body: { message: 'They are still there' } });
  await press(page, 'Logout from all other devices');
  await expect(page.getByText('They are still there')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'Logout from all other devices');
  await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
});

test('logging out from this device ends the session', async ({ page, backend }) => {
  backend.reset('loginLimit');
  await page.goto('/');
  await signIn(page, members.reader);
  await press(page, 'Logout from this device');
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
});

for (const [course, expected] of [
  [
    { courseId: 'c1', courseRef: 'tax' },
    { name: 'CoursePreview', params: { _id: 'c1', refCode: 'tax' } },
  ],
  [
    { courseRef: 'tax', isCohort: true },
    { name: 'Cohort', params: { refCode: 'tax' } },
  ],
] as const) {
  test(`the device limit of a course navigates back to its ${expected.name}`, async ({ page }) => {
    await enter(page, members.reader);
    await open(page, expected.name);
    await open(page, 'LogoutAllInitialScreen', { loggedInDevicesCount: 3, limit: 2, ...course });
    await expect(page.getByText("You're logged into 3 devices!")).toBeVisible();
    await page.goBack();
    await expect.poll(() => namesOf(page)).toEqual(['Home']);

    await open(page, 'ShowAllLoginDevices', { hideLogoutAll: true, ...course });
    await expect(page.getByText('Fairphone')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Logout from all other devices' })).toHaveCount(0);
    await press(page, 'Back');

    await open(page, 'ShowAllLoginDevices', course);
    await press(page, 'Logout from all other devices');
    await expect.poll(() => screensOf(page)).toEqual([{ name: 'Home' }, expected]);
  });
}
