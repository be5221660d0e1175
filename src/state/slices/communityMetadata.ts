import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type {
  CommunityFacts,
  CommunityRoles,
  FeaturedTool,
  KycDetails,
  MoneyConfig,
  ToolEntry,
} from '@/api/account/settings';
import type { FeedBanner } from '@/api/community/banners';
import type { BottomTab, FeedType, SidePanelItem } from '@/api/records';

import { fieldSetter } from './fieldSetter';

type UserDetails = { fn?: string; ln?: string; pic?: string; e_m?: string; p_n?: string; p_u?: boolean };

/** The signed-in member's role, permissions, tabs and feature flags in this community. */
export type CommunityMetadata = Omit<CommunityRoles, 'user_role'> &
  CommunityFacts & {
    isBlocked?: boolean;
    doUpdate?: boolean;
    optionalUpdate?: boolean;
    optionalUpdateString?: string;
    optionalUpdateColor?: string;
    commUnAvailable?: boolean;
    isOwner?: boolean;
    userId?: string;
    show_purchased_events_on_feed?: boolean;
    /** "USER", "ADMIN", "SUPPORT_AGENT" … */
    userRole?: string;
    permissions?: Record<string, unknown>;
    bottom_tabs?: BottomTab[];
    userDetails?: UserDetails;
    feedBanner?: FeedBanner[];
    merge_events_webinars?: boolean;
    toggles_for_events?: boolean;
    exclusive_content_premium?: boolean;
    p_n?: string;
    /** The maximum size of a post's video, in MB. */
    max_file_size_feed?: number;
    tools?: ToolEntry[];
    davozuv?: FeaturedTool;
    sidePanel?: SidePanelItem[];
    /** Sent to partner pages instead of the member's token. */
    toolsSecretKey?: string;
    feedTypes?: FeedType[];
    money?: MoneyConfig;
  };

/** True if the member must answer the community's questions before the home opens. */
export const mustAnswer = (kyc?: KycDetails) => !!kyc?.is_required && !!kyc.data && !kyc.is_verified;

const initialState: CommunityMetadata = {
  isBlocked: false,
  doUpdate: false,
  commUnAvailable: false,
  isOwner: false,
  userId: '',
  can_create_post: false,
  can_create_locked_message: false,
  can_comment: true,
  userRole: '',
  bottom_tabs: [],
  userDetails: { fn: '', ln: '', pic: '' },
  feedBanner: [],
  merge_events_webinars: false,
  toggles_for_events: false,
  exclusive_content_premium: false,
  offeringTabNames: [
    { label: 'courses', value: 'Courses' },
    { label: 'webinars', value: 'Webinars' },
    { label: 'locked_messages', value: 'Locked Messages' },
    { label: 'automation_groups', value: 'WhatsApp & Telegram' },
    { label: 'groups_channels', value: 'Groups & Channels' },
    { label: 'one_v_one', value: 'One On One' },
    { label: 'external_offerings', value: 'More Offerings' },
    { label: 'cohorts', value: 'Cohorts' },
  ],
  feedTypes: [],
  money: {},
};

const set = fieldSetter<CommunityMetadata>();

export const communityMetadata = createSlice({
  name: 'communityMetadata',
  initialState,
  reducers: {
    setCommunityMetadata: (_state, { payload }: PayloadAction<CommunityMetadata>) => payload,
    /** Keeps the banners: with feed spaces they are loaded separately, per space. */
    setCommunityMetadataV2: ({ feedBanner }, { payload }: PayloadAction<CommunityMetadata>) => ({
      ...payload,
      feedBanner,
    }),
    setUserDetails: (state, { payload }: PayloadAction<Pick<UserDetails, 'fn' | 'ln' | 'pic' | 'e_m'>>) => {
      state.userDetails = { ...state.userDetails, ...payload };
    },
    setFeedBanner: set('feedBanner'),
    setBottomTabs: set('bottom_tabs'),
    setFeedTypes: set('feedTypes'),
    setKycDetails: set('kyc_details'),
    setHasMasterPackage: set('user_purchased_master_package'),
  },
});

export const {
  setCommunityMetadata,
  setCommunityMetadataV2,
  setUserDetails,
  setFeedBanner,
  setBottomTabs,
  setFeedTypes,
  setKycDetails,
  setHasMasterPackage,
} = communityMetadata.actions;
