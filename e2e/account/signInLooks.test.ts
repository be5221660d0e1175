/*
 * Checks the sign-in screen in each of its looks, then the behavior particular to some of them,
 * and finally the membership page. `start` stores the look and the operating system before the app
 * loads, and the shared locators find the fields whatever the look calls them. The tests then fill
 * the fields and compare visible texts, positions and recorded requests. Tests that depend on the
 * countdown or on a slow reply must arrange that before calling `start`.
 */
import type { Page } from '@playwright/test';

import { findings } from '../accessibility/findings';
import { bodiesOf, button, enter, expect, members, test } from '../app';

const home = (page: Page) => page.getByRole('tab', { name: 'Feed' });
/**
 * The looks label their fields differently, but the autocomplete attribute stays the same. For the
 * code it has one of two values, hence the double selector below.
 */
const numberField = (page: Page) => page.locator('[autocomplete=tel-national]');
const codeField = (page: Page) => page.locator('[autocomplete=sms-otp], [autocomplete=one-time-code]');

async function start(page: Page, look: string, os = 'ios') {
  // Runs before the app's own scripts on every load, so the look also survives a reload. The
  // function is sent to the browser as text and can't see local variables; they have to be passed
  // as an argument.
  await page.addInitScript(
    (values) => Object.assign(localStorage, { 'developer.signInLook': values.look, 'developer.os': values.os }),
    { look, os },
  );
  await page.goto('/');
}

// Each row gives a look, a system and a text that has to be visible there. `brandTitle` is listed
// twice because its text is checked on both systems.
for (const [look, os, shows] of [
  ['lockup', 'ios', 'Quorvel Tamsk'],
  ['slogan', 'ios', 'Small steps, every day.'],
  ['logo', 'ios', 'Country/Region'],
  ['brandTitle', 'ios', 'Ferndrel'],
  ['backdrop', 'ios', 'SEND OTP'],
  ['gradient', 'ios', 'Send OTP'],
  ['band', 'ios', 'SEND OTP'],
  ['brandTitle', 'android', 'Please confirm your country code'],
] as const) {
  test(`${look} on ${os} signs in with a pasted number and code, and has no guest access`, async ({
    page,
    backend,
  }) => {
    backend.reset('explore');
    await start(page, look, os);
    await expect(page.getByText(shows)).toBeVisible();
    await expect(page.getByRole('link')).toHaveText(['Terms & Conditions', 'Privacy Policy']);
    await expect(page.getByText('Skip SignIn')).toBeHidden();
    expect(await findings(page, 'account')).toEqual([]);

    // Pasted with the calling code and spaces: +91 must be recognized as the country, and the rest
    // joined into +915550000003. Neither field needs a press afterwards.
    await numberField(page).fill('+91 55500 00003');
    await codeField(page).fill('123456');
    await expect(home(page)).toBeVisible();
    const pn = '+915550000003';
    expect(bodiesOf(backend, 'sendOTP')).toEqual([{ p_n: pn, countryCode: '91' }]);
    expect(bodiesOf(backend, 'verifyOTP')).toEqual([
      { pn, sec: backend.state.codes.get(pn), otp: '123456', cc: '91', reqType: 'login' },
    ]);
    // Searches all requests and the whole storage at once, so a guest session started unseen in
    // the background would show up too.
    expect(JSON.stringify([backend.calls, await page.evaluate(() => ({ ...localStorage }))])).not.toContain(
      'guest-token',
    );
  });
}

test('two screens: an incomplete response, a short code, a resend, and storage that fails', async ({
  page,
  backend,
}) => {
  await start(page, 'logo');
  backend.next('sendOTP', { status: 200, body: { pn: '+915550000003' } });
  await numberField(page).fill(members.reader);
  await expect(page.getByText('Request failed. Please try again!')).toBeVisible();
  // Sends the number again, and the message of the failed attempt has to disappear.
  await button(page, 'Next').click();
  await expect(page.getByText('Request failed. Please try again!')).toBeHidden();

  await codeField(page).fill('12345');
  await button(page, 'Verify').click();
  await expect(page.getByText('Please enter correct OTP')).toBeVisible();
  expect(backend.callsOf('verifyOTP')).toEqual([]);
  await button(page, 'Clear OTP').click();
  await expect(codeField(page)).toHaveValue('');
  await expect(codeField(page)).toBeFocused();
  await button(page, 'Resend').click();
  // The incomplete reply, "Next" and "Resend" make three.
  await expect.poll(() => backend.callsOf('sendOTP').length).toBe(3);
  // Waits for the resend to finish, so that the code typed below isn't entered while a request is
  // pending.
  await expect(page.getByRole('progressbar')).toBeHidden();

  await page.evaluate(() => {
    // Keeps the original method, through which all other keys are still written. Calling
    // `this.setItem` in the replacement would call itself without end.
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = function (key, value) {
      if (key.endsWith('chatToken')) throw new Error('Storage is full');
      setItem.call(this, key, value);
    };
  });
  await codeField(page).fill('123456');
  await expect(page.getByText('Please try again!', { exact: true })).toBeVisible();
  // The reload brings back the normal `setItem`. Seeing the first screen again shows that the
  // half-stored sign-in wasn't taken for a complete one.
  await page.reload();
  await expect(page.getByText('Your Phone Number')).toBeVisible();
});

