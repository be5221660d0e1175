import type { Page } from '@playwright/test';

import { button, enter, expect, members, namesOf, open, signIn, test } from '../app';
import { openSamples, pageNames, sample, strip } from './samples';

const NOTICE = 'Sample: invented content';

/** Scrolls everything to its end, and checks before and after that nothing covers the strip. */
const isStripOnTop = (page: Page) =>
  strip(page).evaluate((element) => {
    function isOnTop() {
      const { top, bottom, width, height } = element.getBoundingClientRect();
      const points = [2, width / 2, width - 2].flatMap((x) => [top + 1, bottom - 1].map((y) => [x, y] as const));
      return top === 0 && height >= 44 && points.every(([x, y]) => element.contains(document.elementFromPoint(x, y)));
    }
    const before = isOnTop();
    for (const inner of element.parentElement!.querySelectorAll('div')) inner.scrollTop = inner.scrollHeight;
    return before && isOnTop();
  });

const storage = (page: Page) => page.evaluate(() => ({ ...localStorage }));

test('every page of every design is labelled, inert and easy to leave', async ({ page, backend }) => {
  test.setTimeout(600_000);
  // Signed out, because the live app makes no requests of its own there.
  backend.state.texts = { [NOTICE]: 'Welcome', 'Back to sign-in': 'Next', 'ENTER PHONE NUMBER': 'Hello' };
  await page.goto('/');
  await expect(page.getByText('Hello')).toBeVisible();
  await page.getByPlaceholder('Enter number').fill('55501');
  await openSamples(page);
  const names = await pageNames(page);
  expect(new Set(names.map((name) => name.split(/[,:]/)[0])).size).toBe(27);

  const [calls, stored] = [backend.calls.length, await storage(page)];
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));

  for (const name of names) {
    await test.step(name, async () => {
      await page.getByLabel(name, { exact: true }).click();
      await expect.poll(() => namesOf(page)).toContain('SampleDesign');
      await expect(strip(page)).toHaveText(`${NOTICE}Back to sign-in`);
      expect(await isStripOnTop(page)).toBe(true);
      await expect(sample(page).locator('input, textarea, a')).toHaveCount(0);
      await expect(sample(page)).not.toContainText(/delete|log ?out|sign ?in|can't be shown/i);
      await expect(sample(page)).not.toContainText(backend.state.community.name);
      await button(strip(page), 'Back to sign-in').click();
      await expect(page.getByPlaceholder('Enter number')).toBeVisible();
      await openSamples(page);
    });
  }

  await button(strip(page), 'Back to sign-in').click();
  await expect(page.getByPlaceholder('Enter number')).toHaveValue('55501');
  expect(backend.calls).toHaveLength(calls);
  expect(await storage(page)).toEqual(stored);
  // The browser fetches the files that a phone has in the app itself.
  const { origin } = new URL(page.url());
  expect(requests.filter((url) => !url.startsWith(`${origin}/assets/`))).toEqual([]);
});

test.describe('with the developer button', () => {
  test.use({ showsDeveloperButton: true });

  test('the clip plays under the strip, whose button returns to the tab; a reload shows the live app', async ({
    page,
  }) => {
    await enter(page, members.reader);
    await page.getByRole('tab', { name: 'Profile' }).click();
    await button(page, 'Developer').click();
    await button(page, 'Sample designs').click();
    for (const name of ['Yelvorn: Home', /^Weeknight Noodle Bowls/, /^2\. What you need/])
      await button(page, name).click();

    await expect
      .poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))
      .toBeGreaterThan(0);
    expect(await isStripOnTop(page)).toBe(true);
    await expect(button(page, 'Full screen').or(button(page, 'Developer'))).toHaveCount(0);

    await button(sample(page), 'Back').click();
    await expect(page.getByRole('heading', { name: 'Weeknight Noodle Bowls' })).toBeVisible();
    await button(page, 'Back to the app').click();
    await expect(page.getByRole('tab', { name: 'Profile' })).toHaveAttribute('aria-selected', 'true');
    expect(await namesOf(page)).toEqual(['Home']);

    await openSamples(page, 'Gaxo: Profile');
    await page.reload();
    await expect(page.getByRole('tab', { name: 'Feed' })).toBeVisible();
    expect(await namesOf(page)).toEqual(['Home']);
  });
});

