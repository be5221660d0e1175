/*
 * Answers the requests that create or edit posts. The kind of post lies in the fields sent, not in
 * the code, so the create answers share one function and the update answers another.
 */
import type { Expiry } from '../../src/api/community/posts';
import type { Call, CommunityAnswers } from '../answer';
import { minutesAgo } from '../time';
import { addPost, findPost, type StoredPost, viewOf } from './store';

type Written = Partial<StoredPost>;

const create = (body: { activity: Written; spaces: string[]; expiry?: Expiry | null }, call: Call) => ({
  data: addPost(call, { ...body.activity, spaces: body.spaces, expired_at: body.expiry?.epoch_time }),
});

function update({ activity, spaces }: { activity: Written & { activity_id: string }; spaces?: string[] }, call: Call) {
  const post = findPost(call.state, activity.activity_id);
  // Later sources win, so the new time and spaces override anything in activity. Leaving spaces
  // out keeps the old ones, while an empty list clears them.
  Object.assign(post, activity, { updated_at: minutesAgo(0), spaces: spaces ?? post.spaces });
  return { data: viewOf(post, call) };
}

export const composingAnswers: CommunityAnswers = {
  createPost: create,
  createQuestion: create,
  createPoll: create,
  createQnA: create,
  updatePost: update,
  updatePoll: update,
  updateQnA: update,
};
