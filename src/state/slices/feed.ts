import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { FeedPage } from '@/api/community/feed';
import type { ActivityRef } from '@/api/community/posts';
import type { Activity, PostAction, Tag } from '@/api/records';
import { POST_ACTIONS } from '@/config/community';

import { fieldSetter } from './fieldSetter';

/** A post, or an offering that the backend put between the posts. */
export type FeedItem = FeedPage['feed_data']['activities'][number];

/** The parameters that identify a feed. */
export type FeedChoice = { user_id?: string; community_id?: string; space_id?: string; sort?: string; tag?: string };

type FeedState = {
  /** The parameters the posts were loaded with. Undefined until the first page arrives. */
  shownChoice?: FeedChoice;
  pickedSort?: string;
  /** The key of the one video that may play. */
  currentVideo: string | null;
  activities: FeedItem[];
  /** The post being edited. */
  activeActivity: { activeItem?: Activity };
  /** Shown above the list; at most one post. */
  pinnedPosts: Activity[];
  bookmarks: Activity[];
  /** The posts of the open comments screens, by route key. */
  openPosts: Record<string, Activity>;
  loading: boolean;
  error: boolean;
  /** Something was added at the top. */
  scrollToTop: boolean;
  filterTag: Partial<Tag>;
  openFilterTag: boolean;
  isRefreshing: boolean;
  feedReloadRequire: boolean;
  /** Playback positions in seconds, by video URL. */
  feedVideosTimestamps: Record<string, number>;
};

const initialState: FeedState = {
  currentVideo: null,
  activities: [],
  activeActivity: {},
  pinnedPosts: [],
  bookmarks: [],
  openPosts: {},
  loading: true,
  error: false,
  scrollToTop: false,
  filterTag: {},
  openFilterTag: false,
  isRefreshing: false,
  feedReloadRequire: false,
  feedVideosTimestamps: {},
};

const idOf = (item: object | undefined) => (item as Partial<Activity> | undefined)?.foreign_id;

/** Matches by id. A post without an id matches nothing. */
export const isSame = (post: object) => (item: object | undefined) => !!idOf(post) && idOf(item) === idOf(post);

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

/** Given the current post, returns the fields to change. */
export type PostChange = (post: Activity) => Partial<Activity>;

type Choice = (post: Activity) => boolean;

/** Updates every copy of the matching posts, including those inside reshares. */
function changeAll(state: FeedState, of: Choice, change: PostChange) {
  const { activities, pinnedPosts, bookmarks, openPosts, activeActivity } = state;
  const shown = [...activities, ...pinnedPosts, ...bookmarks, ...Object.values(openPosts), activeActivity.activeItem];
  for (const post of shown as (Activity | undefined)[]) {
    for (const copy of [post, post?.reshare_activity]) if (copy && of(copy)) Object.assign(copy, change(copy));
  }
}

/** Updates one action in a post's menu. */
export const withAction =
  (type: string, to: Partial<PostAction>): PostChange =>
  ({ post_actions }) => ({
    post_actions: post_actions?.map((action) => (action.type === type ? { ...action, ...to } : action)),
  });

const asPinned = withAction(POST_ACTIONS.PIN_POST, { type: POST_ACTIONS.UNPIN_POST, name: 'Unpin Post' });
const asUnpinned = withAction(POST_ACTIONS.UNPIN_POST, { type: POST_ACTIONS.PIN_POST, name: 'Pin Post' });
const asBlocked = withAction(POST_ACTIONS.BLOCK_USER, { type: POST_ACTIONS.UNBLOCK_USER, name: 'Unblock User' });
const asUnblocked = withAction(POST_ACTIONS.UNBLOCK_USER, { type: POST_ACTIONS.BLOCK_USER, name: 'Block User' });

const byAuthorOf = (post: Pick<Activity, 'user_id'>) => (item: Activity) => item.user_id === post.user_id;

const set = fieldSetter<FeedState>();

