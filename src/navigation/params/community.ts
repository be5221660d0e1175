import type { FeedBanner } from '@/api/community/banners';
import type { CommunityPreview } from '@/api/community/communities';
import type { Space } from '@/api/community/spaces';

export type CommunityRoutes = {
  NotificationCenter: undefined;

  Communities: undefined;
  Landing: undefined;
  UserLandingPage: { profileData?: CommunityPreview } | undefined;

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

  /** `guidelines` is what `CommunityGuidelines` hands back. */
  CommunityProfile: { isSelfUser?: boolean; guidelines?: string } | undefined;
  /** With `unsaved`, the text of the profile editor, "Done" hands it back instead of saving it. */
  CommunityGuidelines: { unsaved?: string } | undefined;
  /** With `item` it edits that feed space, otherwise it creates one. */
  AddFeed: { item?: { id?: string; ship_ids?: string[] } } | undefined;

  CommunitySettings: undefined;
  ModeratorSettings: undefined;
  AsstModeratorSettings: undefined;

  CommMembers: undefined;
  BlockedMembers: undefined;
  MiscSettings: undefined;

  /** With `editBanner` it edits that banner, otherwise it adds one. `data` is the current banners. */
  AddNewBanner: { editBanner?: FeedBanner; data?: FeedBanner[] } | undefined;
  SortBanner: { spaceToOrder?: Pick<Space, 'space_id'> } | undefined;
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

const leadingToOthers: readonly string[] = [
  'Communities',
  'Landing',
  'CommunityForm',
  'CommunityName',
  'CommunityAddPicture',
  'CommunityDescribeSelf',
  'CommunityPaid',
  'CommunitySubscription',
  'CommWhoCanJoin',
  'CommunityQuestions',
  'CommunityNotify',
  'CommunityStartReady',
  'CommunityFirstTimeFeed',
] satisfies (keyof CommunityRoutes)[];

/** These routes enter or create another community. */
export const leadsToOthers = (name: string) => leadingToOthers.includes(name);
