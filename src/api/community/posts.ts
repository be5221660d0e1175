import type { Activity, ActivityMedia, PollMedia, PostMedia, ReactionKey, Tag } from '../records';
import { type Data, get, type InSpace, post, read, upload } from '../row';

export type MediaUploadLimits = Partial<Record<`${'image' | 'video' | 'document'}_limit_mb`, number>>;

type InCommunity = { community_id: string; community_type?: string };

export type ActivityRef = Pick<Activity, 'activity_id' | 'foreign_id'>;

type Draft<Type extends Activity['activity_type'], Attachment extends string, Media> = {
  activity_type: Type;
  attachment_type: Attachment;
  caption: string;
  hashtags: string[];
  /** The selected tag, if any, or an edited post's existing tags. */
  tags: (Tag | string)[];
  media: Media;
};

export type AttachmentKind = 'image' | 'video' | 'document' | 'audio';

/** A post without files has one media item with empty strings, like a question. */
export type PostDraft = Draft<'POST', 'text' | AttachmentKind, PostMedia[]>;
export type QuestionDraft = Draft<'QUESTION', 'question', [ActivityMedia]>;
export type PollDraft = Draft<'POLL', 'POLL', [PollMedia]>;
/** `global_answer` is the `option_id` of the right option. */
type QuizDraft = Draft<'QNA', 'QNA', [PollMedia]>;

/** `url` is the locked message's reference code, `thumbnail_url` its id. `text` stays empty: any member can read it. */
type LockedMessageCard = Omit<Draft<'LOCKED_MESSAGE', 'LOCKED_MESSAGE', [ActivityMedia]>, 'tags'>;

/** A locked message keeps its kinds and media. */
type PostEdit = Draft<'POST' | 'LOCKED_MESSAGE', string, PostMedia[] | undefined>;

/** These requests send null for no hashtags. */
type Loose<D extends { hashtags: string[] }, Left extends keyof D = never> = Omit<D, 'hashtags' | Left> & {
  hashtags: string[] | null;
};

/** The end of a poll or quiz. */
export type Expiry = {
  label: string;
  value:
    | 'ONE_DAY'
    | 'TWO_DAYS'
    | 'THREE_DAYS'
    | 'FOUR_DAYS'
    | 'FIVE_DAYS'
    | 'SIX_DAYS'
    | 'ONE_WEEK'
    | 'TWO_WEEKS'
    | 'THREE_WEEKS'
    | 'ONE_MONTH';
  /** In milliseconds. */
  epoch_time: number;
};

export type ActivityRequest<D> = InSpace & { spaces: string[]; activity: D };

/** `expiry` is null where voting never ends. */
type VoteRequest<D> = ActivityRequest<D> & InCommunity & { expiry: Expiry | null };

type VoteEdit<D extends PollDraft | QuizDraft> = InCommunity & {
  activity: ActivityRef & Loose<D, 'attachment_type' | 'tags'>;
};

type ScheduledPostRequest = InSpace & {
  spaces: string[];
  /** In milliseconds. */
  scheduled_at: number;
  is_active: true;
  offering_id: '';
  offering_type: '';
  /** With polls and quizzes only. */
  expiry?: Expiry | null;
  scheduled_metadata: PostDraft | QuestionDraft | PollDraft | QuizDraft;
  created_by: string;
  moderator_user_id: '';
  user_type: 'ALL';
  send_now: false;
};

type Reaction = InSpace &
  ActivityRef & { reaction_type: ReactionKey } & (
    | { reaction_action_type: 'add'; reaction_id: ''; updated_reaction_type: '' }
    | { reaction_action_type: 'remove'; updated_reaction_type: 'thumbs_up' }
  );

type Vote = InSpace & InCommunity & { activity_id: string; user_action: 'SUBMIT_ANSWER'; selected_option_id: number };

export type UploadQuery = { community_id: string; orientation?: 'portrait' | 'landscape' };

