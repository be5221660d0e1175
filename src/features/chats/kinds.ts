// Channels, groups and direct chats share one conversation screen. This table holds all their differences.
import { accountApi } from '@/api';
import { offeringTypes } from '@/config/app';
import type { ChatChannelData, ChatChannelType } from '@/platform/chat/client';

const channel = {
  name: 'channel',
  /** Capitalized name, for the start of a label. */
  title: 'Channel',
  route: 'ChannelChat',
  freeType: 'BroadcastChannel',
  paidType: 'BroadcastChannelPaid',
  loadFailed: 'Unable to load channel. Please try later!',
  fetchRecord: accountApi.fetchChannelDetailsFromID,
  fetchRecordByCode: accountApi.fetchChannelDetailsFromRefCode,
  fetchSettingsRecord: accountApi.fetchChannelDetailsFromIDV2,
  deleteMessages: accountApi.deleteMessagesChannel,
  deletionKind: 'zove_channel',
  couponType: offeringTypes.ZOVE_CHANNEL_CHAT,
  dashboardType: 'ZovePaidChannel',
  /** Precedes the affiliate reward on the paywall. */
  rewardSign: '₹',
  /** The analytics property that lists the member's chats. */
  property: { free: 'freechannels', paid: 'paidchannels' },
  screens: {
    settings: 'ChannelChatSettings',
    editPaid: 'EditPaidChannel',
    editName: 'EditChannelNameDescription',
    editSettings: 'EditChannelSettings',
    addCategory: 'AddChannelCategory',
    members: 'ManageChannelMembers',
    admins: 'ManageChannelAdmins',
    subscription: 'ManageChannelSubscription',
  },
} as const;

const group = {
  name: 'group',
  title: 'Group',
  route: 'GroupChat',
  freeType: 'Groups',
  paidType: 'GroupsPaid',
  loadFailed: 'Unable to load group. Please try later!',
  fetchRecord: accountApi.fetchGroupDetailsFromID,
  fetchRecordByCode: accountApi.fetchGroupDetailsFromRefCode,
  fetchSettingsRecord: accountApi.fetchGroupDetailsFromIDV2,
  deleteMessages: accountApi.deleteMessagesGroup,
  deletionKind: 'zove_group',
  couponType: offeringTypes.ZOVE_GROUP_CHAT,
  dashboardType: 'ZovePaidGroup',
  rewardSign: '₹ ',
  property: { free: 'freegroups', paid: 'paidgroups' },
  screens: {
    settings: 'GroupChatSettings',
    editPaid: 'EditPaidGroup',
    editName: 'EditGroupNameDescription',
    editSettings: 'EditGroupSettings',
    addCategory: 'AddGroupCategory',
    members: 'ManageGroupMembers',
    admins: 'ManageGroupAdmins',
    subscription: 'ManageGroupSubscription',
  },
} as const;

const direct = {
  name: 'direct',
  route: 'DirectChat',
  loadFailed: 'Unable to load chat. Please try later!',
} as const;

export const kinds = { channel, group, direct };

/** A channel or a group: it has a record on the backend, can be joined or sold, and has settings. */
export type OfferedKind = typeof channel | typeof group;
export type Kind = OfferedKind | typeof direct;
export type OfferedType = OfferedKind['freeType' | 'paidType'];

const kindsByType = {
  BroadcastChannel: channel,
  BroadcastChannelPaid: channel,
  Groups: group,
  GroupsPaid: group,
  messaging: direct,
} satisfies Record<ChatChannelType, Kind>;

export const kindOf = (type: ChatChannelType): Kind => kindsByType[type];

export const isPaidType = (type: ChatChannelType | undefined) => type === channel.paidType || type === group.paidType;

/** True if either the chat's type or its flag marks it as paid. */
export const isPaidChat = (data: Pick<ChatChannelData, 'type' | 'c_paid_flag'> | undefined) =>
  isPaidType(data?.type) || !!data?.c_paid_flag;
