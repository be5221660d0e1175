import { communityApi } from '@/api';
import type { Space } from '@/api/community/spaces';
import { tokenStorage } from '@/platform/tokenStorage';

import { setFeedBanner } from '../slices/communityMetadata';
import { updateFeedReloadRequired } from '../slices/feed';
import { setIsBlocked } from '../slices/optimizeSlice';
import { setActiveSpace } from '../slices/spaces';
import { showSnackbar } from '../snackbar';
import { store } from '../store';
import { loadBottomTabs, loadCommunityRecord } from './communityRecord';

/** Switches the active feed space immediately, then loads its banners, tabs and role. */
export async function switchFeed(space: Partial<Space> & { space_id: string }) {
  const { space_id } = space;
  // Responses can arrive out of order; only the last selected space may be saved to the backend.
  const isActive = () => store.getState().spaces.activeSpace?.space_id === space_id;

  store.dispatch(setActiveSpace({ activeSpace: space }));
  store.dispatch(setIsBlocked(false));
  store.dispatch(updateFeedReloadRequired(true));

  await Promise.allSettled([
    tokenStorage.setToken('activeSpaceId', space_id),
    communityApi.fetchFeedBanners({ space_id }).then(({ data }) => isActive() && store.dispatch(setFeedBanner(data))),
    loadBottomTabs(),
    loadCommunityRecord().catch(() => {
      if (isActive()) showSnackbar("Couldn't fetch space details & roles, Please try again.");
    }),
  ]);
  if (isActive()) await communityApi.updatePinnedSpace({ space_id }).catch(() => {});
}
