import { type RouteProp, useRoute } from '@react-navigation/native';

import type { GstInvoiceDetails } from '@/api/account/invoices';
import { FormField } from '@/components/forms/FormField';
import { FormLoader, FormScreen } from '@/components/forms/FormScreen';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import type { CreatorRoutes } from '@/navigation/params/creator';

import { useCertificateUpload, useGstDetails } from './gstRequests';
import { signatureUri } from './invoiceForm';
import { Band, Block, FramedPicture, StatusCard, SubmitUI, UploadBox } from './parts';
import { PAD_HEIGHT, SignaturePad } from './SignaturePad';
import { Terms } from './Terms';
import { useInvoice } from './useInvoice';

const TITLE = 'Zove Invoicing';

function InvoiceEditor({ details }: { details: GstInvoiceDetails }) {
  const { gstCertUrl: given, invoiceMailer: givenMailer } =
    useRoute<RouteProp<CreatorRoutes, 'Invoice'>>().params ?? {};
  const invoice = useInvoice(details, given ? { gstCertUrl: given, invoiceMailer: givenMailer ?? '' } : {});
  const certificate = useCertificateUpload();
  const { form, change } = invoice;
  const { gstCertUrl, signature, invoiceMailer, tncItems, hsncode } = form;
  const isOpen = invoice.status !== 'completed';

  return (
    <FormScreen
      title={TITLE}
      onSave={isOpen ? invoice.submit : undefined}
      isUploading={invoice.isSending || certificate.isUploading}
    >
      <StatusCard status={invoice.status} error={invoice.error} />

      <Block icon="document-text-outline" title="Add GST certificate" text="Please Upload your GST certificate">
        {gstCertUrl ? (
          <FramedPicture
            name="certificate"
            uri={gstCertUrl}
            height={160}
            onRemove={isOpen ? () => change({ gstCertUrl: undefined }) : undefined}
          />
        ) : (
          isOpen && <UploadBox onPress={() => certificate.upload((url) => change({ gstCertUrl: url }))} />
        )}
      </Block>
      <Band />

      <Block
        icon="create-outline"
        title="Add your signature"
        text="We need your signature. Please sign in the below box."
      >
        {signature ? (
          <FramedPicture
            name="signature"
            uri={signatureUri(signature)}
            height={PAD_HEIGHT}
            onRemove={isOpen ? () => change({ signature: undefined }) : undefined}
          />
        ) : (
          isOpen && <SignaturePad onApply={(sigbase64) => change({ signature: { sigbase64 } })} />
        )}
      </Block>
      <Band />

      <Block
        icon="mail-outline"
        title="Add Email"
        text="Please provide email id where you want to receive the GST invoices"
      >
        {isOpen ? (
          <FormField
            label="Email"
            placeholder="email"
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            value={invoiceMailer}
            onChangeText={(text) => change({ invoiceMailer: text })}
          />
        ) : (
          <Text style={textStyles.body}>{invoiceMailer}</Text>
        )}
      </Block>
      <Band />

      {(isOpen || tncItems.length > 0 || !!hsncode) && (
        <Block icon="shield-checkmark-outline" title="Optional">
          <Terms points={tncItems} isReadOnly={!isOpen} onChange={(points) => change({ tncItems: points })} />
        </Block>
      )}
      {(isOpen || !!hsncode) && (
        <Block
          title="Provide your HSN Code"
          text="Provide your HSN code. If you don’t have an HSN code a standard HSN code will be provided by ZOVE."
        >
          {isOpen ? (
            <FormField
              label="HSN code"
              placeholder="Provide your HSN code here"
              value={hsncode}
              onChangeText={(text) => change({ hsncode: text })}
            />
          ) : (
            <Text style={textStyles.body}>{hsncode}</Text>
          )}
        </Block>
      )}

      <UploadDialog visible={certificate.isUploading} onCancel={certificate.cancel} />
      <UploadDialog
        visible={invoice.isSending}
        text="Please wait while we verify your details"
        onCancel={invoice.stopWaiting}
      />
      <SubmitUI visible={invoice.isThanking} onClose={invoice.closeThanks} />
    </FormScreen>
  );
}

/** What the platform needs to issue a creator's GST invoices. Read-only once verified. */
export default function Invoice() {
  const query = useGstDetails('Invoice');
  return (
    <FormLoader title={TITLE} query={query}>
      {(details) => <InvoiceEditor details={details} />}
    </FormLoader>
  );
}
