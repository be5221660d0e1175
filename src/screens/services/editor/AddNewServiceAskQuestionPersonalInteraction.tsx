import { useState } from 'react';

import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useWhenFocused } from '@/components/useWhenFocused';
import type { ServicesRoutes } from '@/navigation/params/services';
import { showSnackbar } from '@/state/snackbar';

import { returnToForm } from '../returnToForm';

type Props = { route: { params: ServicesRoutes['AddNewServiceAskQuestionPersonalInteraction'] } };

export default function AddNewServiceAskQuestionPersonalInteraction({ route: { params } }: Props) {
  const [question, setQuestion] = useState(params?.question ?? '');
  // Runs once, so a double press can't add the question twice.
  const [, leave] = useWhenFocused();

  function save() {
    if (question.trim()) leave(() => returnToForm({ question, dataKey: params?.dataKey }));
    else showSnackbar('Add question field cannot be empty. Please add a question');
  }

  return (
    <FormScreen title="Ask Question" onSave={save}>
      <FormField
        label="Question"
        showsLabel
        placeholder="Enter question"
        multiline
        autoFocus
        value={question}
        onChangeText={setQuestion}
      />
    </FormScreen>
  );
}
