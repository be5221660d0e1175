import { communityApi } from '@/api';
import { buildConfig } from '@/config/build';
import { navigate } from '@/navigation/rootNavigation';
import { openOutside } from '@/platform/openOutside';

import type { CommunityMetadata } from '../slices/communityMetadata';
import { showSnackbar } from '../snackbar';
import { store } from '../store';
import { writeToSupport } from './writeToSupport';

/** True for the member's own mailbox, and for a page such as `wa.me/919…` with their number. */
function leadsTo({ userDetails: { e_m, p_n } = {} }: CommunityMetadata, address?: string | null) {
  const digits = p_n?.replace(/\D/g, '');
  return [e_m, digits].some((own) => own && address?.includes(own));
}

/** The community's support page. None for a creator who would write to himself there. */
export function supportPage() {
  const { activeComm, communityMetadata } = store.getState();
  const page = activeComm.communityConfig?.chat_support_redirect_url;
  return communityMetadata.isOwner && leadsTo(communityMetadata, page) ? undefined : page;
}

/**
 * Opens the community's support page, else the creator's chat, else the support group. The creator, who would write to
 * himself there, gets the brand's support address instead. False if none exists.
 */
async function openSupport() {
  const page = supportPage();
  if (page) return openOutside(page);
  const { community, communityMetadata } = store.getState();
  if (communityMetadata.isOwner)
    return !leadsTo(communityMetadata, buildConfig.supportMailAddress) && writeToSupport('I need help');

  if (communityMetadata.support_user_id) {
    if (!community.created_by) return false;
    navigate('DirectChat', { userID: community.created_by });
    return true;
  }

  const { data } = await communityApi.getSupportGroup();
  if (!data.support_group_id) return false;
  navigate('GroupChat', { channelID: data.support_group_id });
  return true;
}

let isOpening = false;

/** Opens the community's support. Ignores a double press. */
export async function goToChatWithCreator() {
  if (isOpening) return;
  isOpening = true;
  const isOpen = await openSupport().catch(() => false);
  if (!isOpen) showSnackbar("Support can't be reached right now.");
  setTimeout(() => (isOpening = false), isOpen ? 1000 : 0);
}
