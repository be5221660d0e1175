import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormScroll } from '@/components/forms/FormScroll';
import { firstBlank, firstProblem } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { PictureField } from '@/components/pictures/PictureField';
import { usePictureUpload } from '@/components/pictures/usePictureUpload';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { WaysOut } from '@/features/home/WaysOut';
import { target } from '@/navigation/rootNavigation';
import { storeProfileNames } from '@/state/auth/memberNames';
import { session } from '@/state/auth/session';

async function saveDetails(details: { f_n: string; l_n: string; p_pic: string | null }) {
  const startSession = session.get();
  const { data } = await communityApi.addUserDetails(details).catch((reason?: { data?: { message?: string } }) => {
    // This endpoint explains a failure in `data.message`, not `message`.
    throw reason?.data?.message || reason;
  });
  if (session.get() !== startSession) return;
  await storeProfileNames({ first_name: details.f_n, last_name: details.l_n, ...data?.profile_obj });
}

/** Onboarding form for a new member's name and picture. */
export default function AddUserDetails() {
  const form = useForm({
    subject: 'Profile',
    id: 'only',
    isFleeting: true,
    load: () => ({ f_n: '', l_n: '', p_pic: null as string | null }),
    check: (details) =>
      firstProblem<typeof details>(
        [firstBlank(details, 'f_n'), 'Please set first name'],
        [firstBlank(details, 'l_n'), 'Please set last name'],
      ),
    send: saveDetails,
    done: () => ({ ifLeft: 'Your profile is set up', next: target('Home') }),
  });
  const { upload, isUploading } = usePictureUpload({
    cut: 'round',
    failure: 'Unable to upload image. Please try again later',
  });
  const isBusy = isUploading || form.isBusy;
  return (
    <View style={styles.fill}>
      <ScreenHeader
        hideBack
        title="Set up your profile"
        showCheckButton={!isBusy}
        showLoader={isBusy}
        onSubmit={form.save}
      />
      <FormScroll>
        <View style={styles.welcome}>
          <Text style={styles.greeting}>Welcome!</Text>
          <Text style={styles.hint}>Tell the others who you are. A picture is optional.</Text>
          <PictureField
            isRound
            uri={form.values.p_pic}
            isBusy={isUploading}
            onPress={() => upload((p_pic) => form.change({ p_pic }))}
          />
        </View>
        <FormField
          label="Enter First name"
          autoFocus
          autoCapitalize="words"
          autoComplete="given-name"
          {...form.bind('f_n', 'l_n')}
        />
        <FormField
          label="Enter Last name"
          autoCapitalize="words"
          autoComplete="family-name"
          returnKeyType="done"
          submitBehavior="submit"
          {...form.bind('l_n')}
          onSubmitEditing={form.save}
        />
        <WaysOut />
      </FormScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  welcome: { alignItems: 'center', gap: 4, paddingVertical: 8 },
  greeting: { ...fontStyles.CircularStdMedium, fontSize: 24, lineHeight: 32 },
  hint: { marginBottom: 16, fontSize: 14, lineHeight: 20, textAlign: 'center', color: palette.grayLight },
});
