import { useRef, useState } from 'react';

import { errorMessage } from '@/api';
import { session } from '@/state/auth/session';

/**
 * One request at a time, however fast the presses. `tell` hears what went wrong: the text that the work gives, or the
 * reason of its failure. After signing out nobody does.
 */
export function useRequest(tell: (text: string) => void) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  async function run(work: () => Promise<string | void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    const asker = session.get();
    const problem = await work().catch((reason: unknown) => errorMessage(reason));
    if (problem && session.get() === asker) tell(problem);
    isRunning.current = false;
    setIsBusy(false);
  }
  return [isBusy, run] as const;
}
