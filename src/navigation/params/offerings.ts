import type { OfferedPlan } from '@/api/records';
import type { ChatChannelData } from '@/platform/chat/client';

import type { ChannelObj, ChatRecipient } from './chat';
import type { LinkedOffering } from './links';

type WithChat<Chat = ChannelObj> = { channelObj: Chat } | undefined;

type NamedChat = Pick<ChannelObj, 'channelID' | 'channelName' | 'channelImage' | 'channelData'>;

/** Who sees a chat's link (`viewFlag`) and the number of its members (`viewFlagPrivacy`). */
type ChatVisibility = Record<'viewFlag' | 'viewFlagPrivacy', 'Public' | 'Private'> &
  Record<'urlText' | 'urlIdentifier', string | null> & { channelID: string; source: 'Edit' };

export type OfferingsRoutes = {
  AddNewPersonalInteraction: undefined;
  AddNewServicePersonalInteraction: undefined;
  AddNewServiceAskQuestionPersonalInteraction: undefined;
  AddNewServiceAvailabilityPersonalInteraction: undefined;
  CheckUpcomingAndPreviousCallsAndQueries: undefined;
  SolveQueriesScreen: undefined;
  ViewAllServices: undefined;
  SingleDetailedService: { id?: string } | undefined;
  GroupsFilters: undefined;
  FormResponse: { bookingId?: string; purchasedUserName?: string } | undefined;
  AskQuestion: undefined;
  AddChannel: undefined;
  EditPaidChannel: { channelID: string } | undefined;
  AddWhatsAppGroup: { type: 'webinar' | 'telegram_channel' | 'telegram_group' } | undefined;
  EditWhatsAppGroup: undefined;
  AddGroup: undefined;
  EditPaidGroup: { channelID: string } | undefined;
  EditChannelSettings: ChatVisibility | undefined;
  EditGroupSettings: ChatVisibility | undefined;
  AddChannelSubscribers: undefined;
  AddChannelSubscribersExisting: undefined;
  AddChannelCategory: WithChat<ChatChannelData>;
  AddGroupCategory: WithChat<ChatChannelData>;
  AddGroupSubscribers: undefined;
  SingleLockedMessage:
    (LinkedOffering<'messageID'> & { overRideBackPress?: boolean; loadMoreDocuments?: unknown }) | undefined;
  OfferDashboard:
    { channelID: string; channelType: string; offeringPrice?: number; offeringPlans?: OfferedPlan[] } | undefined;
  LockedMessageComment: undefined;
  AddOffer: undefined;
  SendEmail: undefined;
  AddOfferSubscription: undefined;
  SendLockedMessage: { commID?: string } | undefined;
  EditLockedMessage: undefined;
  SendPoll: ChatRecipient | undefined;
  EditChannelNameDescription: WithChat<NamedChat>;
  EditGroupNameDescription: WithChat<NamedChat>;
  ManageChannelMembers: WithChat;
  ManageGroupMembers: WithChat;
  ManageChannelAdmins: WithChat;
  ManageGroupAdmins: WithChat;
  ManageChannelSubscription: WithChat;
  ManageGroupSubscription: WithChat;
  AddAdminsFromSubscribersChannel: undefined;
  AddAdminsFromSubscribersGroup: undefined;
  GroupCreationSuccess: undefined;
  WebinarCreationSuccess: undefined;
  AutomationGroupSingleDetailedPage: LinkedOffering<'channelID'> | undefined;
  WebinarSingleDetailedPage: LinkedOffering<'id'> | undefined;
  MasterSubscription: undefined;
  AddGroupSubscribersExisting: undefined;
  AddToPackage: undefined;
  FreeProduct: undefined;
  SingleFreeProduct: { ref_code?: string } | undefined;
  RedeemedFreeProducts: undefined;
  CoursesList: undefined;
  ChatsOfferings: undefined;
  OneVOneOfferings: undefined;
  WebinarOfferings: undefined;
  CourseOfferings: undefined;
  PackagesOfferings: undefined;
  PackagesPurchases: undefined;
  WhatsappAndTelegramOfferings: undefined;
  LockedMessagesOfferings: undefined;
  ChatsPurchases: undefined;
  OneVOnePurchases: undefined;
  WebinarPurchases: undefined;
  CoursePurchases: undefined;
  WhatsappAndTelegramPurchases: undefined;
  LockedMessagesPurchases: undefined;
  ExternalOfferingsFull: undefined;
  EventsScreen: undefined;
  PackageDetails: undefined;
  EventsPurchases: undefined;
};
