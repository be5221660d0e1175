import { forSpaces, requireRecord } from '@/api';
import type { PollDraft } from '@/api/community/posts';
import type { Activity } from '@/api/records';
import type { Data } from '@/api/row';
import { problemAt } from '@/components/forms/problems';
import { useFeeds } from '@/features/publishing/useFeedChoice';
import { sendEvent } from '@/state/analytics';
import { addOwnPost, applyLocalChange } from '@/state/community/localChanges';
import { editActivity } from '@/state/slices/feed';
import { store, useAppSelector } from '@/state/store';

/** The values that all composers have. */
export type Shared = { tags: PollDraft['tags']; spaces?: string[] };

/** Treats a response without a post as an error, so the draft isn't lost. */
export const postOf = async (reply: Promise<Data<Activity>>) => requireRecord((await reply).data, 'activity_id');

export const showUpdate = (post: Activity) => applyLocalChange(() => store.dispatch(editActivity(post)));

/** What all composers share: the tag, the target feeds and what follows a new post. */
export function useComposer(edited?: Activity) {
  const community = useAppSelector(({ community }) => community);
  const feeds = useFeeds();

  return {
    community,
    load: (): Shared => ({ tags: edited?.tags ?? [], spaces: feeds.usual }),
    check: ({ spaces }: Shared) => problemAt('spaces', feeds.problemOf(spaces)),
    targetOf: ({ spaces }: Shared) => ({
      community_id: community.community_id ?? '',
      space_id: feeds.spaceId,
      spaces: feeds.idsOf(spaces),
    }),
    call: <K extends Parameters<typeof forSpaces>[1]>(name: K) => forSpaces(feeds.hasSpaces, name),
    /** The post went to the feed that is active now. */
    isOnShow: ({ spaces }: Shared) => feeds.isOnShow(spaces),
    /** Returns the message. */
    published(word: 'Post' | 'Question' | 'Poll' | 'Quiz', post: Activity, { spaces }: Shared) {
      if (feeds.isOnShow(spaces)) addOwnPost(post);
      sendEvent('Post in Feed', { Time: String(post.created_at), Type: post.activity_type });
      return feeds.addedText(word, spaces);
    },
  };
}
