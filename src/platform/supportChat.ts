import { buildSettings } from './buildValues';
import type { SupportChat } from './types';

type Package = {
  Freshchat: SupportChat & { init: (config: object) => void };
  FreshchatConfig: new (appId: string, appKey: string) => { domain?: string };
};

/** The package is proprietary; owners with a licence install it and set its keys. */
function load(): SupportChat | undefined {
  const { supportChatAppId, supportChatAppKey, supportChatDomain } = buildSettings;
  if (!supportChatAppId || !supportChatAppKey) return undefined;
  try {
    const { Freshchat, FreshchatConfig }: Package = require('react-native-freshchat-sdk');
    const config = new FreshchatConfig(supportChatAppId, supportChatAppKey);
    if (supportChatDomain) config.domain = supportChatDomain;
    Freshchat.init(config);
    return Freshchat;
  } catch {
    return undefined;
  }
}

export const installedSupportChat = load();
