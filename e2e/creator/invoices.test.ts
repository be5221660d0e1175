import { button, dialogOf, enter, expect, members, namesOf, open, pickFile, test } from '../app';
import { lastBody, save, saveAndSee } from '../helpers/forms';

const CERTIFICATE = 'sample-backend/media/gst-certificate.webp';

test('a refused verification keeps the form, which can be sent again', async ({ page, backend }) => {
  await enter(page, members.creator);
  backend.next('getGSTDetails', { status: 500 });
  await open(page, 'Invoice');
  await expect(page.getByText('Unable to fetch GST Details')).toBeVisible();
  await button(page, 'Try again').click();
  await save(page);
  await expect(page.getByText('Please Upload your gst certificate', { exact: true })).toBeVisible();

  const answerLate = backend.hold('uploadGSTCertificate');
  await pickFile(page, 'Upload your GST Certificate', CERTIFICATE);
  await expect.poll(() => backend.callsOf('uploadGSTCertificate')).toHaveLength(1);
  await button(dialogOf(page), 'Cancel').click();
  answerLate();
  await pickFile(page, 'Upload your GST Certificate', CERTIFICATE);
  await expect(button(page, 'Remove certificate')).toBeVisible();

  await expect(button(page, 'APPLY')).toBeDisabled();
  const pad = page.getByRole('img', { name: 'Signature pad' });
  await pad.hover({ position: { x: 40, y: 120 } });
  await page.mouse.down();
  for (const x of [90, 140, 190, 240]) await pad.hover({ position: { x, y: 40 + (x % 100) } });
  await page.mouse.up();
  await expect(pad.locator('path')).toHaveAttribute('d', /^M.*L/);
  await button(page, 'APPLY').click();
  await expect(button(page, 'Remove signature')).toBeVisible();
  await page.getByPlaceholder('email').fill('books@example.com');
  await page.getByPlaceholder('Point 1').fill('No refunds');
  await button(page, '+ Add more').click();
  await page.getByPlaceholder('Provide your HSN code here').fill('0000');
  await saveAndSee(page, 'Your GST Verification is failed');
  await expect(page.getByText("The HSN code 0000 doesn't exist.")).toBeVisible();
  const refused = lastBody(backend, 'uploadGSTDetails');
  expect(refused).toEqual({
    gstCertUrl: expect.stringContaining('/media/uploads/'),
    sigbase64: expect.stringMatching(/^iVBOR/),
    hsncode: '0000',
    tncItems: ['No refunds', ''],
    invoiceMailer: 'books@example.com',
  });

  await page.getByPlaceholder('Provide your HSN code here').fill('9992');
  backend.next('uploadGSTDetails', { status: 500 });
  await saveAndSee(page, 'Unable to upload Invoice details.');
  await saveAndSee(page, 'Your GST certificate was uploaded successfully.');
  expect(lastBody(backend, 'uploadGSTDetails')).toEqual({ ...refused, hsncode: '9992' });
  await button(page, 'Okay').click();
  await expect(page.getByText('In Process')).toBeVisible();
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('the certificate screen hands picture and address on to the invoicing form', async ({ page, backend }) => {
  backend.state.invoicing = { status: 'failed' };
  await enter(page, members.creator);
  await open(page, 'GSTDetails');
  await expect(page.getByText('Verification failed')).toBeVisible();
  await saveAndSee(page, 'Please upload GST certificate.');
  await pickFile(page, 'Click to upload GST certificate image', CERTIFICATE);
  await expect(button(page, 'REMOVE')).toBeVisible();
  await saveAndSee(page, 'Please enter your email address.');
  await page.getByLabel('Email address').fill('books@example.com');
  backend.next('uploadGSTCertificate', { status: 500 });
  await saveAndSee(page, 'Unable to upload GST Certificate');
  await save(page);
  await expect(page.getByText('GST certificated uploaded successfully.')).toBeVisible();
  await expect(button(page, 'Remove certificate')).toBeVisible();
  await expect(page.getByPlaceholder('email', { exact: true })).toHaveValue('books@example.com');
  expect(await namesOf(page)).toEqual(['Home', 'Invoice']);
});

test('a certificate whose screen was left during the upload waits for the invoicing form', async ({
  page,
  backend,
}) => {
  backend.state.invoicing = {};
  await enter(page, members.creator);
  await open(page, 'GSTDetails');
  await pickFile(page, 'Click to upload GST certificate image', CERTIFICATE);
  await expect(button(page, 'REMOVE')).toBeVisible();
  await page.getByLabel('Email address').fill('books@example.com');
  const answerLate = backend.hold('uploadGSTCertificate');
  await save(page);
  await button(page, 'Back').click();
  await button(dialogOf(page), 'Leave').click();
  answerLate();
  await expect(page.getByText('Uploaded, but not sent for verification')).toBeVisible();
  await open(page, 'Invoice');
  await expect(button(page, 'Remove certificate')).toBeVisible();
  await expect(page.getByPlaceholder('email', { exact: true })).toHaveValue('books@example.com');
});
