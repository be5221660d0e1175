import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import type { UserSettingsResponse } from '@/api/account/settings';
import { CityField } from '@/components/forms/CityField';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { problemAt } from '@/components/forms/problems';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { useForm } from '@/components/forms/useForm';
import { PictureField } from '@/components/pictures/PictureField';
import { fresh, usePictureUpload } from '@/components/pictures/usePictureUpload';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { storeNames } from '@/state/auth/memberNames';
import { session } from '@/state/auth/session';

import { CardSection } from './CardSection';
import { problemOf } from './checks';
import { bodyOf, type Form, formOf, type ListName } from './form';
import { Gallery } from './Gallery';
import { featuredIn, questions, testimonials } from './sections';
import { SocialMedia } from './SocialMedia';
import { isTaken } from './userName';
import { UserNameField } from './UserNameField';

export async function readPage() {
  const record = await asPromise(accountApi.fetchUserSettings, { type: 'profilesettings' });
  return requireRecord(record, 'bio_obj', 'f_n', 'u_n');
}

/** Returns what is stored. */
async function save(_values: Form, editsOver: (now: Form) => Form): Promise<Form> {
  const form = editsOver(formOf(await readPage()));
  if (!form.storedName && (await isTaken(form.u_n))) {
    throw problemAt('u_n', 'Username not available. Please select a different username!');
  }
  const startSession = session.get();
  const saved = await asPromise(accountApi.updateUserProfileDetails, bodyOf(form));
  if (!saved) throw new Error('The reply is empty');
  const { userFn, userLn, userPic, userName } = saved;
  if (session.get() === startSession) {
    await storeNames({ userFirstName: userFn, userLastName: userLn, userProfilePic: userPic, userName });
  }
  const storedName = userName || form.u_n;
  return { ...form, u_n: storedName, storedName };
}

export function LandingPageForm({ record }: { record: UserSettingsResponse }) {
  const form = useForm({
    subject: 'Profile',
    id: 'only',
    load: () => formOf(record),
    check: problemOf,
    send: save,
    done: (stored) => ({
      dialog: 'Successfully updated your profile!',
      button: 'OK',
      stored,
      next: 'stay',
    }),
  });
  const { values, bind, pick, at } = form;
  const profilePicture = usePictureUpload({ cut: 'round' });
  const otherPicture = usePictureUpload({ cut: 'square' });

  const pickWith =
    ({ upload }: typeof otherPicture) =>
    (use: (address: string) => void) =>
      upload((address) => use(fresh(address)));
  const pickPicture = pickWith(otherPicture);
  /** A picture's upload can finish after other edits, so a list takes a function of its latest entries. */
  const list = <Name extends Exclude<ListName, 'user_website'>>(name: Name) => ({
    list: values[name],
    onChange: (edit: (list: Form[Name]) => Form[Name]) => form.change((now) => ({ ...now, [name]: edit(now[name]) })),
    at: (place: string) => at(`${name}.${place}`),
    pickPicture,
    isBusy: profilePicture.isUploading,
  });

  return (
    <FormScreen title="Update Bio" form={form} isUploading={profilePicture.isUploading || otherPicture.isUploading}>
      <View style={styles.picture}>
        <Text style={textStyles.label}>Profile Pic</Text>
        <PictureField
          isRound
          uri={values.p_pic}
          isBusy={profilePicture.isUploading}
          onPress={() => pickWith(profilePicture)((p_pic) => form.change({ p_pic }))}
        />
      </View>
      <UserNameField field={bind('u_n')} isLocked={!!values.storedName} />
      <FormField showsLabel label="First name" placeholder="First name" {...bind('f_n', 'l_n')} />
      <FormField showsLabel label="Last name" placeholder="Last name" {...bind('l_n', 'u_n')} />
      <FormField
        showsLabel
        label="Bio (Short description)"
        placeholder="Description about you or your services"
        multiline
        numberOfLines={3}
        {...bind('user_description')}
      />
      <FormField showsLabel label="About me" placeholder="Few lines about yourself" multiline {...bind('user_bio')} />
      <CityField {...pick('user_location')} onSubmitEditing={() => form.focus('user_instagram')} />
      <SocialMedia form={form} />
      <CardSection section={featuredIn} {...list('user_featured_in')} />
      <CardSection section={testimonials} {...list('user_testimonials')} />
      <Gallery {...list('user_gallery')} />
      <CardSection section={questions} {...list('user_faq')} />
      <UploadDialog visible={otherPicture.isUploading} onCancel={otherPicture.cancel} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', gap: 12 },
});
