import type { AffiliateData, OfferedPlan } from '../records';
import { post } from '../row';
import type { OfferEntry } from './lockedMessages';

/** A paid or free channel or group. */
export type ChannelRecord = {
  /** Also the id of its channel on the chat service. */
  _id: string;
  id?: string;
  c_n: string;
  c_pic?: string;
  c_des?: string;
  verified?: boolean;
  c_paid_flag: boolean;
  c_published_flag: boolean;
  /** "Private" hides the number of subscribers. */
  c_view_privacy?: 'Private' | 'Public';
  c_url_prefix: string;
  c_url_identifier: string;
  urlToShare: string;
  c_plan_array?: OfferedPlan[];
  c_earnings?: { totalSubscriptionsFromZove?: number };
  creatorAffiliateEarning?: { affiliatePurchasedCount?: number };
  isAffiliateApplicableForSharing?: boolean;
  affiliateData?: AffiliateData;
  offer_obj?: OfferEntry[];
};

export type CreatorProfile = { f_n?: string; l_n?: string; p_pic?: string };

/** Members go by their ids on the chat service, here and below. */
type Subscribers = { channelID: string; subcribersIDArray: string[] };
type Admins = { channelID: string; adminIDArray: string[] };
type Member = { channelID: string; selectedMember: string };

type Category = { channelID: string | null; categoryArray: [string] };

type SharedBy = { shared_by_ref_code?: string };

type ChannelDetails = {
  channelData: ChannelRecord;
  creatorProfile?: CreatorProfile;
  /** The packages that hold the offering. */
  ship_ids?: string[];
  is_redirection_needed_on_package_crud_page?: boolean;
};

export const channels = {
  addSubscribersToChannel: post<Subscribers, { channelID?: string }>('/api/createchannel/addsubscribers'),
  addCategoryToChannel: post<Category>('/api/createchannel/addcategory'),
  addCategoryToGroup: post<Category>('/api/creategroup/addcategory'),
  addAdminToChannel: post<Member>('/api/createchannel/addadmin'),
  addAdminToGroup: post<Member>('/api/creategroup/addadmin'),
  addAdminsToChannel: post<Admins>('/api/createchannel/addadmins'),
  addAdminsToGroup: post<Admins>('/api/creategroup/addadmins'),
  removeMemberFromChannel: post<Member>('/api/createchannel/removemember'),
  removeMemberFromGroup: post<Member>('/api/creategroup/removemember'),
  removeAdminFromChannel: post<Member>('/api/createchannel/removeadmin'),
  removeAdminFromGroup: post<Member>('/api/creategroup/removeadmin'),
  addSubscribersToGroup: post<Subscribers, { channelID?: string }>('/api/creategroup/addsubscribers'),
  fetchChannelDetailsFromID: post<SharedBy & { channelID: string }, ChannelDetails>('/api/fetchchanneldetailsfromid'),
  fetchChannelDetailsFromIDV2: post<{ channelID: string }, { channelData: ChannelRecord }>(
    '/api/fetchchanneldetailsfromid/v2/fetchchanneldetailsfromid',
  ),
  fetchGroupDetailsFromID: post<SharedBy & { channelID: string }, ChannelDetails>('/api/fetchgroupdetailsfromid'),
  fetchGroupDetailsFromIDV2: post<{ channelID: string }, { channelData: ChannelRecord }>(
    '/api/fetchgroupdetailsfromid/v2/fetchgroupdetailsfromid',
  ),
  fetchChannelDetailsFromRefCode: post<SharedBy & { refCode: string }, { channelDetail: ChannelRecord }>(
    '/api/fetchchanneldetailsfromrefcode',
  ),
  fetchGroupDetailsFromRefCode: post<SharedBy & { refCode: string }, { channelDetail: ChannelRecord }>(
    '/api/fetchgroupdetailsfromrefcode',
  ),
  fetchPaidGroupDetails: post('/api/fetchpaidgroup'),
};
