import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise, failWith } from '@/api';
import { DeadEnd } from '@/components/DeadEnd';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { firstProblem } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import type { ScreenProps } from '@/navigation/params';

import { refusalText } from '../refusalText';

const TITLE = 'Send Email';
const FAILED = 'Unable to send email. Please try again later';

type Recipients = NonNullable<ScreenProps<'SendEmail'>['route']['params']> & { channelID: string };

function EmailForm({ channelID, type }: Recipients) {
  const form = useForm({
    subject: 'Email',
    id: undefined,
    about: channelID,
    load: () => ({ subjectText: null as string | null, emailText: '' }),
    check: ({ emailText }) => firstProblem([!emailText.trim() && 'emailText', 'Please add text to be sent in email']),
    send: (values) =>
      asPromise(accountApi.sendEmailToChannel, { ...values, channelID, type }).catch((reason) =>
        failWith(reason, refusalText(reason, FAILED)),
      ),
    done: () => 'Email sent successfully',
  });

  return (
    <FormScreen title={TITLE} form={form}>
      <FormField label="Subject" placeholder="Enter email subject" {...form.bind('subjectText', 'emailText')} />
      <View>
        <FormField
          label="Email text"
          placeholder="Enter email text"
          multiline
          contentStyle={styles.tenLines}
          {...form.bind('emailText')}
        />
        <Text style={styles.hint}>Enter email text to be sent to current active subscribers</Text>
      </View>
    </FormScreen>
  );
}

export default function SendEmail({ route: { params } }: ScreenProps<'SendEmail'>) {
  if (!params?.channelID) return <DeadEnd title={TITLE} text="No group was chosen." />;
  return <EmailForm {...params} channelID={params.channelID} />;
}

const styles = StyleSheet.create({
  tenLines: { minHeight: 240, maxHeight: 240 },
  hint: { ...textStyles.caption, marginTop: 8, marginHorizontal: 4 },
});
