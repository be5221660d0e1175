import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { UserSettingsResponse } from '@/api/account/settings';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { CityField } from '@/components/forms/CityField';
import { useFormState } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { PictureField } from '@/components/pictures/PictureField';
import { fresh, usePictureUpload } from '@/components/pictures/usePictureUpload';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { storeNames } from '@/state/auth/memberNames';
import { session } from '@/state/auth/session';
import { showSnackbar } from '@/state/snackbar';

import { CardSection } from './CardSection';
import { refusalOf } from './checks';
import { bodyOf, type Form, formOf, type FormTexts } from './form';
import { Gallery } from './Gallery';
import { featuredIn, questions, testimonials } from './sections';
import { SocialMedia } from './SocialMedia';
import { isTaken } from './userName';
import { UserNameField } from './UserNameField';

const next = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

export function LandingPageForm({ record }: { record: UserSettingsResponse }) {
  const [form, setForm] = useFormState(() => formOf(record));
  const [isNameLocked, setIsNameLocked] = useState(!!record.u_n);
  // The member's own user name, which must not be reported as taken.
  const [ownName, setOwnName] = useState(form.u_n);
  const [isSaved, setIsSaved] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);
  const profilePicture = usePictureUpload({ cut: 'round' });
  const otherPicture = usePictureUpload({ cut: 'square' });
  const lastName = useRef<TextInput>(null);
  const userName = useRef<TextInput>(null);
  const instagram = useRef<TextInput>(null);

  const set = (key: keyof FormTexts, text: string) => setForm((now) => ({ ...now, [key]: text }));
  const field = (key: keyof FormTexts) => ({ value: form[key], onChangeText: (text: string) => set(key, text) });
  /** Uses a functional update, because a picture upload can finish after other edits. */
  const change =
    <Key extends Exclude<keyof Form, keyof FormTexts | 'user_website'>>(key: Key) =>
    (edit: (list: Form[Key]) => Form[Key]) =>
      setForm((now) => ({ ...now, [key]: edit(now[key]) }));

  const pickWith =
    ({ upload }: typeof otherPicture) =>
    (use: (address: string) => void) =>
      upload((address) => use(fresh(address)));
  const cards = { pickPicture: pickWith(otherPicture), isBusy: profilePicture.isUploading };

  const save = async () => {
    const refusal = refusalOf(form, {
      isLocked: isNameLocked,
      isTaken: form.u_n !== ownName && (await isTaken(form.u_n)),
    });
    if (refusal) return refusal;
    const startSession = session.get();
    const saved = await asPromise(accountApi.updateUserProfileDetails, bodyOf(form));
    if (!saved) throw new Error('The reply is empty');
    if (session.get() !== startSession) return;
    const { userFn, userLn, userPic, userName: storedName } = saved;
    setOwnName(storedName || form.u_n);
    if (storedName) {
      set('u_n', storedName);
      setIsNameLocked(true);
    }
    await storeNames({ userFirstName: userFn, userLastName: userLn, userProfilePic: userPic, userName: storedName });
    setIsSaved(true);
  };

  return (
    <FormScreen
      title="Update Bio"
      onSave={() => void run(save)}
      isSaving={isSaving}
      isSaved={isSaved}
      isUploading={profilePicture.isUploading || otherPicture.isUploading}
    >
      <View style={styles.picture}>
        <Text style={textStyles.label}>Profile Pic</Text>
        <PictureField
          isRound
          uri={form.p_pic}
          isBusy={profilePicture.isUploading}
          onPress={() => pickWith(profilePicture)((address) => set('p_pic', address))}
        />
      </View>
      <UserNameField
        value={form.u_n}
        ownName={ownName}
        isLocked={isNameLocked}
        onChange={(text) => set('u_n', text)}
        innerRef={userName}
      />
      <FormField
        showsLabel
        label="First name"
        placeholder="First name"
        {...field('f_n')}
        onSubmitEditing={() => lastName.current?.focus()}
        {...next}
      />
      <FormField
        showsLabel
        label="Last name"
        placeholder="Last name"
        {...field('l_n')}
        innerRef={lastName}
        onSubmitEditing={() => userName.current?.focus()}
        {...next}
      />
      <FormField
        showsLabel
        label="Bio (Short description)"
        placeholder="Description about you or your services"
        multiline
        numberOfLines={3}
        {...field('user_description')}
      />
      <FormField showsLabel label="About me" placeholder="Few lines about yourself" multiline {...field('user_bio')} />
      <CityField
        value={form.user_location}
        onChange={(city) => set('user_location', city)}
        onSubmitEditing={() => instagram.current?.focus()}
      />
      <SocialMedia
        form={form}
        onChange={set}
        onChangeWebsites={(user_website) => setForm((now) => ({ ...now, user_website }))}
        firstField={instagram}
      />
      <CardSection section={featuredIn} list={form.user_featured_in} onChange={change('user_featured_in')} {...cards} />
      <CardSection
        section={testimonials}
        list={form.user_testimonials}
        onChange={change('user_testimonials')}
        {...cards}
      />
      <Gallery list={form.user_gallery} onChange={change('user_gallery')} pickPicture={cards.pickPicture} />
      <CardSection section={questions} list={form.user_faq} onChange={change('user_faq')} {...cards} />
      <UploadDialog visible={otherPicture.isUploading} />
      <CustomPortal
        visible={isSaved}
        hideDialog={() => setIsSaved(false)}
        mainText="Successfully updated your profile!"
        doneText="OK"
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', gap: 12 },
});
