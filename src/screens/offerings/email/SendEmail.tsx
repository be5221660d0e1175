import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { DeadEnd } from '@/components/DeadEnd';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useSending } from '@/components/forms/useSending';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import type { ScreenProps } from '@/navigation/params';
import { showSnackbar } from '@/state/snackbar';

import { refusalText } from '../refusalText';

const TITLE = 'Send Email';
const FAILED = 'Unable to send email. Please try again later';

export default function SendEmail({ route: { params } }: ScreenProps<'SendEmail'>) {
  const [subjectText, setSubjectText] = useState<string | null>(null);
  const [emailText, setEmailText] = useState('');
  const { isBusy, send } = useSending();
  if (!params?.channelID) return <DeadEnd title={TITLE} text="No group was chosen." />;

  const save = () => {
    if (!emailText.trim()) return showSnackbar('Please add text to be sent in email');
    const body = { emailText, subjectText, channelID: params.channelID, type: params.type };
    send(
      () =>
        asPromise(accountApi.sendEmailToChannel, body).catch((reason) => Promise.reject(refusalText(reason, FAILED))),
      () => 'Email sent successfully',
    );
  };

  return (
    <FormScreen title={TITLE} onSave={save} isSaving={isBusy}>
      <FormField
        label="Subject"
        placeholder="Enter email subject"
        value={subjectText ?? ''}
        onChangeText={setSubjectText}
      />
      <View>
        <FormField
          label="Email text"
          placeholder="Enter email text"
          multiline
          contentStyle={styles.tenLines}
          value={emailText}
          onChangeText={setEmailText}
        />
        <Text style={styles.hint}>Enter email text to be sent to current active subscribers</Text>
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  tenLines: { height: 240 },
  hint: { ...textStyles.caption, marginTop: 8, marginHorizontal: 4 },
});
