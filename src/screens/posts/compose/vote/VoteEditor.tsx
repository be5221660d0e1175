import { StackActions } from '@react-navigation/native';
import { useState } from 'react';

import { communityApi } from '@/api';
import { DiscardGuard } from '@/components/forms/DiscardGuard';
import { useAppSelector } from '@/state/store';

import { refOf } from '@/state/community/requests';
import { useEditedPost } from '../useComposer';
import { useSending } from '@/components/forms/useSending';
import { VoteFields } from './VoteFields';
import { formOf, isComplete, updatedContentOf, type VoteType, votes } from './voteForm';
import { VotePage } from './VotePage';

/** Not linked from any menu, because an update resets all vote counts to 0. */
export function VoteEditor({ type }: { type: VoteType }) {
  const post = useEditedPost(type);
  const { community_id = '', communityType } = useAppSelector(({ community }) => community);
  const { isBusy, isSent, send } = useSending(StackActions.popTo('FeedScreen'));
  const posted = formOf(type, post);
  const [form, setForm] = useState(posted);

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
      <DiscardGuard isEdited={!isSent && (form.question !== posted.question || form.answer !== posted.answer)} />
    </VotePage>
  );
}
