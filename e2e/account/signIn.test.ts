/*
 * Takes a member through the ways to sign in: by phone number, by e-mail, and by user name and
 * password. Completing a number or a code can send it without a press, so many steps only fill a
 * field and then check the result. Each test counts or compares the backend's recorded calls to
 * show that nothing was sent twice or too early. The codes the backend keeps per number or address
 * provide the value that has to accompany a resend or a verification.
 */
import type { Page } from '@playwright/test';

import { expect, members, test } from '../app';
import { loseConnection } from '../helpers/checkout';

/**
 * The number of `members.reader` in international form, as the requests carry it and as the key of
 * the backend's codes.
 */
const NUMBER = '+915550000003';
const home = (page: Page) => page.getByRole('tab', { name: 'Feed' });
/**
 * Screens lower in the stack can stay in the DOM, each with its own "Continue"; the last one
 * belongs to the current screen.
 */
const goOn = (page: Page) => page.getByRole('button', { name: 'Continue' }).last().click();

test('a member resends the code, and typing its sixth digit signs in', async ({ page, backend }) => {
  // Installed before the page loads, so that the countdown runs on the fake clock and 30 seconds
  // can be skipped.
  await page.clock.install();
  await page.goto('/');
  // Filling in the complete Indian number sends the code; no button is pressed.
  await page.getByPlaceholder('Enter number').fill(members.reader);
  await expect(page.getByText(/^RESEND IN \d+$/)).toBeVisible();
  const first = backend.state.codes.get(NUMBER);

  await page.clock.fastForward(30000);
  await page.getByText('RESEND OTP (Over call also)').click();
  await expect(page.getByText(/^RESEND IN \d+$/)).toBeVisible();
  expect(backend.callsOf('sendOTP').map(({ body }) => body)).toEqual([
    { p_n: NUMBER, countryCode: '91' },
    { p_n: NUMBER, countryCode: '91', is_resend_request: true },
  ]);
  // Resending replaces the stored value, and the verification below must carry the new one. The
  // old one would belong to a code that is no longer current.
  const sec = backend.state.codes.get(NUMBER);
  expect(sec).not.toBe(first);

  // Types one digit at a time, as a person would. The single recorded verification shows that the
  // first five digits sent nothing.
  await page.getByPlaceholder('Enter OTP').pressSequentially('123456');
  await expect(home(page)).toBeVisible();
  expect(backend.callsOf('verifyOTP').map(({ body }) => body)).toEqual([
    { pn: NUMBER, sec, otp: '123456', cc: '91', reqType: 'login' },
  ]);
});

test('sends a code even if the community fails to load; the terms links load later', async ({ page, backend }) => {
  backend.next('getAppDump', { status: 500 });
  await page.goto('/');
  await expect(page.getByText('Terms & Conditions')).toBeVisible();
  // The terms are shown as plain text at first, since their links need the data that failed to
  // load.
  await expect(page.getByRole('link')).toHaveCount(0);
  await page.getByPlaceholder('Enter number').fill(members.reader);
  await expect(page.getByText(NUMBER)).toBeVisible();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('link')).toHaveText(['Terms & Conditions', 'Privacy Policy']);
  await expect(page.getByPlaceholder('Enter number')).toHaveValue(members.reader);
  // Returning with the number still filled in must not send another code.
  expect(backend.callsOf('sendOTP')).toHaveLength(1);
});

test('a rejected number or code can be resubmitted', async ({ page, backend }) => {
  await page.goto('/');
  // Status 200, but with nothing except the number in the body: the app has to treat such a reply
  // as a failure.
  backend.next('sendOTP', { status: 200, body: { pn: NUMBER } });
  await page.getByPlaceholder('Enter number').fill(members.reader);
  await expect(page.getByRole('alert')).toHaveText('Request failed. Please try again!');

  await goOn(page);
  // Five digits are refused in the app itself. Six zeros are sent as soon as they are filled in,
  // so the count below is 1, not 2.
  await page.getByPlaceholder('Enter OTP').fill('00000');
  await goOn(page);
  await expect(page.getByText('Please enter correct OTP')).toBeVisible();
  await page.getByPlaceholder('Enter OTP').fill('000000');
  await expect(page.getByText('That code is not right.')).toBeVisible();
  // A wrong code is cleared for the next attempt, whereas after a lost connection it stays, as it
  // may well be right.
  await expect(page.getByPlaceholder('Enter OTP')).toHaveValue('');
  expect(backend.callsOf('verifyOTP')).toHaveLength(1);
  await loseConnection(page, 'verifyotp');
  await page.getByPlaceholder('Enter OTP').fill('123450');
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await expect(page.getByPlaceholder('Enter OTP')).toHaveValue('123450');

  // Going back is blocked during verification, since the response would still sign the member in.
  const answer = backend.hold('verifyOTP');
  // The digits 123456 in Devanagari, with spaces. They must be converted and stripped before they
  // are counted, or the sixth digit would not start the verification.
  await page.getByPlaceholder('Enter OTP').fill('१२३ ४५६ ');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('heading', { name: 'Enter OTP' })).toBeVisible();
  answer();
  await expect(home(page)).toBeVisible();
});

