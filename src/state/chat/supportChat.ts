import { installedSupportChat } from '@/platform/supportChat';

import { goToChatWithCreator } from './goToChatWithCreator';
import { onSignOut } from '../auth/signOut';

/** Support from the app's makers. Builds without that support chat open the chat with the creator instead. */
export const supportChat = {
  openFAQs: async () => (installedSupportChat ? installedSupportChat.showFAQs() : goToChatWithCreator()),
  openConversations: async () =>
    installedSupportChat ? installedSupportChat.showConversations() : goToChatWithCreator(),
};

onSignOut(() => installedSupportChat?.resetUser());
