import type { Activity } from '@/api/records';

import type { LinkedOffering } from './links';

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

export type CommunityRoutes = {
  DevaDaveWebView: { domain?: string; redirection_path?: string } | undefined;
  RavOvuro: undefined;
  AsstModeratorSettings: undefined;
  TestimonialSubmissions: { fromNotification?: boolean } | undefined;
  Communities: undefined;
  FeedScreen: undefined;
  Landing: undefined;
  SharePost: undefined;
  CommunityQuestion: undefined;
  CommunityPoll: undefined;
  CommentsScreen: PostParams | undefined;
  EditPost: undefined;
  EditQuestion: undefined;
  EditPoll: undefined;
  UserLandingPage: undefined;
  CommNotificationSettings: undefined;
  CommMembers: undefined;
  ReportedPosts: undefined;
  ReportedComments: undefined;
  BlockedMembers: undefined;
  EventsList: undefined;
  SingleEvent: LinkedOffering<'itemId'> | undefined;
  EventsCreate: undefined;
  AddNewBanner: undefined;
  CommunityInteraction: { isEdit?: boolean } | undefined;
  LeaderBoard: undefined;
  LBSettings: undefined;
  NewsPages: undefined;
  CreateNews: undefined;
  AddOppurtunity: undefined;
  ListOppurtunities: undefined;
  OppurtunityView: undefined;
  Listings: { name?: 'Banners' | 'News Listing' } | undefined;
  AddExternalProducts: undefined;
  AddExclusiveContent: undefined;
  MiscSettings: undefined;
  PoSCalculator: undefined;
  BookmarkLists: undefined;
  VideoPostFS: FullScreenVideo | undefined;
  Network: { data?: boolean } | undefined;
  PeopleSearch: undefined;
  PeopleProfile: { userID?: string } | undefined;
  TestimonialsList: undefined;
  TestimonialForm: undefined;
};
