/** How many devices are signed in, and how many may be: in the app, or in one course. */
export type LoginLimitParams = {
  loggedInDevicesCount?: number;
  limit?: number;
  hideLogoutAll?: boolean;
  courseId?: string;
  courseRef?: string;
  isCohort?: boolean;
  /** The one that the member was about to enter. */
  community?: { id: string; name: string; pic?: string };
};

export type AccountRoutes = {
  /** The support chat opens at once. */
  SettingsScreen: { redirectToFAQ?: boolean } | undefined;
  Profile: { userID?: string } | undefined;
  SignOutScreen: undefined;
  AddUserDetails: undefined;
  UserProfileSettings: undefined;
  UserBioSettings: undefined;
  AccountSettings: undefined;
  ProfileIntroSettings: undefined;
  LogoutAllInitialScreen: LoginLimitParams | undefined;
  ShowAllLoginDevices: LoginLimitParams | undefined;
  Interests: undefined;
};
