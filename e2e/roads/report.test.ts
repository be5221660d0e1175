import { button, dialogOf, enter, field, members, tab } from '../app';
import { compose } from '../helpers/composing';
import { choose } from '../helpers/posts';
import { expect, goBack, switchTo, test } from './steps';

const SPAM = 'Double your money in a week, message me to learn how.';

test("a reported post is removed by a moderator and leaves the member's feed", async ({ page }) => {
  const posts = page.getByTestId('feed-row');
  const spam = posts.filter({ hasText: SPAM });
  // A new post is at the top of the feed, so its absence later isn't just a row that hasn't rendered.
  await enter(page, members.paying);
  await compose(page, 'Post');
  await field(page, 'Text of the post').fill(SPAM);
  await button(page, 'Post').click();
  await expect(spam).toBeVisible();

  await switchTo(page, members.reader);
  await button(spam, 'Post menu').click();
  await choose(page, 'Report Post', 'Report');
  await expect(page.getByText('Post Reported successfully')).toBeVisible();

  await switchTo(page, members.moderator);
  await tab(page, 'Profile').click();
  await button(page, 'Reported Post').click();
  const report = page.getByTestId('report-row').filter({ hasText: SPAM });
  await expect(report).toContainText('Reported by: 1 people');
  await button(report, 'Remove Post').click();
  await button(dialogOf(page), 'Remove').click();
  await expect(report).toHaveCount(0);
  await goBack(page);

  await switchTo(page, members.reader);
  await expect(button(posts, 'Post menu').first()).toBeVisible();
  await expect(spam).toHaveCount(0);
});
