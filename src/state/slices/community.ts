import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CommunityRecord } from '@/api/records';

/** The open community. Until its record has loaded, any field can be absent. */
type CommunityState = CommunityRecord & {
  communityType?: string;
  toBeNotified?: boolean;
  isCommunityOwner?: boolean;
  userId?: string;
  isForZireda?: boolean;
};

const initialState: CommunityState = {
  name: '',
  communityType: '',
  community_url_identifier: '',
  community_pic: null,
  toBeNotified: false,
  community_id: undefined,
  created_by: null,
  isCommunityOwner: false,
  userId: '',
  meta_data: { guidelines: '', is_company_needed: false, profile_label_colors: [] },
  device_limit: null,
  course_device_limit: null,
};

type MetaData = NonNullable<CommunityRecord['meta_data']>;

export const community = createSlice({
  name: 'community',
  initialState,
  reducers: {
    /** Keeps the current id, because the cached record has none. */
    setSingleComunity: ({ community_id }, { payload }: PayloadAction<CommunityState>) => ({
      ...payload,
      community_id: payload.community_id ?? community_id,
    }),
    setCommMetadata: (state, { payload }: PayloadAction<{ isCommunityOwner: boolean; userId: string }>) => {
      state.isCommunityOwner = payload.isCommunityOwner;
      state.userId = payload.userId;
    },
    setCommPicName: (state, { payload }: PayloadAction<Pick<CommunityState, 'community_pic' | 'name'>>) => {
      state.community_pic = payload.community_pic;
      state.name = payload.name;
    },
    setGuidelines: (state, { payload }: PayloadAction<{ guidelines: string }>) => {
      state.meta_data = { ...state.meta_data, guidelines: payload.guidelines };
    },
    setDeviceLimits: (
      state,
      { payload }: PayloadAction<Pick<CommunityState, 'device_limit' | 'course_device_limit'>>,
    ) => {
      state.device_limit = payload.device_limit;
      state.course_device_limit = payload.course_device_limit;
    },
    setCommunityId: (state, { payload }: PayloadAction<{ community_id: string }>) => {
      state.community_id = payload.community_id;
    },
    setIsCompanyNeeded: (state, { payload }: PayloadAction<MetaData['is_company_needed']>) => {
      state.meta_data = { ...state.meta_data, is_company_needed: payload };
    },
    setProfileLabelColors: (state, { payload }: PayloadAction<MetaData['profile_label_colors']>) => {
      state.meta_data = { ...state.meta_data, profile_label_colors: payload };
    },
  },
});

export const {
  setSingleComunity,
  setCommMetadata,
  setCommPicName,
  setGuidelines,
  setDeviceLimits,
  setCommunityId,
  setIsCompanyNeeded,
  setProfileLabelColors,
} = community.actions;
