import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';

import { communityApi } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormScroll } from '@/components/forms/FormScroll';
import { Unguarded } from '@/components/forms/LeaveGuard';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { PictureField } from '@/components/pictures/PictureField';
import { usePictureUpload } from '@/components/pictures/usePictureUpload';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { currentRoute, replace } from '@/navigation/rootNavigation';
import { storeProfileNames } from '@/state/auth/memberNames';
import { session } from '@/state/auth/session';
import { showSnackbar } from '@/state/snackbar';

type Details = Parameters<typeof communityApi.addUserDetails>[0];

/** Saves the details, then navigates to the home. */
async function saveDetails(details: Details) {
  const startSession = session.get();
  const { data } = await communityApi.addUserDetails(details).catch((reason?: { data?: { message?: string } }) => {
    // This endpoint explains a failure in `data.message`, not `message`.
    throw reason?.data?.message || reason;
  });
  if (session.get() !== startSession) return;
  await storeProfileNames({ first_name: details.f_n, last_name: details.l_n, ...data?.profile_obj });
  if (currentRoute() === 'AddUserDetails') replace('Home');
}

/** Onboarding form for a new member's name and picture. */
export default function AddUserDetails() {
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');
  const [picture, setPicture] = useState<string>();
  const lastNameField = useRef<TextInput>(null);
  const { upload, isUploading } = usePictureUpload({
    cut: 'round',
    failure: 'Unable to upload image. Please try again later',
  });
  const [isSaving, run] = useRequest(showSnackbar);

  const save = () => {
    Keyboard.dismiss();
    if (isUploading) return;
    if (!firstName.trim()) return showSnackbar('Please set first name');
    if (!lastName.trim()) return showSnackbar('Please set last name');
    void run(() => saveDetails({ f_n: firstName, l_n: lastName, p_pic: picture ?? null }));
  };

  const isBusy = isUploading || isSaving;
  return (
    <View style={styles.fill}>
      <ScreenHeader
        hideBack
        title="Set up your profile"
        showCheckButton={!isBusy}
        showLoader={isBusy}
        onSubmit={save}
      />
      <Unguarded>
        <FormScroll>
          <View style={styles.welcome}>
            <Text style={styles.greeting}>Welcome!</Text>
            <Text style={styles.hint}>Tell the others who you are. A picture is optional.</Text>
            <PictureField isRound uri={picture} isBusy={isUploading} onPress={() => upload(setPicture)} />
          </View>
          <FormField
            label="Enter First name"
            autoFocus
            autoCapitalize="words"
            autoComplete="given-name"
            returnKeyType="next"
            submitBehavior="submit"
            value={firstName}
            onChangeText={setFirstName}
            onSubmitEditing={() => lastNameField.current?.focus()}
          />
          <FormField
            innerRef={lastNameField}
            label="Enter Last name"
            autoCapitalize="words"
            autoComplete="family-name"
            returnKeyType="done"
            submitBehavior="submit"
            value={lastName}
            onChangeText={setLastName}
            onSubmitEditing={save}
          />
        </FormScroll>
      </Unguarded>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  welcome: { alignItems: 'center', gap: 4, paddingVertical: 8 },
  greeting: { ...fontStyles.CircularStdMedium, fontSize: 24, lineHeight: 32 },
  hint: { marginBottom: 16, fontSize: 14, lineHeight: 20, textAlign: 'center', color: palette.grayLight },
});
