import { useRef, useState } from 'react';

import { errorMessage } from '@/api';
import { session } from '@/state/auth/session';
import { showSuccess } from '@/state/snackbar';

import { hideLastOutcome } from '../messages/hideLastOutcome';

type Problem = string | void;

type Run = {
  /** The work returns an error message, if any. */
  (work: () => Promise<Problem>): Promise<void>;
  /** `done` gets the response and returns a success message, if any. `otherwise` is the fallback error message. */
  <Reply>(request: () => Promise<Reply>, done: (reply: Reply) => string | void, otherwise?: string): Promise<void>;
};

/**
 * Runs one request at a time, ignoring repeated presses. A new attempt hides the last one's message. Neither `done` nor
 * `onError` is called after sign-out.
 */
export function useRequest(onError: (text: string) => void) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  const run: Run = async <Reply>(
    request: () => Promise<Reply>,
    done?: (reply: Reply) => string | void,
    otherwise?: string,
  ) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    hideLastOutcome();
    const sessionAtStart = session.get();
    const isSignedIn = () => session.get() === sessionAtStart;

    async function attempt() {
      const reply = await request();
      if (!done) return reply as Problem;
      const text = isSignedIn() && done(reply);
      if (text) showSuccess(text);
    }
    const problem = await attempt().catch((reason: unknown) => errorMessage(reason, otherwise));
    if (problem && isSignedIn()) onError(problem);
    isRunning.current = false;
    setIsBusy(false);
  };
  return [isBusy, run] as const;
}
