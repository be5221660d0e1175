import type { EmailHash } from '@/api/account/signIn';

/** Signed-in device count and limit, for the app or for one course. */
export type LoginLimitParams = {
  loggedInDevicesCount?: number;
  limit?: number;
  hideLogoutAll?: boolean;
  courseId?: string;
  courseRef?: string;
  isCohort?: boolean;
  /** The community that the member was about to enter. */
  community?: { id: string; name: string; pic?: string };
};

/** What verifying an OTP needs: the normalised number, the OTP's secret and the calling code. */
export type OtpChallenge = { pn: string; sec: string; cc: string };

export type SignInRoutes = {
  SignInInputNumber: undefined;
  SignInInputOTP: OtpChallenge | undefined;
  SignInAddDetails: undefined;
  UsernamePasswordLogin: undefined;
  EmailOTPLogin: undefined;
  VerifyEmailOTP: EmailHash | undefined;

  /** The page for developers. */
  NetworkLogs: undefined;
};

export type JoinRoutes = {
  JoinCommunity: undefined;
  AppDownloadScreen: { ios_redirect_url?: string; android_redirect_url?: string } | undefined;

  LogoutAllInitialScreen: LoginLimitParams | undefined;
  ShowAllLoginDevices: LoginLimitParams | undefined;
  LoadingLogoutScreen: undefined;
};

export type AccountRoutes = {
  AddUserDetails: undefined;
  Interests: undefined;

  Profile: { userID?: string } | undefined;
  UserProfileSettings: undefined;
  UserBioSettings: undefined;
  ProfileIntroSettings: undefined;

  /** `redirectToFAQ` opens the support chat on mount. */
  SettingsScreen: { redirectToFAQ?: boolean } | undefined;
  AccountSettings: undefined;
  NotificationSettings: undefined;

  SignOutScreen: undefined;
  LogoutAllInitialScreen: LoginLimitParams | undefined;
  ShowAllLoginDevices: LoginLimitParams | undefined;

  KYC: undefined;
  BrokerDetails: undefined;

  Membership: undefined;
};