/** A video may come with `videoUrl` instead of `url`. */
export type UploadedFileInfo = {
  url?: string;
  videoUrl?: string;
  thumbnailUrl?: string;
  duration?: number;
  aspect_ratio?: number;
};

export type UploadReply = Data<UploadedFileInfo>;

export const postRows = {
  fetchMediaUploadValidations: get<void, Data<MediaUploadLimits>>('/api/community/v2/pre_media_upload_validations'),
  createScheduledPost: post<ScheduledPostRequest, string>('/api/community/scheduling/create', {
    changes: [],
    form: 'message',
  }),
  updateQuestion: post('/api/community/activity/question/update', { changes: [] }),
};

/** Each also has a `V2` form for communities with feed spaces. */
export const postPairs = {
  createPost: post<ActivityRequest<PostDraft>, Data<Activity>>('/api/community/activity/post/create', { changes: [] }),
  reSharePost: post<
    InSpace & {
      user_type: 'ALL';
      /** The shared post. */
      activity_id: string;
      activity: Loose<Draft<'POST', 'TEXT', [ActivityMedia]>, 'tags'>;
    },
    Data<Activity>
  >('/api/community/activity/post/re-share', { changes: [] }),
  /** Also updates questions; only they can send `spaces`, which moves them. */
  updatePost: post<
    InSpace & InCommunity & { spaces?: string[]; activity: ActivityRef & (Loose<PostEdit> | QuestionDraft) },
    Data<Activity>
  >('/api/community/activity/post/update', { changes: [] }),
  deleteActivity: post<InSpace & InCommunity & ActivityRef, string>('/api/community/activity/post/delete', {
    changes: ['moderation'],
    form: 'message',
  }),
  createLockedMessage: post<ActivityRequest<LockedMessageCard>, Data<Activity>>(
    '/api/community/activity/locked_message/create',
    { changes: [] },
  ),
  /** `comment_state` is the new state, `post_actions` the previous actions. */
  turnOffComments: post<InSpace & ActivityRef & { comment_state: boolean } & Pick<Activity, 'post_actions'>, string>(
    '/api/community/activity/post/update_comments_state',
    { changes: [], form: 'message' },
  ),
  pinPostOnFeed: post<InSpace & ActivityRef, string>('/api/community/activity/post/pin', {
    changes: [],
    form: 'message',
  }),
  unPinPostOnFeed: post<InSpace & ActivityRef, string>('/api/community/activity/post/unpin', {
    changes: [],
    form: 'message',
  }),
  createQnA: post<VoteRequest<QuizDraft>, Data<Activity>>('/api/community/activity/qna/create', { changes: [] }),
  createPoll: post<VoteRequest<PollDraft>, Data<Activity>>('/api/community/activity/poll/create', { changes: [] }),
  createQuestion: post<ActivityRequest<QuestionDraft> & InCommunity, Data<Activity>>(
    '/api/community/activity/question/create',
    { changes: [] },
  ),
  updateQnA: post<VoteEdit<QuizDraft>>('/api/community/activity/qna/update', { changes: [] }),
  updatePoll: post<VoteEdit<PollDraft>>('/api/community/activity/poll/update', { changes: [] }),
  /** Succeeded only if `message` is "success". */
  reactionOnActivity: post<Reaction, { message?: string; data?: { reaction_id?: string } }>(
    '/api/community/activity/reaction/like/update',
    { changes: [] },
  ),
  submitPoll: post<Vote>('/api/community/activity/poll/user/action', { changes: [] }),
  submitQnA: post<Vote>('/api/community/activity/qna/user/action', { changes: [] }),
  getSingleActivity: read<{ space_id?: string; activity_id: string }, Data<{ activity_data: Activity }>>(
    '/api/community/activity/get/id',
  ),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const postRowsByHand = {
  uploadFiles: upload<UploadReply>('/api/community/upload/'),
};
