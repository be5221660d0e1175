import type { Activity } from '@/api/records';

export type PostParams = {
  currentItem?: Partial<Activity>;
  /** The post is read by its id. */
  fromReport?: boolean;
  reloadFeedRequired?: boolean;
  /** The feed space of the post; the app changes to it. */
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
  height?: number;
  width?: number;
};

export type PostsRoutes = {
  FeedScreen: undefined;
  CommentsScreen: PostParams | undefined;
  VideoPostFS: FullScreenVideo | undefined;
  BookmarkLists: undefined;

  CommunityInteraction: { isEdit?: boolean } | undefined;
  SharePost: undefined;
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
