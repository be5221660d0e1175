// What is changed on one screen shows on the others, which were open or visited before.
import type { Page } from '@playwright/test';

import { cast } from '../../sample-backend/account/cast';
import { comment, post } from '../../sample-backend/posts/store';
import type { SampleBackend } from '../../sample-backend/server';
import { button, dialogOf, enter, exactText, expect, field, members, namesOf, open, radio, test } from '../app';
import { save } from '../helpers/forms';
import { wheel } from '../helpers/measure';
import { choose, withCard } from '../helpers/posts';

const back = (page: Page) => button(page, 'Back').last().click();

async function stopSelling(page: Page) {
  await button(page, 'STOP SELLING').click();
  await button(dialogOf(page), 'STOP SELLING').click();
  await expect(button(page, 'RESUME SELLING')).toBeVisible();
}

type Row = {
  prepare?: (backend: SampleBackend) => void;
  /** What the feed shows only before the change. */
  old: string | RegExp;
  /** What it shows afterwards. */
  current?: string | RegExp;
  change: (page: Page) => Promise<unknown>;
};

/** By the creator, who returns to the feed after it. */
const IN_THE_FEED: Record<string, Row> = {
  'the card of a course that is taken from sale': {
    prepare: (backend) => withCard(backend, 'course-options'),
    old: /^Know More: Options/,
    async change(page) {
      await button(page, /^Know More: Options/).click();
      await stopSelling(page);
    },
  },
  'the card of a call that is switched off': {
    prepare: (backend) => withCard(backend, '1v1-review'),
    old: /^Know More: A second look/,
    async change(page) {
      await open(page, 'SingleDetailedService', { id: '1v1-review' });
      await page.getByRole('switch').click();
      await button(page, 'Yes').click();
      await expect(page.getByText('Settings Changed successfully')).toBeVisible();
    },
  },
  'the card of a locked message with a new price': {
    prepare(backend) {
      const media = [{ price: 999, c_url_prefix: 'community.example/lm/', c_url_identifier: 'picks' }];
      withCard(backend, '', { activity_type: 'LOCKED_MESSAGE', attachment_type: 'LOCKED_MESSAGE', media });
    },
    old: /Unlock @ ₹999/,
    current: /Unlock @ ₹1,200/,
    async change(page) {
      await button(page, /Unlock @/).click();
      await button(page, 'Edit locked message').click();
      await field(page, 'Unlock price').fill('1200');
      await save(page);
      await expect(exactText(page, '₹1,200')).toBeVisible();
    },
  },
  'the banner of a course that is taken from sale': {
    old: 'Banner 2 of 2',
    current: 'Banner 1 of 1',
    async change(page) {
      await button(page, 'Banner 1 of 2').click();
      await stopSelling(page);
    },
  },
  'the same banner in a community without feed spaces': {
    prepare: (backend) => backend.reset('noSpaces'),
    old: 'Banner 2 of 2',
    current: 'Banner 1 of 1',
    async change(page) {
      await button(page, 'Banner 1 of 2').click();
      await stopSelling(page);
    },
  },
  'the upcoming event of a webinar with a new title': {
    old: /Opening bell/,
    current: /Closing bell/,
    async change(page) {
      await button(page, /Opening bell/).click();
      await button(page, 'Edit webinar').click();
      await field(page, 'Webinar title').fill('Closing bell');
      await save(page);
      await expect(exactText(page, 'Closing bell')).toBeVisible();
    },
  },
  'the shortcut to a plug-in that is switched off': {
    old: 'News',
    async change(page) {
      await open(page, 'AddFeed', { item: { id: 'space-markets' } });
      await page.getByRole('switch', { name: 'Enable News plug-in.' }).click();
      await save(page);
      await button(page, 'DONE').click();
    },
  },
};

for (const [what, { prepare, old, current, change }] of Object.entries(IN_THE_FEED)) {
  test(`the feed follows ${what}`, async ({ page, backend }) => {
    prepare?.(backend);
    await page.setViewportSize({ width: 390, height: 3000 });
    await enter(page, members.creator);
    await expect(button(page, old)).toBeVisible();
    await change(page);
    while ((await namesOf(page)).length > 1) await back(page);
    await expect(button(page, old)).toHaveCount(0);
    if (current) await expect(button(page, current)).toBeVisible();
    await expect(page.getByTestId('feed-row').first()).toBeVisible();
  });
}

test("a member's posts follow a new badge", async ({ page, backend }) => {
  withCard(backend, '', { user_id: cast.asha, caption: 'The post' });
  await enter(page, members.creator);
  const row = page.getByTestId('feed-row').filter({ hasText: 'The post' });
  await expect(row).toBeVisible();
  await open(page, 'CommMembers');
  await page.getByPlaceholder('Search members').fill('Asha');
  await button(page, /^Options for Asha/).click();
  await choose(page, 'Verify user', 'Confirm');
  await back(page);
  await expect(row.getByLabel('Verified')).toBeVisible();
});

