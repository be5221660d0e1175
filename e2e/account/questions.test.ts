/*
 * Drives two account flows in a browser against the sample backend: answering a community's
 * questions until the member gets in, and validating a brokerage id until the master package is
 * granted. Both tests arrange a server error or a lost connection just before the press it should
 * hit, check what the member sees, and then press the same button again. The recorded request
 * bodies show what was really sent, so the order of failures and presses matters.
 */
import { BROKERAGE_ID } from '../../sample-backend/account/brokers';
import { button, dialogOf, enter, expect, members, open, signIn, test } from '../app';
import { loseConnection } from '../helpers/checkout';
import { lastBody, lastScreen, saveAndSee } from '../helpers/forms';

test("a new member answers the community's questions and gets in", async ({ page, backend }) => {
  backend.reset('onboarding');
  // Changed after the reset, so that the reset can't undo it. With interests not required, "Start
  // now" leads straight to the questions instead of to the choice of topics.
  backend.state.metadata.kyc_details!.interest_required = false;
  await page.goto('/');
  await signIn(page, members.reader);
  await button(page, 'Start now').click();

  const confirm = button(page, 'Confirm');
  // A field that is filled and emptied again counts as untouched, so the first "Back" leaves at
  // once. With a real name in it, "Back" asks first, and "Cancel" has to keep the answer.
  await page.getByPlaceholder('Full name').fill('K');
  await page.getByPlaceholder('Full name').fill('');
  await button(page, 'Back').click();
  await button(page, 'Start now').click();
  await page.getByPlaceholder('Full name').fill('Kabir Sethi');
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  await expect(page.getByPlaceholder('Full name')).toHaveValue('Kabir Sethi');
  // Over the limit of 60, but refused only once "Confirm" is pressed, so the rest of the form can
  // be filled in meanwhile.
  await page.getByPlaceholder('Years of investing').fill('99');
  await button(page, 'Your industry').click();
  await page.getByRole('radio', { name: 'Other' }).click();
  await page.getByPlaceholder('Please specify').fill('Farming');
  await button(page, 'Your city').click();
  await page.getByPlaceholder('Search').fill('PUNE');
  await page.getByRole('radio', { name: 'Pune, India' }).click();
  await button(page, 'Date of birth').click();
  const calendar = dialogOf(page);
  // The button with month and year switches the calendar to the choice of a year. Picking 1990
  // leaves no day chosen, hence the disabled "Confirm".
  await calendar.getByRole('button', { name: /^\w+ \d{4}$/ }).click();
  await button(calendar, '1990').click();
  await expect(button(calendar, 'Confirm')).toBeDisabled();
  // `button` matches the exact name, so 19 and 29 don't qualify.
  await button(calendar, '9').click();
  await button(calendar, 'Confirm').click();
  for (const name of ['Retirement', 'A home']) await page.getByRole('checkbox', { name }).click();
  await expect(confirm).toBeDisabled();
  await page.getByRole('checkbox', { name: 'I accept' }).click();
  await confirm.click();
  await expect(page.getByText('Please enter up to 60 years')).toBeVisible();
  // A Devanagari four and a trailing space, which must reach the backend as '4'.
  await page.getByPlaceholder('Years of investing').fill('४ ');

  // The reply is held until `fail()` runs, which leaves time to see that "Confirm" is disabled
  // while the request is pending.
  const fail = backend.hold('updateKYC', { status: 500 });
  await confirm.click();
  await expect(confirm).toBeDisabled();
  fail();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await loseConnection(page, 'userverification/kyc');
  await confirm.click();
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await confirm.click();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  // "Confirm" was pressed four times. The 99 years stopped the first press and the lost connection
  // the third, so the backend saw the failed request and the final one.
  expect(backend.callsOf('updateKYC')).toHaveLength(2);
  // Questions without an answer are still listed, by label alone. The month is whatever the
  // calendar opened with, so the pattern fixes just the year and the day, padded to 09. Industry
  // and city are repeated in `follower_meta_data`.
  expect(lastBody(backend, 'updateKYC')).toEqual({
    offeringId: backend.state.community.id,
    offeringType: 'community',
    creatorId: backend.state.community.createdBy,
    kycDetails: [
      { label: 'Full name', answer: 'Kabir Sethi' },
      { label: 'Years of investing', answer: '4' },
      { label: 'Your industry', answer: 'Farming' },
      { label: 'Yearly income' },
      { label: 'Your city', answer: 'Pune, India' },
      { label: 'Date of birth', answer: expect.stringMatching(/^1990-\d\d-09$/) },
      { label: 'What are you saving for?', answer: ['Retirement', 'A home'] },
      { label: 'A selfie' },
      { label: 'Terms' },
    ],
    follower_meta_data: { working_industry: 'Farming', location: 'Pune, India' },
  });

  await open(page, 'KYC');
  await expect(page.getByText('There are no questions')).toBeVisible();
  // With the settings request failing, a reload must still bring the member to the home tabs.
  await page.route('**/fetchusersettings', (route) => route.abort());
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
});

test('an affiliated brokerage id grants the master package', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next('getBrokerAffiliateStatus', { status: 500 });
  await open(page, 'BrokerDetails');
  await button(page, 'Try again').click();
  await button(page, /^Play /).click();
  // `toMatchObject` compares array lengths, so `[{}]` asks for exactly one video, whatever its
  // fields.
  expect(await lastScreen(page)).toMatchObject({ name: 'VideoPlayerScreen', params: { videos: [{}] } });
  await page.goBack();
  await saveAndSee(page, 'Please enter broker id!');

  const id = page.getByPlaceholder('Brokerage id');
  await id.fill('ZZ9');
  await saveAndSee(page, 'Brokerage ID is not yet affiliated');
  expect(lastBody(backend, 'validateBrokerAffiliate')).toEqual({ broker: 'banyan', code: 'ZZ9' });

  await id.fill(BROKERAGE_ID);
  // The lost connection must leave the id in the field, so that the next save succeeds without
  // typing it again.
  await loseConnection(page, 'validate/code');
  await saveAndSee(page, 'No connection');
  await expect(id).toHaveValue(BROKERAGE_ID);
  await saveAndSee(page, 'Congrats!');
  await expect(button(page, 'Save')).toBeHidden();
  // The values are joined without their keys, so the check holds wherever in the storage the flag
  // is kept.
  expect(await page.evaluate(() => Object.values(localStorage).join())).toContain(
    '"user_purchased_master_package":true',
  );
});
