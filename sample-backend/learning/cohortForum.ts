// The discussion under each lesson of a cohort.
import { randomUUID } from 'node:crypto';

import { cast } from '../account/cast';
import type { Call, CommunityAnswers } from '../answer';
import { refuse } from '../chat/store';
import { authorOf, menu, withMember } from '../posts/store';
import { minutesAgo } from '../time';

/** `parent` is a lesson's id for a post, and a post's id for a reply. */
export type ForumEntry = { id: string; parent: string; user_id: string; text: string; at: string; likes: string[] };

const entry = (parent: string, user_id: string, text: string, minutes = 0, more?: Partial<ForumEntry>): ForumEntry => ({
  id: randomUUID(),
  parent,
  user_id,
  text,
  at: minutesAgo(minutes),
  likes: [],
  ...more,
});

export const sampleForum = () => [
  entry('picking-ideas-1', cast.ishaan, 'Welcome! Tell us which company you want to study, and why.', 4400, {
    id: 'forum-welcome',
    likes: [cast.leela, cast.meera, cast.asha],
  }),
  entry('forum-welcome', cast.leela, 'A paint maker. Every house on my street uses the same brand.', 4100, {
    likes: [cast.ishaan],
  }),
  entry('forum-welcome', cast.rohan, 'My own bank, because I can never bring myself to leave it.', 2900),
  entry('picking-ideas-2', cast.meera, 'Ten became three. Humbling, but I know those three well.', 1300),
  entry('picking-ideas-1', cast.asha, 'Are the live classes recorded? I work late on Thursdays.', 190, {
    id: 'forum-recorded',
  }),
  entry('forum-recorded', cast.ishaan, 'Yes, they appear in the module the next morning.', 150, { likes: [cast.asha] }),
  entry('picking-ideas-1', cast.kabir, 'The watchlist under Resources saved me an evening.', 35, {
    likes: [cast.leela],
  }),
];

const find = ({ state }: Call, id: string) =>
  state.lessonForum.find((candidate) => candidate.id === id) ?? refuse(404, 'This comment is no longer there.');

const childrenOf = ({ state }: Call, id: string) => state.lessonForum.filter(({ parent }) => parent === id);

/** Newest first, starting after the entry `cursor`. */
function pageOf(call: Call, parent: string, cursor: string, limit: number) {
  const all = childrenOf(call, parent).reverse();
  const start = all.findIndex(({ id }) => id === cursor) + 1;
  const entries = all.slice(start, start + limit);
  return { entries, has_next: start + limit < all.length, last: entries.at(-1)?.id ?? '' };
}

function viewOf(stored: ForumEntry, call: Call) {
  const { user_id, user_details, isOwn, isCreator, callerLeads } = authorOf(stored, call);
  return {
    actions: menu([isOwn, 'edit', 'Edit'], [isOwn || callerLeads, 'delete', 'Delete']),
    fields: {
      user_id,
      user_details,
      is_owner: isCreator,
      created_at: stored.at,
      own_reactions: { is_reacted: stored.likes.includes(call.member().id) },
    },
  };
}

function add(call: Call, parent: string, text: string) {
  call.state.lessonForum.push(entry(parent, call.member().id, text));
  return {};
}

function edit(call: Call, id: string, text: string) {
  find(call, id).text = text;
  return {};
}

function remove(call: Call, id: string) {
  const gone = find(call, id);
  call.state.lessonForum = call.state.lessonForum.filter((other) => other !== gone);
  return {};
}

function like(call: Call, id: string, action: string) {
  const liked = find(call, id);
  liked.likes = withMember(liked.likes, call.member().id, action === 'add');
  return {};
}

export const forumAnswers: CommunityAnswers = {
  getCohortForum({ offering_id, last_activity_id, limit }, call) {
    const { entries, has_next, last } = pageOf(call, offering_id, last_activity_id, limit);
    const activities = entries.map((post) => {
      const { actions, fields } = viewOf(post, call);
      return {
        ...fields,
        activity_id: post.id,
        foreign_id: `foreign-${post.id}`,
        caption: post.text,
        post_actions: actions,
        reaction_counts: { thumbs_up: post.likes.length, comment: childrenOf(call, post.id).length },
      };
    });
    return { data: { activities, has_next, last_activity_id: last } };
  },

  getCommentReply({ activity_id, id_lt, limit }, call) {
    const { entries, has_next, last } = pageOf(call, activity_id, id_lt, limit);
    const reactions = entries.map((reply) => {
      const { actions, fields } = viewOf(reply, call);
      return {
        ...fields,
        activity_id,
        reaction_id: reply.id,
        metadata: { text: reply.text, reaction_foreign_id: `foreign-${reply.id}` },
        comment_actions: actions,
        sub_reaction_count: { like: reply.likes.length },
      };
    });
    return { data: { reactions, has_next, id_lt: last } };
  },

  addCommentForum: ({ offering_id, activity }, call) => add(call, offering_id, activity.caption),
  addCommentReply: ({ activity_id, comment_text }, call) => add(call, find(call, activity_id).id, comment_text),
  editCommentForum: ({ activity }, call) => edit(call, activity.id, activity.caption),
  editReplyForum: ({ reaction_id, comment_text }, call) => edit(call, reaction_id, comment_text),
  delCommForum: ({ activity_id }, call) => remove(call, activity_id),
  delReplyForum: ({ reaction_id }, call) => remove(call, reaction_id),
  addCommentLike: ({ activity_id, reaction_action_type }, call) => like(call, activity_id, reaction_action_type),
  addReplyLike: ({ comment_id, reaction_action_type }, call) => like(call, comment_id, reaction_action_type),
};
