import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CommunityDetails, WebinarConfig } from '@/api/community/communities';
import type { Activity, PersonName } from '@/api/records';

import { fieldSetter } from './fieldSetter';

/** Community details that the tabs load at start-up. */
type ActiveComm = {
  community_details?: object;
  activityId?: string | null;
  userId?: string | null;
  fullScreen?: boolean;
  pinnedPostId?: string;
  deletedPostId?: string;
  newPost?: object;
  editedPosts?: Activity[];
  /** The `foreign_id` of the post edited last. */
  latestEditId?: string;
  creatorDetails?: Partial<PersonName>;
  communityConfig?: CommunityDetails['config'];
  webinarConfig?: Partial<WebinarConfig>;
  communityDomain?: string;
  sendPnToCreatorOnPost?: boolean;
  sendPnToModeratorOnPost?: boolean;
  communitySettings?: CommunityDetails['settings'];
  /** Until this is set, the fields above hold defaults, not the community's values. */
  hasDetails?: boolean;
};

const initialState: ActiveComm = {
  community_details: {},
  activityId: null,
  userId: null,
  fullScreen: false,
  pinnedPostId: '',
  deletedPostId: '',
  newPost: {},
  editedPosts: [],
  latestEditId: '',
  creatorDetails: {},
  communityConfig: { club_offerings_purchases: false, chat_support_redirect_url: '' },
  webinarConfig: { hide_past_webinar: true, hide_past_webinar_with_no_recording: false },
  communityDomain: '',
  sendPnToCreatorOnPost: false,
  sendPnToModeratorOnPost: false,
  communitySettings: {},
};

const set = fieldSetter<ActiveComm>();

export const activeComm = createSlice({
  name: 'activeComm',
  initialState,
  reducers: {
    setActiveComunity: (_state, { payload }: PayloadAction<ActiveComm>) => payload,
    setPinnedPostId: set('pinnedPostId'),
    resetActiveCommunity: () => ({}),
    setCreatorDetails: set('creatorDetails'),
    setCommunityConfig: set('communityConfig'),
    setCommunityDomain: set('communityDomain'),
    setCommWebinarConfig: set('webinarConfig'),
    setSendPn: (
      state,
      { payload }: PayloadAction<Pick<ActiveComm, 'sendPnToCreatorOnPost' | 'sendPnToModeratorOnPost'>>,
    ) => {
      state.sendPnToCreatorOnPost = payload.sendPnToCreatorOnPost;
      state.sendPnToModeratorOnPost = payload.sendPnToModeratorOnPost;
    },
    setSettings: set('communitySettings'),
    setHasDetails: set('hasDetails'),
  },
});

export const {
  setActiveComunity,
  setPinnedPostId,
  resetActiveCommunity,
  setCreatorDetails,
  setCommunityConfig,
  setCommunityDomain,
  setCommWebinarConfig,
  setSendPn,
  setSettings,
  setHasDetails,
} = activeComm.actions;
