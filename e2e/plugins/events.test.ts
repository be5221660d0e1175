import { button, dialogOf, enter, exactText, expect, members, namesOf, open, pickFile, test } from '../app';
import { comeBack } from '../helpers/checkout';
import { urlOpenedBy } from './outside';

test('the owner adds, edits and deletes an event, and the feed follows', async ({ page, backend }) => {
  backend.reset('eventToggles');
  backend.state.events = [];
  await enter(page, members.creator);
  await button(page, 'Meet-ups').click();
  await expect(exactText(page, 'No Events')).toBeVisible();
  await button(page, 'Add').click();
  await button(page, 'Save').click();
  await expect(exactText(page, 'Please fill all the required field')).toBeVisible();

  await page.getByPlaceholder('Enter Price').fill('499.99');
  await button(page, 'Back').last().click();
  await button(page, 'Cancel').click();

  const finishUpload = backend.hold('uploadFiles');
  await pickFile(page, 'Upload image');
  await expect(page.getByPlaceholder('Enter title')).toBeFocused();
  await button(page, 'Save').click();
  await expect(exactText(page, 'Please wait, image upload is in process')).toBeVisible();
  finishUpload();
  await page.getByPlaceholder('Enter title').fill('Picnic');
  await page.getByPlaceholder('Enter Description').fill('By the lake');
  await page.getByPlaceholder('Enter location', { exact: true }).fill('Pashan');
  await page.getByPlaceholder('Enter location Map URL').fill('maps.test/pashan');
  await page.getByLabel('Select Date-Time').fill('2099-03-04T17:05');
  await button(page, 'Select Duration: 1 hour').click();
  await page.getByRole('radio', { name: '2 days' }).click();
  await expect(page.getByLabel('Uploading image')).toBeHidden();
  backend.next('addEvent', { status: 400, body: { message: 'That day is taken' } });
  await button(page, 'Save').click();
  await expect(exactText(page, 'That day is taken')).toBeVisible();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  expect(backend.callsOf('addEvent')[1]!.body).toMatchObject({
    location_url: 'maps.test/pashan',
    time: 'Mar 4, 05:05 pm',
    price: '499',
    duration_in_mins: 2880,
    state: { free_for_premium_users: true, is_request_basis: false },
  });
  // Once in the list, and once in the feed's strip behind it.
  await expect(page.getByText('Picnic', { exact: true })).toHaveCount(2);

  await button(page, 'Picnic').click();
  await expect(exactText(page, 'Mar 4, 05:05 PM, 2099')).toBeVisible();
  await expect(button(page, 'Register')).toBeHidden();
  const map = page.getByRole('link', { name: 'Map of Pashan' });
  expect(await urlOpenedBy(page, map, 'maps.test')).toBe('http://maps.test/pashan');
  await button(page, 'Edit event').click();
  await page.getByRole('switch', { name: 'Event joining on request basis' }).click();
  await page.getByPlaceholder('Enter Request Form Link').fill('form.test');
  await page.getByPlaceholder('Enter title').fill('Lake walk');
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await expect(page.getByRole('heading', { name: 'Lake walk' })).toBeVisible();

  await button(page, 'Delete event').click();
  await button(page, 'Delete').click();
  await expect(exactText(page, 'Removed successfully!')).toBeVisible();
  await expect(exactText(page, 'No Events')).toBeVisible();
  await expect(page.getByText('Lake walk')).toHaveCount(0);
});

test('a member registers in the browser, and failed reads change nothing', async ({ page, backend, baseURL }) => {
  await page.context().route('https://events.example/**', async (route) => {
    const url = route.request().url().replace('https://events.example', baseURL!);
    await route.fulfill({ response: await route.fetch({ url }) });
  });
  await enter(page, members.moderator);
  backend.next('fetchSingleEvent', { status: 500 });
  await open(page, 'SingleEvent', { itemId: 'event-pune', refCode: 'other' });
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, /^(Register|(Edit|Delete) event)$/)).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(button(page, /^(Register|(Edit|Delete) event)$/)).toHaveCount(3);

  const opened = page.context().waitForEvent('page');
  await button(page, 'Register').click();
  const registration = await opened;
  await registration.waitForURL('https://events.example/wdp/pune');
  await button(registration, 'Register Meera').click();
  await registration.getByText('Thank you').waitFor();
  await registration.close();
  await comeBack(page);
  await expect(button(page, 'Register')).toBeHidden();

  await button(page, 'Edit event').click();
  await expect(exactText(page, 'Edit Event')).toBeVisible();
  backend.next('fetchSingleEvent', { status: 500 });
  const failed = page.waitForResponse((response) => response.status() === 500);
  await button(page, 'Back').last().click();
  await failed;
  await expect(exactText(page, 'Duration : 3 hours')).toBeVisible();
  await expect(button(page, 'Register')).toBeHidden();

  await open(page, 'SingleEvent', { refCode: 'founders' });
  await button(page, 'Request to join').click();
  await expect(exactText(page, 'Only premium members are allowed to make joining request')).toBeVisible();
  await open(page, 'SingleEvent', { refCode: 'budget-night' });
  await expect(exactText(page, 'Budget night watch party')).toBeVisible();
  await expect(button(page, /^(Register|(Edit|Delete) event)$/)).toHaveAccessibleName('Delete event');
});

test('the list keeps its place, and deletes the row that was meant', async ({ page, backend }) => {
  await enter(page, members.moderator);
  await open(page, 'EventsList');
  await button(page, 'Money and chai, Mumbai').waitFor();

  // The refetch after returning arrives while the dialog is open, and moves every row up.
  await button(page, 'Members meet in Pune').click();
  await expect(exactText(page, 'Price: ₹ 499')).toBeVisible();
  backend.state.events.shift();
  const finishRefetch = backend.hold('fetchEvents');
  await button(page, 'Back').last().click();
  await button(page, 'Delete Money and chai, Mumbai').click();
  finishRefetch();
  await expect(page.getByLabel('Delete Members meet in Pune')).toHaveCount(0);
  const refuse = backend.hold('deleteEvent', { status: 500 });
  await button(dialogOf(page), 'Remove').click();
  await expect(button(page, 'Money and chai, Mumbai')).toBeHidden();
  refuse();
  await expect(exactText(page, 'Something went wrong, please try again')).toBeVisible();
  await expect(button(page, 'Money and chai, Mumbai')).toBeVisible();
  expect(backend.callsOf('deleteEvent')[0]!.body).toEqual({ _id: 'event-mumbai', space_id: 'space-markets' });

  const far = button(page, 'Investing abroad, Delhi');
  await page.mouse.move(200, 400);
  await expect.poll(() => page.mouse.wheel(0, 700).then(() => far.count()), { intervals: [100] }).toBe(1);
  await far.click();
  await expect(exactText(page, 'Price: ₹ 1,299')).toBeVisible();
  backend.state.events.find(({ _id }) => _id === 'event-abroad')!.title = 'Investing abroad, Noida';
  await button(page, 'Back').last().click();
  await expect(button(page, 'Investing abroad, Noida')).toBeInViewport();
  expect(await namesOf(page)).toEqual(['Home', 'EventsList']);
});
