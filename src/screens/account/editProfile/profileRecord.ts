import { communityApi } from '@/api';
import type { ProfileEdit } from '@/api/community/feedPages';
import type { PersonName } from '@/api/records';
import { setUserDetails } from '@/state/communityMetadata';
import { storeNames } from '@/state/memberNames';
import { queryClient } from '@/state/queries';
import { session } from '@/state/session';
import { store } from '@/state/store';

const community_id = () => store.getState().community.community_id ?? '';

const showNames = ({ first_name, last_name, profile_pic_url }: Partial<PersonName>) =>
  store.dispatch(setUserDetails({ fn: first_name, ln: last_name, pic: profile_pic_url }));

// An answer that comes after the member has left is nobody's.

export async function readProfile() {
  const asker = session.get();
  const { data } = await communityApi.getUserProfileDetails({ community_id: community_id() });
  if (session.get() === asker) showNames(data);
  return data;
}

export async function saveProfile(profile_obj: ProfileEdit) {
  const asker = session.get();
  const { data } = await communityApi.updateUserProfileDetails({ community_id: community_id(), profile_obj });
  if (session.get() !== asker) return;
  const { first_name, last_name, profile_pic_url, user_name } = data.profile_obj;
  await storeNames({
    userFirstName: first_name,
    userLastName: last_name,
    userProfilePic: profile_pic_url,
    userName: user_name,
  });
  showNames(data.profile_obj);
  void queryClient.invalidateQueries({ queryKey: ['profile'] });
}
