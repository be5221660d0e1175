import type { Page } from '@playwright/test';

import { bodiesOf, button, dialogOf, enter, expect, members, open, signIn, signOut, test } from '../app';
import { wheel } from '../helpers/measure';
import { choose, REFUSED } from '../helpers/posts';

const row = (page: Page, text = '') => page.getByTestId('report-row').filter({ hasText: text });

async function decide(page: Page, text: string, action: string) {
  await button(row(page, text), action).click();
  await button(dialogOf(page), action.split(' ')[0]!).click();
}

test("a member's report reaches the moderator, and the removed post leaves both feeds", async ({ page, backend }) => {
  const text = 'textile share';
  const inFeed = page.getByTestId('feed-row').filter({ hasText: text });
  const post = backend.state.posts.find(({ activity_id }) => activity_id === 'reported-2')!;
  backend.reset('plainFeed');
  backend.state.posts = [{ ...post, reportedBy: [] }];
  await enter(page, members.reader);
  await button(inFeed, 'Post menu').click();
  await choose(page, 'Report Post', 'Report');
  await expect.poll(() => bodiesOf(backend, 'reportPostV2')).toHaveLength(1);
  await signOut(page);
  await signIn(page, members.moderator);
  await expect(inFeed).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  backend.next('getReportsV2', REFUSED);
  await button(page, 'Reported Post').click();
  await button(page, 'Try again').click();
  await expect(row(page, text)).toContainText('Reported by: 1 people');
  backend.next('removeReportedPostV2', REFUSED);
  await decide(page, text, 'Remove Post');
  await expect(page.getByText('Not today')).toBeVisible();
  await decide(page, text, 'Remove Post');
  await expect(page.getByText("Removed Asha's post")).toBeVisible();
  await expect(page.getByText('No Posts Reported')).toBeVisible();
  expect(bodiesOf(backend, 'removeReportedPostV2')[1]).toEqual({
    community_id: backend.state.community.id,
    space_id: 'space-markets',
    activity_id: post.activity_id,
    reported_type: 'POST',
  });

  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(inFeed).toHaveCount(0);
  await signOut(page);
  await signIn(page, members.reader);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await expect(page.getByLabel('Fetching posts')).toBeHidden();
  await expect(inFeed).toHaveCount(0);
});

test('no report is skipped after some were handled, and a block takes all of an author', async ({ page, backend }) => {
  const texts = backend.state.posts.filter(({ reportedBy }) => reportedBy.length).map(({ caption }) => caption!);
  await enter(page, members.moderator);
  await open(page, 'ReportedPosts');
  for (const text of texts.slice(0, 4)) {
    await decide(page, text, 'Keep Post');
    await expect(row(page, text)).toHaveCount(0);
  }
  const seen = new Set<string>();
  await expect
    .poll(
      async () => {
        const shown = await row(page).allTextContents();
        for (const text of texts) if (shown.some((each) => each.includes(text))) seen.add(text);
        await wheel(page, 500);
        return seen.size;
      },
      { intervals: [50], timeout: 30_000 },
    )
    .toBe(19);
  expect([...seen].sort()).toEqual(texts.slice(4).sort());

  await button(page, 'Back').click();
  await open(page, 'ReportedPosts');
  await expect(row(page, texts[4])).toBeVisible();
  const asked = bodiesOf(backend, 'getReportsV2').length;
  backend.next('getReportsV2', REFUSED);
  await decide(page, texts[4]!, 'Block User');
  await expect(page.getByText('Vikram Blocked successfully')).toBeVisible();
  expect(bodiesOf(backend, 'blockUserV2')).toMatchObject([
    { user_id: 'member-blocked', to_delete: { activity_id: 'reported-5' } },
  ]);
  await expect.poll(() => bodiesOf(backend, 'getReportsV2').length).toBeGreaterThan(asked);

  await test.step('after that refetch failed, the loaded page is read again before the next one', async () => {
    const offsets = () =>
      (bodiesOf(backend, 'getReportsV2') as { pagination: { offset: number } }[])
        .slice(asked)
        .map(({ pagination }) => pagination.offset);
    await expect(async () => {
      await wheel(page, 500);
      expect(offsets().slice(0, 3)).toEqual([0, 0, 10]);
    }).toPass({ intervals: [50], timeout: 30_000 });
  });
});

test('comments handled one by one are followed by the next page', async ({ page, backend }) => {
  const texts = backend.state.posts.flatMap(({ comments }) =>
    comments.filter(({ reportedBy }) => reportedBy.length).map(({ text }) => text),
  );
  await enter(page, members.moderator);
  await open(page, 'ReportedComments');
  for (const [index, text] of texts.entries()) await decide(page, text, index % 2 ? 'Keep Comment' : 'Remove Comment');
  await expect(page.getByText('No Comments Reported')).toBeVisible();
  expect(bodiesOf(backend, 'keepReportedPostV2')).toEqual(
    Array(6).fill(expect.objectContaining({ reported_type: 'COMMENT', reaction_id: expect.any(String) })),
  );
});

test('a report whose post or comment is gone can be cleared', async ({ page, backend }) => {
  await enter(page, members.moderator);
  for (const noun of ['Post', 'Comment']) {
    const gone = row(page, `This ${noun.toLowerCase()} no longer exists.`);
    backend.next('getReportsV2', {
      edit({ data: { reported_activities: reports } }) {
        reports[0][noun === 'Post' ? 'activity' : 'reaction'] = null;
        reports.length = 1;
      },
    });
    await open(page, `Reported${noun}s`);
    await expect(button(gone, `Remove ${noun}`)).toBeHidden();
    await button(gone, 'Clear report').click();
    await expect(page.getByText('Report cleared')).toBeVisible();
    await expect(gone).toHaveCount(0);
    expect(bodiesOf(backend, 'keepReportedPostV2').at(-1)).toMatchObject({ reported_type: noun.toUpperCase() });
  }
});

test('a plain member is refused the reports', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'ReportedPosts');
  await expect(page.getByText('You may not review reports.')).toBeVisible();
  await expect(row(page)).toHaveCount(0);
});
