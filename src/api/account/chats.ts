import type { ChatChannelType } from '../records';
import { post, read, upload } from '../row';

export type ChannelDeletion = { channel_id: string; channel_type?: Exclude<ChatChannelType, 'messaging'> };
export type ChannelDeletionKind = 'zove_channel' | 'zove_group';

type ChatRef = { type: ChatChannelType; id: string };

export const chatRows = {
  fetchUserPurchasedDirectMessages: read('/api/account/fetchuserpurchaseddirectmessages'),
  fetchUserSoldDirectMessages: read('/api/account/fetchusersolddirectmessages'),
  deleteMessagesChannel: post<{ channelID: string }>('/api/createchannel/deletemessages', { changes: [] }),
  deleteMessagesGroup: post<{ channelID: string }>('/api/creategroup/deletemessages', { changes: [] }),
  checkDirectChatStatus: read<{ data: { otherUserID: string } }, { chatStatus: 'free' | 'paid' }>(
    '/api/fetchdirectchatstatus',
  ),
  pinChannel: post<ChatRef>('/api/account/pinchannel', { changes: [] }),
  unpinChannel: post<ChatRef>('/api/account/unpinchannel', { changes: [] }),
  uploadChatPic: upload('/api/account/uploadchatpic'),
  uploadUserDirectMessageSettings: post('/api/account/uploaduserdirectmessagesettings', { changes: ['chats'] }),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const chatRowsByHand = {
  deleteChannel: post<ChannelDeletion, { message?: string }>('/api/chatApplication/channel/delete/:kind', {
    changes: ['products', 'chats', 'network'],
    removes: 'channel_id',
  }),
};
