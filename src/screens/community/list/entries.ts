import { communityApi } from '@/api';
import type { LandingCommunity } from '@/api/community/communities';
import { tokenStorage } from '@/platform/tokenStorage';
import { session } from '@/state/auth/session';
import { storeCommunityRecord } from '@/state/community/communityRecord';
import { setSingleComunity } from '@/state/slices/community';
import { setSpacesSlice } from '@/state/slices/spaces';
import { store } from '@/state/store';

/** A joined entry nests its community; fields on the entry itself win. */
export const communityOf = (entry: LandingCommunity) => ({ ...entry.communityDetails, ...entry });

/** Loads the member's role in a community and makes it the open one. If the request fails, nothing changes. */
export async function enterCommunity(entry: LandingCommunity) {
  const { community_id, name, community_pic, community_url_identifier, created_by, ...more } = communityOf(entry);
  if (!community_id) throw new Error('The entry has no community id');
  const asker = session.get();
  const { data } = await communityApi.getUserDetails({ community_id });
  if (!data) throw new Error('The response has no community');
  if (session.get() !== asker) return;
  await tokenStorage.removeToken('activeSpaceId');

  const { userId } = store.getState().communityMetadata;
  const listed = { name, community_pic, community_url_identifier, created_by };
  const terms = { communityType: more.community_type, toBeNotified: more.is_notified };
  store.dispatch(setSpacesSlice({ activeSpace: {}, spaces: [] }));
  // `storeCommunityRecord` carries a few fields over from the slice, so replace those first.
  store.dispatch(setSingleComunity({ community_id, userId, isCommunityOwner: created_by === userId }));
  storeCommunityRecord({ ...listed, ...terms, ...data });
}
