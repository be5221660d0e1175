import { lazy } from 'react';

import type { ChatRoutes, ChatTabs } from '@/navigation/params/chat';

import type { Rows } from '../RouteStack';

const conversation = (name: 'ChannelChat' | 'GroupChat' | 'DirectChat') =>
  lazy(async () => ({ default: (await import('@/screens/chat/conversation/ConversationScreen'))[name] }));

const visibility = () => import('@/screens/chat/manage/Visibility');
const category = () => import('@/screens/chat/manage/Category');
const lists = () => import('@/screens/chat/manage/MemberLists');
const pickers = () => import('@/screens/chat/manage/Pickers');

export const chatRoutes = {
  ChannelChat: { screen: conversation('ChannelChat') },
  GroupChat: { screen: conversation('GroupChat') },
  DirectChat: { screen: conversation('DirectChat') },
  PinnedMessageLists: { screen: lazy(() => import('@/screens/chat/pinned/PinnedMessageLists')) },
  SearchMessageInChat: { screen: lazy(() => import('@/screens/chat/search/SearchMessageInChat')) },

  AddNewMessage: { screen: lazy(() => import('@/screens/chat/create/AddNewMessage')) },
  AddNewMessageScreen: { screen: lazy(() => import('@/screens/chat/create/AddNewMessage')) },

  'Message&Invite': { screen: lazy(() => import('@/screens/chat/networking/MessagesAndInvites')) },
  GroupSearch: { screen: lazy(() => import('@/screens/chat/networking/GroupSearch')) },
  GroupDetails: { screen: lazy(() => import('@/screens/chat/networking/GroupDetails')) },

  ChannelChatSettings: { screen: lazy(() => import('@/screens/chat/settings/ChannelChatSettings')) },
  GroupChatSettings: { screen: lazy(() => import('@/screens/chat/settings/GroupChatSettings')) },
  EditChannelSettings: { screen: lazy(async () => ({ default: (await visibility()).EditChannelSettings })) },
  EditGroupSettings: { screen: lazy(async () => ({ default: (await visibility()).EditGroupSettings })) },
  AddChannelCategory: { screen: lazy(async () => ({ default: (await category()).AddChannelCategory })) },
  AddGroupCategory: { screen: lazy(async () => ({ default: (await category()).AddGroupCategory })) },

  ManageChannelMembers: { screen: lazy(async () => ({ default: (await lists()).ManageChannelMembers })) },
  ManageGroupMembers: { screen: lazy(async () => ({ default: (await lists()).ManageGroupMembers })) },
  AddChannelSubscribers: { screen: lazy(async () => ({ default: (await pickers()).AddChannelSubscribers })) },
  AddGroupSubscribers: { screen: lazy(async () => ({ default: (await pickers()).AddGroupSubscribers })) },
  AddChannelSubscribersExisting: {
    screen: lazy(async () => ({ default: (await pickers()).AddChannelSubscribersExisting })),
  },
  AddGroupSubscribersExisting: {
    screen: lazy(async () => ({ default: (await pickers()).AddGroupSubscribersExisting })),
  },

  ManageChannelAdmins: { screen: lazy(async () => ({ default: (await lists()).ManageChannelAdmins })) },
  ManageGroupAdmins: { screen: lazy(async () => ({ default: (await lists()).ManageGroupAdmins })) },
  AddAdminsFromSubscribersChannel: {
    screen: lazy(async () => ({ default: (await pickers()).AddAdminsFromSubscribersChannel })),
  },
  AddAdminsFromSubscribersGroup: {
    screen: lazy(async () => ({ default: (await pickers()).AddAdminsFromSubscribersGroup })),
  },

  SendPoll: { screen: lazy(() => import('@/screens/chat/poll/SendPoll')) },
} satisfies Rows<ChatRoutes>;

export const chatTabs = {
  Chats: { screen: lazy(() => import('@/screens/chat/list/Chats')) },
} satisfies Rows<ChatTabs>;
