import type { ChatRoutes, ChatTabs } from '../../src/navigation/params/chat';
import type { Visits } from './visit';

const channel = { channelID: 'channel-public', channelType: 'BroadcastChannel' } as const;
const group = { channelID: 'group-free', channelType: 'Groups' } as const;

export const chatVisits = {
  ChannelChat: [
    { params: channel, shows: 'Market notes' },
    {
      as: 'reader',
      params: { channelID: 'channel-paid', channelType: 'BroadcastChannelPaid' },
      shows: 'Morning calls',
    },
  ],
  GroupChat: [
    { params: group, shows: 'Investors lounge' },
    { params: { ...group, messageId: 'group-free-5' }, shows: 'Investors lounge' },
    { as: 'reader', params: { channelID: 'group-open', channelType: 'Groups' }, shows: 'Beginners' },
  ],
  DirectChat: { as: 'reader', params: { userID: 'member-moderator' }, shows: 'Meera Joshi' },
  PinnedMessageLists: { params: group, shows: 'Pinned' },
  SearchMessageInChat: { params: group, shows: 'Search' },

  AddNewMessage: { shows: 'Locked Message' },
  AddNewMessageScreen: { shows: 'Locked Message' },

  'Message&Invite': { as: 'reader', shows: 'Messages' },
  GroupSearch: { as: 'reader', shows: 'Crypto, calmly' },
  GroupDetails: { as: 'reader', params: { channelID: 'group-walkers', source: 'Groups' }, shows: 'Walk and talk' },

  ChannelChatSettings: { params: { channelID: 'channel-public', source: 'BroadcastChannel' }, shows: 'Market notes' },
  GroupChatSettings: { params: { channelID: 'group-free', source: 'Groups' }, shows: 'Investors lounge' },
} satisfies Visits<ChatRoutes>;

export const chatTabVisits = {
  Chats: [{ shows: 'Investors lounge' }, { as: 'reader', shows: 'Investors lounge' }],
} satisfies Visits<ChatTabs>;
