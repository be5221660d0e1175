import { useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';
import { requireRecord } from '@/api/replies';
import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';
import { store } from '@/state/store';

import { frame, ProfileEditor, storeProfile } from './ProfileEditor';

async function readProfile() {
  const { community_url_identifier, community_id = '' } = store.getState().community;
  // The identifier is missing until the community record has loaded.
  const body = community_url_identifier ? { community_url_identifier } : { community_id };
  const details = requireRecord((await communityApi.getCommunityDetails(body)).data, 'name');
  if (store.getState().community.community_id === community_id) storeProfile(details);
  return details;
}

export default function CommunityProfile() {
  const query = useQuery({ queryKey: ['communityProfileForm'], queryFn: readProfile, ...oncePerVisit });
  return (
    <FormLoader {...frame} query={query}>
      {(loaded) => <ProfileEditor loaded={loaded} />}
    </FormLoader>
  );
}
