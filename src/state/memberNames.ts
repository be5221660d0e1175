import { tokenStorage } from '@/platform/tokenStorage';

import { session } from './session';
import { createSignal, useSignal } from './signal';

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

export const setVerified = () => names.set({ ...names.get(), userVerified: true });

session.subscribe(() => {
  if (!session.get()?.member) names.set({});
});
