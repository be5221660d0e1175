import { ballot } from '../../sample-backend/posts/everyKind';
import { post } from '../../sample-backend/posts/store';
import { chatRow, enter, expect, members, test } from '../app';
import { creatorSays } from '../helpers/conversation';

// The real time, which the backend's records have, is noon there: midnight never falls between two steps.
const ahead = 12 - new Date().getUTCHours();
test.use({ timezoneId: `Etc/GMT${ahead > 0 ? '-' : '+'}${Math.abs(ahead)}` });

test('an app left open overnight says "yesterday", and how long a poll still runs', async ({ page, backend }) => {
  backend.reset('plainFeed');
  const expired_at = new Date(Date.now() + 30.5 * 3_600_000).toISOString();
  backend.state.posts = [post({ activity_id: 'a1', ...ballot('Tea or coffee?', { Tea: 1, Coffee: 1 }), expired_at })];
  creatorSays(backend, 'channel-public', 'See you at the market');
  await page.clock.install();
  await enter(page, members.reader);
  const card = page.getByTestId('feed-row');
  await expect(card).toContainText("End's in 1 day 6 hours");
  await page.clock.fastForward('02:00:00');
  await expect(card).toContainText("End's in 1 day 4 hours");

  await page.getByRole('tab', { name: 'Chats' }).click();
  const row = chatRow(page, 'Market notes');
  await expect(row).toContainText(/\d:\d\d PM/);
  await row.click();
  await expect(page.getByText('Today', { exact: true })).toBeVisible();
  await page.clock.fastForward('12:00:00');
  await expect(page.getByText('Yesterday', { exact: true })).toBeVisible();
  await page.goBack();
  await expect(row).toContainText(/\d\d\/\d\d\/\d{4}/);
});