test("the member's posts and comments follow a new name", async ({ page, backend }) => {
  const own = post({ activity_id: 'own', user_id: cast.kabir, caption: 'My post' });
  backend.reset('plainFeed');
  backend.state.posts = [{ ...own, comments: [comment(cast.kabir, 'My comment')] }];
  await enter(page, members.reader);
  const author = (name: string) => button(page, `Profile of ${name} Sethi`).filter({ visible: true });
  await author('Kabir').waitFor();
  await button(page, /^Comment/).click();
  await expect(author('Kabir')).toHaveCount(2);
  await open(page, 'UserProfileSettings');
  await field(page, 'First name').fill('Kabira');
  await save(page);
  await button(page, 'DONE').click();
  await expect(author('Kabira')).toHaveCount(2);
  await back(page);
  await expect(author('Kabira')).toHaveCount(1);
});

const report = (page: Page, text = '') => page.getByTestId('report-row').filter({ hasText: text });

test.describe('a queue of reports that was open follows', () => {
  test.beforeEach(({ page }) => enter(page, members.moderator));

  test('a post deleted on its own page, and keeps its place', async ({ page, backend }) => {
    const reported = backend.state.posts.filter(({ reportedBy }) => reportedBy.length);
    const [gone, next] = reported.slice(7).map(({ caption }) => caption!);
    await open(page, 'ReportedPosts');
    await expect(report(page).first()).toBeVisible();
    await expect(async () => {
      await wheel(page, 300);
      await expect(report(page, gone)).toBeInViewport({ timeout: 200 });
    }).toPass({ intervals: [50] });
    await button(report(page, gone), 'Open post').click();
    await button(page, 'Post menu').last().click();
    await choose(page, 'Delete Post', 'Delete');
    await expect(report(page, gone)).toHaveCount(0);
    await expect(report(page, next)).toBeInViewport();
  });

  test('a comment deleted on the page of its post', async ({ page }) => {
    const text = 'Only a fool would ask this.';
    await open(page, 'ReportedComments');
    await button(report(page, text), 'Open post').click();
    await button(page.getByRole('article').filter({ hasText: text }), 'Comment menu').click();
    await choose(page, 'Delete comment', 'Delete');
    await expect(page.getByText('Comment deleted successfully')).toBeVisible();
    await back(page);
    await expect(report(page, text)).toHaveCount(0);
    await expect(report(page).first()).toBeVisible();
  });

  test('an author blocked on the page of a post, with all that was reported of theirs', async ({ page }) => {
    const byVikram = [/Guaranteed returns/, /private group/, /Last call/];
    await open(page, 'BlockedMembers');
    await expect(page.getByText('25 members blocked')).toBeVisible();
    await open(page, 'ReportedPosts');
    await button(report(page, 'Guaranteed returns'), 'Open post').click();
    await button(page, 'Post menu').last().click();
    await choose(page, 'Block User', 'Block');
    await expect(page.getByText('Member blocked successfully')).toBeVisible();
    await back(page);
    for (const text of byVikram) await expect(page.getByTestId('report-row').filter({ hasText: text })).toHaveCount(0);
    await back(page);
    await expect(page.getByText('26 members blocked')).toBeVisible();
  });
});

test('"Uploaded banners" and the feed follow a new order, and the form keeps what was typed', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'Listings', { name: 'Banners' });
  await button(page, 'Add').click();
  await radio(page, 'Outside app link').click();
  await field(page, 'Enter URL').fill('example.org');
  const uploaded = page.getByRole('img', { name: /^(Course: Options|Community Guidelines)/ });
  await expect(uploaded.first()).toHaveAccessibleName(/Course/);
  await button(page, 'Re-order').click();
  await button(page, 'Continue').click();
  await button(page, 'Move down').first().click();
  await button(page, 'Save Changes').click();
  await expect(page.getByText('Your changes have been saved successfully')).toBeVisible();
  await back(page);
  await expect(uploaded.first()).toHaveAccessibleName(/Guidelines/);
  await expect(field(page, 'Enter URL')).toHaveValue('example.org');
});

test('the page of a deleted event is not read again', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'EventsList');
  await expect(button(page, 'Members meet in Pune')).toBeVisible();
  await open(page, 'SingleEvent', { refCode: 'pune' });
  await button(page, 'Delete event').click();
  await button(dialogOf(page), 'Delete').click();
  await expect(exactText(page, 'Removed successfully!')).toBeVisible();
  await expect(button(page, 'Members meet in Pune')).toHaveCount(0);
  expect(backend.callsOf('fetchSingleEventByRefCode')).toHaveLength(1);
});
