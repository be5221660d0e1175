import { useState } from 'react';

import { ownMessage } from '@/api';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { settle } from '@/state/community/requests';
import { showSnackbar } from '@/state/snackbar';

type Action = { question: string; request: (id: string) => Promise<unknown>; done: string; failed: string };

/**
 * Confirms and sends an irreversible action on a row. Returns the ids to render as done: an id is added before the
 * request and removed if it fails, so neither a refetch nor another row's failure can undo it.
 */
export function useOptimisticAction({ question, request, done, failed }: Action) {
  const confirm = useConfirm();
  const [ids, setIds] = useState<string[]>([]);

  async function perform(id: string) {
    if (!(await confirm({ title: question, cancel: 'No', button: 'Yes' }))) return;
    setIds((old) => [...old, id]);
    await settle(request(id), {
      done: () => done,
      undo: () => setIds((old) => old.filter((other) => other !== id)),
      showError: (text) => showSnackbar(ownMessage(text, failed)),
    });
  }
  return [ids, (id: string) => void perform(id)] as const;
}
