import type { AffiliateLink } from '../../api/account/affiliates';

export type OfferingDashboardParams = {
  channelID: string;
  channelType?: string;
  /** An automation group's `c_type`. */
  automationType?: string;
  type?: 'Cohort';
};

/** The shared offering and its owner, as the ledger's header shows them. */
export type AffiliateLedgerParams = {
  offeringId: string;
  offeringType: AffiliateLink['offering_type'];
  c_n?: string;
  c_pic?: string;
  c_d?: string;
  /** Without the scheme. */
  urlToShare?: string;
  f_n?: string;
  l_n?: string;
  verified?: boolean;
  userId?: string;
  c_status?: string;
  c_type?: string;
};

export type TipReceiver = {
  u_id?: string;
  f_n?: string;
  l_n?: string;
  u_n?: string;
  p_pic?: string;
  verified?: boolean;
};

type CollaborationParams = { channelID?: string | null; channelType?: string | null };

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
  AffiliateLedger: AffiliateLedgerParams | undefined;
  Refer: undefined;

  Invoice: undefined;
  GSTDetails: undefined;

  SendTipScreen: { userData?: TipReceiver } | undefined;
  SuperThanks: undefined;
  ListsReceivedTips: undefined;

  CoinLedger: undefined;

  CollaboratorIntroduction: CollaborationParams | undefined;
  AddCollaborator: CollaborationParams | undefined;
  AddCollabNumberScreen: { name?: string | null; number?: string | null } | undefined;
  /** The collaborator's phone number, calling code and name. */
  VerifyCollabNumberScreen: { pn?: string; cc?: string | null; nm?: string } | undefined;
};

export type CreatorTabs = {
  Dashboard: undefined;
};
