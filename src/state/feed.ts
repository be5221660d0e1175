import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { FeedPage } from '@/api/community/feedPages';
import type { Activity, PostAction, Tag } from '@/api/records';
import { POST_ACTIONS } from '@/config/community';

import { type ActiveActivity, noActiveActivity } from './activeActivity';
import { fieldSetter } from './fieldSetter';

/** A post, or an offering that the backend put between the posts. */
export type FeedItem = FeedPage['feed_data']['activities'][number];

type FeedState = {
  /** The key of the one video that may play. */
  currentVideo: string | null;
  activities: FeedItem[];
  activeActivity: ActiveActivity & { doNotUpdate?: boolean };
  /** Above the list: one post or none. */
  pinnedPosts: Activity[];
  bookmarks: Activity[];
  loading: boolean;
  error: boolean;
  /** Something was added at the top. */
  scrollToTop: boolean;
  inViewPosts: FeedItem[];
  muted: boolean;
  commentsScreen: boolean;
  filterTag: Partial<Tag>;
  openFilterTag: boolean;
  isRefreshing: boolean;
  feedReloadRequire: boolean;
  /** Seconds, by the video's address. */
  feedVideosTimestamps: Record<string, number>;
};

const initialState: FeedState = {
  currentVideo: null,
  activities: [],
  activeActivity: noActiveActivity,
  pinnedPosts: [],
  bookmarks: [],
  loading: true,
  error: false,
  scrollToTop: false,
  inViewPosts: [],
  muted: true,
  commentsScreen: false,
  filterTag: {},
  openFilterTag: false,
  isRefreshing: false,
  feedReloadRequire: false,
  feedVideosTimestamps: {},
};

const idOf = (item: object | undefined) => (item as Partial<Activity> | undefined)?.foreign_id;

/** A post without an id is none of the others. */
const isSame = (post: object) => (item: object | undefined) => !!idOf(post) && idOf(item) === idOf(post);

function replace(state: FeedState, post: Activity | undefined) {
  const index = post ? state.activities.findIndex(isSame(post)) : -1;
  if (post && index >= 0) state.activities[index] = post;
}

function remove(state: FeedState, post: Activity) {
  state.activities = state.activities.filter((item) => !isSame(post)(item));
}

function emptyPinnedSlot(state: FeedState, post: Activity) {
  if (state.pinnedPosts.some(isSame(post))) state.pinnedPosts = [];
}

/** Turns one entry of a post's menu into another wherever the post's menu has it. */
function changeAction(state: FeedState, of: (item: Activity) => boolean, type: string, to: Partial<PostAction>) {
  for (const item of state.activities) {
    if (!('post_actions' in item) || !of(item)) continue;
    for (const action of item.post_actions ?? []) if (action.type === type) Object.assign(action, to);
  }
}

const set = fieldSetter<FeedState>();

export const feed = createSlice({
  name: 'feed',
  initialState,
  reducers: {
    setAllActivities: (state, { payload }: PayloadAction<FeedItem[] | undefined>) => {
      state.activities = payload ?? [];
    },
    addNewActivity: (state, { payload }: PayloadAction<Activity>) => {
      state.activities.unshift(payload);
      state.scrollToTop = true;
    },
    cancelScrollTop: (state) => {
      state.scrollToTop = false;
    },
    editActivity: (state, { payload }: PayloadAction<Activity>) => {
      if (state.pinnedPosts.some(isSame(payload))) state.pinnedPosts = [payload];
      if (isSame(payload)(state.activeActivity.activeItem)) state.activeActivity.activeItem = payload;
      replace(state, payload);
    },
    deleteActivity: (state, { payload }: PayloadAction<Activity>) => {
      emptyPinnedSlot(state, payload);
      remove(state, payload);
    },
    pinActivity: (state, { payload }: PayloadAction<Activity>) => {
      const [pinnedSoFar] = state.pinnedPosts;
      replace(state, payload);
      if (pinnedSoFar && !isSame(payload)(pinnedSoFar)) {
        changeAction(state, isSame(pinnedSoFar), POST_ACTIONS.UNPIN_POST, {
          type: POST_ACTIONS.PIN_POST,
          name: 'Pin Post',
        });
      }
      state.pinnedPosts = [payload];
    },
    unPinActivity: (state, { payload }: PayloadAction<Activity>) => {
      emptyPinnedSlot(state, payload);
      replace(state, payload);
    },
    resetPinActity: (state) => {
      state.pinnedPosts = [];
    },
    resetActivities: (state) => {
      state.activities = [];
    },
    setActiveActivity: (state, { payload }: PayloadAction<FeedState['activeActivity']>) => {
      state.activeActivity = payload;
      if (!payload.doNotUpdate) replace(state, payload.activeItem as Activity);
    },
    resetActiveActivities: (state) => {
      state.activeActivity = noActiveActivity;
    },
    /** The post goes; the author's other posts stay and offer to unblock. */
    deleteUserActivityAndUpdateBlockState: (state, { payload }: PayloadAction<Activity>) => {
      emptyPinnedSlot(state, payload);
      remove(state, payload);
      changeAction(state, (item) => item.user_id === payload.user_id, POST_ACTIONS.BLOCK_USER, {
        type: POST_ACTIONS.UNBLOCK_USER,
        name: 'Unblock User',
      });
    },
    updateUserUnBlockStatus: (state, { payload }: PayloadAction<Activity>) => {
      changeAction(state, (item) => item.user_id === payload.user_id, POST_ACTIONS.UNBLOCK_USER, {
        type: POST_ACTIONS.BLOCK_USER,
        name: 'Block User',
      });
    },
    reportUserPost: (state, { payload }: PayloadAction<Activity>) => {
      changeAction(state, isSame(payload), POST_ACTIONS.REPORT, { type: POST_ACTIONS.REPORTED });
    },
    setBookmarksFeed: set('bookmarks'),
    removeFromBookmarksList: (state, { payload }: PayloadAction<string>) => {
      state.bookmarks = state.bookmarks.filter(({ foreign_id }) => foreign_id !== payload);
    },
    updateFeedReloadRequired: set('feedReloadRequire'),
    setInCommentsScreen: set('commentsScreen'),
    updateInViewPosts: set('inViewPosts'),
    setMuted: set('muted'),
    setFilterTag: (state, { payload }: PayloadAction<Partial<Tag> | null | undefined>) => {
      state.filterTag = payload ?? {};
    },
    setOpenFilterSheet: set('openFilterTag'),
    setRefreshing: set('isRefreshing'),
    setFeedVideoTimestamp: (state, { payload }: PayloadAction<{ url: string; timestamp: number }>) => {
      state.feedVideosTimestamps[payload.url] = payload.timestamp;
    },
    setVideo: set('currentVideo'),
  },
});

export const {
  setAllActivities,
  addNewActivity,
  cancelScrollTop,
  editActivity,
  deleteActivity,
  pinActivity,
  unPinActivity,
  resetPinActity,
  resetActivities,
  setActiveActivity,
  resetActiveActivities,
  deleteUserActivityAndUpdateBlockState,
  updateUserUnBlockStatus,
  reportUserPost,
  setBookmarksFeed,
  removeFromBookmarksList,
  updateFeedReloadRequired,
  setInCommentsScreen,
  updateInViewPosts,
  setMuted,
  setFilterTag,
  setOpenFilterSheet,
  setRefreshing,
  setFeedVideoTimestamp,
  setVideo,
} = feed.actions;
