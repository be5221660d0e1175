import { StyleSheet, View } from 'react-native';

import type { MemberProfile } from '@/api/community/profile';
import { CityField } from '@/components/forms/CityField';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { PictureField } from '@/components/pictures/PictureField';
import { fresh, usePictureUpload } from '@/components/pictures/usePictureUpload';
import { currentRoute } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { LinkFields } from '../links/LinkFields';
import { CvField } from './CvField';
import { EmailField } from './EmailField';
import { InterestsField } from './InterestsField';
import { editOf, formOf, problemOf } from './profileForm';
import { readProfile, saveProfile } from './profileRecord';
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
  const form = useForm({
    subject: 'Profile',
    id: 'only',
    load: () => formOf(profile),
    check: (values) => problemOf(values, showsLinks),
    async send(_values, editsOver) {
      const now = await readProfile();
      return saveProfile(editOf(editsOver(formOf(now)), now, needsCompany));
    },
    done: () => ({ dialog: 'Successfully updated your profile!' }),
  });
  const { values, change, bind, pick } = form;
  const picture = usePictureUpload({ cut: 'round' });
  const cv = useCvUpload();

  const changePicture = () => picture.upload((url) => change({ picture: fresh(url) }));
  const changeCv = () =>
    cv.upload((url) => {
      change({ cv: url });
      if (currentRoute() === 'UserProfileSettings') showSnackbar('CV Uploaded successfully!.');
    });

  return (
    <FormScreen title="Update Profile" form={form} isUploading={picture.isUploading || cv.isUploading}>
      <View style={styles.person}>
        <View style={styles.picture}>
          <PictureField isRound uri={values.picture} isBusy={picture.isUploading} onPress={changePicture} />
        </View>
        <FormField
          label="First name"
          icon="person-outline"
          autoComplete="given-name"
          {...bind('firstName', 'lastName')}
        />
        <FormField label="Last name" icon="person-outline" autoComplete="family-name" {...bind('lastName')} />
        <EmailField
          field={bind('email')}
          isConfirmed={!!form.loaded.email}
          onConfirmed={(email) => form.accept({ email })}
        />
      </View>
      <FormGroup>
        <FormField
          showsLabel
          label="About me"
          placeholder="Add a few lines about you which will come up on your profile page"
          multiline
          {...bind('about')}
        />
        {needsCompany && (
          <>
            <FormField label="Enter Company" icon="briefcase-outline" {...bind('company')} />
            <FormField label="Enter Designation" icon="briefcase-outline" {...bind('designation')} />
          </>
        )}
        <CityField {...pick('city')} onSubmitEditing={() => form.focus('address')} />
        <FormField label="Address" multiline {...bind('address')} />
      </FormGroup>
      {showsLinks && <InterestsField {...pick('interests')} />}
      {showsCv && (
        <CvField
          hasCv={!!values.cv}
          isUploading={cv.isUploading}
          onUpload={changeCv}
          onRemove={() => change({ cv: '' })}
        />
      )}
      {showsLinks && (
        <FormGroup title="Links">
          <LinkFields
            fields={linkFields}
            values={values.networks}
            onChange={(key, link) => change({ networks: { ...values.networks, [key]: link } })}
            websites={values.websites}
            onChangeWebsites={(websites) => change({ websites })}
            at={(name) => form.at(typeof name === 'number' ? `websites.${name}` : `networks.${name}`)}
          />
        </FormGroup>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  person: { gap: 12 },
  picture: { alignItems: 'center', marginBottom: 4 },
});
