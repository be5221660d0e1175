export type OfferingDashboardParams = {
  channelID: string;
  channelType?: string;
  /** An automation group's `c_type`. */
  automationType?: string;
  type?: 'Cohort';
};

export type CreatorRoutes = {
  MyDashboard: undefined;
  GraphFullScreen: { tabKey: string; index: number } | undefined;

  ChannelDashboard: OfferingDashboardParams | undefined;
  ChannelDashboardScreen: OfferingDashboardParams | undefined;
  WebinarDashboard: OfferingDashboardParams | undefined;
  CourseDashboard: OfferingDashboardParams | undefined;
  LockedMessageDashboard: OfferingDashboardParams | undefined;
  SingleSubscriptionSearch: OfferingDashboardParams | undefined;
  SingleWebinarSearch: OfferingDashboardParams | undefined;
  SingleCourseSearch: OfferingDashboardParams | undefined;
  SingleLockedMessageSearch: OfferingDashboardParams | undefined;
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
