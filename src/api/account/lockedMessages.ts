/*
 * Covers locked messages from composing to viewing: uploads return URLs, a `LockedMessageRequest`
 * carries them in attachment lists, and the fetch rows return a `LockedMessageRecord`. The
 * attachment types are the same in both directions, but the field names differ and so does the
 * sign for "none": null in a request, a missing field in a record. Comments are added, edited and
 * deleted through rows of their own and come back inside the record.
 */
import type { AffiliateData, ChatChannelType, RewardInput } from '../records';
import { post, read, upload } from '../row';
import type { OfferEntry } from './coupons';

/**
 * Each attachment type names its numeric id differently: `imgid`, `fileid`, `videoid` or
 * `audioid`.
 */
export type LockedImage = { url: string; imgid: number };
export type LockedFile = { url: string; fileid: number; fileName: string };
export type LockedVideo = { url: string; imageurl?: string; duration?: number; videoid: number };
/** `duration` in milliseconds. */
export type LockedAudio = { url: string; audioid: number; duration?: number };
/**
 * The union has no common tag, so test for the id field to find the kind, as in `'videoid' in
 * attachment`. `url` is the one field that all four share.
 */
export type LockedAttachment = LockedImage | LockedFile | LockedVideo | LockedAudio;

/** A list without entries is null. */
export type LockedMessageRequest = {
  /**
   * A number here, while `locked_message_price` in the record may also be a string, so convert it
   * before refilling an edit form.
   */
  messagePrice: number;
  /** null only where an edited message never had a text. */
  messageText: string | null;
  /**
   * A message with two pictures and nothing else sends two entries here and null in the other
   * three lists.
   */
  imagesArray: LockedImage[] | null;
  fileArray: LockedFile[] | null;
  videoArray: LockedVideo[] | null;
  audioArray: LockedAudio[] | null;
  /**
   * Fixed to true, so a request always announces a visible text and `visibleMessageText` can't be
   * left out.
   */
  visibleMessageAttachedFlag: true;
  visibleMessageText: string;
  /**
   * Both switches and the period are required in each request, also when the message doesn't
   * expire. A period of one day is 86400000.
   */
  isSwitchExpire: boolean;
  /** Free for everyone once expired. */
  isSwitchExpirePublic: boolean;
  /** Milliseconds, also while `isSwitchExpire` is off. */
  expiryPeriod: number;
  /**
   * May be an empty object, but can't be left out or null.
   */
  affiliateData: Partial<RewardInput>;
};

/**
 * Used for comments and offers. Editing and fetching the message itself use `messageID` instead,
 * so the two bodies are not interchangeable.
 */
export type OfMessage = { lockedMessageID: string };

/**
 * Editing or deleting a comment takes two ids: that of the message, and that of the comment as
 * `editMessageID` or `messageToDelete`.
 */
export type OwnerComment = { _id: string; comment: string; createdAt: string };

/**
 * The visible part is required while all the locked contents are optional, so a record can arrive
 * without them and a viewer must not assume that they are there.
 */
export type LockedMessageRecord = {
  id: string;
  purchasedFlag: boolean;
  isOwner: boolean;
  /** What the viewer pays now. */
  lockedMessagePrice: number;
  /** The list price. */
  locked_message_price: number | string;
  locked_message_url: string;
  locked_message_refcode: string;
  visible_message_flag: boolean;
  visible_message_text: string;
  locked_message_text?: string;
  locked_message_image?: LockedImage[];
  locked_message_video?: LockedVideo[];
  locked_message_file?: LockedFile[];
  locked_message_audio?: LockedAudio[];
  locked_message_comment?: OwnerComment[];
  offer_obj?: OfferEntry[];
  /** The buyer may type a code. */
  showCodeAdd?: boolean;
  messageExpired?: boolean;
  expire_message_flag?: boolean;
  expire_message_time_ms?: number;
  expire_message_public_flag?: boolean;
  /** Milliseconds; for the creator only. */
  expire_message_period?: number;
  /**
   * Optional, so a missing count is not the same as zero sales.
   */
  purchased_count?: number;
  /** Preformatted. */
  created_at: string;
  /**
   * The creator's names and picture can each be missing, so a display name needs a fallback.
   */
  creatorFirstName?: string;
  creatorLastName?: string;
  creatorProfilePic?: string;
  creatorUserName?: string;
  affiliateData?: AffiliateData;
};

/** With `parseUrlOnFrontEnd` the file's name is the last segment of `url` without its first 20 characters. */
export type UploadedDocument = { url: string; parseUrlOnFrontEnd?: boolean };

/**
 * The upload replies don't share a field name: pictures return `picurl`, files `url` and audio
 * `audiourl`. The caller has to copy the value into the attachment's `url` before sending. The
 * three fetches by id, refcode and admin view return the same record type.
 */
export const lockedMessageRows = {
  fetchUserCreatedLockedMessages: read('/api/account/fetchusercreatedlockedmessages'),
  fetchUserPurchasedLockedMessages: read('/api/account/fetchuserpurchasedlockedmessages'),
  sendLockedMessage: post<LockedMessageRequest & { channelID: string; channelType: ChatChannelType }>(
    '/api/sendlockedmessage',
    { changes: ['products'] },
  ),
  sendLockedMessageDirect: post<LockedMessageRequest, { id: string; refcode: string }>(
    '/api/sendlockedmessage/direct',
    { changes: ['products'] },
  ),
  editLockedMessage: post<LockedMessageRequest & { messageID: string }>('/api/sendlockedmessage/edit', {
    changes: ['products'],
  }),
  submitLockedMessageComment: post<OfMessage & { comment: string }>('/api/sendlockedmessage/newcomment', {
    changes: ['products'],
  }),
  submitEditedLockedMessageComment: post<OfMessage & { comment: string; editMessageID: string }>(
    '/api/sendlockedmessage/editcomment',
    { changes: ['products'] },
  ),
  deleteLockedMessageComment: post<OfMessage & { messageToDelete: string }>('/api/sendlockedmessage/deletecomment', {
    changes: [],
  }),
  fetchLockedMessage: read<{ messageID: string }, LockedMessageRecord>('/api/fetchlockedmessage'),
  fetchLockedMessageByRefCode: read<{ refCode: string }, LockedMessageRecord>('/api/fetchlockedmessage/refcode'),
  fetchLockedMessageAsAdmin: read<{ messageID: string }, LockedMessageRecord>('/api/fetchlockedmessage/adminview'),
  fetchUserLockedList: read('/api/account/fetchuserlockedlist'),
  uploadLockedMessageImage: upload<{ picurl: string }>('/api/account/uploadlockedmessageimage'),
  uploadLockedMessageFile: upload<UploadedDocument>('/api/account/uploadlockedmessagefile'),
  uploadLockedMessageVideo: upload('/api/account/uploadlockedmessagevideo'),
  uploadLockedMessageAudio: upload<{ audiourl: string }>('/api/account/uploadlockedmessageaudio'),
};
