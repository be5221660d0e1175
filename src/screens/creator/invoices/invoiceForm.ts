import type { GstInvoiceDetails, GstSubmission } from '@/api/account/invoices';
import { firstProblem } from '@/components/forms/problems';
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

export const problemOf = ({ gstCertUrl, signature, invoiceMailer }: InvoiceForm) =>
  firstProblem<InvoiceForm>(
    [!gstCertUrl && 'gstCertUrl', 'Please Upload your gst certificate'],
    [!signature && 'signature', 'Please Update your signature'],
    [!invoiceMailer && 'invoiceMailer', 'Please add email.'],
    [!isEmail(invoiceMailer.trim()) && 'invoiceMailer', 'Please enter valid email.'],
  );

export const submissionOf = ({
  gstCertUrl = '',
  signature = { sigUrl: '' },
  ...texts
}: InvoiceForm): GstSubmission => ({
  gstCertUrl,
  ...signature,
  ...texts,
});
