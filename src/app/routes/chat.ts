import { lazy } from 'react';

import type { ChatRoutes, ChatTabs } from '@/navigation/params/chat';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

const conversation = (name: 'ChannelChat' | 'GroupChat' | 'DirectChat') =>
  lazy(async () => ({ default: (await import('@/screens/chat/conversation/ConversationScreen'))[name] }));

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
  EditChannelSettings: { screen: comingSoon('Channel settings') },
  EditGroupSettings: { screen: comingSoon('Group settings') },
  AddChannelCategory: { screen: comingSoon('Channel category') },
  AddGroupCategory: { screen: comingSoon('Group category') },

  ManageChannelMembers: { screen: comingSoon('Subscribers') },
  ManageGroupMembers: { screen: comingSoon('Members') },
  AddChannelSubscribers: { screen: comingSoon('Add subscribers') },
  AddGroupSubscribers: { screen: comingSoon('Add members') },
  AddChannelSubscribersExisting: { screen: comingSoon('Add subscribers') },
  AddGroupSubscribersExisting: { screen: comingSoon('Add members') },

  ManageChannelAdmins: { screen: comingSoon('Channel admins') },
  ManageGroupAdmins: { screen: comingSoon('Group admins') },
  AddAdminsFromSubscribersChannel: { screen: comingSoon('Add channel admins') },
  AddAdminsFromSubscribersGroup: { screen: comingSoon('Add group admins') },

  SendPoll: { screen: comingSoon('New poll') },
} satisfies Rows<ChatRoutes>;

export const chatTabs = {
  Chats: { screen: lazy(() => import('@/screens/chat/list/Chats')) },
} satisfies Rows<ChatTabs>;
