/*
 * Browser tests of adding a collaborator, either picked from the stored contacts or typed in, and
 * verified by a code sent to the phone. The first test walks the whole path under a controlled
 * clock and checks each request on the way. The second makes sure that a half-filled form is kept
 * for its own contact and never shown for another.
 */
import { CODE } from '../../sample-backend/account/signIn';
import { button, buttonWith, enter, expect, members, open, restart, test } from '../app';
import { lastBody, lastScreen, save } from '../helpers/forms';

/**
 * The entries differ on purpose: the third has no onDorvesk flag and is not offered for choice.
 */
const contacts = [
  { displayName: 'asha from work', phonenumber: '+919800000001', onDorvesk: true, dorveskUserFullName: 'Asha Rao' },
  { displayName: 'Rohan', phonenumber: '+919800000002', onDorvesk: true, dorveskUserFullName: 'Rohan Iyer' },
  { displayName: 'Plumber', phonenumber: '+919800000003' },
];

test('the creator picks a contact or types a number, and verifies the collaborator', async ({ page, backend }) => {
  // Installed before the app loads, so that the countdown for resending runs on the controlled
  // clock.
  await page.clock.install();
  await enter(page, members.creator);
  await page.evaluate((list) => localStorage.setItem('app/contactList', JSON.stringify(list)), contacts);
  const offering = { channelID: 'course-options', channelType: 'ZoveCourse' };
  await open(page, 'CollaboratorIntroduction', offering);
  backend.next('getListOfCollaboratorsForACreator', { status: 500 });
  await button(page, 'GET STARTED').click();
  await expect(page.getByText('Unable to fetch collaborator data')).toBeVisible();
  // The failed request for collaborators does not empty the list: the two flagged contacts are
  // still offered.
  await expect(page.getByRole('radio')).toHaveCount(2);
  // Only 'asha from work' contains the word, so the search ignores case and looks inside the name.
  await page.getByPlaceholder('Search by contact name').fill('FROM');
  await expect(page.getByRole('radio')).toHaveCount(1);
  await page.getByRole('radio').click();
  await save(page);
  const number = page.getByPlaceholder('Enter number');
  await expect(page.getByPlaceholder('Enter name')).toHaveValue('asha from work');
  await expect(number).toHaveValue('9800000001');

  await button(page, 'Country code: +91').click();
  await buttonWith(page, 'United States +1').click();
  await number.fill('2025550123');
  // The +91 in the typed number takes over from the chosen +1, and the spaces are dropped. Just
  // one code is requested, for this number and not for the one before.
  await number.fill('+91 98765 43210');
  await expect(page.getByText(/RESEND IN \d+/)).toBeVisible();
  const body = { phoneNumber: '+919876543210', countryCode: '91' };
  expect(backend.callsOf('sendOTPCollab').map((call) => call.body)).toEqual([body]);

  // Thirty seconds bring the countdown to its end without real waiting, and the resend button
  // appears.
  await page.clock.fastForward(30_000);
  await button(page, 'Resend OTP').click();
  await expect(page.getByText(/RESEND IN \d+/)).toBeVisible();
  expect(backend.callsOf('sendOTPCollab').map((call) => call.body)).toEqual([body, body]);

  await page.getByPlaceholder('Enter OTP').fill('000000');
  await expect(page.getByText("That code isn't right.")).toBeVisible();
  await expect(page.getByPlaceholder('Enter OTP')).toHaveValue('');
  // The code is typed with a gap after three digits, but must be sent without it.
  await page.getByPlaceholder('Enter OTP').fill(`${CODE.slice(0, 3)} ${CODE.slice(3)}`);
  await expect(page.getByText('Collaborator verified')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Collaborator' })).toHaveCount(4);
  expect(lastBody(backend, 'verifyOTPCollabv2')).toEqual({
    phoneNumber: body.phoneNumber,
    otp: CODE,
    nm: 'asha from work',
  });
  expect(await lastScreen(page)).toEqual({ name: 'AddCollaborator', params: offering });
});

test("a contact's form has nothing of another one's", async ({ page }) => {
  await enter(page, members.creator);
  // Renames the contact fields to the parameters the form's route takes.
  const [asha, rohan] = contacts.map(({ displayName: name, phonenumber: number }) => ({ name, number }));
  const name = page.getByPlaceholder('Enter name');
  await open(page, 'AddCollabNumberScreen', asha);
  await name.fill('Asha Rao');
  // The draft has to be in storage before the restart, or it could be lost and the check for Rohan
  // would prove nothing.
  await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain('Asha Rao');
  await restart(page);
  await open(page, 'AddCollabNumberScreen', rohan);
  await expect(name).toHaveValue('Rohan');
  await button(page, 'Back').click();
  await open(page, 'AddCollabNumberScreen', asha);
  // The draft wins over the contact's own name, 'asha from work', so it was kept for this contact
  // even after Rohan's form was opened.
  await expect(name).toHaveValue('Asha Rao');
});
