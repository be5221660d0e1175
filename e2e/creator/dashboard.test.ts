import type { Locator, Page } from '@playwright/test';

import { button, enter, exactText, expect, members, namesOf, pullDown, test, visibleText } from '../app';
import { comeBack } from '../helpers/checkout';

test.use({ timezoneId: 'Asia/Kolkata' });

const DATA = 'getDashboardTabsData';

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** A press on a button that still slides in with its page would scroll that page, which then can't be pulled down. */
const untilStill = (part: Locator) =>
  part.evaluate(async (element) => {
    const left = () => element.getBoundingClientRect().left;
    for (let before = NaN; before !== left();) {
      before = left();
      await new Promise((resolve) => setTimeout(() => requestAnimationFrame(resolve), 50));
    }
  });

async function chooseFilter(page: Page, current: string, next: string) {
  await untilStill(button(page, current));
  await button(page, current).click();
  await page.getByRole('radio', { name: next }).click();
}

/** Gives the first card a headline that the test can recognise. */
const headline = (title: string) => ({
  edit: (reply: { items: { data: { default: { title: string } } }[] }) =>
    void (reply.items[0]!.data.default.title = title),
});

test('the dashboard distinguishes a failure from maintenance, and recovers from both', async ({ page, backend }) => {
  backend.reset('maintenance');
  await enter(page, members.creator);
  await page.route('**/cd/api/ui/v1', (route) => route.abort(), { times: 1 });
  await openTab(page, 'Dashboard');
  await expect(visibleText(page, /^No connection/)).toBeVisible();
  await expect(exactText(page, 'Under Maintenance')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(exactText(page, 'Under Maintenance')).toBeVisible();

  backend.state.dashboard.isEnabled = true;
  backend.next(
    'fetchCommunityInsights',
    { status: 500 },
    { edit: ({ data }) => void (data.UserJoinedTillNow = 1234567) },
  );
  await openTab(page, 'Profile');
  await openTab(page, 'Dashboard');
  await button(page, 'Try again').click();
  await expect(page.getByTestId('insight:Total Members')).toContainText('12,34,567');
  await expect(page.getByLabel('up 20 % vs. Yesterday')).toBeVisible();
  await expect(page.getByLabel('down 10 % vs. Last Month')).toBeVisible();

  backend.next(DATA, { status: 500, body: { message: 'No numbers today.' } });
  await openTab(page, 'Earnings');
  await expect(exactText(page, 'No numbers today.')).toBeVisible();
  await openTab(page, 'Transactions');
  await expect(exactText(page, 'These are not your transactions.')).toBeInViewport();
  await expect.poll(() => backend.callsOf(DATA).length).toBe(2);
  await openTab(page, 'Earnings');
  await expect(exactText(page, 'Total earnings')).toBeInViewport();
  expect(backend.callsOf(DATA)).toHaveLength(3);
});

test('a custom range is sent as local days, and the full screen shares it with the tab', async ({ page, backend }) => {
  await enter(page, members.creator);
  await page.clock.setSystemTime(new Date('2024-04-20T12:00:00+05:30'));
  await openTab(page, 'Dashboard');
  await openTab(page, 'Earnings');
  await button(page, 'Total earnings, open the chart').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'GraphFullScreen']);

  await expect(exactText(page, 'Press and hold a bar to see its value.')).toBeVisible();
  await chooseFilter(page, 'Last 7 days', 'Custom');
  const day = (date: number) => page.getByTestId(`react-native-paper-dates-day-2024-3-${date}`);
  await expect(day(21)).toBeDisabled();
  await day(5).click();
  await day(9).click();
  expect(backend.callsOf(DATA)).toHaveLength(1);
  await button(page, 'Confirm').click();
  await expect(exactText(page, 'Apr 05 - Apr 09')).toBeVisible();
  expect(backend.callsOf(DATA)[1]!.body).toEqual({
    from: '2024-04-05',
    to: '2024-04-09',
    filterKey: 'custom',
    displayName: 'Custom',
  });

  await page.getByRole('img', { name: /^06 Apr, ₹/ }).hover();
  await page.mouse.down();
  await expect(page.getByText(/^06 Apr, ₹/)).toBeVisible();
  const { x, y, height } = (await page.getByRole('img', { name: /^08 Apr, ₹/ }).boundingBox())!;
  await page.mouse.move(x + 4, y + height / 2, { steps: 4 });
  await expect(page.getByText(/^08 Apr, ₹/)).toBeVisible();
  await page.mouse.up();
  await expect(page.getByText(/^0\d Apr, ₹/)).toBeHidden();

  await button(page, 'Back').click();
  await expect(button(page, 'Total earnings, open the chart')).toBeVisible();
  await expect(exactText(page, 'Apr 05 - Apr 09')).toBeVisible();
  expect(backend.callsOf(DATA)).toHaveLength(2);
});

test('numbers stay with their range after a failed change and a late refresh', async ({ page, backend }) => {
  await enter(page, members.creator);
  await openTab(page, 'Dashboard');
  backend.next(DATA, headline('111'));
  await openTab(page, 'Earnings');
  await expect(exactText(page, '₹111')).toBeVisible();

  const fail = backend.hold(DATA, { status: 500, body: { message: 'Try later.' } });
  await chooseFilter(page, 'Last 7 days', 'Today');
  await expect(page.getByLabel('Loading')).toBeVisible();
  fail();
  await expect(page.getByText('Try later.')).toBeVisible();
  await expect(page.getByLabel('Loading')).toBeHidden();
  await expect(exactText(page, '₹111')).toBeVisible();

  const answerPull = backend.hold(DATA, headline('222'));
  await pullDown(page);
  await expect(page.getByLabel('Refreshing')).toBeVisible();
  await expect.poll(() => backend.callsOf(DATA)[2]?.body).toMatchObject({ filterKey: 'last7days' });
  backend.next(DATA, headline('333'));
  await chooseFilter(page, 'Last 7 days', 'Last 28 days');
  await expect(exactText(page, '₹333')).toBeVisible();
  const late = page.waitForEvent('requestfinished', (request) => request.url().endsWith('/earnings'));
  answerPull();
  await late;
  await button(page, 'Total earnings, open the chart').click();
  await expect(exactText(page, 'Press and hold a bar to see its value.')).toBeVisible();
  await expect(button(page, 'Last 28 days')).toBeVisible();
  await expect(page.getByText('₹222')).toHaveCount(0);
});

test('in an app left open overnight, "Today" is the new day', async ({ page, backend }) => {
  const nextDay = { from: '2040-05-02', to: '2040-05-02' };
  await enter(page, members.creator);
  await openTab(page, 'Dashboard');
  await openTab(page, 'Earnings');
  await chooseFilter(page, 'Last 7 days', 'Today');
  await expect(button(page, 'Today')).toBeVisible();

  backend.next('getDashboardConfig', {
    edit: ({ tabs }) => Object.assign(tabs.items[0].defaultFilters.today, nextDay),
  });
  backend.next(DATA, { status: 500, body: { message: 'No numbers today.' } });
  await page.clock.setSystemTime('2040-05-02T08:00:00+05:30');
  await comeBack(page);
  await expect(exactText(page, 'No numbers today.')).toBeVisible();
  await expect(exactText(page, 'Total earnings')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(exactText(page, 'May 02')).toBeVisible();
  expect(backend.callsOf(DATA).at(-1)!.body).toEqual({ ...nextDay, filterKey: 'today', displayName: 'Today' });
});
