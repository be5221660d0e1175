import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { GstInvoiceDetails } from '@/api/account/invoices';
import { FormField } from '@/components/forms/FormField';
import { FormLoader, FormScreen } from '@/components/forms/FormScreen';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { useForm } from '@/components/forms/useForm';
import { useUpload } from '@/components/pictures/useUpload';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import {
  pickCertificate,
  submitDetails,
  takeCertificate,
  UPLOAD_FAILED,
  uploadCertificate,
  useGstDetails,
} from './gstRequests';
import { formOf, problemOf, signatureUri, statusOf, submissionOf } from './invoiceForm';
import { Band, Block, FramedPicture, StatusCard, SubmitUI, UploadBox } from './parts';
import { PAD_HEIGHT, SignaturePad } from './SignaturePad';
import { Terms } from './Terms';

const TITLE = 'Zove Invoicing';
const THANKS = 'Your GST certificate was uploaded successfully.';

type Props = { details: GstInvoiceDetails; reread: ReturnType<typeof useGstDetails>['refetch'] };

function InvoiceEditor({ details, reread }: Props) {
  const [isThanking, setIsThanking] = useState(false);
  const status = statusOf(details);
  const isOpen = status !== 'completed';
  const form = useForm({
    subject: 'Invoice',
    id: 'only',
    staysInMemory: true,
    load: () => formOf(details),
    check: problemOf,
    send: (values) => submitDetails(submissionOf(values), reread),
    done: (stored) => ({
      ifLeft: THANKS,
      next: () => setIsThanking(true),
      stored: stored && formOf(stored),
    }),
  });
  const { change, at } = form;
  const { gstCertUrl, signature, invoiceMailer, tncItems, hsncode } = form.values;

  const takeUploaded = useEffectEvent(() => {
    const uploaded = takeCertificate();
    if (uploaded && isOpen) change(uploaded);
  });
  // A certificate that isn't sent yet counts as an edit.
  useEffect(() => takeUploaded(), []);

  const certificate = useUpload({
    choose: async () => ({ file: await pickCertificate() }),
    send: uploadCertificate,
    failure: UPLOAD_FAILED,
  });

  return (
    <FormScreen
      title={TITLE}
      form={isOpen ? form : undefined}
      footer={
        form.isBusy && (
          <View style={styles.waiting}>
            <ActivityIndicator color={themeColors.primary_color} />
            <Announced style={textStyles.note}>Please wait while we verify your details</Announced>
          </View>
        )
      }
    >
      <StatusCard status={status} error={details.error_message} />

      <Block
        ref={at('gstCertUrl')}
        icon="document-text-outline"
        title="Add GST certificate"
        text="Please Upload your GST certificate"
      >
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
        ref={at('signature')}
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
            {...form.bind('invoiceMailer')}
          />
        ) : (
          <Text style={textStyles.body}>{invoiceMailer}</Text>
        )}
      </Block>
      <Band />

      {(isOpen || tncItems.length > 0 || !!hsncode) && (
        <Block icon="shield-checkmark-outline" title="Optional">
          <Terms isReadOnly={!isOpen} {...form.pick('tncItems')} />
        </Block>
      )}
      {(isOpen || !!hsncode) && (
        <Block
          title="Provide your HSN Code"
          text="Provide your HSN code. If you don’t have an HSN code a standard HSN code will be provided by ZOVE."
        >
          {isOpen ? (
            <FormField label="HSN code" placeholder="Provide your HSN code here" {...form.bind('hsncode')} />
          ) : (
            <Text style={textStyles.body}>{hsncode}</Text>
          )}
        </Block>
      )}

      <UploadDialog visible={certificate.isUploading} onCancel={certificate.cancel} />
      <SubmitUI visible={isThanking} text={THANKS} onClose={() => setIsThanking(false)} />
    </FormScreen>
  );
}

/** What the platform needs to issue a creator's GST invoices. Read-only once verified. */
export default function Invoice() {
  const query = useGstDetails('Invoice');
  return (
    <FormLoader title={TITLE} query={query}>
      {(details) => <InvoiceEditor details={details} reread={query.refetch} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({
  waiting: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
});
