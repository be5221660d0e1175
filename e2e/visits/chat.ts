import type { ChatRoutes, ChatTabs } from '../../src/navigation/params/chat';
import { namedChat } from '../helpers/editors';
import { managedChat } from '../helpers/managing';
import type { Visits } from './visit';

const channel = { channelID: 'channel-public', channelType: 'BroadcastChannel' } as const;
const group = { channelID: 'group-free', channelType: 'Groups' } as const;
const newGroup = { channelID: 'group-free', paidFlag: false };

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
  SendPoll: { params: { ...group, to: 'Investors lounge', verified: true }, shows: 'Enter poll question' },
  PinnedMessageLists: { params: group, shows: 'Pinned' },
  SearchMessageInChat: { params: group, shows: 'Search' },

  AddNewMessage: { shows: 'Locked Message' },
  AddNewMessageScreen: { shows: 'Locked Message' },

  'Message&Invite': { as: 'reader', shows: 'Messages' },
  GroupSearch: { as: 'reader', shows: 'Crypto, calmly' },
  GroupDetails: { as: 'reader', params: { channelID: 'group-walkers', source: 'Groups' }, shows: 'Walk and talk' },

  ChannelChatSettings: { params: { channelID: 'channel-public', source: 'BroadcastChannel' }, shows: 'Market notes' },
  GroupChatSettings: { params: { channelID: 'group-free', source: 'Groups' }, shows: 'Investors lounge' },

  EditChannelSettings: {
    params: {
      channelID: 'channel-public',
      source: 'Edit',
      viewFlag: 'Public',
      viewFlagPrivacy: 'Private',
      urlText: null,
      urlIdentifier: null,
    },
    shows: 'Public Channel',
  },
  EditGroupSettings: {
    params: { ...newGroup, viewFlag: 'Private', urlText: 'community.example/jg/', urlIdentifier: 'group-free' },
    shows: 'community.example/jg/group-free',
  },
  AddChannelCategory: {
    params: (state) => ({
      channelObj: namedChat(state, 'channel-public', { c_array: ['Stocks'] }).channelObj.channelData,
    }),
    shows: 'Stocks',
  },
  AddGroupCategory: {
    params: (state) => ({ channelObj: namedChat(state, 'group-free').channelObj.channelData }),
    shows: 'discovery of your group',
  },

  ManageChannelMembers: { state: 'manyMembers', params: managedChat(channel), shows: 'Only 100 members are shown' },
  ManageGroupMembers: { params: managedChat(group), shows: 'Meera Joshi' },
  ManageChannelAdmins: { params: managedChat(channel), shows: 'Meera Joshi' },
  ManageGroupAdmins: { params: managedChat(group), shows: 'Meera Joshi' },
  AddAdminsFromSubscribersChannel: { params: channel, shows: 'Kabir Sethi' },
  AddAdminsFromSubscribersGroup: { params: group, shows: 'Kabir Sethi' },
  AddChannelSubscribers: { params: { channelID: 'channel-public', paidFlag: false }, shows: 'No contacts' },
  AddGroupSubscribers: { params: newGroup, shows: 'No contacts' },
  AddChannelSubscribersExisting: { params: channel, shows: 'No contacts' },
  AddGroupSubscribersExisting: { params: group, shows: 'No contacts' },
} satisfies Visits<ChatRoutes>;

export const chatTabVisits = {
  Chats: [{ shows: 'Investors lounge' }, { as: 'reader', shows: 'Investors lounge' }],
} satisfies Visits<ChatTabs>;
