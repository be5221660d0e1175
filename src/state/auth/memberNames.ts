import type { PersonName } from '@/api/records';
import { tokenStorage } from '@/platform/tokenStorage';

import { setUserDetails } from '../slices/communityMetadata';
import { session } from './session';
import { createSignal, useSignal } from '@/lib/signal';
import { store } from '../store';

type MemberNames = {
  userFirstName?: string;
  userLastName?: string;
  userProfilePic?: string;
  userVerified?: boolean;
};

const names = createSignal<MemberNames>({});

export const useMemberNames = () => useSignal(names);

const KEYS = ['userFirstName', 'userLastName', 'userProfilePic'] as const;

/** Reads what the device keeps of the member. */
export async function loadInformation() {
  const values = await Promise.all(KEYS.map(tokenStorage.fetchToken));
  const found = KEYS.map((key, index) => [key, values[index]] as const).filter(([, value]) => value);
  names.set({ ...names.get(), ...Object.fromEntries(found) });
}

type SavedNames = { userFirstName?: string; userLastName?: string; userProfilePic?: string; userName?: string };

/** Keeps the names that a save has answered, here and for the next start. */
export async function storeNames(names: SavedNames) {
  for (const [key, value] of Object.entries(names)) if (value) await tokenStorage.setToken(key, value);
  await loadInformation();
}

/** Shows the names of the member's profile in this community. */
export const showNames = ({ first_name, last_name, profile_pic_url }: Partial<PersonName>) =>
  store.dispatch(setUserDetails({ fn: first_name, ln: last_name, pic: profile_pic_url }));

/** The same after the profile was saved, and for the next start. */
export async function storeProfileNames(profile: Partial<PersonName> & { user_name?: string }) {
  showNames(profile);
  await storeNames({
    userFirstName: profile.first_name,
    userLastName: profile.last_name,
    userProfilePic: profile.profile_pic_url,
    userName: profile.user_name,
  });
}

export const setVerified = () => names.set({ ...names.get(), userVerified: true });

session.subscribe(() => {
  if (!session.get()?.member) names.set({});
});
