import type { Comment } from '../../src/api/records';
import { type Call, type CommunityAnswers, Refusal } from '../answer';
import { escapeHtml } from '../pages';
import {
  authorOf,
  comment,
  findPost,
  menu,
  refuseBlocked,
  type StoredComment,
  type StoredPost,
  withMember,
  writerOf,
} from './store';

/** A comment or a reply. */
export function findComment({ comments }: StoredPost, id: string) {
  const found = comments.flatMap((parent) => [parent, ...parent.replies]).find((entry) => entry.id === id);
  if (!found) throw new Refusal(404, { message: "This comment can't be found" });
  return found;
}

export function removeComment(post: StoredPost, id: string) {
  const gone = findComment(post, id);
  post.comments = post.comments.filter((entry) => entry !== gone);
  for (const parent of post.comments) parent.replies = parent.replies.filter((entry) => entry !== gone);
}

const likeId = (entry: StoredComment, { member }: Call) => `like-${entry.id}-${member().id}`;

function commentView(entry: StoredComment, post: StoredPost, call: Call): Comment {
  const { id } = call.member();
  const { user_id, user_details, isOwn, isCreator, callerLeads } = authorOf(entry, call);
  const { is_answer = false } = entry;
  const parent = post.comments.find(({ replies }) => replies.includes(entry));
  const judges = !parent && post.activity_type === 'QUESTION' && (callerLeads || authorOf(post, call).isOwn);
  return {
    reaction_id: entry.id,
    user_id,
    user_details,
    created_at: entry.created_at,
    metadata: { text: entry.text, ...(parent && { multiLevelReactionData: { parent_reaction_id: parent.id } }) },
    is_answer,
    is_community_owner_reaction: isCreator,
    own_reactions: entry.likedBy.includes(id)
      ? { is_reacted: true, sub_reaction_id: likeId(entry, call) }
      : { is_reacted: false },
    sub_reaction_count: { like: entry.likedBy.length, comment: entry.replies.length },
    comment_actions: menu(
      [judges && !is_answer, 'mark_answer', 'Mark As Best Answer'],
      [judges && is_answer, 'unmark_answer', 'Unmark As Best Answer'],
      [isOwn, 'edit', 'Edit'],
      [isOwn || callerLeads, 'delete', 'Delete'],
      [!isOwn, entry.reportedBy.includes(id) ? 'reported' : 'report', 'Report'],
      [callerLeads && !isOwn && !isCreator, 'block', 'Block'],
    ),
  };
}

/** The best answer comes first on page one. The cursor is a timestamp, so it survives a deleted comment. */
function pageOf(
  all: StoredComment[],
  { limit, id_lt }: { limit: number; id_lt: string },
  post: StoredPost,
  call: Call,
) {
  const older = all.filter(({ is_answer, created_at }) => !is_answer && (!id_lt || created_at < id_lt));
  const page = [...all.filter(({ is_answer }) => is_answer && !id_lt), ...older.slice(0, limit)];
  return {
    data: {
      reactions: page.map((entry) => commentView(entry, post, call)),
      has_next: older.length > limit,
      id_lt: page.at(-1)?.created_at ?? '',
    },
  };
}

/** Notifies the author of a post or comment that somebody else answered. */
function notifyAuthor(answered: StoredPost | StoredComment, entry: StoredComment, post: StoredPost, call: Call) {
  const author = authorOf(answered, call);
  if (author.isOwn) return;
  const { first_name, last_name, profile_pic_url } = authorOf(entry, call).user_details;
  const verb = answered === post ? 'commented' : 'replied';
  call.state.notifications.unshift({
    id: `notification-${entry.id}`,
    to: author.user_id,
    text: `<b>${escapeHtml(`${first_name} ${last_name}`)}</b> ${verb}: &ldquo;${escapeHtml(entry.text)}&rdquo;`,
    type: 'activity',
    redirection_id: post.activity_id,
    redirection_ref_code: post.foreign_id,
    space_id: post.spaces[0],
    updated_at: entry.created_at,
    user_details: { first_name, last_name, profile_pic_url },
    action: { type: 'commented' },
    activity_attachment: { type: post.attachment_type },
  });
}

function write(
  list: StoredComment[],
  text: string,
  answered: StoredPost | StoredComment,
  post: StoredPost,
  call: Call,
) {
  refuseBlocked(call);
  const entry = comment(writerOf(call.member()), text);
  list.unshift(entry);
  notifyAuthor(answered, entry, post, call);
  return { data: commentView(entry, post, call) };
}

export const commentAnswers: CommunityAnswers = {
  fetchActivityComments(body, call) {
    const post = findPost(call.state, body.activity_id);
    return pageOf(post.comments, body, post, call);
  },

  fetchChildComments(body, call) {
    const post = findPost(call.state, body.activity_id);
    return pageOf(findComment(post, body.reaction_id).replies, body, post, call);
  },

  addComment({ activity_id, comment_text }, call) {
    const post = findPost(call.state, activity_id);
    return write(post.comments, comment_text, post, post, call);
  },

  editComment({ activity_id, reaction_id, comment_text }, call) {
    const post = findPost(call.state, activity_id);
    const entry = findComment(post, reaction_id);
    entry.text = comment_text;
    return { data: commentView(entry, post, call) };
  },

  removeComment({ foreign_id, reaction_id }, { state }) {
    removeComment(findPost(state, foreign_id), reaction_id);
    return {};
  },

  /** Also answers `reactionOnComment`, which has the same path. */
  actionChildComment(body, call) {
    const post = findPost(call.state, body.activity_id);
    const entry = findComment(post, body.comment_id);
    if (body.reaction_type === 'like') {
      const isLiked = body.reaction_action_type === 'add';
      entry.likedBy = withMember(entry.likedBy, call.member().id, isLiked);
      return { data: { sub_reaction_id: isLiked ? likeId(entry, call) : '' } };
    }
    if (body.reaction_action_type === 'add') return write(entry.replies, body.comment_text, entry, post, call);
    if (body.reaction_action_type === 'update') findComment(post, body.sub_reaction_id).text = body.comment_text;
    else removeComment(post, body.sub_reaction_id);
    return { data: { sub_reaction_id: body.sub_reaction_id } };
  },

  markAsBestAnswer({ activity_id, reaction_id, mark_as_answer }, { state }) {
    for (const entry of findPost(state, activity_id).comments) {
      entry.is_answer = mark_as_answer && entry.id === reaction_id;
    }
    return {};
  },
};
