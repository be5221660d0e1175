import type { EmailHash } from '@/api/account/signIn';

import type { AccountRoutes, LoginLimitParams } from './account';
import type { BrandsRoutes } from './brands';
import type { ChatRoutes } from './chat';
import type { CommunityRoutes } from './community';
import type { CreatorRoutes } from './creator';
import type { LearningRoutes } from './learning';
import type { OfferingsRoutes } from './offerings';
import type { ShellRoutes } from './shell';

/** What a sent code is checked with: the number as the backend writes it, its secret, the calling code. */
type SentCode = { pn: string; sec: string; cc: string };

type SignInRoutes = {
  SignInInputNumber: undefined;
  SignInInputOTP: SentCode | undefined;
  SignInAddDetails: undefined;
  UsernamePasswordLogin: undefined;
  EmailOTPLogin: undefined;
  /** The page for developers. */
  NetworkLogs: undefined;
  VerifyEmailOTP: EmailHash | undefined;
};

type JoinRoutes = {
  JoinCommunity: undefined;
  LoadingLogoutScreen: undefined;
  LogoutAllInitialScreen: LoginLimitParams | undefined;
  ShowAllLoginDevices: LoginLimitParams | undefined;
  AppDownloadScreen: { ios_redirect_url?: string; android_redirect_url?: string } | undefined;
};

type TabRoutes = {
  Courses: undefined;
  Feed: undefined;
  DevaDave: { domain?: string } | undefined;
  Chats: undefined;
  Network: { data?: boolean } | undefined;
  Money: undefined;
  Products: undefined;
  Offerings: { tabname?: string } | undefined;
  Purchases: { tabname?: string } | undefined;
  Dashboard: undefined;
  Premium: { tabname?: string } | undefined;
  Tools: { tabname?: string } | undefined;
  External: undefined;
  DrawerProfile: undefined;
};

type HomeTabRoutes = { Communities: undefined; ZovePay: undefined; Locked: undefined; Drawer: undefined };

/** Every route of the app with its parameters, which can always be missing. */
export type Navigators = {
  signIn: SignInRoutes;
  join: JoinRoutes;
  main: AccountRoutes &
    BrandsRoutes &
    ChatRoutes &
    CommunityRoutes &
    CreatorRoutes &
    LearningRoutes &
    OfferingsRoutes &
    ShellRoutes;
  tabs: TabRoutes;
  homeTabs: HomeTabRoutes;
};

/** A screen that any other of the signed-in app can open. */
export type RouteName = keyof Navigators['main'];

/** The screens of every stack, also of those before the home. */
export type StackRoutes = Navigators['main'] & Navigators['signIn'] & Navigators['join'];

export type ScreenProps<K extends keyof StackRoutes> = { route: { params: StackRoutes[K] } };
