import type { Activity, Comment, PersonName } from '../records';
import { type Data, type Empty, type InSpace, post, read } from '../row';
import type { ActivityRef } from './posts';

type BlockRequest = InSpace & {
  user_id: string;
  /** The post, comment or reply that led to it. A reply has its parent as `comment_id`. */
  to_delete?:
    | Empty
    | { activity_id: string; foreign_id?: string }
    | { reaction_id: string; reaction_type: 'comment'; foreign_id: string; comment_id?: string };
};

type OnPost = { reported_type: 'POST' };
type OnComment = { reported_type: 'COMMENT'; reaction_id: string };

type Report = InSpace &
  ActivityRef & {
    reported_by_user_id: string;
    reason: 'NA';
    /** The author of the post, for a comment too. */
    activity_user_id: string;
  } & (OnPost | OnComment);

type Verdict<On> = InSpace & { activity_id: string } & On;

/** Without the post if it was deleted since. */
export type ReportedPost = ActivityRef & { count: number; activity?: { activity_data?: Activity } };

/** Without the comment or its post if it was deleted since. */
export type ReportedComment = ActivityRef & {
  count: number;
  reaction_id: string;
  activity?: { attachment_type: string; caption?: string; media_count?: number; question?: string };
  reaction?: Pick<Comment, 'user_id' | 'user_details' | 'metadata' | 'spaces'>;
};

export type BlockedMemberEntry = {
  user_id: string;
  profile_obj: Partial<PersonName>;
  blocked_time: string;
  space_ids?: string[];
};

/** Each also has a `V2` form for communities with feed spaces. */
export const reportPairs = {
  /** Also removes the member's reported posts and comments. */
  blockUser: post<BlockRequest, string>('/api/community/follower/block', {
    changes: ['moderation', 'people', 'network', 'feed'],
    form: 'message',
  }),
  unblockUser: post<InSpace & { user_id: string }, string>('/api/community/follower/unblock', {
    changes: ['moderation', 'people', 'network'],
    form: 'message',
  }),
  reportPost: post<Report, string>('/api/community/activity/post/report', { changes: ['moderation'], form: 'message' }),
  getReports: read<
    InSpace & { pagination: { limit: number; offset: number }; reported_type: 'POST' | 'COMMENT' },
    Data<{ reported_activities?: (ReportedPost | ReportedComment)[]; has_next: boolean }>
  >('/api/community/activity/post/reported/get'),
  blockedMembers: read<
    InSpace & { limit: number; offset: number },
    Data<{ response: BlockedMemberEntry[]; total_count: number; has_next: boolean }>
  >('/api/community/follower/blockedlist'),
  keepReportedPost: post<Verdict<OnPost>, string>('/api/community/activity/post/clear', {
    changes: [],
    form: 'message',
  }),
  removeReportedPost: post<Verdict<OnPost>, string>('/api/community/activity/post/report/remove', {
    changes: [],
    form: 'message',
  }),
  keepReportedComment: post<Verdict<OnComment>, string>('/api/community/activity/post/clear', {
    changes: [],
    form: 'message',
  }),
  removeReportedComment: post<Verdict<OnComment>, string>('/api/community/activity/post/report/remove', {
    changes: [],
    form: 'message',
  }),
};
