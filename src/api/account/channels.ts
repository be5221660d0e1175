import type { AffiliateData, OfferedPlan, PlanInput, RewardInput } from '../records';
import { post, read, upload } from '../row';
import type { OfferEntry } from './coupons';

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

type Category = { channelID: string | null; categoryArray: [string] };

type SharedBy = { shared_by_ref_code?: string };

export type ChannelDetails = {
  channelData: ChannelRecord;
  creatorProfile?: CreatorProfile;
  /** The packages that hold the offering. */
  ship_ids?: string[];
  is_redirection_needed_on_package_crud_page?: boolean;
};

type Visibility = 'Private' | 'Public';

/** Without its id the offering was not created, whatever the status. */
export type Created<Id extends string> = Partial<Record<Id, string>> & {
  is_redirection_needed_on_package_crud_page?: boolean;
};

type ChannelInfo = { channelName: string; channelDescription: string | null; channelLogo: string | null };

type FreeChannel = ChannelInfo & { channelPaidFlag: false };

type PaidChannel = ChannelInfo & {
  channelPaidFlag: true;
  paymentPeriods: PlanInput[];
  affiliateData: RewardInput;
};

type CreatedChannel = Created<'channelID'> & {
  /** "Private" when absent. */
  viewFlag?: Visibility;
  urlText?: string;
  urlIdentifier?: string;
  paidFlag?: boolean;
};

export type PaidOffering = {
  title: string;
  description: string | null;
  coverPic: string | null;
  plans: PlanInput[];
  channelPaidFlag: true;
  affiliateData: RewardInput;
};

type ChannelEdit = { channelID: string } & (PaidOffering | FreeChannel);

type OldChannelEdit =
  | (ChannelInfo & {
      updateType: 'updateNameDescription';
      channelID: string | null;
      channelPaidFlag: boolean;
      channelMonthlyPrice: number | null;
      /** Days. */
      channelFreePeriod: number | null;
      paymentMode: 'monthly' | 'one-time';
      channelOneTimePrice: string | null;
    })
  | {
      updateType: 'updateviewflag';
      channelID: string;
      /** "Public": found in search and on the owner's profile. */
      viewFlag: Visibility;
      /** "Public": everyone sees the number of subscribers. */
      viewFlagPrivacy: Visibility;
      channelPrivacyFlag?: boolean;
    };

export const channelRows = {
  fetchChannelSettings: read('/api/account/fetchchannelsettings'),
  addCategoryToChannel: post<Category>('/api/createchannel/addcategory', { changes: ['products', 'chats'] }),
  addCategoryToGroup: post<Category>('/api/creategroup/addcategory', { changes: ['products', 'chats'] }),
  fetchChannelDetailsFromID: read<SharedBy & { channelID: string }, ChannelDetails>('/api/fetchchanneldetailsfromid'),
  fetchChannelDetailsFromIDV2: read<{ channelID: string }, { channelData: ChannelRecord }>(
    '/api/fetchchanneldetailsfromid/v2/fetchchanneldetailsfromid',
  ),
  fetchGroupDetailsFromID: read<SharedBy & { channelID: string }, ChannelDetails>('/api/fetchgroupdetailsfromid'),
  fetchGroupDetailsFromIDV2: read<{ channelID: string }, { channelData: ChannelRecord }>(
    '/api/fetchgroupdetailsfromid/v2/fetchgroupdetailsfromid',
  ),
  fetchChannelDetailsFromRefCode: read<SharedBy & { refCode: string }, { channelDetail: ChannelRecord }>(
    '/api/fetchchanneldetailsfromrefcode',
  ),
  fetchGroupDetailsFromRefCode: read<SharedBy & { refCode: string }, { channelDetail: ChannelRecord }>(
    '/api/fetchgroupdetailsfromrefcode',
  ),
  fetchPaidGroupDetails: read('/api/fetchpaidgroup'),
  createChannel: post<PaidChannel | FreeChannel, CreatedChannel>('/api/createchannel/v2/add', {
    changes: ['products', 'chats', 'network'],
  }),
  createGroup: post<PaidChannel | FreeChannel, CreatedChannel>('/api/creategroup/v2/add', {
    changes: ['products', 'chats', 'network'],
  }),
  editChannel: post<OldChannelEdit>('/api/createchannel/edit', { changes: ['products', 'chats', 'network'] }),
  editPaidChannel: post<ChannelEdit>('/api/createchannel/v2/edit', { changes: ['products', 'chats', 'network'] }),
  editPaidGroup: post<ChannelEdit>('/api/creategroup/v2/edit', { changes: ['products', 'chats', 'network'] }),
  editGroup: post<OldChannelEdit>('/api/creategroup/edit', { changes: ['products', 'chats', 'network'] }),
  uploadChannelLogo: upload<{ logourl: string }>('/api/account/logouploadchannel'),
  uploadGroupLogo: upload<{ logourl: string }>('/api/account/logouploadgroup'),
};
