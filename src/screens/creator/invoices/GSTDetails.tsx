import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { GstInvoiceDetails } from '@/api/account/invoices';
import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { FormField } from '@/components/forms/FormField';
import { FormLoader, FormScreen } from '@/components/forms/FormScreen';
import { firstProblem } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { Image } from '@/components/pictures/Image';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { isEmail } from '@/lib/format/checks';
import { replace } from '@/navigation/rootNavigation';
import { fileForm } from '@/platform/fileForm';
import type { LocalFile } from '@/platform/types';
import { showSnackbar, showSuccess } from '@/state/snackbar';

import { keepCertificate, pickCertificate, UPLOAD_FAILED, uploadCertificate, useGstDetails } from './gstRequests';
import { statusOf } from './invoiceForm';
import { VerificationCard } from './VerificationCard';

const TITLE = 'Verify your GST certificate';
const PICK = 'Click to upload GST certificate image';

const Certificate = ({ uri }: { uri: string }) => (
  <View style={styles.frame}>
    <Image accessibilityLabel="Your certificate" source={{ uri }} contentFit="contain" style={styles.picture} />
  </View>
);

type Values = { file?: LocalFile; email: string };

const problemOf = ({ file, email }: Values) =>
  firstProblem<Values>(
    [!file && 'file', 'Please upload GST certificate.'],
    [!email && 'email', 'Please enter your email address.'],
    [!isEmail(email) && 'email', 'Please enter valid email address.'],
  );

function CertificateForm({ details }: { details: GstInvoiceDetails }) {
  const [, runPicker] = useRequest(() => showSnackbar("The picture can't be opened."));
  const form = useForm({
    subject: 'GST certificate',
    id: 'only',
    load: (): Values => ({ email: details.invoice_mailer ?? '' }),
    check: problemOf,
    send: ({ file }) => fileForm(file!).then(uploadCertificate),
    done(gstCertUrl, { email: invoiceMailer }) {
      keepCertificate({ gstCertUrl, invoiceMailer });
      return {
        ifLeft: 'Uploaded, but not sent for verification',
        next() {
          replace('Invoice');
          showSuccess('GST certificated uploaded successfully.');
        },
      };
    },
    otherwise: UPLOAD_FAILED,
  });
  const { change } = form;
  const { file } = form.values;

  return (
    <FormScreen title={TITLE} form={form}>
      <VerificationCard details={details} />
      {file ? (
        <View>
          <Certificate uri={file.uri} />
          <Button quiet label="REMOVE" color={palette.danger} onPress={() => change({ file: undefined })} />
        </View>
      ) : (
        <View style={styles.picker}>
          <Touchable
            label={PICK}
            onPress={() => void runPicker(async () => change({ file: await pickCertificate(800) }))}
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
        {...form.bind('email')}
      />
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
          <FormScreen title={TITLE} form={undefined}>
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
