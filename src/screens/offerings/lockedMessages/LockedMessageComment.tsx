import { useState } from 'react';

import { accountApi, asPromise } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useSending } from '@/components/forms/useSending';
import type { ScreenProps } from '@/navigation/params';
import { showSnackbar } from '@/state/snackbar';

const TEXTS = {
  add: { title: 'New Comment', done: 'Added successfully!', failed: 'Unable to add comment. Please try again later' },
  edit: {
    title: 'Edit Comment',
    done: 'Edited successfully!',
    failed: 'Unable to edit comment. Please try again later',
  },
};

export default function LockedMessageComment({ route: { params } }: ScreenProps<'LockedMessageComment'>) {
  const { lockedMessageID, editComment, initialComment } = params ?? {};
  const edited = editComment ? initialComment : undefined;
  const texts = TEXTS[edited ? 'edit' : 'add'];
  const [comment, setComment] = useState(edited?.comment ?? '');
  const { isBusy, send } = useSending();

  function save() {
    if (!comment) return showSnackbar('Please add comment');
    if (!lockedMessageID) return showSnackbar('Not allowed');
    const body = { comment, lockedMessageID };
    const request = () =>
      edited
        ? asPromise(accountApi.submitEditedLockedMessageComment, { ...body, editMessageID: edited._id })
        : asPromise(accountApi.submitLockedMessageComment, body);
    send(
      () => request().catch(() => Promise.reject(texts.failed)),
      () => texts.done,
    );
  }

  return (
    <FormScreen title={texts.title} onSave={save} isSaving={isBusy}>
      <FormField
        label="Comment"
        placeholder="Please enter comment"
        multiline
        autoFocus
        value={comment}
        onChangeText={setComment}
      />
    </FormScreen>
  );
}
