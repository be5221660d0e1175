import { randomUUID } from 'node:crypto';

import type { Activity, ActivityUser, PostAction, ReactionKey } from '../../src/api/records';
import type { Member } from '../account/members';
import { type Call, Refusal } from '../answer';
import type { State } from '../state';
import { minutesAgo } from '../time';

export const TAGS = {
  news: { label: 'News', value: 'news' },
  jobs: { label: 'Jobs', value: 'jobs' },
  learning: { label: 'Learning', value: 'learning' },
  premium: { label: 'Premium', value: 'premium' },
};

/** Authors for sample content. The creator's id comes from the brand, so `creator` is a placeholder. */
export const by = {
  creator: 'creator',
  moderator: 'member-moderator',
  assistant: 'member-assistant',
  reader: 'member-reader',
  asha: 'member-asha',
  rohan: 'member-rohan',
};

export type StoredComment = {
  id: string;
  user_id: string;
  text: string;
  created_at: string;
  is_answer?: boolean;
  likedBy: string[];
  reportedBy: string[];
  /** Newest first. */
  replies: StoredComment[];
};

/** A post with every member's reactions, votes and bookmarks. `viewOf` turns it into one member's `Activity`. */
export type StoredPost = Omit<Activity, 'user_details' | 'reshare_activity'> & {
  created_at: string;
  spaces: string[];
  /** The `activity_id` of the post that this one re-shares. */
  shares?: string;
  isPinned?: boolean;
  /** By member id. These are added to the seeded `reaction_counts`. */
  reactions: Record<string, ReactionKey>;
  /** The chosen `option_id` by member id. Already included in the options' counts. */
  votes: Record<string, number>;
  bookmarkedBy: string[];
  reportedBy: string[];
  /** Newest first. */
  comments: StoredComment[];
};

/** Defaults to a text post by the creator in the first space. */
export function post({ activity_id = randomUUID(), ...fields }: Partial<StoredPost>): StoredPost {
  return {
    activity_id,
    foreign_id: `f${activity_id.replace(/^a/, '')}`,
    activity_type: 'POST',
    attachment_type: 'text',
    user_id: by.creator,
    created_at: minutesAgo(0),
    spaces: ['space-markets'],
    caption: '',
    tags: [],
    media: [{ text: '', url: '', media_type: '', thumbnail_url: '' }],
    share_url: `https://community.example/post/${activity_id}`,
    bookmark_enabled: true,
    comment_state: true,
    reactions: {},
    votes: {},
    bookmarkedBy: [],
    reportedBy: [],
    comments: [],
    ...fields,
  };
}

export const comment = (user_id: string, text: string, more: Partial<StoredComment> = {}): StoredComment => ({
  id: randomUUID(),
  user_id,
  text,
  created_at: minutesAgo(0),
  likedBy: [],
  reportedBy: [],
  replies: [],
  ...more,
});

/** The author id for what a member writes: moderators post as the creator. */
export const writerOf = ({ id, role }: Member) => (role === 'MODERATOR' ? by.creator : id);

export function refuseBlocked({ state, member }: Call) {
  if (!state.blocked.includes(member().id)) return;
  throw new Refusal(403, { is_blocked: true, message: 'You can no longer take part in this community.' });
}

/** Publishes a post by the caller and returns their view of it. */
export function addPost(call: Call, fields: Partial<StoredPost>) {
  refuseBlocked(call);
  const stored = post({ user_id: writerOf(call.member()), ...fields });
  call.state.posts.unshift(stored);
  return viewOf(stored, call);
}

export function findPost({ posts, forumPosts }: State, id: string) {
  const found = [...posts, ...forumPosts].find(
    ({ activity_id, foreign_id }) => activity_id === id || foreign_id === id,
  );
  if (!found) throw new Refusal(404, { message: "This post can't be found" });
  return found;
}

