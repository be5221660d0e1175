/*
 * Declares a mixed set of requests, all of them posts, even those that only fetch forum pages or a
 * broker status. A row may name another client through `via`, and the two login rows also set
 * `signIn`. Changing an e-mail takes two calls in order: `verifyEmail` returns an `EmailHash`,
 * which `verifyAndUpdateEmail` sends back together with the otp.
 */
import type { Activity, ChatChannelType } from '../records';
import { type Data, type Empty, post } from '../row';
import type { EmailHash, SignInReply } from './signIn';

type ForumRequest = {
  community_id: string;
  space_id?: string;
  limit: number;
  /**
   * Left out for the first page; after that, the `last_activity_id` of the page before.
   */
  last_activity_id?: string;
  /** In lower case. */
  tag?: string;
};

/**
 * Test `has_next` to find the end, because `last_activity_id` is a required string on the last
 * page too.
 */
type ForumPage = { activities: Activity[]; has_next: boolean; last_activity_id: string };

/**
 * The type allows an empty `broker_details`, so check before reading the first entry. Video and
 * account links can be missing independently.
 */
export type TraderDetails = {
  /** The first is the one on record. */
  broker_details: { label: string; value: string }[];
  video_details?: { poster: string; src: string; title: string };
  link_account_options?: { label: string; icon: string; url: string }[];
};

/** All times in seconds. */
export type LessonProgressUpdate = {
  courseId: string;
  moduleId?: string;
  moduleLength?: number;
  lessonId: string;
  type: 'video' | 'audio' | 'other';
  status: 'IN_PROGRESS' | 'COMPLETED';
  /**
   * A position, not a percentage: 90 seconds into a lesson of 600 is sent as 90, with a
   * `lessonDuration` of 600.
   */
  currentProgress: number;
  /**
   * Required for each type, so a lesson of type "other" must send a number too.
   */
  lessonDuration: number;
  courseDuration?: number;
  allLessonDocs?: boolean;
  getCertificatePercent?: number;
  totalLessonsCount?: number;
  isCertificateAdded?: boolean;
  isCertificateGenerated?: boolean;
  title?: string;
};

/**
 * Excluding "messaging" makes the compiler reject a direct chat here. The type is optional, but
 * the id is not.
 */
export type ChannelDeletion = { channel_id: string; channel_type?: Exclude<ChatChannelType, 'messaging'> };
/**
 * The values for the `:kind` segment of the path in `deleteChannel`, as in `/delete/zove_group`.
 * They are not part of the body.
 */
export type ChannelDeletionKind = 'zove_channel' | 'zove_group';

/**
 * `logoutUser` posts the device's id to the endpoint that unregisters a push notification token;
 * clearing the local sign-in state is not part of this row.
 */
export const logins = {
  sendLogs: post('/', { via: 'logsClient' }),
  logoutUser: post<{ device_id: string }>('/api/account/unregisterpushnottificationtoken'),
  fetchForum: post<ForumRequest, Data<ForumPage>>('/api/community/get_feed/forum'),
  fetchForumV2: post<ForumRequest, Data<ForumPage>>('/api/community/v2/get_feed/forum'),
  getBrokerAffiliateStatus: post<Empty, { trader_details?: TraderDetails; is_valid: boolean }>(
    '/api/broker/affiliate/get',
  ),
  validateBrokerAffiliate: post<{ broker: string; code: string }, { is_valid: boolean }>(
    '/api/broker/affiliate/validate/code',
  ),
  updateCourseVideoWatchTime: post<LessonProgressUpdate>('/api/course/refresh-user-lesson-progress', {
    via: 'multipartApiClient',
  }),
  loginViaUserNameAndPassword: post<{ user_name: string; password: string }, SignInReply>('/api/user/login', {
    via: 'multipartApiClient',
    signIn: true,
  }),
  loginViaEmail: post<{ email: string }, EmailHash>('/api/authV1/send_email_otp', {
    via: 'multipartApiClient',
    signIn: true,
  }),
  deleteMessagesChannel: post<{ channelID: string }>('/api/createchannel/deletemessages'),
  deleteMessagesGroup: post<{ channelID: string }>('/api/creategroup/deletemessages'),
  createSession: post<{ communityId: string }>('/api/session/create_session_for_my_community'),
  deleteSession: post<{ communityId: string }>('/api/session/delete_session_for_my_community'),
};

/** Called by functions written by hand. */
export const loginsByHand = {
  verifyEmail: post<{ email: string; space_id?: string }, EmailHash>('/api/authV1/send_email_otp_auth'),
  verifyAndUpdateEmail: post<EmailHash & { otp: string; space_id?: string }>('/api/authV1/verify_and_update_email'),
  deleteChannel: post<ChannelDeletion, { message?: string }>('/api/chatApplication/channel/delete/:kind'),
};
