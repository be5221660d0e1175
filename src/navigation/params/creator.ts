export type CreatorRoutes = {
  MyDashboard: undefined;
  GraphFullScreen: undefined;

  ChannelDashboard: { channelID: string; channelType: string; automationType?: string } | undefined;
  ChannelDashboardScreen: undefined;
  WebinarDashboard: { channelID: string; channelType: 'ZoveWebinar' } | undefined;
  CourseDashboard: undefined;
  LockedMessageDashboard: undefined;
  SingleSubscriptionSearch: undefined;
  SingleWebinarSearch: undefined;
  SingleCourseSearch: undefined;
  SingleLockedMessageSearch: undefined;
  SubscriptionStop: undefined;

  SupportSettings: undefined;

  Affiliate: undefined;
  AffiliateLedger: undefined;
  Refer: undefined;

  Invoice: undefined;
  GSTDetails: undefined;

  SendTipScreen: undefined;
  SuperThanks: undefined;
  ListsReceivedTips: undefined;

  CoinLedger: undefined;

  CollaboratorIntroduction: undefined;
  AddCollaborator: undefined;
  AddCollabNumberScreen: undefined;
  VerifyCollabNumberScreen: undefined;
};

export type CreatorTabs = {
  Dashboard: undefined;
};
