import type { ChatChannelData, ChatChannelType } from '@/platform/chat/client';

import type { PackagePart, ReferralParams } from './links';

export type ChatRouteParams = ReferralParams &
  PackagePart & {
    /** The reference code from the chat's link; takes precedence over `channelID`. */
    refID?: string;
    channelID?: string;
    channelType?: ChatChannelType;
    /** Shown until the chat has loaded. */
    channelName?: string;
    channelImage?: string;
    /** The page of the package that a paid chat is sold in. */
    url_prefix?: string;
    slug?: string;
    /** Opens at this message instead of the newest. */
    messageId?: string;
    overRideBackPress?: boolean;
    redirectFromNotification?: boolean;
    /** One of the interest groups of networking. */
    isInterestBased?: boolean;
  };

export type DirectChatParams = ChatRouteParams & {
  /** The other member; the chat is created if it doesn't exist. */
  userID?: string;
  channelMemberCount?: number;
  /** Sends a greeting once the chat is ready. */
  wave?: boolean;
};

/** The chat that a poll or a locked message goes to. */
export type ChatRecipient = {
  channelID: string;
  channelType: ChatChannelType;
  to?: string;
  toPic?: string;
  verified: boolean;
};

/** The chat that a screen is about. */
export type OfChat = { channelID: string; channelType: ChatChannelType };

export type ChatSettingsParams = {
  channelID: string;
  /** The chat's type. */
  source: ChatChannelType;
  channelName?: string;
  /** The viewer may not read the chat, so only its backend record is loaded. */
  isFromPaywall?: boolean;
};

/** A chat and the viewer's role in it, for the screens that manage it. `isAdmin`: the viewer created it. */
export type ChannelObj = ChatSettingsParams & {
  channelImage?: string;
  channelSubscribers?: number;
  channelData?: ChatChannelData;
  isAdmin: boolean;
  isModerator: boolean;
  isMember: boolean;
};

export type WithChat<Chat = ChannelObj> = { channelObj: Chat } | undefined;

/** Who sees a chat's link (`viewFlag`) and the number of its members (`viewFlagPrivacy`). */
type ChatVisibility = Record<'viewFlag' | 'viewFlagPrivacy', 'Public' | 'Private'> &
  Record<'urlText' | 'urlIdentifier', string | null> & { channelID: string; source: 'Edit' };

/** A chat that was just created. `redirectionFlag`: the creation ends with the step to `AddToPackage`. */
export type CreatedChat = { channelID: string; paidFlag: boolean; redirectionFlag?: boolean };

type NewChat = Omit<ChatVisibility, 'viewFlagPrivacy' | 'source'> & CreatedChat;

export type ChatRoutes = {
  ChannelChat: ChatRouteParams | undefined;
  GroupChat: ChatRouteParams | undefined;
  DirectChat: DirectChatParams | undefined;
  PinnedMessageLists: OfChat | undefined;
  SearchMessageInChat: OfChat | undefined;

  AddNewMessage: undefined;
  AddNewMessageScreen: undefined;

  'Message&Invite': undefined;
  /** Groups to join; with `joined` the member's own, with `userId` those in common with that member. */
  GroupSearch: { joined?: boolean; userId?: string } | undefined;
  GroupDetails: ChatSettingsParams | undefined;

  ChannelChatSettings: ChatSettingsParams | undefined;
  GroupChatSettings: ChatSettingsParams | undefined;
  EditChannelSettings: ChatVisibility | NewChat | undefined;
  EditGroupSettings: ChatVisibility | NewChat | undefined;
  AddChannelCategory: WithChat<ChatChannelData>;
  AddGroupCategory: WithChat<ChatChannelData>;

  ManageChannelMembers: WithChat;
  ManageGroupMembers: WithChat;
  AddChannelSubscribers: CreatedChat | undefined;
  AddGroupSubscribers: CreatedChat | undefined;
  AddChannelSubscribersExisting: OfChat | undefined;
  AddGroupSubscribersExisting: OfChat | undefined;

  ManageChannelAdmins: WithChat;
  ManageGroupAdmins: WithChat;
  AddAdminsFromSubscribersChannel: OfChat | undefined;
  AddAdminsFromSubscribersGroup: OfChat | undefined;

  SendPoll: ChatRecipient | undefined;
};

export type ChatTabs = {
  Chats: undefined;
};
