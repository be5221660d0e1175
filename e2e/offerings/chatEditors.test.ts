import type { Page } from '@playwright/test';

import {
  button,
  chatRow,
  enter,
  expect,
  field,
  members,
  namesOf,
  open,
  pickPicture,
  restart,
  screensOf,
  test,
} from '../app';
import { lastBody, lastScreen, save, saveAndSee } from '../helpers/forms';

async function addPrice(page: Page, kind: 'bundle' | 'one time', price: string) {
  await button(page, kind === 'bundle' ? 'Add Bundle' : 'Add One Time Price').click();
  await field(page, 'Price').fill(price);
  await button(page, kind === 'bundle' ? 'SAVE BUNDLE' : 'SAVE PRICE').click();
}

test('a paid channel is created once, with what the form shows', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AddChannel');
  await field(page, 'Channel name').fill('Closing bell');
  await page.getByRole('switch', { name: 'Launch paid Channel' }).click();
  await addPrice(page, 'bundle', '1200');
  await addPrice(page, 'one time', '999');
  await saveAndSee(page, 'Please set an access price');

  await field(page, 'Access price').fill('499');
  await page.getByRole('switch', { name: 'Affiliate reward' }).click();
  await field(page, 'Reward %').fill('87.5');
  await field(page, 'Reward %').fill('88');
  await expect(page.getByText('Applied affiliate fee must be less than 87.5%')).toBeVisible();

  backend.next('createChannel', { status: 200, body: {} }, { status: 200, body: { channelID: 'new' } });
  await saveAndSee(page, "We don't know if this was sent.");
  await button(page, 'Save').evaluate((check: HTMLElement) => [check.click(), check.click()]);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'EditChannelSettings']);
  expect((await screensOf(page))[1]!.params).toEqual({
    channelID: 'new',
    viewFlag: 'Private',
    urlText: null,
    urlIdentifier: null,
    paidFlag: false,
  });
  expect(backend.callsOf('createChannel')).toHaveLength(2);
  expect(lastBody(backend, 'createChannel')).toEqual({
    channelName: 'Closing bell',
    channelDescription: null,
    channelLogo: null,
    channelPaidFlag: true,
    paymentPeriods: [
      { channelPrice: '499', channelPeriod: 'monthly', channelDays: null },
      { channelPrice: 1200, channelPeriod: 'quarterly', channelDays: null },
      { channelPrice: '999', channelPeriod: 'one time' },
    ],
    affiliateData: { isActive: true, affiliationCut: '87.5', discountType: 'percentage' },
  });
});

test('a late response moves only a form that is in front', async ({ page, backend }) => {
  await enter(page, members.creator);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(chatRow(page, 'Market notes')).toBeVisible();

  let respond = backend.hold('createChannel');
  await open(page, 'AddChannel');
  await field(page, 'Channel name').fill('Left early');
  await save(page);
  await button(page, 'Back').click();
  await button(page, 'Leave').click();
  respond();
  await expect(chatRow(page, 'Left early')).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home']);

  respond = backend.hold('createGroup');
  await open(page, 'AddGroup');
  await field(page, 'Group name').fill('Covered');
  await save(page);
  await open(page, 'SupportSettings');
  const response = page.waitForResponse(/creategroup/);
  respond();
  await response;
  await expect(page.getByRole('switch', { name: /User Queries/ })).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home', 'AddGroup', 'SupportSettings']);
  await button(page, 'Back').last().click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'EditGroupSettings']);
  await page.evaluate('navigationRef.goBack()');
  await expect(chatRow(page, 'Covered')).toBeVisible();
});

