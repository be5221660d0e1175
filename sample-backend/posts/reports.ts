/*
 * Answers the moderators' requests to list, keep or remove reported content, and clears away the
 * reported content of a blocked member. A report exists as long as `reportedBy` holds an id, so
 * keeping something means emptying that list. Posts are removed by a flag, comments through
 * removeComment. Each answer checks the member's role before it reads or changes a post.
 */
import type { ReportedComment, ReportedPost } from '../../src/api/community/reports';
import { type Call, type CommunityAnswers, Refusal } from '../answer';
import type { State } from '../state';
import { findComment, removeComment } from './comments';
import { authorOf, findPost, postsIn, type StoredPost, viewOf } from './store';

const isReported = ({ reportedBy }: { reportedBy: string[] }) => reportedBy.length > 0;

/**
 * Replies are laid out behind their parent before filtering, so a reported reply is found even if
 * its parent was not reported.
 */
const reportedComments = ({ comments }: StoredPost) =>
  comments.flatMap((parent) => [parent, ...parent.replies]).filter(isReported);

/**
 * Returns a list of one or none, so that getReports can flatten posts and comments in the same
 * way.
 */
function postReports(post: StoredPost, call: Call): ReportedPost[] {
  const { activity_id, foreign_id, reportedBy } = post;
  return isReported(post)
    ? [{ activity_id, foreign_id, count: reportedBy.length, activity: { activity_data: viewOf(post, call) } }]
    : [];
}

function commentReports(post: StoredPost, call: Call): ReportedComment[] {
  const { activity_id, foreign_id, caption, attachment_type = '', media, spaces } = post;
  return reportedComments(post).map((comment) => {
    const { user_id, user_details } = authorOf(comment, call);
    return {
      activity_id,
      foreign_id,
      count: comment.reportedBy.length,
      reaction_id: comment.id,
      activity: { caption, question: media?.[0]?.question, attachment_type, media_count: media?.length },
      reaction: { user_id, user_details, spaces, metadata: { text: comment.text } },
    };
  });
}

/** Blocking a member removes everything of theirs that was reported. */
export function removeReportedOf(state: State, userId: string) {
  for (const post of postsIn(state)) {
    if (post.user_id === userId && isReported(post)) post.is_deleted = true;
    // The reversed list has replies before their parent, so a reply is still in its place when its
    // turn comes. It is a new list, so removing comments does not upset the loop.
    for (const { id, user_id } of reportedComments(post).reverse()) if (user_id === userId) removeComment(post, id);
  }
}

/**
 * Tells the two requests on one path apart: with a reaction_id it is about a comment, without one
 * about the post.
 */
const commentIdIn = (body: object) => (body as { reaction_id?: string }).reaction_id;

function checkModerator({ member }: Call) {
  // Only the role 'USER' is refused; any other role passes.
  if (member().role === 'USER') throw new Refusal(403, { message: 'You may not review reports.' });
}

export const reportAnswers: CommunityAnswers = {
  /** Lists the reports of all spaces. */
  getReports({ reported_type, pagination: { offset, limit } }, call) {
    checkModerator(call);
    const reportsOn = reported_type === 'POST' ? postReports : commentReports;
    // Flattened before paging, so offset and limit count reports: a post with three reported
    // comments fills three places.
    const all = postsIn(call.state).flatMap<ReportedPost | ReportedComment>((post) => reportsOn(post, call));
    return { data: { reported_activities: all.slice(offset, offset + limit), has_next: all.length > offset + limit } };
  },

  /** Also answers `keepReportedComment`, which has the same path. */
  keepReportedPost(body, call) {
    checkModerator(call);
    const post = findPost(call.state, body.activity_id);
    const commentId = commentIdIn(body);
    // Forgets who reported it. The content stays, and a later report would bring it back to the
    // queue.
    (commentId ? findComment(post, commentId) : post).reportedBy = [];
    return 'Kept';
  },

  /** Also answers `removeReportedComment`. */
  removeReportedPost(body, call) {
    checkModerator(call);
    const post = findPost(call.state, body.activity_id);
    const commentId = commentIdIn(body);
    if (commentId) removeComment(post, commentId);
    else post.is_deleted = true;
    return 'Removed';
  },
};
