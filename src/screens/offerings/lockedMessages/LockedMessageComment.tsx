import { accountApi, asPromise, failWith } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { firstProblem } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import type { ScreenProps } from '@/navigation/params';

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
  const form = useForm({
    subject: 'Comment',
    id: edited?._id,
    about: lockedMessageID,
    load: () => ({ comment: edited?.comment ?? '' }),
    check: ({ comment }) =>
      firstProblem([!comment && 'comment', 'Please add comment'], [!lockedMessageID && 'comment', 'Not allowed']),
    send({ comment }) {
      const body = { comment, lockedMessageID: lockedMessageID! };
      const request = edited
        ? asPromise(accountApi.submitEditedLockedMessageComment, { ...body, editMessageID: edited._id })
        : asPromise(accountApi.submitLockedMessageComment, body);
      return request.catch((reason) => failWith(reason, texts.failed));
    },
    done: () => texts.done,
  });

  return (
    <FormScreen title={texts.title} form={form}>
      <FormField label="Comment" placeholder="Please enter comment" multiline autoFocus {...form.bind('comment')} />
    </FormScreen>
  );
}
