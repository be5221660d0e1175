import { installedSupportChat } from '@/platform/supportChat';

import { goToChatWithCreator } from './goToChatWithCreator';

/** Support from the app's makers. Builds without that chat open the community's support instead. */
export const supportChat = {
  openFAQs: async () => (installedSupportChat ? installedSupportChat.showFAQs() : goToChatWithCreator()),
  openConversations: async () =>
    installedSupportChat ? installedSupportChat.showConversations() : goToChatWithCreator(),
};

export const resetSupportUser = () => installedSupportChat?.resetUser();
