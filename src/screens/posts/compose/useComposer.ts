import { useState } from 'react';

import { forSpaces, requireRecord } from '@/api';
import type { ActivityRequest, PollDraft } from '@/api/community/posts';
import type { Activity } from '@/api/records';
import type { Data } from '@/api/row';
import { useSending } from '@/components/forms/useSending';
import { useFeedChoice } from '@/features/publishing/useFeedChoice';
import { sendEvent } from '@/state/analytics';
import { addOwnPost, applyLocalChange } from '@/state/community/localChanges';
import { editActivity } from '@/state/slices/feed';
import { showSnackbar } from '@/state/snackbar';
import { store, useAppSelector } from '@/state/store';

type Target = Omit<ActivityRequest<never>, 'activity'>;
type Request = (target: Target) => Promise<Data<Activity>>;

/** Treats a response without a post as an error, so the draft isn't lost. */
const postOf = async (reply: Promise<Data<Activity>>) => requireRecord((await reply).data, 'activity_id');

/** The post selected for editing, captured on mount. Undefined unless it has one of these types. */
export function useEditedPost(...types: Activity['activity_type'][]) {
  const [post] = useState(() => store.getState().feed.activeActivity.activeItem);
  return post && types.includes(post.activity_type) ? post : undefined;
}

/** State shared by all composers: the tag, the target feeds and sending. */
export function useComposer(edited?: Activity) {
  const community = useAppSelector(({ community }) => community);
  const [tags, setTags] = useState<PollDraft['tags']>(edited?.tags ?? []);
  const feeds = useFeedChoice();
  const { isBusy, isSent, send } = useSending();
  const target = { community_id: community.community_id ?? '', space_id: feeds.spaceId, spaces: feeds.ids };

  /** `isOnShow`: the post went to the feed that is active when the response arrives. */
  function sendToFeeds(request: Request, done: (post: Activity, isOnShow: boolean) => string) {
    if (feeds.problem) return showSnackbar(feeds.problem);
    send(
      () => postOf(request(target)),
      (post) => done(post, feeds.isOnShow()),
    );
  }

  const publish = (word: 'Post' | 'Question' | 'Poll' | 'Quiz', request: Request) =>
    sendToFeeds(request, (post, isOnShow) => {
      if (isOnShow) addOwnPost(post);
      sendEvent('Post in Feed', { Time: String(post.created_at), Type: post.activity_type });
      return feeds.addedText(word);
    });

  const updateQuestion = (request: Request) =>
    sendToFeeds(request, (post, isOnShow) => {
      if (isOnShow) applyLocalChange(() => store.dispatch(editActivity(post)));
      return 'Question updated successfully';
    });

  /** An update doesn't change which feeds a post is in. */
  const updatePost = (request: (target: Omit<Target, 'spaces'>) => ReturnType<Request>) =>
    send(
      () => postOf(request({ community_id: target.community_id, space_id: target.space_id })),
      (post) => {
        applyLocalChange(() => store.dispatch(editActivity(post)));
        return 'Post updated successfully';
      },
    );

  return {
    community,
    tags,
    setTags,
    feeds,
    isBusy,
    isSent,
    call: <K extends Parameters<typeof forSpaces>[1]>(name: K) => forSpaces(feeds.hasSpaces, name),
    publish,
    updateQuestion,
    updatePost,
  };
}

export type Composer = ReturnType<typeof useComposer>;
