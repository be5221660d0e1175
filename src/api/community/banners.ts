import type { LessonProgressUpdate } from '../account/logins';
import type { Activity, CohortRecord, Comment, OfferingCardItem } from '../records';
import { type Data, type Empty, get, post } from '../row';
import type { MemberListEntry } from './members';
import type { ExternalOfferingRecord } from './plugins';
import type { ActivityRef, CommentsPage, InSpace } from './posts';
import type { Space, SpaceContent, SpacePermissions } from './spaces';

type KycAnswer = string | string[];

type KycAnswers = {
  /** The community. */
  offeringId: string;
  offeringType: 'community';
  /** One for each question, in order. */
  kycDetails: { label: string; answer?: KycAnswer }[];
  creatorId: string;
  /** By the question's key, where the question asks for it. */
  follower_meta_data: Record<string, KycAnswer>;
};

/** What a press on a banner opens. */
type BannerTarget =
  | {
      offering_type:
        'group_channels' | 'automation_group' | 'webinar' | 'course' | 'locked_message' | 'events' | 'ships';
      /** Packages open by `redirection_url`. */
      offering: OfferingCardItem & { url_prefix?: string; slug?: string; redirection_url?: string };
    }
  | { offering_type: 'community_guidelines' | 'course-list'; offering: Empty }
  | { offering_type: 'external'; offering: string };

export type FeedBanner = BannerTarget & {
  /** Missing while the banner is being added. */
  id?: string;
  image: string;
  /** The active space when the banner was saved. */
  space_id?: string;
  spaces: string[];
  /** The spaces that the last edit took it out of. */
  removed_spaces?: string[];
  /** True for "course-list". */
  show_list: boolean;
  is_purchased?: boolean;
};

type SavedBanner = FeedBanner & { id: string };

/** One login, from a browser or from the app. */
export type LoginDeviceRecord = {
  createdAt: string;
  platform?: string;
  browser_info?: { name: string; os: { family: string } };
  device_info?: { device_make: string; os_name: string };
  location?: { city?: string; state?: string };
};

/** `level` is 1 for the reply itself, 2 for a like on it. */
type ReplyAction = InSpace &
  ActivityRef & {
    /** The comment that is answered; for likes the reply. */
    comment_id: string;
  } & (
    | ({ reaction_type: 'comment'; level: 1 } & (
        | { reaction_action_type: 'add'; comment_text: string }
        | { reaction_action_type: 'update'; comment_text: string; sub_reaction_id: string }
        | { reaction_action_type: 'remove'; sub_reaction_id: string }
      ))
    | ({ reaction_type: 'like'; level: 2 } & (
        { reaction_action_type: 'add' } | { reaction_action_type: 'remove'; sub_reaction_id?: string }
      ))
  );

type Bookmark = InSpace & { activity_id: string };

/** "web" is for the courses shown in review mode. */
export type CohortRequest = { refCode: string; mode: 'mobile' | 'web' };

type Submission = {
  content_id: string;
  course_id: string;
  course_ref_code: string;
  creator_id: string;
  module_id: string;
};

/** Answers in the order of the questions. */
export type QuizResult = {
  answers: { answer: string | string[]; quiz_obj: { correct_answer: string } }[];
  user_quiz_data: { correct_answer_count: number; total_questions: number };
};

/** `role_name` is "ADMIN" in the communities that the member administers. */
export type CommunityListEntry = {
  communityDetails: {
    id: string;
    name: string;
    pic?: string;
    /** Where the community has an app of its own. */
    android_redirect_url?: string;
    ios_redirect_url?: string;
  };
  role_name: string;
};

export type CrestvaneOfferingItem = {
  title: string;
  image: string;
  redirectTo:
    | { type: 'external'; url: string }
    | {
        type: 'in_app';
        offering:
          | { type: 'external_offerings' }
          /** One group by its code, or else the list by its filter. */
          | { type: 'automation_groups'; ref_code?: string; filter?: string };
      };
};

export type InterestGroup = {
  _id: string;
  /** The id and type of its channel on the chat service. */
  id: string;
  type: string;
  name: string;
  pic?: string;
  member_count: number;
  interests: string[];
};

export type CoinLedgerEntry = {
  _id: string;
  name: string;
  event_value: string;
  points: number;
  xp: number;
  updatedAt: string;
};

export type CoinLedgerPage = {
  /** By a date of the month. */
  monthly_batched_ledger: Record<string, CoinLedgerEntry[]>;
  coin_details: { image: string; name: string };
  /** What each `event_value` stands for. */
  config_data: { value: string; name: string; points?: number; xp?: number }[];
  current_user_score: { coins: number; lifetime_coins: number; xp: number; is_xp_enabled?: boolean };
};

