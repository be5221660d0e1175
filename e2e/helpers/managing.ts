import type { OfChat } from '../../src/navigation/params/chat';

/** The route params of the member lists, as the chat's settings pass them to its creator. */
export const managedChat = ({ channelID, channelType }: OfChat) => ({
  channelObj: { channelID, source: channelType, isAdmin: true, isModerator: false, isMember: true },
});
