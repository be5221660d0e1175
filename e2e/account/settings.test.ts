/*
 * Covers choosing interests during onboarding, the privacy switches, and the ways from the
 * settings to support and invoices. The tests queue a single failing or edited reply on the
 * backend, act in the page, and compare the recorded bodies and the names on the navigation stack
 * with what is expected. Where something was saved, the screen is opened afresh to show that the
 * choice lasted.
 */
import { enter, expect, members, namesOf, open, signIn, test } from '../app';

test('a new member picks up to five interests on the way to the questions', async ({ page, backend }) => {
  backend.reset('onboarding');
  await page.goto('/');
  await signIn(page, members.reader);
  // Applies to the next `getInterests` call alone, so "Try again" gets the real topics. The
  // message in the body is the text the member sees.
  backend.next('getInterests', { status: 500, body: { message: 'The topics are out.' } });
  await page.getByRole('button', { name: 'Start now' }).click();
  await expect(page.getByText('The topics are out.')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();

  const topic = (name: string) => page.getByRole('checkbox', { name });
  const next = page.getByRole('button', { name: 'Next' });
  await expect(next).toBeDisabled();
  // Six clicks against a limit of five: the last topic, "Budgeting", stays unchecked.
  for (const name of ['Investing', 'Trading', 'Crypto', 'Taxes', 'Careers', 'Budgeting']) await topic(name).click();
  await expect(page.getByText('5/5 selected')).toBeVisible();
  await expect(topic('Budgeting')).not.toBeChecked();
  // Unchecking one topic frees a place. The search ignores the leading space, and the four picks
  // it hides still count, so "Budgeting" brings the total back to 5/5.
  await topic('Investing').click();
  await page.getByPlaceholder('Search interest').fill(' Bud');
  await expect(page.getByRole('checkbox')).toHaveCount(1);
  await topic('Budgeting').click();

  backend.next('updateUserProfileDetails', { status: 500, body: { message: 'Not saved.' } });
  await next.click();
  await expect(page.getByText('Not saved.')).toBeVisible();
  await expect(page.getByText('5/5 selected')).toBeVisible();
  // Both clicks run in one go inside the page, before it can react to the first. Two Playwright
  // clicks would be separate steps, and the second could find the screen already gone.
  await next.evaluate((button) => [1, 2].forEach(() => (button as HTMLElement).click()));
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'KYC']);
  // Drops the first call, which is the one that failed. A single remaining body shows that the
  // double press saved once, with the interests in the order they were picked.
  const [, ...saves] = backend.callsOf('updateUserProfileDetails').map(({ body }) => body);
  expect(saves).toEqual([
    {
      community_id: backend.state.community.id,
      profile_obj: { interests: ['Trading', 'Crypto', 'Taxes', 'Careers', 'Budgeting'] },
    },
  ]);

  // The questions are still open after the reload, so "Start now" begins again at the topics, now
  // with the saved ones checked.
  await page.reload();
  await page.getByRole('button', { name: 'Start now' }).click();
  await expect(page.getByText('5/5 selected')).toBeVisible();
  await expect(topic('Budgeting')).toBeChecked();
});

test('without topics to choose from, the questions follow at once', async ({ page, backend }) => {
  backend.reset('onboarding');
  // An empty list rather than an error: the stack must go from "Home" to "KYC" with no screen for
  // topics between them.
  backend.next('getInterests', { edit: (reply) => void (reply.data = []) });
  await page.goto('/');
  await signIn(page, members.reader);
  await page.getByRole('button', { name: 'Start now' }).click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'KYC']);
});

test('the privacy switches send their values, and keep them when the request fails', async ({ page, backend }) => {
  // Emptied before signing in, so the app starts without privacy values. The first save then has
  // to send both flags as false instead of leaving them out.
  for (const member of backend.state.members) member.privacy = {};
  await enter(page, members.reader);
  await open(page, 'AccountSettings');
  const save = page.getByRole('button', { name: 'Save' });
  await save.click();
  await page.getByRole('button', { name: 'OK' }).click();

  const inContacts = page.getByRole('switch', { name: 'Show up in contact lists' });
  await inContacts.click();
  backend.next('updateAccountSettings', { status: 500, body: { message: 'Not saved.' } });
  await save.click();
  await expect(page.getByText('Not saved.')).toBeVisible();
  // The switch must not jump back after the failure, because the second save sends what it shows.
  await expect(inContacts).toBeChecked();
  await save.click();
  await expect(page.getByText('Successfully updated your account settings!')).toBeVisible();
  // Expected twice: once for the request that failed and once for its repetition.
  const changed = { p_global_flag: false, p_contact_flag: true };
  expect(backend.callsOf('updateAccountSettings').map(({ body }) => body)).toEqual([
    { p_global_flag: false, p_contact_flag: false },
    changed,
    changed,
  ]);

  // A click fails if its locator matches several elements, so `last()` takes the latest "OK" in
  // case an earlier one is still on the page.
  await page.getByRole('button', { name: 'OK' }).last().click();
  await page.getByRole('button', { name: 'Back' }).click();
  await open(page, 'AccountSettings');
  await expect(inContacts).toBeChecked();
});

test('settings open support, immediately if requested', async ({ page }) => {
  await enter(page, members.reader);
  // Support opens on top of the settings instead of replacing them, so going back returns to the
  // settings, and the invoice screen then takes the place of the chat.
  await open(page, 'SettingsScreen', { redirectToFAQ: true });
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'SettingsScreen', 'GroupChat']);
  await page.goBack();
  await page.getByRole('button', { name: 'Upload your Invoice Details' }).click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'SettingsScreen', 'Invoice']);
});
