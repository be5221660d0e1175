import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { getLocales } from 'expo-localization';
import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';

import { CountryPicker } from '@/components/forms/CountryPicker';
import { useMarkSaved } from '@/components/forms/edits';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { PickerField } from '@/components/forms/PickerField';
import { StepPage } from '@/components/forms/StepPage';
import { useSheet } from '@/components/overlays/useSheet';
import { useRequest } from '@/components/query/useRequest';
import { textStyles } from '@/config/textStyles';
import { INDIA, type PhoneNumber, readNumber, sendsByItself } from '@/lib/format/phoneNumber';
import type { CreatorRoutes } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import { detailsProblem, sendCode } from './collaborators';

export default function AddCollabNumberScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<CreatorRoutes, 'AddCollabNumberScreen'>>();
  const [name, setName] = useState(params?.name ?? '');
  const [phone, setPhone] = useState(() =>
    readNumber(params?.number ?? '', getLocales()[0]?.regionCode ? INDIA : undefined),
  );
  const picker = useSheet();
  const [isSending, run] = useRequest(showSnackbar);
  const markSaved = useMarkSaved();

  function sendOTP({ callingCode, number }: PhoneNumber = phone) {
    Keyboard.dismiss();
    const problem = detailsProblem(name, callingCode, number);
    if (problem) return showSnackbar(problem);
    const cc = callingCode ?? null;
    void run(async () => {
      const pn = await sendCode(`+${cc}${number}`, cc);
      // Verifying the number closes this screen too.
      markSaved();
      if (navigation.isFocused()) navigate('VerifyCollabNumberScreen', { pn, cc, nm: name });
    });
  }

  function changeNumber(typed: string) {
    const next = readNumber(typed, phone.callingCode);
    setPhone(next);
    if (name && sendsByItself(next)) sendOTP(next);
  }

  return (
    <StepPage title="Add Collaborator" isLoading={isSending} onNext={() => sendOTP()}>
      <Text style={textStyles.body}>
        Please enter details of collaborator below. An OTP will be sent to the provided contact detail for verification.
      </Text>
      <View>
        <FieldLabel text="Name" />
        <FormField
          label="Name"
          placeholder="Enter name"
          autoCapitalize="words"
          value={name}
          onChangeText={setName}
          onSubmitEditing={() => sendOTP()}
        />
      </View>
      <View>
        <FieldLabel text="Phone Number" />
        <View style={styles.row}>
          <PickerField
            label="Country code"
            placeholder="Code"
            text={phone.callingCode && `+${phone.callingCode}`}
            isActive={picker.visible}
            onPress={picker.open}
            style={styles.code}
          />
          <FormField
            label="Phone Number"
            placeholder="Enter number"
            inputMode="numeric"
            value={phone.number}
            onChangeText={changeNumber}
            onSubmitEditing={() => sendOTP()}
            style={styles.number}
          />
        </View>
      </View>
      <CountryPicker
        visible={picker.visible}
        onClose={picker.close}
        onPick={({ callingCode }) => setPhone(readNumber(phone.number, callingCode))}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  code: { width: 108 },
  number: { flex: 1, minWidth: 0 },
});
