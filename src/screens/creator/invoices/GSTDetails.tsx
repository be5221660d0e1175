import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GstInvoiceDetails } from '@/api/account/invoices';
import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { useFormState } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormLoader, FormScreen } from '@/components/forms/FormScreen';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { Image } from '@/components/pictures/Image';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { useWhenFocused } from '@/components/useWhenFocused';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { isEmail } from '@/lib/format/checks';
import { replace } from '@/navigation/rootNavigation';
import type { LocalFile } from '@/platform/types';
import { showSnackbar, showSuccess } from '@/state/snackbar';

import { pickCertificate, useCertificateUpload, useGstDetails } from './gstRequests';
import { statusOf } from './invoiceForm';
import { VerificationCard } from './VerificationCard';

const TITLE = 'Verify your GST certificate';
const PICK = 'Click to upload GST certificate image';

const Certificate = ({ uri }: { uri: string }) => (
  <View style={styles.frame}>
    <Image accessibilityLabel="Your certificate" source={{ uri }} contentFit="contain" style={styles.picture} />
  </View>
);

function CertificateForm({ details }: { details: GstInvoiceDetails }) {
  const [file, setFile] = useFormState<LocalFile | undefined>(undefined);
  const [email, setEmail] = useState(details.invoice_mailer ?? '');
  const [, runPicker] = useRequest(() => showSnackbar("The picture can't be opened."));
  const { upload, isUploading, cancel } = useCertificateUpload();
  const [isLeaving, whenFocused] = useWhenFocused();

  function check() {
    if (!file) return showSnackbar('Please upload GST certificate.');
    if (!email) return showSnackbar('Please enter your email address.');
    if (!isEmail(email)) return showSnackbar('Please enter valid email address.');
    upload((gstCertUrl) => {
      whenFocused(() => {
        replace('Invoice', { gstCertUrl, invoiceMailer: email });
        showSuccess('GST certificated uploaded successfully.');
      });
    }, file);
  }

  /** "Try again" after a failed upload would send the earlier picture and address. */
  function edit(change: () => void) {
    cancel();
    change();
  }

  return (
    <FormScreen title={TITLE} onSave={check} isUploading={isUploading || isLeaving}>
      <VerificationCard details={details} />
      {file ? (
        <View>
          <Certificate uri={file.uri} />
          <Button quiet label="REMOVE" color={palette.danger} onPress={() => edit(() => setFile(undefined))} />
        </View>
      ) : (
        <View style={styles.picker}>
          <Touchable
            label={PICK}
            onPress={() => void runPicker(async () => setFile(await pickCertificate(800)))}
            style={styles.box}
          >
            <Ionicons name="cloud-upload-outline" size={40} color={palette.hint} />
            <Text style={styles.pick}>{PICK}</Text>
          </Touchable>
          <Text style={textStyles.caption}>* Maximum allowed size is 50 MB</Text>
        </View>
      )}
      <FormField
        label="Email address"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        value={email}
        onChangeText={(text) => edit(() => setEmail(text))}
      />
      <UploadDialog visible={isUploading} onCancel={cancel} />
    </FormScreen>
  );
}

/** Uploads the GST certificate and passes it to `Invoice`, or shows its verification status. */
export default function GSTDetails() {
  const query = useGstDetails('GSTDetails');
  return (
    <FormLoader title={TITLE} query={query}>
      {(details) =>
        ['process', 'completed'].includes(statusOf(details) ?? '') ? (
          <FormScreen title={TITLE}>
            <VerificationCard details={details} />
            {details.gstcert_image_url ? <Certificate uri={details.gstcert_image_url} /> : null}
          </FormScreen>
        ) : (
          <CertificateForm details={details} />
        )
      }
    </FormLoader>
  );
}

const styles = StyleSheet.create({
  frame: { height: 250, alignItems: 'center', padding: 8, borderRadius: 12, backgroundColor: palette.itemSep },
  picture: { flex: 1, aspectRatio: 3 / 4, borderRadius: 8 },
  picker: { gap: 8 },
  box: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  pick: { ...textStyles.note, textAlign: 'center' },
});