/** The posts of a feed, newest first. Without spaces there is one feed. */
export const postsIn = ({ posts }: State, spaceId?: string) =>
  posts.filter(({ is_deleted, spaces }) => !is_deleted && (!spaceId || spaces.includes(spaceId)));

/** The author of a post or comment, and the caller's relation to them. */
export function authorOf({ user_id }: { user_id: string }, { state, member }: Call) {
  const idOf = (id: string) => (id === by.creator ? state.community.createdBy : id);
  const id = idOf(user_id);
  const author = state.members.find((candidate) => candidate.id === id);
  const user_details: ActivityUser = {
    user_id: id,
    first_name: author?.firstName,
    last_name: author?.lastName,
    profile_pic_url: author?.picture,
    ...author?.badges,
  };
  return {
    user_id: id,
    user_details,
    isOwn: id === member().id || id === idOf(writerOf(member())),
    isCreator: id === state.community.createdBy,
    isBlocked: state.blocked.includes(id),
    callerLeads: member().role !== 'USER',
  };
}

/** Builds a menu from the entries whose condition is true. */
export const menu = (...entries: [offered: boolean, type: string, name: string][]): PostAction[] =>
  entries.filter(([offered]) => offered).map(([, type, name]) => ({ type, name }));

function actionsOf(stored: StoredPost, call: Call) {
  const { isOwn, isCreator, isBlocked, callerLeads } = authorOf(stored, call);
  const { isPinned = false, comment_state = false } = stored;
  const isReported = stored.reportedBy.includes(call.member().id);
  const manages = isOwn || callerLeads;
  const blocks = callerLeads && !isOwn && !isCreator;
  return menu(
    [callerLeads && !isPinned, 'pin', 'Pin Post'],
    [callerLeads && isPinned, 'unpin', 'Unpin Post'],
    [isOwn && !['POLL', 'QNA'].includes(stored.activity_type), 'edit', 'Edit Post'],
    [manages && comment_state, 'turn_off_comments', 'Turn Off comments'],
    [manages && !comment_state, 'turn_on_comments', 'Turn On comments'],
    [manages, 'delete', 'Delete Post'],
    [!manages, isReported ? 'reported' : 'report', 'Report Post'],
    [blocks && !isBlocked, 'block', 'Block User'],
    [blocks && isBlocked, 'unblock', 'Unblock User'],
  );
}

/** A post as the caller sees it. Stored fields, such as `post_actions`, override the derived ones. */
export function viewOf(stored: StoredPost, call: Call): Activity {
  const { shares, isPinned, reactions, votes, bookmarkedBy, reportedBy, comments, ...fields } = stored;
  const { id } = call.member();
  const { user_id, user_details, isOwn, isCreator } = authorOf(stored, call);
  const reaction_counts = { comment: comments.length, ...fields.reaction_counts };
  for (const key of Object.values(reactions)) reaction_counts[key] = (reaction_counts[key] ?? 0) + 1;
  const option_id = votes[id];
  return {
    is_created_by_self: isOwn,
    is_community_owner: isCreator,
    is_bookmarked: bookmarkedBy.includes(id),
    own_reactions: { is_reacted: id in reactions, reaction_sub_type: reactions[id] },
    post_actions: actionsOf(stored, call),
    ...(['POLL', 'QNA'].includes(fields.activity_type) && {
      poll_qna_metadata: option_id
        ? { is_answered: true, user_selected_option: { option_id } }
        : { is_answered: false },
    }),
    ...(fields.expired_at && { is_expired: new Date(fields.expired_at).getTime() < Date.now() }),
    ...(shares && { is_reshare_activity: true, reshare_activity: viewOf(findPost(call.state, shares), call) }),
    ...fields,
    user_id,
    user_details,
    reaction_counts,
  };
}

/** Returns the list with the id added or removed. */
export const withMember = (ids: string[], id: string, isIn: boolean) => [
  ...ids.filter((other) => other !== id),
  ...(isIn ? [id] : []),
];
