import type { Call, CommunityAnswers } from '../answer';
import { minutesAgo } from '../time';
import { findComment, removeComment } from './comments';
import { removeReportedOf } from './reports';
import { addPost, findPost, postsIn, viewOf, withMember } from './store';

const bookmark =
  (isIn: boolean) =>
  ({ activity_id }: { activity_id: string }, { state, member }: Call) => {
    const post = findPost(state, activity_id);
    post.bookmarkedBy = withMember(post.bookmarkedBy, member().id, isIn);
    return {};
  };

export const postAnswers: CommunityAnswers = {
  getSingleActivity: ({ activity_id }, call) => ({
    data: { activity_data: viewOf(findPost(call.state, activity_id), call) },
  }),

  reactionOnActivity({ activity_id, reaction_action_type, reaction_type }, { state, member }) {
    const { reactions } = findPost(state, activity_id);
    if (reaction_action_type === 'add') reactions[member().id] = reaction_type;
    else delete reactions[member().id];
    return {};
  },

  bookmarkPost: bookmark(true),
  bookmarkRemove: bookmark(false),

  reSharePost: ({ activity, activity_id, space_id }, call) => ({
    data: addPost(call, { ...activity, shares: activity_id, spaces: space_id ? [space_id] : [] }),
  }),

  deleteActivity({ activity_id }, { state }) {
    findPost(state, activity_id).is_deleted = true;
    return 'Deleted';
  },

  turnOffComments({ activity_id, comment_state }, { state }) {
    findPost(state, activity_id).comment_state = comment_state;
    return 'Changed';
  },

  pinPostOnFeed({ activity_id, space_id }, { state }) {
    for (const post of postsIn(state, space_id)) post.isPinned = post.activity_id === activity_id;
    return 'Pinned';
  },

  unPinPostOnFeed({ activity_id }, { state }) {
    findPost(state, activity_id).isPinned = false;
    return 'Unpinned';
  },

  reportPost(report, { state, member }) {
    const post = findPost(state, report.activity_id);
    const reported = report.reported_type === 'POST' ? post : findComment(post, report.reaction_id);
    reported.reportedBy = withMember(reported.reportedBy, member().id, true);
    return 'Reported';
  },

  blockUser({ user_id, to_delete = {} }, { state }) {
    state.blocked = withMember(state.blocked, user_id, true);
    if ('reaction_id' in to_delete) removeComment(findPost(state, to_delete.foreign_id), to_delete.reaction_id);
    else if (to_delete.activity_id) findPost(state, to_delete.activity_id).is_deleted = true;
    state.blockedAt[user_id] = minutesAgo(0);
    removeReportedOf(state, user_id);
    return 'Blocked';
  },

  unblockUser({ user_id }, { state }) {
    state.blocked = withMember(state.blocked, user_id, false);
    return 'Unblocked';
  },
};
