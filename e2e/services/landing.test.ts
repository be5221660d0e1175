import { button, buttonWith, enter, expect, members, open, pullDown, radio, test } from '../app';
import { lastBody, lastScreen, save } from '../helpers/forms';
import { refusal, sees } from './helpers';

test('a refused access request keeps its answers, and an accepted one is pending', async ({ page, backend }) => {
  backend.reset('accessNew');
  await enter(page, members.creator);
  await open(page, 'AddNewPersonalInteraction');
  await button(page, 'Request Access').click();
  await expect(radio(page, 'No')).toBeChecked();
  await expect(radio(page, '10 to 50')).toBeHidden();
  await radio(page, 'Yes').click();
  await radio(page, '10 to 50').click();

  const refuse = backend.hold('accessRequest1v1', refusal('Try tomorrow'));
  await save(page);
  await expect(button(page, 'Request Access').getByRole('progressbar')).toBeVisible();
  refuse();
  await sees(page, 'Try tomorrow');
  await button(page, 'Request Access').click();
  await expect(radio(page, '10 to 50')).toBeChecked();
  await radio(page, 'No').click();
  await save(page);

  await sees(page, 'IN-PROCESS');
  expect(lastBody(backend, 'accessRequest1v1').qn_ans).toMatchObject([
    { answer: 'No' },
    { answer: '10 to 50', mappedIndex: { question: 0, answer: 'Yes' } },
    { answer: 'Under 1,000' },
  ]);
  expect(backend.callsOf('personalInteractionLandingData')).toHaveLength(1);
});

test('the landing recovers from failures, and a service is switched off', async ({ page, backend, context }) => {
  await enter(page, members.creator);
  backend.next('personalInteractionLandingData', refusal('Down for now'));
  await open(page, 'AddNewPersonalInteraction');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Request Access')).toBeHidden();
  await context.setOffline(true);
  await context.setOffline(false);
  await sees(page, 'Active services');
  await page.evaluate(() =>
    Object.assign(navigator, { share: async (shared: object) => Object.assign(window, { shared }) }),
  );
  await button(page, 'Share').click();
  await expect.poll(() => page.evaluate('window.shared')).toMatchObject({ url: 'https://community.example/ishaan' });

  backend.next('personalInteractionLandingData', refusal('Still down'));
  await pullDown(page);
  await sees(page, 'Still down');
  const review = buttonWith(page, 'A second look at your portfolio, ₹1,500');
  await review.click();
  await sees(page, 'Around market hours');
  await button(page, 'Back').click();
  await button(page, 'View all services').click();
  await review.filter({ hasText: 'Active' }).click();
  // The failed refresh was repeated on the way back.
  expect(backend.callsOf('personalInteractionLandingData')).toHaveLength(4);

  const isActive = page.getByRole('switch');
  await isActive.click();
  await sees(page, 'Are you sure you want to change service status to InActive.');
  await button(page, 'No').click();
  await expect(isActive).toBeChecked();
  await isActive.click();
  await button(page, 'Yes').click();
  await sees(page, 'Settings Changed successfully');
  await expect(isActive).not.toBeChecked();
  expect(backend.callsOf('toggle1v1ServiceActiveStatus').map(({ body }) => body)).toEqual([
    { serviceId: '1v1-review', activeFlag: false },
  ]);

  await button(page, 'VIEW BOOKINGS').click();
  await sees(page, 'Google Meet');
  expect(lastBody(backend, 'getAllUpComingBookings')).toEqual({ limit: 10, offset: 0, serviceId: '1v1-review' });
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await expect(review).toContainText('InActive');
  await review.click();
  await button(page, 'OFFER DASHBOARD').click();
  await expect
    .poll(() => lastScreen(page))
    .toEqual({
      name: 'OfferDashboard',
      params: { channelID: '1v1-review', channelType: '1v1Service', offeringPrice: 1500 },
    });
});
