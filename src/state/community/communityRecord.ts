import { communityApi } from '@/api';
import type { CommunityRecord } from '@/api/records';
import { pluginsDefault } from '@/config/plugins';
import { buildSettings } from '@/platform/buildValues';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from '../auth/session';
import { getCache } from '../cache';
import {
  setCommunityConfig,
  setCommunityDomain,
  setCommWebinarConfig,
  setCreatorDetails,
  setHasDetails,
  setSendPn,
  setSettings,
} from '../slices/activeComm';
import { setIsCompanyNeeded, setProfileLabelColors, setSingleComunity } from '../slices/community';
import { store } from '../store';

/** Replaces the community record in the store, keeping the fields that came from other responses. */
export function storeCommunityRecord(record: CommunityRecord) {
  const { community_id, isCommunityOwner, userId, meta_data } = store.getState().community;
  store.dispatch(
    setSingleComunity({
      ...record,
      community_id,
      isCommunityOwner,
      userId,
      app_icons: { ...record.app_icons, plugins: record.app_icons?.plugins ?? pluginsDefault },
      isForZireda: !!community_id && community_id === buildSettings.ziredaCommunityId,
      meta_data: {
        ...record.meta_data,
        is_company_needed: meta_data?.is_company_needed,
        profile_label_colors: meta_data?.profile_label_colors,
      },
    }),
  );
}

const place = () => {
  const { community, spaces } = store.getState();
  return { community_id: community.community_id ?? '', space_id: spaces.activeSpace?.space_id };
};

/** Loads the community and the member's role in a feed space. Ignores the response if they have switched away. */
export async function loadCommunityRecord(space_id: string | undefined) {
  const startSession = session.get();
  const { community_id } = place();
  const { has_spaces } = store.getState().communityMetadata;
  const read = has_spaces ? communityApi.getCommunityDetailsRolesV2 : communityApi.getUserDetails;
  const { data } = await read({ space_id, community_id });
  const now = place();
  if (session.get() !== startSession || now.community_id !== community_id) return;
  if (now.space_id && now.space_id !== space_id) return;
  // The draft of a new community is in the record's place.
  if (store.getState().community.former) return;
  storeCommunityRecord(data);
  await getCache()?.set('community', JSON.stringify(data));
}

/** Refreshes the community record. The cached one is shown meanwhile. */
export async function openCommunityRecord() {
  const stored = await tokenStorage.fetchToken('activeSpaceId');
  await loadCommunityRecord(stored || place().space_id);
}

export async function loadCommunityDetails() {
  const startSession = session.get();
  const { community_id } = place();
  const { data } = await communityApi.getCommunityDetails({ community_id });
  if (session.get() !== startSession || place().community_id !== community_id) return;
  const { meta_data } = data;
  store.dispatch(setCommWebinarConfig(data.webinar_config ?? {}));
  store.dispatch(
    setSendPn({
      sendPnToCreatorOnPost: data.send_pn_to_creator_on_post ?? false,
      sendPnToModeratorOnPost: data.send_pn_to_moderator_on_post ?? false,
    }),
  );
  store.dispatch(setCreatorDetails(data.creator_profile));
  store.dispatch(setCommunityConfig(data.config));
  store.dispatch(setCommunityDomain(data.domain));
  store.dispatch(setSettings(data.settings));
  store.dispatch(setHasDetails(true));
  store.dispatch(setIsCompanyNeeded(meta_data?.is_company_needed_explicitly ?? false));
  store.dispatch(setProfileLabelColors(meta_data?.profile_label_colors ?? []));
}
