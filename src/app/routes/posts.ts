import { lazy } from 'react';

import type { PostsRoutes, PostsTabs } from '@/navigation/params/posts';
import { FeedScreen } from '@/screens/posts/feed/FeedScreen';

import type { Rows } from '../RouteStack';

export const postsRoutes = {
  FeedScreen: { screen: FeedScreen },
  CommentsScreen: { screen: lazy(() => import('@/screens/posts/comments/CommentsScreen')) },
  VideoPostFS: { screen: lazy(() => import('@/screens/posts/cards/video/VideoPostFS')) },
  BookmarkLists: { screen: lazy(() => import('@/screens/posts/bookmarks/BookmarkLists')) },

  CommunityInteraction: { screen: lazy(() => import('@/screens/posts/compose/CommunityInteraction')) },
  SharePost: { screen: lazy(() => import('@/screens/posts/compose/post/SharePost')) },
  CommunityQuestion: { screen: lazy(() => import('@/screens/posts/compose/vote/CommunityQuestion')) },
  CommunityPoll: { screen: lazy(() => import('@/screens/posts/compose/vote/CommunityPoll')) },
  EditPost: { screen: lazy(() => import('@/screens/posts/compose/post/EditPost')) },
  EditQuestion: { screen: lazy(() => import('@/screens/posts/compose/vote/EditQuestion')) },
  EditPoll: { screen: lazy(() => import('@/screens/posts/compose/vote/EditPoll')) },

  ReportedPosts: { screen: lazy(() => import('@/screens/posts/reports/ReportedPosts')) },
  ReportedComments: { screen: lazy(() => import('@/screens/posts/reports/ReportedComments')) },
} satisfies Rows<PostsRoutes>;

export const postsTabs = {
  Feed: { screen: FeedScreen },
} satisfies Rows<PostsTabs>;
