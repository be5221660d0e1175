import type { AccountAnswers } from '../answer';
import { keep } from '../uploads';

const REFUSED_CODE = '0000';

export const invoiceAnswers: AccountAnswers = {
  getGSTDetails: (_body, { state }) => state.invoicing,

  uploadGSTCertificate: (form, call) => ({ gstCertUrl: keep(form, call) }),

  uploadGSTDetails(body, { state }) {
    if (body.hsncode === REFUSED_CODE) {
      state.invoicing.vendor_gst_status = 'failed';
      state.invoicing.error_message = `The HSN code ${REFUSED_CODE} doesn't exist.`;
      return { status: 'failed' };
    }
    state.invoicing = {
      gstcert_image_url: body.gstCertUrl,
      signature_image_url: 'sigUrl' in body ? body.sigUrl : `data:image/png;base64,${body.sigbase64}`,
      hsncode: body.hsncode,
      tnc_points: body.tncItems,
      invoice_mailer: body.invoiceMailer,
      vendor_gst_status: 'process',
    };
    return { status: 'process' };
  },
};

export const verifiedInvoicing = () => ({
  gstcert_image_url: '/media/gst-certificate.webp',
  signature_image_url: '/media/signature.webp',
  hsncode: '999293',
  tnc_points: ['Fees are refunded within seven days of a purchase.', '', 'Nothing we teach is investment advice.'],
  invoice_mailer: 'accounts@example.com',
  vendor_gst_status: 'completed' as const,
});
