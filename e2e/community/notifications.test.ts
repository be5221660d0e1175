import type { Page } from '@playwright/test';

import { buttonWith, enter, expect, members, open, pullDown, test } from '../app';

async function openCentre(page: Page, number: string) {
  await enter(page, number);
  await open(page, 'NotificationCenter');
}

test('shows the cached page, then the fresh one, and loads more at the end', async ({ page, backend }) => {
  backend.reset('manyNotifications');
  await openCentre(page, members.reader);
  await expect(buttonWith(page, /Meera Joshi liked your post/)).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  const { notifications } = backend.state;
  backend.calls = [];
  const answer = backend.hold('fetchNotificationsV2');
  backend.state.notifications = [{ ...notifications[0]!, id: 'new', text: 'Brand new' }, ...notifications];
  await open(page, 'NotificationCenter');
  await expect(buttonWith(page, /Meera Joshi liked your post/)).toBeVisible();
  await expect(buttonWith(page, 'Brand new')).toHaveCount(0);
  answer();
  await expect(buttonWith(page, 'Brand new')).toBeInViewport();

  backend.state.notifications = [{ ...notifications[0]!, id: 'newer', text: 'Newer still' }, ...notifications];
  await pullDown(page);
  await expect(buttonWith(page, 'Newer still')).toBeInViewport();
  expect(backend.callsOf('markSeenNotificationV2')).toHaveLength(1);

  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 3000);
  await expect.poll(() => backend.callsOf('fetchNotificationsV2')).toHaveLength(3);
  expect(backend.callsOf('fetchNotificationsV2')[2]!.body).toMatchObject({ limit: 20, last_id: 'notification-19' });
});

test('dragging a row down with the mouse refreshes the list without pressing the row', async ({ page, backend }) => {
  await openCentre(page, members.reader);
  await expect.poll(() => backend.callsOf('markSeenNotificationV2')).toHaveLength(1);
  const { notifications } = backend.state;
  await buttonWith(page, /liked your post/)
    .first()
    .hover();
  backend.state.notifications = [{ ...notifications[0]!, id: 'new', text: 'Brand new' }, ...notifications];
  await page.mouse.down();
  await page.mouse.move(200, 700, { steps: 10 });
  await page.mouse.up();
  await expect(buttonWith(page, 'Brand new')).toBeInViewport();
  expect(backend.callsOf('markReadNotificationV2')).toEqual([]);
});

test('pressing a row opens its target and marks it read', async ({ page, backend }) => {
  for (const item of backend.state.notifications) item.is_read = false;
  backend.next('markReadNotificationV2', { status: 500 });
  await openCentre(page, members.moderator);
  const testimonial = buttonWith(page, /sent a testimonial/);
  await expect(testimonial).toHaveCSS('background-color', 'rgb(241, 244, 255)');
  await testimonial.click();
  await expect(testimonial).toHaveCSS('background-color', 'rgb(251, 251, 251)');

  await buttonWith(page, /reported a comment/).click();
  await expect(page.getByRole('heading', { name: 'Reported comments' })).toBeVisible();
  expect(backend.callsOf('markReadNotificationV2').map(({ body }) => (body as { id: string }).id)).toEqual([
    'notification-207',
    'notification-206',
  ]);
});

test('a failure shows an error and can be retried', async ({ page, backend }) => {
  backend.reset('manyNotifications');
  backend.next('fetchNotificationsV2', { status: 500, body: { message: 'Not now' } });
  await openCentre(page, members.reader);
  await expect(page.getByText('Not now')).toBeVisible();
  await buttonWith(page, 'Try again').click();
  await expect(buttonWith(page, /Meera Joshi liked your post/)).toBeVisible();

  backend.next('fetchNotificationsV2', { status: 500, body: { message: 'No more now' } });
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 3000);
  await expect(page.getByText('No more now')).toBeVisible();
  await buttonWith(page, 'Try again').click();
  await expect(buttonWith(page, /liked your answer no. 5/)).toBeVisible();
});
