import { communityApi } from '@/api';
import type { LandingCommunity } from '@/api/community/communities';
import type { CommunityRecord } from '@/api/records';
import { tokenStorage } from '@/platform/tokenStorage';
import { session } from '@/state/auth/session';
import { reloadUserSettings, reopenSpaces } from '@/state/auth/startUp';
import { loadCommunityDetails, storeCommunityRecord } from '@/state/community/communityRecord';
import { setSingleComunity } from '@/state/slices/community';
import { type CommunityMetadata, setCommunityMetadata } from '@/state/slices/communityMetadata';
import { setSpacesSlice } from '@/state/slices/spaces';
import { store } from '@/state/store';

/** A joined entry nests its community; fields on the entry itself win. */
const communityOf = (entry: LandingCommunity) => ({ ...entry.communityDetails, ...entry });

/**
 * Takes the role from a community's record. Drops the former community's rights, purchases and banners. The tabs stay,
 * and with them the key that their pages expect.
 */
function metadataFor({ created_by, follower_roles: roles }: CommunityRecord): CommunityMetadata {
  const { userId, userDetails, p_n, bottom_tabs, toolsSecretKey, offeringTabNames, max_file_size_feed } =
    store.getState().communityMetadata;
  return {
    userId,
    userDetails,
    p_n,
    bottom_tabs,
    toolsSecretKey,
    offeringTabNames,
    max_file_size_feed,
    isOwner: created_by === userId,
    userRole: roles?.name,
    can_user_dm_creator: roles?.can_user_dm_creator,
    can_user_dm_user: roles?.can_user_dm_user,
    can_modify_testimonial: roles?.can_modify_testimonial,
  };
}

/** Loads the member's role in a community and makes it the open one. If the request fails, nothing changes. */
export async function enterCommunity(entry: LandingCommunity) {
  const { community_id, name, community_pic, community_url_identifier, created_by, ...more } = communityOf(entry);
  if (!community_id) throw new Error('The entry has no community id');
  const startSession = session.get();
  const { data } = await communityApi.getUserDetails({ community_id });
  if (!data) throw new Error('The response has no community');
  if (session.get() !== startSession) return;
  await tokenStorage.removeToken('activeSpaceId');

  const { userId } = store.getState().communityMetadata;
  const isSwitch = store.getState().community.community_id !== community_id;
  const listed = { name, community_pic, community_url_identifier, created_by };
  const terms = { communityType: more.community_type, toBeNotified: more.is_notified };
  const record = { ...listed, ...terms, ...data };
  store.dispatch(setSpacesSlice({ activeSpace: {}, spaces: [] }));
  // `storeCommunityRecord` carries a few fields over from the slice, so replace those first.
  store.dispatch(setSingleComunity({ community_id, userId, isCommunityOwner: record.created_by === userId }));
  storeCommunityRecord(record);
  if (isSwitch) store.dispatch(setCommunityMetadata(metadataFor(record)));
  // The community is usable without these.
  const settings = isSwitch ? reloadUserSettings() : Promise.resolve();
  void Promise.allSettled([loadCommunityDetails(), settings.then(reopenSpaces)]);
}
