/*
 * Browser tests of the creator's dashboards, which list the buyers or subscribers of an offering
 * and look one up by phone number. The tests open a dashboard by route name with the offering's
 * parameters and check that these reach the backend in the right form. Scripted replies cover
 * refusals, unknown numbers and a very long list. The last test follows the stack of open screens
 * when a stopped subscription is left by the arrow or by the back key.
 */
import type { Page } from '@playwright/test';

import { button, enter, expect, members, namesOf, open, screensOf, test } from '../app';

const LEELA = `+91${members.paying}`;

/**
 * fill replaces the previous number, so searches can follow one another on the same screen. Enter
 * submits.
 */
async function search(page: Page, number: string) {
  const field = page.getByPlaceholder('Search phone number');
  await field.fill(number);
  await field.press('Enter');
}

test("a creator opens a cohort's buyers and looks one up", async ({ page, backend }) => {
  const channelID = 'course-options';
  await enter(page, members.creator);
  await open(page, 'CourseDashboard', { channelID, type: 'Cohort' });
  await expect(page.getByText('Cohort Dashboard')).toBeVisible();
  await expect(page.getByText('(Purchased Date)')).toHaveCount(25);
  // Exactly one request is made, and the type 'Cohort' from the route is not part of it.
  expect(backend.callsOf('fetchMemberManagementCourseDetails').map(({ body }) => body)).toEqual([{ channelID }]);

  await button(page, 'Search').click();
  await search(page, LEELA);
  // The search gets 'ZoveCourse' in place of the dashboard's 'Cohort', and the later request
  // repeats it.
  expect((await screensOf(page)).at(-1)).toEqual({
    name: 'SingleCourseSearch',
    params: { channelID, channelType: 'ZoveCourse' },
  });
  await expect(page.getByText('User Detail')).toBeVisible();

  // The trailing space is removed before sending. The buyer found earlier must also disappear, or
  // the old details would seem to belong to this number.
  await search(page, '555 ');
  await expect(page.getByText('No purchase found with this number.')).toBeVisible();
  await expect(page.getByText('User Detail')).toBeHidden();
  expect(backend.callsOf('fetchSingleMemberCourseDetails')[1]!.body).toEqual({
    mobile: '555',
    channelID,
    channelType: 'ZoveCourse',
  });
  await button(page, 'OK').click();
  await expect(button(page, 'OK')).toBeHidden();

  backend.next('fetchSingleMemberCourseDetails', { status: 400, body: { message: 'Too many searches.' } });
  await search(page, LEELA);
  await expect(page.getByText('Too many searches.')).toBeVisible();
  await button(page, 'OK').click();

  // A 404 reads as an unknown number, with the same words as above, whereas the 400 before it
  // showed the backend's message.
  backend.next('fetchSingleMemberCourseDetails', { status: 404 });
  await search(page, LEELA);
  await expect(page.getByText('No purchase found with this number.')).toBeVisible();
  await button(page, 'OK').click();

  // Aborting gives a failure without any status. The route stays in force for later requests, so
  // this case comes last.
  await page.route('**/fetchsinglemembercoursedetails', (route) => route.abort());
  await search(page, LEELA);
  await expect(page.getByText(/^No connection/)).toBeVisible();
});

test('thousands of lifetime subscribers are drawn as they come into sight', async ({ page, backend }) => {
  const fetchActiveSubscriptionsLifeTimeAccess = Array.from({ length: 5000 }, (_, index) => ({
    _id: `lifetime-${index}`,
    user_name: `Guest ${index}`,
  }));
  backend.next('fetchMemberManagementDetails', {
    // edit changes the normal reply instead of replacing it, so everything but the lifetime list
    // stays as usual.
    edit: (reply) => Object.assign(reply, { fetchActiveSubscriptionsLifeTimeAccess }),
  });
  await enter(page, members.creator);
  await open(page, 'ChannelDashboard', { channelID: 'channel-bought', channelType: 'ZovePaidChannel' });
  // Waits for the first row; otherwise the count below could be zero and pass without any list.
  await expect(page.getByText('Lifetime access').first()).toBeAttached();
  // Fewer than 100 of the 5000 rows may be in the page at once.
  expect(await page.getByText('Lifetime access').count()).toBeLessThan(100);
  await page.mouse.move(200, 500);
  await expect(async () => {
    // Wheel and check are repeated until the last guest, index 4999, is in view.
    await page.mouse.wheel(0, 100_000);
    await expect(page.getByText('Guest 4999')).toBeInViewport({ timeout: 200 });
  }).toPass();
});

test('a refused list shows no count and keeps its search; a group passes its type on', async ({ page, backend }) => {
  await enter(page, members.creator);
  backend.next('fetchMemberManagementWebinarDetails', { status: 403, body: { message: 'Not yours.' } });
  await open(page, 'WebinarDashboard', { channelID: 'webinar-budget' });
  await expect(page.getByText('Not yours.')).toBeVisible();
  await expect(button(page, 'Try again')).toBeVisible();
  // A count shown after a refusal would pass for a real number of buyers.
  await expect(page.getByText('Total purchasing users')).toBeHidden();
  await button(page, 'Search').click();
  await expect(page.getByText('Search User')).toBeVisible();
  await button(page, 'Back').click();

  const group = {
    channelID: backend.state.automationGroups[0]!._id,
    channelType: 'ZoveAutomationGroup',
    automationType: 'whatsapp_group',
  };
  await open(page, 'ChannelDashboard', group);
  await expect(page.getByText('List of active subscriptions')).toBeVisible();
  await button(page, 'Search').click();
  await search(page, LEELA);
  await expect(page.getByText('Subscription is active')).toBeVisible();
  // The group's automationType has to reach the list request here and, together with the number,
  // the search request below.
  expect(backend.callsOf('fetchMemberManagementDetails')[0]!.body).toEqual(group);
  expect(backend.callsOf('fetchSingleMemberSubsciptionDetails')[0]!.body).toEqual({ ...group, mobile: LEELA });
});

test('after a stopped subscription the back key goes home, the arrow one screen back', async ({ page }) => {
  await enter(page, members.paying);
  // Each screen is awaited before the next one opens. last() is needed because both dashboards
  // show the same text when opened without an offering, and the earlier screen stays in the page.
  async function openAll(...routes: string[]) {
    for (const route of routes) {
      await open(page, route);
      await expect(
        page.getByText(route === 'SubscriptionStop' ? 'Subscription stopped' : 'No offering was chosen.').last(),
      ).toBeVisible();
    }
  }
  await openAll('CourseDashboard', 'WebinarDashboard', 'SubscriptionStop');
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CourseDashboard', 'WebinarDashboard']);

  await openAll('SubscriptionStop');
  // Escape stands for the back key. It drops both dashboards at once, where the arrow above closed
  // one screen.
  await page.keyboard.press('Escape');
  await expect.poll(() => namesOf(page)).toEqual(['Home']);

  await openAll('CourseDashboard', 'WebinarDashboard');
  // Escape only reaches back-key handlers, and none may be left.
  await page.keyboard.press('Escape');
  expect(await namesOf(page)).toEqual(['Home', 'CourseDashboard', 'WebinarDashboard']);
});
