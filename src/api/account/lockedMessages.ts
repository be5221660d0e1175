import type { AffiliateData, AffiliateSettings, ChatChannelType } from '../records';
import { type Data, post } from '../row';
import type { AutomationKind } from './automation';

export type LockedImage = { url: string; imgid: number };
export type LockedFile = { url: string; fileid: number; fileName: string };
export type LockedVideo = { url: string; imageurl: string; duration: number; videoid: number };
/** `duration` in milliseconds. */
export type LockedAudio = { url: string; audioid: number; duration?: number };
export type LockedAttachment = LockedImage | LockedFile | LockedVideo | LockedAudio;

/** A list without entries is null. */
export type LockedMessageRequest = {
  messagePrice: number;
  /** null only where an edited message never had a text. */
  messageText: string | null;
  imagesArray: LockedImage[] | null;
  fileArray: LockedFile[] | null;
  videoArray: LockedVideo[] | null;
  audioArray: LockedAudio[] | null;
  visibleMessageAttachedFlag: true;
  visibleMessageText: string;
  isSwitchExpire: boolean;
  /** Free for everyone once expired. */
  isSwitchExpirePublic: boolean;
  /** Milliseconds, also while `isSwitchExpire` is off. */
  expiryPeriod: number;
  affiliateData: AffiliateSettings;
};

type Discount = {
  code: string;
  discount_percentage?: number;
  /** Rupees taken off. */
  discounted_price?: number;
  new_price?: number;
};

/** A discount code on one offering. */
export type OfferEntry = Discount & {
  _id: string;
  start: string;
  /** Missing where the offer never ends. */
  end?: string;
  end_time_ms?: number;
  view: 'Public' | 'Private';
  expired?: boolean;
};

export type OfferCheckResult = Discount & {
  /** The instalment plan that the code is for. */
  plan_id?: string;
};

/** A new offer, without the offering's id. */
export type OfferRequest = {
  codeName: string;
  /** Milliseconds from now. */
  startDate: number;
  /** Milliseconds from the start; null for no end. */
  endDate: number | null;
  view: OfferEntry['view'];
} & ({ discountByPrice: number; discountValue: null } | { discountByPrice: null; discountValue: number });

type OfferEdit = Pick<OfferRequest, 'view' | 'endDate'> & { editOfferID: string };
type OfferExpiry = { offerToExpire: string };

type OfMessage = { lockedMessageID: string };
/** Courses and webinars too have their id here. */
type OfChannel = { channelID: string };
type SubscriptionOffer = OfferRequest & OfChannel & { view: 'Private' };

export type LockedMessageRecord = {
  id: string;
  purchasedFlag: boolean;
  isOwner: boolean;
  /** What the viewer pays now. */
  lockedMessagePrice: number;
  /** The list price. */
  locked_message_price: number;
  locked_message_url: string;
  locked_message_refcode: string;
  visible_message_flag: boolean;
  visible_message_text: string;
  locked_message_text?: string;
  locked_message_image?: LockedImage[];
  locked_message_video?: LockedVideo[];
  locked_message_file?: LockedFile[];
  locked_message_audio?: LockedAudio[];
  locked_message_comment?: { _id: string; comment: string; createdAt: string }[];
  offer_obj?: OfferEntry[];
  /** The buyer may type a code. */
  showCodeAdd?: boolean;
  messageExpired?: boolean;
  expire_message_flag?: boolean;
  expire_message_time_ms?: number;
  expire_message_public_flag?: boolean;
  /** Milliseconds; for the creator only. */
  expire_message_period?: number;
  purchased_count?: number;
  /** Ready to be shown. */
  created_at: string;
  creatorFirstName?: string;
  creatorLastName?: string;
  creatorProfilePic?: string;
  creatorUserName?: string;
  affiliateData?: AffiliateData;
};

export const lockedMessages = {
  sendEmailToChannel: post<{ emailText: string; subjectText: string | null; channelID: string; type: AutomationKind }>(
    '/api/account/sendemailtochannel',
  ),
  sendLockedMessage: post<LockedMessageRequest & { channelID: string; channelType: ChatChannelType }>(
    '/api/sendlockedmessage',
  ),
  sendLockedMessageDirect: post<LockedMessageRequest, { id: string; refcode: string }>('/api/sendlockedmessage/direct'),
  editLockedMessage: post<LockedMessageRequest & { messageID: string }>('/api/sendlockedmessage/edit'),
  submitLockedMessageComment: post<OfMessage & { comment: string }>('/api/sendlockedmessage/newcomment'),
  submitLockedMessageOffer: post<OfferRequest & OfMessage>('/api/sendlockedmessage/newoffer'),
  submitSubscriptionOffer: post<SubscriptionOffer>('/api/automation/newoffer'),
  submitSubscriptionChannelOffer: post<SubscriptionOffer>('/api/createchannel/newoffer'),
  submitSubscriptionGroupOffer: post<SubscriptionOffer>('/api/creategroup/newoffer'),
  submitSubscriptionCourseOffer: post<SubscriptionOffer>('/api/createcourse/newoffer'),
  submitSubscriptionWebinarOffer: post<SubscriptionOffer>('/api/webinar/v1/newoffer'),
  verifyLockedMessageOfferCode: post<OfMessage & { offer: string }, Data<OfferCheckResult>>(
    '/api/sendlockedmessage/verifyoffer',
  ),
  submitEditedLockedMessageComment: post<OfMessage & { comment: string; editMessageID: string }>(
    '/api/sendlockedmessage/editcomment',
  ),
  submitEditedLockedMessageOffer: post<OfferEdit & OfMessage>('/api/sendlockedmessage/editoffer'),
  submitEditedSubscriptionOffer: post<OfferEdit & OfChannel>('/api/automation/editoffer'),
  submitEditedSubscriptionChannelOffer: post<OfferEdit & OfChannel>('/api/createchannel/editoffer'),
  submitEditedSubscriptionGroupOffer: post<OfferEdit & OfChannel>('/api/creategroup/editoffer'),
  submitEditedSubscriptionCourseOffer: post<OfferEdit & OfChannel>('/api/createcourse/editoffer'),
  submitEditedSubscriptionWebinarOffer: post<OfferEdit & OfChannel>('/api/webinar/v1/editoffer'),
  deleteLockedMessageComment: post<OfMessage & { messageToDelete: string }>('/api/sendlockedmessage/deletecomment'),
  expireLockedMessageOffer: post<OfferExpiry & OfMessage>('/api/sendlockedmessage/expireoffer'),
  expireSubscriptionOffer: post<OfferExpiry & OfChannel>('/api/automation/expireoffer'),
  expireSubscriptionChannelOffer: post<OfferExpiry & OfChannel>('/api/createchannel/expireoffer'),
  expireSubscriptionGroupOffer: post<OfferExpiry & OfChannel>('/api/creategroup/expireoffer'),
  expireSubscriptionCourseOffer: post<OfferExpiry & OfChannel>('/api/createcourse/expireoffer'),
  expireSubscriptionWebinarOffer: post<OfferExpiry & OfChannel>('/api/webinar/v1/expireoffer'),
  fetchLockedMessage: post<{ messageID: string }, LockedMessageRecord>('/api/fetchlockedmessage'),
  fetchLockedMessageByRefCode: post<{ refCode: string }, LockedMessageRecord>('/api/fetchlockedmessage/refcode'),
  fetchLockedMessageAsAdmin: post<{ messageID: string }, LockedMessageRecord>('/api/fetchlockedmessage/adminview'),
};
