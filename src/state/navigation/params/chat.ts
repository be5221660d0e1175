import type { ChatChannelType } from '@/api/records';

import type { PackagePart, ReferralParams } from './links';

export type ChatRouteParams = ReferralParams &
  PackagePart & {
    /** The reference code of the chat's link; with it `channelID` is not used. */
    refID?: string;
    channelID?: string;
    channelType?: ChatChannelType;
    /** Shown until the chat has loaded. */
    channelName?: string;
    channelImage?: string;
    /** Opens at this message in place of the newest. */
    messageId?: string;
    overRideBackPress?: boolean;
    redirectFromNotification?: boolean;
    /** One of the interest groups of networking. */
    isInterestBased?: boolean;
  };

export type DirectChatParams = ChatRouteParams & {
  /** The other member: their chat is found, or made. */
  userID?: string;
  channelMemberCount?: number;
  /** Greets the other member as soon as the chat stands. */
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

export type ChatRoutes = {
  AddNewMessage: undefined;
  ChannelChat: ChatRouteParams | undefined;
  ChannelChatSettings: undefined;
  GroupChat: ChatRouteParams | undefined;
  DirectChat: DirectChatParams | undefined;
  GroupChatSettings: undefined;
  PinnedMessageLists: undefined;
  SearchMessageInChat: undefined;
  AddNewMessageScreen: undefined;
  'Message&Invite': undefined;
  GroupSearch: undefined;
  GroupDetails: undefined;
};
