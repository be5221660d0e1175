import type { GstInvoiceDetails } from '@/api/account/invoices';

import { formOf, type InvoiceForm, problemOf, statusOf, submissionOf } from './invoiceForm';

test.each<[GstInvoiceDetails, string | undefined, string[]]>([
  [{}, undefined, ['']],
  [{ status: 'failed', tnc_points: [] }, 'failed', ['']],
  [{ vendor_gst_status: 'process', status: 'failed', tnc_points: ['a', ''] }, 'process', ['a', '']],
  [{ vendor_gst_status: 'completed' }, 'completed', []],
  [{ status: 'completed' }, 'completed', ['']],
])('%j has the status %s and the terms %j', (details, status, terms) => {
  expect([statusOf(details), formOf(details).tncItems]).toEqual([status, terms]);
});

const stored = formOf({ gstcert_image_url: 'cert', signature_image_url: 'sig', invoice_mailer: ' a@b.in ' });

test.each<[Partial<InvoiceForm>, string | undefined]>([
  [{}, undefined],
  [{ gstCertUrl: undefined, signature: undefined }, 'Please Upload your gst certificate'],
  [{ signature: undefined, invoiceMailer: '' }, 'Please Update your signature'],
  [{ invoiceMailer: '' }, 'Please add email.'],
  [{ invoiceMailer: 'a@b.c' }, 'Please enter valid email.'],
])('%j: %s', (change, message) => expect(problemOf({ ...stored, ...change })?.message).toBe(message));

test('sends the stored signature or the drawn one, never both', () => {
  const rest = { gstCertUrl: 'cert', hsncode: '', tncItems: [''], invoiceMailer: ' a@b.in ' };
  expect(submissionOf(stored)).toStrictEqual({ ...rest, sigUrl: 'sig' });
  expect(submissionOf({ ...stored, signature: { sigbase64: 'png' } })).toStrictEqual({ ...rest, sigbase64: 'png' });
});