test('the paid editor survives failures, keeps untouched plans and leads to the packages', async ({
  page,
  backend,
}) => {
  await enter(page, members.creator);
  backend.next('fetchChannelDetailsFromID', { status: 500 });
  await open(page, 'EditPaidChannel', { channelID: 'channel-bought' });
  await expect(page.getByText('Unable to load channel. Please try later!')).toBeVisible();
  await expect(button(page, 'Save')).toHaveCount(0);
  await button(page, 'Try again').click();

  await button(page, 'Add Bundle').click();
  await button(page, 'Period: Quarterly').click();
  await page.getByRole('radio', { name: 'Custom' }).click();
  await field(page, 'Days').fill('45');
  await field(page, 'Price').fill('0');
  await expect(button(page, 'SAVE BUNDLE')).toBeDisabled();
  await field(page, 'Price').fill('650');
  await page.keyboard.press('Escape');
  await button(page, 'Cancel').click();
  await expect(field(page, 'Price')).toHaveValue('650');
  await page.evaluate('navigationRef.goBack()');
  await button(page, 'Cancel').click();
  await expect(field(page, 'Price')).toHaveValue('650');
  await button(page, 'SAVE BUNDLE').click();
  await expect(page.getByText('Payment period for 45 days already exists')).toBeVisible();
  await button(page, 'CANCEL').click();

  await field(page, 'Access price').fill('450001');
  await saveAndSee(page, 'Access Price should be in range ₹1 to ₹4,50,000.');
  expect(backend.callsOf('editPaidChannel')).toEqual([]);
  await field(page, 'Access price').fill('549');
  backend.next('editPaidChannel', { status: 400, body: { message: 'Too long' } });
  await saveAndSee(page, 'Too long');
  await save(page);
  await expect
    .poll(() => lastScreen(page))
    .toEqual({
      name: 'AddToPackage',
      params: {
        offeringId: 'channel-bought',
        offeringType: 'ZoveChannelChat',
        shipIds: ['ship-year', 'ship-starter'],
        msg: 'Channel Edited Successfully',
      },
    });
  expect(lastBody(backend, 'editPaidChannel')).toMatchObject({
    title: 'Portfolio letters',
    plans: [
      { planID: 'p1', channelPrice: '549', channelPeriod: 'monthly' },
      { planID: 'p3', channelPrice: '699', channelPeriod: 'custom', channelDays: 45 },
      { channelPrice: '9999', channelPeriod: 'one time' },
    ],
    affiliateData: { isActive: true, affiliationCut: 25 },
  });
});

test('without spaces the editor stays open; a one-time price alone is sent alone', async ({ page, backend }) => {
  backend.reset('noSpaces');
  await enter(page, members.creator);
  await open(page, 'EditPaidGroup', { channelID: 'group-bought' });
  await expect(field(page, 'Access price')).toHaveValue('');
  await saveAndSee(page, 'Group edited successfully');
  expect(lastBody(backend, 'editPaidGroup').plans).toEqual([{ channelPrice: '499', channelPeriod: 'one time' }]);

  await button(page, 'Remove ₹499 for one time').click();
  await saveAndSee(page, 'Please select an access price');
});

test('a price that was raised on another phone stays raised', async ({ page, backend }) => {
  backend.reset('noSpaces');
  const raise = (channelPrice: number) =>
    Object.assign(backend.state.chatRecords['channel-bought']!.c_plan_array![0]!, { channelPrice });
  await enter(page, members.creator);
  await open(page, 'EditPaidChannel', { channelID: 'channel-bought' });
  await addPrice(page, 'bundle', '1200');
  raise(599);
  await saveAndSee(page, 'Channel edited successfully');
  await expect(field(page, 'Access price')).toHaveValue('599');
  const [monthly, custom, quarterly] = lastBody(backend, 'editPaidChannel').plans as object[];
  expect([monthly, custom, quarterly]).toMatchObject([
    { planID: 'p1', channelPrice: '599' },
    { planID: 'p3' },
    { channelPrice: 1200 },
  ]);

  await field(page, 'Channel name').fill('Letters');
  raise(699);
  await save(page);
  await expect(field(page, 'Access price')).toHaveValue('699');
  expect(backend.state.chatRecords['channel-bought']!.c_plan_array!.map((plan) => plan.channelPrice)).toEqual([
    699, 699, 1200, 9999,
  ]);
});

test('prices whose save got no answer are there once, also after a restart', async ({ page, backend }) => {
  backend.reset('noSpaces');
  const prices = () => backend.state.chatRecords['channel-bought']!.c_plan_array!.map((plan) => plan.channelPrice);
  await enter(page, members.creator);
  await open(page, 'EditPaidChannel', { channelID: 'channel-bought' });
  await addPrice(page, 'bundle', '1200');
  await button(page, '₹699 for 45 days subscription').click();
  await field(page, 'Price').fill('1,100');
  await button(page, 'SAVE BUNDLE').click();
  backend.next('editPaidChannel', { isDone: true, status: 504, body: 'Gateway timeout' });
  await save(page);
  await expect.poll(prices).toEqual([499, 1100, 1200, 9999]);
  await saveAndSee(page, 'Channel edited successfully');
  expect(prices().sort()).toEqual([1100, 1200, 499, 9999]);

  await addPrice(page, 'bundle', '2400');
  backend.hold('editPaidChannel', { isDone: true });
  await save(page);
  await expect.poll(prices).toContain(2400);
  await restart(page);
  await open(page, 'EditPaidChannel', { channelID: 'channel-bought' });
  await field(page, 'Channel name').fill('Letters');
  await saveAndSee(page, 'Channel edited successfully');
  expect(prices().sort()).toEqual([1100, 1200, 2400, 499, 9999]);
});

