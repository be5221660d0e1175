import type { ProviderSchedule } from '../../src/api/account/services';
import { button, dialogOf, enter, expect, members, namesOf, open, radio, test } from '../app';
import { lastBody } from '../helpers/forms';
import { pick, refusal, sees } from './helpers';

const ROUTE = 'AddNewServiceAvailabilityPersonalInteraction';

test("Monday's hours are applied to all days and saved", async ({ page, backend }) => {
  backend.state.provider.schedules[0]!.days[0]!.timings = [{ from: '0900', to: '-2' }];
  await enter(page, members.creator);
  await open(page, ROUTE);
  await button(page, 'Apply to all days').click();
  await sees(page, 'Please set a time for Monday first.');
  await expect(button(page, 'Tuesday slot 1 from: 04:00 PM')).toBeVisible();

  await button(page, 'Monday slot 1 to: to').click();
  await radio(page, '01:00 AM').click();
  await sees(page, '"From" time should be less than "To" time');
  await pick(page, 'Monday slot 1 from', '08:45 AM');
  await pick(page, 'Monday slot 1 to', '12:00 AM');
  await button(page, 'Add a slot on Monday').click();
  await button(page, 'Apply to all days').click();
  await pick(page, 'Tuesday slot 1 from', '09:30 AM');

  backend.next('editNewPersonalInteractionService', refusal('Not now'));
  await button(page, 'SAVE').click();
  await sees(page, 'Not now');
  await button(page, 'SAVE').click();
  await sees(page, 'Schedule saved successfully!');
  const sent = lastBody(backend, 'editNewPersonalInteractionService') as ProviderSchedule;
  expect(sent).toMatchObject({ scheduleId: 's1', days: Array(7).fill({ checked: 1 }) });
  expect(sent.days.map(({ timings }) => timings.map(({ from, to }) => `${from}/${to}`).join())).toEqual([
    '0845/0000,-1/-2',
    '0930/0000',
    ...Array(5).fill('0845/0000'),
  ]);

  await test.step('a new schedule is added once, then edited', async () => {
    await button(page, 'New Schedule').click();
    await page.getByPlaceholder('Schedule Name').fill('Mornings');
    await button(dialogOf(page), 'SAVE').click();
    await button(page, 'SAVE').click();
    await sees(page, 'Please select at least one slot to create schedule.');
    await page.getByRole('checkbox', { name: 'Monday' }).click();
    await button(page, 'SAVE').click();
    await sees(page, 'Schedule saved successfully!');
    await button(page, 'SAVE').click();
    await expect.poll(() => lastBody(backend, 'editNewPersonalInteractionService').scheduleId).toBe('s3');
    expect(backend.callsOf('addNewPersonalInteractionService')).toHaveLength(1);
  });

  await test.step('a new schedule whose answer gets lost is stored once', async () => {
    await button(page, 'New Schedule').click();
    await page.getByPlaceholder('Schedule Name').fill('Evenings');
    await button(dialogOf(page), 'SAVE').click();
    await page.getByRole('checkbox', { name: 'Monday' }).click();
    backend.next('addNewPersonalInteractionService', { status: 504, isDone: true });
    // Not at once after the request, but after the next one.
    backend.next('getScheduleAndSettings', {}, refusal('Not now'));
    await button(page, 'SAVE').click();
    await sees(page, 'Not now');
    await button(page, 'SAVE').click();
    await sees(page, 'Schedule saved successfully!');
    expect(backend.state.provider.schedules.map(({ name }) => name).slice(2)).toEqual(['Mornings', 'Evenings']);
  });

  await test.step('a new schedule that could not be saved is shown again', async () => {
    await button(page, 'New Schedule').click();
    await page.getByPlaceholder('Schedule Name').fill('Late');
    await button(dialogOf(page), 'SAVE').click();
    await page.getByRole('checkbox', { name: 'Monday' }).click();
    const refuse = backend.hold('addNewPersonalInteractionService', refusal('Not now'));
    await button(page, 'SAVE').click();
    await button(page, 'Back').click();
    await button(page, 'Leave').click();
    refuse();
    await sees(page, 'Schedule: Not now');
    await open(page, ROUTE);
    await expect(button(page, 'Schedule: Late')).toBeVisible();
    await expect(page.getByRole('checkbox', { name: 'Monday' })).toBeChecked();
  });
});

