import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import type { MemberProfile } from '@/api/community/profile';
import { SavedDialog } from '@/components/dialogs/SavedDialog';
import { CityField } from '@/components/forms/CityField';
import { useEdit } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormScreen } from '@/components/forms/FormScreen';
import { PictureField } from '@/components/pictures/PictureField';
import { fresh, usePictureUpload } from '@/components/pictures/usePictureUpload';
import { useRequest } from '@/components/query/useRequest';
import { currentRoute } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { LinkFields } from '../links/LinkFields';
import { CvField } from './CvField';
import { EmailField } from './EmailField';
import { InterestsField } from './InterestsField';
import { editOf, formOf, isEdited, problemOf, type ProfileForm } from './profileForm';
import { saveProfile } from './profileRecord';
import { useCvUpload } from './useCvUpload';

const linkFields = [
  { key: 'instagram', network: 'instagram', label: 'Instagram url' },
  { key: 'twitter', network: 'twitter', label: 'Twitter url' },
  { key: 'facebook', network: 'facebook', label: 'Facebook Link' },
  { key: 'linkedIn', network: 'linkedIn', label: 'LinkedIn Link' },
  { key: 'youtube', network: 'youtube', label: 'Youtube Link' },
] as const;

export function ProfileEditor({ profile }: { profile: MemberProfile }) {
  const { show_user_cv: showsCv = true, show_user_social_link: showsLinks = true } = profile;
  const needsCompany = useAppSelector(({ community }) => !!community.meta_data?.is_company_needed);
  const [loaded, setLoaded] = useState(() => formOf(profile));
  const [form, setForm] = useState(loaded);
  const [isSaved, setIsSaved] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);
  const picture = usePictureUpload({ cut: 'round' });
  const cv = useCvUpload();
  const lastName = useRef<TextInput>(null);
  const address = useRef<TextInput>(null);

  useEdit(isEdited(form, loaded), false);

  const put = (changes: Partial<ProfileForm>) => setForm((current) => ({ ...current, ...changes }));
  // Ignore edits while saving: they wouldn't be in the request.
  const change = (changes: Partial<ProfileForm>) => {
    if (!isSaving) put(changes);
  };

  const changePicture = () => picture.upload((url) => put({ picture: fresh(url) }));
  const changeCv = () =>
    cv.upload((url) => {
      put({ cv: url });
      if (currentRoute() === 'UserProfileSettings') showSnackbar('CV Uploaded successfully!.');
    });

  function save() {
    const problem = problemOf(form, showsLinks);
    if (problem) return showSnackbar(problem);
    void run(async () => {
      await saveProfile(editOf(form, profile, needsCompany));
      setIsSaved(true);
    });
  }

  return (
    <FormScreen
      title="Update Profile"
      onSave={save}
      isSaving={isSaving}
      isUploading={picture.isUploading || cv.isUploading}
      isSaved={isSaved}
    >
      <View style={styles.person}>
        <View style={styles.picture}>
          <PictureField isRound uri={form.picture} isBusy={picture.isUploading} onPress={changePicture} />
        </View>
        <FormField
          label="First name"
          icon="person-outline"
          autoComplete="given-name"
          value={form.firstName}
          onChangeText={(firstName) => change({ firstName })}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => lastName.current?.focus()}
        />
        <FormField
          innerRef={lastName}
          label="Last name"
          icon="person-outline"
          autoComplete="family-name"
          value={form.lastName}
          onChangeText={(lastName) => change({ lastName })}
        />
        <EmailField
          email={form.email}
          isConfirmed={!!loaded.email}
          onChange={(email) => change({ email })}
          onConfirmed={(email) => {
            put({ email });
            setLoaded((current) => ({ ...current, email }));
          }}
        />
      </View>
      <FormGroup>
        <FormField
          label="About me"
          placeholder="Add a few lines about you which will come up on your profile page"
          multiline
          value={form.about}
          onChangeText={(about) => change({ about })}
        />
        {needsCompany && (
          <>
            <FormField
              label="Enter Company"
              icon="briefcase-outline"
              value={form.company ?? ''}
              onChangeText={(company) => change({ company })}
            />
            <FormField
              label="Enter Designation"
              icon="briefcase-outline"
              value={form.designation ?? ''}
              onChangeText={(designation) => change({ designation })}
            />
          </>
        )}
        <CityField
          value={form.city}
          onChange={(city) => change({ city })}
          onSubmitEditing={() => address.current?.focus()}
        />
        <FormField
          innerRef={address}
          label="Address"
          multiline
          value={form.address}
          onChangeText={(text) => change({ address: text })}
        />
      </FormGroup>
      {showsLinks && <InterestsField interests={form.interests} onChange={(interests) => change({ interests })} />}
      {showsCv && (
        <CvField
          hasCv={!!form.cv}
          isUploading={cv.isUploading}
          onUpload={changeCv}
          onRemove={() => change({ cv: '' })}
        />
      )}
      {showsLinks && (
        <FormGroup title="Links">
          <LinkFields
            fields={linkFields}
            values={form.networks}
            onChange={(key, link) => change({ networks: { ...form.networks, [key]: link } })}
            websites={form.websites}
            onChangeWebsites={(websites) => change({ websites })}
          />
        </FormGroup>
      )}
      <SavedDialog visible={isSaved} text="Successfully updated your profile!" />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  person: { gap: 12 },
  picture: { alignItems: 'center', marginBottom: 4 },
});