test('one screen: a long number waits for the press, and resending for the countdown', async ({ page, backend }) => {
  await page.clock.install();
  // Held so that the position of the field can be measured before and after the community's data
  // arrives. The additional login button must not shift a field that someone is typing in.
  const loadDump = backend.hold('getAppDump');
  await start(page, 'backdrop');
  await numberField(page).fill('+86 1381234567');
  const before = await numberField(page).boundingBox();
  loadDump();
  await expect(button(page, 'Login by user name')).toBeVisible();
  expect(await numberField(page).boundingBox()).toEqual(before);

  // The eleventh digit completes 13812345678. It is still not sent until the press, since a number
  // outside India may be finished at different lengths.
  await numberField(page).press('8');
  await button(page, 'SEND OTP').click();
  await expect(button(page, /^RESEND in \d+ Seconds$/)).toBeDisabled();
  await expect(codeField(page)).toBeFocused();
  await page.clock.fastForward(30000);
  await button(page, 'RESEND').click();
  await expect(button(page, /^RESEND in \d+ Seconds$/)).toBeDisabled();
  const sent = { p_n: '+8613812345678', countryCode: '86' };
  expect(bodiesOf(backend, 'sendOTP')).toEqual([sent, { ...sent, is_resend_request: true }]);

  await expect(page.getByRole('progressbar')).toBeHidden();
  // Another number makes the code that was sent useless, so the button must offer to send again
  // instead of to resend.
  await numberField(page).fill('13812345670');
  await expect(button(page, 'SEND OTP')).toBeVisible();
});

test('on the smallest iPhone, the number shows between the title and "Next" above the keyboard', async ({ page }) => {
  // The browser shows no keyboard, so its height is subtracted by hand, along with the status bar
  // and the padding: 216 + 20 + 12 = 248. If "Next" were at y = 500, the field would have to end
  // above 252.
  const [height, statusBar, keyboard, padding] = [568, 20, 216, 12];
  await page.setViewportSize({ width: 320, height });
  await start(page, 'logo');
  // `boundingBox` returns null for an element that isn't there, so the screen has to be visible
  // before anything is measured.
  await expect(page.getByText('Your Phone Number')).toBeVisible();
  const field = (await numberField(page).boundingBox())!;
  const next = (await button(page, 'Next').boundingBox())!;
  expect(field.y + field.height).toBeLessThan(next.y - padding - statusBar - keyboard);
});

test.describe('in a region without a calling code', () => {
  // 419 stands for Latin America as a whole, so there is a region but no single country whose
  // calling code could be used.
  test.use({ locale: 'es-419' });

  test('a look that follows the device asks for the country', async ({ page, backend }) => {
    await start(page, 'slogan');
    await expect(button(page, 'Country code')).toContainText('Code');
    await numberField(page).fill(members.reader);
    await button(page, 'SEND OTP').click();
    await expect(page.getByText('Please select country code')).toBeVisible();
    expect(backend.callsOf('sendOTP')).toEqual([]);
  });
});

test('the side panel opens the membership page, whose texts line up without a picture', async ({ page }) => {
  // Without its picture, the row must still keep the space for it, or its text would start further
  // left than the others.
  await page.route('**/club-live.webp', (route) => route.fulfill({ status: 404 }));
  await enter(page, members.educator);
  await button(page, /, menu$/).click();
  await button(page, 'Club benefits').click();
  const leftOf = async (text: string) => (await page.getByText(text).boundingBox())?.x;
  expect(await leftOf('A live market review')).toBe(await leftOf('Front seats'));
  await button(page, 'Back').click();
  await expect(button(page, 'Club benefits')).toBeVisible();
});
