import type { PersonName } from '@/api/records';
import { createSignal, useSignal } from '@/lib/signal';
import { tokenStorage } from '@/platform/tokenStorage';

import { updateCachedSettings, updateCachedUser } from '../cache';
import { setUserDetails } from '../slices/communityMetadata';
import { store } from '../store';
import { session } from './session';

type MemberNames = {
  userFirstName?: string;
  userLastName?: string;
  userProfilePic?: string;
  userVerified?: boolean;
};

const names = createSignal<MemberNames>({});

export const useMemberNames = () => useSignal(names);

const KEYS = ['userFirstName', 'userLastName', 'userProfilePic'] as const;

/** Loads the member's names from device storage. */
export async function loadInformation() {
  const values = await Promise.all(KEYS.map(tokenStorage.fetchToken));
  const found = KEYS.map((key, index) => [key, values[index]] as const).filter(([, value]) => value);
  names.set({ ...names.get(), ...Object.fromEntries(found) });
}

type SavedNames = { userFirstName?: string; userLastName?: string; userProfilePic?: string; userName?: string };

/** Stores the names from a save response, in memory and on the device. */
export async function storeNames(names: SavedNames) {
  for (const [key, value] of Object.entries(names)) if (value) await tokenStorage.setToken(key, value);
  const { userFirstName: f_n, userLastName: l_n } = names;
  if (f_n) await updateCachedUser(() => ({ f_n, l_n }));
  await loadInformation();
}

/** Puts the member's profile names for this community in the store. */
export const showNames = ({ first_name, last_name, profile_pic_url }: Partial<PersonName>) =>
  store.dispatch(setUserDetails({ fn: first_name, ln: last_name, pic: profile_pic_url }));

/**
 * The member's names in a community as saved since the app started. Posts and comments that were read before that still
 * come with the former ones.
 */
export const savedNames = createSignal<{ community_id?: string; names?: Partial<PersonName> }>({});

/** Like `showNames`, but also persists them. Call after saving the profile. */
export async function storeProfileNames(profile: Partial<PersonName> & { user_name?: string }) {
  const { first_name, last_name, profile_pic_url } = profile;
  const { community_id } = store.getState().community;
  savedNames.set({ community_id, names: { first_name, last_name, profile_pic_url } });
  showNames(profile);
  await updateCachedSettings(({ user_profile }) => ({
    user_profile: { ...user_profile, first_name, last_name, profile_pic_url },
  }));
  await storeNames({
    userFirstName: profile.first_name,
    userLastName: profile.last_name,
    userProfilePic: profile.profile_pic_url,
    userName: profile.user_name,
  });
}

export const setVerified = () => names.set({ ...names.get(), userVerified: true });

session.subscribe(() => {
  if (session.get()?.member) return;
  names.set({});
  savedNames.set({});
});
