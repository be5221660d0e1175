import type { Activity } from '@/api/records';
import { settle, spaceApi, useSpaceScope } from '@/state/community/requests';
import { useAppSelector } from '@/state/store';

import { changePost } from '../../actions/changePost';
import { withoutVote, withVote } from './tally';

/** Ids of posts with a vote request in flight: a second tap can arrive before the re-render. */
const underWay = new Set<string>();

/** Applies the member's vote optimistically to every copy of the post; rolls back on failure. */
export function useVote(post: Activity) {
  const place = useSpaceScope();
  const community_type = useAppSelector(({ community }) => community.communityType);
  const { activity_id } = post;

  return async (optionId: number) => {
    if (underWay.has(activity_id)) return;
    underWay.add(activity_id);
    const showVote = () => changePost(post, (now) => withVote(now, optionId));
    showVote();
    const submit = spaceApi(post.activity_type === 'QNA' ? 'submitQnA' : 'submitPoll');
    await settle(
      submit({ ...place, community_type, activity_id, user_action: 'SUBMIT_ANSWER', selected_option_id: optionId }),
      // Applied again on success: a page requested after the tap may still lack the vote.
      { done: showVote, undo: () => changePost(post, (now) => withoutVote(now, optionId)) },
    );
    underWay.delete(activity_id);
  };
}
