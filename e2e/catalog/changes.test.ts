import { button, dialogOf, enter, expect, members, radio, tab, test } from '../app';

test("a deleted channel leaves the creator's products, and its page isn't read again", async ({ page, backend }) => {
  await enter(page, members.creator);
  await tab(page, 'Products').click();
  await radio(page, 'Groups and Channels').click();
  await button(page, 'Morning calls').click();
  await button(page, 'Channel details').click();
  await expect(button(page, 'Edit channel')).toBeVisible();
  await button(page, 'Back').last().click();
  const settings = () => backend.callsOf('fetchChannelDetailsFromIDV2').length;
  const before = settings();
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Delete channel' }).click();
  await button(dialogOf(page), 'Yes').click();
  await expect(radio(page, 'Groups and Channels')).toBeVisible();
  await expect(button(page, 'Morning calls')).toBeHidden();
  expect(settings()).toBe(before);
});