test('of a price that is corrected after each failed save, only the last is sold', async ({ page, backend }) => {
  backend.reset('noSpaces');
  const prices = () => backend.state.chatRecords['channel-bought']!.c_plan_array!.map((plan) => plan.channelPrice);
  const openEditor = () => open(page, 'EditPaidChannel', { channelID: 'channel-bought' });
  async function correct(price: string, to: string) {
    await button(page, price).click();
    await field(page, 'Price').fill(to);
    await button(page, /^SAVE (BUNDLE|PRICE)$/).click();
  }
  async function saveUnanswered(isDone: boolean) {
    backend.next('editPaidChannel', { isDone, status: 504, body: { message: 'No answer' } });
    await saveAndSee(page, 'No answer');
  }
  await enter(page, members.creator);
  await openEditor();
  await addPrice(page, 'bundle', '1200');
  await correct('₹9999 for one time', '99999');
  await saveUnanswered(true);
  expect(prices()).toEqual([499, 699, 1200, 99999]);

  await correct('₹1200 for quarterly subscription', '1300');
  backend.next('fetchChannelDetailsFromID', { status: 500 });
  await saveAndSee(page, 'Unable to load channel. Please try later!');
  await correct('₹1300 for quarterly subscription', '1400');
  await saveUnanswered(false);
  await restart(page);
  await openEditor();
  await correct('₹1400 for quarterly subscription', '1500');
  await correct('₹99999 for one time', '9999');
  await saveUnanswered(true);
  await button(page, 'Remove ₹1500 for quarterly subscription').click();
  await saveUnanswered(true);
  await addPrice(page, 'bundle', '1600');
  await saveAndSee(page, 'Channel edited successfully');
  expect(prices()).toEqual([499, 699, 1600, 9999]);
});

test('a one-time price that could not be saved is back, also in its dialog', async ({ page, backend }) => {
  backend.reset('noSpaces');
  await enter(page, members.creator);
  await open(page, 'EditPaidGroup', { channelID: 'group-bought' });
  await button(page, '₹499 for one time').click();
  await field(page, 'Price').fill('599');
  await button(page, 'SAVE PRICE').click();
  const fail = backend.hold('editPaidGroup', { status: 400, body: { message: 'Not now' } });
  await save(page);
  await button(page, 'Back').click();
  await button(page, 'Leave').click();
  fail();
  await expect(page.getByText(/Not now/)).toBeVisible();
  await open(page, 'EditPaidGroup', { channelID: 'group-bought' });
  await button(page, '₹599 for one time').click();
  await expect(field(page, 'Price').last()).toHaveValue('599');
});

test("a free group's new name and logo reach its settings and the chat list", async ({ page, backend }) => {
  await enter(page, members.creator);
  await page.getByRole('tab', { name: 'Chats' }).click();
  await chatRow(page, 'Investors lounge').click();
  await open(page, 'GroupChatSettings', { channelID: 'group-free', source: 'Groups' });
  await button(page, 'Edit group').click();
  await field(page, 'Channel name').fill('Money lounge');

  const fail = backend.hold('uploadGroupLogo', { status: 500 });
  await pickPicture(page, 'Change the logo');
  await expect(button(page, 'Change the logo')).toBeDisabled();
  await expect(button(page, 'Save')).toHaveCount(0);
  fail();
  await expect(page.getByText('Unable to upload image. Please try again later')).toBeVisible();
  const logo = button(page, 'Change the logo').locator('img').last();
  await expect(logo).not.toHaveAttribute('src', /uploads/);
  await button(page, 'Try again').click();
  await expect(logo).toHaveAttribute('src', /uploads/);

  await open(page, 'SupportSettings');
  await expect(page.getByRole('switch', { name: /User Queries/ })).toBeVisible();
  await button(page, 'Back').last().click();
  await saveAndSee(page, 'Successfully updated group!');
  expect(lastBody(backend, 'editGroup')).toEqual({
    updateType: 'updateNameDescription',
    channelID: 'group-free',
    channelName: 'Money lounge',
    channelDescription: 'Ask anything about money.',
    channelLogo: expect.stringContaining('/media/uploads/'),
    channelPaidFlag: false,
    channelMonthlyPrice: null,
    channelFreePeriod: null,
    channelOneTimePrice: null,
    paymentMode: 'monthly',
  });
  await button(page, 'OK').click();
  await expect(field(page, 'Channel name')).toHaveValue('Money lounge');

  for (const screen of ['GroupChatSettings', 'GroupChat', 'Home']) {
    await page.evaluate('navigationRef.goBack()');
    await expect.poll(async () => (await namesOf(page)).at(-1)).toBe(screen);
    await expect(page.getByText('Money lounge').filter({ visible: true }).last()).toBeVisible();
    await expect(page.locator('img[src*="/uploads/"]').filter({ visible: true }).last()).toBeVisible();
  }
});
