import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CommunityDetails, WebinarConfig } from '@/api/community/communities';
import type { PersonName } from '@/api/records';

import { fieldSetter } from './fieldSetter';

/** Community details that the tabs load at start-up. */
type ActiveComm = {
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
  setCreatorDetails,
  setCommunityConfig,
  setCommunityDomain,
  setCommWebinarConfig,
  setSendPn,
  setSettings,
  setHasDetails,
} = activeComm.actions;
