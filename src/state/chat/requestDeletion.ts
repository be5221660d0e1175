import { openOutside } from '@/platform/openOutside';
import { installedSupportChat } from '@/platform/supportChat';

import { showSnackbar } from '../snackbar';
import { store } from '../store';
import { supportPage } from './goToChatWithCreator';
import { writeToSupport } from './writeToSupport';

/** Asks support to delete the account. Not by the community's chats, which aren't open to every member. */
export async function requestDeletion() {
  if (installedSupportChat) return installedSupportChat.showConversations();
  const page = supportPage();
  const account = store.getState().communityMetadata.userDetails?.p_n ?? '';
  const isOpen =
    (page && (await openOutside(page))) || (await writeToSupport(`Please delete my account ${account}`.trim()));
  if (!isOpen) showSnackbar("Support can't be reached right now.");
}
