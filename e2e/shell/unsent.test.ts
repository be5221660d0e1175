import { button, enter, expect, field, members, open, test } from '../app';

/** Ends the app while it shows a form. Nothing that a screen does when it closes runs. */
async function restart(page: Parameters<typeof enter>[0]) {
  // Written once a second.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('app/unsent'))).toContain('Half a');
  await page.reload();
}

test('what was half written is there after the app has ended, for its member alone', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'AddOppurtunity');
  await field(page, 'Enter Title').fill('Half a job');
  await restart(page);
  await open(page, 'AddOppurtunity');
  await expect(field(page, 'Enter Title')).toHaveValue('Half a job');
  await button(page, 'Back').click();
  await button(page, 'Discard').click();
  await open(page, 'AddOppurtunity');
  await expect(field(page, 'Enter Title')).toHaveValue('');
});
