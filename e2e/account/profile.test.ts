import type { Page } from '@playwright/test';

import { buttonWith, enter, expect, field, members, open, test } from '../app';
import { lastScreen } from '../helpers/forms';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('a viewer without permissions can only message the member', async ({ page, backend }) => {
  Object.assign(backend.state.members[1]!, { firstName: 'Asha', lastName: 'Rao' });
  await enter(page, members.reader);
  await open(page, 'Profile', { userID: 'member-moderator' });
  await expect(heading(page, 'Asha Rao')).toBeVisible();
  await expect(page.getByText('+915550000002')).toHaveCount(0);
  await buttonWith(page, /Direct Message/).click();
  expect(await lastScreen(page)).toEqual({
    name: 'DirectChat',
    params: { userID: 'member-moderator', channelName: 'Asha Rao' },
  });
  expect(backend.callsOf('getUserProfileOfferings')).toEqual([]);
});

test('a profile that fails to load can be retried, and a later failure keeps it', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next('getUserProfileDetails', { status: 500, body: { message: 'Not now' } });
  await open(page, 'Profile', { userID: 'member-moderator' });
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(buttonWith(page, /Direct Message/)).toHaveCount(0);
  await buttonWith(page, 'Try again').click();
  await buttonWith(page, /Direct Message/).click();
  const reads = () => backend.callsOf('getUserProfileDetails').length;
  // The chat reads the profile too.
  await expect.poll(reads).toBe(3);

  backend.next('getUserProfileDetails', { status: 500, delay: 200 });
  await page.goBack();
  await expect.poll(reads).toBe(4);
  await page.waitForTimeout(400);
  await expect(heading(page, 'Meera Joshi')).toBeVisible();
});

test('a CV opens only as a web page', async ({ page, context, backend }) => {
  backend.state.members[1]!.profile.user_cv = 'tel:+911234567890';
  await enter(page, members.reader);
  await open(page, 'Profile', { userID: 'member-moderator' });
  await buttonWith(page, 'Download CV').click();
  await expect(page.getByText("This page can't be opened.")).toBeVisible();
  expect(context.pages()).toHaveLength(1);
});

test("defaults to the member's own profile, and refetches it after editing", async ({ page, backend }) => {
  await enter(page, members.moderator);
  await open(page, 'Profile');
  await expect(page.getByText('+915550000002')).toBeVisible();
  await expect(buttonWith(page, /Call|Send Mail|Direct Message/)).toHaveCount(0);
  expect(backend.callsOf('getUserProfileDetails')).toHaveLength(1);

  backend.state.members[1]!.firstName = 'Mira';
  await buttonWith(page, 'Edit Profile').click();
  await expect(field(page, 'First name')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'Mira Joshi')).toBeVisible();
});

test('purchases load three at a time, and a failed page can be retried', async ({ page, backend }) => {
  await enter(page, members.moderator);
  backend.next('getUserProfileOfferings', { status: 500 });
  await open(page, 'Profile', { userID: 'member-reader' });
  await buttonWith(page, 'Try again').click();
  await expect(page.getByText('The tax season')).toBeVisible();
  await expect(page.getByText('Last winter')).toHaveCount(0);

  backend.next('getUserProfileOfferings', { status: 500 });
  const more = buttonWith(page, 'Load more packages');
  await more.click();
  await expect.poll(() => backend.callsOf('getUserProfileOfferings').length).toBe(5);
  await more.click();
  await expect(page.getByText('Last winter')).toBeVisible();
  await expect(page.getByText('Expired')).toBeVisible();
  await expect(more).toHaveCount(0);
});

test('a kind of purchase without its list leaves the others', async ({ page, backend }) => {
  await enter(page, members.moderator);
  const edited = { edit: (reply: { ship?: { items?: unknown } }) => delete reply.ship?.items };
  backend.next('getUserProfileOfferings', edited, edited, edited);
  await open(page, 'Profile', { userID: 'member-reader' });
  await expect(page.getByText('Other Courses:')).toBeVisible();
  await expect(page.getByText('Packages:')).toHaveCount(0);
});

test('links open externally, with a scheme added if missing', async ({ page, context }) => {
  await context.route(/example\.com|instagram\.com/, (route) => route.fulfill({ body: '' }));
  await enter(page, members.reader);
  await open(page, 'Profile', { userID: 'member-moderator' });
  for (const [control, address] of [
    [page.getByRole('link'), 'https://example.com/notes'],
    [buttonWith(page, 'Instagram'), 'http://instagram.com/meera'],
  ] as const) {
    const opened = context.waitForEvent('page');
    await control.click();
    await (await opened).waitForURL(address);
  }
});

test('long text is truncated to ten lines and can be expanded', async ({ page, backend }) => {
  const linesTo = (last: number) => Array.from({ length: last }, (_, index) => `Line ${index + 1}.`).join('\n');
  const { profile } = backend.state.members[1]!;
  const text = page.getByText('Line 1.');
  const lines = () => text.evaluate((element) => element.clientHeight / 24);
  const more = buttonWith(page, 'Read more');
  await enter(page, members.reader);

  profile.description = `\n${linesTo(10)}\n\n`;
  await open(page, 'Profile', { userID: 'member-moderator' });
  await expect.poll(lines).toBe(10);
  await expect(more).toHaveCount(0);

  await page.goBack();
  profile.description = linesTo(11);
  await open(page, 'Profile', { userID: 'member-moderator' });
  await expect(more).toBeVisible();
  expect(await lines()).toBe(10);
  await more.click();
  await expect(more).toHaveCount(0);
  expect(await lines()).toBe(11);
});
