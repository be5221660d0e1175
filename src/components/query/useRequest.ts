import { useRef, useState } from 'react';

import { errorMessage } from '@/api';
import { session } from '@/state/auth/session';

/**
 * Runs one request at a time, ignoring repeated presses. `onError` is called with the error message: the string that
 * the work returns, or the message of what it throws. It isn't called after sign-out.
 */
export function useRequest(onError: (text: string) => void) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  async function run(work: () => Promise<string | void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    const sessionAtStart = session.get();
    const problem = await work().catch((reason: unknown) => errorMessage(reason));
    if (problem && session.get() === sessionAtStart) onError(problem);
    isRunning.current = false;
    setIsBusy(false);
  }
  return [isBusy, run] as const;
}
