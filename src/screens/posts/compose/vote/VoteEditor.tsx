import { StackActions } from '@react-navigation/native';

import { communityApi } from '@/api';
import { useFormState } from '@/components/forms/edits';
import { useSending } from '@/components/forms/useSending';
import { refOf } from '@/state/community/requests';
import { useAppSelector } from '@/state/store';

import { useEditedPost } from '../useComposer';
import { VoteFields } from './VoteFields';
import { formOf, isComplete, updatedContentOf, votes, type VoteType } from './voteForm';
import { VotePage } from './VotePage';

/** Not linked from any menu, because an update resets all vote counts to 0. */
export function VoteEditor({ type }: { type: VoteType }) {
  const post = useEditedPost(type);
  const { community_id = '', communityType } = useAppSelector(({ community }) => community);
  const { isBusy, send } = useSending(StackActions.popTo('FeedScreen'));
  const [form, setForm] = useFormState(() => formOf(type, post));

  function update() {
    if (!post) return;
    const body = { community_id, community_type: communityType };
    const content = { ...refOf(post), ...updatedContentOf(form) };
    send(
      () =>
        type === 'POLL'
          ? communityApi.updatePoll({ ...body, activity: { activity_type: type, ...content } })
          : communityApi.updateQnA({ ...body, activity: { activity_type: type, ...content } }),
      () => 'Update successful',
    );
  }

  return (
    <VotePage texts={votes[type].edit} canSend={isComplete(form)} isBusy={isBusy} onSend={update}>
      <VoteFields
        form={form}
        onChange={setForm}
        onReset={() => setForm({ ...form, question: '' })}
        isBusy={isBusy}
        isPosted
      />
    </VotePage>
  );
}
