import { installedSupportChat } from '@/platform/supportChat';

import { goToChatWithCreator } from './goToChatWithCreator';
import { onSignOut } from '../auth/signOut';

/** Help from the makers of the app. A build without their support chat leads to the creator instead. */
export const supportChat = {
  openFAQs: async () => (installedSupportChat ? installedSupportChat.showFAQs() : goToChatWithCreator()),
  openConversations: async () =>
    installedSupportChat ? installedSupportChat.showConversations() : goToChatWithCreator(),
};

onSignOut(() => installedSupportChat?.resetUser());