test('a member signs in by e-mail', async ({ page, backend }) => {
  await page.clock.install();
  await page.goto('/');
  await page.getByText('Already a member? Login by email').click();
  await page.getByPlaceholder('Email').fill('kabir@example');
  await goOn(page);
  await expect(page.getByRole('alert')).toHaveText('Please Enter Valid Email');
  // Capitals are accepted, but the address is lowercased before it is sent, and the code is stored
  // under that form.
  await page.getByPlaceholder('Email').fill('Kabir@Example.com');
  // A double click must send one e-mail. The loop below relies on it, as it expects the second
  // call after the first resend.
  await page.getByRole('button', { name: 'Continue' }).last().dblclick();
  await expect(page.getByText('kabir@example.com')).toBeVisible();
  // Read once, before the loop: both resends must pass on the hash of the first e-mail.
  const hash = backend.state.codes.get('kabir@example.com');

  // An unfinished code, which the first resend has to clear.
  await page.getByPlaceholder('Enter OTP').fill('123');
  for (const sent of [2, 3]) {
    await page.clock.fastForward(30000);
    await page.getByText('RESEND OTP').click();
    await expect(page.getByText(/^RESEND IN \d+$/)).toBeVisible();
    expect(backend.callsOf('sendEmailOTP')).toHaveLength(sent);
    expect(backend.callsOf('sendEmailOTP').at(-1)!.body).toEqual({ email: 'kabir@example.com', hash });
    await expect(page.getByPlaceholder('Enter OTP')).toHaveValue('');
  }
  await page.getByPlaceholder('Enter OTP').fill('123456');
  await expect(home(page)).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('app/emailLogin'))).toBe('true');
});

test('a member signs in by user name and password', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Login by user name').click();
  const login = page.getByRole('button', { name: 'Login', exact: true });
  await page.getByPlaceholder('username').fill('kabir');
  await page.getByPlaceholder('password').fill('12');
  await expect(login).toBeDisabled();
  // Long enough to enable the button, yet wrong, so this time the refusal comes from the backend.
  await page.getByPlaceholder('password').fill('1234567');
  await login.click();
  await expect(page.getByText('User name or password is not right.')).toBeVisible();
  await page.getByPlaceholder('password').fill('123456');
  await login.click();
  await expect(home(page)).toBeVisible();
});

test.describe('a device without a region', () => {
  // A language without a region gives no hint of the country, so no calling code is preselected.
  test.use({ locale: 'en' });

  test('asks for the country, and sends to numbers outside India only on submit', async ({ page, backend }) => {
    await page.goto('/');
    await page.getByPlaceholder('Enter number').fill('2025550143');
    await goOn(page);
    await expect(page.getByRole('alert')).toHaveText('Please select country code');

    await page.getByText('Code', { exact: true }).click();
    // Typed without the accent, the search still has to find "Réunion".
    await page.getByPlaceholder('Search country or code').fill('reunion');
    await page.getByRole('button', { name: 'Réunion +262' }).click();
    await page.getByText('+262').click();
    // High enough in the list to be found without a search.
    await page.getByRole('button', { name: 'United States +1' }).click();
    // Unlike an Indian number, a complete American one isn't sent on its own; the empty list of
    // calls proves it before the press.
    await page.getByPlaceholder('Enter number').fill('2025550144');
    expect(backend.callsOf('sendOTP')).toHaveLength(0);
    await goOn(page);
    await expect(page.getByText('+12025550144')).toBeVisible();
  });
});