test('no side-panel item, route name, push or link opens a sample', async ({ page, backend }) => {
  const routes = ['SampleDesigns', 'SampleDesign', 'GaxoProfile'];
  backend.state.metadata = { side_panel: routes.map((name) => ({ name, key: name, redirect: name, icon: '' })) };
  await enter(page, members.reader);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Open the menu').click();
  for (const name of routes) {
    await button(page, name).click();
    // The way that plugins open a route.
    await open(page, name);
    expect(await namesOf(page)).toEqual(['Home']);
  }

  await open(page, 'NetworkLogs');
  await page.getByRole('tab', { name: 'Pushes' }).click();
  const data = {
    is_community: 'true',
    redirection_type: 'SampleDesigns',
    url_prefix: 'community.example/SampleDesigns',
  };
  await page.getByRole('textbox', { name: 'Push' }).fill(JSON.stringify({ title: 'Look', body: 'Have a look', data }));
  await button(page, 'Send').click();
  // A press on a notification is handled after a delay.
  await page.clock.install();
  await button(page, /Have a look/).click();
  await page.clock.runFor(3000);
  expect(await namesOf(page)).toEqual(['Home', 'NetworkLogs']);

  await page.goto('/SampleDesigns');
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CustomWebView']);
});

for (const os of ['android', 'ios']) {
  test(`the explore flag changes nothing for any member on ${os}`, async ({ page, backend }) => {
    test.setTimeout(240_000);
    backend.reset('explore');
    backend.state.tabs = [
      { value: 'feed', label: 'Our feed' },
      { value: 'profile', label: 'Me' },
    ];
    await page.addInitScript((value) => localStorage.setItem('developer.os', value), os);
    const scripts: string[] = [];
    page.on('request', (request) => scripts.push(request.url()));

    for (const number of Object.values(members).filter((one) => one !== members.nameless)) {
      await page.goto('/');
      await signIn(page, number);
      const ownTabs = number === members.educator ? [/Course/] : [];
      await expect(page.getByRole('tab')).toHaveText([...ownTabs, /Our feed/, /Me/]);
      await page.getByRole('tab', { name: 'Me' }).click();
      const { firstName } = backend.state.members.find(({ phone }) => phone.endsWith(number))!;
      await expect(page.getByText(firstName).filter({ visible: true }).first()).toBeVisible();
      if (number === members.reader) {
        await open(page, 'CoursePreview', { refCode: 'first-portfolio' });
        await expect(button(page, 'BUY NOW')).toBeVisible();
        await page.goBack();
      }
      await button(page, 'Sign Out').click();
      await button(page, 'SIGN OUT').click();
      await expect(page.getByPlaceholder('Enter number')).toBeVisible();
    }

    backend.state.metadata = { comm_not_available: true };
    await signIn(page, members.reader);
    await expect(page.getByText('This community is no longer available.')).toBeVisible();
    expect(scripts.filter((url) => /SampleFrame|designs/.test(url))).toEqual([]);
  });
}

test("a toast of the live app doesn't cover the strip", async ({ page, backend }) => {
  backend.state.metadata.kyc_details = { is_required: false, is_verified: false, interest_required: false, data: [] };
  await enter(page, members.reader);
  await open(page, 'KYC');
  const fail = backend.hold('updateKYC', { status: 500 });
  await button(page, 'Confirm').click();
  await openSamples(page, 'Gaxo: Profile');
  const toastTop = page.getByText('Something went wrong').evaluate((toast) => toast.getBoundingClientRect().top);
  fail();
  expect(await toastTop).toBeGreaterThan(100);
});
