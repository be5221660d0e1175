import type { Activity } from '@/api/records';

export type PostParams = {
  currentItem?: Partial<Activity>;
  /** Fetch the post by its id. */
  fromReport?: boolean;
  reloadFeedRequired?: boolean;
  /** The post's feed space; the app switches to it. */
  notifSpaceId?: string;
  fromForum?: boolean;
  fromBookmark?: boolean;
  openKeyboard?: boolean;
};

type FullScreenVideo = {
  playURL?: string;
  thumbnailUrl?: string;
  /** In seconds. */
  currentTime?: number;
};

export type PostsRoutes = {
  FeedScreen: undefined;
  CommentsScreen: PostParams | undefined;
  VideoPostFS: FullScreenVideo | undefined;
  BookmarkLists: undefined;

  CommunityInteraction: { isEdit?: boolean } | undefined;
  SharePost: { firstTimeUser?: boolean } | undefined;
  CommunityQuestion: undefined;
  CommunityPoll: undefined;
  EditPost: undefined;
  EditQuestion: undefined;
  EditPoll: undefined;

  ReportedPosts: undefined;
  ReportedComments: undefined;
};

export type PostsTabs = {
  Feed: undefined;
};
