import { groupById } from '../../sample-backend/offerings/groupRecords';
import { button, enter, expect, members, namesOf, open, test } from '../app';
import { ownWebinar } from '../helpers/editors';
import { lastBody, lastScreen, save, saveAndSee } from '../helpers/forms';

test.use({ timezoneId: 'Asia/Kolkata' });

test('a Telegram request leads to the packages, and its form closes when it is back in front', async ({
  page,
  backend,
}) => {
  await enter(page, members.creator);
  await open(page, 'AddWhatsAppGroup', { type: 'telegram_channel' });
  await page.getByPlaceholder('Group name').fill('Bond desk');
  await button(page, 'Add One Time Price').click();
  await page.getByRole('dialog').getByPlaceholder('Set price').fill('499');
  await button(page, 'SAVE PRICE').click();
  backend.next('createAutomationChannel', {
    status: 200,
    body: { channelID: 'new', is_redirection_needed_on_package_crud_page: true },
  });
  await save(page);
  await expect
    .poll(() => lastScreen(page))
    .toEqual({
      name: 'AddToPackage',
      params: {
        offeringId: 'new',
        offeringType: 'telegram_channel',
        msg: 'Your automated Telegram channel request is submitted successfully with us!',
      },
    });
  expect(lastBody(backend, 'createAutomationChannel')).toMatchObject({
    type: 'telegram_channel',
    plans: [{ channelPrice: '499', channelPeriod: 'one time', channelTrialPeriod: 0 }],
    faqs: [],
  });
  await page.evaluate('navigationRef.goBack()');
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test("a WhatsApp group's editor sends back the texts that it hides; a chat shows them", async ({ page, backend }) => {
  await enter(page, members.creator);
  const channelData = groupById(backend.state, 'group-swing');
  await open(page, 'EditWhatsAppGroup', { channelData });
  await page.getByPlaceholder('Group name').fill('Swing desk');
  await expect(page.getByPlaceholder('Chat prefix')).toHaveCount(0);
  await button(page, 'Delete Question 2').click();
  await page.getByPlaceholder('Add answer').fill('');
  await saveAndSee(page, 'Please add answer in FAQ section');
  await page.getByPlaceholder('Add question').fill('');
  await saveAndSee(page, 'Successfully edited');
  const body = lastBody(backend, 'editAutomationChannel');
  expect(body).toMatchObject({ channelWelcomeMessage: channelData.c_welcome_msg, channelPrefix: 'Swing', faqs: [] });
  expect(body).not.toHaveProperty('type');

  await button(page, 'Back').last().click();
  await open(page, 'EditWhatsAppGroup', { channelData: { ...channelData, c_type: 'whatsapp_chat' } });
  await expect(page.getByPlaceholder('Chat service title')).toHaveValue('Swing desk');
  await page.getByPlaceholder('Chat prefix').fill('Desk');
  await save(page);
  await expect
    .poll(() => backend.callsOf('editAutomationChat'))
    .toMatchObject([{ body: { channelPrefix: 'Desk', type: 'whatsapp_chat' } }]);
});

test("a webinar is requested for a start on the phone's clock", async ({ page, backend }) => {
  backend.reset('eventToggles');
  await enter(page, members.creator);
  await page.clock.setFixedTime('2024-05-08T10:30:20+05:30');
  await open(page, 'AddWhatsAppGroup', { type: 'webinar' });
  await page.getByPlaceholder('Webinar title').fill('Tax clinic');
  await page.getByLabel('Start date').fill('2024-05-08');
  await page.getByLabel('Start time').fill('10:29');
  await saveAndSee(page, 'Webinar Time should be future time.');
  await page.getByLabel('Start time').fill('10:30');
  await saveAndSee(page, 'Please add webinar price range ₹1 to ₹4,50,000');

  await page.getByLabel('Start date').fill('2024-05-09');
  await page.getByLabel('Start time').fill('20:30');
  await page.getByRole('switch', { name: 'only premium members for free' }).click();
  await expect(page.getByText('Webinar fees', { exact: true })).toHaveCount(0);
  await save(page);
  await expect(page.getByRole('heading', { name: 'Your webinar request is submitted successfully' })).toBeVisible();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'WebinarCreationSuccess']);
  expect(lastBody(backend, 'createWebinarRequest')).toMatchObject({
    date: '2024-05-09T15:00:00.000Z',
    fees: null,
    perks: [],
    state: {
      only_for_premium_members: true,
      is_free: true,
      free_for_premium_users: false,
      available_for_all_users: false,
    },
  });
});

test('a past webinar can be edited, and keeps its start and availability', async ({ page, backend }) => {
  await enter(page, members.creator);
  const channelData = ownWebinar(backend.state, 'webinar-index-funds');
  const { _id, date, state, pic, ship_ids } = channelData;
  await open(page, 'EditWhatsAppGroup', { type: 'webinar', channelData });
  await expect(page.getByLabel('Start date')).toBeDisabled();
  await button(page, 'Add more Perks').click();
  await page.getByLabel('Perk 3', { exact: true }).fill('The recording');
  backend.next('editWebinarDetails', { status: 400, body: { message: 'Too long' } });
  await saveAndSee(page, 'Too long');
  await save(page);
  await expect
    .poll(() => lastScreen(page))
    .toMatchObject({
      name: 'AddToPackage',
      params: { offeringId: _id, offeringType: 'Webinar', shipIds: ship_ids },
    });
  const perks = [...channelData.perks, 'The recording'];
  expect(lastBody(backend, 'editWebinarDetails')).toMatchObject({ webinarID: _id, date, state, pic, perks });
});
