import { useEffect } from 'react';

import { overLoginLimit } from '../auth/loginLimit';
import { session } from '../auth/session';
import { store } from '../store';

/** The newest press or link; it waits for a home to stand on. */
let waiting: (() => void) | undefined;
let homes = 0;

function settle() {
  if (!waiting || !homes || overLoginLimit(store.getState().optimizeSlice.loginLimits)) return;
  const open = waiting;
  waiting = undefined;
  // A home that has just come up can't be navigated yet.
  setTimeout(open);
}

/** Opens something at once or, during a start or a sign-in, as soon as the home stands. */
export function openWhenReady(open: () => void) {
  waiting = open;
  settle();
}

/** For what the member sees as the home, and not for what blocks it. */
export function useHomeStands() {
  useEffect(() => {
    homes++;
    settle();
    return () => void homes--;
  }, []);
}

let former = session.get();

session.subscribe(() => {
  const current = session.get();
  // Signing in and the first choice of a community lead on to the home; any other change leads elsewhere.
  const left = (key: 'member' | 'commData') => former?.[key] && former[key] !== current?.[key];
  if (left('member') || left('commData')) waiting = undefined;
  former = current;
});
