import { type Empty, post, read, upload } from '../row';

export type GstInvoiceDetails = {
  gstcert_image_url?: string;
  signature_image_url?: string;
  hsncode?: string;
  tnc_points?: string[];
  invoice_mailer?: string;
  vendor_gst_status?: 'process' | 'failed' | 'completed';
  /** Fallback for a missing `vendor_gst_status`. */
  status?: string;
  error_message?: string;
};

/** The signature is newly drawn (a PNG in Base64, without prefix) or the stored picture. */
export type GstSubmission = { gstCertUrl: string; hsncode: string; tncItems: string[]; invoiceMailer: string } & (
  { sigbase64: string } | { sigUrl: string }
);

export const invoiceRows = {
  getGSTDetails: read<Empty, GstInvoiceDetails>('/api/gst/details/'),
  uploadGSTCertificate: upload<{ gstCertUrl: string }>('/api/gst/upload/gstcert/'),
  /** Returns the status "failed" when verification fails. */
  uploadGSTDetails: post<GstSubmission, { status?: string }>('/api/gst/verify/gstcert/', { changes: [] }),
};
