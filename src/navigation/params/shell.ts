import type { ReferralParams } from './links';

export type WebPageParams = {
  uri?: string;
  /** Whether the member may buy something on the page, so that the app has to read it again afterwards. */
  sells: boolean;
  /** Adds the member's credentials to the URL. */
  auth?: boolean;
  /** The page type, which selects the query parameter for the credentials. */
  type?: string;
  /** That parameter's name for other types; "userid" sends the member's id. */
  userAuthParam?: string;
  /** Sent instead of the member's token. */
  secret?: string;
  /** The web view's user agent. */
  agent?: string;
};

/** Params of a link to one offering, chat or booking. */
export type LoadingParams = ReferralParams & { refID?: string; refCode?: string; id?: string };

export type ShellRoutes = {
  Home: { tab?: string } | undefined;
  BottomTabs: undefined;
  SingleActivity: undefined;

  CustomWebView: WebPageParams | undefined;
  WebViewCustom: WebPageParams | undefined;
  HubbleWebView: undefined;
  PDFPreview: { uri?: string; canDownload?: boolean; title?: string } | undefined;
  FollowUs: undefined;

  LoadingChannelScreen: LoadingParams | undefined;
  LoadingChannelPaidScreen: LoadingParams | undefined;
  LoadingGroupScreen: LoadingParams | undefined;
  LoadingGroupPaidScreen: LoadingParams | undefined;
  LoadingProfileScreen: LoadingParams | undefined;
  LoadingLockedMessageScreen: LoadingParams | undefined;
  LoadingAutomationGroupScreen: LoadingParams | undefined;
  LoadingAutomationChatScreen: LoadingParams | undefined;
  LoadingCourseScreen: LoadingParams | undefined;
  LoadingWebinarScreen: LoadingParams | undefined;
  LoadingNotificationSettingsScreen: LoadingParams | undefined;
  LoadingSupportScreen: LoadingParams | undefined;
  LoadingReferScreen: LoadingParams | undefined;
  LoadingOfferScreen: LoadingParams | undefined;
  LoadingExploreViewScreen: LoadingParams | undefined;
  LoadingBookingsScreen: LoadingParams | undefined;
  LoadingFormResponseScreen: LoadingParams | undefined;
  LoadingOneVOneScreen: LoadingParams | undefined;
  CommonLoadingScreen: (ReferralParams & { type?: string }) | undefined;
  CommonLoadingScreenTwoProps: (ReferralParams & { type?: string; id?: string }) | undefined;

  LoadingLogoutScreen: undefined;

  NetworkLog: undefined;
  NetworkLogs: undefined;
};

export type ShellTabs = {
  External: undefined;
  DrawerProfile: undefined;
};

export type ShellHomeTabs = {
  Drawer: undefined;
};
