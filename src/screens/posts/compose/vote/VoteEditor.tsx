import { StackActions, useNavigation } from '@react-navigation/native';

import { communityApi } from '@/api';
import { useForm } from '@/components/forms/useForm';
import { refOf, WENT_WRONG } from '@/state/community/requests';
import { useAppSelector } from '@/state/store';

import { useSelectedPost } from '../EditedPost';
import { VoteFields } from './VoteFields';
import { formOf, isComplete, updatedContentOf, votes, type VoteType } from './voteForm';
import { VotePage } from './VotePage';

/** Not linked from any menu, because an update resets all vote counts to 0. */
export function VoteEditor({ type }: { type: VoteType }) {
  const { word, edit } = votes[type];
  const post = useSelectedPost(type);
  const navigation = useNavigation();
  const { community_id = '', communityType } = useAppSelector(({ community }) => community);
  const form = useForm({
    subject: word,
    id: post?.activity_id,
    load: () => formOf(type, post),
    send(values): Promise<unknown> {
      const body = { community_id, community_type: communityType };
      // Without a post there are no options, so nothing can be sent.
      const content = { ...refOf(post!), ...updatedContentOf(values) };
      return type === 'POLL'
        ? communityApi.updatePoll({ ...body, activity: { activity_type: type, ...content } })
        : communityApi.updateQnA({ ...body, activity: { activity_type: type, ...content } });
    },
    done: () => ({
      message: 'Update successful',
      next: () => navigation.dispatch(StackActions.popTo('FeedScreen')),
    }),
    otherwise: WENT_WRONG,
  });

  return (
    <VotePage texts={edit} canSend={isComplete(form.values)} form={form}>
      <VoteFields form={form} onReset={() => form.change({ question: '' })} isPosted />
    </VotePage>
  );
}
