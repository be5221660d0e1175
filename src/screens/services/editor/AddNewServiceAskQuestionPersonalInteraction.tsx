/*
 * Edits the text of one questionnaire question and hands it back to the service form without
 * calling the backend itself. `send` resolves with the typed text, and `done` passes it to
 * `returnToForm` together with the `dataKey` it came with.
 */
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import type { ServicesRoutes } from '@/navigation/params/services';

import { returnToForm } from '../returnToForm';

type Props = { route: { params: ServicesRoutes['AddNewServiceAskQuestionPersonalInteraction'] } };

export default function AddNewServiceAskQuestionPersonalInteraction({ route: { params } }: Props) {
  // The question's position in the list, missing for a new one. Position 0 becomes the id '0',
  // which stays distinct from undefined.
  const dataKey = params?.dataKey;
  const form = useForm({
    subject: 'Question',
    id: dataKey?.toString(),
    about: params?.service,
    load: () => ({ question: params?.question ?? '' }),
    // Trimming serves this test alone: '  ' is refused, while ' Why? ' is returned with its
    // spaces.
    check: ({ question }) =>
      question.trim()
        ? undefined
        : { field: 'question', message: 'Add question field cannot be empty. Please add a question' },
    send: async ({ question }) => question,
    done: (question) => ({ ifLeft: 'Saved', next: () => returnToForm({ question, dataKey }) }),
  });

  return (
    <FormScreen title="Ask Question" form={form}>
      <FormField
        label="Question"
        showsLabel
        placeholder="Enter question"
        multiline
        autoFocus
        {...form.bind('question')}
      />
    </FormScreen>
  );
}
