import { type ReactNode, useState } from 'react';

import { SavedDialog } from '@/components/dialogs/SavedDialog';
import { FormScreen } from '@/components/forms/FormScreen';
import { useRequest } from '@/components/query/useRequest';
import { showSnackbar } from '@/state/snackbar';

type Props = {
  title: string;
  /** Returns the message of the first check that fails. */
  check: () => string | undefined;
  /** Rejects on failure. */
  send: () => Promise<unknown>;
  savedText: string;
  savedButton?: string;
  /** Another request, such as a deletion, is running. */
  isBusy?: boolean;
  children: ReactNode;
};

/** The frame of the composers: checks, saves, confirms with a dialog and closes. */
export function Composer(props: Props) {
  const { title, check, send, savedText, savedButton, isBusy = false } = props;
  const [isSaving, run] = useRequest(showSnackbar);
  const [isSaved, setIsSaved] = useState(false);

  function save() {
    if (isSaved) return;
    const problem = check();
    if (problem) return showSnackbar(problem);
    void run(async () => {
      await send();
      setIsSaved(true);
    });
  }

  return (
    <>
      <FormScreen title={title} onSave={save} isSaving={isSaving || isBusy}>
        {props.children}
      </FormScreen>
      <SavedDialog visible={isSaved} text={savedText} button={savedButton} />
    </>
  );
}