export const banners = {
  updateKYC: post<KycAnswers>('/api/userverification/kyc'),
  /** "one time" is lifetime access. */
  fetchPackage: post<{ ref_code: string }, Data<{ expiry: string; period_type: string; purchased_flag: boolean }>>(
    '/api/package/fetch/ref_code',
  ),
  fetchFeedBanners: get<{ space_id?: string }, Data<SavedBanner[]>>('/api/community/v2/banner'),
  addFeedBannersV2: post<{ space_id?: string; feed_banner: [FeedBanner] }>('/api/community/v2/add/banner'),
  /** `spaces` of the banner holds the active space alone. */
  deleteFeedBannersV2: post<InSpace & { feed_banner: [FeedBanner] }>('/api/community/v2/delete/banner'),
  fetchBannersToSort: get<{ space_id: string }, Data<SavedBanner[]>>('/api/community/v2/space/banners'),
  /** `sort_order` counts from 1. */
  updateSortedBanners: post<
    InSpace & { offering_type: 'Banner'; offering_data: { _id: string; sort_order: number }[] }
  >('/api/community/my-products/rearrange-offerings'),
  editCommunityGuidelines: post<{ guidelines: string }>('/api/community/edit/guideline'),
  exclusiveContentCreate: post<Omit<Required<ExternalOfferingRecord>, '_id'>>('/api/community/externaloffering/create'),
  exclusiveContentEdit: post<Required<ExternalOfferingRecord>>('/api/community/externaloffering/update'),
  searchCommunityMembers: post<
    { community_id: string; query: string; limit: number; offset: number },
    Data<{ results: MemberListEntry[]; has_next: boolean }>
  >('/api/community/follower/search_follower'),
  /** `communityId` only while the member is joining that community, here and in the next one. */
  getAllActiveLogins: post<
    { offset: 0; communityId?: string },
    { sessions: { current: LoginDeviceRecord; old: LoginDeviceRecord[] } }
  >('/api/session/get', { via: 'apiClient' }),
  logoutFromAllDevices: post<{ communityId?: string }>('/api/session/logout/all', { via: 'apiClient' }),
  /** null switches a limit off. */
  saveDeviceLimit: post<{ device_limit: number | null; course_device_limit: number | null }>(
    '/api/session/set/device/limit',
    { via: 'apiClient' },
  ),
  purchasesConsolidate: post('/api/community/my-purchases/consolidate'),
  getSupportSettings: post<Empty, Data<{ supportSettings: { muted_all_support_groups: boolean } }>>(
    '/api/community/support_group_settings/get',
  ),
  toggleSupportNotification: post<{ do_mute: boolean }>('/api/community/follower/mute_unmute_all_support_group'),
  updateSupportGroupSettings: post('/api/community/support_group_settings/update'),
  submitAssign: post<Submission & { submission: { file_name: string; file_url: string; text: '' } }>(
    '/api/course/v2/user_assignment/submission',
  ),
  submitQuiz: post<Submission & { answers: { quiz_id: string; answer: string[] }[] }, Data<QuizResult>>(
    '/api/course/v2/user_quiz/submission',
  ),
  refreshProgress: post<LessonProgressUpdate>('/api/course/refresh-user-lesson-progress'),
  getCommunities: post<
    { os: 'android' | 'ios'; allCommunities: true; emailLogin: boolean },
    Data<CommunityListEntry[]>
  >('/api/community/follower/allcommunity'),
  getNetworkDetails: get<
    void,
    Data<{ joinedGroups: InterestGroup[]; unJoinedGroups: InterestGroup[]; unJoinedInterests: string[] }>
  >('/api/community/offerings/interest_base_groups'),
  getTransactions: post<{ limit: number; skip: number }, Data<CoinLedgerPage>>('/api/community/leaderboard/get/ledger'),
  createFeedSpace: post<
    SpaceContent & { permissions: SpacePermissions },
    Data<Space & { is_redirection_needed_on_package_crud_page: boolean }>
  >('/api/community/v2/space/create_space'),
};

/** Each also exists in the form for communities with feed spaces. */
export const bannerPairs = {
  /** Takes the whole list. */
  editFeedBanners: post<Partial<InSpace> & { feed_banner: FeedBanner[] }>('/api/community/edit/feed_banner'),
  /** Gives the new reply, or the id of the new like. */
  actionChildComment: post<ReplyAction, Data<Comment | { sub_reaction_id: string }>>(
    '/api/community/activity/reaction/comment/like/update',
  ),
  /** `id_lt` is empty for the first page, then that of the last reply. */
  fetchChildComments: post<
    InSpace & ActivityRef & { reaction_id: string; reaction_type: 'comment'; limit: number; id_lt: string },
    Data<CommentsPage>
  >('/api/community/activity/reaction/id/child/comment', { via: 'apiClient' }),
  bookmarkPost: post<Bookmark>('/api/community/activity/post/bookmark/add', { via: 'apiClient' }),
  bookmarkRemove: post<Bookmark>('/api/community/activity/post/bookmark/remove', { via: 'apiClient' }),
  getBookmarkList: post<
    InSpace & { limit: number; last_activity_id?: string },
    Data<{ activities: Activity[]; has_next: boolean; last_activity_id: string }>
  >('/api/community/get_feed/bookmark', { via: 'apiClient' }),
};

/** Called by functions written by hand. */
export const bannersByHand = {
  /** A 403 carries the `LoginLimits`. */
  fetchCohort: post<CohortRequest, CohortRecord>('/api/course/v2/fetch_course/ref'),
  getQuizResult: get<{ contentId: string }, Data<QuizResult>>('/api/course/v2/user_quiz/submission'),
  getCrestvaneOffering: get<void, Data<CrestvaneOfferingItem[]>>('/api/community/offerings/crestvane'),
};
