import type { AccountRoutes, JoinRoutes, SignInRoutes } from '../../src/navigation/params/account';
import type { Visits } from './visit';

const overLimit = { loggedInDevicesCount: 3, limit: 2 };

export const signInVisits = {
  SignInInputNumber: { shows: 'Enter number' },
  SignInInputOTP: { params: { pn: '+915550000001', sec: 'secret', cc: '+91' }, shows: 'Enter OTP' },
  SignInAddDetails: { endsOn: 'SignInAddDetails' },
  UsernamePasswordLogin: { shows: 'username' },
  EmailOTPLogin: { shows: 'mail' },
  VerifyEmailOTP: { params: { email: 'kabir@example.com', hash: 'hash' }, shows: 'kabir@example.com' },
  NetworkLogs: { shows: 'Pushes' },
} satisfies Visits<SignInRoutes>;

export const joinVisits = {
  JoinCommunity: { shows: 'Clay & Kiln' },
  AppDownloadScreen: { shows: 'Join the fun!' },
  LogoutAllInitialScreen: { params: overLimit, shows: "You're logged into 3 devices!" },
  ShowAllLoginDevices: { params: overLimit, shows: 'Fairphone' },
  LoadingLogoutScreen: { endsOn: 'SignInInputNumber', shows: 'Enter number' },
} satisfies Visits<JoinRoutes>;

export const accountVisits = {
  AddUserDetails: { shows: 'First' },
  Interests: { shows: 'Mutual funds' },

  Profile: [{ shows: 'Ishaan Dravenholt' }, { params: { userID: 'member-asha' }, shows: 'Asha Rao' }],
  UserProfileSettings: { shows: 'Ishaan' },
  UserBioSettings: { shows: 'ishaan' },
  ProfileIntroSettings: { shows: 'Click to add images' },

  SettingsScreen: { shows: 'Account' },
  AccountSettings: { shows: 'ishaan@example.com' },
  NotificationSettings: { shows: 'Change app settings.', showsInBrowser: 'Only on phones' },

  SignOutScreen: { shows: 'SIGN OUT' },
  LogoutAllInitialScreen: { params: overLimit, shows: "You're logged into 3 devices!" },
  ShowAllLoginDevices: { params: overLimit, shows: 'Fairphone' },

  Membership: { shows: 'The Compounders Club' },
  KYC: { as: 'reader', state: 'onboarding', shows: 'Your industry' },
  BrokerDetails: { as: 'reader', shows: 'Monsoon Markets' },
} satisfies Visits<AccountRoutes>;
