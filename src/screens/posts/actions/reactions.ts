import { type Activity, type ReactionKey, REACTIONS } from '@/api/records';
import type { InSpace } from '@/api/row';
import { refOf, spaceApi } from '@/state/community/requests';
import type { PostChange } from '@/state/slices/feed';

import { changePost } from './changePost';
import { optimisticUpdate } from './optimisticUpdate';

export const totalReactions = ({ reaction_counts }: Activity) =>
  REACTIONS.reduce((sum, key) => sum + Math.max(0, reaction_counts?.[key] ?? 0), 0);

export const ownReaction = ({ own_reactions }: Activity) =>
  REACTIONS.find((key) => key === own_reactions?.reaction_sub_type);

/** Replaces the member's own reaction and adjusts the counts. */
export const withReaction =
  (next: ReactionKey | undefined): PostChange =>
  (post) => {
    const former = ownReaction(post);
    if (former === next) return {};
    const counts = { ...post.reaction_counts };
    if (former) counts[former] = Math.max(0, (counts[former] ?? 0) - 1);
    if (next) counts[next] = Math.max(0, counts[next] ?? 0) + 1;
    return { reaction_counts: counts, own_reactions: { is_reacted: !!next, reaction_sub_type: next } };
  };

/** Optimistically likes the post, or removes the member's reaction. Returns the function that sends the request. */
export function toggleLike(post: Activity, place: InSpace) {
  const before = ownReaction(post);
  return optimisticUpdate({
    key: `like/${post.activity_id}`,
    before,
    wanted: before ? undefined : ('thumbs_up' as const),
    show: (reaction) => changePost(post, withReaction(reaction)),
    send: () =>
      spaceApi('reactionOnActivity')({
        ...place,
        ...refOf(post),
        ...(before
          ? { reaction_action_type: 'remove', reaction_type: before, updated_reaction_type: 'thumbs_up' }
          : { reaction_action_type: 'add', reaction_type: 'thumbs_up', updated_reaction_type: '', reaction_id: '' }),
      }),
    isQuiet: true,
  });
}

export function toggleBookmark(post: Activity, place: InSpace) {
  const { activity_id, is_bookmarked: before = false } = post;
  optimisticUpdate({
    key: `bookmark/${activity_id}`,
    before,
    wanted: !before,
    show: (is_bookmarked) => changePost(post, () => ({ is_bookmarked })),
    send: () => spaceApi(before ? 'bookmarkRemove' : 'bookmarkPost')({ ...place, activity_id }),
    success: before ? 'Removed from the bookmarks list.' : 'Bookmarked the post successfully!',
    otherwise: 'Something went wrong, please try again.',
  })();
}
