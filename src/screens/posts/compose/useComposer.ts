import { forSpaces } from '@/api';
import type { PollDraft } from '@/api/community/posts';
import type { Activity } from '@/api/records';
import { problemAt } from '@/components/forms/problems';
import { isSame } from '@/components/forms/sameValues';
import { useFeeds } from '@/features/publishing/useFeedChoice';
import { sendEvent } from '@/state/analytics';
import { addOwnPost, applyLocalChange } from '@/state/community/localChanges';
import { editActivity } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

/** The values that all composers have. */
export type Shared = { tags: PollDraft['tags']; spaces?: string[] };

export const showUpdate = (post: Activity) => applyLocalChange(() => store.dispatch(editActivity(post)));

/** What all composers share: the tag, the target feeds and what follows a new post. */
export function useComposer(edited?: Activity) {
  const community = useAppSelector(({ community }) => community);
  const feeds = useFeeds();
  const usual = edited?.spaces ?? feeds.usual;
  /** An edit leaves the post in its feeds, unless somebody has chosen others. */
  const stays = ({ spaces }: Shared) => !!edited && isSame(spaces, usual);

  return {
    community,
    load: (): Shared => ({ tags: edited?.tags ?? [], spaces: usual }),
    stays,
    check: (values: Shared) => problemAt('spaces', stays(values) ? undefined : feeds.problemOf(values.spaces)),
    targetOf: ({ spaces }: Shared) => ({
      community_id: community.community_id ?? '',
      space_id: feeds.spaceId,
      spaces: feeds.idsOf(spaces),
    }),
    call: <K extends Parameters<typeof forSpaces>[1]>(name: K) => forSpaces(feeds.hasSpaces, name),
    /** The post is in the feed that is active now, if it was sent there. */
    isOnShow: (values: Shared) => stays(values) || feeds.isOnShow(values.spaces),
    /** Returns the message. */
    published(word: 'Post' | 'Question' | 'Poll' | 'Quiz', post: Activity, { spaces }: Shared) {
      if (feeds.isOnShow(spaces)) addOwnPost(post);
      sendEvent('Post in Feed', { Time: String(post.created_at), Type: post.activity_type });
      return feeds.addedText(word, spaces);
    },
  };
}
