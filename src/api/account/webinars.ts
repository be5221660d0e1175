import type { AffiliateData, Faq, RewardInput } from '../records';
import { post, read, type RefCode } from '../row';
import type { AutomationGroupRecord, ChatTexts } from './automationGroups';
import type { Created, CreatorProfile } from './channels';
import type { OfferEntry } from './coupons';

/** `duration` in seconds. */
export type WebinarRecording = { url: string; imageUrl: string; duration: number };

export type WebinarRecord = {
  _id: string;
  /** Takes precedence over `_id`. */
  id?: string;
  title: string;
  description: string;
  pic?: string;
  fees: number;
  date: string;
  /** The page leaves out the date. */
  no_show_period?: boolean;
  isEditable?: boolean;
  perks: string[];
  faqs: Faq[];
  state?: Record<
    'free_for_premium_users' | 'available_for_all_users' | 'only_for_premium_members' | 'is_free',
    boolean
  >;
  c_welcome_msg?: string;
  c_prefix?: string;
  c_status?: AutomationGroupRecord['c_status'];
  c_published_flag: boolean;
  c_url_prefix: string;
  c_url_identifier: string;
  urlToShare?: string;
  introUrl?: { type: string; url: string };
  media_object?: { type: string; url: string }[];
  lessons?: { title: string; videoUrl: string }[];
  recording_obj?: { video_data?: WebinarRecording[] };
  panelist_data?: unknown[];
  automation_data?: { uniqueLink: string };
  isOwner: boolean;
  isPurchased: boolean;
  ignore_from_master_subscription?: boolean;
  isAffiliateApplicableForSharing?: boolean;
  affiliateData?: AffiliateData;
  offer_obj?: OfferEntry[];
  ship_ids?: string[];
  is_redirection_needed_on_package_crud_page?: boolean;
};

type WebinarReply = { webinarData: WebinarRecord; creatorProfile: CreatorProfile };

export type WebinarInput = ChatTexts & {
  title: string;
  description: string | null;
  pic: string | null;
  /** The start, ISO 8601 in UTC. */
  date: string;
  /** As typed. */
  fees: string | null;
  perks: string[];
  affiliateData: RewardInput;
  faqs: Faq[];
  state: Record<'free_for_premium_users' | 'available_for_all_users' | 'only_for_premium_members' | 'is_free', boolean>;
};

export const webinarRows = {
  fetchUserCreatedWebinars: read('/api/fetchwebinardetailsfromid/v1/fetchcreatedwebinars'),
  fetchUserPurchasedWebinars: read('/api/fetchwebinardetailsfromid/v1/fetchjoinedwebinars'),
  getWebinarFromId: read<{ webinarID: string }, WebinarReply>(
    '/api/fetchwebinardetailsfromid/v1/fetchwebinardetailsfromid',
  ),
  getWebinarFromRefcode: read<RefCode, WebinarReply>('/api/fetchwebinardetailsfromid/v1/fetchwebinardetailsfromcode'),
  stopSellingWebinar: post<{ webinarID: string }>('/api/webinar/v1/stopselling', { changes: ['products', 'events'] }),
  resumeSellingWebinar: post<{ webinarID: string }>('/api/webinar/v1/startselling', {
    changes: ['products', 'events'],
  }),
  editWebinarDetails: post<WebinarInput & { webinarID: string }>('/api/webinar/v1/editdetails', {
    changes: ['products', 'events'],
  }),
  createWebinarRequest: post<WebinarInput, Created<'webinarID'>>('/api/webinar/v1/add', {
    changes: ['products', 'events'],
  }),
};