test('a save keeps the hours that were changed on another phone', async ({ page, backend }) => {
  const timings = [{ from: '0700', to: '0800' }];
  const days = () => backend.state.provider.schedules[0]!.days;
  await enter(page, members.creator);
  await open(page, ROUTE);
  await pick(page, 'Monday slot 1 from', '08:45 AM');
  days()[1]!.timings = timings;
  await button(page, 'SAVE').click();
  await sees(page, 'Schedule saved successfully!');
  await expect(button(page, 'Tuesday slot 1 from: 07:00 AM')).toBeVisible();
  expect(days().slice(0, 2)).toMatchObject([{ timings: [{ from: '0845' }, {}] }, { timings }]);
});

test('booking settings start from defaults only if none are stored', async ({ page, backend }) => {
  backend.reset('noSettings');
  await enter(page, members.creator);
  const settings = page.getByRole('tab', { name: 'Settings' });
  const saveSettings = () => button(page, 'SAVE').last().click();
  await open(page, ROUTE);
  await settings.click();
  await expect(button(page, 'Booking Period: 90')).toBeVisible();
  await saveSettings();
  await sees(page, 'Settings saved successfully!');
  expect(lastBody(backend, 'saveNewPersonalInteractionSettings')).toEqual({
    bookingPeriod: { period_type: 'days', value: '90' },
    noticePeriod: { period_type: 'hours', value: '3' },
    timezone: 'Asia/Calcutta',
    unavailablePeriod: [],
  });

  await button(page, 'Timezone: Kolkata, India').click();
  await dialogOf(page).getByPlaceholder('Search').fill('new y');
  await radio(page, 'New York').click();
  await pick(page, 'Notice Period unit', 'Minutes');
  const addDate = page.getByLabel('Add unavailable dates');
  await addDate.fill('2130-01-05');
  await addDate.blur();
  await addDate.fill('2130-01-05');
  await sees(page, '05 Jan 2130 is already added to unavailable dates.');
  await saveSettings();
  await sees(page, 'Settings saved successfully!');
  expect(lastBody(backend, 'saveNewPersonalInteractionSettings').timezone).toBe('America/New_York');
  await page.getByRole('tab', { name: 'Schedule' }).click();
  await expect(page.getByText('The hours are in the time zone of New York.')).toBeInViewport();

  await button(page, 'Back').click();
  backend.next('getScheduleAndSettings', refusal('Not now'));
  await open(page, ROUTE);
  await sees(page, 'Not now');
  await expect(settings).toBeHidden();
  await button(page, 'Try again').click();
  await settings.click();
  for (const name of ['Timezone: New York', 'Notice Period: 5', 'Remove 05 Jan 2130']) {
    await expect(button(page, name)).toBeVisible();
  }
});

test('hours saved for a service drop no other changes', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AddNewServicePersonalInteraction', { id: '1v1-review' });
  const changeHours = () => button(page, '+ Create New Schedule').click();
  const isOffered = (day: string) => page.getByRole('checkbox', { name: day });
  const asks = () => expect(button(page, 'Discard')).toBeVisible();
  const saveHours = () => button(page, 'SAVE').first().click();

  await test.step('in another schedule', async () => {
    await changeHours();
    await isOffered('Sunday').click();
    await pick(page, 'Schedule', 'Weekends');
    await isOffered('Monday').click();
    const respond = backend.hold('editNewPersonalInteractionService');
    await saveHours();
    await button(page, 'Back').last().click();
    await asks();
    await button(page, 'Cancel').click();
    respond();
    await asks();
    await button(page, 'Cancel').click();
    await pick(page, 'Schedule', 'Around market hours');
    await expect(isOffered('Sunday')).toBeChecked();
    await saveHours();
    await expect(button(page, 'Schedule: Around market hours')).toBeVisible();
    await expect.poll(async () => (await namesOf(page)).at(-1)).toBe('AddNewServicePersonalInteraction');
  });

  await test.step('in the booking settings', async () => {
    await changeHours();
    await page.getByRole('tab', { name: 'Settings' }).click();
    await pick(page, 'Notice Period', '7');
    await page.getByRole('tab', { name: 'Schedule' }).click();
    await pick(page, 'Schedule', 'Weekends');
    await isOffered('Tuesday').click();
    await saveHours();
    await asks();
    await button(page, 'Cancel').click();
    await page.getByRole('tab', { name: 'Settings' }).click();
    await button(page, 'SAVE').last().click();
    await sees(page, 'Settings saved successfully!');
    await button(page, 'Back').last().click();
    // Saved hours are chosen, however the member returns.
    await expect(button(page, 'Schedule: Weekends')).toBeVisible();
  });
});
