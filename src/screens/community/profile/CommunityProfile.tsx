import { useQuery } from '@tanstack/react-query';

import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';

import { frame, ProfileEditor, readProfile } from './ProfileEditor';

export default function CommunityProfile() {
  const query = useQuery({ queryKey: ['communityProfileForm'], queryFn: readProfile, ...oncePerVisit });
  return (
    <FormLoader {...frame} query={query}>
      {(loaded) => <ProfileEditor loaded={loaded} />}
    </FormLoader>
  );
}
