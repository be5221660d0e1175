import { lazy } from 'react';

import { chosenSignInLook } from '@/config/signInLook';
import type { AccountRoutes, JoinRoutes, SignInRoutes } from '@/navigation/params/account';

import type { Rows } from '../RouteStack';
import { LoadingLogoutScreen } from '../shell/LoadingLogoutScreen';
import { SplashScreen } from '../shell/SplashScreen';
import { developerRoutes } from './developer';

/** The screens of a brand's own look, which other builds never load. */
const lookScreens = () => import('@/screens/account/signIn/looks/screens');

export const signInRoutes = {
  SignInInputNumber: {
    screen: lazy(async () =>
      chosenSignInLook()
        ? { default: (await lookScreens()).SignInInputNumber }
        : import('@/screens/account/signIn/SignInInputNumber'),
    ),
  },
  SignInInputOTP: {
    screen: lazy(async () =>
      chosenSignInLook()
        ? { default: (await lookScreens()).SignInInputOTP }
        : import('@/screens/account/signIn/SignInInputOTP'),
    ),
  },
  SignInAddDetails: { screen: SplashScreen },
  UsernamePasswordLogin: { screen: lazy(() => import('@/screens/account/signIn/UsernamePasswordLogin')) },
  EmailOTPLogin: { screen: lazy(() => import('@/screens/account/signIn/EmailOTPLogin')) },
  VerifyEmailOTP: { screen: lazy(() => import('@/screens/account/signIn/VerifyEmailOTP')) },

  ...developerRoutes('NetworkLogs'),
} satisfies Rows<SignInRoutes>;

export const joinRoutes = {
  JoinCommunity: { screen: lazy(() => import('@/screens/account/communities/JoinCommunity')) },
  AppDownloadScreen: { screen: lazy(() => import('../shell/AppDownloadScreen')) },

  LogoutAllInitialScreen: { screen: lazy(() => import('@/screens/account/loginLimit/LogoutAllInitialScreen')) },
  ShowAllLoginDevices: { screen: lazy(() => import('@/screens/account/loginLimit/ShowAllLoginDevices')) },
  LoadingLogoutScreen: { screen: LoadingLogoutScreen },
} satisfies Rows<JoinRoutes>;

export const accountRoutes = {
  AddUserDetails: { screen: lazy(() => import('@/screens/account/firstDetails/AddUserDetails')) },
  Interests: { screen: lazy(() => import('@/screens/account/interests/Interests')) },

  Profile: { screen: lazy(() => import('@/screens/account/profile/ProfileScreenCommunity')) },
  UserProfileSettings: { screen: lazy(() => import('@/screens/account/editProfile/UserProfileSettings')) },
  UserBioSettings: { screen: lazy(() => import('@/screens/account/landingPage/UserBioSettings')) },
  ProfileIntroSettings: { screen: lazy(() => import('@/screens/account/profileIntro/ProfileIntroSettings')) },

  SettingsScreen: { screen: lazy(() => import('@/screens/account/settings/SettingsScreen')) },
  AccountSettings: { screen: lazy(() => import('@/screens/account/settings/AccountSettings')) },
  NotificationSettings: {
    screen: lazy(() => import('@/screens/account/notificationSettings/NotificationSettings')),
  },

  SignOutScreen: { screen: lazy(() => import('@/screens/account/signOut/SignOutScreen')) },
  LogoutAllInitialScreen: {
    screen: lazy(() => import('@/screens/account/loginLimit/LogoutAllInitialScreen')),
    noTransition: true,
  },
  ShowAllLoginDevices: {
    screen: lazy(() => import('@/screens/account/loginLimit/ShowAllLoginDevices')),
    noTransition: true,
  },

  KYC: { screen: lazy(() => import('@/screens/account/kyc/KYC')) },
  BrokerDetails: { screen: lazy(() => import('@/screens/account/broker/BrokerDetails')) },

  Membership: { screen: lazy(() => import('@/screens/account/membership/Membership')) },
} satisfies Rows<AccountRoutes>;
