import type { ChatChannelType } from '../records';
import { post, upload } from '../row';

export type ChannelDeletion = { channel_id: string; channel_type?: Exclude<ChatChannelType, 'messaging'> };
export type ChannelDeletionKind = 'zove_channel' | 'zove_group';

type ChatRef = { type: ChatChannelType; id: string };

export const chatRows = {
  fetchUserPurchasedDirectMessages: post('/api/account/fetchuserpurchaseddirectmessages'),
  fetchUserSoldDirectMessages: post('/api/account/fetchusersolddirectmessages'),
  deleteMessagesChannel: post<{ channelID: string }>('/api/createchannel/deletemessages'),
  deleteMessagesGroup: post<{ channelID: string }>('/api/creategroup/deletemessages'),
  checkDirectChatStatus: post<{ data: { otherUserID: string } }, { chatStatus: 'free' | 'paid' }>(
    '/api/fetchdirectchatstatus',
  ),
  pinChannel: post<ChatRef>('/api/account/pinchannel'),
  unpinChannel: post<ChatRef>('/api/account/unpinchannel'),
  uploadChatPic: upload('/api/account/uploadchatpic'),
  uploadUserDirectMessageSettings: post('/api/account/uploaduserdirectmessagesettings'),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const chatRowsByHand = {
  deleteChannel: post<ChannelDeletion, { message?: string }>('/api/chatApplication/channel/delete/:kind'),
};