export const feed = createSlice({
  name: 'feed',
  initialState,
  reducers: {
    setAllActivities: (state, { payload }: PayloadAction<FeedItem[] | undefined>) => {
      state.activities = payload ?? [];
    },
    setFeedPage: (
      state,
      { payload }: PayloadAction<{ choice?: FeedChoice; activities?: FeedItem[]; pins?: Activity[] }>,
    ) => {
      state.shownChoice = payload.choice;
      state.activities = payload.activities ?? [];
      state.pinnedPosts = payload.pins?.slice(0, 1) ?? [];
    },
    setPickedSort: set('pickedSort'),
    addNewActivity: (state, { payload }: PayloadAction<Activity>) => {
      state.activities.unshift(payload);
      state.scrollToTop = true;
    },
    cancelScrollTop: (state) => {
      state.scrollToTop = false;
    },
    /** Replaces every copy of a post with the backend's new version. */
    editActivity: (state, { payload }: PayloadAction<Activity>) => {
      if (state.pinnedPosts.some(isSame(payload))) state.pinnedPosts = [payload];
      if (isSame(payload)(state.activeActivity.activeItem)) state.activeActivity.activeItem = payload;
      state.bookmarks = state.bookmarks.map((post) => (isSame(payload)(post) ? payload : post));
      for (const [key, post] of Object.entries(state.openPosts)) {
        if (isSame(payload)(post)) state.openPosts[key] = payload;
      }
      replace(state, payload);
    },
    changeActivity: (state, { payload }: PayloadAction<{ post: ActivityRef; change: PostChange }>) => {
      changeAll(state, isSame(payload.post), payload.change);
    },
    setOpenPost: (state, { payload: { key, post } }: PayloadAction<{ key: string; post?: Activity }>) => {
      if (post) state.openPosts[key] = post;
      else delete state.openPosts[key];
    },
    deleteActivity: (state, { payload }: PayloadAction<Activity>) => {
      emptyPinnedSlot(state, payload);
      remove(state, payload);
    },
    pinActivity: (state, { payload }: PayloadAction<Activity>) => {
      const [pinnedSoFar] = state.pinnedPosts;
      if (pinnedSoFar) changeAll(state, isSame(pinnedSoFar), asUnpinned);
      changeAll(state, isSame(payload), asPinned);
      // Prefer the feed's copy: for a premium post it reveals less than the opened one.
      const post =
        ([...state.pinnedPosts, ...state.activities].find(isSame(payload)) as Activity | undefined) ?? payload;
      state.pinnedPosts = [{ ...post, ...asPinned(post) }];
    },
    unPinActivity: (state, { payload }: PayloadAction<Activity>) => {
      emptyPinnedSlot(state, payload);
      changeAll(state, isSame(payload), asUnpinned);
    },
    setPinnedPosts: set('pinnedPosts'),
    setActiveActivity: set('activeActivity'),
    /** Removes the post. The author's other posts stay, with an unblock action. */
    deleteUserActivityAndUpdateBlockState: (state, { payload }: PayloadAction<Activity>) => {
      emptyPinnedSlot(state, payload);
      remove(state, payload);
      changeAll(state, byAuthorOf(payload), asBlocked);
    },
    updateUserBlockStatus: (state, { payload }: PayloadAction<Pick<Activity, 'user_id'>>) => {
      changeAll(state, byAuthorOf(payload), asBlocked);
    },
    updateUserUnBlockStatus: (state, { payload }: PayloadAction<Pick<Activity, 'user_id'>>) => {
      changeAll(state, byAuthorOf(payload), asUnblocked);
    },
    reportUserPost: (state, { payload }: PayloadAction<Activity>) => {
      changeAll(state, isSame(payload), withAction(POST_ACTIONS.REPORT, { type: POST_ACTIONS.REPORTED }));
    },
    setBookmarksFeed: set('bookmarks'),
    removeFromBookmarksList: (state, { payload }: PayloadAction<string>) => {
      state.bookmarks = state.bookmarks.filter(({ foreign_id }) => foreign_id !== payload);
    },
    updateFeedReloadRequired: set('feedReloadRequire'),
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
  setFeedPage,
  setPickedSort,
  addNewActivity,
  cancelScrollTop,
  editActivity,
  changeActivity,
  setOpenPost,
  deleteActivity,
  pinActivity,
  unPinActivity,
  setPinnedPosts,
  setActiveActivity,
  deleteUserActivityAndUpdateBlockState,
  updateUserBlockStatus,
  updateUserUnBlockStatus,
  reportUserPost,
  setBookmarksFeed,
  removeFromBookmarksList,
  updateFeedReloadRequired,
  setFilterTag,
  setOpenFilterSheet,
  setRefreshing,
  setFeedVideoTimestamp,
  setVideo,
} = feed.actions;
