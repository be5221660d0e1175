import type { AutomationGroupRecord, AutomationKind } from '@/api/account/automationGroups';
import type { OfferEntry } from '@/api/account/coupons';
import type { OwnerComment } from '@/api/account/lockedMessages';
import type { WebinarRecord } from '@/api/account/webinars';
import type { OfferedPlan } from '@/api/records';

import type { ChannelObj, ChatRecipient, WithChat } from './chat';
import type { LinkedOffering } from './links';

export type NamedChat = Pick<ChannelObj, 'channelID' | 'channelName' | 'channelImage' | 'channelData'>;

export type PackageStepParams = {
  offeringId: string;
  /** A value of `offeringTypes`, or the kind of an automation group. */
  offeringType: string;
  /** The packages that already hold the offering. */
  shipIds?: string[];
  /** Shown in the snackbar on arrival. */
  msg?: string;
};

/** `refCode` names the chat if `channelObj` doesn't. `ref` is the referral code for the checkout. */
type OwnSubscription = { channelObj?: ChannelObj; refCode?: string; ref?: string };

export type CouponKindKey = 'channel' | 'group' | 'automation' | 'course' | 'webinar' | '1v1service';

type OfferingPrices = { offeringPrice?: number; offeringPlans?: OfferedPlan[] };
type EditedOffer = { editOffer?: boolean; initialOffer?: OfferEntry };

/** `url` is the offering's page, for sharing a coupon. */
export type OfferDashboardParams = { channelID: string; channelType: string; url?: string } & OfferingPrices;

export type OfferingsRoutes = {
  AddChannel: undefined;
  AddGroup: undefined;
  AddWhatsAppGroup: { type: AutomationKind | 'webinar' } | undefined;
  EditPaidChannel: { channelID: string } | undefined;
  EditPaidGroup: { channelID: string } | undefined;
  EditWhatsAppGroup:
    | { type: 'webinar'; channelData: WebinarRecord }
    /** Without `type`, the record's `c_type` selects the form. */
    | { type?: AutomationKind; channelData: AutomationGroupRecord }
    | undefined;
  EditChannelNameDescription: WithChat<NamedChat>;
  EditGroupNameDescription: WithChat<NamedChat>;

  GroupCreationSuccess: { type: AutomationKind; channelID: string } | undefined;
  WebinarCreationSuccess: { type: 'webinar'; channelID: string } | undefined;

  AutomationGroupSingleDetailedPage: LinkedOffering<'channelID'> | undefined;
  WebinarSingleDetailedPage: LinkedOffering<'id'> | undefined;
  GroupsFilters: { type?: 'created' | 'purchase' } | undefined;

  ManageChannelSubscription: OwnSubscription | undefined;
  ManageGroupSubscription: OwnSubscription | undefined;

  SingleLockedMessage:
    (LinkedOffering<'messageID'> & { overRideBackPress?: boolean; loadMoreDocuments?: unknown }) | undefined;
  /** Posts to the given chat, or else to the feed of `commID`. With neither, it only creates the message. */
  SendLockedMessage: (Partial<ChatRecipient> & { commID?: string }) | undefined;
  EditLockedMessage: { messageID: string } | undefined;
  LockedMessageComment: { lockedMessageID: string; editComment?: boolean; initialComment?: OwnerComment } | undefined;

  /** With `ref_code`, edits that product. */
  FreeProduct: { ref_code?: string } | undefined;
  SingleFreeProduct: { ref_code?: string } | undefined;

  OfferDashboard: OfferDashboardParams | undefined;
  AddOffer: ({ lockedMessageID: string; currentPrice: number | string } & EditedOffer) | undefined;
  AddOfferSubscription: ({ channelID: string; channelType: CouponKindKey } & OfferingPrices & EditedOffer) | undefined;

  AddToPackage: PackageStepParams | undefined;
  /** `backgroundImg` is a bundled image or a URL. The page doesn't need the card's `width`. */
  PackageDetails: { refCode?: string; backgroundImg?: number | string } | undefined;

  SendEmail: { type: AutomationGroupRecord['c_type']; channelID: string } | undefined;
};
