import type { Page } from '@playwright/test';

import { button, buttonWith, dialogOf, enter, expect, members, namesOf, open, test } from '../app';
import { lastBody, save, saveAndSee } from '../helpers/forms';
import { pick, refusal, sees } from './helpers';

const FORM = 'AddNewServicePersonalInteraction';

const nameField = (page: Page) => page.getByPlaceholder('Enter name of service');

async function fillBasics(page: Page) {
  await nameField(page).fill('Quick call');
  await page.getByPlaceholder('Enter description of service').fill('One topic');
  await page.getByPlaceholder('Enter price in rupees').fill('99.50');
}

async function writeQuestion(page: Page, opener: string, text: string) {
  await button(page, opener).click();
  await page.getByPlaceholder('Enter question').fill(text);
  await save(page);
}

test('a phone call is created and shows on the landing', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AddNewPersonalInteraction');
  await button(page, 'Phone call').click();
  await saveAndSee(page, 'Please enter the Name of Service');
  await fillBasics(page);
  await page.getByPlaceholder('Enter number').fill('098765 43210');
  await page.getByPlaceholder('Enter your secondary email address').fill('a@b.in');
  await pick(page, 'Slot duration', '30 minutes');
  await writeQuestion(page, 'Add new question', 'First');
  await writeQuestion(page, 'Add new question', 'Second');
  await button(page, 'Remove question 1').click();
  await writeQuestion(page, '1. Second', 'Which topic?');
  await expect(button(page, '1. Which topic?')).toBeVisible();

  backend.next('saveNewService', refusal('Not now'));
  await saveAndSee(page, 'Not now');
  await save(page);
  await expect(button(page, 'Quick call, ₹99')).toBeVisible();
  expect(lastBody(backend, 'saveNewService')).toEqual({
    type: 'audio_call',
    contactDetails: { phone: { number: '9876543210', countryCode: '+91' }, email: 'a@b.in' },
    data: {
      name: 'Quick call',
      description: 'One topic',
      duration: 30,
      price: 99,
      scheduleId: 's1',
      questions: ['Which topic?'],
      responseTime: '1',
    },
  });
  expect(backend.callsOf('personalInteractionLandingData')).toHaveLength(2);

  await test.step('a late response closes no other screen', async () => {
    await button(page, 'Video call').click();
    await fillBasics(page);
    await nameField(page).fill('Late call');
    const respond = backend.hold('saveNewService');
    await save(page);
    await button(page, 'Back').click();
    await button(page, 'Leave').click();
    await button(page, 'View all services').click();
    await expect(buttonWith(page, 'Quick call, ₹99, Active')).toBeVisible();
    respond();
    await expect(buttonWith(page, 'Late call, ₹99, Active')).toBeVisible();
    expect((await namesOf(page)).at(-1)).toBe('ViewAllServices');
  });
});

test('an edit keeps what was not touched, also when requests fail', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'SingleDetailedService', { id: '1v1-retire' });
  await sees(page, 'Weekends');
  backend.next('getSingleService', refusal('No service'));
  backend.next('getAllSchedule', refusal('No schedules'));
  await button(page, 'Edit service').click();
  await sees(page, 'No service');
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Try again').click();
  await sees(page, 'No schedules');
  await nameField(page).fill('Retire early');
  await saveAndSee(page, 'Service updated successfully!');
  const edit = lastBody(backend, 'editNewService');
  expect(edit).toMatchObject({
    serviceId: '1v1-retire',
    data: { name: 'Retire early', scheduleId: 's2', price: 3500 },
  });
  expect(edit.contactDetails).toEqual({ email: 'ishaan@example.com' });

  const price = page.getByPlaceholder('Enter price in rupees');
  await price.fill('1250.75');
  await saveAndSee(page, 'Service updated successfully!');
  await expect(price).toHaveValue('1250');

  await test.step('a schedule saved from the form is chosen there, and the typed name stays', async () => {
    await nameField(page).fill('Retire at 40');
    await button(page, '+ Create New Schedule').click();
    await button(page, 'New Schedule').click();
    await page.getByPlaceholder('Schedule Name').fill('Evenings');
    await button(dialogOf(page), 'SAVE').click();
    await page.getByRole('checkbox', { name: 'Tuesday' }).click();
    await button(page, 'SAVE').click();
    await expect.poll(async () => (await namesOf(page)).at(-1)).toBe(FORM);
    await expect(button(page, 'Schedule: Evenings')).toBeVisible();
    await expect(nameField(page)).toHaveValue('Retire at 40');
    await saveAndSee(page, 'Service updated successfully!');
    await button(page, 'Back').click();
    await sees(page, 'Retire at 40');
    await sees(page, 'Evenings');
  });

  await open(page, FORM, { id: '1v1-tax' });
  await button(page, 'Country code: +91').click();
  await button(page, 'United States +1').click();
  await save(page);
  await expect
    .poll(() => lastBody(backend, 'editNewService').contactDetails)
    .toMatchObject({ phone: { countryCode: '+1' } });
  await button(page, 'Back').click();

  await open(page, FORM, { id: '1v1-ask' });
  await nameField(page).fill('Ask me');
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  await save(page);
  await expect
    .poll(() => lastBody(backend, 'editNewService').data)
    .toMatchObject({ name: 'Ask me', responseTime: '3', duration: null });
});

test('a half-written question comes back for its own service alone', async ({ page }) => {
  await enter(page, members.creator);
  const question = page.getByPlaceholder('Enter question');
  const ask = (service: string) => open(page, 'AddNewServiceAskQuestionPersonalInteraction', { service });
  await ask('1v1-tax');
  await question.fill('Which year?');
  await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain('Which year?');
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  await ask('1v1-retire');
  await expect(question).toHaveValue('');
  await button(page, 'Back').click();
  await ask('1v1-tax');
  await expect(question).toHaveValue('Which year?');
});
