/*
 * Sends an e-mail to a group's subscribers, first with blank text, then against two queued
 * failures and at last with success. The form stays open between attempts, so the request bodies
 * compared at the end show whether a retry sends what was typed.
 */
import { bodiesOf, buttonWith, enter, expect, field, members, namesOf, open, test } from '../app';
import { saveAndSee } from '../helpers/forms';

test('an e-mail to subscribers keeps its fields until it is sent', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AutomationGroupSingleDetailedPage', { channelID: 'group-tax-desk' });
  await buttonWith(page, /mail/i).click();
  await field(page, 'Email text').fill(' \n');
  await saveAndSee(page, 'Please add text to be sent in email');
  await field(page, 'Email text').fill(' File by Friday ');
  backend.next(
    'sendEmailToChannel',
    { status: 400, body: { message: 'Too many today' } },
    { status: 500, body: 'Bad gateway' },
  );
  await saveAndSee(page, 'Too many today');
  await field(page, 'Subject').fill('Deadline');
  await saveAndSee(page, 'Unable to send email. Please try again later');
  await saveAndSee(page, 'Email sent successfully');
  const sent = {
    emailText: ' File by Friday ',
    subjectText: 'Deadline',
    channelID: 'group-tax-desk',
    type: 'whatsapp_group',
  };
  // Blank text is refused before a request is made, so three bodies remain. The first was sent
  // before a subject was typed and carries null, not an empty string; the spaces round the text
  // survive.
  expect(bodiesOf(backend, 'sendEmailToChannel')).toEqual([{ ...sent, subjectText: null }, sent, sent]);
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'AutomationGroupSingleDetailedPage']);
});
