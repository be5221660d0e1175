import { communityApi } from '@/api';
import type { CommunityRecord } from '@/api/records';
import { pluginsDefault } from '@/config/plugins';
import { buildSettings } from '@/platform/buildValues';
import { tokenStorage } from '@/platform/tokenStorage';

import { cacheInUser, getCache } from '../cache';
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
import { setBottomTabs } from '../slices/communityMetadata';
import { store } from '../store';
import { readIntoStore } from '../storeReads';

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

/** Loads the community and the member's role in the active feed space. The cached record is shown meanwhile. */
export const loadCommunityRecord = () =>
  readIntoStore('record', async (isCurrent) => {
    const { community_id } = place();
    const space_id = place().space_id ?? ((await tokenStorage.fetchToken('activeSpaceId')) || undefined);
    const { has_spaces } = store.getState().communityMetadata;
    const read = has_spaces ? communityApi.getCommunityDetailsRolesV2 : communityApi.getUserDetails;
    const { data } = await read({ space_id, community_id });
    const now = place();
    if (!isCurrent() || now.community_id !== community_id) return;
    if (now.space_id && now.space_id !== space_id) return;
    storeCommunityRecord(data);
    await getCache()?.set('community', JSON.stringify(data));
  });

export const loadCommunityDetails = () =>
  readIntoStore('details', async (isCurrent) => {
    const { community_id } = place();
    const { data } = await communityApi.getCommunityDetails({ community_id });
    if (!isCurrent() || place().community_id !== community_id) return;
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
  });

/** Loads the tabs of the active feed space. Without spaces, the tabs come with the user settings. */
export const loadBottomTabs = () =>
  readIntoStore('tabs', async (isCurrent) => {
    const { space_id } = place();
    if (!store.getState().communityMetadata.has_spaces) return;
    const { data } = await communityApi.fetchBottomTabs({ space_id });
    if (!data || !isCurrent() || place().space_id !== space_id) return;
    store.dispatch(setBottomTabs(data));
    // The next launch opens this space.
    await cacheInUser(() => ({ bottom_tabs: data }));
  });
