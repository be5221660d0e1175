import type { Locator, Page } from '@playwright/test';

import { button, dialogOf, enter, expect, members, open, restart, test } from '../app';
import { lastBody } from '../helpers/forms';
import { refusal, sees } from './helpers';

const ROUTE = 'CheckUpcomingAndPreviousCallsAndQueries';

const card = (page: Page, number: number) => page.getByTestId(`booking:booking-${number}`);

async function scrollTo(page: Page, target: Locator) {
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(target).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
}

test('a reschedule request removes its own booking and keeps typed text', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, ROUTE);
  const dialog = dialogOf(page);
  const message = dialog.getByRole('textbox');
  const reschedule = (number: number) => button(card(page, number), 'Re-schedule').click();
  await expect(card(page, 3)).toContainText('Response time: -');
  await expect(button(card(page, 3), 'Re-schedule')).toBeHidden();

  await expect(card(page, 1)).toContainText('Time: 04:30 PM');
  await reschedule(1);
  await expect(dialog).toContainText('This booking will be cancelled');
  // Typing in the middle must keep the caret there.
  await message.fill('Soy');
  await message.press('ArrowLeft');
  await page.keyboard.type('rr');
  await button(dialog, 'Cancel').click();
  await reschedule(1);
  backend.next('cancelBooking', refusal('Too late'));
  await button(dialog, 'Save Changes').click();
  await expect(dialog.getByText('Too late')).toBeVisible();
  await expect(message).toHaveValue('Sorry');

  const respond = backend.hold('cancelBooking');
  await button(dialog, 'Save Changes').click();
  await button(dialog, 'Close').click();
  await reschedule(2);
  respond();
  await sees(page, 'The booking was cancelled, and the customer is asked to choose a new time.');
  await expect(card(page, 1)).not.toBeInViewport();
  expect(lastBody(backend, 'cancelBooking')).toEqual({ bookingId: 'booking-1', message: 'Sorry' });
  await expect(message).toHaveValue('');
  await button(dialog, 'Save Changes').click();
  await expect(dialog).toBeHidden();
  expect(lastBody(backend, 'cancelBooking')).toEqual({ bookingId: 'booking-2' });

  await test.step('all other bookings can be reached, also after a failed page', async () => {
    const more = button(page, 'LOAD MORE');
    await scrollTo(page, card(page, 12));
    backend.next('getAllUpComingBookings', refusal('No more for now'));
    await more.click();
    await sees(page, 'No more for now');
    await button(page, 'OK').click();
    await more.click();
    await scrollTo(page, card(page, 22));
    await more.click();
    await scrollTo(page, card(page, 25));
    await expect(more).toBeHidden();
    const offsets = backend.callsOf('getAllUpComingBookings').map(({ body }) => (body as { offset: number }).offset);
    expect(offsets.filter(Boolean)).toEqual([10, 10, 20]);
    expect(backend.callsOf('getAllPreviousBookings')).toEqual([]);
  });
});

test("a message that was begun when the app ended is back in its booking's dialog", async ({ page }) => {
  await enter(page, members.creator);
  await open(page, ROUTE);
  const message = dialogOf(page).getByRole('textbox');
  await button(card(page, 1), 'Re-schedule').click();
  await message.fill('Sorry');
  await restart(page);
  await open(page, ROUTE);
  await button(card(page, 2), 'Re-schedule').click();
  await expect(message).toHaveValue('');
  await button(dialogOf(page), 'Close').click();
  await expect(page.getByText("What you hadn't saved is back.")).toBeHidden();
  await button(card(page, 1), 'Re-schedule').click();
  await sees(page, "What you hadn't saved is back.");
  await expect(message).toHaveValue('Sorry');
});

test("a cancellation's outcome is read before the failure of the list behind it", async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, ROUTE);
  await button(card(page, 1), 'Re-schedule').click();
  backend.next('getAllUpComingBookings', refusal('Not read again'));
  await button(dialogOf(page), 'Save Changes').click();
  const outcome = page.getByText(/^The booking was cancelled/);
  await expect(outcome).toBeVisible();
  await expect.poll(() => backend.callsOf('getAllUpComingBookings')).toHaveLength(2);
  await button(page, 'OK').click();
  await expect(outcome).toBeHidden();
  await sees(page, 'Not read again');
});

test('a booking shows its answers, and opens only web pages as files', async ({ page, backend, context }) => {
  backend.state.bookings[0]!.answers[1]!.docs = [
    { fileName: 'Trap.pdf', url: 'javascript:alert(1)' },
    { fileName: 'Bill.pdf', url: 'upi://pay?pa=thief' },
  ];
  await enter(page, members.creator);
  backend.next('getAllUpComingBookings', refusal('No bookings for now'));
  await open(page, ROUTE);
  await sees(page, 'No bookings for now');
  await page.getByRole('tab', { name: 'Previous' }).click();
  await expect(card(page, 26)).toBeVisible();
  await expect(button(card(page, 26), 'Re-schedule')).toBeHidden();
  await page.getByRole('tab', { name: 'Upcoming' }).click();
  await button(page, 'Try again').click();

  backend.next('getBookingDetails', { status: 500 });
  await button(card(page, 1), 'View form responses').click();
  await button(page, 'Try again').click();
  await sees(page, 'A flat in about six years.');
  for (const name of ['Trap.pdf', 'Bill.pdf']) {
    await page.getByRole('link', { name }).click();
    await sees(page, "This page can't be opened.");
  }
  expect(context.pages()).toHaveLength(1);
});
