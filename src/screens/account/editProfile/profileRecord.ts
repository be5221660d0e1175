import { communityApi, requireRecord } from '@/api';
import type { ProfileEdit } from '@/api/community/profile';
import { showNames, storeProfileNames } from '@/state/auth/memberNames';
import { session } from '@/state/auth/session';
import { store } from '@/state/store';

const community_id = () => store.getState().community.community_id ?? '';

// Responses that arrive after sign-out must not update the store.

export async function readProfile() {
  const startSession = session.get();
  const { data } = await communityApi.getUserProfileDetails({ community_id: community_id() });
  requireRecord(data, 'first_name', 'user_name', 'login_email', 'phone_number');
  if (session.get() === startSession) showNames(data);
  return data;
}

export async function saveProfile(profile_obj: ProfileEdit) {
  const startSession = session.get();
  const { data } = await communityApi.updateUserProfileDetails({ community_id: community_id(), profile_obj });
  if (session.get() !== startSession) return;
  await storeProfileNames(data.profile_obj);
}
