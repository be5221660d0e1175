import Ionicons from '@expo/vector-icons/Ionicons';

import { CustomBlackModal } from '@/components/dialogs/CustomBlackModal';
import { useSheet } from '@/components/overlays/useSheet';
import { palette } from '@/config/palette';
import { openMasterSubscriptionURL } from '@/state/links/salesPage';
import { showSnackbar } from '@/state/snackbar';
import { type RootState, store, useAppSelector } from '@/state/store';

const locks = {
  groups: ({ communityMetadata }: RootState) =>
    !communityMetadata.isOwner && !communityMetadata.user_purchased_master_package,
  messages: ({ communityMetadata }: RootState) => !communityMetadata.can_user_dm_user,
};

type Feature = keyof typeof locks;

export const useIsLocked = (feature: Feature) => useAppSelector(locks[feature]);

export const Lock = () => (
  <Ionicons role="img" aria-label="Locked" name="lock-closed" size={14} color={palette.pureWhite} />
);

/**
 * `guard` runs an action, or shows `dialog` if the feature is locked. It sells the membership, so it closes once that is
 * bought. What stays locked then has been switched off by the creator.
 */
export function usePaidFeature(feature: Feature) {
  const communityName = useAppSelector(({ community }) => community.name ?? '');
  const isLocked = useIsLocked(feature);
  const lacksMembership = useIsLocked('groups');
  const { visible, open, close } = useSheet();

  // Reads the store on each press: a list row may hold this function from before the purchase.
  function guard(action: () => void) {
    const state = store.getState();
    if (!locks[feature](state)) action();
    else if (locks.groups(state)) open();
    else showSnackbar("Members can't write to each other here.");
  }

  return {
    guard,
    dialog: (
      <CustomBlackModal
        visible={visible && isLocked && lacksMembership}
        titleText="Paid Feature"
        subText="To start networking you need to be a member of "
        clubText={communityName}
        cancelText="Cancel"
        dismissFunc={close}
        buttonText="Become a Member"
        buttonFunc={() => void openMasterSubscriptionURL()}
      />
    ),
  };
}
