import type { GstInvoiceDetails, GstSubmission } from '@/api/account/invoices';
import { isEmail } from '@/lib/format/checks';

/** Newly drawn (a PNG in Base64) or already stored. */
export type Signature = { sigbase64: string } | { sigUrl: string };

export type InvoiceForm = {
  gstCertUrl?: string;
  signature?: Signature;
  hsncode: string;
  tncItems: string[];
  invoiceMailer: string;
};

export const statusOf = ({ vendor_gst_status, status }: GstInvoiceDetails) => vendor_gst_status || status;

export function formOf(details: GstInvoiceDetails): InvoiceForm {
  const { tnc_points = [], signature_image_url: sigUrl } = details;
  return {
    gstCertUrl: details.gstcert_image_url || undefined,
    signature: sigUrl ? { sigUrl } : undefined,
    hsncode: details.hsncode ?? '',
    tncItems: tnc_points.length || details.vendor_gst_status === 'completed' ? tnc_points : [''],
    invoiceMailer: details.invoice_mailer ?? '',
  };
}

export const signatureUri = (signature: Signature) =>
  'sigUrl' in signature ? signature.sigUrl : `data:image/png;base64,${signature.sigbase64}`;

/** Returns the request body, or the message of the first check that fails. */
export function submissionOf({ gstCertUrl, signature, ...texts }: InvoiceForm): GstSubmission | string {
  if (!gstCertUrl) return 'Please Upload your gst certificate';
  if (!signature) return 'Please Update your signature';
  if (!texts.invoiceMailer) return 'Please add email.';
  if (!isEmail(texts.invoiceMailer.trim())) return 'Please enter valid email.';
  return { gstCertUrl, ...signature, ...texts };
}
