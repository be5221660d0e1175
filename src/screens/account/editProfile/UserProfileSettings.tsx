import { useQuery } from '@tanstack/react-query';

import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';

import { ProfileEditor } from './ProfileEditor';
import { readProfile } from './profileRecord';

/** The screen for editing the member's own profile. */
export default function UserProfileSettings() {
  const query = useQuery({ queryKey: ['profileEditor'], queryFn: readProfile, ...oncePerVisit });
  return (
    <FormLoader title="Update Profile" query={query}>
      {(profile) => <ProfileEditor profile={profile} />}
    </FormLoader>
  );
}
