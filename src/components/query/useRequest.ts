import { useRef, useState } from 'react';

import { REQUEST_FAILED } from '@/api';
import { settle } from '@/state/community/requests';

import { hideLastOutcome } from '../messages/hideLastOutcome';

type Run = {
  /** It has no text to show: a refusal is thrown. */
  (work: () => Promise<void>): Promise<void>;
  /** `done` gets the response and returns a success message, if any. `otherwise` is the fallback error message. */
  <Reply>(request: () => Promise<Reply>, done: (reply: Reply) => string | void, otherwise?: string): Promise<void>;
};

/** Like `settle`, but runs one request at a time, ignoring repeated presses. A new attempt hides the last one's message. */
export function useRequest(showError: (text: string) => void) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  const run: Run = async <Reply>(
    request: () => Promise<Reply>,
    done?: (reply: Reply) => string | void,
    otherwise = REQUEST_FAILED,
  ) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    hideLastOutcome();
    await settle(request(), { done, otherwise, showError });
    isRunning.current = false;
    setIsBusy(false);
  };
  return [isBusy, run] as const;
}
