import { type RouteProp, useRoute } from '@react-navigation/native';
import { getLocales } from 'expo-localization';
import { StyleSheet, Text, View } from 'react-native';

import { CountryPicker } from '@/components/forms/CountryPicker';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { PickerField } from '@/components/forms/PickerField';
import { StepPage } from '@/components/forms/StepPage';
import { useForm } from '@/components/forms/useForm';
import { useSheet } from '@/components/overlays/useSheet';
import { textStyles } from '@/config/textStyles';
import { INDIA, readNumber, sendsByItself } from '@/lib/format/phoneNumber';
import type { CreatorRoutes } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';

import { detailsProblem, sendCode } from './collaborators';

export default function AddCollabNumberScreen() {
  const { params } = useRoute<RouteProp<CreatorRoutes, 'AddCollabNumberScreen'>>();
  const picker = useSheet();
  const form = useForm({
    subject: 'Collaborator',
    id: undefined,
    about: params?.number ?? undefined,
    load: () => ({
      name: params?.name ?? '',
      phone: readNumber(params?.number ?? '', getLocales()[0]?.regionCode ? INDIA : undefined),
    }),
    check: detailsProblem,
    send: ({ phone: { callingCode: cc = null, number } }) => sendCode(`+${cc}${number}`, cc),
    done: (pn, { name: nm, phone }) => ({
      ifLeft: 'The code was sent, but the number is not verified',
      next: () => navigate('VerifyCollabNumberScreen', { pn, cc: phone.callingCode ?? null, nm }),
    }),
  });
  const { name, phone } = form.values;

  function changeNumber(typed: string, callingCode = phone.callingCode) {
    const next = readNumber(typed, callingCode);
    form.change({ phone: next });
    return next;
  }

  return (
    <StepPage title="Add Collaborator" isLoading={form.isBusy} onNext={form.save}>
      <Text style={textStyles.body}>
        Please enter details of collaborator below. An OTP will be sent to the provided contact detail for verification.
      </Text>
      <View>
        <FieldLabel text="Name" />
        <FormField
          label="Name"
          placeholder="Enter name"
          autoCapitalize="words"
          {...form.bind('name')}
          onSubmitEditing={form.save}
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
            innerRef={form.at('phone')}
            value={phone.number}
            onChangeText={(typed) => {
              if (sendsByItself(changeNumber(typed)) && name) form.save();
            }}
            onSubmitEditing={form.save}
            style={styles.number}
          />
        </View>
      </View>
      <CountryPicker
        visible={picker.visible}
        onClose={picker.close}
        onPick={({ callingCode }) => changeNumber(phone.number, callingCode)}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  code: { width: 108 },
  number: { flex: 1, minWidth: 0 },
});
