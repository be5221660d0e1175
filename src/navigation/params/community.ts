export type CommunityRoutes = {
  NotificationCenter: undefined;

  Communities: undefined;
  Landing: undefined;
  UserLandingPage: undefined;

  CommunityForm: undefined;
  CommunityName: undefined;
  CommunityAddPicture: undefined;
  CommunityDescribeSelf: undefined;
  CommunityPaid: undefined;
  CommunitySubscription: undefined;
  CommWhoCanJoin: undefined;
  CommunityQuestions: undefined;
  CommunityNotify: undefined;
  CommunityStartReady: undefined;
  CommunityFirstTimeFeed: undefined;

  CommunityProfile: { isSelfUser?: boolean } | undefined;
  CommunityGuidelines: { fromBanner?: boolean } | undefined;
  AddFeed: undefined;

  CommunitySettings: undefined;
  ModeratorSettings: undefined;
  AsstModeratorSettings: undefined;

  CommMembers: undefined;
  BlockedMembers: undefined;
  MiscSettings: undefined;

  AddNewBanner: undefined;
  SortBanner: undefined;
  CommNotificationSettings: undefined;

  LeaderBoard: undefined;
  LBSettings: undefined;

  TestimonialsList: undefined;
  TestimonialForm: undefined;
  TestimonialSubmissions: { fromNotification?: boolean } | undefined;
};

export type CommunityHomeTabs = {
  Communities: undefined;
};
