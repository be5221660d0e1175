import { useEffect } from 'react';

import { overLoginLimit } from '../auth/loginLimit';
import { session } from '../auth/session';
import { store } from '../store';

/** The latest notification press or deep link, pending until a home is mounted. */
let waiting: (() => void) | undefined;
let homes = 0;

function settle() {
  if (!waiting || !homes || overLoginLimit(store.getState().optimizeSlice.loginLimits)) return;
  const open = waiting;
  waiting = undefined;
  // Defer: a home that has just mounted can't navigate yet.
  setTimeout(open);
}

/** Runs `open` now or, during start-up or sign-in, once the home has mounted. */
export function openWhenReady(open: () => void) {
  waiting = open;
  settle();
}

/** Marks the home as mounted. Don't call it from screens that block the home. */
export function useMarkHomeReady() {
  useEffect(() => {
    homes++;
    settle();
    return () => void homes--;
  }, []);
}

let former = session.get();

session.subscribe(() => {
  const current = session.get();
  // A switch of the community, which goes on.
  if (!current) return;
  // Keep the pending action through sign-in and the first community choice; drop it on any other change.
  const left = (key: 'member' | 'commData') => former?.[key] && former[key] !== current[key];
  if (left('member') || left('commData')) waiting = undefined;
  former = current;
});
